namespace Lantern.Game.Features.Home;

/// <summary>Keeps what the companion feels and what he can learn locked until the first levels are won.</summary>
public class DogInfoLock : HomePiece
{
    private const int FeelingsAfter = 1001, LearningAfter = 1002;

    [Bound] public Node lock1 = null!, lock2 = null!;

    /// <summary>The meters of each part.</summary>
    [Bound] public List<Node> psychological = [], intelligence = [];

    [Op] public void OnClickLock1Button() => Refuse(lock1, FeelingsAfter);
    [Op] public void OnClickLock2Button() => Refuse(lock2, LearningAfter);

    protected override void OnShown() => Follow(MainCityEvents.CC_Level_Change, OnSetDogInfoLock);

    private static void Refuse(Node padlock, int level)
    {
        padlock.Shake(new Vector3(4, 0, 0), 0.2f);
        DisplayLanguage.Tip($"先赢下第 {level % 1000} 关。", $"Win level {level % 1000} first.");
    }

    private static void Lock(Node padlock, List<Node> meters, int level)
    {
        padlock.Shown = LockFunction.Instance.IsLevel(level);
        meters.ForEach(meter => meter.Shown = !padlock.Shown);
    }

    private void OnSetDogInfoLock()
    {
        Lock(lock1, psychological, FeelingsAfter);
        Lock(lock2, intelligence, LearningAfter);
    }
}
