namespace Lantern.Game.Features.Campaign;

/// <summary>A captain is there (Live), is beaten (Die), or is just being beaten (Hack). The mark's motions have these names.</summary>
public enum CaptainState { None = -1, Default, Live, Die, Hack }

/// <summary>The mark of a captain. When its defeat has been played, its elite may wake.</summary>
public class CaptainItem : LevelMark
{
    [Bound] public Puppet ani_Captain = null!;
    [Bound] public Picture m_Icon = null!;

    /// <summary>The state that is wanted, and the one that is shown.</summary>
    public CaptainState _curState = CaptainState.None, _beforeState = CaptainState.None;

    private bool playDie;

    public override void SetData(LevelData level, bool atOnce)
    {
        m_Icon.Name = LevelTexts.CreatHeadIcon(level.levelNode!);
        SetItemState(level.isWon ? CaptainState.Die : CaptainState.Live, atOnce);
    }

    public void SetItemState(CaptainState state, bool atOnce)
    {
        if (state == _curState && !atOnce) return;
        _curState = state;
        playDie = state == CaptainState.Die && _beforeState == CaptainState.Live && !atOnce;
        if (!playDie) SetAnimatorState(state);
    }

    protected override void OnShown() => ani_Captain.Play($"{_beforeState}");

    protected override void OnFrame()
    {
        if (!playDie || !LevelProgress.IsWatched) return;
        if (_beforeState != CaptainState.Hack)
        {
            SetAnimatorState(CaptainState.Hack);
        }
        else if (ani_Captain.Progress >= 1)
        {
            playDie = false;
            SetAnimatorState(CaptainState.Die);
            DispatchMethod.dispatchEvent(CampaignEvents.CC_JudgeEliteActive);
        }
    }

    private void SetAnimatorState(CaptainState state)
    {
        if (state == CaptainState.Hack) AudioManager.Instance.PlaySound(AudioType.Sound_UI, "captain_death_01_001");
        ani_Captain.Play($"{_beforeState = state}");
    }
}
