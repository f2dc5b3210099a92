namespace Lantern.Game.Features.Partners;

/// <summary>The goods record of a partner; its item id is also the id of its monster row.</summary>
public class PartnerInfo : GoodsVO
{
    public int star;

    public override void ResolveMsgFromServer(AttrClassifyType classifyType, int index, List<string> dataList)
    {
        if (classifyType == AttrClassifyType.Partner && BlockValues(dataList, index) is [var first, ..]) star = first;
    }
}
