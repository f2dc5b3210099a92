namespace Lantern.Game.Tests;

/// <summary>Chiefs with a story of their own, and the weather that belongs to it.</summary>
public class ChiefPropTests : PropLevelTest
{
    private const int FrostCoat = 902801, SkillUnit = 2, Winter = 6008, Night = 8008;

    private static Role Chief(int level) => Fight.enemys.First(foe => foe.Vo.dbId == Row(level).triggerMonsterId);

    private void WoundTo(int level, float share)
    {
        HealAll();
        var (chief, life) = (Chief(level), LifeOf(Chief(level)));
        life.ChangeLife(life.maxLife * share - life.foeAttribute.Hp);
        chief.updateBloodSlider(life.foeAttribute.Hp, life.maxLife);
    }

    private void AskForGoodNight()
    {
        WoundTo(Night, 0.28f);
        Until(() => Prompter.AsksForRest, seconds: 8);
    }

    private static void HealArmy()
    {
        foreach (var own in Fight.mys) LifeOf(own).ChangeLife(LifeOf(own).maxLife);
    }

    [Fact]
    public void WinterDressesTheFoesInFrostUntilTheSunIsCalled()
    {
        EnterWith("sun chief-winter", Winter);
        WoundTo(Winter, 0.7f);
        Play(0.5f);
        Assert.All(Fight.enemys.Where(foe => !foe.isDead()), foe => Assert.True(Holds(foe, FrostCoat)));
        for (var command = 0; command < 4 && WeatherOnClick.FirstOnStage() == null; command++)
        {
            WoundTo(Winter, 0.7f);
            Drum(Pad.Attack);
        }
        Drum(Pad.Weather);
        Until(() => !Fight.enemys.Exists(foe => Holds(foe, FrostCoat) && foe.foeControl!.foeData!.basic_FoeData!.VocationType != SkillUnit),
            seconds: 3);
        Assert.True(VictoryModuleVo.Instance.m_007 > 0);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ABossBracesHimselfAtTwoThirdsAndAtOneThirdOfHisLifeHoweverFastItGoes()
    {
        const int Braced = 904701;
        EnterWith("acts", Winter);
        Play(1);
        Assert.False(Holds(Chief(Winter), Braced));
        WoundTo(Winter, 0.3f);
        for (var act = 1; act <= 2; act++)
        {
            Until(() => Holds(Chief(Winter), Braced), seconds: 5);
            WoundTo(Winter, 0.3f);
            Until(() => !Holds(Chief(Winter), Braced), seconds: 9);
            WoundTo(Winter, 0.3f);
        }
        Play(2);
        Assert.False(Holds(Chief(Winter), Braced));
        Assert.Empty(Errors);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void TheLastFightWaitsForAGoodNightAndEndsWithoutOneAfterThreeQuestions(bool rests)
    {
        EnterWith("chief-night", Night, () => Row(Night).modeList[(int)PveWinType.KillBoss] = 0);
        AskForGoodNight();
        Fight.endTimer = Fight.fightTime + 50;
        if (rests) Until(() => Verdict == true || Fight.mys.Concat(Fight.enemys).Any(unit => unit.animator?.Look.Flash.A > 0), seconds: 6);
        Assert.Equal(rests, Verdict == true);
        List<string> said = [];
        while (Verdict == null)
        {
            HealArmy();
            Drum(Pad.Attack);
            Assert.False(Tests.Drummer.IsWarned);
            said.AddRange(Engine.Stage.Current.Root.Below<StoryDialogueBubble>().Select(bubble => bubble.m_dialogueTf.Text));
        }
        Assert.Equal((true, rests), (Verdict, HasEarned(VictoryType.宴席结束)));
        Until(() => Chief(Night).Node.Search("friendly", part: false) != null, seconds: 3);
        if (rests) return;
        Assert.InRange(Fight.leftTimer, 0, 15);
        Assert.DoesNotContain("晚安。", said);
        Assert.Contains("……算了，灯我自己吹。下次，记得说晚安。", said);
    }

    [Fact]
    public void TheTimeLimitDoesNotEndTheFightBeforeTheGoodNight()
    {
        EnterWith("chief-night", Night, () => Row(Night).modeList[(int)PveWinType.KillBoss] = 0);
        Fight.endTimer = Fight.fightTime + 8;
        WoundTo(Night, 0.28f);
        while (Verdict == null)
        {
            HealArmy();
            Drum(Pad.Attack);
        }
        Assert.True(Verdict);
    }

    [Fact]
    public void WhileAnExtraBlowHoldsTheFightTheRestIsStillAskedFor()
    {
        EnterWith("chief-night", Night);
        AskForGoodNight();
        Fight.pauseFight();
        Play(1);
        Assert.True(Prompter.AsksForRest);
    }

    [Fact]
    public void ATapBesideTheBeatIsNoRest()
    {
        EnterWith("chief-night", Night);
        AskForGoodNight();
        for (var tap = 0; tap < 3; tap++)
        {
            HealArmy();
            Until(() => TryPress(Pad.Attack, late: 0.25f), seconds: 3);
            Play(1.5f);
        }
        Assert.False(HasEarned(VictoryType.宴席结束));
        Until(() => HasEarned(VictoryType.宴席结束), seconds: 2);
    }

    [Fact]
    public void OnTwoDrumsTheRestThatIsAskedForEndsNoFever()
    {
        EnterWith("chief-night", Night);
        PianoInputVo.ChooseLayout(oneButton: false);
        WoundTo(Night, 0.28f);
        while (!Prompter.AsksForRest || GameData.pianoController is { isFever: false })
        {
            HealArmy();
            Drum("JJFJ");
        }
        Play(2.3f);
        Assert.Equal((true, true), (Prompter.AsksForRest, GameData.pianoController!.isFever));
    }

    [Fact]
    public void WhoeverDrumsAnUltimateDoesNotSayGoodNight()
    {
        EnterWith("chief-night", Night, () => LevelSelectModelVo.Instance.maxNormalLevelId = Night - 1);
        RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, 0, 1, 5);            // the other half of the gauge
        AskForGoodNight();
        Drum(Pad.Ultimate);
        Until(() => BattleUIView.isDazhao, seconds: 3);
        var life = LifeOf(Chief(Night)).GetLifePercent();
        while (BattleUIView.isDazhao)
        {
            HealArmy();
            Stage.Press(Pad.Attack);
            Play(0.2f);
        }
        Assert.Equal(life, LifeOf(Chief(Night)).GetLifePercent(), tolerance: 0.001f);
        Assert.False(HasEarned(VictoryType.宴席结束));
        HealAll();
        Until(() => HasEarned(VictoryType.宴席结束), seconds: 4);
    }

    [Theory, InlineData(1 / 60f), InlineData(0.14f)]
    public void InAFastFightOnASlowMachineNobodyHasToDodgeWhileHeRestsEither(float frame)
    {
        EnterWith("chief-night", Night);
        AskForGoodNight();
        Now.Scale = 2;
        DispatchMethod.dispatchEvent(UIAutoFightProc.mStartAutoFight);
        for (var seconds = 0f; seconds < 8 && Verdict == null; seconds += frame)
        {
            HealArmy();
            AwaitServer();
            Stage.Frame(frame);
            Assert.False(Prompter.AsksForRest && Tests.Drummer.IsWarned);
        }
    }

    [Fact]
    public void TheTimeToReadALineIsNoRest()
    {
        EnterWith("chief-night", Night);
        AskForGoodNight();
        Play(0.5f);
        FightTime.Hold(this);
        Play(4);
        FightTime.Release(this);
        Play(0.5f);
        Assert.False(HasEarned(VictoryType.宴席结束));
        Until(() => HasEarned(VictoryType.宴席结束), seconds: 4);
    }

    [Fact]
    public void NoBlowIsGreatEnoughToEndTheLastFight()
    {
        EnterWith("chief-night", Night);
        while (Fight.elapsedTime < 33)
        {
            HealAll();
            Play(1);
        }
        var life = LifeOf(Chief(Night));
        life.ChangeLife(-Chief(Night).foeControl!.Endured(100 * life.maxLife));
        Assert.InRange(life.GetLifePercent(), 0.2f, 0.3f);
        Until(() => Prompter.AsksForRest, seconds: 8);
    }

    [Fact]
    public void ARainThatFallsOnceGoesAfterItsCall()
    {
        EnterWith("last-rain", 8003);
        for (var command = 0; command < 4 && WeatherOnClick.FirstOnStage() == null; command++)
        {
            HealAll();
            Drum(Pad.Attack);
        }
        var rain = Prop("Weather_lastRain").Node;
        HealAll();
        Drum(Pad.Weather);
        HealAll();
        Until(() => !rain.Alive(), seconds: 6);
        Assert.Empty(ChangeWeather.Standing);
        Assert.Empty(Errors);
    }
}
