namespace Lantern.Game.Features.SoulMaster;

/// <summary>The goods record of a soul weapon, which carries no attribute blocks.</summary>
public class SoulVo : GoodsVO
{
    public override void ResolveMsgFromServer(AttrClassifyType classifyType, int index, List<string> dataList) { }
}
