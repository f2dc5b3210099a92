namespace Lantern.Game.Story;

// What a step shows and what it stops meanwhile, and how both are undone.
public partial class BaseViewStoryObserve
{
    /// <summary>The opening conversations that the player has heard. They are not repeated when a level is tried again.</summary>
    [Lasts(One.Login)] private static readonly HashSet<int> HeardOpenings = [];

    private PlotDialogueView? _dialogue;
    private StoryDialogueBubble? _bubble;
    private ExtractOne? _card;
    private bool _holdsUnits, _hidesHud, _playsMusic;

    /// <summary>The page for which the fight waits.</summary>
    private UIBaseView? _read;

    private void FindGuideTarget()
    {
        switch (Action)
        {
            case StoryAction.Animation:
                if (!GoesAhead) HoldUnits();
                _bubble = StoryDoAnimation.DoAnimation(data);
                if (GoesAhead) _bubble?.OnTweenFinished(StoryDialogueBubble.ReadingSeconds);
                break;
            case StoryAction.CreateObject:
                StoryCreateTarget.CreateTarget(data);
                break;
            case StoryAction.Guide:
                HoldUnits();
                DispatchMethod.registerEvent(StoryEvents.UI_STORY_END_GUIDE, GuideEndToStory);
                DispatchMethod.dispatchEvent(StoryEvents.UI_STORY_START_GUIDE);
                break;
            case StoryAction.CardDraw:
                Stage.Current.KeepPicture();            // the border comes at once, the card is whole a little later
                _card = ExtractOne.Show(data.TargetId);
                if (_card != null) HoldTime(_card);
                break;
            case StoryAction.GiveBattleBack or StoryAction.GiveButtonsBack:
                DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);
                break;
            case StoryAction.Dialogue when StoryObserveUtils.KindOf(data) == StoryType.LevelStart && !HeardOpenings.Add(data.id):
                break;
            case var _ when IsConversation:
                Stage.Current.KeepPicture();            // the HUD goes at once, the conversation is whole a little later
                _dialogue = PlotDialogueView.CreatePlotDialogue(data.DialogueId, 0, 0);
                if (_dialogue == null) break;
                HoldTime(_dialogue);
                if (Action == StoryAction.QuietDialogue) _dialogue.PassesBy = true;
                else DispatchMethod.dispatchEvent(StoryEvents.CC_Hero_Daze_Pause, data.PauseState);
                break;
        }
        _playsMusic = BaseViewGuideObserve.IsSet(data.Bgm);
        if (!_playsMusic) return;
        KesuSound.getInstance?.setBGMVolume(0);
        GameMusicSpace.Static_PlayAudioByName(data.Bgm, MusicSpaceType.plotBGMClip, isLoop: true);
    }

    private void GiveBack()
    {
        if (_dialogue.Alive()) _dialogue.Node.Destroy();
        if (_card.Alive()) _card.Node.Destroy();
        if (_bubble.Alive() && !GoesAhead) _bubble.OnTweenFinished(0);
        if (_playsMusic)
        {
            _playsMusic = false;
            GameMusicSpace.Static_StopAudioByType(MusicSpaceType.plotBGMClip);
            KesuSound.getInstance?.RestoreVolume();
        }
        if (_hidesHud) ShowHud(true);
        if (_read != null)
        {
            DispatchMethod.dispatchEvent(StoryEvents.SHOW_CONTRROL_BTN);
            FightTime.Release(_read);
            _read = null;
        }
        if (!_holdsUnits) return;
        _holdsUnits = false;
        GameData.pianoController?.resumeInputController();
        StoryVo.Instance.StartMonsterAllBehavior(data.startTreeTime);
    }

    private void HoldUnits()
    {
        _holdsUnits = true;
        StoryVo.Instance.StopMonsterBehaviorNotWeather();
        GameData.pianoController?.pauseInputController();
        if (Action != StoryAction.Guide) ShowHud(false);
    }

    // Time and music stop together, so the beat goes on where it was. After the victory neither matters any more.
    private void HoldTime(UIBaseView page)
    {
        DispatchMethod.dispatchEvent(StoryEvents.HIDE_CONTRROL_BTN);
        if (!StoryVo.Instance.IsAfterVictory) Interruption.Begin(_read = page);
        ShowHud(false);
    }

    private void ShowHud(bool shown)
    {
        _hidesHud = !shown;
        var staysHidden = shown && StoryVo.Instance.IsAfterVictory;         // the result comes next
        if (!staysHidden) DispatchMethod.dispatchEvent(shown ? BattleUiEvents.UI_SHOW_BATTLEUIVIEW : BattleUiEvents.UI_HIDE_BATTLEUIVIEW);
        DispatchMethod.dispatchEvent(shown ? StoryEvents.STORY_MODEL_REMOVE : StoryEvents.STORY_MODEL_ADD, data.id);
        if (staysHidden) DispatchMethod.dispatchEvent(StoryEvents.HIDE_CONTRROL_BTN);
    }
}
