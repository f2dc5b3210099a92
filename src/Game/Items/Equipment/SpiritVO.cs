namespace Lantern.Game.Items;

/// <summary>The goods record of a heart spirit. While it is carried, <see cref="GoodsVO.equipSlotID"/> is its place.</summary>
public class SpiritVO : GoodsVO
{
    public SpiritDBNode? spiritDBNode;

    /// <summary>It is chosen on the smelt page.</summary>
    public bool isOnSmelt;

    /// <summary>What it gives, in the player's language.</summary>
    public string Gift => spiritDBNode is { } row ? DisplayLanguage.Pick(row.skillInstruction, row.skillInstructionEN) : "";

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
