using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>Many short-lived copies of one image. Plays from the start whenever it is shown.</summary>
public class Particles : Drawn
{
    private const int Most = 1000;
    private const float LongestStep = 0.05f;

    private record struct Grain(Vector2 Place, Vector2 Speed, float Turn, float Spin, float Size, float Life, float Age);

    private readonly List<Grain> _grains = [];
    // Its own, so that decoration doesn't change the game's random numbers.
    private readonly Random _random = new(Interlocked.Increment(ref s_seed));
    private static int s_seed;
    private (string Pack, string Name, Image? Image) _found = ("", "", null);
    private CutChoice _choice;
    private float _time, _owed;
    private bool _emitting, _paused;

    public string Pack { get; set; } = "";
    public string Name { get; set; } = "";

    /// <summary>How fast time runs for the particles.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>A new particle's size, as a multiple of its image.</summary>
    public float Size { get; set; } = 1;

    /// <summary>A particle's size at the end of its life, as a multiple of its size at first.</summary>
    public float Growth { get; set; } = 1;

    /// <summary>For how many seconds particles are made.</summary>
    public float Length { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Runs on while game time stands.</summary>
    public bool Real { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>Particles made at once, at the start of each run.</summary>
    public int Burst { get; set; }

    /// <summary>How many seconds a particle lives.</summary>
    public float Life { get; set; } = 1;

    /// <summary>The width and height of the field in which particles appear.</summary>
    public Vector2 Field { get; set; }

    /// <summary>The first speed, in units a second.</summary>
    public float Velocity { get; set; } = 100;

    /// <summary>Degrees: 0 is right, 90 up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>The width of the fan around the direction, in degrees.</summary>
    public float Spread { get; set; } = 360;

    /// <summary>Units a second squared, downwards.</summary>
    public float Gravity { get; set; }

    /// <summary>How quickly speed is lost, per second.</summary>
    public float Drag { get; set; }

    /// <summary>The fastest turning either way, in degrees a second.</summary>
    public float Spin { get; set; }

    /// <summary>By what share size, speed and life differ between particles.</summary>
    public float Variety { get; set; } = 0.3f;

    public Color Color { get; set; } = Color.White;

    /// <summary>Adds light instead of covering.</summary>
    public bool Glow
    {
        get => Look.Glow;
        set => Look.Glow = value;
    }

    public bool Playing => !_paused && (_emitting || _grains.Count > 0);

    /// <summary>Goes on after a pause, else starts a run.</summary>
    public void Play()
    {
        if (!(_paused && _emitting))
        {
            (_emitting, _time, _owed) = (true, 0, 0);
            Emit(Burst);
        }
        _paused = false;
    }

    public void Pause() => _paused = true;

    /// <summary>Makes no more particles; those in the air live out their time.</summary>
    public void Stop() => _emitting = _paused = false;

    /// <summary>Lets time pass at once, also during a pause.</summary>
    public void Advance(float seconds)
    {
        for (; seconds > 0; seconds -= LongestStep) Step(MathF.Min(seconds, LongestStep));
    }

    protected override void OnShown()
    {
        _grains.Clear();
        Stop();
        Play();
    }

    protected override void OnFrame()
    {
        if (Playing) Advance((Real ? Now.RealStep : Now.GameStep) * Speed);
    }

    internal override void Paint(Painter painter)
    {
        if (_found.Pack != Pack || _found.Name != Name) _found = (Pack, Name, Content.Image(Pack, Name));
        if (_grains.Count == 0 || _found.Image is not { } image) return;
        var cut = painter.CutOf(image, new Vector2(Size * MathF.Max(1, Growth)), ref _choice);
        var space = painter.Transform;
        var half = image.Size * new Vector2(0.5f, -0.5f);
        foreach (var grain in _grains)
        {
            var age = grain.Age / grain.Life;
            var fade = MathF.Min(1, MathF.Min(age / 0.08f, (1 - age) / 0.4f));
            painter.Tint(Color with { A = Color.A * fade }, gray: false);
            painter.Transform = Matrix3x2.CreateScale(grain.Size * float.Lerp(1, Growth, age)) * Matrix3x2.CreateRotation(grain.Turn)
                * Matrix3x2.CreateTranslation(grain.Place) * space;
            painter.Quad(cut, -half, half, Vector2.Zero, Vector2.One);
        }
    }

    private void Step(float step)
    {
        foreach (ref var grain in CollectionsMarshal.AsSpan(_grains))
        {
            grain.Speed = grain.Speed * MathF.Exp(-Drag * step) - new Vector2(0, Gravity * step);
            grain.Place += grain.Speed * step;
            grain.Turn += grain.Spin * step;
            grain.Age += step;
        }
        _grains.RemoveAll(static grain => grain.Age >= grain.Life);
        if (!_emitting) return;

        _owed += Rate * step;
        Emit((int)_owed);
        _owed %= 1;
        _time += step;
        if (_time < Length) return;
        (_time, _emitting) = (0, Loop);
        if (Loop) Emit(Burst);
    }

    private void Emit(int count)
    {
        for (; count > 0 && _grains.Count < Most; count--)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Direction + Spread / 2 * Either()));
            _grains.Add(new Grain(
                Field / 2 * new Vector2(Either(), Either()), new Vector2(cos, sin) * Varied(Velocity),
                Spin == 0 ? 0 : MathF.PI * Either(), float.DegreesToRadians(Spin * Either()), Varied(Size), Varied(Life), 0));
        }
    }

    private float Either() => _random.NextSingle() * 2 - 1;

    private float Varied(float value) => value * (1 + Variety * Either());
}
