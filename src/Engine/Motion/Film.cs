using System.Text;

namespace Lantern.Engine;

/// <summary>
/// Plays a film in real time on a picture. A film is a zip of WebP or JPEG frames in the order of their names, perhaps with an Ogg track
/// and a file "rate.txt" that holds the frames a second (12 without it).
/// </summary>
public sealed class Film : Component
{
    private const float UsualRate = 12;
    private const int LongestRate = 32;

    // As many as a screen has: each picture is decoded within a frame of the game.
    private const int MostPixels = 1 << 21;

    private Reel _reel = Reel.Empty;
    private float _position;
    private object? _wanted;
    private int _frameShown = -1;
    private Image? _shown;
    private Speaker? _speaker;

    /// <summary>The picture that shows the film; null for the one on its own node.</summary>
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

    public float Length => _reel.Length;
    public bool Playing { get; private set; }
    public Calls<Film> Done { get; } = new();

    /// <summary>Opens a file of the content or of the machine. False for anything that is no film.</summary>
    public bool Open(string path, bool play) => Show(Reel.Read(path, Content.Bytes(path)), path, play);

    /// <summary>The same, but a file of the machine, which may be large, is read in the background.</summary>
    public void Load(string path, bool play, Action<bool> opened)
    {
        Stop();
        var wanted = _wanted = new object();
        Read(path, reel =>
        {
            if (this.Alive() && _wanted == wanted) opened(Show(reel, path, play));
        });
    }

    /// <summary>Hands over the picture at a second of a film, and the film's length. The picture is null if the file is no film.</summary>
    public static void Still(string path, float second, Action<Image?, float> done) =>
        Read(path, reel => done(reel.Frames.Length > 0 ? Image.From(reel.At(second), MostPixels) : null, reel.Length));

    /// <summary>Continues, or starts anew after the end.</summary>
    public void Play()
    {
        if (Playing || _reel.Frames.Length == 0) return;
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

    private static void Read(string path, Action<Reel> done)
    {
        if (Content.Bytes(path) is { } own)
        {
            done(Reel.Read(path, own));
            return;
        }
        var stage = Stage.Current;
        Task.Run(() =>
        {
            var reel = Reel.Read(path, null);
            stage.Post(() => done(reel));
        });
    }

    private bool Show(Reel reel, string path, bool play)
    {
        Stop();
        (_wanted, _reel, _frameShown) = (null, reel, -1);
        (_speaker ??= Node.Add<Speaker>()).Clip = reel.Track is { } track ? Clip.From(track, path) : null;
        Position = 0;
        if (play) Play();
        return reel.Frames.Length > 0;
    }

    private void ShowFrame()
    {
        var frame = _reel.FrameAt(_position);
        if (frame == _frameShown || frame < 0) return;
        _frameShown = frame;
        if (Image.From(_reel.Frames[frame], MostPixels) is not { } image) return;
        (Screen ?? Node.Get<Picture>())?.Image = image;
        _shown?.Discard();
        _shown = image;
    }

    private sealed record Reel(byte[][] Frames, float Rate, byte[]? Track)
    {
        public static readonly Reel Empty = new([], UsualRate, null);

        public float Length => Frames.Length / Rate;

        public static Reel Read(string path, byte[]? own)
        {
            try
            {
                var files = Pack.Unzip(own ?? File.ReadAllBytes(path)).Files.OrderBy(file => file.Key, StringComparer.Ordinal).ToList();
                byte[][] Ending(params string[] endings) =>
                    [.. files.Where(file => endings.Any(file.Key.EndsWith)).Select(file => file.Value)];
                var rate = 0f;
                var known = Ending("rate.txt") is [{ Length: <= LongestRate } text]
                    && float.TryParse(Encoding.UTF8.GetString(text), out rate) && rate > 0;
                return new Reel(Ending(".webp", ".jpg", ".jpeg"), known ? rate : UsualRate, Ending(".ogg").FirstOrDefault());
            }
            catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
            {
                Log.Write(Log.Warning, $"{path} is not a film: {error.Message}");
                return Empty;
            }
        }

        public int FrameAt(float second) => Math.Min((int)(second * Rate), Frames.Length - 1);

        public byte[] At(float second) => Frames[FrameAt(second)];
    }
}
