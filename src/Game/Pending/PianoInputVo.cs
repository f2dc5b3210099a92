namespace Lantern.Game.Pending;

public partial class PianoInputVo { public List<string> mAttack = [], mMove = [], mFanji = [], mDazhao = [], mJump = [], mDodge = [], mTouxi = [], mShake = []; }
