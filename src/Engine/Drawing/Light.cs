namespace Lantern.Engine;

/// <summary>Dims everything on the layer of its node, towards a colour.</summary>
public class Light : Component
{
    /// <summary>From 1 up the colours stay as they are; at 0 they are multiplied by <see cref="Shade"/>.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>How white looks when the light is out.</summary>
    public Color Shade { get; set; } = new(0, 0, 0);

    internal Color Cast => Color.Lerp(Shade, Color.White, Math.Clamp(Intensity, 0, 1)) with { A = 1 };
}
