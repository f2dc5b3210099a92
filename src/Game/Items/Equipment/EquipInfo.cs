namespace Lantern.Game.Items;

/// <summary>The goods record of a weapon or a piece of armour.</summary>
public class EquipInfo : GoodsVO
{
    public int[] randomTags = [], skillIds = [];

    public EquipDBNode? Row => ConfigManager.Instance.GetEquipDBNode(goodsID);

    /// <summary>The slot that wears it; null while it lies in the bag.</summary>
    public EquipSlotInfo? slotInfo => EquipBagVo.Instance.GetSlotInfo(UUID);

    /// <summary>The slot that wears the piece or, while it lies in the bag, the one that it fits.</summary>
    public EquipSlotInfo? OwnSlot => slotInfo ?? EquipBagVo.Instance.GetSlotInfo(Row?.PlaceType ?? 0);

    /// <summary>Only the slot list knows where a piece is worn.</summary>
    public override int equipSlotID
    {
        get => slotInfo?.slotID ?? 0;
        set { }
    }

    public void InitRandomTags(int[] tags) => randomTags = tags;

    public override void ResolveMsgFromServer(AttrClassifyType classifyType, int index, List<string> dataList)
    {
        if (classifyType == AttrClassifyType.EquipRandomTags) randomTags = BlockValues(dataList, index);
        else if (classifyType == AttrClassifyType.EquipSkillIds) skillIds = BlockValues(dataList, index);
    }

    /// <summary>What the piece gives by itself, or when it is worn, with the levels of its slot.</summary>
    public List<FinalAttrInfo> GetBaseAttrs(bool ignoreStrengthenAndForge) => AttrsIn(ignoreStrengthenAndForge ? null : OwnSlot);

    public int GetScore(bool ignoreStrengthenAndForge) => GetScoreIn(ignoreStrengthenAndForge ? null : OwnSlot);

    /// <summary>What the piece is worth when it is worn in that slot, with the levels of the slot; null for the piece by itself.</summary>
    public int GetScoreIn(EquipSlotInfo? slot)
    {
        var (config, sum) = (ConfigManager.Instance, 0.0);
        foreach (var attr in AttrsIn(slot))
        {
            if (config.GetRoleAttrDBNode(attr.fieldName) is { } kind)
                sum += Math.Abs(attr.value) * kind.score / (kind.isPercentageAttr == 1 ? 100 : 1);
        }
        return (int)(sum + ScoreOf(randomTags));
    }

    public static double ScoreOf(IEnumerable<int> tags)
    {
        var (config, sum) = (ConfigManager.Instance, 0.0);
        foreach (var tag in tags.Select(config.GetEquipPlusDBNode).OfType<EquipPlusDBNode>())
        {
            if (config.GetRoleAttrDBNode(tag.AttributeID) is not { } kind) continue;
            var value = Math.Abs((int)CommonTool.getFloatByString(tag.AttributeValue));
            sum += kind.score * value / (kind.isPercentageAttr == 1 ? 10000 : 1);
        }
        return sum;
    }

    /// <summary>The piece's own score, the same in every slot.</summary>
    public int GetBaseScore() => GetScore(true);

    /// <summary>What the levels of its slot add.</summary>
    public int GetPolishScore() => Math.Max(0, GetScore(false) - GetScore(true));

    public bool IsBetterThan(EquipInfo other) =>
        quality != other.quality ? quality > other.quality : GetBaseScore() > other.GetBaseScore();

    private List<FinalAttrInfo> AttrsIn(EquipSlotInfo? slot) =>
        EquipBagVo.Instance.GetBaseAttrs(goodsID, slot?.strengthenLevel ?? 0, slot?.forgeLevel ?? 0);
}
