namespace Lantern.Game.Features.Campaign;

/// <summary>A leader's head on the chapter's progress. It covers the level's star until the leader is beaten.</summary>
public abstract class LevelMark : Component
{
    /// <summary>Its motions are named like the states, and those that lead to a state like that with "To" in front.</summary>
    public enum State { Unactivated, Activated, Die }

    [Bound] public Puppet animator = null!;
    [Bound] public Picture icon = null!;

    private State _curState;

    public State Shown { get; private set; }

    /// <summary>A change is being played, or waits to be.</summary>
    public bool IsChanging => Shown != _curState || (animator.Motion.StartsWith("To", StringComparison.Ordinal) && animator.Progress < 1);

    /// <summary>Another mark's change comes first.</summary>
    protected virtual bool MustWait => false;

    public void SetData(LevelData level, bool atOnce)
    {
        icon.Name = LevelTexts.FoePicture(level.levelNode!);
        SetItemState(StateOf(level), atOnce);
    }

    private void SetItemState(State state, bool atOnce)
    {
        _curState = state;
        if (atOnce || state < Shown) SetAnimatorState(state, "");
    }

    protected abstract State StateOf(LevelData level);

    protected abstract string SoundOf(State reached);

    protected override void OnShown() => animator.Play($"{Shown}");

    protected override void OnFrame() => JudgePlayAnimator();

    private void JudgePlayAnimator()
    {
        if (Shown == _curState || !LevelProgress.IsWatched || MustWait) return;
        SetAnimatorState(_curState, "To");
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, SoundOf(Shown));
    }

    private void SetAnimatorState(State state, string prefix)
    {
        (Shown, icon.Gray) = (state, state == State.Unactivated);
        animator.Play(prefix + state);
    }
}

/// <summary>The mark of a captain, who is there until beaten.</summary>
public class CaptainItem : LevelMark
{
    protected override State StateOf(LevelData level) => level.isWon ? State.Die : State.Activated;

    protected override string SoundOf(State reached) => "captain_death_01_001";
}

/// <summary>The mark of an elite, who wakes when the last of its captains has gone.</summary>
public class EliteItem : LevelMark
{
    protected override bool MustWait =>
        Node.Above<LevelProgress>()!.CaptainItems.Exists(captain => captain.Node.Active && captain.IsChanging);

    protected override State StateOf(LevelData level) => level.isWon ? State.Die
        : LevelSelectModelVo.Instance.getAliveChildrenLevel(level.chapterId, level.levelId) is [] ? State.Activated : State.Unactivated;

    protected override string SoundOf(State reached) => reached == State.Die ? "elite_death_01_001" : "elite_activated_01_001";
}
