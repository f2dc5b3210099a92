using System.Collections;
using System.Globalization;
using System.Text;

namespace Lantern.Wire;

/// <summary>A request, reply or push: an event id and a list of typed values.</summary>
/// <remarks>A table is held as a list of entries, each a list of key type, key, value type and value.</remarks>
public sealed partial class CRPCMsg : BaseMsg
{
    /// <summary>The message value type whose tables are typed maps; any other names the elements of uniform lists.</summary>
    public const int TypedMaps = (int)luaType.LUA_TTHREAD;

    private const int Boolean = (int)luaType.LUA_TBOOLEAN;
    private const int Number = (int)luaType.LUA_TNUMBER;
    private const int Text = (int)luaType.LUA_TSTRING;
    private const int Table = (int)luaType.LUA_TTABLE;
    private const int Integer64 = (int)luaType.LUA_TUSERDATA;

    /// <summary>Also keep every received value in its raw form, texts as lists of bytes.</summary>
    public bool needOldValue;

    private readonly List<int> _paramType = [];
    private int _srcId;
    private int _valueType;
    private int _paramCount;

    public CRPCMsg()
    {
    }

    public CRPCMsg(BaseMsg msg) : base(msg)
    {
    }

    public int eventId { get; private set; }
    public List<object> paramValue { get; } = [];
    public List<object> oldParamValue { get; } = [];

    /// <summary>The type code under which a value travels; null for a kind that the wire cannot carry.</summary>
    public static luaType? TypeOf(object? value) => value switch
    {
        string => luaType.LUA_TSTRING,
        int or ulong or short or double or float => luaType.LUA_TNUMBER,
        long => luaType.LUA_TUSERDATA,
        bool => luaType.LUA_TBOOLEAN,
        IDictionary or IList => luaType.LUA_TTABLE,
        _ => null,
    };

    /// <summary>A finished frame that carries these values.</summary>
    public static CRPCMsg Encode(int eventId, IReadOnlyList<object> values, int valueType = TypedMaps, int source = -1)
    {
        var msg = new CRPCMsg { msgCls = Frames.RpcClass };
        msg.setEventId(eventId);
        msg.setSrcId(source);
        msg.setValueType(valueType);
        msg.setParamCount(values.Count);
        foreach (var value in values)
        {
            msg.addParamType((int)NeedType(value));
            msg.addParamValue(value is IDictionary map && valueType == TypedMaps ? Entries(map) : value);
        }
        msg.generateMsg();
        return msg;
    }

    /// <summary>The typed-map entries of a map whose keys are texts or numbers.</summary>
    public static List<object> Entries(IDictionary map)
    {
        var entries = new List<object>(map.Count);
        foreach (DictionaryEntry pair in map)
        {
            var value = pair.Value is IDictionary inner ? Entries(inner) : pair.Value!;
            entries.Add(new List<object> { pair.Key is string ? Text : Number, pair.Key, (int)NeedType(value), value });
        }
        return entries;
    }

    public void setEventId(int eventID) => eventId = eventID;
    public void setSrcId(int srcId) => _srcId = srcId;
    public void setValueType(int valueType) => _valueType = valueType;
    public void setParamCount(int paramCount) => _paramCount = paramCount;
    public void addParamType(int obj) => _paramType.Add(obj);
    public void addParamValue(object obj) => paramValue.Add(obj);

    public override string printMsgHex() => $" eventId={eventId} data={base.printMsgHex()}";

    /// <summary>An estimate of the frame's size that counts only the top level of tables.</summary>
    public override int getLength() => Frames.HeadLength + 13 + paramValue.Sum(value => 1 + value switch
    {
        bool => 1,
        string text => Encoding.UTF8.GetByteCount(text) + 1,
        IList table => 2 + table.Count * 18,
        _ => 8,
    });

    public override void release()
    {
        releaseResumeMap(paramValue);
        releaseResumeMap(oldParamValue);
        base.release();
    }

    public override void reset()
    {
        release();
        base.reset();
        (eventId, _srcId, _valueType, _paramCount) = (0, 0, 0, 0);
        _paramType.Clear();
    }

    /// <summary>Empties a decoded table, nested tables first.</summary>
    public static void releaseResumeMap(List<object> mapArray)
    {
        foreach (var item in mapArray)
            if (item is List<object> inner) releaseResumeMap(inner);
        mapArray.Clear();
    }

    public override void generateMsg()
    {
        base.generateMsg();
        writeInt(eventId);
        writeInt(_srcId);
        writeInt(_valueType);
        writeByte(checked((byte)_paramCount));
        foreach (var type in _paramType) writeByte((byte)type);
        for (var i = 0; i < _paramType.Count; i++)
        {
            if (_paramType[i] == Table && _valueType != TypedMaps) saveByteMap((IList)paramValue[i], _valueType);
            else WriteValue(_paramType[i], paramValue[i]);
        }
        writeMsgLen();
    }

    /// <summary>Writes a typed map.</summary>
    public void saveMap(IList mapArray)
    {
        writeShort(mapArray.Count);
        foreach (IList entry in mapArray)
        {
            var keyType = Convert.ToByte(entry[0], CultureInfo.InvariantCulture);
            writeByte(keyType);
            WriteValue(keyType == Number ? Number : Text, entry[1]!);
            var valueType = Convert.ToByte(entry[2], CultureInfo.InvariantCulture);
            writeByte(valueType);
            WriteValue(valueType, entry[3]!);
        }
    }

    /// <summary>Writes a uniform list. Its element codes are not the type codes of values.</summary>
    public void saveByteMap(IList mapArray, int valueType)
    {
        writeShort(mapArray.Count);
        foreach (var element in mapArray)
        {
            switch (valueType)
            {
                case 1 or 6: writeByte(Convert.ToByte(element, CultureInfo.InvariantCulture)); break;
                case 2: writeShort(element); break;
                case 3: writeInt(element); break;
                case 4: writeDouble(element); break;
                case 5: writeFloat((float)element); break;
                case 7: WriteText((string)element); break;
            }
        }
    }

    private void WriteValue(int type, object value)
    {
        switch (type)
        {
            case Boolean: writeByte(Convert.ToByte(value, CultureInfo.InvariantCulture)); break;
            case Number: writeDouble(value); break;
            case Text: WriteText((string)value); break;
            case Table: saveMap((IList)value); break;
            case Integer64: writeInt64((long)value); break;
        }
    }

    private static luaType NeedType(object? value) =>
        TypeOf(value) ?? throw new ArgumentException($"The wire cannot carry a value of type {value?.GetType().Name ?? "null"}.");
}
