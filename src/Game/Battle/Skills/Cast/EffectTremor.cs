namespace Lantern.Game.Battle.Skills;

/// <summary>Shakes the screen, by the measure of its skill, whenever its effect is shown.</summary>
public class EffectTremor : Component
{
    protected override void OnShown()
    {
        if (Node.Above<MySkillBase>() is { } skill) Combat.ShakeScreen(skill);
    }
}
