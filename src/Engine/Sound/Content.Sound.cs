namespace Lantern.Engine;

public static partial class Content
{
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

    /// <summary>Short sounds stay; a piece of music is a dozen megabytes, and goes when nobody holds it.</summary>
    private sealed class KeptClip
    {
        public WeakReference<Clip?> Weak { get; } = new(null);
        private Clip? Strong { get; set; }

        public void Keep(Clip clip)
        {
            Weak.SetTarget(clip);
            Strong = clip.IsShort ? clip : null;
        }
    }
}
