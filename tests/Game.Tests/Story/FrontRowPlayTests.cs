namespace Lantern.Game.Tests;

/// <summary>The way from the last fight of a land to the theatre's front row.</summary>
public class FrontRowPlayTests : BattlePlayThrough
{
    [Fact]
    public void AfterTheLandsBookItsCaptainTakesASeatOnce()
    {
        GrownRoleInTheWorld(20, wonThrough: 1007);
        OpenLevel(1008);
        EnterLevel(1008);
        DecideForUs();
        for (var taps = 0; !Visible("guest1") && taps < 120; taps++)
        {
            Stage.Press("Return");
            Play(1);
        }
        Play(3);
        Assert.True(Visible("guest1") && !Visible("guest2"));
        Play(8);
        Stage.Press("Return");
        Until(() => !Visible("guest1"));
        UntilInTheCity();
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhenTheStoryIsOverThePlayerIsAskedForAReview()
    {
        GrownRoleInTheWorld(60, wonThrough: 8007);
        OpenLevel(8008);
        EnterLevel(8008);
        PVEObjectsManager.Instance.FightVictory(PveWinType.KillBoss);
        for (var taps = 0; !Visible("m_content") && taps < 150; taps++)
        {
            Stage.Press("Return");
            Play(1);
        }
        var page = Assert.IsType<GoTapTap>(UIManager.Instance.GetPanel(GoTapTap.ITEM_PATH));
        Shoot("review", after: 1);

        // Only the page's own tune plays, and it repeats.
        Play(60);
        Assert.True(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.GoTapTap));
        Assert.Equal((false, 0), (KesuSound.getInstance!.isPlayingBGM(), AudioManager.Instance.MusicShare));
        Stage.Press("Return");
        Until(() => !page.Alive() && Visible("btnContinue"));
        Stage.Press("Return");
        UntilInTheCity();
        Until(() => AudioManager.Instance.MusicShare > 0);
        Assert.False(GameMusicSpace.Static_isPlayAudio(MusicSpaceType.GoTapTap));
        Assert.Empty(Errors);
    }
}
