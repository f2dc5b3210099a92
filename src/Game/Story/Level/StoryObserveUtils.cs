/*
 * Reads a step's trigger point list, whose first number is the kind and whose others are that
 * kind's arguments. GetObserveAction turns it into an observer that isn't running yet; StoryVo
 * keeps it and calls StartStory. IsDelayed makes WaitTime a delay before the step shows, and
 * NeedsFoes keeps the foes awake for a level's first step.
 */
namespace Lantern.Game.Story;

/// <summary>Makes the observer that waits for a step's trigger.</summary>
public static class StoryObserveUtils
{
    /// <summary>
    /// A missing or empty list counts as kind 0.
    /// </summary>
    public static StoryType KindOf(StoryDBNode step) => (StoryType)(step.GetTriggerPointList()?.FirstOrDefault() ?? 0);

    /// <summary>
    /// After the victory a LevelEnd step falls through to the last case, which holds at once, so it
    /// needs no second victory event. A row with too few arguments lands there too. MonsterDied
    /// without a life value takes 0, and RoleHP with 4 and 2 looks for the unit "4-2".
    /// </summary>
    public static BaseViewStoryObserve GetObserveAction(StoryDBNode data) => (KindOf(data), data.GetTriggerPointList()) switch
    {
        (StoryType.LevelEnd, _) when !StoryVo.Instance.IsAfterVictory => new StoryLimitObserve_LevelEnd(data),
        (StoryType.GuideEnd, _) => new StoryLimitObserve_GuideEnd(data),
        (StoryType.RizizPosition, [_, var x, ..]) => new StoryLimitObserve_Position(data, x),
        (StoryType.MonsterDied, [_, var foe, .. var life]) => new StoryLimitObserve_MonsterDied(data, foe, life.FirstOrDefault()),
        (StoryType.RoleAnimationEnd, [_, var action, ..]) => new StoryLimitObserve_HeroAnimationEnd(data, action),
        (StoryType.MonsterAnimationStart, [_, var foe, var motion, ..]) => new StoryLimitObserve_MonsterAnimationStart(data, foe, motion),
        (StoryType.Lianji, [_, var length, ..]) => new StoryLimitObserve_Lianji(data, length),
        (StoryType.WeatherOnClick, [_, var weather, ..]) => new StoryLimitObserve_WeatherOnClick(data, weather),
        (StoryType.MyRoleDoAction, [_, var action, ..]) => new StoryLimitObserve_MyRoleDoAction(data, action),
        (StoryType.RoleHP, [_, var node, var sequence, var percent, ..]) =>
            new StoryLimitObserve_RoleHP(data, $"{node}-{sequence}", percent),
        _ => new(data, () => FightManager.Current is { isFighting: true } || StoryVo.Instance.IsAfterVictory),
    };

    /// <summary>The kinds of step that show some time after their trigger.</summary>
    public static bool IsDelayed(StoryDBNode step) => KindOf(step) is StoryType.RizizPosition or StoryType.MonsterDied
        or StoryType.MonsterAnimationStart or StoryType.WeatherOnClick or StoryType.MyRoleDoAction or StoryType.RoleHP;

    /// <summary>The kinds of step whose trigger would never come if the foes rested.</summary>
    public static bool NeedsFoes(StoryDBNode step) => KindOf(step) is StoryType.LevelEnd or StoryType.GuideEnd or StoryType.MonsterDied
        or StoryType.MonsterAnimationStart or StoryType.RoleHP;
}
