namespace Lantern.Game.Features.MainCity;

/// <summary>The veil over the stage, in the colour of the <see cref="BuffShadeInfo"/> with the highest priority.</summary>
public class BuffShade : Component
{
    public const string ITEM_PATH = "BuffShade@01";

    /// <summary>A tint outlasts its effect by this long, so that a renewed buff does not flicker.</summary>
    private const float Afterglow = 0.5f;

    [Lasts(One.Login)] private static readonly List<BuffShadeInfo> Showing = [];

    /// <summary>The veil, once an effect has asked for it.</summary>
    [Lasts(One.Login)] public static Node? go;

    [Bound] public Picture m_renderer = null!;

    private float _lastTime = float.NegativeInfinity;

    public static void Add(BuffShadeInfo tint)
    {
        Showing.Add(tint);
        if (!go.Alive() && UIManager.Instance.UIRoot is { } root) go = Content.Make(ITEM_PATH, root);
    }

    public static void Remove(BuffShadeInfo tint) => Showing.Remove(tint);

    protected override void OnFrame()
    {
        if (Showing.Where(tint => tint.Node.Above<Role>()?.IsOwnSide == true).MaxBy(tint => tint.priority) is { } currten)
        {
            (m_renderer.Color, _lastTime) = (currten.ColourNow, Now.Game);
        }
        m_renderer.Node.Shown = Now.Game - _lastTime <= Afterglow;
    }
}
