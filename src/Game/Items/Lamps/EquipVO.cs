namespace Lantern.Game.Items;

/// <summary>The goods record of a piece of equipment or a lamp stone, with its equipment row.</summary>
public class EquipVO : GoodsVO
{
    private const int BagStep = 100_000_000, QualityStep = 10_000_000;

    /// <summary>Null for an item that is neither.</summary>
    public EquipDBNode? m_EquipDBNode;

    /// <summary>Sorts the food of the lamps: what is worn comes last, and plain pieces before good ones.</summary>
    public int sortEquipIndex;

    private EquipInfo? _piece;

    /// <summary>It lies in the bag of what is worn.</summary>
    public bool IsWorn => bagType == (int)BagType.EquipPutOn;

    public int power => _piece?.GetScore(ignoreStrengthenAndForge: true) ?? 0;

    public static new EquipVO Of(int id, int num = 1)
    {
        var goods = new EquipVO();
        goods.Init(id, num);
        return goods;
    }

    /// <summary>The record of a piece that the player owns.</summary>
    public static EquipVO Of(EquipInfo piece)
    {
        var goods = new EquipVO { _piece = piece, bagType = piece.slotInfo == null ? piece.bagType : (int)BagType.EquipPutOn };
        goods.InitFromServer(piece.originDatas);
        return goods;
    }

    public override void InitConfig(int ID)
    {
        base.InitConfig(ID);
        m_EquipDBNode = ConfigManager.Instance.GetEquipDBNode(ID);
        if (m_EquipDBNode == null) MyDebug.LogError($"{ID}");
    }

    public override void SetSortIndexValue()
    {
        base.SetSortIndexValue();
        sortEquipIndex += bagType * BagStep + (m_EquipDBNode?.Quality ?? 0) * QualityStep;
    }

    /// <summary>What the piece gives by itself, in points; shares and rates are below 1.</summary>
    public Dictionary<AttrType, double> GetRandomAttrs()
    {
        Dictionary<AttrType, double> attrs = [];
        foreach (var attr in _piece?.GetBaseAttrs(ignoreStrengthenAndForge: true) ?? [])
        {
            if (TypeOf(attr.fieldName) is { } type) attrs[type] = attr.value;
        }
        return attrs;
    }

    public double GetRandomAttrs(AttrType type) => GetRandomAttrs().GetValueOrDefault(type);

    public int GetEquipAttrNumber() => GetRandomAttrs().Count;

    public string? GetEquipAttrToString() => null;

    public string GetGemAttrToString() => "";

    private static AttrType? TypeOf(string field) => field switch
    {
        "maxHp" => AttrType.ROLE_MAX_HP,
        "AtMax" => AttrType.ROLE_AT,
        "df" => AttrType.ROLE_DF,
        _ => null,
    };
}

/// <summary>A lamp as the older inlay view reads it: six numbers as texts, absent ones count as 0.</summary>
public class EquipVo
{
    public string? slotIndex { get; set; }
    public string? exp { get; set; }
    public string? strengthLevel { get; set; }
    public string? starLevel { get; set; }
    public string? inlayGemID1 { get; set; }
    public string? inlayGemID2 { get; set; }
}
