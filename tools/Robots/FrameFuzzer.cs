using System.Buffers.Binary;

namespace Lantern.Robots;

/// <summary>Makes frames that no client should send. The same seed gives the same frames.</summary>
public sealed class FrameFuzzer(int seed)
{
    private static readonly double[] Numbers = [0, 1, 1, 1, 2, 3, -1, 133, 1001, 9999, 0.5, 1e10, int.MaxValue, int.MinValue, double.NaN];
    private static readonly string[] Texts =
        ["", "1", "1,2|3", "{a={b=1},c=\"x,y\"}", "}{{=,\"", "'; DROP TABLE roles; --", "灯\n影@ ", "1|1,31|1"];

    public Random Random { get; } = new(seed);

    /// <summary>A well-formed event with random arguments after the leading ones.</summary>
    public byte[] Event(int eventId, params object[] leading) =>
        CRPCMsg.Encode(eventId, [.. leading, .. Enumerable.Range(0, Random.Next(8)).Select(_ => Value(depth: 0))]).Written.ToArray();

    /// <summary>Sound values as they are, or with one of them replaced, damaged or left out.</summary>
    public object[] Twist(IReadOnlyList<object> sound)
    {
        var values = sound.ToList();
        if (values.Count == 0) return [];
        var place = Random.Next(values.Count);
        switch (Random.Next(6))
        {
            case 0: values.RemoveAt(place); break;
            case 1 or 2 when values[place] is string text: values[place] = Damage(text); break;
            case 1 or 2 or 3: values[place] = Value(depth: 0); break;
        }
        return [.. values];
    }

    /// <summary>
    /// The frame as it is, with bytes changed, cut short, or all noise. Its length stays true, so the next one can be found.
    /// </summary>
    public byte[] Spoil(byte[] original)
    {
        var frame = original.ToArray();
        switch (Random.Next(5))
        {
            case 0 or 1:
                for (var left = Random.Next(1, 5); left > 0; left--) frame[Random.Next(frame.Length)] = (byte)Random.Next(Pick([9, 256]));
                break;
            case 2:
                frame = frame[..Random.Next(Frames.HeadLength, frame.Length + 1)];
                break;
            case 3:
                Array.Resize(ref frame, Random.Next(Frames.HeadLength, 200));
                Random.NextBytes(frame.AsSpan(Pick([0, Frames.HeadLength])));
                break;
        }
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length);
        return frame;
    }

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Random.Next(choices.Count)];

    private string Damage(string text)
    {
        var start = Random.Next(text.Length + 1);
        var end = Math.Min(start + Random.Next(4), text.Length);
        return $"{text[..start]}{(Random.Next(2) == 0 ? Pick(Numbers) : Pick(Texts))}{text[end..]}";
    }

    private object Value(int depth) => Random.Next(depth < 3 ? 10 : 9) switch
    {
        < 5 => Pick(Numbers),
        < 7 => Pick(Texts),
        7 => Random.Next(2) == 0,
        8 => Random.NextInt64(),
        _ => Enumerable.Range(0, Random.Next(3)).ToDictionary(key => (object)key, _ => Value(depth + 1)),
    };
}
