namespace Lantern.Game.Tests;

/// <summary>What a player sees and hears of a whole fight.</summary>
public class FightFeelTests : BattlePlayThrough
{
    private const float Apart = 40;

    [Fact]
    public void BlowsNeitherHeapPuppetsNorLeaveTheirBarsBehind()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Play(0.1f);
        var (front, foes) = (Fight.mys.MaxBy(own => own.X)!, Fight.enemys.OrderBy(foe => foe.X).ToList());
        var (farthest, screen) = (0f, UIManager.Instance.UICamera!);
        for (var frame = 0; frame < 600; frame++)
        {
            Frame();
            Assert.True(PuppetX(foes[0]) - PuppetX(front) > Apart, "The front units pass through each other.");
            Assert.True(PuppetX(foes[1]) - PuppetX(foes[0]) > Apart, "Two foes stand on one spot.");
            var bar = screen.ToScreen(Fight.getFightCardViewByRole(foes[0])!.Node.WorldPosition).X;
            Assert.Equal(Stage.ScreenPoint(foes[0].animator!.Node).X, bar, 15f);
            farthest = Math.Min(farthest, foes[0].Lunge);
        }
        Assert.True(farthest < -Apart);
    }

    [Fact]
    public void ANumberThatGrowsDoesNotHopAway()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        var (numbers, foe) = (UIBloodNumPlayControl.Instance!, Fight.enemys[0]);
        numbers.play(false, 1, 10, 0, foe);
        var number = numbers.m_pool.Single();
        var place = number.Node.Position;
        var speech = new Node("speech", AppConfig.Instance.mElements).Add<Floating>();
        (speech.room, speech.Node.Position) = (new Rect(0, 0, 300, 100), place);
        numbers.play(false, 1, 20, 0, foe);
        Assert.Equal(30, number.m_Info!.value);
        Assert.Equal(place.X, number.Node.Position.X, 25f);
        Assert.Equal(place.Y, number.Node.Position.Y);
    }

    [Fact]
    public void TwoNumbersNeverReadAsOne()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        var (numbers, foes) = (UIBloodNumPlayControl.Instance!, Fight.enemys);
        foes[1].Node.Position = foes[0].Node.Position;
        numbers.play(false, 1, 57, 0, foes[0]);
        numbers.play(false, 1, 60, 0, foes[1]);
        var (one, other) = (numbers.m_pool[0], numbers.m_pool[1]);
        var (aside, above) = (Math.Abs(one.Node.Position.X - other.Node.Position.X), Math.Abs(one.Node.Position.Y - other.Node.Position.Y));
        Assert.True(above > 25 || aside > 3.5f * one.m_tabel.step * 0.85f, $"{aside} aside, {above} above");
    }

    [Fact]
    public void AtTheTenthAndTwentiethCommandOfAFeverTheHouseCheersAndTheArmyHops()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        var (puppet, bar) = (RoleProbe.Instance.ccLeader!.animator!.Node, RoleProbe.Instance.ccLeader.mBlood!);
        var (ground, height, drums) = (puppet.Position.Y, bar.Position.Y, GameData.pianoController!);
        foreach (var (combo, lights, cheer) in new[] { (9, 0, ""), (10, 9, "cheer"), (20, 17, "cheer_2") })
        {
            drums._inputCorrectNum = combo;
            Play(0.2f);
            Assert.Equal((lights > 0, lights > 0), (puppet.Position.Y > ground + 10, bar.Position.Y > height + 10));
            Assert.Equal(lights, Stage.Root.Below<Picture>()
                .Count(picture => picture.Node.Above<FeverStep>() != null && picture.Name == "lantern"));
            if (cheer != "") Assert.Contains(cheer, Sounds);
            Play(0.5f);
            Assert.Equal(ground, puppet.Position.Y, tolerance: 0.1f);
        }
    }

    [Fact]
    public void LifeBarsStayOverTheHeadsOfAnArmyInFever()
    {
        GrownRoleInTheWorld(5, wonThrough: 1003);
        EnterLevel(1004);
        for (var bar = 0; bar < 12; bar++)
        {
            foreach (var unit in Fight.mys.Concat(Fight.enemys)) unit.foeControl!.foeData!.attribute_FoeData.foeAttribute.Hp = 5000;
            Drum(Pad.Attack);
            foreach (var own in Fight.mys.Where(own => own.mBlood!.Shown))
                Assert.True(own.mBlood!.Position.Y > own.HeadIn(own.mBlood.Parent).Y + 10, $"{own.Node.Name} at {bar}");
        }
    }

    [Fact]
    public void TheArmyBeatsItsWayFromTheFrontToTheBack()
    {
        NewRoleInTheWorld();
        OpenLevel(1006);
        OnServer(player => player.Profile.Level = 30);
        EnterLevel(1006);
        var foes = Fight.enemys.OrderBy(foe => foe.X).ToList();
        var fallen = new List<Role>();
        while (Verdict == null)
        {
            Drum(Pad.Attack);
            fallen.AddRange(foes.Except(fallen).Where(foe => foe.isDead()).ToList());
        }
        Assert.Equal(foes, fallen);
    }

    [Fact]
    public void FallsAreHeard_AndTheClosingTunePlaysAlone()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Assert.True(FightOut());
        UntilReported();
        Play(0.7f);
        Assert.Contains("fall", Sounds);
        var tunes = Stage.Root.Below<Speaker>().Where(speaker => speaker is { Playing: true, Volume: > 0, Clip.Length: > 4 });
        Assert.Equal("combat_victory_01_001", Assert.Single(tunes).Clip!.Name);
    }

    [Fact]
    public void TheVictoryIsNeverSeenFromAboveTheMap()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        DecideForUs();
        UntilReported();
        var (view, above) = (ScreenElements.getInstance!.mCameraMoveBy3D!, SceneManager.curScene!._mapheight / 2f + 1);
        for (var frame = 0; frame < 150; frame++)
        {
            Frame();
            Assert.True(view.Node.Position.Y + view.mCamera!.Size < above, $"frame {frame}: {view.Node.Position.Y} + {view.mCamera.Size}");
        }
    }

    [Fact]
    public void ThePlayersOwnFigureIsSeenInTheCityAndNotBelowTheStage()
    {
        NewRoleInTheWorld();
        EnterLevel(1001);
        Assert.False(IsSeen());
        DecideForUs();
        UntilReported();
        Assert.False(IsSeen());
        LeaveLevel();
        Assert.True(IsSeen());

        static bool IsSeen() => AppConfig.Instance.roleMainSpace is { Alpha: 1, Children.Count: > 0 };
    }

    [Fact]
    public void WhoeverTurnsComesRoundFromTheEdge()
    {
        NewRoleInTheWorld();
        OpenLevel(1003);
        EnterLevel(1003);
        Play(1);
        var (puppet, widest) = (RoleProbe.Instance.ccLeader!.animator!.Node, 0f);
        Assert.Equal(0, puppet.Angles.Y);
        Drum(Pad.Dodge);
        for (var frame = 0; frame < 180; frame++)
        {
            Frame();
            widest = Math.Max(widest, Math.Abs(MathF.IEEERemainder(puppet.Angles.Y, 360)));
        }
        Assert.InRange(widest, 45, 90);
        Play(3);
        Assert.Equal(0, puppet.Angles.Y);
    }

    private static float PuppetX(Role unit) => unit.animator!.Node.WorldPosition.X;
}
