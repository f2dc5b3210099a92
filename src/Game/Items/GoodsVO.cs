using System.Diagnostics.CodeAnalysis;

namespace Lantern.Game.Items;

/// <summary>One stack or unique item: something the player owns, or a reward, cost or preview.</summary>
public class GoodsVO : GoodsBaseVO
{
    // A row is: id, count, index, slot, number of blocks, the blocks, lock flag, a spare field, UUID.
    private const int HeadFields = 5, TailFields = 3;

    /// <summary>The bag the server filed the record under; <see cref="bagIndex"/> is the item's home bag.</summary>
    public int bagType;
    public string UUID = "";
    public int goodsID, goodsNum, goodsIndex, timeLimit;
    public ItemDBNode? m_ItemDBNode;
    public GoodsType goodsType;
    public GoodsSubType goodsSubType;
    public BagType bagIndex;

    public virtual int equipSlotID { get; set; }
    public bool isLock { get; set; }
    public int sortIndex { get; set; }
    public virtual int quality => m_ItemDBNode?.quality ?? 0;

    /// <summary>The view type that using the item leads to; 0 for none.</summary>
    public int UseJump => Effect?.jump ?? 0;

    private ItemEffectDBNode? Effect =>
        m_ItemDBNode is { effectID: not 0 } row ? ConfigManager.Instance.GetItemEffectDBNode(row.effectID) : null;

    /// <summary>A plain record of that item and count.</summary>
    public static GoodsVO Of(int id, int num)
    {
        var goods = new GoodsVO();
        goods.Init(id, num);
        return goods;
    }

    /// <summary>Whether a row of the bag stream has all of its fixed fields.</summary>
    public static bool IsWholeRow([NotNullWhen(true)] List<string>? row) => row?.Count >= HeadFields + TailFields;

    public void Init(int ID, int num)
    {
        goodsID = ID;
        goodsNum = num;
        InitConfig(ID);
    }

    public void Init(string ID, string num) => Init((int)CommonTool.getFloatByString(ID), (int)CommonTool.getFloatByString(num));

    public override void InitConfig(int ID)
    {
        m_ItemDBNode = ConfigManager.Instance.GetItemDBNodeByID(ID);
        if (m_ItemDBNode == null)
        {
            MyDebug.LogError("不存在的物品:" + ID);
            return;
        }
        goodsType = (GoodsType)m_ItemDBNode.type;
        goodsSubType = (GoodsSubType)m_ItemDBNode.subType;
        bagIndex = (BagType)m_ItemDBNode.bagIndex;
    }

    /// <summary>Builds the record from one row of the bag stream; a row that is too short changes nothing.</summary>
    public virtual void InitFromServer(List<string>? list)
    {
        if (!IsWholeRow(list)) return;
        originDatas = list;
        UUID = list[^1];
        isLock = Field(list, list.Count - TailFields) == 1;
        goodsID = Field(list, 0);
        goodsNum = Field(list, 1);
        goodsIndex = Field(list, 2);
        equipSlotID = Field(list, 3);
        ReadBlocks(list);
        InitConfig(goodsID);
        SetSortIndexValue();
    }

    /// <summary>Reads one attribute block, whose values begin at <paramref name="index"/>.</summary>
    public virtual void ResolveMsgFromServer(AttrClassifyType classifyType, int index, List<string> dataList)
    {
        if (classifyType == AttrClassifyType.TimeLimit) timeLimit = Field(dataList, index);
    }

    public virtual void SetSortIndexValue() => sortIndex = 100 - (m_ItemDBNode?.quality ?? 0);

    public virtual GoodsVO CloneVO()
    {
        var copy = new GoodsVO();
        copy.InitFromServer(originDatas);
        return copy;
    }

    /// <summary>The build presets that hold it; null rather than an empty list.</summary>
    public virtual List<BuildConfigInfo>? GetBuildConfigInfo() =>
        LockFunction.Instance.IsLock(ModuleType.BuildConfigModule) ? null : BuildConfigVo.Instance.GetConfigInfo(UUID);

    /// <summary>The contents of a gift, each with its option key.</summary>
    public List<KeyValuePair<int, GoodsVO>> GetGiftGoodsDic()
    {
        var contents = goodsSubType switch
        {
            GoodsSubType.OrdinaryGift => Effect?.giftList,
            GoodsSubType.RandomGift => Effect?.dropShow,
            GoodsSubType.OptionalGift or GoodsSubType.PartnerThreeChooseOne => m_ItemDBNode?.optionalItem,
            _ => null,
        };
        var gifts = new List<KeyValuePair<int, GoodsVO>>();
        foreach (var entry in (contents ?? "").Split('|'))
        {
            if (CommonTool.getSplitByInt(entry, ",") is [var key, var id, var count, ..]) gifts.Add(new(key, Of(id, count)));
        }
        return gifts;
    }

    /// <summary>How many of this item make one result, then the result's id; null if it cannot be compounded.</summary>
    public int[]? SynthesisInfo() => Effect?.compoundInfo is { Length: > 0 } info ? CommonTool.getSplitByInt(info, "|") : null;

    public int GetSynthesisNum() => SynthesisInfo() is [var needed, ..] ? needed : 1;

    public GoodsVO? GetSynthesisGood() => SynthesisInfo() is [_, var result, ..] ? Of(result, 1) : null;

    /// <summary>The values of a block that begins with its length.</summary>
    protected static int[] BlockValues(List<string> row, int index) =>
        [.. Enumerable.Range(index + 1, Field(row, index)).Select(position => Field(row, position))];

    private static int Field(List<string> row, int position) => int.TryParse(row[position], out var value) ? value : 0;

    // A block of unknown length ends the walk. The record stays whole, since its last fields are counted from the end.
    private void ReadBlocks(List<string> row)
    {
        var end = row.Count - TailFields;
        var position = HeadFields;
        for (var blocks = Field(row, HeadFields - 1); blocks > 0 && position + 2 <= end; blocks--)
        {
            var kind = (AttrClassifyType)Field(row, position);
            var listed = kind switch
            {
                AttrClassifyType.TimeLimit => 0,
                AttrClassifyType.Partner or AttrClassifyType.EquipRandomTags or AttrClassifyType.EquipSkillIds => Field(row, position + 1),
                _ => -1,
            };
            if (listed < 0 || listed > end - position - 2) return;
            ResolveMsgFromServer(kind, position + 1, row);
            position += 2 + listed;
        }
    }
}
