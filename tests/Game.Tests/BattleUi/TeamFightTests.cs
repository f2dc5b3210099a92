using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The plates above a relayed fight, and a team's vote on giving it up.</summary>
public class TeamFightTests : ArenaPlayThrough
{
    private BoutVerdict? _verdict;

    private static BattleUIPVP Plates => Find("BattleUIPVP@01(Clone)").Get<BattleUIPVP>()!;

    [Fact]
    public void ASideButtonSendsItsPlateAwayAndBackOnceASecond()
    {
        BeginTeamFight();
        var plate = Plates.myTower.slides[0].Node;
        Tap("liftButton");
        Stage.Tap(Find("liftButton"));
        Play(1.1f);
        Assert.True(Stage.ScreenPoint(plate).Y > 720 && !Plates.enemyTower.IsAway);
        Tap("liftButton");
        Play(1.1f);
        Assert.True(Stage.ScreenPoint(plate).Y < 720);
    }

    [Fact]
    public void TowersShowTheirLifeInPlaceOfTheLanterns()
    {
        BeginTeamFight(new BoutKind(HasTowers: true, HasWeather: false));
        OnServer(player => player.Units.Last(unit => unit.Kind == UnitKind.Building)["ROLE_HP"] = 1);
        Play(1);
        Assert.Equal(1, Plates.m_myTowerBlood.Value);
        Assert.InRange(Plates.m_enemyTowerBlood.Value, 0, 0.1f);
        Assert.True(Plates.m_enemyTowerBlood.Node.Active && !Visible("lanternRow"));
    }

    [Fact]
    public void TheTeamGivesUpOnlyWhenAllAgree()
    {
        BeginTeamFight();
        ProposeGivingUp();
        Assert.Equal("你想认输", TextOf("m_headle"));
        Assert.Equal(["SurrenderRedGreen", "SurrenderRedGray", "SurrenderRedGray"],
            Find("window").Above<BattleSurrender>()!.m_list.Select(mark => mark.Name));
        UntilToast("接着敲");
        Assert.False(Visible("m_headle"));
        RoleManager.Request(BattleUiEvents.CS_ExitArena);
        Settle();
        Assert.Null(_verdict);

        Until(() => !TextOf("knockOuts").EndsWith(": 0"), 100);
        ProposeGivingUp();
        UntilToast("大家都同意");
        Assert.Equal((BoutResult.Loss, BoutEnd.GaveUp), (_verdict!.Result, _verdict.End));
    }

    private void ProposeGivingUp()
    {
        Tap("pause");
        TapWhenShown("btnSurrender");
        Play(0.5f);
        Stage.Press("Return");
        Until(() => Visible("m_headle"));
    }

    private void BeginTeamFight(BoutKind? kind = null)
    {
        NewContender();
        OnServer(player => Server.Feature<Bouts>().Begin(SceneManager.GuildMap, Champion.Of(player),
            new Champion(1, "Ming", 0, [new Fighter(2001, 1, 1, FighterKind.Soldier)]), kind ?? BoutKind.Plain, (_, verdict) => _verdict = verdict,
            [new TeamSeat(player.Own.Id, 1), new TeamSeat(2, 2), new TeamSeat(3, 3)]));
        Until(() => Visible("BattleUIPVP@01(Clone)") && SceneManager.Current is { isLoadFinish: true });
        Until(() => Beat.IsPlaying && !LoadingView.isShow);
    }
}
