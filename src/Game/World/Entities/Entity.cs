namespace Lantern.Game.World;

/// <summary>One unit of the world: an id, a place and a bag of named, typed properties that the server fills.</summary>
public partial class Entity
{
    public const string UI_GOLD_UPDATE = PropIDType.PLAYER_GOLD, UI_MONEY_UPDATE = PropIDType.PLAYER_MONEY;
    public const string UI_POWER_UPDATE = PropIDType.PLAYER_POWER, UI_ARENA_UPDATE = PropIDType.PLAYER_ARENA_COIN;
    public const string UI_LEVEL_UPDATE = PropIDType.ROLE_LEVEL, PLAYER_GUILDCONTRIBUTION = PropIDType.PLAYER_GUILDCONTRIBUTION;
    public const string ENTITY_TYPE_MONSTER_TYPE = "MONSTER_TYPE";
    public const int Monster = 16, Boss = 32, PhisicalState_Normal = 0;

    private static long _nextLocalId;

    public Role? _mRole;

    /// <summary>The kind code of the template that the entity was made from.</summary>
    public int _propSetId;

    /// <summary>Property id to its "type", "aliasName", "default" and, once one has arrived, "value".</summary>
    public Dictionary<int, Dictionary<string, object?>>? _properties;
    public Dictionary<string, int>? _namePropMapping;

    /// <summary>The properties of the latest update, earliest first.</summary>
    public readonly List<TimeVo> _propertiesUpdateTime = [];

    public string m_name = "";
    public string _resouceName;
    public long m_unitID;
    public int _modelID;
    public int _isAdult = -1;
    public bool _isDead, _isMyRole, _isPVP;
    public RoleBaseAI? _roleBaseAI;

    /// <summary>An id of -1 asks for a local one.</summary>
    public Entity(string resourceName, long id)
    {
        _resouceName = resourceName;
        m_unitID = id == -1 ? _nextLocalId++ : id;
    }

    /// <summary>The actor that shows this unit; a destroyed one counts as none.</summary>
    public Role? mRole
    {
        get => _mRole.Alive() ? _mRole : null;
        set => _mRole = value;
    }

    public bool isMyRole => _isMyRole;
    public float attackDistanceFromCenter { get; set; } = 10;

    /// <summary>Units that no person plays have bit 31 of their id set.</summary>
    public virtual bool isRobot => getUnitID_Num() < 0;

    public static long createID(_UnitId unitID) =>
        unitID.num + ((long)unitID.idx << 32) + ((long)unitID.cls << 48) + ((long)unitID.svr << 56);

    public virtual void init(int modelID)
    {
        _modelID = modelID;
        _dir = 7;
    }

    /// <summary>Drops the property bag: from now on every read gives nothing.</summary>
    public virtual void release()
    {
        _properties = null;
        _namePropMapping = null;
        _roleBaseAI = null;
    }

    public virtual string getType() => "entity";

    /// <summary>The "id", "type" or "value" of a property. Until a value has arrived, the template's default stands in.</summary>
    public object? getProperty(string name, string type = "value")
    {
        if (_properties == null || _namePropMapping == null || !_namePropMapping.TryGetValue(name, out var id)) return null;
        if (type == "id") return id;
        if (type is not ("value" or "type") || getProps(id) is not { } property) return null;
        if (property.TryGetValue(type, out var entry) || type == "type") return entry;
        if (property.GetValueOrDefault("default") is not { } fallback) return null;
        return property.GetValueOrDefault("type") switch
        {
            "LONG" => (int)ToLong(fallback),
            "LONGLONG" => ToLong(fallback),
            "FLOAT" => (float)ToDouble(fallback),
            _ => fallback,
        };
    }

    /// <summary>Writes a property that the kind's template declares, without any notice.</summary>
    public void setProperty(string key, object? value)
    {
        if (getProperty(key, "id") is int id) getProps(id)?["value"] = value;
    }

    /// <summary>The value that has arrived for a property id; never the default.</summary>
    public object? getPropValue(int propId)
    {
        if (_properties != null && !_properties.ContainsKey(propId)) MyDebug.Log("error propId: " + propId);
        return getProps(propId)?.GetValueOrDefault("value");
    }

    public Dictionary<string, object?>? getProps(int propId) => _properties?.GetValueOrDefault(propId);

    public int getPropID(string name) => _namePropMapping![name];

    public int GetAttrValue(string name) => (int)GetLong(name);
    public string GetAttrValueFromString(string name) => getProperty(name)?.ToString() ?? "";
    public long GetLong(string name) => ToLong(getProperty(name));
    public float GetFloat(string name) => (float)ToDouble(getProperty(name));

    /// <summary>Lists a property among those of the latest update, in the order of the server's times.</summary>
    public void NoteUpdate(int propId, long time)
    {
        var times = _propertiesUpdateTime;
        var isLatest = times.Count == 0 || time >= times[^1].updateTime;
        var place = isLatest ? times.Count : times.FindIndex(entry => entry.updateTime >= time);
        times.Insert(place, new TimeVo { propID = propId, updateTime = time });
    }

    public long getUnitID() => m_unitID;
    public void setUnitID(long id) => m_unitID = id;
    public long getEntityID() => m_unitID;
    public void setEntityID(long id) => m_unitID = id;
    public int getUnitID_Num() => (int)m_unitID;
    public short getUnitID_Idx() => (short)(m_unitID >> 32);
    public byte getUnitID_Cls() => (byte)(m_unitID >> 48);
    public byte getUnitID_Svr() => (byte)(m_unitID >> 56);

    public string getName() => m_name;
    public void setName(string name) => m_name = name;
    public int getModelId() => _modelID;
    public bool isPVP() => _isPVP;
    public void setIsPVP(bool value) => _isPVP = value;
    public bool getIsDead() => _isDead;
    public void setIsDead(bool value) => _isDead = value;
    public int getIsAdult() => _isAdult;
    public void setIsAdult(int value) => _isAdult = value;

    private static long ToLong(object? value) => value switch
    {
        int number => number,
        long number => number,
        string text when long.TryParse(text, out var number) => number,
        _ => (long)ToDouble(value),
    };

    private static double ToDouble(object? value) => value switch
    {
        string text => double.TryParse(text, out var number) ? number : 0,
        IConvertible number => number.ToDouble(null),
        _ => 0,
    };
}
