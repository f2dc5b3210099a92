namespace Lantern.Game.Tests;

/// <summary>The lanterns that ask the army a riddle in the middle of a fight.</summary>
public class RiddleTests : PropLevelTest
{
    private const int WashingLine = 1007;

    private static int Answered => PVEObjectsManager.Instance.puzzleCount;

    private static bool Says(int bubble)
    {
        var line = BubbleMarkup.Read(BubbleControl.TextOf(ConfigManager.Instance.GetBubbleDBNode(bubble)!)).Text.Replace("{0}", "2");
        return Engine.Stage.Current.Root.Below<Label>().Exists(label => label.Text == line);
    }

    [Fact]
    public void TheWashingLineWantsAJumpAndHealsTheArmyForIt()
    {
        EnterWith("riddle-line", WashingLine);
        Until(() => Says(701));
        var lantern = Prop("Riddle_line").Node;
        Assert.NotNull(lantern);
        LifeOf(Drummer).ChangeLife(-LifeOf(Drummer).maxLife / 2);
        Drum(Pad.Attack);
        Assert.Equal(0, Answered);
        var life = LifeOf(Drummer).foeAttribute.Hp;
        Drum(Pad.Jump);
        Assert.Equal(1, Answered);
        Assert.True(Says(703) && HasEarned(VictoryType.这太简单了));
        Until(() => LifeOf(Drummer).foeAttribute.Hp > life + LifeOf(Drummer).maxLife / 10, seconds: 1);
        Until(() => !lantern.Alive(), seconds: 6);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoeverKeepsSilentGetsAHintAndIsAskedAgain()
    {
        EnterWith("riddle-line", WashingLine);
        Until(() => Says(701));
        Until(() => Says(702), seconds: 7);
        var combo = GameData.pianoController!.getComboCount();
        Fight.mys.ForEach(own => LifeOf(own).ChangeLife(LifeOf(own).maxLife));
        Until(() => Says(701));
        Assert.Equal((0, combo), (Answered, GameData.pianoController!.getComboCount()));
    }

    [Fact]
    public void AFasterFightLeavesAsMuchTimeToReadAQuestion()
    {
        EnterWith("riddle-line", WashingLine);
        Fight.setFightScale(3);
        Until(() => Says(701));
        var since = Now.Real;
        Until(() => Says(702));
        Assert.InRange(Now.Real - since, 4, 4.2);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void ATapOnTheLanternBringsTheHintAtOnceWhoeverDrums(bool isAutomatic)
    {
        EnterWith("riddle-line", WashingLine);
        Until(() => Says(701));
        BattleUIView.isAutoFight = isAutomatic;
        Until(() => Beat.IsPlayers(0) && Beat.Phase < 0.05f);
        Stage.Tap(Prop("Riddle_line").Node);
        Until(() => Says(702), seconds: 1);
    }

    [Theory]
    [InlineData("hug", 4008, "J J", 711, 713, 903201, VictoryType.第二次了)]
    [InlineData("bill", 5002, "J", 721, 723, 0, VictoryType.复仇)]
    [InlineData("exam", 5006, "D K F F", 731, 739, 0, VictoryType.旅程开始)]
    public void ARightAnswerIsRewarded(string riddle, int level, string answers, int question, int reply, int onFoe, VictoryType feat)
    {
        EnterWith("riddle-" + riddle, level);
        Until(() => Says(question));
        foreach (var command in answers.Split(' '))
        {
            HealAll();
            Drum(command);
            if (riddle != "exam" || command == Pad.Attack) continue;
            question += 2;
            Until(() => Says(question), seconds: 9);        // a great blow may come first
        }
        Until(() => Says(reply), seconds: 2);
        Assert.True(HasEarned(feat));
        if (onFoe != 0) Assert.Single(Fight.enemys, foe => Holds(foe, onFoe));
        Until(() => Node.Named($"Riddle_{riddle}@01(Clone)") == null, seconds: 8);
        Assert.Empty(Errors);
    }

    [Fact]
    public void AVictoryWaitsForNoQuestion()
    {
        EnterWith("riddle-exam", 5006);
        Until(() => Says(731));
        DecideForUs();
        for (var frame = 0; frame < 60; frame++)
        {
            Assert.False(Visible("m_curtain"));
            Frame();
        }
    }

    [Fact]
    public void AnExamsQuestionHoldsTheFightBetweenTwoCommandsUntilItIsRead()
    {
        EnterWith("riddle-exam", 5006);
        Until(() => Says(731));
        Assert.Equal(1, Now.Scale);
        Drum(Pad.Attack);
        Until(() => Now.Scale == 0, seconds: 1);
        Assert.True(Beat.Phase < 0.25f && !Beat.IsPlayers(0));
        Shoot("riddle-held");

        // The pause menu neither ends the riddle nor uses up the time to read it.
        Stage.Press("P");
        Play(11);
        Assert.Equal(0, Now.Scale);
        Stage.Press("P");
        Play(0.5f);
        Assert.Equal((false, 0f), (UIManager.Instance.HasView(UIBaseType.BattlePause), Now.Scale));
        Stage.Tap(Stage.Root.Below<StoryDialogueBubble>().Find(bubble => bubble.m_curtain.Shown)!.m_curtain);
        Play(0.1f);
        Assert.Equal(1, Now.Scale);
        Drum(Pad.Attack);
        Assert.Equal(2, GameData.pianoController!.getComboCount());

        // An unanswered riddle does not hold the fight for ever.
        Assert.True(FightOut(Pad.Defend + " " + Pad.Attack));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheExamsStoneHearsOnlyWhoeverHasAnswered()
    {
        EnterWith("riddle-exam exam-stone", 5006);
        Until(() => Says(731));
        var stone = Prop("ExamStone");
        Drum(Pad.Attack);
        Assert.Equal(0, PointsOf(stone));
        Drum(Pad.Break);
        HealAll();
        Drum(Pad.Attack);
        Assert.True(PointsOf(stone) > 0);
        Shoot("exam-stone");
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnUnpaidBillTakesTwoOfACombo()
    {
        EnterWith("riddle-bill", 5002);
        for (var command = 0; command < 6; command++)
        {
            HealAll();
            Drum(Pad.Attack);
        }
        var combo = GameData.pianoController!.getComboCount();
        var lantern = Prop("Riddle_bill").Node.Find("child")!.Get<Puppet>()!;
        while (lantern.Motion != "sulking")
        {
            HealAll();
            Drum(Pad.Attack);
            combo++;
        }
        Assert.Equal(combo - 2, GameData.pianoController!.getComboCount());
    }

    [Fact]
    public void EachNameTakesALayerOfInkOffTheDragon()
    {
        int Layers() =>
            Fight.enemys.Sum(foe => foe.foeControl!.foeData!.bufferList.Count(buff => buff.bufferID is >= 903501 and <= 903503));
        EnterWith("riddle-name", 5008);
        Until(() => Layers() == 3);
        for (var left = 2; left >= 0; left--)
        {
            for (var command = 0; command < 8 && Layers() > left; command++)
            {
                HealAll();
                Drum(Pad.Break);
            }
            Assert.Equal(left, Layers());
        }
    }

    /// <summary>The first answer comes in the last bar of the question, which on one key ends on that very beat.</summary>
    [Theory, InlineData(Pad.Break, 2), InlineData("FJFJ", 1)]
    public void WhoeverHasBegunToAnswerMayFinish(string answer, int barsAfterTheHint)
    {
        EnterWith("riddle-name", 5008);
        if (answer.Length > 1) UseTwoDrums();
        while (!Says(742)) Attack();
        for (var bar = 0; bar < barsAfterTheHint; bar++) Attack();
        Drum(answer);
        Assert.Equal(0, Answered);
        Drum(answer);
        Assert.Equal(1, Answered);

        void Attack()
        {
            HealAll();
            Drum(answer.Length > 1 ? "JJFJ" : Pad.Attack);
        }
    }

    [Fact]
    public void NobodyAsksForTheNameOfADragonWhoHasFallen()
    {
        EnterWith("riddle-name", 5008);
        Until(() => Says(741));
        var dragon = Fight.enemys.MaxBy(foe => LifeOf(foe).maxLife)!;
        LifeOf(dragon).ChangeLife(-LifeOf(dragon).maxLife);
        Until(() => Node.Named("Riddle_name@01(Clone)") == null, seconds: 4);
        Assert.False(Says(741));
        Assert.True(FightOut());
    }

    [Fact]
    public void TheCallWantsTheSameBackAndTheFourthAnswerTiesItsArms()
    {
        EnterWith("riddle-call", 7008);
        var calls = new Dictionary<int, string> { [751] = Pad.Attack, [752] = Pad.Defend, [753] = Pad.Break, [754] = Pad.Dodge };
        for (var answer = 1; answer <= 4; answer++)
        {
            Until(() => calls.Keys.Any(Says));
            HealAll();
            Drum(calls[calls.Keys.First(Says)]);
            Assert.Equal(answer, Answered);
        }
        Until(() => Fight.enemys.Exists(foe => Holds(foe, 903601)), seconds: 5);
    }

    [Fact]
    public void AfterAWrongAnswerTheCallIsHeardAgain()
    {
        EnterWith("riddle-call", 7008);
        Until(() => Says(751) || Says(752) || Says(753) || Says(754));
        var wrong = Says(751) ? Pad.Defend : Pad.Attack;
        for (var bar = 0; bar < 6; bar++)
        {
            HealAll();
            Drum(wrong);
            Until(() => Says(751) || Says(752) || Says(753) || Says(754), seconds: 9);       // a great blow may come first
        }
        Assert.Equal(0, Answered);
    }

    [Fact]
    public void WhoeverRestsLetsTheProfessorFindHisMistake()
    {
        EnterWith("riddle-wrong", 8006);
        Until(() => Says(761));
        Shoot("askew", after: 1);
        HealAll();
        for (var bar = 0; bar < 4; bar++) Drum(Pad.Attack);
        Assert.Equal((0, true), (Answered, GameData.pianoController!.IsStale));
        HealAll();
        Until(() => Answered == 1, seconds: 3, "an answer within one bar of rest");
        Until(() => Fight.enemys.Exists(foe => Holds(foe, 903701)), seconds: 1);
    }
}
