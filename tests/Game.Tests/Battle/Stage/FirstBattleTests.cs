using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The road of a level over the real server: from the city, through the fight and its reward, and back.</summary>
public class FirstBattleTests : BattlePlayThrough
{
    public FirstBattleTests() => NewRoleInTheWorld();

    private static int Gold => RoleManager.Instance.GetGold();

    [Fact]
    public void DrumsWinTheFirstLevelAndItPaysOnce()
    {
        var (gold, stamina) = (Gold, RoleManager.Instance.GetPower());
        EnterLevel(1001);
        var camera = ScreenElements.getInstance!.mCameraMove!;
        Assert.Equal((3, 3), (Fight.mys.Count, Fight.enemys.Count));
        Assert.All(Fight.mys, own => Assert.InRange(camera.ToScreen(own.Node.WorldPosition).X, 60, 620));
        Assert.All(Fight.enemys, foe => Assert.InRange(camera.ToScreen(foe.Node.WorldPosition).X, 660, 1220));

        Assert.True(FightOut());
        Assert.InRange(GameData.pianoController!.getComboCount(), 5, 100);
        UntilReported();
        var reward = BattleResultVo.Instance.pveRewardInfo!;
        Assert.Equal(gold + reward.coin, Gold);
        var carried = PVEManager.Instance.enterCopyInfo;
        Assert.Equal(carried.FoeDrop!.Concat(carried.BossDrop!).ToHashSet(), reward.goodsMap.ToHashSet());
        Assert.NotEmpty(carried.FoeDrop!);
        Assert.NotEqual(stamina, RoleManager.Instance.GetPower());
        Assert.True(LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(1, 1001));

        PVEManager.Instance._On_CS_GetReward(true);
        LeaveLevel();
        Assert.Equal(gold + reward.coin, Gold);
        Assert.Null(ScreenElements.getInstance);

        EnterLevel(1002);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void TapsAloneLeadFromTheCityIntoTheLevelAndBack()
    {
        Stage.Hold("Right", true);
        Until(() => Visible("TriggerFightBtn"));
        Stage.Hold("Right", false);
        var place = RoleManager.Instance.entity!.getCurrTile();
        TapWhenShown("btnStart");
        UntilTheFightBegins();
        Assert.True(FightOut());
        UntilReported();
        ContinueHome();
        Until(() => MainSceneModel.Monsters.Select(monster => monster.LevelId).SequenceEqual([1002]));
        Assert.InRange(Vector2.Distance(place, RoleManager.Instance.entity!.getCurrTile()), 0, 60);
        Assert.Empty(Errors);
    }

    [Fact]
    public void DodgesLeaveTheArmyWhereItStood()
    {
        OpenLevel(1003);
        FillTheGauge();
        EnterLevel(1003);
        var places = Fight.mys.ToDictionary(own => own, own => own.X);
        for (var round = 0; round < 6; round++)
        {
            Drum(Pad.Dodge);
            Play(0.4f);
            Assert.True(RoleProbe.Instance.ccLeader!.X < places[RoleProbe.Instance.ccLeader] - 100);
        }
        Play(3);
        Assert.All(places, place => Assert.Equal(place.Value, place.Key.X, tolerance: 1));
    }

    [Fact]
    public void AtTripleSpeedTheCommandAfterADodgeIsCarriedOut()
    {
        OpenLevel(1003);
        EnterLevel(1003);
        Play(1);
        Fight.setFightScale(3);
        foreach (var (command, answer) in new[] { (Pad.Dodge, RoleState.Dodge), (Pad.Attack, RoleState.Skill) })
        {
            Until(() => TryPress(command));
            Until(() => RoleProbe.Instance.ccLeader!.mRoleState == answer, seconds: 1);
        }
    }

    [Fact]
    public void TheUltimateStrikesEveryFoeAndSpendsItsGauge()
    {
        OpenLevel(1003);
        FillTheGauge();
        EnterLevel(1003);
        Drum(Pad.Ultimate);
        Play(3);
        Assert.All(Fight.enemys.Where(foe => !Scene.isInvalidEntity(foe.mEntity)),
            foe => Assert.True(foe.mEntity!.getClientMaxHP() - foe.mEntity.getClientHP() >= 150));
        Assert.Equal(0, PianoInputController._dazhaoValeu);
    }

    [Fact]
    public void AClosedLevelIsRefusedWithATip()
    {
        AskForLevel(1003);
        UntilToast(this.GetText(170014));
        UntilInTheCity();
    }

    [Fact]
    public void APauseHoldsClockAndFoes()
    {
        EnterLevel(1001);
        Play(4);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_Pauseight);
        var (left, life) = (Fight.leftTimer, FoeLife);
        Play(5);
        Assert.Equal((left, life), (Fight.leftTimer, FoeLife));
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_ResumeFight);
        Play(4);
        Assert.Equal(left - 4, Fight.leftTimer, tolerance: 1f);
        Assert.True(FoeLife < life);
    }

    [Fact]
    public void ADefeatCostsAndBringsNothing()
    {
        OpenLevel(1008);
        var before = (Gold, RoleManager.Instance.GetPower());
        EnterLevel(1008);
        Assert.False(FightOut(commands: ""));
        UntilReported();
        LeaveLevel();
        Assert.Equal(before, (Gold, RoleManager.Instance.GetPower()));
        OnServer(player => Assert.False(player.State<CampaignState>().IsWon(1008)));
        Assert.Empty(Errors);
    }
}
