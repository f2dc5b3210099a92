using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Tests;

/// <summary>The box of old plays, from its door on the login page to its way out.</summary>
public class OldPlaysTests : PlayThrough
{
    [Fact]
    public void TheBoxOpensFromTheLoginPageAndLeadsBackToOneThatWorks()
    {
        Boot();
        ReachLogin();
        DrumBox.Open();
        Until(() => Visible("menuObject"));
        Play(0.1f);
        Assert.False(LoginPanel.isShowLogin);
        Assert.Equal((1100, 1), (ZGameClass.GetGold(), ZGameClass.GetBgState()));
        Tap("play");
        Play(0.3f);
        Tap("Button_1");
        Tap("Button_1");
        Assert.Equal("Level_0", Find("Button_1").Above<DrumScene>()!.Node.Name);
        Stage.Press("Escape");
        Play(0.1f);
        Stage.Press("Escape");

        PressStart();
        CreateRole("Drummer");
        UntilInTheWorld();
        Assert.Equal((false, 1f, ZGameClass.NoLevel), (DrumBox.IsOpen, Now.Scale, ZGameClass.GameState));
        Assert.Null(ZSound.zSound);
        Assert.Null(DrumBox.Find<ZPurchase>());
        Assert.Empty(Errors);
    }
}
