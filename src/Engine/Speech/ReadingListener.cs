using System.Runtime.InteropServices;

namespace Lantern.Engine;

/// <summary>Hears one reading, notices by itself when it is over, and has it judged by the text that fits best.</summary>
internal sealed class ReadingListener(ReadingJudge judge, string[] texts)
{
    // In hundredths of a second: a pause after a whole text, a pause after anything, and silence before any speech.
    private const int ShortPause = 20, LongPause = 100, Patience = 800;

    // The longest that a child may take for a text: for each word, and in addition. What goes on for longer is noise in the room.
    private const int SlowWord = 150, Beside = 400;

    // How much is kept around the speech, the shortest sound that counts, and the least that counts as speech.
    private const int Edge = 15, Shortest = 3, Enough = 10;

    // With this score a text is over after a short pause. A breath in the middle of a rhyme scores less.
    private const int Sure = 80;

    // The bins of 200 to 3500 Hz, where voices are.
    private const int Low = 6, High = 112;

    // In decibels above the room: the least that is heard at all, the least that counts as speech, and a voice that is easy to understand.
    // Speech must also come up to this part of the loudest sound.
    private const float Audible = 6, Lowest = 4, Clear = 20, Part = 0.5f;

    // In decibels. Many microphones give pure silence between words, which tells nothing about the room. So the edges of the speech are cut
    // off where they are below Still, and the room is taken to be at most Range below the loudest sound.
    private const float Still = 42, Range = 45;

    private readonly List<short> _samples = [];
    private readonly List<float[]> _powers = [];
    private readonly List<float> _levels = [];
    private readonly int _longest = Beside + SlowWord * texts.Max(text => ReadingJudge.Words(text).Length);
    private int _judgedTo, _score;

    public bool IsOver { get; private set; }

    /// <summary>From 0 to 100 when the reading is over; null if nothing was said for a long time, or if it was too loud.</summary>
    public int? Score { get; private set; }

    /// <summary>Whether music or other noise made it impossible to understand the text.</summary>
    public bool IsLoud { get; private set; }

    /// <summary>Takes the next samples: 16 kHz, one channel.</summary>
    public void Hear(ReadOnlySpan<short> samples)
    {
        _samples.AddRange(samples);
        var all = CollectionsMarshal.AsSpan(_samples);
        for (var at = _powers.Count * Spectrum.Hop; at + Spectrum.Window <= all.Length; at += Spectrum.Hop)
        {
            _powers.Add(Spectrum.Powers(all.Slice(at, Spectrum.Window), at > 0 ? all[at - 1] : (short)0));
            _levels.Add(10 * MathF.Log10(_powers[^1][Low..High].Sum() + 1e4f));
        }
        if (!IsOver && _levels.Count > 0) Decide();
    }

    private void Decide()
    {
        var (from, to, height) = FindSpeech();
        var pause = _levels.Count - to;
        if (from < 0)
        {
            IsOver = _levels.Count >= Patience;
            return;
        }
        var isLong = to - from >= _longest;
        if (pause < ShortPause && !isLong) return;
        var complete = false;
        if (_judgedTo != to)
        {
            var (first, last) = (Math.Max(0, from - Edge), Math.Min(_powers.Count, to + Edge));
            while (_levels[first] < Still) first++;
            while (_levels[last - 1] < Still) last--;
            var speech = _powers.GetRange(first, last - first);
            (_score, complete) = texts.Select(text => judge.Judge(text, speech)).Max();
            _judgedTo = to;
        }
        if (!isLong && pause < LongPause && !(complete && _score >= Sure)) return;
        (IsOver, IsLoud) = (true, _score < ReadingJudge.Pass && (isLong || height < Clear));
        if (!IsLoud) Score = _score;
    }

    // Where the first sound that is clearly louder than the room begins and where the last one ends, and how much louder the loudest is.
    private (int From, int To, float Height) FindSpeech()
    {
        var sorted = _levels.Order().ToArray();
        var loudest = sorted[^(1 + sorted.Length / 50)];
        var room = Math.Max(sorted[sorted.Length / 10], loudest - Range);
        var height = loudest - room;
        if (height < Audible) return (-1, 0, height);
        var limit = room + Math.Max(Lowest, Part * height);
        var (from, to, length, heard) = (-1, 0, 0, 0);
        for (var at = 0; at < _levels.Count; at++)
        {
            length = _levels[at] > limit ? length + 1 : 0;
            if (length < Shortest) continue;
            if (from < 0) from = at - length + 1;
            (to, heard) = (at + 1, heard + 1);
        }
        return heard >= Enough ? (from, to, height) : (-1, 0, height);
    }
}
