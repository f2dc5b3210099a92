using static Lantern.Game.Tests.SampleBag;

namespace Lantern.Game.Tests;

/// <summary>A player without a server who wears a forged sword and has more in the bag.</summary>
public abstract class EquipmentScene : TestScene
{
    protected const int FlameSword = 100015;

    protected static EquipInfo Piece(string uuid) => (EquipInfo)BagVo.Instance.GetGoodsVO(uuid)!;

    protected static void Dress()
    {
        SampleBag.Begin();
        _ = new EquipBagModule();
        foreach (var uuid in new[] { "worn", "twin", "other" }) ((EquipInfo)Put(FlameSword, 1, uuid)).InitRandomTags([15, 23, 31, 44]);
        foreach (var id in new[] { 100011, 100022, 100033, 100044 }) Put(id, 1);
        Put(ForgeStone, 20);
        Reply(EquipmentEvents.SC_LOAD_ALL_SLOT_INFOS,
            "{{slotID=1,UUID=worn,strengthenLevel=1,forgeLevel=7,durability=40},{slotID=2,UUID=0}}");
    }
}

public class EquipTipsScene : EquipmentScene
{
    protected override void Open()
    {
        Dress();
        Show(UIConfig.EquipTipsPanel, Piece("worn"));
    }

    [Fact]
    public void TheSlotsLevelsCountForEveryPieceThatFitsIt()
    {
        Assert.Equal(Piece("twin").GetScore(false), Piece("worn").GetScore(false));
        Assert.True(Piece("twin").GetPolishScore() > 0);
        Assert.Null(((EquipInfo)BagVo.Instance.CreateGoods(FlameSword, 1)!).slotInfo);
    }

    [Theory]
    [InlineData(3, "8 8 8 22 22", 2), InlineData(5, "8 8 8 8 8", 4), InlineData(6, "9 8 8 8 8", 0)]
    public void EachForgeLevelMovesOneMarkOn(int level, string marks, int changed)
    {
        var node = Find("nodeForgeLevel");
        EquipBagView.SetForgeLevel(level, node);
        EquipBagView.SetForgeLevelDryRun(level, node, out var index, out var picture);
        var shown = node.Below<Picture>().ConvertAll(mark => mark.Name);
        Assert.Equal(marks.Split(' ').Select(number => "Iconbg_" + number.PadLeft(3, '0')), shown);
        Assert.Equal((changed, shown[changed]), (index, picture));
    }

    [Fact]
    public void ASecondTapOnTheLockWithinTwoSecondsSendsNothing()
    {
        Tap("toggleLock");
        Play(1);
        Tap("toggleLock");
        Assert.Equal(["worn", 1, 11], Assert.Single(Sent("CS_ITEM_LOCK")).Values.TakeLast(3));
    }
}

public class EquipInstallScene : EquipmentScene
{
    protected override void Open()
    {
        Dress();
        Show(UIConfig.EquipInstallPanel, 1);
    }
}

public class EquipForgeFailScene : EquipmentScene
{
    protected override void Open()
    {
        Dress();
        Show("EquipForgeFailPanel@01", new EquipForgeParam(0, false, false, [GoodsVO.Of(ForgeStone, 2)]));
    }

    [Fact]
    public void ATapClosesItOnlyAfterTheAnvilHasStoppedShaking()
    {
        var screen = UIManager.Instance.GetPanel("EquipForgeFailPanel@01")!;
        Tap(screen.Node);
        Assert.False(screen.IsClosing);
        Play(1);
        Tap(screen.Node);
        Assert.True(screen.IsClosing);
    }
}

public class EquipPolishScene : EquipmentScene
{
    protected override void Open()
    {
        Dress();
        Show(UIConfig.EquipPolishPanel, new EquipPolishOpenParam(EquipPolishType.Rebuild, "twin"));
    }

    [Fact]
    public void TheTappedOneOfTwoAlikePiecesIsRebuiltAndLeavingItAsksAboutTheResult()
    {
        Tap(Find("gridEquips").Below<EquipItem>()[1].Node);
        Tap("btnResuild");
        Assert.Equal("other", Assert.Single(Sent("CS_EQUIP_REBUILD")).Values[^2]);

        Reply(EquipmentEvents.SC_EQUIP_REBUILD, "{UUID=other,protectedRandomTags=,randomTags=11^21^31^41,retCode=0}");
        Tap("tabForge/toggleGroup");
        Play(0.3f);
        Tap("m_cancel");
        Assert.Equal(["other", 2], Assert.Single(Sent("CS_EQUIP_REBUILD_APPLY")).Values.TakeLast(2));
    }

    [Theory, InlineData("15^25^35^45", 1), InlineData("11^21^31^41", 2)]
    public void OnlyBetterTagsAreAskedAboutBeforeTheNextRebuild(string offered, int rebuilds)
    {
        Tap("btnResuild");
        Reply(EquipmentEvents.SC_EQUIP_REBUILD, $"{{UUID=twin,protectedRandomTags=,randomTags={offered},retCode=0}}");
        Tap("btnResuild");
        Assert.Equal((rebuilds, rebuilds == 1), (Sent("CS_EQUIP_REBUILD").Count, Visible("m_confirm")));
    }
}

/// <summary>The price of the next level, for a player with more coins than fit beside it.</summary>
public class EquipStrengthenScene : EquipmentScene
{
    protected override void Open()
    {
        Dress();
        new TestWorld().Update(TestWorld.PlayerId, (PropIDType.PLAYER_GOLD, 14_156), (PropIDType.ROLE_LEVEL, 30));
        Reply(EquipmentEvents.SC_LOAD_ALL_SLOT_INFOS, "{{slotID=1,UUID=worn,strengthenLevel=29,forgeLevel=7,durability=40}}");
        Show(UIConfig.EquipPolishPanel, new EquipPolishOpenParam(EquipPolishType.Strengthen, "worn"));
    }

    [Fact]
    public void ThePriceCanBeRead() =>
        Assert.Equal("[FFFDF2]14K/1050[-]", Find("btnStrengthen").Parent!.Below<ItemIcon>()[0].labelCount!.Text);

    [Fact]
    public void ASlotAtThePlayersOwnLevelPromisesNothing()
    {
        var page = Stage.Root.Below<EquipStrengthenPanel>().Single();
        Assert.True(page.levelItem.IsAttrChanged && !Visible("nodeAtPlayerLevel"));
        new TestWorld().Update(TestWorld.PlayerId, (PropIDType.ROLE_LEVEL, 29));
        page.RefreshAttrs(false);
        page.RefreshMaterialItems();
        Assert.True(Visible("nodeAtPlayerLevel") && !page.levelItem.IsAttrChanged);
    }
}

public class SpiritScene : TestScene
{
    protected override void Open()
    {
        SampleBag.Begin();
        foreach (var row in AllItems().Where(row => ConfigManager.Instance.GetSpiritNodeByID(row.id) is { star: 2 })) Put(row.id, 1);
        Show(UIConfig.RizizView);
    }

    [Fact]
    public void AHeldSpiritIsDescribedATapOpensItsSheetAndADragPutsThatAway()
    {
        var spirit = Stage.Root.Below<RizizSpiritItemBase>().First(item => item.spiritVO != null && item.Node.Active);
        spirit.Node.Get<Listener>()!.onPress!(spirit.Node, true);
        Play(0.5f);
        Assert.Single(Stage.Root.Below<GoodsDescriptionTips>());
        spirit.Node.Get<Listener>()!.onPress!(spirit.Node, false);
        Play(0.1f);
        Assert.Empty(Stage.Root.Below<GoodsDescriptionTips>());
        var place = Stage.Root.Below<RizizCarrySlotItem>()[0];
        Reply(ItemsEvents.ITEM_SC_INCUPDATE, $"3@0 {spirit.spiritVO!.goodsID} 1 0 1 0 0 0 carried 0 0@");
        place.Node.Get<Listener>()!.onPress!(place.Node, true);
        Play(0.5f);
        Assert.Single(Stage.Root.Below<GoodsDescriptionTips>());
        place.Node.Get<Listener>()!.onPress!(place.Node, false);
        var sheet = Stage.Root.Below<SpiritDetailPanel>(hidden: true)[0];
        Stage.Drag(spirit.Node, Vector2.Zero, seconds: 0.6f);
        Play(0.5f);
        Assert.False(sheet.isShow, "To hold a spirit is not to choose it.");
        Tap(spirit.Node);
        Play(0.5f);
        Assert.True(sheet.isShow);
        Stage.Drag(sheet.Node, new Vector2(0, -60));
        Play(0.5f);
        Assert.False(Visible("m_SpiritDetailPanel"));
    }

    [Fact]
    public void AfterHardeningTheNewNumberStandsBesideTheOldTextOfEverySpirit()
    {
        var page = Stage.Root.Below<RizizAttrData>(hidden: true)[0];
        foreach (var spirit in AllItems().Select(row => BagVo.Instance.CreateGoods(row.id, 1)).OfType<SpiritVO>())
        {
            if (spirit.spiritDBNode is not { hardenedId: > 0 and var hardened }) continue;
            RizizModelVo.Instance.RecordCurHardenSpiritVO = spirit;
            page.ResetAttrData((SpiritVO)BagVo.Instance.CreateGoods(hardened, 1)!, ShowType.HardenAfter);
            Assert.Matches(@"% ?.* → \[3FBF8A\][\d.]+%\[-\]$", page.m_effectNow.Text);
        }
    }

    [Theory]
    [InlineData(1, "100 0 0 0 0 0"), InlineData(9, "0 80 20 0 0 0"), InlineData(3125, "0 0 0 0 0 100"), InlineData(0, "1 0 0 0 0 0")]
    public void TheOddsOfSmeltingLieBetweenTwoStars(int meanWorth, string odds) =>
        Assert.Equal(odds, string.Join(' ', RizizModelVo.Instance.FloatPercentum(RizizModelVo.Instance.GetStarOdds(meanWorth))));
}

/// <summary>The page of a plain piece in the bag.</summary>
public class EquipPlainScene : EquipmentScene
{
    protected override void Open()
    {
        Dress();
        Show(UIConfig.EquipTipsPanel, (EquipInfo)Put(100011, 1, "plain"));
    }

    [Fact]
    public void ItIsWorseByTheDifferenceOfTheScoresOnTheTwoPages()
    {
        var (plain, comparison) = (ShownScore(), TextOf("labelPolishScore"));
        UIManager.Instance.ClosePanel(UIConfig.EquipTipsPanel);
        Play(0.5f);
        Show(UIConfig.EquipTipsPanel, Piece("worn"));
        Assert.Contains($"不如身上的 {ShownScore() - plain}[", comparison);

        int ShownScore() => int.Parse(TextOf("labelScore").Split(']', '[')[^3]);
    }
}
