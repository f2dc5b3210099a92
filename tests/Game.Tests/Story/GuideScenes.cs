namespace Lantern.Game.Tests;

public class FirstEnvelopeScene : TestScene
{
    protected override void Open() => Show(FirstEnvelopPanel.Template);

    [Fact]
    public void ConfirmingTwiceEndsTheOpeningOnce()
    {
        var heard = TestWorld.Listen(StoryEvents.UI_BEGINNING_PICTURES_END);
        Play(0.5f);
        foreach (var pause in (float[])[1, 0.05f, 1])
        {
            Stage.Press("Return");
            Play(pause);
        }
        Assert.Single(heard);
        Assert.Null(UIManager.Instance.GetPanel(FirstEnvelopPanel.Template));
    }
}

public class LetterScene : TestScene
{
    protected override void Open() => Show(FirstEnvelopPanel.Template).Get<FirstEnvelopPanel>()!.OnClickOpenLetter();
}

public class NoviceTipsScene : TestScene
{
    protected override void Open() => Show(NoviceTips.Template);

    [Theory]
    [InlineData("xinshou2Tf", true, 2, true)]
    [InlineData("xinshou3Tf", true, 4, true)]
    [InlineData("gaoshouTf", false, 4, false)]
    public void ACardSetsLayoutTapsAndSounds(string card, bool pads, int taps, bool newSounds)
    {
        Play(0.5f);
        Tap(card);
        Assert.Equal((pads, taps, newSounds), (PianoInputVo.OneButton, PianoInputVo.keyCount, GameMusicSpace.Static_IsPlayNewSound));
    }
}
