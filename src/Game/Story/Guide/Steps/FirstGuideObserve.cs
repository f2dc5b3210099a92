namespace Lantern.Game.Story;

/// <summary>
/// The opening of the game: the story, and then the letter. After it one key gives one command, and the second system guide begins.
/// </summary>
public class FirstGuideObserve : BaseViewGuideObserve
{
    private const int CityGuide = 2;

    private bool _hasBegun, _hasLetter;

    // The story follows the loading page at once, so that the city is first seen with the letter.
    public override void StartGuide()
    {
        Listen(AppEvents.Loading_Play_End, _ =>
        {
            if (!_hasBegun && !PreEnterFrames()) DoGuide();
        });
        base.StartGuide();
    }

    public override void DoGuide()
    {
        if (_hasBegun) return;
        _hasBegun = true;
        Pause();
        Listen(StoryEvents.UI_BEGINNING_PICTURES_END, OnPicturesEnd);
        PreFindGuideTarget();
        Stage.Current.KeepPicture();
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
