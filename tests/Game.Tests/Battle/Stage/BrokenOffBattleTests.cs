using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>However and whenever a battle ends, the player gets home, a win pays once, and the next battle starts afresh.</summary>
public class BrokenOffBattleTests : BrokenOffPlay
{
    private const int Level = 1003, Hint = 101;

    private int _coinsWon;

    public BrokenOffBattleTests() => NewRoleInTheWorld();

    public enum Moment { Asked, Loading, Fever, Ultimate, Paused, LastBlow, GoalReached, Victory, Fallen, Defeat, GoingHome }

    /// <summary>Every pair that the screens allow: the curtain has no buttons, and a win offers no second try.</summary>
    public static IEnumerable<object[]> Cases =>
        from moment in Enum.GetValues<Moment>()
        from way in Enum.GetValues<Way>()
        where way >= Way.CloseWindow || moment is Moment.Fever or Moment.Ultimate or Moment.Paused or Moment.Defeat
            || (way == Way.Leave && moment == Moment.Victory)
        select new object[] { moment, way };

    public static IEnumerable<object[]> Moments =>
        from moment in Enum.GetValues<Moment>()
        from isLong in new[] { false, true }
        select new object[] { moment, isLong };

    private static PianoInputController Drums => GameData.pianoController!;

    [Fact]
    public void AStageThatNeverLoadsLeadsToTheLoginPageAndCostsNothing()
    {
        OpenLevel(Level);
        var peaches = RoleManager.Instance.GetPower();
        AskForLevel(Level);
        Until(() => UIManager.Instance.HasView(UIBaseType.ScreenModule));
        UIManager.Instance.GetView(UIBaseType.ScreenModule)!.Node.Destroy();        // as if it had failed before its first frame
        Play(15);
        Assert.True(LoadingView.isShow && !Visible("btnLoginPage"));
        Until(() => Visible("btnLoginPage"), seconds: 10);
        Shoot("loading-stuck", after: 0.5f);
        Tap("btnLoginPage");
        PressStart();
        UntilInTheWorld();
        Assert.Equal(peaches, RoleManager.Instance.GetPower());
        EnterLevel(Level);
        Assert.Empty(Errors);
    }

    [Theory, MemberData(nameof(Cases))]
    public void ThePlayerGetsHomeWithWhatWasEarned(Moment moment, Way way)
    {
        OpenLevel(Level);
        var gold = RoleManager.Instance.GetGold();
        Reach(moment);
        if (moment is > Moment.Loading and < Moment.GoingHome)
            BubbleControl.Instance.ShowTaskBubbles(Enumerable.Repeat(Hint, 99), inSight: false);
        BreakOff(way, moment);

        UntilInTheCity();
        Play(3);
        Assert.Equal(gold + _coinsWon, RoleManager.Instance.GetGold());
        OnServer(player => Assert.Equal(_coinsWon > 0, player.State<CampaignState>().IsWon(Level)));
        Assert.Equal(_coinsWon > 0, LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(1, Level));
        Assert.Equal(1, Now.Scale);
        Assert.Null(ScreenElements.getInstance);
        Assert.Empty(BubbleControl.Instance.getTaskBubbleNodes());
        Assert.DoesNotContain([UIBaseType.ScreenModule, UIBaseType.BattlePause, UIBaseType.BattleResult], UIManager.Instance.HasView);
        Assert.Single(Stage.Root.Below<Speaker>(), speaker => speaker is { Playing: true, Loop: true, Volume: > 0 });
        var ofTheCity = MainSceneModel.Monsters.SelectMany(monster => monster.Controller!.skillPrefabDic.Values);
        Assert.Empty(AppConfig.Instance.mElements.Below<MySkillBase>().Except(ofTheCity.Select(skill => skill.mSkillBase)));
        if (way != Way.Restart) Assert.True(Visible("btnCampaign"));

        UIManager.Instance.ClosePanel(UIConfig.BattleConfig);
        EnterLevel(1001);
        Assert.Equal(Fight.mys.Count + Fight.enemys.Count - 1, PVEObjectsManager.Instance.roleList.Count);
        Assert.False(Fight.isPause);
        Drum(Pad.Attack);
        Assert.Equal(1, Drums.getComboCount());
        Assert.DoesNotContain(Errors, error => error.Contains("Exception"));
    }

    /// <summary>A short break is not even noticed; a long one holds the fight until the server is back.</summary>
    [Theory, MemberData(nameof(Moments))]
    public void AfterABrokenConnectionTheFightGoesOnAndPaysOnce(Moment moment, bool isLong)
    {
        OpenLevel(Level);
        var gold = RoleManager.Instance.GetGold();
        Reach(moment);
        var (seconds, combo) = (FightManager.Current?.elapsedTime, Drums.getComboCount());
        BreakTheLine(isLong ? 4 : 0);
        if (isLong && moment is Moment.Fever or Moment.Ultimate)
        {
            Assert.True(Visible("nodeCountIn"));
            Assert.Equal(0, Now.Scale);
            Assert.Equal(combo, Drums.getComboCount());
            Assert.InRange(Fight.elapsedTime - seconds!.Value, 0, 2.2f * 2);     // at double speed
        }
        Until(() => !Visible("labelCountIn"));
        if (moment == Moment.Paused) Tap("goonBtn");

        if (moment <= Moment.Paused)
        {
            if (moment <= Moment.Loading) UntilTheFightBegins();
            PVEObjectsManager.Instance.IsCombo = false;
            _coinsWon = PVEManager.Instance.enterCopyInfo.coin;
            foreach (var foe in Fight.enemys.ToList()) foe.foeControl!.foeDeath();
            Until(() => Verdict == true);
        }
        if (moment is Moment.Fallen or Moment.Defeat) TapWhenShown("btnLeave");
        else if (moment != Moment.GoingHome) ContinueHome();
        UntilInTheCity();
        Assert.Equal(gold + _coinsWon, RoleManager.Instance.GetGold());
        OnServer(player =>
            Assert.Equal((gold + _coinsWon, _coinsWon > 0), (player.Profile.Gold, player.State<CampaignState>().IsWon(Level))));
        Assert.Single(Sent(WorldEvents.CS_PlayerLoaded));
        Assert.Equal(1, Now.Scale);
        Assert.DoesNotContain(Errors, error => error.Contains("Exception"));
    }

    [Fact]
    public void WhoPausesDuringTheCountInIsNotHurried()
    {
        LocalDateManager.SetIntById("FightScale", 2);
        EnterLevel(1001);
        Play(0.1f);
        BreakTheLine(seconds: 4);
        Assert.True(Visible("nodeCountIn"));
        Stage.Press("P");
        Play(3);
        Assert.Equal((false, 0f), (Visible("nodeCountIn"), Now.Scale));
        Stage.Press("P");
        Play(0.1f);
        Assert.Equal(2, Now.Scale);
    }

    [Fact]
    public void AnUnbrokenComboOnTwoDrumsOutlastsTheVerdict()
    {
        PianoInputVo.OneButton = false;
        EnterLevel(1001);
        Assert.True(FightOut("JJFJ"));
        Stage.Press("Q");
        Play(6);
        Assert.True(PVEObjectsManager.Instance.IsCombo);
        Assert.Single(Sent(BattleUiEvents.CS_GradeAward));
    }

    [Theory, InlineData(1), InlineData(3)]
    public void TheStageIsLeftToTheWinnersForTwoSeconds(int speed)
    {
        EnterLevel(1001);
        Play(0.1f);
        Fight.setFightScale(speed);
        var screens = UIManager.Instance.getViewsCount;
        Assert.True(FightOut());
        Toasts.Clear();
        Play(1.2f);
        Assert.Equal(screens, UIManager.Instance.getViewsCount);
        Assert.Empty(Toasts);
        Play(1);
        Assert.True(UIManager.Instance.HasView(UIBaseType.BattleResult));
    }

    private void Reach(Moment moment)
    {
        FillTheGauge();
        AskForLevel(Level);
        if (moment == Moment.Asked) return;
        Until(() => ScreenElements.getInstance != null);
        if (moment == Moment.Loading) return;
        UntilTheFightBegins();
        Drum(Pad.Defend + Pad.Defend + Pad.Defend);
        Assert.True(Drums.isFever);
        Fight.setFightScale(2);
        if (moment == Moment.Ultimate)
        {
            Drum(Pad.Ultimate);
            Until(() => Drums.mBDaZhaoInputState);
        }
        // No box for feats, which would add to the level's own coins.
        PVEObjectsManager.Instance.IsCombo = false;
        if (moment == Moment.Paused) Tap("pause");
        if (moment <= Moment.Paused) return;

        var won = moment is not (Moment.Fallen or Moment.Defeat);
        _coinsWon = won ? PVEManager.Instance.enterCopyInfo.coin : 0;
        if (moment == Moment.GoalReached)
        {
            Fight.CurLevelDBNode!.modeList[(int)PveWinType.Flag] = 0;
            PVEObjectsManager.Instance.FightVictory(PveWinType.Flag);
        }
        else
        {
            foreach (var unit in won ? Fight.enemys.ToList() : [RoleProbe.Instance.ccLeader!]) unit.foeControl!.foeDeath();
            Until(() => Verdict == won);
        }
        Frame();
        if (moment is Moment.Victory or Moment.Defeat or Moment.GoingHome) UntilReported();
        if (moment == Moment.GoingHome) BattleResultPanel.Leave(BattleUiEvents.CC_StopFight);
    }

    private void BreakOff(Way way, Moment moment)
    {
        switch (way)
        {
            case Way.Leave when moment == Moment.Victory:
                ContinueHome();
                break;
            case Way.Leave or Way.Restart:
                if (moment is Moment.Fever or Moment.Ultimate) Stage.Press("P");
                TapWhenShown(way == Way.Leave ? "btnLeave" : moment == Moment.Defeat ? "btnAgain" : "btnRestart");
                if (way == Way.Restart) Until(() => Visible("btnStart"));
                break;
            default:
                CutOff(way);
                break;
        }
    }
}
