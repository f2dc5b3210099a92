using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Lantern.Wire;

/// <summary>The kinds of units, by the code that announces a new one.</summary>
public enum UnitKind : byte
{
    Player = 1,
    Monster = 2,
    Pet = 3,
    Building = 4,
    Npc = 5,
    Soldier = 7,
    Hero = 8,
}

/// <summary>A place on a map's grid.</summary>
public readonly record struct MapTile(short X, short Y);

/// <summary>The value of "UNIT_POS": the tiles that a unit walks along, the goal last.</summary>
/// <param name="Speed">Milliseconds a tile; -1 orders it to stand.</param>
public sealed record UnitPath(short Speed, IReadOnlyList<MapTile> Tiles)
{
    public static UnitPath Standing(MapTile tile) => new(-1, [tile]);
}

/// <summary>One property's value, with the id and the type that the unit's template gives it.</summary>
public readonly record struct PropertyValue(int Id, string Type, object Value);

/// <summary>Writes the frame that brings, changes and removes units.</summary>
public sealed class PropertyFrame : BaseMsg
{
    /// <summary>After a break, only a body longer than this makes the client take its units for new ones.</summary>
    public const int LongestPlainUpdate = 1368;

    private const int LongLength = 255;
    private const long NoUnit = -1;

    private readonly uint _time;

    /// <param name="time">The update time of all its properties. The client applies equal times in the order written.</param>
    public PropertyFrame(uint time)
    {
        (msgCls, msgId, _time) = (Frames.SystemClass, Frames.PropertiesId, time);
        generateMsg();
        writeShort(0);
        writeMsgLen();
    }

    public int Blocks { get; private set; }

    /// <summary>A unit that the client does not know yet.</summary>
    public void Enter(long unit, UnitKind kind, IReadOnlyList<PropertyValue> properties) => WriteBlock(unit, kind, properties);

    public void Update(long unit, IReadOnlyList<PropertyValue> properties)
    {
        // A block without properties would say that the unit has left.
        if (properties.Count > 0) WriteBlock(unit, null, properties);
    }

    public void Leave(long unit) => WriteBlock(unit, null, []);

    /// <summary>
    /// Fills the frame with blocks that say nothing, until a client that comes back after a break reads it as a new entry.
    /// </summary>
    public void PadForReentry()
    {
        while (msglen - Frames.HeadLength <= LongestPlainUpdate) Leave(NoUnit);
    }

    private void WriteBlock(long unit, UnitKind? kind, IReadOnlyList<PropertyValue> properties)
    {
        writeInt64(unit);
        writeByte(checked((byte)properties.Count));
        if (kind != null && properties.Count > 0) writeByte((byte)kind);
        foreach (var property in properties)
        {
            writeByte(checked((byte)property.Id));
            WriteValue(property.Type, property.Value);
            writeInt(unchecked((int)_time));
        }
        BinaryPrimitives.WriteInt16LittleEndian(getBytesToSend().AsSpan(Frames.HeadLength), checked((short)++Blocks));
        writeMsgLen();
    }

    private void WriteValue(string type, object value)
    {
        var culture = CultureInfo.InvariantCulture;
        switch (type)
        {
            case "LONG" when value is UnitPath path: WritePath(path); break;
            case "LONG": writeInt(value); break;
            case "BYTE": writeByte(Convert.ToByte(value, culture)); break;
            case "ULONG": writeInt(unchecked((int)Convert.ToUInt32(value, culture))); break;
            case "LONGLONG": writeInt64(Convert.ToInt64(value, culture)); break;
            case "FLOAT": writeFloat(Convert.ToSingle(value, culture)); break;
            case "DOUBLE": writeDouble(value); break;
            case "STRING":
                var text = Convert.ToString(value, culture) ?? "";
                WriteLength(Encoding.UTF8.GetByteCount(text));
                writeMultiByte(text);
                break;
            default: throw new ArgumentException($"No property has the type \"{type}\".");
        }
    }

    private void WritePath(UnitPath path)
    {
        WriteLength(6 + 4 * path.Tiles.Count);
        writeShort(path.Speed);
        writeShort(path.Tiles.Count);
        writeShort(0);
        foreach (var tile in path.Tiles)
        {
            writeShort(tile.X);
            writeShort(tile.Y);
        }
    }

    private void WriteLength(int length)
    {
        writeByte((byte)Math.Min(length, LongLength));
        if (length >= LongLength) writeInt(length);
    }
}
