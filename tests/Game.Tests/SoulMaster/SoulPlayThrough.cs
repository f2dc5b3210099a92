using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>Links, rank, points, soul weapons and presets, from the city over the real server.</summary>
public class SoulPlayThrough : BattlePlayThrough
{
    private const int Soldier = 2002, Lian = 3011, Dafu = 3012, Ahu = 3023;
    private const int MoonSword = 7001, Shard = 500003, Ember = 400004, SunStone = 400003;

    protected override bool ShowsLevelUps => true;

    private static SoulMasterVo Master => SoulMasterVo.Instance;
    private static int Power => RoleManager.Instance.GetAttrValue("ROLE_FIGHT");

    [Fact]
    public void ANewLevelShowsItsPageAndBringsPoints()
    {
        NewRoleInTheWorld();
        OnServer(player => player.Bag.Add(Currency.Experience, 150));
        Until(() => Visible("labelNewLevel"));
        Play(1);
        Assert.Equal(("1", "3", 2), (TextOf("labelOldLevel"), TextOf("labelNewLevel"), Master.availabelPoint));
        Tap("labelNewLevel");
        Until(() => !Visible("labelNewLevel"));
    }

    [Fact]
    public void PointsThatAreSavedWhileAnswersAreOnTheirWayAddToThoseBefore()
    {
        GrownRoleInTheWorld(21, 1003);
        Lateness = 1.5f;
        for (var row = 0; row < 3; row++)
        {
            UIManager.Instance.OpenPanel(UIConfig.SoulMasterAttrEditPanel);
            Play(0.5f);
            Tap(Find("rows").Children[row].Find("btnIncrease")!);
            Tap("btnSave");
            Play(0.1f);
            Stage.Press("Escape");
            Play(0.4f);
        }
        Play(4);
        Assert.Equal([1, 1, 1, 0, 0], Read(player => player.State<SoulMasterState>().Allotted));
    }

    [Fact]
    public void ALinkedPartnerAndAWokenSwordFightInTheNextLevel()
    {
        GrownRoleInTheWorld(21, 1003, (Ahu, 1), (Shard, 60), (Ember, 5), (SunStone, 2));
        var before = Power;
        TapWhenShown("partnerTrans/disc");
        TapWhenShown("btnRankUp");
        TapWhenShown("btnConfirm");
        TapWhenShown("btnClose");

        TapWhenShown("btnEditLinks");
        Play(0.5f);
        Tap(Find("gridPartner").Below<PartnerItem>().Single(item => item.partnerInfo!.goodsID == Ahu).Node);
        Tap("btnConfirmLink");
        TapWhenShown("btnConfirmEditSkill");
        Play(0.5f);
        CloseWindow(UIManager.Instance.GetPanel(UIConfig.PartnerListPanel)!.Node);

        TapWhenShown("roleTrans/disc");
        TapWhenShown("btnWeaponSoul");
        TapWhenShown("m_SoulNot");
        TapWhenShown("m_CastingBtn");
        Play(2.2f);
        TapWhenShown("m_Title");
        TapWhenShown("m_SoulCast");
        Tap("m_StarUpBtn");
        TapWhenShown("btnConfirm");
        TapWhenShown("btnClose");
        TapWhenShown("WeaponSoulShow@01(Clone)/FullScreen@01/close");
        Settle();
        Assert.True(Power > before);

        ReturnToTheWorld();
        Assert.Equal((2, 1, MoonSword), (Master.rank, WeaponSoulVo.Instance.SystemStar, WeaponSoulVo.Instance.CurrentEnableSoul?.soulID));
        EnterLevel(1004);
        Play(8);
        var drummer = Fight.mys.Single(own => own.mEntity is PlayerEntity);
        Assert.Contains(Fight.mys, own => own.mEntity!.getModelId() == Ahu);
        Assert.NotEqual(MoonSword * 100 + 2, drummer.mEntity!.getActiveSkill());
        Assert.True(FightCardVo.Of(drummer)!.attributeData.coolRec > 0, "The sword's passive works.");
        Assert.Contains(CombatStatisticsVo.Instance.DamageItemDic.Keys, key => key.Contains($"{MoonSword * 100 + 2}"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void ASoulWeaponThatIsChosenJustBeforeTheProgramEndsIsStillInUseTheNextTime()
    {
        GrownRoleInTheWorld(21, 1003, (MoonSword, 1));
        UIManager.Instance.OpenPanel(UIConfig.WeaponSoulShow);
        TapWhenShown("m_SoulCast");
        ReturnToTheWorld();
        Assert.Equal(MoonSword, WeaponSoulVo.Instance.CurrentEnableSoul?.soulID);
    }

    [Fact]
    public void APartnerIsLinkedFromTheLineUpAndDraggedIntoTheRow()
    {
        GrownRoleInTheWorld(4, 1003, (Ahu, 1));
        LevelSelectModelVo.Instance.setCurLevelId(1004);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
        TapWhenShown("btnLinks");
        TapWhenShown("link1/slot");
        Tap(Find("gridPartner").Below<PartnerItem>().Single(item => item.partnerInfo!.goodsID == Ahu).Node);
        Tap("btnConfirmLink");
        TapWhenShown("btnConfirmEditSkill");
        Play(0.5f);
        Assert.False(Visible("roleTrans"));
        Drag(Find("skillIcons").Children[0].Find("card")!, Find("slot2"));
        Tap("btnStart");
        Settle();
        OnServer(player => Assert.Equal(Ahu, player.Bag.Find(player.State<LineUpState>().Main[1])?.ItemId));
    }

    [Fact]
    public void WhoeverMadeRoomForANewPartnerComesBackFromTheBenchWithOnePress()
    {
        GrownRoleInTheWorld(4, 1003, (Ahu, 1));
        BringPassiveSkill();
        LevelSelectModelVo.Instance.setCurLevelId(1004);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
        TapWhenShown("btnBringAlong");
        UntilToast("莲莲去后备歇着");
        Assert.Equal((Ahu, Ahu), (Master.mainSkills[1].GetPartnerId(), Master.passiveSkills[0].GetPartnerId()));
        TapWhenShown("btnBringAlong");
        Settle();
        Assert.Equal(Lian, Master.passiveSkills[0].GetPartnerId());
        OnServer(player => Assert.Equal(Lian, player.Bag.Find(player.State<LineUpState>().Main[1])?.ItemId));
    }

    [Fact]
    public void InAFullLineUpANewPartnerTakesThePlaceOnWhichHeIsDropped()
    {
        GrownRoleInTheWorld(7, 1003, (Ahu, 1), (Soldier, 1));
        OnServer(player => player.State<SoulMasterState>().Rank = 2);
        ReturnToTheWorld();
        var free = Master.GetSoulMasterSkillInfo(Master.GetEmptyPartnerSkillSlotID(isMainSkill: true), isMainSkill: true)!;
        BattleViewUtility.UpBattle(new() { UUID = Master.OnCall.Last(), isMainSkill = true }, free);
        Assert.Equal(0, Master.GetEmptyPartnerSkillSlotID(isMainSkill: true));
        LevelSelectModelVo.Instance.setCurLevelId(1004);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
        Until(() => Visible("btnBringAlong"));
        Play(1);
        Drag(Find("btnBringAlong").Parent!.Parent!.Parent!.Find("card")!, Find("slot1"));
        Assert.Equal(Ahu, Master.mainSkills[0].GetPartnerId());
    }

    [Fact]
    public void WhoeverMakesRoomForAPartnerInAFullLineUpStandsOnTheStage()
    {
        GrownRoleInTheWorld(7, 1003, (Ahu, 1), (Dafu, 1), (Soldier, 1));
        OnServer(player => player.State<SoulMasterState>().Rank = 2);
        ReturnToTheWorld();
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_LINK_PARTNER, new SoulMasterLinkPartnerParam(2, Owned(Dafu)));
        var free = Master.GetSoulMasterSkillInfo(Master.GetEmptyPartnerSkillSlotID(isMainSkill: true), isMainSkill: true)!;
        BattleViewUtility.UpBattle(new() { UUID = Master.OnCall.Last(), isMainSkill = true }, free);
        var before = Stage();
        BattleViewUtility.BringAlong(Owned(Ahu));
        Assert.Equal([Ahu], Stage().Except(before));
        Assert.Equal([Lian], before.Except(Stage()));

        static string Owned(int partner) => PartnerBagVo.Instance.PartnerList.Values.Single(owned => owned.goodsID == partner).UUID;

        static List<int> Stage() => Master.mainSkills.ConvertAll(slot => slot.GetPartnerId());
    }

    [Fact]
    public void AnEmptyPlaceLeadsToTheSecondLampAndSendsNobodyToTheBench()
    {
        GrownRoleInTheWorld(8, 1007, (Ahu, 1));
        OnServer(player => player.Bag.Add(SunStone, 2));
        LevelSelectModelVo.Instance.setCurLevelId(1008);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
        Until(() => Visible("btnBringAlong"));
        Play(1);
        Shoot("empty-place");
        var partner = Find("btnBringAlong").Parent!.Parent!.Parent!.Find("card")!;
        Drag(partner, Stage.Root.Below<BattleDragNullCard>()[0].Node.Parent!);
        Play(0.5f);
        Shoot("second-lamp");
        Assert.Contains(Lian, Master.mainSkills.Select(slot => slot.GetPartnerId()));
        Tap("btnConfirm");
        Until(() => Master.rank == 2);
        for (var tries = 0; tries < 5 && !UIManager.Instance.IsTopBelowGuide(UIBaseType.BattleQueueView); tries++)
        {
            Stage.Press("Escape");
            Play(1);
        }
        Shoot("second-lamp-lit");
        TapWhenShown("btnBringAlong");
        Settle();
        Assert.Superset(new HashSet<int> { Lian, Ahu }, Master.mainSkills.Select(slot => slot.GetPartnerId()).ToHashSet());
    }

    [Theory]
    [InlineData(5, 2)]
    [InlineData(8, 5)]
    public void TheLineUpShowsABeginnerOnlyTheNextPassivePlace(int level, int places)
    {
        GrownRoleInTheWorld(level, 1003);
        Tap("btnCampaign");
        Until(() => Visible("btnStart"));
        Play(1);
        Assert.Equal(places, Stage.Root.Below<BattleConfig>()[0].posSkills.Count(place => place.Children.Any()));
    }

    [Fact]
    public void APresetBringsBackItsPointsAndLinks()
    {
        GrownRoleInTheWorld(59, 1008, (Currency.Diamonds, 100));
        var (lian, soldier) = (Master.linkedPartnerInfos[0].UUID, Master.mainSkills[0].UUID);
        TapWhenShown("roleTrans/disc");
        TapWhenShown("btnBD");
        TapWhenShown("btnNewConfig");
        TapWhenShown("m_confirm");
        TapWhenShown("btnConfirm");
        Until(() => BuildConfigVo.Instance.activedConfigID == 2);

        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_LINK_PARTNER, new SoulMasterLinkPartnerParam(1, ""));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_GO_INTO_BATTLE,
            new SoulMasterSkillOperationParam(SoulMasterSkillOperationType.Uninstall, 1, true));
        DispatchMethod.dispatchEvent(SoulMasterEvents.CS_SAVE_ASSIGN, "1,58|2,0|3,0|4,0|5,0");
        TapWhenShown("btnSaveConfig");
        TapWhenShown("preset1");
        Settle();
        Assert.Equal((58, lian, Lian), (Master.availabelPoint, Master.linkedPartnerInfos[0].UUID, Master.mainSkills[1].GetPartnerId()));

        ReturnToTheWorld();
        Assert.Equal(["方案1", "方案2"], BuildConfigVo.Instance.configList.Values.Select(preset => preset.name));
        Assert.Equal([1], BuildConfigVo.Instance.GetConfigInfo(lian)!.Select(preset => preset.configID));
        DispatchMethod.dispatchEvent(EquipmentEvents.CS_SWITCH_BUILD_CONFIG, 2);
        Settle();
        Assert.Equal((0, "", false), (Master.availabelPoint, Master.linkedPartnerInfos[0].UUID, BuildConfigVo.Instance.isSwitchindConfig));
        Assert.Equal([1], BuildConfigVo.Instance.GetConfigInfo(soldier)!.Select(preset => preset.configID));
        Assert.DoesNotContain(BattleQueueVo.Instance.GetCompoundNPCListSortVO(), unit => unit.UUID == soldier);
    }

    [Fact]
    public void ChangesOnThePartnersPageAreNotLostToAnotherPresetWithoutAQuestion()
    {
        GrownRoleInTheWorld(59, 1008, (Currency.Diamonds, 100), (Ahu, 1));
        OnServer(player => player.State<PresetState>().Places = 2);
        RoleManager.Request(EquipmentEvents.CS_ADD_BUILD_CONFIG, "2");
        Settle();
        TapWhenShown("partnerTrans/disc");
        TapWhenShown("btnBringAlong");
        TapWhenShown("btnShow");
        TapWhenShown("gridItems/方案1");
        Settle();
        Assert.Equal(2, BuildConfigVo.Instance.activedConfigID);
        TapWhenShown("m_confirm");
        Until(() => BuildConfigVo.Instance.activedConfigID == 1);
    }
}
