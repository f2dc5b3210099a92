/*
 * Holds the state of rhythm input: its mode, results waiting in a queue, and tallies of perfect
 * and good hits. The fields keep what callers write, while the tally methods return zero
 * regardless of them.
 */
namespace Lantern.Game.Pending;

public partial class PianoInputController : Component
{
    public InputType inputType;
    public PianoInputVo? mVo;
    public Node? shakeObj;
    /// <summary>
    /// Starts empty, so check Count or use TryDequeue; a plain Dequeue on an empty queue throws.
    /// </summary>
    public Queue<int> mBattleCommondGroupResult = [];
    public bool mBDaZhaoInputState, mIsAutoFight, isFever;
    public float _faulttolerant, _intervalTime = 0.5f;
    public int mDaZhaoInputNum, inputCorrectNum, maxScaleNum;
    /// <summary>
    /// Like the tallies below, zero at each call, so a hit rate computed from them must guard
    /// against dividing by zero.
    /// </summary>
    public int getDaZhaoUseCount() => 0;
    public int getComboCount() => 0;
    public int getPerfectCount() => 0;
    public int getPerfectAttackCount() => 0;
    public int getGoodAttackCount() => 0;
    public int getPerfectMoveCount() => 0;
    public int getGoodMoveCount() => 0;
    public int getPerfectDodgeCount() => 0;
    public int getGoodDodgeCount() => 0;
    public int getPerfectJumpCount() => 0;
    public int getGoodJumpCount() => 0;
    public int getPerfectPoFangCount() => 0;
    public int getGoodPoFangCount() => 0;
    public int getPerfectDefense() => 0;
    public int getGoodDefense() => 0;
}
