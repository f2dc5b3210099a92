namespace Lantern.Engine;

/// <summary>Dims everything on the layer of its node.</summary>
public class Light : Component
{
    /// <summary>1 and more leave the colours as they are; 0 is black.</summary>
    public float Intensity { get; set; } = 1;
}
