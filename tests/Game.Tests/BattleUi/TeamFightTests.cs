/*
 * Plays team fights between the player's army and a rival that the test makes up, with the
 * server's bout and the client's battle screen running together. A test calls BeginTeamFight with
 * a BoutKind that switches towers and weather on or off, and gets control back once the beat
 * plays. It then changes or reads the server's side inside OnServer, lets time pass with Play or
 * Until, and compares the plates, units and sounds that the client shows.
 */
using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The plates above a relayed fight.</summary>
public class TeamFightTests : ArenaPlayThrough
{
    private static BattleUIPVP Plates => Find("BattleUIPVP@01(Clone)").Get<BattleUIPVP>()!;

    [Fact]
    public void ASideButtonSendsItsPlateAwayAndBackOnceASecond()
    {
        BeginTeamFight();
        var plate = Plates.myTower.slides[0].Node;
        Tap("liftButton");
        // This tap follows the first at once and must do nothing. If it counted, the plate would
        // return and its Y would not be beyond 720. The 1.1 seconds afterwards outlast the pause
        // between two accepted taps.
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
        // The last building among the player's units is the rival's tower, so the enemy plate
        // drops to nearly 0 while the own one stays at 1.
        OnServer(player => player.Units.Last(unit => unit.Kind == UnitKind.Building)["ROLE_HP"] = 1);
        Play(1);
        Assert.Equal(1, Plates.m_myTowerBlood.Value);
        Assert.InRange(Plates.m_enemyTowerBlood.Value, 0, 0.1f);
        Assert.True(Plates.m_enemyTowerBlood.Node.Active && !Visible("lanternRow"));
    }

    [Fact]
    public void ASunThatAnUltimateBringsWarmsTheArmyAsItComes()
    {
        BeginTeamFight(new BoutKind(HasTowers: false, HasWeather: true));
        List<Combatant> army = [];
        OnServer(player =>
        {
            var bout = Bouts.Of(player)!;
            (bout.Sides[0].Energy, army) = (Side.FullEnergy, bout.Sides[0].Troops);
            bout.Drummed(player, judgement: 0, command: 7);
            bout.ChangeWeather(player);
        });
        // The server's troops must hold the buff first; only then is the client's army compared
        // with them.
        Until(() => army.TrueForAll(troop => troop.Held.Any(buff => buff.Row.Id == 900101)), seconds: 5);
        Assert.All(Army(RoleProbe.Instance.mTeam1), unit => Assert.True(unit.hasBuff(900101)));

        // After half a minute the sun leaves, and its sound stops.
        var sun = Node.Named("Weather_sun@01(Clone)")!;
        Until(() => GameMusicSpace.Static_isPlayAudio(MusicSpaceType.weatherSoundClip), seconds: 3);
        Until(() => WeatherAniController.Of(sun)!.m_Animation!.Node.Name == "leave", seconds: 35);
        Until(() => !sun.Alive(), seconds: 4);
        Assert.False(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.weatherSoundClip));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TowersReachTheRivalsFrontAndNobodyBehindIt()
    {
        BeginTeamFight(new BoutKind(HasTowers: true, HasWeather: false));
        List<Combatant> rivals = [];
        OnServer(player => rivals = Bouts.Of(player)!.Sides[1].Troops);
        // The first hit shows that the towers reach the front. The 20 seconds after it give them
        // time to hit somebody further back, which must not happen.
        Until(() => rivals[0].Vitals.Traits.Hp < rivals[0].Vitals.maxLife, seconds: 30);
        Play(20);
        Assert.All(rivals.Skip(1), troop => Assert.Equal(troop.Vitals.maxLife, troop.Vitals.Traits.Hp));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnArmyThatGetsUpFindsTheOtherOnItsOwnHalf(bool hasTowers)
    {
        BeginTeamFight(new BoutKind(hasTowers, HasWeather: false));
        var (own, rivals) = (RoleProbe.Instance.mTeam1, RoleProbe.Instance.mTeam2);
        var front = Army(own).Max(unit => unit.X);
        OnServer(player =>
        {
            // The loop runs over a copy, so a change to Troops during the blows cannot disturb it.
            foreach (var troop in Bouts.Of(player)!.Sides[1].Troops.ToList()) troop.Vitals.ChangeLife(-troop.Vitals.maxLife);
        });
        Until(() => Army(rivals).Count == 0, seconds: 3);
        foreach (var unit in own.ToList()) unit.mRoleBaseAI!.mMove(0, res: true);
        Play(1.5f);
        // Without rivals the army gains more than 100 in X only in a bout with towers. In both
        // cases it must later stand within 60 of its first front again.
        Assert.Equal(hasTowers, Army(own).Max(unit => unit.X) > front + 100);

        Until(() => Army(rivals).Count > 0, seconds: 6);
        Play(2.5f);
        Assert.Equal(front, Army(own).Max(unit => unit.X), 60f);
    }

    private void BeginTeamFight(BoutKind? kind = null)
    {
        NewContender();
        OnServer(player => Server.Feature<Bouts>().Begin(SceneManager.GuildMap, Champion.Of(player),
            new Champion(1, "Ming", 0, [.. Enumerable.Range(1, 3).Select(station => new Fighter(2001, station, 1, FighterKind.Soldier))]),
            kind ?? BoutKind.Plain, (_, _) => { }));
        // The screen and its scene come first; the beat and the end of the loading view are a
        // second wait, because drumming means nothing before them.
        Until(() => Visible("BattleUIPVP@01(Clone)") && SceneManager.curScene is { isLoadFinish: true });
        Until(() => Beat.IsPlaying && !LoadingView.isShow);
    }
}
