namespace Lantern.Game.Pending;

public partial class PianoInputVo { public static int keyCount { get; set; } = 1; public List<string> mAttack = [], mMove = [], mFanji = [], mDazhao = [], mJump = [], mDodge = [], mTouxi = [], mShake = []; }
