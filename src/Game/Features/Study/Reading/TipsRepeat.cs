/*
 * Runs one sentence of reading practice. Init sets the sentence, OnClickRecordButton starts the
 * evaluation, and the answer comes back to evaluator through the StartEvaluator event. The score
 * picks AnswerRight or AnswerWrong, timed sequences that lock the buttons through Judge and unlock
 * them again. A pass, or a skip confirmed by CC_RecordSkipSuccess, closes the prompt and
 * dispatches CC_RecordPass with the sentence's id.
 */
namespace Lantern.Game.Features.Study;

/// <summary>A sentence of the companion's dialogue that must be read aloud; after three failures it can be skipped for coins.</summary>
public class TipsRepeat : Component
{
    public const string tipsRepeat = "TipsRepeat@0";
    private const int FailuresBeforeSkip = 3;

    [Bound] public Label sentenceLabel = null!, skipPrice = null!;
    [Bound] public Node playButton_NoRecord = null!, playButtonRight = null!, playButtonWrong = null!;
    [Bound] public Node recordButton = null!, rightImage = null!, repeatPanel = null!, skipButton = null!;
    [Bound] public ListenButton listen = null!;
    [Bound] public Picture recordProgress = null!, rightProgress = null!, wrongProgress = null!;

    public ChatDazeInfo m_ChatDazeInfo = null!;
    public bool isLockAllRecordButton, isProgressBarRun;
    public float progress, progressSpeed = 0.5f;
    public int wrongCount;

    public void Init(ChatDazeInfo info) =>
        (m_ChatDazeInfo, sentenceLabel.Text, listen.Line, wrongCount) = (info, ChatDazeInfo.Shown(info.Text), $"{info.Id}", 0);

    [Op]
    public void OnClickPlayAudio_Teach()
    {
        if (isLockAllRecordButton) return;
        KesuSound.getInstance?.pauseBgMusic(1);
        GameMusicSpace.Static_PlayAudioByName($"{m_ChatDazeInfo.Id}", MusicSpaceType.chatDazeRepeatClip);
        Later(ResumeMusic, 2);
    }

    [Op]
    public void OnClickRecordButton()
    {
        if (isLockAllRecordButton) return;
        ShowBar(recordProgress);
        SDKManager.EvaluationEnglishSentence(m_ChatDazeInfo.Text, recordButton, Speech.PassScore);
        isProgressBarRun = true;
    }

    [Op] public void OnClickSkipButton() => DialoguePayments.Ask(DeductGoldType.SkipRepeat, m_ChatDazeInfo.Id);

    /// <summary>A sentence that has been read rightly counts, even if the player closes the page first.</summary>
    [Op]
    public void OnClickCancelButton()
    {
        if (isLockAllRecordButton) return;
        if (rightImage.Shown) Pass();
        else Close();
    }

    public void evaluator(object? answer)
    {
        // Without a score the attempt does not count as a failure, and nothing is locked. Scores
        // are floored before the test: 59.9 becomes 59 and fails, 60 passes.
        if (Speech.ScoreOf(answer) is not { } score) return;
        MyDebug.Log($"score {score}");
        Run(score >= Speech.PassScore ? AnswerRight() : AnswerWrong());
    }

    public void OnSkipRepeat(object? id)
    {
        if (m_ChatDazeInfo.Id.Equals(id)) Pass();
        else MyDebug.Log("传递的ChatDazeInfo不对");
    }

    protected override void OnShown()
    {
        DispatchMethod.registerEvent(SdkEvents.StartEvaluator, evaluator);
        DispatchMethod.registerEvent(StudyCommand.CC_RecordSkipSuccess, OnSkipRepeat);
    }

    protected override void OnHidden()
    {
        DispatchMethod.removeEvent(SdkEvents.StartEvaluator, evaluator);
        DispatchMethod.removeEvent(StudyCommand.CC_RecordSkipSuccess, OnSkipRepeat);
        TipsModule.isLockPanel = false;
        SDKManager.StopEvaluator();
        // Closing within the two seconds that OnClickPlayAudio_Teach pauses the music must not
        // leave it paused.
        ResumeMusic();
    }

    protected override void OnFrame()
    {
        if (!isProgressBarRun) return;
        // At a speed of 0.5 the bar goes from 0 to 1 once the GameStep values add up to 2.
        // Math.Min stops it at exactly 1, which ends the run.
        recordProgress.Amount = progress = Math.Min(1, progress + progressSpeed * Now.GameStep);
        isProgressBarRun = progress < 1;
    }

    private IEnumerator<Rest> AnswerRight()
    {
        Judge(playButtonRight, rightProgress);
        yield return Rest.Seconds(0.8f);
        rightImage.Shown = true;
        yield return Rest.Seconds(0.8f);
        // From here, 1.6 seconds in, a cancel click works again. As rightImage is shown by now, it
        // passes at once instead of waiting out the last half second.
        isLockAllRecordButton = false;
        yield return Rest.Seconds(0.5f);
        Pass();
    }

    private IEnumerator<Rest> AnswerWrong()
    {
        Judge(playButtonWrong, wrongProgress);
        repeatPanel.Shake(new Vector3(12, 0, 0), 0.6f);
        // Counted from 0, the third failure makes 3 and offers the skip; the sentence can still be
        // recorded after that.
        if (++wrongCount >= FailuresBeforeSkip)
        {
            skipPrice.Text = $"× {DialoguePayments.Price}";
            skipButton.Shown = true;
        }
        yield return Rest.Seconds(0.6f);
        isLockAllRecordButton = false;
    }

    /// <summary>
    /// Sets the lock and leaves it set. The caller must clear it after its pause, or the prompt
    /// goes on ignoring play, record and cancel clicks.
    /// </summary>
    private void Judge(Node look, Picture bar)
    {
        foreach (var button in (Node[])[playButton_NoRecord, playButtonRight, playButtonWrong]) button.Shown = button == look;
        isLockAllRecordButton = true;
        ShowBar(bar);
    }

    private void ShowBar(Picture shown)
    {
        foreach (var bar in (Picture[])[recordProgress, rightProgress, wrongProgress]) bar.Node.Shown = bar == shown;
    }

    private void Pass()
    {
        Close();
        DispatchMethod.dispatchEvent(StudyCommand.CC_RecordPass, m_ChatDazeInfo.Id);
    }

    private void Close() => Node.Get<DisappearTips>()!.CloseTips();

    private static void ResumeMusic() => KesuSound.getInstance?.resumeBgMusic(1);
}
