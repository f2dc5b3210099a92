namespace Lantern.Game.Battle.Units;

/// <summary>Shows a named effect on its object, large and slow, when its switch is set.</summary>
public class AddEffect : Component
{
    private const float Enlargement = 3, Pace = 0.4f;

    public string name = "";
    public bool Addbuff;

    [Op] public void ShowEffect() => Addbuff = true;

    protected override void OnFrame()
    {
        if (!Addbuff) return;
        Addbuff = false;
        if (GameEffects.Instance?.GetEffect(name)?.Copy(Node) is not { } effect) return;
        (effect.Position, effect.Scale) = (Vector3.Zero, Vector3.One);
        foreach (var particles in effect.Below<Particles>(hidden: true))
            (particles.Size, particles.Speed) = (particles.Size * Enlargement, Pace);
        effect.Shown = true;
    }
}
