namespace Lantern.Game.Tests;

/// <summary>Heart spirits through their screen, against the real server.</summary>
public class SpiritPlayTests : PlayThrough
{
    private const int PlainFox = 300011, FlameTiger = 300035, Star = 1000;

    private static RizizModelVo Store => RizizModelVo.Instance;

    [Fact]
    public void ASpiritIsCarriedAndHardenedAndFiveAreSmeltedAndAllIsKept()
    {
        GrownRoleInTheWorld(25, 1008, (PlainFox, 4), (PlainFox + 2 * Star, 1), (FlameTiger, 1), (GoodsID.STONE_GOODS_ID, 10),
            (GoodsID.Gold, 5000));
        var attack = RoleManager.Instance.GetAttrValue("ROLE_AT_MAX");
        if (Visible("openNavigation")) Press("openNavigation");
        Tap(UIManager.Instance.UIRoot!.Below<CityEntry>().Single(entry => entry.View == 26).Node);
        Press("EquipBtn_1");
        Assert.True(RoleManager.Instance.GetAttrValue("ROLE_AT_MAX") > attack);
        Tap(Find("EquipBtn_1").Parent!);
        Assert.Contains("9.8%", TextOf("m_LabelSpiritDes"));

        Press("tabHarden");
        Press("RizizHardenItem_1");
        Press("harden");
        Assert.Equal(0, Store.GetStoneGoodsNum());
        Assert.Matches(@"9\.8% → .*10\.\d%", TextOf("m_effectNow"));
        Press("pick");
        Press("Qualities/Flame");
        Assert.False(Visible("RizizHardenItem_6"));
        Press("pickDone");

        Press("tabSmelt");
        Press("m_oneKeyBtn");
        Assert.Equal([0, 100, 0, 0, 0, 0], Store.GetSmeltObbs(Store.GetSpiritsByQuality(2)));
        Press("m_smeltBtn");
        Until(() => Store.GetCarrySpiritVOs().Count == 2);
        Assert.Empty(Errors);

        ReturnToTheWorld();
        Assert.Equal([(5, 1), (2, 1)], Store.GetCarrySpiritVOs().Select(spirit => (spirit.quality, spirit.spiritDBNode!.star)));
        Assert.Equal(FlameTiger + Star, Store.GetCarrySlotInfo(1)!.spiritVO!.goodsID);

        DispatchMethod.dispatchEvent(EquipmentEvents.RIZIZ_MODEL_ADD);
        Press("tabHarden");
        Press("pick");
        Assert.Equal((false, true), (Find("Qualities/Flame").Get<Toggle>()!.Value, Find("Qualities/Plum").Get<Toggle>()!.Value));
    }

    [Theory]
    [InlineData("Escape", 1), InlineData(EquipmentEvents.RIZIZ_MODEL_REMOVE, 0), InlineData(LoginServModule.BrokenNetwork, 0)]
    public void WhoeverLeavesThePageKeepsTheSpiritsInTheFire(string way, int requests)
    {
        GrownRoleInTheWorld(25, 1008, (PlainFox, 5), (GoodsID.Gold, 5000));
        DispatchMethod.dispatchEvent(EquipmentEvents.RIZIZ_MODEL_ADD);
        Play(0.6f);
        Press("tabSmelt");
        Press("m_oneKeyBtn");
        Tap("m_smeltBtn");
        Play(0.5f);
        Assert.Empty(Sent(EquipmentEvents.CS_SmeltSpirits));
        if (way == "Escape") Stage.Press(way);
        else DispatchMethod.dispatchEvent(way);
        Play(4);
        Assert.Equal(requests, Sent(EquipmentEvents.CS_SmeltSpirits).Count);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASpiritInAnotherPlaceIsTakenOffThere()
    {
        GrownRoleInTheWorld(60, 1008, (PlainFox, 1), (FlameTiger, 1));
        DispatchMethod.dispatchEvent(EquipmentEvents.RIZIZ_MODEL_ADD);
        Play(0.6f);
        var places = UIManager.Instance.UIRoot!.Below<RizizCarrySlotItem>();
        Press("EquipBtn_1");
        Tap(places[1].Node);
        Press("EquipBtn_2");
        Tap(places[0].Node);
        Press("EquipBtn_2");
        Assert.Equal((FlameTiger, null), (Store.GetCarrySlotInfo(1)!.spiritVO?.goodsID, Store.GetCarrySlotInfo(2)!.spiritVO));
        Press("EquipBtn_2");
        Assert.Equal((FlameTiger, PlainFox), (Store.GetCarrySlotInfo(1)!.spiritVO?.goodsID, Store.GetCarrySlotInfo(2)!.spiritVO?.goodsID));
    }

    [Fact]
    public void WhoeverChoosesAnotherSpiritWhileOneIsHardenedSeesWhatIsLeftForIt()
    {
        GrownRoleInTheWorld(25, 1008, (PlainFox, 1), (FlameTiger, 1), (GoodsID.STONE_GOODS_ID, 20), (GoodsID.Gold, 5000));
        DispatchMethod.dispatchEvent(EquipmentEvents.RIZIZ_MODEL_ADD);
        Play(0.6f);
        Press("tabHarden");
        Press("RizizHardenItem_1");
        Lateness = 1;
        Tap("harden");
        Play(0.2f);
        Tap("RizizHardenItem_2");
        Play(2);
        var page = Stage.Root.Below<RizizHardenPage>()[0];
        Assert.Equal((PlainFox, true), (page.Chosen!.goodsID, Store.GetStoneGoodsNum() < 20));
        Assert.StartsWith($"{Store.GetStoneGoodsNum()}/", page.m_attrDataFace.m_stoneNumber.Text);
    }

    private void Press(string path) => TapAndSettle(path);
}
