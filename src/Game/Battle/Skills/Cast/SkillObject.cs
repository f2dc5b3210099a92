namespace Lantern.Game.Battle.Skills;

/// <summary>A loaded skill of a stage unit.</summary>
public record SkillObject(Node mGo, MySkillBase? mSkillBase);
