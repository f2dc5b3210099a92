namespace Lantern.Game.Story;

/// <summary>Makes the observer that waits for a step's trigger.</summary>
public static class StoryObserveUtils
{
    public static StoryType KindOf(StoryDBNode step) => (StoryType)(step.GetTriggerPointList()?.FirstOrDefault() ?? 0);

    public static BaseViewStoryObserve GetObserveAction(StoryDBNode data) => (KindOf(data), data.GetTriggerPointList()) switch
    {
        (StoryType.LevelEnd, _) when !StoryVo.Instance.IsAfterVictory => new(data, StoryEvents.UI_PVE_VICTORY_TO_STORY, _ => true),
        (StoryType.GuideEnd, _) => new(data,
            () => StoryVo.Instance.IsAfterVictory || GuideVo.Instance(0).curGuideId == data.GetTriggerParameterList()?.FirstOrDefault()),
        (StoryType.RizizPosition, [_, var x, ..]) => new(data, () => HasPassed(x)),
        (StoryType.MonsterDied, [_, var foe, .. var life]) => new(data, UnitsEvents.UI_MONSTER_DIED,
            told => told is List<object> and [int id, int left] && id == foe && left <= life.FirstOrDefault()),
        (StoryType.RoleAnimationEnd, [_, var action, ..]) => new(data, ActorsEvents.UI_HERO_ANIMATION_END,
            told => told is RoleState state && (int)state == action),
        (StoryType.MonsterAnimationStart, [_, var foe, var motion, ..]) => new(data, StoryEvents.UI_MONSTER_ANIMATION_START,
            told => told is List<object> and [int id, var begun] && id == foe && Convert.ToInt32(begun) == motion),
        (StoryType.Lianji, [_, var length, ..]) => new(data, RhythmEvents.LIANJI_HIDE, told => length.Equals(told)),
        (StoryType.WeatherOnClick, [_, var weather, ..]) => new(data, UnitsEvents.UI_WEATHEA_ONCLICK, told => weather.Equals(told)),
        (StoryType.MyRoleDoAction, [_, var action, ..]) => new(data, ActorsEvents.C_MYROLEDOACTION,
            told => told is RoleState state && (int)state == action),
        (StoryType.RoleHP, [_, var node, var sequence, var percent, ..]) => new(data, ActorsEvents.UI_FOE_HP,
            told => told is FoeControl unit && unit.role?.roleHpPersent * 100 < percent
                && unit.Foe_Data_LevelNode_UUID == $"{node}-{sequence}"),
        _ => new(data, () => FightManager.Current is { isFighting: true } || StoryVo.Instance.IsAfterVictory),
    };

    /// <summary>The kinds of step that show some time after their trigger.</summary>
    public static bool IsDelayed(StoryDBNode step) => KindOf(step) is StoryType.RizizPosition or StoryType.MonsterDied
        or StoryType.MonsterAnimationStart or StoryType.WeatherOnClick or StoryType.MyRoleDoAction or StoryType.RoleHP;

    /// <summary>The kinds that would never come if the foes rested.</summary>
    public static bool NeedsFoes(StoryDBNode step) => KindOf(step) is StoryType.LevelEnd or StoryType.GuideEnd or StoryType.MonsterDied
        or StoryType.MonsterAnimationStart or StoryType.RoleHP;

    private static bool HasPassed(int x) => RoleProbe.Instance.ccLeader is { } player && (player.FacesRight() ? player.X >= x : player.X <= x);
}
