namespace Lantern.Game.Battle.Skills;

/// <summary>The events on which skills ask for a cast.</summary>
public static class MySkillEventList
{
    /// <summary>Every normal skill listens to the same name; a skill that stands for a buff listens to nothing.</summary>
    public static string? mGetEvent(MySkillEventType type) => type == MySkillEventType.normal ? SkillsEvents.MySkillEventList : null;
}
