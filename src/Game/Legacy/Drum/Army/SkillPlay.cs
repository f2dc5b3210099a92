namespace Lantern.Game.Legacy.Drum;

/// <summary>The special moves, by the numbers under which the flag keeps them.</summary>
public enum SpecialMove { Thunder, Supper, Wind }

/// <summary>
/// The army's special move. Thunder and wind reach every foe on screen, supper the whole army. It is locked on the first two
/// plays, and until it has been learnt.
/// </summary>
public class SkillPlay : FSkillBase
{
    private const int FirstLevel = 2;

    /// <summary>Fever has made it available.</summary>
    public bool _active;

    /// <summary>The sign that grows over the stage.</summary>
    [Bound] public Picture sign = null!;

    /// <summary>The one that was chosen, or the first.</summary>
    public static SpecialMove Chosen => (SpecialMove)Math.Max(0, ZGameClass.SpaceNum);

    public override bool canPlay => _active && !mIsCooling && !mIsPlay;
    public override bool isLock => ZGameClass.level < FirstLevel || ZGameClass.getSpaceKey("0") != 1;

    public override void mPlay()
    {
        if (!canPlay) return;
        _active = false;
        sign.Name = $"space{(int)Chosen}";
        (mAttack, mAttackAudio) = Chosen switch
        {
            SpecialMove.Supper => (0, "heal"),
            SpecialMove.Wind => (60, "wind"),
            _ => (100, "thunder"),
        };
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
