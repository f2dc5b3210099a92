namespace Lantern.Game.Features.Equipment;

/// <summary>The goods record of a heart spirit.</summary>
public class SpiritVO : GoodsVO
{
    public SpiritDBNode? spiritDBNode;

    public override void InitConfig(int ID)
    {
        base.InitConfig(ID);
        spiritDBNode = ConfigManager.Instance.GetSpiritNodeByID(ID);
    }

    public override GoodsVO CloneVO()
    {
        var copy = new SpiritVO();
        copy.InitFromServer(originDatas);
        return copy;
    }
}
