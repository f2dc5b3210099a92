namespace Lantern.Game.Story;

/// <summary>
/// The opening of the game: the story, and then the letter. After it one key gives one command, and the second system guide begins.
/// </summary>
public class FirstGuideObserve : BaseViewGuideObserve
{
    private const int CityGuide = 2;

    private bool _hasLetter;

    public override void DoGuide()
    {
        Listen(StoryEvents.UI_BEGINNING_PICTURES_END, OnPicturesEnd);
        PreFindGuideTarget();
        ShowVideo(() => HeiMu.Open(() => UIManager.Instance.OpenPanel(StartAnimation.startAnimation)));
    }

    public override void EndGuide(bool playNext) => Finish(playNext);

    // The story and the letter end with the same event.
    private void OnPicturesEnd(object? _)
    {
        if (!_hasLetter)
        {
            _hasLetter = true;
            UIManager.Instance.OpenPanel(FirstEnvelopPanel.Template);
            return;
        }
        PVEManager.Instance.newMode = true;
        PianoInputVo.keyCount = 1;
        GameMusicSpace.Static_IsPlayNewSound = true;

        var main = GuideVo.Instance(0);
        (main.curSystemGuideId, main.curSubIndex) = (CityGuide, 0);
        main.KeepToServer(false);
        main.FirstGuideComplete(true);
    }
}
