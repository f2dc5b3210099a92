namespace Lantern.Engine;

public static partial class Content
{
    // The piece of music that was asked for last. One that was asked for before it, and is still being read, is not kept.
    private static KeptClip? _coming;

    /// <summary>A sound by its file name, with or without its folder. If it is missing: null, and a line in the log.</summary>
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
    /// Like <see cref="Clip"/>, for callers that ask again in the next frame: where there is a window, the file is read in the background,
    /// and the result is null until it is there.
    /// </summary>
    public static Clip? ComingClip(string name)
    {
        if (!Stage.Current.HasWindow || Shelf.SoundPath(name) is not { } path) return Clip(name);
        var (shelf, kept) = (Shelf, Shelf.Compiled(path, () => new KeptClip()));
        if (kept.Weak.TryGetTarget(out _)) return Clip(name);
        if (_coming != kept && _coming != null) _coming.Coming = null;
        _coming = kept;
        kept.Coming ??= Task.Run(() =>
            shelf.Read(path) is { } file ? Engine.Clip.From(file, Path.GetFileNameWithoutExtension(path)) : null);
        if (kept.Coming is not { IsCompleted: true, Result: { } clip }) return null;
        kept.Keep(clip);
        return Clip(name);
    }

    /// <summary>Short sounds stay in memory; a piece of music takes a dozen megabytes, and goes when nothing uses it any more.</summary>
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
