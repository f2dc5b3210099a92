namespace Lantern.Game.Battle.Actors;

// The flash of a hit, the red skin of break-defence and the fade.
public partial class Role
{
    private const float FlashSeconds = 0.2f, LongestFlash = 0.4f, NextFlashAfter = 0.8f;

    /// <summary>Half transparent, so that the puppet's drawing stays visible.</summary>
    private static readonly Color FlashColor = new(1, 0.45f, 0.18f, 0.45f);
    private static readonly Color RedSkin = new(1, 0.72f, 0.62f);

    /// <summary>The skin is red.</summary>
    public bool mBNeedRecoverColor { get; private set; }

    /// <summary>The permanent tint of the unit's kind; the red skin comes on top of it.</summary>
    public Color Tint
    {
        get;
        set
        {
            field = value;
            Paint();
        }
    } = Color.White;

    public float alpha
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            Paint();
        }
    } = 1;

    private float _flashBegan = float.MinValue;

    /// <summary>
    /// Turns red for a moment; a further hit prolongs it, but however fast they come, the unit's own colours return in between.
    /// </summary>
    public void hurtRed()
    {
        var since = Now.Game - _flashBegan;
        if (since is > LongestFlash - FlashSeconds and < NextFlashAfter) return;
        if (since >= NextFlashAfter) _flashBegan = Now.Game;
        animator?.Look.Flash = FlashColor;
        Cancel(recoverShader);
        Later(recoverShader, FlashSeconds);
    }

    public void recoverShader() => animator?.Look.Flash = Color.Clear;

    public void changeSkinColor(bool toStartColor)
    {
        if (mBNeedRecoverColor != toStartColor)
            return;
        mBNeedRecoverColor = !toStartColor;
        Paint();
    }

    private void Paint() => animator?.Look.Color = (mBNeedRecoverColor ? RedSkin * Tint : Tint) with { A = alpha };

    /// <summary>Shows a hit: the flash, and a flinch unless the actor is busy.</summary>
    private void ShowHit()
    {
        hurtRed();
        if (IsResting && PveType == RoleEnum.PVE_Role && mRoleState is RoleState.Idle or RoleState.AlterIdle)
            mDamage();
    }
}
