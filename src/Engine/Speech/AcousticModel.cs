using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

namespace Lantern.Engine;

/// <summary>
/// How English sounds: the likelihood of every state of every phone for a hundredth of a second of speech.
/// Reads the American English model that lies in content/speech (files mdef, means, variances, sendump).
/// </summary>
internal sealed class AcousticModel
{
    public const int StatesPerPhone = 3;

    private const int Streams = 3, Width = 13, Densities = 128, Best = 4;
    private const int Inside = 0, Begin = 1, End = 2, Alone = 3, Whole = 4;

    // A stored weight is a logarithm to the base 1.0001, in steps of 1024.
    private static readonly float[] Weights = [.. Enumerable.Range(0, 256).Select(i => MathF.Pow(1.0001f, -1024 * i))];

    private readonly Dictionary<int, int> _sequences = [];
    private readonly ushort[] _states;
    private readonly byte[] _codebooks;
    private readonly float[] _means, _scales, _offsets;
    private readonly byte[] _weights;
    private readonly int _row;

    /// <param name="read">Gives the bytes of one of the model's files.</param>
    public AcousticModel(Func<string, byte[]> read)
    {
        var file = read("mdef");
        var at = 12 + Int(file, 8);
        var counts = MemoryMarshal.Cast<byte, int>(file.AsSpan(at, 40)).ToArray();
        var (phones, all, states, sequences, nodes) = (counts[0], counts[1], counts[4], counts[6], counts[8]);
        (Silence, at) = (counts[9], at + 40);
        var names = at;
        Phones = new string[phones];
        for (var i = 0; i < phones; i++)
        {
            var end = Array.IndexOf(file, (byte)0, at);
            (Phones[i], at) = (Encoding.ASCII.GetString(file, at, end - at), end + 1);
        }
        at = names + ((at - names + 3) & ~3) + 8 * nodes;
        for (var i = 0; i < all; i++, at += 12)
        {
            var key = i < phones ? Key(i, 0, 0, Whole) : Key(file[at + 9], file[at + 10], file[at + 11], file[at + 8]);
            _sequences[key] = Int(file, at);
        }
        _states = MemoryMarshal.Cast<byte, ushort>(file.AsSpan(at + 4, 2 * StatesPerPhone * sequences)).ToArray();

        // Each state uses the densities of its own phone.
        _codebooks = new byte[States = states];
        foreach (var (key, sequence) in _sequences)
            for (var i = 0; i < StatesPerPhone; i++) _codebooks[_states[StatesPerPhone * sequence + i]] = (byte)(key >> 24);

        var (means, variances) = (Floats(read("means")), Floats(read("variances")));
        (_means, _scales, _offsets) = (new float[means.Length], new float[means.Length], new float[means.Length / Width]);
        for (var i = 0; i < means.Length; i++)
        {
            // The same number of all densities is stored together, so that many can be compared at once.
            var (density, number) = (i / Width, i % Width);
            var to = (density / Densities * Width + number) * Densities + density % Densities;
            var variance = Math.Max(variances[i], 1e-4f);
            (_means[to], _scales[to]) = (means[i], 0.5f / variance);
            _offsets[density] -= 0.5f * MathF.Log(MathF.Tau * variance);
        }

        file = read("sendump");
        for (at = 0; Int(file, at) is > 0 and var length;) at += 4 + length;
        _row = Int(file, at + 8);
        _weights = file[(at + 12)..];
    }

    public string[] Phones { get; }
    public int Silence { get; }
    public int States { get; }

    /// <summary>The states of a phone by itself.</summary>
    public ReadOnlySpan<ushort> Sequence(int phone) => StatesOf(_sequences[Key(phone, 0, 0, Whole)]);

    /// <summary>The states of a phone between two others; those of the phone by itself where the model has no such triple.</summary>
    public ReadOnlySpan<ushort> Sequence(int phone, int left, int right, bool first, bool last)
    {
        var place = first ? last ? Alone : Begin : last ? End : Inside;
        foreach (var other in (ReadOnlySpan<int>)[place, Inside, Begin, End])
            if (_sequences.TryGetValue(Key(phone, left, right, other), out var sequence)) return StatesOf(sequence);
        return Sequence(phone);
    }

    /// <summary>The logarithm of each state's likelihood for one feature of 39 numbers.</summary>
    public void Judge(ReadOnlySpan<float> feature, Span<float> scores)
    {
        var slots = Phones.Length * Streams;
        Span<int> best = stackalloc int[slots * Best];
        Span<float> likely = stackalloc float[slots * Best];
        Span<float> all = stackalloc float[Densities];
        likely.Fill(float.NegativeInfinity);
        for (var slot = 0; slot < slots; slot++)
        {
            _offsets.AsSpan(slot * Densities, Densities).CopyTo(all);
            var sums = MemoryMarshal.Cast<float, Vector<float>>(all);
            for (var number = 0; number < Width; number++)
            {
                var heard = new Vector<float>(feature[slot % Streams * Width + number]);
                var from = (slot * Width + number) * Densities;
                var means = MemoryMarshal.Cast<float, Vector<float>>(_means.AsSpan(from, Densities));
                var scales = MemoryMarshal.Cast<float, Vector<float>>(_scales.AsSpan(from, Densities));
                for (var i = 0; i < sums.Length; i++)
                {
                    var difference = heard - means[i];
                    sums[i] -= difference * difference * scales[i];
                }
            }
            var order = best.Slice(slot * Best, Best);
            var top = likely.Slice(slot * Best, Best);
            for (var density = 0; density < Densities; density++)
            {
                var score = all[density];
                if (score <= top[Best - 1]) continue;
                var place = Best - 1;
                for (; place > 0 && top[place - 1] < score; place--) (top[place], order[place]) = (top[place - 1], order[place - 1]);
                (top[place], order[place]) = (score, density);
            }
        }
        Span<float> peaks = stackalloc float[Phones.Length];
        for (var slot = 0; slot < slots; slot++)
        {
            var top = likely.Slice(slot * Best, Best);
            peaks[slot / Streams] += top[0];
            for (var i = Best - 1; i >= 0; i--) top[i] = MathF.Exp(top[i] - top[0]);
        }
        for (var state = 0; state < scores.Length; state++)
        {
            var (book, product) = (_codebooks[state], 1f);
            for (var stream = 0; stream < Streams; stream++)
            {
                var (slot, sum) = ((book * Streams + stream) * Best, 1e-12f);
                for (var i = slot; i < slot + Best; i++)
                    sum += likely[i] * Weights[_weights[(stream * Densities + best[i]) * _row + state]];
                product *= sum;
            }
            scores[state] = peaks[book] + MathF.Log(product);
        }
    }

    private ReadOnlySpan<ushort> StatesOf(int sequence) => _states.AsSpan(StatesPerPhone * sequence, StatesPerPhone);

    private static int Key(int phone, int left, int right, int place) => phone << 24 | left << 16 | right << 8 | place;

    private static int Int(byte[] file, int at) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at));

    // A text header, a mark of the byte order, the counts, the numbers, a check sum.
    private static float[] Floats(byte[] file)
    {
        var at = file.AsSpan().IndexOf("endhdr\n"u8) + 7 + 4 + 4 * (3 + Streams);
        return MemoryMarshal.Cast<byte, float>(file.AsSpan(at + 4, 4 * Int(file, at))).ToArray();
    }
}
