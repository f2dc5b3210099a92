using Lantern.Game.Legacy.Drum;
using Xunit.Abstractions;

namespace Lantern.Game.Tests;

/// <summary>Drums through the 24 plays of the box, each with the army that it expects and nothing but the four drums.</summary>
public class OldFightTests(ITestOutputHelper output) : GameTest
{
    private const int Never = int.MaxValue, NowAndThen = 7;

    public static IEnumerable<object[]> Plays => Enumerable.Range(0, 24).Select(level => new object[] { level });

    [Theory, MemberData(nameof(Plays))]
    public void ASteadyDrumWinsEveryPlay(int level) => Assert.Equal(GUICamera.Won, Play(level, Never));

    [Theory, MemberData(nameof(Plays))]
    public void SoDoesOneThatSlipsNowAndThen(int level) => Assert.Equal(GUICamera.Won, Play(level, NowAndThen));

    [Theory, MemberData(nameof(Plays))]
    public void NoPlayIsWonByWatching(int level)
    {
        OldPlayer.Enter(this, level);
        Play(160);
        Assert.NotEqual(GUICamera.Won, ZGameClass.GameState);
    }

    /// <summary>A player who misses every fourth command never reaches the fever, but still wins.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5)]
    public void ABeginnerWinsTheFirstPlays(int level) => Assert.Equal(GUICamera.Won, Play(level, slipsEvery: 4));

    /// <summary>Three spears; and a shield, which has followed the last foe.</summary>
    [Theory, InlineData(3), InlineData(15)]
    public void AfterAWinTheArmyStaysAtItsFlag(int level)
    {
        Play(level, Never);
        Play(10);
        var army = DrumBox.Find<SceneStart>()!.havePlayerProperty.FindAll(unit => !unit.isDie);
        Assert.All(army, unit => Assert.InRange(unit.Node.WorldPosition.X - army[0].Node.WorldPosition.X, -4, 1));
    }

    [Fact]
    public void TapsCountAsTheyFellHoweverSlowTheFramesAre()
    {
        const float Beat = 0.5f, Slow = 0.3f;
        OldPlayer.Enter(this, 0);
        var (army, time) = (DrumBox.Find<PlayerControl>()!, 0f);
        foreach (var (tap, key) in new[] { "F", "F", "F", "J" }.Index())
        {
            for (; time + Slow < tap * Beat; time += Slow) Stage.Frame(Slow);
            Stage.Press(key, tap * Beat - time);
        }
        Stage.Frame(Slow);
        Assert.Equal((PlayerControl.March, 0), (army.hitDrumsType, army.hitDrumsTime));
    }

    [Fact]
    public void TheBeatStaysEvenWhereTheMusicBeginsAgainAndAfterAPause()
    {
        ZGameClass.SetUpOnce();
        OldPlayer.Enter(this, 3);
        List<float> beats = [];
        DrumBox.Find<PlayerControl>()!.BeatEvent += () => beats.Add(Now.Game);
        Play(70);
        for (var pause = 0; pause < 60; pause++)
        {
            Stage.Press("P");
            Play(0.7f);
            Stage.Press("P");
            Play(61 / 60f);          // each pause begins at another moment of the beat
        }
        Assert.All(beats.Zip(beats.Skip(1)), pair => Assert.InRange(pair.Second - pair.First, 0.4f, 0.6f));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void AUnitThatFallsDuringItsRunStaysDown(bool isOurs)
    {
        OldPlayer.Enter(this, 6);
        var unit = isOurs ? DrumBox.Find<SceneStart>()!.havePlayerProperty[1] : DrumBox.Find<StageFoes>()!.foes[0];
        unit.positionMove!.Attack();
        unit.ChangeHp(-2 * unit.maxHp);
        Play(1.2f);
        Assert.Equal("Die", unit.ani!.Motion);
    }

    [Fact]
    public void ABlowShowsTheLifeThatItTakes()
    {
        OldPlayer.Enter(this, 3);
        var foe = DrumBox.Find<StageFoes>()!.foes[0];
        foe.hp = 100;
        foe.ChangeHp(-70);
        foe.ChangeHp(-30);
        foe.hp = 100;
        foe.ChangeHp(-101);
        Assert.Equal(["-70", "-30", "-100"], DrumBox.Find<ShowGUIText>()!.Node.Below<Label>().Select(number => number.Text));
    }

    [Fact]
    public void InFeverTheSpecialMoveHitsEverybodyInSight()
    {
        ZGameClass.setSpaceKey("0", 1);
        OldPlayer.Enter(this, 3);
        for (var command = 0; command < 4; command++)
        {
            OldPlayer.Tap(this, "F", "F", "F", "J");
            Play(2);
        }
        var foes = Stage.Root.Below<PlayersProperty>().FindAll(unit => unit.team != DrumBox.Find<SceneStart>()!.havePlayerProperty[0].team);
        var life = foes.Sum(foe => foe.hp);
        OldPlayer.Tap(this, "U", "U", "F", "J");
        Play(2);
        Assert.True(DrumBox.Find<PlayerControl>()!.isFerver);
        Assert.InRange(foes.Sum(foe => Math.Max(0, foe.hp)), 0, life - 100);
    }

    [Theory, InlineData(2), InlineData(8)]
    public void ASpecialMoveThatIsAsleepCostsNoCommand(int commands)
    {
        const int FirstFever = 4;
        ZGameClass.setSpaceKey("0", 1);
        ZGameClass.setGuiSuc(GameData.guiSkill, true);
        OldPlayer.Enter(this, 6);
        for (var command = 0; command <= commands; command++)
        {
            OldPlayer.Tap(this, command == FirstFever || command == commands ? ["U", "U", "F", "J"] : ["F", "F", "F", "J"]);
            Play(2);
        }
        Assert.NotEqual("", DrumBox.Find<GUICamera>()!.showMessageLabel.Text);
        var (army, row) = (DrumBox.Find<PlayerControl>()!, DrumBox.Find<PlayerControl>()!.ferverCount);
        OldPlayer.Tap(this, "F", "F", "F", "J");
        Assert.Equal((row + 1, commands > FirstFever), (army.ferverCount, army.isFerver));
    }

    [Fact]
    public void TheArmyGuardsItselfAlsoInTheMidstOfASpecialMove()
    {
        ZGameClass.setSpaceKey("0", 1);
        OldPlayer.Enter(this, 6);
        SkillPlayManager.getInstace()!.ferverHandler(true);
        OldPlayer.Tap(this, "U", "U");
        Stage.Press("K");
        OldPlayer.Tap(this, "F", "J");
        Assert.All(DrumBox.Find<SceneStart>()!.havePlayerProperty, unit => Assert.True(unit.mIsDefending));
        Assert.True(SkillPlayManager.getInstace()!._skill.mIsPlay);
    }

    [Fact]
    public void AFlagThatWasThrownMarchesAsSoonAsItHasLanded()
    {
        OldPlayer.Enter(this, 4);
        var flag = DrumBox.Find<SceneStart>()!.havePlayerProperty[0].positionMove!;
        flag.RetreatFly(2);
        flag.Move();
        Play(1);
        var landed = flag.Node.WorldPosition.X;
        Play(0.5f);
        Assert.InRange(flag.Node.WorldPosition.X, landed + 0.9f, landed + 1.1f);
    }

    [Fact]
    public void APlayWaitsForWhoeverTurnsToAnotherWindow()
    {
        OldPlayer.Enter(this, 3);
        Stage.IsUnattended = true;
        Play(0.1f);
        Assert.Equal(ZGameClass.Paused, ZGameClass.GameState);
        Stage.Press("P");
        Play(0.1f);
        Assert.Equal(ZGameClass.Playing, ZGameClass.GameState);
    }

    [Fact]
    public void WhoLeavesAVictoryAtOnceKeepsWhatStillFlies()
    {
        OldPlayer.Enter(this, 3);
        var (gold, gems, foe) = (ZGameClass.GetGold(), ZGameClass.GetMoney(), DrumBox.Find<StageFoes>()!.foes[0]);
        foe.goldType = PlayersProperty.GoldType.EverHurt;
        for (var hit = 0; hit < 2 * foe.harmGoldMax; hit++) foe.ChangeHp(-1);
        var hud = DrumBox.Find<GUICamera>()!;
        hud.TryWin();
        hud.NextLevelButton();
        Assert.Equal((hud.gold_label.Text, hud.diamond_label.Text), ($"{ZGameClass.GetGold() - gold}", $"{ZGameClass.GetMoney() - gems}"));
        Assert.Equal(gems + 1, ZGameClass.GetMoney());          // the first gem of all is certain
    }

    [Fact]
    public void AnElitePlayGivesCoinsOnANewDayAlsoIfTheMenuWasOpenedBefore()
    {
        ZGameClass.SetHaveDateLevel(6, "1");
        ZGameClass.SetLastDate($"{Now.Wall.AddDays(-1).Day:00}");
        OldPlayer.Enter(this, 6);
        Assert.Equal("0", MainCamera.canAddGold);
    }

    [Fact]
    public void AgainstTheClockTheBarShowsTheTimeWhateverTheCampSuffers()
    {
        OldPlayer.Enter(this, Array.FindIndex(GameOptation.GameLevel, level => level.levelTime != 0));
        Play(0.5f);
        var camp = Stage.Root.Below<PlayersProperty>().Find(unit => unit.isShowGUIBar)!;
        camp.ChangeHp(-camp.maxHp / 2);
        Assert.True(DrumBox.Find<GUICamera>()!.bossShowBar.Value > 0.9f);
    }

    [Theory, InlineData(GUICamera.FirstBossLevel), InlineData(GUICamera.LastLevel)]
    public void TheBarOfABossShowsHimCalmThenHurtThenNearlyBeaten(int level)
    {
        OldPlayer.Enter(this, level);
        var boss = Stage.Root.Below<PlayersProperty>().Find(unit => unit.playerType == PlayerType.Boss)!;
        boss.Node.Get<BossStartShow>()!.StartShow();
        List<Image?> faces = [];
        foreach (var life in new[] { 1, 0.5f, 0.1f })
        {
            boss.ChangeHp(boss.maxHp * life - boss.hp);
            faces.Add(DrumBox.Find<GUICamera>()!.buildtip.Image);
        }
        Assert.Equal(3, faces.OfType<Image>().Distinct().Count());
    }

    [Fact]
    public void AGuardedTowerComplainsOfNoWobblyKnees()
    {
        OldPlayer.Enter(this, Array.IndexOf(LevelOptation.LevelTypes, LevelType.DefendLevel));
        var own = Stage.Root.Below<PlayersProperty>().FindAll(unit => unit.team == DrumBox.Find<SceneStart>()!.havePlayerProperty[0].team);
        foreach (var walks in new[] { false, true })
        {
            Play(6);            // no unit speaks before that
            var unit = own.Find(unit => unit.positionMove != null == walks)!;
            unit.ChangeHp(unit.maxHp / 3 - unit.hp);
            Play(0.1f);
            Assert.Equal(walks, Stage.Root.Below<Label>().Exists(label => DrumText.All(DrumText.TiredText).Contains(label.Text)));
        }
    }

    /// <summary>The three special moves: thunder, a supper that heals the army, and a wind that carries the foes off.</summary>
    [Fact]
    public void TheFlagLearnsThreeMoves()
    {
        OldPlayer.Enter(this, 12);
        DrumBox.Find<GUICamera>()!.TryWin();
        Assert.Equal([1, 1, 1], from slot in Enumerable.Range(0, 3) select ZGameClass.getSpaceKey($"{slot}"));
        Assert.Equal(SpecialMove.Thunder, SkillPlay.Chosen);

        OldPlayer.Enter(this, 12);
        var spear = DrumBox.Find<SceneStart>()!.havePlayerProperty[1];
        spear.ChangeHp(1 - spear.hp);
        Cast(SpecialMove.Supper);
        Assert.True(spear.hp >= spear.maxHp / 2);
        Play(2);

        var foe = DrumBox.Find<StageFoes>()!.foes[0];
        foe.Node.WorldPosition = spear.Node.WorldPosition + new Vector3(4, 0, 0);
        var (life, place) = (foe.hp, foe.Node.WorldPosition.X);
        Cast(SpecialMove.Wind);
        Assert.InRange(foe.hp, life - 60, life - 1);
        Assert.True(foe.Node.WorldPosition.X > place + 1);
    }

    [Theory, InlineData(3), InlineData(6)]
    public void FoesHoldTheirPostsAndOnlyPreyRunsWhenItIsHit(int level)
    {
        OldPlayer.Enter(this, level);
        var foes = DrumBox.Find<StageFoes>()!.foes;
        var posts = foes.ConvertAll(foe => foe.Node.WorldPosition.X);
        Play(8);
        Assert.Equal(posts, foes.ConvertAll(foe => foe.Node.WorldPosition.X));
        Assert.All(DrumBox.Find<SceneStart>()!.havePlayerProperty, unit => Assert.Equal(unit.maxHp, unit.hp));

        OldPlayer.Drum(this, until: () => foes[0].hp < foes[0].maxHp);
        foes[0].Harm(1);
        var place = foes[0].Node.WorldPosition.X;
        Play(3);
        Assert.Equal(level == 3, foes[0].Node.WorldPosition.X > place + 3);
    }

    /// <summary>A mark shows where a boulder will fall, guarding halves its damage, and the thrower falls together with the camp.</summary>
    [Fact]
    public void TheLookoutOnACampThrowsBouldersThatCanBeSeenComing()
    {
        OldPlayer.Enter(this, 6);
        var (camp, army) = (DrumBox.Find<StageFoes>()!.foes[^1], DrumBox.Find<SceneStart>()!.havePlayerProperty);
        var lookout = Stage.Root.Below<EnemyControl>().Find(foe => foe.isBuilldingNpc)!;
        var post = lookout.Node.WorldPosition;
        foreach (var foe in DrumBox.Find<StageFoes>()!.foes[..^1]) foe.Node.Shown = false;
        OldPlayer.Drum(this, until: () => camp.Node.WorldPosition.X - army[0].Node.WorldPosition.X < 12);

        var open = Boulder();
        Assert.Equal(lookout.playerProperty.attackForce, open);
        Assert.Equal(open / 2, Boulder(() => Stage.Press("K")));
        Assert.Equal(post.X, lookout.Node.WorldPosition.X);
        Assert.InRange(lookout.Node.WorldPosition.Y, 3, 5);

        camp.Harm(2 * camp.maxHp);
        Play(3);
        Assert.False(lookout.Node.Active);

        // The damage that a boulder does to a soldier on its mark.
        float Boulder(Action? answer = null)
        {
            while (Mark() != null) Play(0.1f);
            while (Mark() == null) Play(0.1f);
            answer?.Invoke();
            var (soldier, life) = (army[1], army[1].hp);
            while (Mark() is { } mark)
            {
                soldier.Node.WorldPosition = soldier.Node.WorldPosition with { X = mark.WorldPosition.X };
                Play(0.05f);
            }
            Play(0.5f);
            return life - soldier.hp;
        }

        Node? Mark() => camp.Node.Parent!.Children.FirstOrDefault(node => node.Name.StartsWith("DrumMark"));
    }

    [Fact]
    public void TrainedFoesStrikeHarderThanOthers()
    {
        OldPlayer.Enter(this, 11);
        var plain = DrumBox.Find<StageFoes>()!.foes[1].attackForce;
        OldPlayer.Enter(this, 12);
        Assert.True(DrumBox.Find<StageFoes>()!.foes[1].attackForce > plain);
    }

    [Fact]
    public void StonesHitTheGuardedTower()
    {
        OldPlayer.Enter(this, 2);
        DrumBox.Find<DefendLevel>()!.StartDefend(3);
        var tower = DrumBox.Find<StageFoes>()!.foes[0];
        for (var second = 0; second < 12; second++)
        {
            foreach (var foe in Stage.Root.Below<PlayersProperty>())
                if (foe.team == PlayersProperty.Enemies && foe.Node.Get<ArrowBow>() == null) foe.Node.Shown = false;
            Play(1);
        }
        Assert.InRange(tower.hp, 1, tower.maxHp - 1);
    }

    /// <summary>A charge hits every unit that it meets, not only those that stood there when it began.</summary>
    [Fact]
    public void ABossHurriesAheadOfTheArmyAndItsChargeHitsWhoeverItMeets()
    {
        OldPlayer.Enter(this, 4);
        var boss = (PositionMoveBoss)DrumBox.Find<StageFoes>()!.foes[0].positionMove!;
        var spear = DrumBox.Find<SceneStart>()!.havePlayerProperty[1];
        var blow = boss.Node.Below<ColliderEnter>(hidden: true).Find(relay => relay.Node.Name == "Blow_0")!;
        boss.haveSkill = [2];
        boss.Enabled = true;
        boss.Node.WorldPosition -= new Vector3(30, 0, 0);
        Play(0.1f);
        Assert.InRange(boss.Node.WorldPosition.X, 8, 10);
        boss.Node.WorldPosition += new Vector3(15, 0, 0);
        boss.Attack();
        Play(1.9f);                                    // two steps back, a charge, and a part of its blow
        Assert.Equal(spear.maxHp, spear.hp);
        spear.Node.WorldPosition = spear.Node.WorldPosition with { X = blow.Node.WorldPosition.X };
        Play(0.1f);
        Assert.True(spear.hp < spear.maxHp);
    }

    private void Cast(SpecialMove move)
    {
        ZGameClass.SpaceNum = (int)move;
        SkillPlayManager.getInstace()!.ferverHandler(true);
        SkillPlayManager.getInstace()!.skill(null);
        Play(1.6f);
    }

    private int Play(int level, int slipsEvery)
    {
        OldPlayer.Enter(this, level);
        var start = Now.Game;
        OldPlayer.Drum(this, slipsEvery);
        output.WriteLine(
            $"Play {level + 1}: {(ZGameClass.GameState == GUICamera.Won ? "won" : "not won")} after {Now.Game - start:0} s, lives "
            + string.Join(' ', DrumBox.Find<SceneStart>()!.havePlayerProperty.Select(unit => $"{Math.Max(0, unit.hp):0}")));
        return ZGameClass.GameState;
    }
}
