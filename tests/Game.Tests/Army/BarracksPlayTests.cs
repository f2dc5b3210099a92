using Lantern.Server;

namespace Lantern.Game.Tests;

public sealed class BarracksPlayTests : PlayThrough
{
    private const int Book = 400001, CraftBook = 400010, CutOut = 500002, Order = 400016, Spear = 2001, Shield = 2002;

    private static BattleQueueVo Army => BattleQueueVo.Instance;
    private static BattleQueueNPCVO Fighting => Army.NPCDateList.Single(soldier => soldier.fightIdx > 0);

    [Fact]
    public void AStarABookAndAFateMakeTheSoldierStrongerInFightsAndAreKept()
    {
        GrownRoleInTheWorld(16, 1008, (CutOut, 10), (CraftBook, 1), (Book, 2), (Currency.Gold, 1000));
        OpenSoldiers();
        var (power, attack) = (RoleManager.Instance.GetAttrValue("ROLE_FIGHT"), Fighting.GetAttrValue(AttrType.ROLE_AT));
        Press("tabUpgrade");
        Assert.Equal(10, Fighting.level);
        Press("btnStarUp");
        Assert.Equal((1, 0), (Fighting.star, BagVo.Instance.GetGoodsNum(CutOut)));
        Press("MercenaryUpgradeGoodsItem_1");
        Press("MercenaryUpgradeGoodsItem_1");
        Assert.Equal((15, 300), (Fighting.level, Fighting.xp));
        Press("tabFate");
        var trained = Fighting.GetAttrValue(AttrType.ROLE_AT);
        Press("m_DegreeRaisingBtn");
        Assert.True(trained > attack * 1.1 && RoleManager.Instance.GetAttrValue("ROLE_FIGHT") > power);
        Assert.Equal(trained + 2, Fighting.GetAttrValue(AttrType.ROLE_AT));

        ReturnToTheWorld();
        Until(() => Army.NPCDateList.Count > 0);
        Assert.Equal((1, 15, 1, 1), (Fighting.star, SoulMasterVo.LevelOf(Fighting.UUID), Fighting.GetFateLevel(1), Fighting.brave));
        Assert.Equal("200111,200114,200116", string.Join(',', Fighting.getRealSkills()));
    }

    [Fact]
    public void AWonFightTellsTheArmyHowFarItsSoldiersHaveCome()
    {
        GrownRoleInTheWorld(16, 1008, (Shield, 1));
        OpenSoldiers();
        var (soldier, spare) = (Fighting, Army.NPCDateList.Single(unit => unit.fightIdx < 1));
        var before = (spare.level, spare.xp);
        _ = new PveRewardInfo([1, 1008, 0, 0, "{}", 60, $"{{[1]={{[1]={soldier.ID},[2]=77,[3]=12}}}}"]);
        Assert.Equal((12, 77), (soldier.level, soldier.xp));
        Assert.Equal(before, (spare.level, spare.xp));
    }

    [Fact]
    public void FiveSparesBecomeAKindThatWasMissingFromTheHandbook()
    {
        GrownRoleInTheWorld(8, 1008, (Shield, 5));
        OpenSoldiers();
        Press("tabCompound");
        Press("btnAuto");
        Press("btnCompound");
        TapWhenShown("MercenaryModelShow@01(Clone)");
        Until(() => UIManager.Instance.GetPanel(MercenaryGoodsShow.ITEM_PATH) != null);
        var extras = 10 * Army.NPCDateList[^1].quality;
        Assert.Equal((2, extras), (Army.NPCDateList.Count, Army.newGoodsDic[CutOut]));
        Assert.Equal(38, Army.GetNoHasVOList(IllustratedHandbookType.NPC).Count);

        ReturnToTheWorld();
        OpenSoldiers();
        Assert.Equal(extras, BagVo.Instance.GetGoodsNum(CutOut));
        Press("btnHandbook");
        Assert.Equal("2/40", ((IllustratedHandbookView)UIManager.Instance.GetPanel(IllustratedHandbookView.PATH)!).m_LabelCount.Text);
        var wanted = Stage.Root.Below<IllustratedHandbookItems>()[0].m_ListItem[1].m_BQBaseVO;
        Press("btnIntensify2");
        Assert.Same(wanted, Stage.Root.Below<MercenaryIntensify>()[0].m_NpcVO);
        Press("btnDetail");
        Assert.Single(Sent("CS_GetSoldierInfo"));

        // For a soldier that the player lacks, the tip leads to the recruiting page.
        Tips.CreateSourceTips(Army.GetNoHasVOList(IllustratedHandbookType.NPC)[0].sID);
        Tap(UIManager.Instance.UIRoot!.Below<SourceTipJumpBtn>().First().m_go);
        Until(() => UIManager.Instance.GetPanel(ExtractPanel.PATH) != null);

        // The best soldiers only come from merging.
        const int best = 2401;
        Tips.CreateSourceTips(best);
        Play(1);
        Tap(UIManager.Instance.UIRoot!.Below<SourceTipJumpBtn>().Single(way => way.m_node!.jump == 36).m_go);
        Shoot("merge", 1);
        Until(() => Visible("btnCompound"));
    }

    [Fact]
    public void ATrainedSoldierIsMergedOnlyAfterAQuestion()
    {
        GrownRoleInTheWorld(8, 1008, (Shield, 5));
        OpenSoldiers();
        Press("tabCompound");
        Press("btnAuto");
        Army.CS_GetBattleQueueData();       // the army may still be on its way when the five are chosen
        Settle();
        Army.NPCDateList.Last(soldier => soldier.fightIdx < 1).IsTaught = true;
        Press("btnCompound");
        Press("m_cancel");
        Assert.False(Visible("m_enable"));
        Press("btnCompound");
        Press("m_confirm");
        Assert.True(Visible("m_enable"));
    }

    [Fact]
    public void AMergeRightAfterAnotherUsesItsSoldiersOnce()
    {
        GrownRoleInTheWorld(8, 1008, (Shield, 10));
        OpenSoldiers();
        Press("tabCompound");
        var page = Stage.Root.Below<MercenaryCompound>()[0];
        Merge();
        Until(() => UIManager.Instance.GetPanel(MercenaryModelShow.ITEM_PATH) != null);
        Merge();
        Play(2);
        Merge();
        Play(4);
        Assert.Equal(2, Sent(ArmyEvents.CS_SoldierCompound).Count);

        void Merge()
        {
            page.OnClickAutoCompoundBtn();
            page.OnClickCompoundBtn();
        }
    }

    [Fact]
    public void ASoldierWhoIsTrainedFromTheHandbookIsStrongerThereAtOnce()
    {
        GrownRoleInTheWorld(16, 1008, (CutOut, 10));
        OpenSoldiers();
        Press("btnHandbook");
        var power = PowerShown();
        Press("btnIntensify1");
        Press("tabUpgrade");
        Press("btnStarUp");
        Stage.Press("Escape");
        Play(0.5f);
        Assert.True(PowerShown() > power);

        int PowerShown() => int.Parse(Stage.Root.Below<IllustratedHandbookItems>()[0].m_ListItem[0].m_LabelPower!.Text);
    }

    [Fact]
    public void APartnersDetailsCountHisStarsAndHisCardLeadsToTheListUntilTheMirrorOpens()
    {
        const int Lian = 3011;
        GrownRoleInTheWorld(9, 1008);
        OnServer(player => player.Bag.Goods.Single(goods => goods.ItemId == Lian).Stars = 2);
        ReturnToTheWorld();
        Army.CS_GetBattleQueueData();
        Settle();
        var lian = Army.GetHasOrMaxPowerVOList(IllustratedHandbookType.Hero).Single(unit => unit.sID == Lian);
        MercenaryTipsView.Open(lian);
        Play(0.5f);
        Shoot("partner-details");
        Assert.Equal((4, "quality-4"), (lian.quality, Stage.Root.Below<MercenaryStand>()[0].m_IconQuality.Name));
        UIManager.Instance.ClosePanel(MercenaryTipsView.PATH);
        BattleQueueItemBase.OpenOwnScreen(lian);
        Play(0.5f);
        Assert.NotNull(UIManager.Instance.GetPanel("PartnerListPanel@02"));
    }

    [Fact]
    public void TheServerRefusesWhatIsNotEarnedAndTakesNothing()
    {
        GrownRoleInTheWorld(9, 1008, (Spear, 4), (CutOut, 20), (Book, 9));
        OpenSoldiers();
        var books = BagVo.Instance.GetGoodsNum(Book);
        Refused(() => Army.CS_SoldierUpStar(Fighting.ID), 30015);
        Refused(() => Army.CS_SoldierUpStep(Fighting.ID, 1), 30022);
        Refused(() => Army.CS_UseExpDan(Fighting.ID, CutOut, 1), 30016);
        Refused(() => Army.CS_SoldierCompound(Army.NPCDateList), 30020);
        Refused(() => Army.CS_SoldierCompound([.. Enumerable.Repeat(Army.NPCDateList[^1], 5)]), 30021);
        Army.CS_UseExpDan(Fighting.ID, Book, 2);
        Army.CS_UseExpDan(Fighting.ID, Book, 1);    // as a held book does before the first answer has come
        Settle();
        Assert.True(Fighting.WaitsForStar && !Toasts.Contains(this.GetText(30028)));
        Army.CS_SoldierUpStar(Fighting.ID);
        Army.CS_UseExpDan(Fighting.ID, Book, 6);
        Refused(() => Army.CS_UseExpDan(Fighting.ID, Book, 1), 30028);
        Assert.Equal((5, 10, books - 8), (Army.NPCDateList.Count, BagVo.Instance.GetGoodsNum(CutOut), BagVo.Instance.GetGoodsNum(Book)));

        void Refused(Action request, int text)
        {
            request();
            UntilToast(this.GetText(text));
        }
    }

    [Fact]
    public void WhoeverIsOnTheWayIsNeitherOfferedNorMerged()
    {
        GrownRoleInTheWorld(18, 1008, (Spear, 6));
        var spares = Army.GetCompoundNPCListSortVO().TakeLast(5).ToList();
        OnServer(player =>
        {
            var discovery = player.State<Lantern.Server.DiscoveryState>();
            (discovery.Units, discovery.Journey) = ([0, spares[0].ID, 0], new Lantern.Server.Journey(1, player.Realm.Now, 7200, []));
        });
        Army.CS_SoldierCompound(spares);
        UntilToast(this.GetText(30020));
        ReturnToTheWorld();
        OpenSoldiers();
        Press("tabCompound");
        var page = Stage.Root.Below<MercenaryCompound>()[0];
        Assert.Equal((spares.Count, false),
            (page.m_NPCListVO.Count(unit => spares.Exists(spare => spare.ID == unit.ID)) + 1,
                page.m_NPCListVO.Exists(unit => unit.ID == spares[0].ID)));
    }

    [Fact]
    public void ABossLeavesAnUltimateToChoose()
    {
        GrownRoleInTheWorld(30, 4001);
        OpenSoldiers();
        Press("btnFormation");
        Press("btnUltimate");
        Press("SpecialSkillItem_1");
        Press("btnUse");
        Assert.NotNull(((BattleQueueView)UIManager.Instance.GetPanel(BattleQueueView.PATH)!).m_Quality.Image);
        ReturnToTheWorld();
        Until(() => Army.m_BigSkillID != 0);
        Assert.Equal((1101, Army.m_BigSkillID), (Army.m_BigSkillID / 100, RoleManager.Instance.entity!.getBigSkill()));
    }

    [Fact]
    public void TheFormationIsTheLineUpOfTheNextFight()
    {
        GrownRoleInTheWorld(8, 1008, (Shield, 1));
        OpenSoldiers();
        Press("btnFormation");
        var screen = UIManager.Instance.GetPanel(BattleQueueView.PATH)!.Node.Get<BattleQueueView>()!;
        var own = Army.m_BigSkillID;
        Press("btnUltimate");
        Assert.False(Visible("SpecialSkillItem_1"));
        Press("btnUse");
        Assert.Equal((own, own), (Army.m_BigSkillID, Assert.Single(Sent("CS_SetBigSkill")).Values[^1]));
        Tap(screen.Node.Below<BattleQueueItemBase>().First(card => card.m_BQBaseVO?.sID == Shield).Node);
        Assert.Equal(Shield, screen.m_QueueItemMap[1].m_BQBaseVO!.sID);
        Play(0.3f);
        Drag(screen.m_QueueItemMap[1].Node, Find("Sprite0"));
        // Looking at a unit's page loads the army again, but does not undo the move.
        Army.CS_GetBattleQueueData();
        Play(0.5f);
        Press("btnConfirmQueue");
        Assert.Null(UIManager.Instance.GetPanel(BattleQueueView.PATH));
        var slots = SoulMasterVo.Instance.mainSkills;
        Assert.Equal(("", Shield), (slots[0].UUID, SoulMasterVo.KindOf(slots[4].UUID)));

        ReturnToTheWorld();
        Until(() => Army.NPCDateList.Count > 0);
        var lineUp = Army.DefaultSortFightListDate;
        Assert.Equal((4, Shield, 5, false), (lineUp.Count, lineUp[^1].sID, lineUp[^1].fightIdx, Army.m_Recommend));
    }

    [Fact]
    public void ACardThatIsDraggedStaysUnderTheFingerWhileTheArmyArrives()
    {
        GrownRoleInTheWorld(8, 1008);
        OpenSoldiers();
        Press("btnFormation");
        var card = ((BattleQueueView)UIManager.Instance.GetPanel(BattleQueueView.PATH)!).m_QueueItemMap[1].Node;
        var place = Stage.ScreenPoint(card);
        Stage.Take(new InputEvent(InputKind.Press, 0, place));
        Stage.Take(new InputEvent(InputKind.Move, 0, place + new Vector2(0, 60)));
        Army.CS_GetBattleQueueData();
        Settle();
        Assert.True(card.Alive());
        Stage.Take(new InputEvent(InputKind.Release, 0, place));
        Play(0.1f);
        Assert.False(card.Alive());
    }

    [Fact]
    public void EachDrawIsFreeOnceAndThenWaits()
    {
        GrownRoleInTheWorld(8, 1008, (Order, 1), (Currency.Diamonds, 100));
        OpenSoldiers();
        Press("btnRecruiting");
        Press("btnDraw0");
        Until(() => Visible("ExtractOne@01(Clone)"));
        Shoot("recruit", after: 0.5f);
        Tap("ExtractOne@01(Clone)");
        Play(0.5f);
        RoleManager.Request("CARD_CS_PICKCARD_FREE", 1, 1);
        Settle();
        Assert.Equal(2, Army.NPCDateList.Count);

        // The wait can be cut short for gems, by the minute.
        var (gems, price) = (RoleManager.Instance.GetMoney(), ExtractModuleVo.IntChooswGold2(ExtractCountDown.Instance.SecondsLeft(0)));
        Press("btnDraw0");
        Press("m_confirm");
        TapWhenShown("ExtractOne@01(Clone)");
        Assert.Equal((3, gems - price, 11), (Army.NPCDateList.Count, RoleManager.Instance.GetMoney(), price));

        // A recruiting order from the bag ends the long wait at once. When there is no wait, the order is not used up.
        var order = BagVo.Instance.GetSortIndexGoodsVOList((BagType)1).First(goods => goods.goodsID == Order);
        BagUseGoods.Use(order, 1);
        Until(() => ExtractCountDown.Instance.SecondsLeft(1) == 0);
        BagUseGoods.Use(order, 1);
        UntilToast(this.GetText(80007));

        OnServer(player => player.State<RecruitingState>().FreeAt[12] = 0);
        ReturnToTheWorld();
        OpenSoldiers();
        Press("btnRecruiting");
        Assert.InRange(ExtractCountDown.Instance.SecondsLeft(0), 7 * 3600, 8 * 3600);
        Press("btnDraw1");
        Until(() =>
        {
            // The page of a rare recruit stays until it is tapped.
            var rare = UIManager.Instance.GetPanel(ExtractRare.Template);
            if (rare is { IsClosing: false })
            {
                Shoot("rare-recruit", after: 0.5f);
                Tap(rare.Node);
            }
            return rare == null && Visible("m_Done");
        }, seconds: 60);
        Play(1);
        Assert.Equal(10, UIManager.Instance.GetPanel(ExtractTen.PATH)!.Node.Below<BattleQueueItemBase>().Count);
        Tap(UIManager.Instance.GetPanel(ExtractTen.PATH)!.Node);
        Assert.True(RedPointManager.IsLit(RedPointType.SoldiersEntry));
        Press("btnDraw2");
        TapWhenShown("ExtractGoods@01(Clone)");
        Assert.False(RedPointManager.IsLit(RedPointType.SoldiersEntry));

        // While the machine sleeps, the waits run on. Afterwards the server sends its time again.
        OnServer(player =>
        {
            player.State<RecruitingState>().FreeAt[11] = player.Realm.Now;
            player.Send("SC_GetServerInfo_Ret", (double)player.Realm.Now);
        });
        Until(() => RedPointManager.IsLit(RedPointType.SoldiersEntry));
    }

    [Fact]
    public void WhatAFullBagHasNoRoomForIsShownAsDrawnAndWaitsInTheMail()
    {
        const int Partner = 3012, Sword = 100011;
        GrownRoleInTheWorld(8, 1008, (Partner, 100), (Sword, 100));
        OnServer(player => player.State<MailState>().Letters.Clear());
        Assert.DoesNotContain(Sword, Draw(2).configIDs);
        ExtractInfo drawn;
        do drawn = Draw(1);
        while (!drawn.configIDs.Exists(unit => unit > 3000));
        Assert.Equal(10, drawn.configIDs.Count);
        OnServer(player => Assert.Equal(drawn.configIDs.Where(unit => unit > 3000),
            player.State<MailState>().Letters.SelectMany(letter => letter.Goods).Select(gain => gain.ItemId)
                .Where(item => item / 1000 == 3)));

        ExtractInfo Draw(int kind)
        {
            OnServer(player => player.State<RecruitingState>().FreeAt[10 * kind + 2] = 0);
            var before = ExtractModuleVo.Instance.extractInfo;
            RoleManager.Request(ArmyEvents.CARD_CS_PICKCARD_FREE, kind, 2);
            Until(() => ExtractModuleVo.Instance.extractInfo != before);
            return ExtractModuleVo.Instance.extractInfo!;
        }
    }

    private void OpenSoldiers()
    {
        Press("openNavigation");
        Press("Soldiers");
    }

    private void Press(string path) => TapAndSettle(path);
}
