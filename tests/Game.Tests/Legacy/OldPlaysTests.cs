using Lantern.Game.Legacy.Drum;

namespace Lantern.Game.Tests;

/// <summary>The box of old plays, from its door on the login page to its way out.</summary>
public class OldPlaysTests : BattlePlayThrough
{
    private static GUICamera Hud => DrumBox.Find<GUICamera>()!;

    [Fact]
    public void AnEveningWithTheOldPlays()
    {
        Boot();
        ReachLogin();
        Tap("btnOldPlays");
        Until(() => Visible("menuObject"));
        Play(0.1f);
        Assert.False(LoginPanel.isShowLogin);
        Assert.Equal((1100, 1), (ZGameClass.GetGold(), ZGameClass.GetBgState()));

        // The guide leads to the first play and teaches the drums; a wrong tap is no harm.
        Tap("play");
        FollowFinger();
        FollowFinger();
        TapWhenShown("NextBtn");
        AwaitStep("Tiko");
        OldPlayer.Tap(this, "J", "F");
        Stage.IsUnattended = true;
        Play(1);
        Assert.False(Visible("Zum"));
        Stage.Press("P");
        AwaitStep("Zum");
        OldPlayer.Tap(this, "J");
        AwaitStep("March");
        OldPlayer.Tap(this, "F", "F");
        Play(1);
        OldPlayer.Tap(this, "F", "F", "F", "J");
        AwaitStep("Attack");
        OldPlayer.Tap(this, "J", "J", "F", "J");
        AwaitStep("Guard");
        OldPlayer.Tap(this, "K");
        Until(() => Visible("Button_Menu"));
        Assert.Equal((1105, 200), (ZGameClass.GetGold(), ZGameClass.GetMoney()));       // the present is safe if the game is closed now
        TapWhenShown("Button_Menu");
        Until(() => Visible("levelObject"));
        Assert.Equal((1105, 200), (ZGameClass.GetGold(), ZGameClass.GetMoney()));

        // The first play, then the shop; progress survives a kill.
        TapWhenShown("Button_0");
        Tap("startObject");
        Drum();
        Assert.Equal((2, 1), (ZGameClass.GetLevelUnlock(0), ZGameClass.GetLevelUnlock(1)));
        var prize = ZGameClass.GetGold();
        TapWhenShown("ButtonShare");
        Tap("ButtonShare");
        Assert.Equal(prize + 50, ZGameClass.GetGold());         // sharing pays once
        Assert.NotEqual("", Device.Clipboard);
        var gold = ZGameClass.GetGold();
        Reboot();
        ReachLogin();
        Assert.Equal((gold, 1), (ZGameClass.GetGold(), ZGameClass.GetLevelUnlock(1)));

        // Two spears for the second play, which is lost three times: the shop trains them.
        Tap("btnOldPlays");
        Until(() => Visible("menuObject"));
        Play(0.1f);
        Tap("play");
        Play(0.1f);
        Tap("Button_1");
        Tap("startObject");
        for (var step = 0; step < 3; step++) FollowFinger();
        Assert.Equal((gold - 60, 2), (ZGameClass.GetGold(), ZGameClass.GetHavePlayerCount(1)));
        for (var loss = 0; loss < 3; loss++)
        {
            Until(() => DrumBox.Find<ShowMovies>() is { Node.Active: true });
            DrumBox.Find<ShowMovies>()!.MovieEnd();
            Until(() => ZGameClass.GameState == ZGameClass.Playing);
            Hud.TryLost();
            TapWhenShown(loss < 2 ? "f_fail_restart" : "yes");
            if (loss < 2) TapWhenShown("enter");
        }
        Until(() => ZGameClass.GetPlayerLevel(1) == 2);
        Tap("startButton");
        Drum();
        Assert.Equal((GUICamera.Won, true), (ZGameClass.GameState, ZGameClass.getGuiSuc(GameData.guiAttack)));

        // After the last boss the player is back at the box. From there, login and battles work as before.
        ZGameClass.level = GUICamera.LastLevel;
        ZGameClass.LoadScene(DrumBox.Fight);
        Until(() => ZGameClass.GameState == ZGameClass.Playing);
        Hud.TryWin();
        Until(() => Visible("levelObject"), 30);
        FollowFinger();                         // leads to the bows, which are new
        Play(0.3f);
        Stage.Press("Escape");
        Play(0.1f);
        Tap("newGame");
        Play(0.1f);
        Assert.NotEqual(0, ZGameClass.GetLevelUnlock(1));
        Tap("no");
        Stage.Press("Escape");
        PressStart();
        CreateRole("Drummer");
        UntilInTheWorld();
        Assert.Equal((false, 1f, ZGameClass.NoLevel, InputType.none),
            (DrumBox.IsOpen, Now.Scale, ZGameClass.GameState, GameData.inputType));
        Assert.Null(ZSound.zSound);
        Assert.Null(DrumBox.Find<ZPurchase>());
        EnterLevel(1001);
        Assert.True(FightOut());
        Assert.Empty(Errors);
    }

    private void Drum()
    {
        Until(() => DrumBox.Find<ShowMovies>() is { Node.Active: true });
        DrumBox.Find<ShowMovies>()!.MovieEnd();
        Until(() => ZGameClass.GameState == ZGameClass.Playing);
        OldPlayer.Drum(this);
    }

    private void FollowFinger()
    {
        Until(() => Visible("GUIMainUIViewArrow"));
        Play(0.3f);
        Tap(Find("GUIMainUIViewArrow").Parent!.Children[^2]);
    }

    /// <summary>Until the lesson shows this command.</summary>
    private void AwaitStep(string command) => Until(() => Visible(command), what: command);
}
