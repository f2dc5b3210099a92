namespace Lantern.Game.Features.Campaign;

/// <summary>An elite sleeps, is awake, is beaten, is waking up, or is just being beaten. The mark's motions have these names.</summary>
public enum EliteState { None = -1, Unactivated, Activated, Die, Activating, Dissolve }

/// <summary>The mark of an elite, which wakes when the last of its captains is beaten.</summary>
public class EliteItem : LevelMark
{
    private const float LongestWait = 5, DeathSoundAt = 0.3f, WakingSoundAt = 0.7f;

    [Bound] public Puppet ani_Elite = null!;
    [Bound] public Picture m_EliteIcon = null!;
    public LevelData eliteData = null!;

    /// <summary>The state that is wanted, and the one that is shown.</summary>
    public EliteState _curState = EliteState.None, _beforeState = EliteState.None;

    /// <summary>The defeat of the last captain has been played, so the elite may wake.</summary>
    private bool isCaptainPlayEnd;

    private bool playAudio;
    private float errorTime;

    public override void SetData(LevelData level, bool atOnce)
    {
        eliteData = level;
        SetEliteUI();
        SetItemState(atOnce);
    }

    protected override void RegistEvent() =>
        Listen(CampaignEvents.CC_JudgeEliteActive, _ => isCaptainPlayEnd = _curState == EliteState.Activating);

    protected override void OnShown() => ani_Elite.Play($"{_beforeState}");

    protected override void OnFrame()
    {
        if (LevelProgress.IsWatched) JudgePlayAnimator();
    }

    private void JudgePlayAnimator()
    {
        if (_curState == EliteState.Dissolve && PlayEliteAnimator(DeathSoundAt, "elite_death_01_001")) Show(EliteState.Die);
        if (_curState != EliteState.Activating) return;
        if (!isCaptainPlayEnd && (errorTime += Now.RealStep) < LongestWait) return;
        if (PlayEliteAnimator(WakingSoundAt, "elite_activated_01_001")) Show(EliteState.Activated);
    }

    private void SetEliteUI() => m_EliteIcon.Name = LevelTexts.CreatHeadIcon(eliteData.levelNode!);

    private void SetItemState(bool atOnce)
    {
        var state = eliteData.isWon ? EliteState.Die
            : LevelSelectModelVo.Instance.getAliveChildrenLevel(eliteData.chapterId, eliteData.levelId) is []
                ? EliteState.Activated : EliteState.Unactivated;
        if (atOnce || (_beforeState <= EliteState.Die && state < _beforeState)) Show(state);
        else if (_curState == EliteState.Dissolve || state == _beforeState || (_curState == EliteState.Activating && !eliteData.isWon))
            return;
        else (_curState, playAudio, errorTime) = (state == EliteState.Die ? EliteState.Dissolve : EliteState.Activating, true, 0);
    }

    /// <summary>Plays the wanted change with its sound; true when it has been played to its end.</summary>
    private bool PlayEliteAnimator(float soundAt, string sound)
    {
        if (_beforeState != _curState) ani_Elite.Play($"{_beforeState = _curState}");
        m_EliteIcon.Gray = false;
        if (playAudio && ani_Elite.Progress >= soundAt)
        {
            playAudio = false;
            AudioManager.Instance.PlaySound(AudioType.Sound_UI, sound);
        }
        return ani_Elite.Progress >= 1;
    }

    private void Show(EliteState state)
    {
        (_curState, _beforeState, isCaptainPlayEnd, m_EliteIcon.Gray) = (state, state, false, state == EliteState.Unactivated);
        ani_Elite.Play($"{state}");
    }
}
