namespace Lantern.Game.Tests;

/// <summary>Heart spirits through their screen, against the real server.</summary>
public class SpiritPlayTests : PlayThrough
{
    private const int PlainFox = 300011, FlameTiger = 300035, Star = 1000;

    private static RizizModelVo Store => RizizModelVo.Instance;

    [Fact]
    public void ASpiritIsCarriedAndHardenedAndFiveAreSmeltedAndAllIsKept()
    {
        GrownRoleInTheWorld(15, 1008, (PlainFox, 4), (PlainFox + 2 * Star, 1), (FlameTiger, 1), (GoodsID.STONE_GOODS_ID, 5), (GoodsID.Gold, 5000));
        var attack = RoleManager.Instance.GetAttrValue("ROLE_AT_MAX");
        TapWhenShown("fold");
        Play(0.3f);
        Tap(Find("Unfold").Below<CityEntry>().Single(entry => entry.Lock == "Spirit").Node);
        Press("EquipBtn_1");
        Assert.True(RoleManager.Instance.GetAttrValue("ROLE_AT_MAX") > attack);
        Tap(Find("EquipBtn_1").Parent!);
        Shot("carry");

        Press("tabHarden");
        Press("RizizHardenItem_1");
        Shot("harden");
        Press("harden");
        Assert.Equal(0, Store.GetStoneGoodsNum());
        Press("pick");
        Shot("pick");

        Press("tabSmelt");
        Press("m_oneKeyBtn");
        Assert.Equal([0, 100, 0, 0, 0, 0], Store.GetSmeltObbs(Store.GetSpiritsByQuality(2)));
        Press("m_smeltBtn");
        Shot("smelt");
        Until(() => Store.GetCarrySpiritVOs().Count == 2);
        Assert.Empty(Errors);

        ReturnToTheWorld();
        Assert.Equal([(5, 1), (2, 1)], Store.GetCarrySpiritVOs().Select(spirit => (spirit.quality, spirit.spiritDBNode!.star)));
        Assert.Equal(FlameTiger + Star, Store.GetCarrySlotInfo(1)!.spiritVO!.goodsID);
    }

    private void Shot(string name) { Play(0.3f); SavePicture($"/tmp/equip-{name}.png"); }

    private void Press(string button)
    {
        TapWhenShown(button);
        Settle();
        Play(0.2f);
    }
}
