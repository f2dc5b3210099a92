namespace Lantern.Game.Features.Campaign;

/// <summary>Whether the level has one of two difficulties. A fight outside the levels counts as normal.</summary>
public class IsDifficultyLevel : TreeCheck
{
    public IsDifficultyLevelType Type, Type2;
    public IsDifficultyLevelType Current { get; private set; }

    public override void OnWake() => Current = GameData.CurrentScene == FightType.PVE
        && ConfigManager.Instance.GetChapterDBNode(LevelSelectModelVo.Instance.getCurChapterId()) is { } chapter
        ? chapter._mode : IsDifficultyLevelType.Normal;

    public override Status OnTick() => When(Current == Type || Current == Type2);
}
