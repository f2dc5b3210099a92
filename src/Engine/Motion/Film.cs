using System.Text;

namespace Lantern.Engine;

/// <summary>
/// Plays a film in real time on a picture. A film is a zip of JPEG frames in the order of their names, perhaps with an Ogg track
/// and a file "rate.txt" that holds the frames a second (12 without it).
/// </summary>
public sealed class Film : Component
{
    private const float UsualRate = 12;

    private byte[][] _frames = [];
    private float _rate = UsualRate, _position;
    private int _frameShown = -1;
    private Speaker? _speaker;

    /// <summary>Without one, the picture on its own node.</summary>
    public Picture? Screen { get; set; }

    /// <summary>Seconds.</summary>
    [NotCopied]
    public float Position
    {
        get => _position;
        set
        {
            _position = Math.Clamp(value, 0, Length);
            _speaker?.Position = _position;
            ShowFrame();
        }
    }

    public float Length => _frames.Length / _rate;
    public bool Playing { get; private set; }
    public Calls<Film> Done { get; } = new();

    /// <summary>Opens a file of the content or of the machine. False for anything that is no film.</summary>
    public bool Open(string path, bool play)
    {
        Stop();
        (_frames, _frameShown) = ([], -1);
        try
        {
            var files = Pack.Unzip(Content.Bytes(path) ?? File.ReadAllBytes(path)).Files.OrderBy(file => file.Key, StringComparer.Ordinal)
                .ToList();
            byte[][] Ending(params string[] endings) => [.. files.Where(file => endings.Any(file.Key.EndsWith)).Select(file => file.Value)];
            _rate = Ending("rate.txt") is [var text] && float.TryParse(Encoding.UTF8.GetString(text), out var rate) && rate > 0
                ? rate
                : UsualRate;
            _frames = Ending(".jpg", ".jpeg");
            (_speaker ??= Node.Add<Speaker>()).Clip = Ending(".ogg") is [var track, ..] ? Clip.From(track, path) : null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Write(Log.Warning, $"{path} is no film: {error.Message}");
        }
        Position = 0;
        if (play) Play();
        return _frames.Length > 0;
    }

    /// <summary>Continues, or starts anew after the end.</summary>
    public void Play()
    {
        if (Playing || _frames.Length == 0) return;
        Playing = true;
        Position = _position < Length ? _position : 0;
        _speaker?.Play();
    }

    public void Pause()
    {
        Playing = false;
        _speaker?.Pause();
    }

    public void Stop()
    {
        (Playing, _position) = (false, 0);
        _speaker?.Stop();
    }

    protected override void OnFrame()
    {
        if (!Playing) return;
        _position = Math.Min(Length, _speaker is { Playing: true } ? _speaker.Position : _position + Now.RealStep);
        ShowFrame();
        if (_position < Length) return;
        Playing = false;
        _speaker?.Stop();
        Done.Tell(this);
    }

    protected override void OnHidden() => Pause();

    private void ShowFrame()
    {
        var frame = Math.Min((int)(_position * _rate), _frames.Length - 1);
        if (frame == _frameShown || frame < 0) return;
        _frameShown = frame;
        if (Image.From(_frames[frame]) is { } image) (Screen ?? Node.Get<Picture>())?.Image = image;
    }
}
