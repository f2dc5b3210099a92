namespace Lantern.Game.Rhythm;

/// <summary>The glow around a drum: ten pictures, run through up and down once in each beat, the brightest on the beat.</summary>
public class KesuButton : Component
{
    private const int Frames = 10;

    private static readonly string[] ArrowName =
        [.. Enumerable.Range(0, 2 * Frames).Select(step => nameof(KesuButton) + Math.Min(step, 2 * Frames - 1 - step))];

    [Bound] public Picture m_sprite = null!;

    protected override void OnFrame() => m_sprite.Name = ArrowName[(int)((Beat.Phase + 0.5f) * ArrowName.Length) % ArrowName.Length];
}
