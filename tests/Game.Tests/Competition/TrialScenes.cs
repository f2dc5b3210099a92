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
