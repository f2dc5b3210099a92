namespace Lantern.Game.Tests;

public class LineUpScene : ArmyScene
{
    private static SoulMasterVo Build => SoulMasterVo.Instance;

    [Theory]
    [InlineData("slot1", "slot3", "me 3011 2001 - - soul", "3011 - - - -")]
    [InlineData("slot3", "slot5", "2001 3011 - - me soul", "3011 - - - -")]
    [InlineData("slot2", "bench", "2001 - me - - soul", "3011 - - - -")]
    [InlineData("slot3", "bench", "2001 3011 me - - soul", "3011 - - - -")]
    [InlineData("slot1", "passive2", "2001 3011 me - - soul", "3011 - - - -")]
    [InlineData("slot1", "slot6", "soul 3011 me - - 2001", "3011 - - - -")]
    [InlineData("2002 card", "slot6", "2001 3011 me soul - 2002", "3011 - - - -")]
    [InlineData("2002 card", "slot4", "2001 3011 me 2002 - soul", "3011 - - - -")]
    [InlineData("2002 card", "slot1", "2002 3011 me - - soul", "3011 - - - -")]
    [InlineData("2002 card", "slot3", "2001 3011 me - - soul", "3011 - - - -")]
    [InlineData("2001 card", "slot5", "- 3011 me - 2001 soul", "3011 - - - -")]
    [InlineData("3023 passive", "passive2", "2001 3011 me - - soul", "3011 3023 - - -")]
    [InlineData("3023 card", "passive2", "2001 3011 me - - soul", "3011 3023 - - -")]
    [InlineData("3023 passive", "passive3", "2001 3011 me - - soul", "3011 - - - -")]
    [InlineData("passive1", "passive2", "2001 3011 me - - soul", "- 3011 - - -")]
    [InlineData("passive1", "bench", "2001 3011 me - - soul", "- - - - -")]
    public void ADropArrangesTheLineUpOrChangesNothing(string from, string to, string main, string passive)
    {
        Play(0.1f);
        Drag(from, to);

        Assert.Equal((main, passive), (Row(Build.mainSkills), Row(Build.passiveSkills)));
        Assert.Empty(Find("carried").Children);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATapFillsAnEmptyPassivePlaceWithASkillThatNobodyUses()
    {
        Play(0.1f);
        Stage.Tap(Find("passive2").Children[0]);
        Play(0.1f);
        Stage.Tap(Find("passive1").Children[0]);        // one that is taken stays
        Assert.Equal("3011 3023 - - -", Row(Build.passiveSkills));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheNoticeOfAFeatWaitsUntilThePageIsClosed()
    {
        Hear("SC_ACHIEVEMENT_INFO", "{records={{id=1,v=25}},completedRecord=11|0|1^12|0|0,honorNum=40,honorLevel=0}");
        Hear("SC_ACHIEVEMENT_CHANGE", "{subID=21,time=0}");
        Play(4);
        Assert.False(Visible("m_ShowComplete"));
        UIManager.Instance.ClosePanel(UIConfig.BattleConfig);
        Play(1);
        Assert.True(Visible("m_ShowComplete"));
    }

    [Fact]
    public void TheLineUpGoesOutBeforeTheEntryAndNobodyStartsAlone()
    {
        Play(0.1f);
        Drag("slot1", "bench");
        Drag("slot2", "bench");
        Tap("btnStart");
        Assert.Empty(Sent(BattleUiEvents.CS_EnterCopy));

        Drag("2002 card", "slot1");
        Tap("btnStart");
        Assert.Contains($";1,1,{Shield},0,True|2,1,0,0,True|3,2,player", $"{Sent(NetEvents.CS_SYNC_DATA)[^1].Values[^1]}");
        Assert.Equal([TestWorld.PlayerId, Level, 1], Sent(BattleUiEvents.CS_EnterCopy).Single().Values.TakeLast(3));
        Assert.False(Visible("btnStart"));
    }

    [Fact]
    public void CardsShowWhatTheServerMadeOfAUnit()
    {
        Play(0.1f);
        SampleBag.Reply(ArmyEvents.SC_GetSoldiersInfoRet, "{}\0",
            $"{{{{ID=7,UUID={Spear},sID={Spear},fightIdx=1,levelObg=22,maxHp=9876,AT=500,DF=77,Crit=0.25}}}}\0", "", 0);
        Play(0.1f);
        var spear = Find("slot1").Below<LineUpCard>().Single().CardVo;
        Assert.Equal((9876, 77, 0.25f), (spear.maxLife, spear.attributeData.Df, spear.attributeData.Cri));
        Assert.Equal(500, (spear.attributeData.AtMin + spear.attributeData.AtMax) / 2f, 1f);
    }

    [Fact]
    public void AWonLevelNoLongerPromisesTheFirstWinsRewards()
    {
        var (level, drops) = (ConfigManager.Instance.getLevelByDBNode(Level)!, Find("drops").Get<Grid>()!);
        Assert.Equal(3, drops.Node.Children.Count);
        foreach (var cell in drops.Node.Children) cell.Destroy();

        LevelSelectModelVo.Instance.GetChapterInfoById(level.chapterId, create: true)!.GetStarByLevelId(Level, create: true)!.isWon = true;
        LevelDrops.Show(drops, level);
        Play(0.1f);
        Assert.Single(drops.Node.Children);
    }

    [Fact]
    public void AnOpenedPlaceIsTakenOnceAndThenLeftToThePlayer()
    {
        LocalDateManager.SetIntById(SeenPlaces, 4);
        OpenAnew();
        Assert.Equal("2001 3011 me 3023 - soul", Row(Build.mainSkills));

        Drag("slot4", "bench");
        OpenAnew();
        Assert.Equal("2001 3011 me - - soul", Row(Build.mainSkills));
    }

    [Fact]
    public void ASoldierWithAShieldTakesTheFrontOfTheRowWhenHeJoins()
    {
        foreach (var link in Build.linkedPartnerInfos) link.UUID = "";
        LocalDateManager.SetIntById(SeenPlaces, 4);
        OpenAnew();
        Assert.Equal("2002 2001 3011 me - soul", Row(Build.mainSkills));
    }

    [Fact]
    public void ATakenPlaceIsShownEvenIfTheServerAnswersFirst()
    {
        LocalDateManager.SetIntById(SeenPlaces, 4);
        UIManager.Instance.ClosePanel(UIConfig.BattleConfig);
        Show(UIConfig.BattleConfig);
        DispatchMethod.dispatchEvent(ArmyEvents.Update_BattleQueueData);
        Assert.Empty(Find("slot4").Below<LineUpCard>());
        Play(0.1f);
        Assert.Equal(Ahu, Find("slot4").Below<LineUpCard>().Single().CardVo.iconID);
    }

    [Fact]
    public void AnArmyThatIsTooLargeForTheLevelStaysOnThePageAndWhoeverRestsComesBackAfterIt()
    {
        Play(0.1f);
        Drag("2002 card", "slot4");
        LevelSelectModelVo.Instance.setCurChapterId(7);
        LevelSelectModelVo.Instance.setCurLevelId(7004);
        OpenAnew();
        Assert.True(Visible("tooMany"));
        Tap("btnStart");
        Assert.Empty(Sent(BattleUiEvents.CS_EnterCopy));
        Assert.True(Visible("btnStart"));

        Drag("slot1", "bench");
        Assert.False(Visible("tooMany") || Visible("roomLeft"));
        Tap("btnStart");
        Assert.Single(Sent(BattleUiEvents.CS_EnterCopy));

        OpenAnew();
        Assert.Equal("- 3011 me 2002 - soul", Row(Build.mainSkills));
        LevelSelectModelVo.Instance.setCurLevelId(7005);
        OpenAnew();
        Assert.Equal("2001 3011 me 2002 - soul", Row(Build.mainSkills));

        LevelSelectModelVo.Instance.setCurLevelId(7004);
        OpenAnew();
        Drag("slot1", "bench");
        Tap("btnStart");
        BattleConfig.CallBackTheResting();          // as the city does
        Assert.Equal("2001 3011 me 2002 - soul", Row(Build.mainSkills));
    }

    [Fact]
    public void BehindPlacesThatAreStillLockedSomebodyCanBeReplaced()
    {
        World.Update(TestWorld.PlayerId, ("ROLE_LEVEL", 5));
        OpenAnew();
        Drag("slot1", "slot6");
        Assert.Equal("soul 3011 me - - 2001", Row(Build.mainSkills));
        Drag("2002 card", "slot6");
        Assert.Equal("soul 3011 me - - 2002", Row(Build.mainSkills));
    }

    private void OpenAnew()
    {
        UIManager.Instance.ClosePanel(UIConfig.BattleConfig);
        Show(UIConfig.BattleConfig);
        Play(0.1f);
    }

    private const string SeenPlaces = "seenPlaces";

    protected override void OpenScreen()
    {
        LocalDateManager.SetIntById(SeenPlaces, 5);
        Show(UIConfig.BattleConfig);
    }

    // "2002 card" is the card of unit 2002 on the bench.
    private static Node Place(string name) => name.Split(' ') is [var unit, var part]
        ? Find("skillIcons").Below<BattleDragBase>().First(item => item.SkillInfo.UUID == unit && item.Node.Parent!.Name == part).Node
        : Find(name);

    private void Drag(string from, string to) => Drag(Place(from), Place(to));
}

public class FoePreviewScene : ArmyScene
{
    protected override void OpenScreen() => Show(UIConfig.BattlePreUI01, ConfigManager.Instance.getLevelByDBNode(Level));
}

public class LevelPopupScene : ArmyScene
{
    protected override void OpenScreen()
    {
        var monster = World.Enter(50, UnitKind.Monster, TestWorld.On(SceneManager.MainMap), ("ROLE_LEVELID", 1008));
        var role = TestWorld.GiveActor(monster, model: 5101);
        var buffs = (role.Node.Need<FoeControl>().foeData = new FoeData()).bufferList;
        foreach (var kind in new[] { 1, 1, 3 })
            buffs.Add(new BufferData(new BuffDBNode { Id = kind, SubType = kind }, [new EffectDBNode { paraList = "0.155" }]));
        Show(UIConfig.BattleUI03, role);
    }

    [Fact]
    public void BuffsOfOneKindAreCounted()
    {
        Play(0.5f);
        Assert.Equal(["Atk 2 15%", "Hp 1 15%"],
            Find("buffGrid").Below<LevelDetailBuffItem>().Select(item => $"{item.icon.Name} {item.count.Text} {item.strength.Text}"));
    }

    [Fact]
    public void ATapSaysWhatAWinBrings()
    {
        Play(0.5f);
        Stage.Tap(Find("dropTable").Children[^1].Below<RewardCell>()[0].m_frame.Node);
        Play(0.1f);
        Assert.Single(UIManager.Instance.UIRoot!.Below<BagGoodsTips>());
    }
}

public class UnitDetailScene : ArmyScene
{
    protected override void OpenScreen() => Show(UIConfig.BattleMonsterDetail, FightCardVo.GetSummonPDetail(Ahu));

    [Fact]
    public void ThePuppetAnswersEachTapWithAnotherMotionAndRests()
    {
        var puppet = Find("figure").Below<Puppet>().Single();
        List<string> seen = [];
        for (var tap = 0; tap < 2; tap++)
        {
            Tap("stage");
            seen.Add(puppet.Motion);
        }
        Play(3);
        Assert.Equal(["victory", "attack", "idle"], [.. seen, puppet.Motion]);
    }
}

public class FoeDetailScene : ArmyScene
{
    protected override void OpenScreen() => Show(UIConfig.BattleMonsterDetail, ConfigManager.Instance.GetAllChapterDBNode()
        .SelectMany(land => LevelSelectModelVo.LevelsOf(land.id)).Select(id => ConfigManager.Instance.getLevelByDBNode(id)!)
        .SelectMany(FightCardVo.FoesOf).MaxBy(foe => foe.skillDataList.Count));

    [Fact]
    public void AllItsSkillsCanBeReached()
    {
        Play(0.5f);
        var last = Find("skillPartTable").Children[^1].Need<Picture>();
        var window = Find("describeScroll");
        Assert.True(Bottom() < Window().Bottom);
        Stage.Drag(window, new Vector2(0, 400));
        Play(1);
        Assert.True(Bottom() >= Window().Bottom);

        float Bottom() => last.BoundsIn(window).Bottom;
        Rect Window() => window.Need<Panel>().Bounds;
    }
}

public class WeaponInHandScene : ArmyScene
{
    private const int Sword = 100013;

    protected override void OpenScreen()
    {
        BagVo.Instance.AddGoods([.. $"{Sword} 1 0 1 0 0 0 sword".Split(' ')], (int)BagType.EquipPutOn);
        SampleBag.Reply(EquipmentEvents.SC_LOAD_ALL_SLOT_INFOS, "{{slotID=1,UUID=sword,strengthenLevel=7,forgeLevel=0,durability=100}}\0");
        Show(UIConfig.BattleMonsterDetail, FightCardVo.GetPlayerDetail());
    }
}

public class SkillPopupScene : ArmyScene
{
    protected override void OpenScreen() =>
        Show(UIConfig.BattlePartnerSkill, new SkillCheck(SkillSystem.getInstance.getSkillDBNodeBySkillId(303424)!, null));

    [Fact]
    public void TheStagesThatThePartnerHasNotReachedAreFaint()
    {
        Play(0.5f);
        Assert.Equal([true, true, false, false, false], Find("bottomTable").Below<Label>().Select(stage => stage.Alpha == 1));
    }
}
