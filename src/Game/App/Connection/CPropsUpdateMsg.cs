namespace Lantern.Game.App;

/// <summary>A frame of the property stream: a count, then one block for each unit that enters, changes or leaves.</summary>
/// <remarks>A block does not state its length, so a value that cannot be read ends the frame with a <see cref="FrameException"/>.</remarks>
public class CPropsUpdateMsg(BaseMsg msg) : BaseMsg(msg)
{
    private const int ShortestBody = 9, PositionProperty = 2, DefaultMonsterModel = 112000001;

    /// <summary>A length byte of this value says that a 32-bit length follows.</summary>
    private const int LongLength = 255;
    private const int PathHeadBytes = 6, PathPointBytes = 4;

    public int _entityCount, _curEntityIndex;

    public override void readMsg(byte[]? msg, int currentLen)
    {
        _startIndex = 0;
        _curEntityIndex = 0;
        _entityCount = readShort();
    }

    public override void reset()
    {
        base.reset();
        _entityCount = _curEntityIndex = 0;
    }

    /// <summary>Reads one block. Returns [false, outcome, entity], [false] for nothing to do, or [true] for too short a body.</summary>
    public List<object?> processEntity()
    {
        if (bytes is not { Length: >= ShortestBody })
        {
            _curEntityIndex = _entityCount;
            return [true];
        }
        _curEntityIndex++;
        var id = readInt64();
        var count = readByte();
        var entity = EntityManager.getInstance().getEntity(id);
        if (entity == null || LoginServerManager.isNetBreakLogin) return count == 0 ? [false] : [false, "enter", Enter(id, count, entity)];

        var hasChangedScene = readPropSetTemplate(count, entity);
        return [false, count == 0 ? "leave" : hasChangedScene ? "enterUpdate_" : "update_", entity];
    }

    /// <summary>Reads properties into an entity; true when its scene was among them.</summary>
    public bool readPropSetTemplate(int count, Entity entity)
    {
        entity._propertiesUpdateTime.Clear();
        var hasScene = false;
        for (var entry = 0; entry < count; entry++)
        {
            var id = readByte();
            ReadValue(id, entity.getProps(id) ?? throw new FrameException($"Unit {entity.m_unitID} has no property {id}."));
            entity.NoteUpdate(id, readUnsignedInt());
            hasScene |= id.Equals(entity.getProperty(PropIDType.UNIT_SCENE, "id"));
        }
        return hasScene;
    }

    private Entity Enter(long id, int count, Entity? known)
    {
        var code = readByte();
        var kind = EntityFactory.Kinds.FirstOrDefault(candidate => candidate.Code == code);
        var entity = known ?? EntityFactory.getInstance().createEntity(kind?.ResourceName ?? "", kind?.TypeName, id)
            ?? throw new FrameException($"Unit {id} is of the unknown kind {code}.");
        try
        {
            readPropSetTemplate(count, entity);
        }
        catch (FrameException) when (known == null)
        {
            // A half-read unit must not count as known: the kind code of its next block would be read as a property.
            EntityManager.getInstance().removeEntity(id);
            throw;
        }

        var model = entity.GetAttrValue(entity is BuildingEntity ? PropIDType.BUILDING_MODELID : PropIDType.ROLE_MODEL);
        entity.init(model != 0 ? model : entity is MonsterEntity ? DefaultMonsterModel : -1);
        return entity;
    }

    private void ReadValue(int id, Dictionary<string, object?> property)
    {
        switch (property.GetValueOrDefault("type"))
        {
            case "LONG" when id == PositionProperty: property["value"] = ReadPath() ?? property.GetValueOrDefault("value"); break;
            case "LONG": property["value"] = readInt(); break;
            case "BYTE": property["value"] = readUnsignedByte(); break;
            case "ULONG": property["value"] = readUnsignedInt(); break;
            case "LONGLONG": property["value"] = readInt64(); break;
            case "FLOAT": property["value"] = readFloat(); break;
            case "DOUBLE": property["value"] = readDouble(); break;
            case "STRING": property["value"] = readMultiByte(ReadLength()); break;
        }
    }

    private CPath? ReadPath()
    {
        var length = ReadLength();
        if (length == 0) return null;
        var path = new CPath { _speed = readShort(), _len = readShort(), _idx = readShort() };
        for (var left = length - PathHeadBytes; left > 0; left -= PathPointBytes) path.tempPath.Add(new Vector2(readShort(), readShort()));
        return path;
    }

    private int ReadLength()
    {
        var length = readByte();
        return length == LongLength ? Math.Max(readInt(), 0) : length;
    }
}
