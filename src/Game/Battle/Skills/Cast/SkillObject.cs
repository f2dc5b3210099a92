namespace Lantern.Game.Battle.Skills;

/// <summary>A loaded skill of a stage unit.</summary>
public record SkillObject(Node mGo, MySkillBase? mSkillBase);

/// <summary>The payload of the event on which a stage unit gains a skill.</summary>
public record SkillEvent(BufferData? bufferData, EffectDBNode? effectData)
{
    public const string RANDOM_ADD_SKILL = "Random_add_skill";
}
