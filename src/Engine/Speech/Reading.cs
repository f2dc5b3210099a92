using System.Text;

namespace Lantern.Engine;

/// <summary>
/// Somebody reads a known English text to the microphone. It ends by itself and is judged in the background; nothing of it is kept.
/// </summary>
public sealed class Reading : IDisposable
{
    private const string Dictionary = "speech/words.dict";

    // Decibels below full scale: a quiet room, and a voice close by.
    private const float Quiet = -50, Near = -12;

    // Milliseconds without a sample, after which a microphone is taken for gone: even silence comes in samples.
    private const int Gone = 3000;

    private readonly Microphone _microphone;
    private readonly Lazy<ReadingListener> _listener;
    private Task _hearing = Task.CompletedTask;
    private long _lastHeard = Environment.TickCount64;

    private Reading(Microphone microphone, string[] texts)
    {
        var shelf = Content.Shelf;
        (_microphone, _listener) = (microphone, new Lazy<ReadingListener>(() => new ReadingListener(JudgeOf(shelf), texts)));
    }

    /// <summary>How loud it is, from 0 to 1.</summary>
    public float Level { get; private set; }

    public bool IsOver { get; private set; }

    /// <summary>From 0 to 100; null while nothing has been heard.</summary>
    public int? Score { get; private set; }

    /// <summary>Whether the room was too loud for a score.</summary>
    public bool IsLoud { get; private set; }

    /// <summary>Opens the microphone. Null if there is none, or if a word of the text is not known.</summary>
    /// <param name="texts">Several ways to read the same.</param>
    public static Reading? Begin(params string[] texts) =>
        Knows(texts) && Microphone.Open() is { } microphone ? new Reading(microphone, texts) : null;

    /// <summary>Whether the words of one of the texts can be judged.</summary>
    public static bool Knows(params string[] texts)
    {
        if (Content.Text(Dictionary) is not { } words) return false;
        var known = words.Split('\n').Select(line => line.Split(' ')[0]).ToHashSet();
        return texts.Any(text => ReadingJudge.Words(text) is { Length: > 0 } parts && parts.All(known.Contains));
    }

    /// <summary>Takes in what was said since the last frame. To be called every frame until <see cref="IsOver"/>.</summary>
    public void Follow()
    {
        if (IsOver) return;
        if (_microphone.Read() is not { Length: > 0 } heard)
        {
            if (Environment.TickCount64 - _lastHeard > Gone) End();
            return;
        }
        _lastHeard = Environment.TickCount64;
        Level = Math.Clamp((Loudness(heard) - Quiet) / (Near - Quiet), 0, 1);
        var before = _hearing;
        if (before.IsCompleted && IsJudged()) return;
        _hearing = Task.Run(async () =>
        {
            await before;
            _listener.Value.Hear(heard);
        });
        if (Stage.Current.Silent) _hearing.Wait();
    }

    public void Dispose() => _microphone.Dispose();

    private bool IsJudged()
    {
        if (_hearing.IsFaulted) Log.Write(Log.Error, $"A reading cannot be judged: {_hearing.Exception.InnerException}");
        else if (_listener is not { IsValueCreated: true, Value.IsOver: true }) return false;
        else (Score, IsLoud) = (_listener.Value.Score, _listener.Value.IsLoud);
        End();
        return true;
    }

    private void End()
    {
        (IsOver, Level) = (true, 0);
        Dispose();
    }

    private static float Loudness(short[] samples) =>
        20 * MathF.Log10(MathF.Sqrt(samples.Average(sample => (float)sample * sample)) / short.MaxValue + 1e-6f);

    // The model takes some megabytes, and stays only as long as somebody reads now and then.
    private static ReadingJudge JudgeOf(Shelf shelf)
    {
        var kept = shelf.Compiled(Dictionary, () => new WeakReference<ReadingJudge?>(null));
        lock (kept)
        {
            if (kept.TryGetTarget(out var judge)) return judge;
            byte[] Read(string name) => shelf.Read($"speech/{name}") ?? throw new FileNotFoundException($"There is no speech/{name}.");
            judge = new ReadingJudge(new AcousticModel(Read), Encoding.ASCII.GetString(shelf.Read(Dictionary)!));
            kept.SetTarget(judge);
            return judge;
        }
    }
}
