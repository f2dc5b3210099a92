namespace Lantern.Engine;

/// <summary>
/// Judges how well a known English text was read aloud: matches the text's sounds to the speech, and checks for each whether another sound
/// fits better. A single word also competes with every other word that the game knows.
/// </summary>
internal sealed class ReadingJudge
{
    /// <summary>From this score on a text counts as read.</summary>
    public const int Pass = 60;

    private const int Nowhere = -2, Start = -1, Gap = -1;

    // In natural logarithms of a likelihood: what it costs to leave a word out, and to hear a hundredth of a second of other speech.
    private const float LeftOut = 80, OtherSpeech = 4;

    // How much worse than the best sound the expected one may fit, and how many sounds a hundredth of a second of other speech is worth.
    private const double Tolerance = 6, SoundsPerFrame = 0.08;

    // The share of sounds that must fit. For the sake of children and accents Doubtful is enough for a single word, unless another word
    // leads by more than Lead, in natural logarithms: each LeadPerShare more takes 1 off the share. Measured in tools/Voices/README.md.
    private const double Fitting = 0.72, Doubtful = 0.6, Lead = 50, LeadPerShare = 150;

    /// <summary>How high the voice is: a grown-up's and a child's.</summary>
    private static readonly double[] Heights = [1, 1.18];

    // The score for a share of sounds that fit, by measurement: wrong texts stay below the step at a share of 0.7, right ones are above it.
    private static readonly (double Share, double Score)[] Scale = [(0, 0), (0.68, 38), (Fitting, Pass), (0.95, 95), (1, 100)];

    private readonly AcousticModel _model;
    private readonly Dictionary<string, int[][]> _sounds;
    private readonly int[] _phones;
    private readonly ushort[] _silence, _speech;

    /// <summary>A line of the dictionary is a word and its sounds, as "goat G OW T"; "goat(2)" is a second way to say it.</summary>
    public ReadingJudge(AcousticModel model, string dictionary)
    {
        _model = model;
        _sounds = dictionary.Split('\n')
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(parts => parts.Length > 1)
            .GroupBy(parts => parts[0].Split('(')[0], parts => parts.Skip(1).Select(name => Array.IndexOf(model.Phones, name)).ToArray())
            .ToDictionary(group => group.Key, group => group.ToArray());
        _phones = [.. Enumerable.Range(0, model.Phones.Length)
            .Where(phone => char.IsLetter(model.Phones[phone][0]) && phone != model.Silence)];
        _silence = [.. model.Sequence(model.Silence)];
        _speech = [.. _phones.SelectMany(phone => model.Sequence(phone).ToArray())];
    }

    public static string[] Words(string text) => new string([.. text.ToLowerInvariant().Select(letter =>
        char.IsAsciiLetter(letter) || letter == '\'' ? letter : ' ')]).Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>From 0 to 100, and whether the reading came to the text's last word.</summary>
    public (int Score, bool Complete) Judge(string text, IReadOnlyList<float[]> powers)
    {
        var words = Words(text).Where(_sounds.ContainsKey).ToArray();
        if (words.Length == 0 || powers.Count < AcousticModel.StatesPerPhone) return (0, false);
        var fits = Heights.Select(height => Compare(words, Hear(Spectrum.Features(powers, height)))).ToArray();
        var (share, complete) = fits.Max(fit => (fit.Share, fit.Complete));
        if (words.Length == 1 && share >= Doubtful)
        {
            var left = share - Math.Max(0, LeadOver(fits.MaxBy(fit => fit.Likely)!) - Lead) / LeadPerShare;
            share = left < Doubtful ? Math.Max(0, left) : Math.Max(Fitting, share);
        }
        var next = Math.Max(1, Array.FindIndex(Scale, point => point.Share >= share - 1e-9));
        var (low, high) = (Scale[next - 1], Scale[next]);
        return ((int)Math.Round(low.Score + (high.Score - low.Score) * (share - low.Share) / (high.Share - low.Share)), complete);
    }

    // How much likelier another word is than the text.
    private float LeadOver(Comparison text) =>
        _sounds.Keys.AsParallel().Max(word => Follow(Lay([word], out var ends), ends, text.Heard).Likely) - text.Likely;

    private Moment[] Hear(float[][] features)
    {
        var heard = new Moment[features.Length];
        Parallel.For(0, heard.Length, at =>
        {
            var states = new float[_model.States];
            _model.Judge(features[at], states);
            heard[at] = new(states, Best(_silence, states), Best(_speech, states) - OtherSpeech);
        });
        return heard;
    }

    private Comparison Compare(string[] words, Moment[] heard)
    {
        var steps = Lay(words, out var ends);
        var (path, likely) = Follow(steps, ends, heard);
        var other = path.Where((step, at) => steps[step].Word == Gap && heard[at].Speech > heard[at].Silence).Count();
        var fits = new double[words.Length];
        var (fitting, inWords) = (0.0, 0);
        for (int from = 0, to; from < path.Length; from = to)
        {
            var step = steps[path[from]];
            for (to = from + 1; to < path.Length && steps[path[to]].Sound == step.Sound;) to++;
            if (step.Word == Gap) continue;
            var own = 0f;
            for (var at = from; at < to; at++) own += steps[path[at]].Fit(heard[at].States);
            var best = _phones.Max(phone => Fit(_model.Sequence(phone, step.Left, step.Right, step.First, step.Last), heard, from, to));
            var fit = Math.Exp(Math.Min(0, own - best) / (to - from) / Tolerance);
            fits[step.Word] += fit;
            fitting += fit * (to - from);
            inWords += to - from;
        }
        var sounds = words.Sum(word => _sounds[word][0].Length);
        var share = 0.5 * fits.Sum() / (sounds + SoundsPerFrame * other) + 0.5 * fitting / Math.Max(1, inWords + other);
        return new(Math.Min(1, share), fits[^1] > 0.5 * _sounds[words[^1]][0].Length, likely, heard);
    }

    // The states of all ways to say the text, each with those that may come before it. Between words may be silence or other speech.
    private List<Step> Lay(string[] words, out List<(int From, float Cost)> ends)
    {
        var (steps, sound) = (new List<Step>(), 0);
        List<(int From, float Cost)> Add(Step step, List<(int, float)> before)
        {
            step.Before = [.. before, (steps.Count, 0)];
            steps.Add(step);
            return [(steps.Count - 1, 0)];
        }
        List<(int From, float Cost)> before = [(Start, 0)];
        before.AddRange(Add(new(Gap, sound++), before));
        for (var word = 0; word < words.Length; word++)
        {
            var after = before.ConvertAll(end => (end.From, end.Cost + LeftOut));
            var previous = word > 0 ? _sounds[words[word - 1]][0][^1] : _model.Silence;
            var following = word < words.Length - 1 ? _sounds[words[word + 1]][0][0] : _model.Silence;
            foreach (var phones in _sounds[words[word]])
            {
                var last = before;
                for (var i = 0; i < phones.Length; i++, sound++)
                {
                    var (first, final) = (i == 0, i == phones.Length - 1);
                    var (left, right) = (first ? previous : phones[i - 1], final ? following : phones[i + 1]);
                    var joined = _model.Sequence(phones[i], left, right, first, final);
                    var apart = _model.Sequence(phones[i], first ? _model.Silence : left, final ? _model.Silence : right, first, final);
                    for (var state = 0; state < joined.Length; state++)
                    {
                        var step = new Step(word, sound) { Joined = joined[state], Apart = apart[state], Left = left, Right = right };
                        (step.First, step.Last) = (first, final);
                        last = Add(step, last);
                    }
                }
                after.AddRange(last);
            }
            after.AddRange(Add(new(Gap, sound++), after));
            before = after;
        }
        ends = before;
        return steps;
    }

    // The likeliest step for each moment (Viterbi), and how likely all of them are.
    private static (int[] Path, float Likely) Follow(List<Step> steps, List<(int From, float Cost)> ends, Moment[] heard)
    {
        var (now, last) = (new float[steps.Count], new float[steps.Count]);
        var came = new int[heard.Length, steps.Count];
        for (var at = 0; at < heard.Length; at++)
        {
            var gap = Math.Max(heard[at].Silence, heard[at].Speech);
            for (var i = 0; i < now.Length; i++)
            {
                var (best, from) = (float.NegativeInfinity, Nowhere);
                foreach (var (before, cost) in steps[i].Before)
                {
                    var score = at == 0 ? before == Start ? -cost : float.NegativeInfinity
                        : before == Start ? float.NegativeInfinity : last[before] - cost;
                    if (score > best) (best, from) = (score, before);
                }
                came[at, i] = from;
                now[i] = best + (steps[i].Word == Gap ? gap : steps[i].Fit(heard[at].States));
            }
            (now, last) = (last, now);
        }
        var path = new int[heard.Length];
        (var likely, path[^1]) = ends.Where(end => end.From != Start).Max(end => (last[end.From] - end.Cost, end.From));
        for (var at = path.Length - 1; at > 0; at--) path[at - 1] = came[at, path[at]];
        return (path, likely);
    }

    private static float Best(ushort[] states, float[] heard)
    {
        var best = float.NegativeInfinity;
        foreach (var state in states) best = Math.Max(best, heard[state]);
        return best;
    }

    // How well one sound fits a stretch of speech, its three states in turn.
    private static float Fit(ReadOnlySpan<ushort> states, Moment[] heard, int from, int to)
    {
        var (first, second, third) = (0f, float.NegativeInfinity, float.NegativeInfinity);
        for (var at = from; at < to; at++)
        {
            third = Math.Max(third, second) + heard[at].States[states[2]];
            second = (at > from ? Math.Max(second, first) : second) + heard[at].States[states[1]];
            first += heard[at].States[states[0]];
        }
        return third;
    }

    /// <summary>How likely, in a hundredth of a second, are each phone's states, silence, and speech that is not the text's.</summary>
    private sealed record Moment(float[] States, float Silence, float Speech);

    private sealed record Comparison(double Share, bool Complete, float Likely, Moment[] Heard);

    private sealed record Step(int Word, int Sound)
    {
        public ushort Joined, Apart;
        public int Left, Right;
        public bool First, Last;
        public (int From, float Cost)[] Before = [];

        /// <summary>The speaker may say the word right after the last one or after a pause: what fits better counts.</summary>
        public float Fit(float[] heard) => Math.Max(heard[Joined], heard[Apart]);
    }
}
