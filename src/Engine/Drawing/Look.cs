namespace Lantern.Engine;

/// <summary>How something is coloured when drawn. Several drawn things may share one look.</summary>
public sealed class Look
{
    private Dictionary<string, float>? _numbers;

    /// <summary>Multiplies every colour.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>Covers the picture with this colour, as far as its alpha says.</summary>
    public Color Flash { get; set; } = Color.Clear;

    public bool Gray { get; set; }

    /// <summary>Adds light to what lies behind instead of covering it.</summary>
    public bool Glow { get; set; }

    /// <summary>Rolls a picture within its frame; 1 is its whole width or height.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>How often a picture stands in its frame, across and up.</summary>
    public Vector2 Repeat { get; set; } = Vector2.One;

    /// <summary>Keeps a named number for game code; it is not drawn.</summary>
    public void Set(string name, float value) => (_numbers ??= [])[name] = value;

    public float Get(string name) => _numbers?.GetValueOrDefault(name) ?? 0;

    public Look Copy()
    {
        var copy = (Look)MemberwiseClone();
        copy._numbers = _numbers == null ? null : new(_numbers);
        return copy;
    }
}
