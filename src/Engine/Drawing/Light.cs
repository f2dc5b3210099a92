namespace Lantern.Engine;

/// <summary>Dims everything on the layer of its node, towards a colour.</summary>
public class Light : Component
{
    /// <summary>1 and more leave the colours as they are; at 0 they are seen through the shade alone.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>What is left when the light is out.</summary>
    public Color Shade { get; set; } = new(0, 0, 0);

    internal Color Cast => Color.Lerp(Shade, Color.White, Math.Clamp(Intensity, 0, 1)) with { A = 1 };
}
