namespace Lantern.Game.Features.Home;

/// <summary>The bowl, and what a meal leaves on the floor.</summary>
public class CFood : HomePiece
{
    private const float FlySeconds = 30, LongestMeal = 4;

    [Bound] public HomeProp bowl = null!;
    [Bound] public Picture meal = null!;
    [Bound] public Node dropping = null!, flies = null!;

    [Op]
    public void openShitInfo()
    {
        Sound("sound_Shit");
        Tips.CreateTipsText(Companion.IsSick
            ? DisplayLanguage.Pick("元宵肚子不舒服，喂他吃药吧。", "Yuanxiao has a bad tummy. Give him medicine.")
            : DisplayLanguage.Pick("很健康。放久了会招苍蝇，打扫一下吧。", "A healthy one. Clean it up before the flies come."));
    }

    protected override void OnShown()
    {
        Hear(HomeEvents.SC_Hero_Food, OnFood);
        Hear(HomeEvents.C_Hero_Shit, shown => ShowDropping(CommonTool.ToInt32(shown) >= 0));
        Hear(HomeEvents.C_Move_Food, OnMoveFood);
        ShowDropping(Companion.IsDirty);
        EmptyBowl();
    }

    private void OnFood(object? reply)
    {
        if (reply is not (List<object> and [var item, ..])) return;
        (meal.Name, meal.Node.Shown) = ($"{ConfigManager.Instance.GetItemDBNodeByID(CommonTool.ToInt32(item))?.iconID}", true);
        bowl.Show("bowl_full");
        CompanionFigure.Current?.Eat(bowl.Node.Position.X, EmptyBowl);
        Cancel(EmptyBowl);
        Later(EmptyBowl, LongestMeal);
    }

    private void OnMoveFood(object? move)
    {
        if (move is List<object> and [Vector3 offset, float seconds]) bowl.Node.MoveTo(bowl.Node.Position + offset, seconds);
    }

    private void EmptyBowl()
    {
        meal.Node.Shown = false;
        bowl.Show("bowl_empty");
    }

    private void ShowDropping(bool shown)
    {
        (dropping.Shown, flies.Shown) = (shown, false);
        Cancel(CallFlies);
        if (shown) Later(CallFlies, FlySeconds);
    }

    private void CallFlies() => flies.Shown = true;
}
