namespace Lantern.Engine;

public static partial class Content
{
    // The piece that was asked for last: what nobody wants any more by the time it has come isn't kept.
    private static KeptClip? _coming;

    /// <summary>A sound by its file name, with or without its folder. None and a log line when it is missing.</summary>
    public static Clip? Clip(string name)
    {
        if (Shelf.SoundPath(name) is not { } path)
        {
            Log.Write(Log.Error, $"There is no sound \"{name}\".");
            return null;
        }
        var kept = Shelf.Compiled(path, () => new KeptClip());
        if (!kept.Weak.TryGetTarget(out var clip) && Shelf.Read(path) is { } file)
        {
            clip = Engine.Clip.From(file, Path.GetFileNameWithoutExtension(path));
            if (clip != null) kept.Keep(clip);
        }
        if (clip != null && !Stage.Current.Silent && clip.Decode()) Mixer.Current.Rest(clip);
        return clip;
    }

    /// <summary>
    /// As <see cref="Clip"/>, for whoever asks again in the next frame: where there is a window, the file of a piece of music is read beside
    /// the game, and there is none until it has come.
    /// </summary>
    public static Clip? ComingClip(string name)
    {
        if (!Stage.Current.HasWindow || Shelf.SoundPath(name) is not { } path) return Clip(name);
        var (shelf, kept) = (Shelf, Shelf.Compiled(path, () => new KeptClip()));
        if (kept.Weak.TryGetTarget(out _)) return Clip(name);
        if (_coming != kept && _coming != null) _coming.Coming = null;
        _coming = kept;
        kept.Coming ??= Task.Run(() => shelf.Read(path) is { } file ? Engine.Clip.From(file, Path.GetFileNameWithoutExtension(path)) : null);
        if (kept.Coming is not { IsCompleted: true, Result: { } clip }) return null;
        kept.Keep(clip);
        return Clip(name);
    }

    /// <summary>Short sounds stay; a piece of music is a dozen megabytes, and goes when nobody holds it.</summary>
    private sealed class KeptClip
    {
        public WeakReference<Clip?> Weak { get; } = new(null);
        public Task<Clip?>? Coming { get; set; }
        private Clip? Strong { get; set; }

        public void Keep(Clip clip)
        {
            Coming = null;
            Weak.SetTarget(clip);
            Strong = clip.IsShort ? clip : null;
        }
    }
}
