namespace Lantern.Game.Tests;

/// <summary>A floor of the trial on which two handicaps are picked.</summary>
public class TrialFloorScene : ArmyScene
{
    private const int Floor = 3, MoreLife = 990001, HeavyHands = 990005, PuffedUp = 990008;

    private static TrialLevelInfo Trial => TrialManager.Instance.TrialLevelOrder[Floor - 1];

    [Fact]
    public void TheRulerPutsOnWhatIsPickedAndHandsItBack()
    {
        Tap($"handicap{PuffedUp}");
        Play(0.5f);
        Assert.True(Visible($"charm{PuffedUp}"));
        Assert.Equal(5, Trial.CurrentIntegral);
        Tap($"handicap{PuffedUp}");
        Play(0.5f);
        Assert.False(Visible($"charm{PuffedUp}"));
        Tap("m_ResetBtn");
        Play(0.5f);
        Assert.False(Visible($"charm{MoreLife}"));
        Assert.True(Visible("m_TipArea"));
    }

    [Fact]
    public void ATapMakesTheRulerStrikeAtNobody()
    {
        Tap("ruler");
        Play(1);
        Assert.Empty(Errors);
    }

    protected override void OpenScreen()
    {
        Trial.passTime = 1;
        Trial.highestIntegral = 4;
        Trial.currentPassiveSkill.AddRange([MoreLife, HeavyHands]);
        Show(UIConfig.TrialDetailsPanel, Trial);
    }
}

/// <summary>The line-up with which somebody passed a floor: companions, the drummer, the soul weapon and its skills.</summary>
public class TrialLineupScene : TestScene
{
    protected override void Open() => Show(UIConfig.TrialLineupPanel, new RankInfo
    {
        userName = "Miara", score = "3", selectSkill = "990001,990005",
        battleInfo = "1|1|3011|0|3|24,2|1|3012|0|3|22,3|1|3013|0|2|20,4|2|0|0|0|3,5|3|0|7004,11|0|0|1001",
    });

    [Fact]
    public void EachFighterHasACard() => Assert.Equal(5, Find("cardItems").Children.Count(card => card.Shown));
}

/// <summary>The board of the guilds, whose group is folded out.</summary>
public class RankingScene : TestScene
{
    protected override void Open()
    {
        RankingPanel.OpenByDefault = RankingPanel.GuildGroup;
        Show("RankingView@01");
        var guilds = Enumerable.Range(1, 8)
            .Select(id => $"{{name=发条戏班 Clockwork,presidentName=Lian,lv={id},icon={id},score={90 - id},guildId={id}}}");
        RankingVo.Instance.ReSolveGuildWarInfo(new Reply(new List<object> { 0, $"{{{string.Join(',', guilds)}}}", "{}" }));
        DispatchMethod.dispatchEvent(CompetitionEvents.RANKINGPANELONCLICKAREAR);
        Play(0.3f);
    }

    [Fact]
    public void AGroupFoldsInAndOut()
    {
        Assert.True(Visible("board9"));
        Tap("group5");
        Assert.False(Visible("board9"));
        Tap("group1");
        Assert.True(Visible("board1"));
    }
}
