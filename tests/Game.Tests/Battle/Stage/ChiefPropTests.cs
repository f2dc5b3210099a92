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

    [Theory, InlineData(true), InlineData(false)]
    public void OneGoodNightEndsTheLastFightWhetherSaidOrDrummed(bool said)
    {
        EnterWith("chief-night", Night, () => Row(Night).modeList[(int)PveWinType.KillBoss] = 0);
        WoundTo(Night, 0.25f);
        Until(() => WaitForRest.IsAsked, seconds: 1);
        if (said) Until(() => Verdict == true, seconds: 9);
        else
        {
            Drum(Pad.Attack);
            Assert.Null(Verdict);
            WoundTo(Night, 0.1f);
            Until(() => Verdict == true, seconds: 2);
        }
        Until(() => Chief(Night).Node.Search("friendly", part: false) != null, seconds: 3);
    }

    [Fact]
    public void WhoeverDrumsAnUltimateDoesNotSayGoodNight()
    {
        EnterWith("chief-night", Night, FillTheGauge);
        WoundTo(Night, 0.25f);
        Drum(Pad.Ultimate);
        Until(() => BattleUIView.isDazhao, seconds: 3);
        while (BattleUIView.isDazhao)
        {
            HealAll();
            Stage.Press(Pad.Attack);
            Play(0.2f);
        }
        Assert.False(HasEarned(VictoryType.宴席结束));
        HealAll();
        Until(() => HasEarned(VictoryType.宴席结束), seconds: 4);
    }

    [Fact]
    public void TheTimeToReadALineIsNoRest()
    {
        EnterWith("chief-night", Night);
        WoundTo(Night, 0.25f);
        Play(0.5f);
        FightTime.Hold(this);
        Play(4);
        FightTime.Release(this);
        Play(0.5f);
        Assert.False(HasEarned(VictoryType.宴席结束));
        Until(() => HasEarned(VictoryType.宴席结束), seconds: 4);
    }

    [Fact]
    public void OneGreatBlowToTheEndWinsTheLastFightToo()
    {
        EnterWith("chief-night", Night, () => Row(Night).modeList[(int)PveWinType.KillBoss] = 0);
        WoundTo(Night, 0.25f);
        Assert.Contains(Fight.enemys, foe => foe.Vo.dbId != Row(Night).triggerMonsterId && !foe.isDead());
        WoundTo(Night, 0);
        Until(() => Verdict == true, seconds: 2);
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
