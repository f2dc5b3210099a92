namespace Lantern.Game.Rhythm;

// What stars, results and reports read of the player's drumming.
public partial class PianoInputController
{
    public readonly InputDataCount mInputDataCount = new();

    /// <summary>The longest combo of the battle, the running one included.</summary>
    public int getComboCount() => Math.Max(mInputDataCount.mComboCount, _inputCorrectNum);

    public int getRealTimeComboCount() => _inputCorrectNum;
    public int getDaZhaoUseCount() => mInputDataCount.mDazhaoUseCount;
    public int getPerfectCount() => mInputDataCount.mPerfectCount;

    public int getGoodAttackCount() => mInputDataCount.mGoodAttackCount;
    public int getGoodMoveCount() => mInputDataCount.mGoodMoveCount;
    public int getGoodDodgeCount() => mInputDataCount.mGoodDodgeCount;
    public int getGoodJumpCount() => mInputDataCount.mGoodJumpCount;
    public int getGoodPoFangCount() => mInputDataCount.mGoodPofangCount;
    public int getGoodDefense() => mInputDataCount.mGoodDefenseCount;

    public int getPerfectAttackCount() => mInputDataCount.mPerfectAttackCount;
    public int getPerfectMoveCount() => mInputDataCount.mPerfectMoveCount;
    public int getPerfectDodgeCount() => mInputDataCount.mPerfectDodgeCount;
    public int getPerfectJumpCount() => mInputDataCount.mPerfectJumpCount;
    public int getPerfectPoFangCount() => mInputDataCount.mPerfectPofangCount;
    public int getPerfectDefense() => mInputDataCount.mPerfectDefenseCount;

    public OrderedDictionary<string, string> GetPianoOrderMap() => mInputDataCount.GetOrderMap();
    public void resetInputDataCount() => mInputDataCount.resetCount();

    /// <summary>Counts an ultimate as used.</summary>
    public void resetDazhaoState() => mInputDataCount.mDazhaoUseCount++;

    public void updateInputData(BattleCommondGroupResult result, CommondActionType type)
    {
        if (!mIsAutoFight) mInputDataCount.MCorrectCount++;
        mInputDataCount.Add(type, result);
    }
}
