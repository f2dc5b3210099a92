namespace Lantern.Game.Legacy.Drum;

/// <summary>The army's special move: it hits everybody on screen. It sleeps on the first two plays, and until it has been learnt.</summary>
public class SkillPlay : FSkillBase
{
    private const int FirstLevel = 2;

    /// <summary>Fever has woken it.</summary>
    public bool _active;

    public override bool canPlay => _active && !mIsCooling && !mIsPlay;
    public override bool isLock => ZGameClass.level < FirstLevel || ZGameClass.getSpaceKey("0") != 1;

    public override void mPlay()
    {
        if (!canPlay) return;
        _active = false;
        base.mPlay();
        mTarget?.Shown = false;
        mTarget?.Shown = true;
    }

    public override void mStop()
    {
        base.mStop();
        mTarget?.Shown = false;
        DispatchMethod.dispatchEvent(SkillPlayManager.SKILL_OVER);
    }

    protected override void playSound(string name) => ZSound.Effect(name);
}
