namespace Lantern.Game.Battle.Skills;

/// <summary>Shakes the screen as its skill says, whenever its effect is shown.</summary>
public class EffectTremor : Component
{
    protected override void OnShown()
    {
        if (Node.Above<MySkillBase>() is { } skill) Combat.ShakeScreen(skill);
    }
}
