using System.Text;

namespace Lantern.Wire;

public sealed partial class CRPCMsg
{
    // Keeps a hostile frame from using up the stack.
    private const int MaxTableDepth = 32;

    /// <summary>Forgets the values of the frame before and takes over a received one.</summary>
    public void setMsg(BaseMsg msg)
    {
        reset();
        CopyFrom(msg);
    }

    /// <summary>The event id, without moving on.</summary>
    public int readEventID()
    {
        eventId = readInt();
        _startIndex -= sizeof(int);
        return eventId;
    }

    /// <summary>Decodes the body as the client does: every table is a typed map. Texts keep their final U+0000.</summary>
    public override void readMsg(byte[]? msg = null, int currentLen = 0) => ReadBody(uniformLists: false);

    /// <summary>Decodes the body as the server does: a table is a uniform list where the message's value type says so.</summary>
    public void ReadRequest() => ReadBody(uniformLists: true);

    /// <summary>Reads a typed map, and adds its raw form to <paramref name="oldMap"/> when that is given.</summary>
    public List<object> resumeMap(List<object>? oldMap = null) => ReadMap(oldMap, depth: 1);

    private void ReadBody(bool uniformLists)
    {
        eventId = readInt();
        _srcId = readInt();
        _valueType = readInt();
        _paramCount = readByte();
        for (var i = 0; i < _paramCount; i++) _paramType.Add(readByte());
        foreach (var type in _paramType)
        {
            if (type == Table && uniformLists && _valueType != TypedMaps) paramValue.Add(ReadUniformList());
            else ReadValue(type, paramValue, needOldValue ? oldParamValue : null, depth: 0);
        }
    }

    private void ReadValue(int type, List<object> values, List<object>? raw, int depth)
    {
        switch (type)
        {
            case Text:
                var text = ReadTextBytes(mayEndWithBody: depth == 0);
                values.Add(Encoding.UTF8.GetString(text));
                raw?.Add(new List<byte>(text.ToArray()));
                break;
            case Table:
                var rawMap = raw == null ? null : new List<object>();
                values.Add(ReadMap(rawMap, depth + 1));
                raw?.Add(rawMap!);
                break;
            case Boolean: Add(readByte(), values, raw); break;
            case Number: Add(readDouble(), values, raw); break;
            case Integer64: Add(readInt64(), values, raw); break;
        }
    }

    private List<object> ReadMap(List<object>? rawMap, int depth)
    {
        if (depth > MaxTableDepth) throw new FrameException($"tables nested deeper than {MaxTableDepth}");
        var entries = new List<object>();
        for (var left = readShort(); left > 0; left--)
        {
            var entry = new List<object>(4);
            var raw = rawMap == null ? null : new List<object>(4);
            var keyType = readByte();
            Add(keyType, entry, raw);
            if (keyType is Number or Text) ReadValue(keyType, entry, raw, depth);
            var valueType = readByte();
            Add(valueType, entry, raw);
            ReadValue(valueType, entry, raw, depth);
            entries.Add(entry);
            rawMap?.Add(raw!);
        }
        return entries;
    }

    private List<object> ReadUniformList()
    {
        var elements = new List<object>();
        var count = readShort();
        if (_valueType is < 1 or > 7) return elements;
        while (elements.Count < count)
        {
            elements.Add(_valueType switch
            {
                1 or 6 => readByte(),
                2 => (int)readShort(),
                3 => readInt(),
                4 => readDouble(),
                5 => (double)readFloat(),
                _ => Encoding.UTF8.GetString(ReadTextBytes(mayEndWithBody: false)),
            });
        }
        return elements;
    }

    private ReadOnlySpan<byte> ReadTextBytes(bool mayEndWithBody)
    {
        var rest = _bytes.AsSpan(_startIndex);
        var end = rest.IndexOf((byte)0);
        return Take(end >= 0 ? end + 1 : mayEndWithBody ? rest.Length : rest.Length + 1, "readText");
    }

    private static void Add(object value, List<object> values, List<object>? raw)
    {
        values.Add(value);
        raw?.Add(value);
    }
}
