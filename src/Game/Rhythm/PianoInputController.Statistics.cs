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

    public int getGoodAttackCount() => Good(CommondActionType.Attack);
    public int getGoodMoveCount() => Good(CommondActionType.Move);
    public int getGoodDodgeCount() => Good(CommondActionType.Dodge);
    public int getGoodJumpCount() => Good(CommondActionType.Jump);
    public int getGoodPoFangCount() => Good(CommondActionType.PoFang);
    public int getGoodDefense() => Good(CommondActionType.Fanji);

    public int getPerfectAttackCount() => Perfect(CommondActionType.Attack);
    public int getPerfectMoveCount() => Perfect(CommondActionType.Move);
    public int getPerfectDodgeCount() => Perfect(CommondActionType.Dodge);
    public int getPerfectJumpCount() => Perfect(CommondActionType.Jump);
    public int getPerfectPoFangCount() => Perfect(CommondActionType.PoFang);
    public int getPerfectDefense() => Perfect(CommondActionType.Fanji);

    public OrderedDictionary<string, string> GetPianoOrderMap() => mInputDataCount.GetOrderMap();
    public void resetInputDataCount() => mInputDataCount.resetCount();

    /// <summary>Counts an ultimate as used.</summary>
    public void resetDazhaoState() => mInputDataCount.MDazhaoUseCount++;

    public void updateInputData(BattleCommondGroupResult result, CommondActionType type)
    {
        if (!mIsAutoFight) mInputDataCount.MCorrectCount++;
        mInputDataCount.Add(type, result);
    }

    private int Good(CommondActionType type) => mInputDataCount.Count(type, BattleCommondGroupResult.GOOD);
    private int Perfect(CommondActionType type) => mInputDataCount.Count(type, BattleCommondGroupResult.PERFECT);
}
