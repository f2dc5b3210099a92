namespace Lantern.Game.Features.MainCity;

/// <summary>A steady tint, or one that swings between two colours.</summary>
public enum BuffShadeInfoType { Single, Tween }

/// <summary>On a buff's effect: tints the whole screen while the effect shows on a unit of the player's side.</summary>
public class BuffShadeInfo : Component
{
    private static readonly Color Usual = new(0.8f, 0.2f, 0.2f, 0.2f);

    public BuffShadeInfoType type;
    public Color Shadecolour = Usual, form = Usual, to = Usual;
    public float Duration = 1;

    /// <summary>Of several tints, the one with the highest priority shows.</summary>
    public int priority;

    public Color ColourNow => type == BuffShadeInfoType.Single
        ? Shadecolour
        : Color.Lerp(form, to, 1 - MathF.Abs(Now.Game / Duration % 2 - 1));

    protected override void OnShown() => BuffShade.Add(this);

    protected override void OnHidden() => BuffShade.Remove(this);
}
