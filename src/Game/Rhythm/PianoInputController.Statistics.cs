namespace Lantern.Game.Rhythm;

// What stars, results and reports read of the player's drumming.
public partial class PianoInputController
{
    public readonly InputDataCount mInputDataCount = new();

    /// <summary>The longest combo of the battle, the running one included.</summary>
    public int getComboCount() => Math.Max(mInputDataCount.MComboCount, _inputCorrectNum);

    public int getRealTimeComboCount() => _inputCorrectNum;
    public int getDaZhaoUseCount() => mInputDataCount.MDazhaoUseCount;
    public int getPerfectCount() => mInputDataCount.MPerfectCount;

    public int getGoodAttackCount() => mInputDataCount.MGoodAttackCount;
    public int getGoodMoveCount() => mInputDataCount.MGoodMoveCount;
    public int getGoodDodgeCount() => mInputDataCount.MGoodDodgeCount;
    public int getGoodJumpCount() => mInputDataCount.MGoodJumpCount;
    public int getGoodPoFangCount() => mInputDataCount.MGoodPofangCount;
    public int getGoodDefense() => mInputDataCount.MGoodDefenseCount;

    public int getPerfectAttackCount() => mInputDataCount.MPerfectAttackCount;
    public int getPerfectMoveCount() => mInputDataCount.MPerfectMoveCount;
    public int getPerfectDodgeCount() => mInputDataCount.MPerfectDodgeCount;
    public int getPerfectJumpCount() => mInputDataCount.MPerfectJumpCount;
    public int getPerfectPoFangCount() => mInputDataCount.MPerfectPofangCount;
    public int getPerfectDefense() => mInputDataCount.MPerfectDefenseCount;

    public OrderedDictionary<string, string> GetPianoOrderMap() => mInputDataCount.GetOrderMap();
    public void resetInputDataCount() => mInputDataCount.resetCount();

    /// <summary>Counts an ultimate as used.</summary>
    public void resetDazhaoState() => mInputDataCount.MDazhaoUseCount++;

    public void updateInputData(BattleCommondGroupResult result, CommondActionType type)
    {
        if (!mIsAutoFight) mInputDataCount.MCorrectCount++;
        mInputDataCount.Add(type, result);
    }
}
