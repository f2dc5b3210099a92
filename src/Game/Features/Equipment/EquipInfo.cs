namespace Lantern.Game.Features.Equipment;

/// <summary>The goods record of a weapon or a piece of armour.</summary>
public class EquipInfo : GoodsVO
{
    public int[] randomTags = [], skillIds = [];

    public void InitRandomTags(int[] tags) => randomTags = tags;

    public override void ResolveMsgFromServer(AttrClassifyType classifyType, int index, List<string> dataList)
    {
        if (classifyType == AttrClassifyType.EquipRandomTags) randomTags = BlockValues(dataList, index);
        else if (classifyType == AttrClassifyType.EquipSkillIds) skillIds = BlockValues(dataList, index);
    }
}
