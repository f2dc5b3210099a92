namespace Lantern.Game.Rhythm;

// Combo, fever and the ultimate's gauge.
public partial class PianoInputController
{
    /// <summary>The number of commands after which the fever's music starts again.</summary>
    public const int maxScaleNum = 6;

    private const float ComboSeconds = 4.5f, FullEnergy = 1000;
    private const int LowestReducedCombo = 3;

    /// <summary>Says in "CS_CalcuEnergy" that a command of so many game seconds fills the gauge.</summary>
    public const int Drummed = 3;

    /// <summary>Perfect and good commands in a row.</summary>
    public int _inputCorrectNum;

    /// <summary>
    /// How many commands fewer this combo needs for its fever: in a faster level each counts for more of the fight. A change of speed
    /// changes only the next combo, as it must not end a fever.
    /// </summary>
    private int _spared;

    /// <summary>The army has grown for the fever.</summary>
    public bool isFeverModelScale;

    public bool isFever => _inputCorrectNum >= FeverFrom;
    public bool iscombo => _inputCorrectNum > 1;

    /// <summary>The ultimate's gauge, from 0 to 1.</summary>
    public static float _dazhaoValeu => Math.Clamp(RoleManager.Instance.GetAttrValue(GaugeName) / FullEnergy, 0, 1);

    public static bool _IsdazhaoEnable => _dazhaoValeu == 1;

    // Nobody is expected to drum now.
    private bool IsExcused => mBGameOver || IsTaught || Prompter.AsksForRest;

    private static string GaugeName => GameData.CurrentScene == FightType.PVE ? "PLAYER_PVE_ENERGY" : "PLAYER_PVP_ENERGY";
    private int FeverFrom => GameConfigSpace.Static_EnterFeverComboTimer - _spared;

    // During a lesson on a command, the beat waits for the player, and so does the combo.
    private static bool IsTaught => UIManager.Instance.GetView(UIBaseType.KeyInputGuideView) is OrderTeachView;

    /// <summary>
    /// Breaks the combo. In the one-button layout, in a lesson, while a rest is asked for and after the verdict, only a forced break does.
    /// </summary>
    public void resetComboCount(bool forced, bool hideLianji, bool playFailSound, bool abortLianji)
    {
        mInputDataCount.mComboCount = Math.Max(mInputDataCount.mComboCount, _inputCorrectNum);
        if (_isFlushMode || (!forced && (PianoInputVo.OneButton || IsExcused))) return;
        if (isFever)
        {
            DispatchMethod.dispatchEvent(RhythmEvents.EXIT_FEVER_ACTION_SOUND, _currentActionType);
            if (!mBGameOver) Raise(BattleUiEvents.BATTLE_COMMOND_FIRST_CORRECT_INPUT);
            SetFeverState(false);
            if (playFailSound && !mBDaZhaoInputState) Raise(RhythmEvents.FAIL_COMMON_SOUND);
        }
        if (hideLianji) DispatchMethod.dispatchEvent(RhythmEvents.LIANJI_HIDE, _inputCorrectNum);
        _inputCorrectNum = 0;
        if (abortLianji) PVEObjectsManager.Instance.IsCombo = false;
        VictoryModuleVo.Instance.Cheak005();
    }

    /// <summary>The combo has run out.</summary>
    public void disConnectLianji(object? _)
    {
        StopTimer(ComboTimer);
        resetComboCount(forced: false, hideLianji: true, playFailSound: false, abortLianji: true);
        if (_inputCorrectNum == 0) mInputDataCount.LapsedComboCount++;
        KeepTheCombo();
    }

    // After a rest that was asked for, the player first has to come in again. On one key the time runs on for whoever changes to two drums.
    private void KeepTheCombo()
    {
        if (_inputCorrectNum > 0 && !mBGameOver && !_isFlushMode) StartTimer(ComboTimer, IsExcused ? 2 * ComboSeconds : ComboSeconds);
    }

    /// <summary>A blow has thrown the army off the beat: its combo is over, and so is its fever.</summary>
    public void FallOffTheBeat()
    {
        if (_inputCorrectNum == 0 || mBGameOver || IsTaught) return;
        StopTimer(ComboTimer);
        resetComboCount(forced: true, hideLianji: true, playFailSound: true, abortLianji: true);
    }

    /// <summary>Lowers the combo, but never out of the fever.</summary>
    public void reduceCombo(int times)
    {
        _inputCorrectNum = Math.Max(_inputCorrectNum - times, LowestReducedCombo);
        mInputDataCount.mComboCount = Math.Max(mInputDataCount.mComboCount - times, _inputCorrectNum);
        lianjiState(_inputCorrectNum);
    }

    public void lianjiState(int correctNum) => DispatchMethod.dispatchEvent(RhythmEvents.BATTLE_LIANJI_STATE, correctNum);

    /// <summary>Lets the army, but for the player's own unit, grow or shrink back.</summary>
    public void SetFeverState(bool isfever)
    {
        var sides = RoleProbe.Instance;
        if (isFeverModelScale == isfever || sides.mGetTeams(sides.team1Code) is not { Count: >= 2 } team) return;
        foreach (var member in team.FindAll(member => member.Alive() && member.mEntity?.isMyRole != true))
        {
            if (!sides.IsAgainstPerson)
            {
                member.FollowFever(isfever);
                continue;
            }
            // A unit that came back to the stage during the fever was not enlarged, so it is not shrunk.
            var grown = Math.Abs(member.modelScale.X / member.initScale.X) / member.scaleByEffects;
            if (!isfever && grown < MathF.Sqrt(GameData.feverScale)) continue;
            var factor = isfever ? GameData.feverScale : 1 / GameData.feverScale;
            DispatchMethod.dispatchEvent(RhythmEvents.CS_IsFever, new MyEventParam([member.Vo.id, factor, isfever]), remote: true);
        }
        isFeverModelScale = isfever;
    }

    /// <summary>The army's answer to a command, and the fever's music.</summary>
    public void actionSoundPlay(CommondActionType actionType)
    {
        var begins = _inputCorrectNum == FeverFrom;
        if (begins) mInputDataCount.MFeverCount++;
        if (begins || (isFever && _inputCorrectNum % maxScaleNum == 0))
            DispatchMethod.dispatchEvent(RhythmEvents.FEVER_BACKGROUD_SOUND, actionType);
        if (begins) DispatchMethod.dispatchEvent(RhythmEvents.ENTER_FEVER_ACTION_SOUND, actionType);
        DispatchMethod.dispatchEvent(isFever ? RhythmEvents.FEVER_ACTION_SOUND : RhythmEvents.NORMAL_ACTION_SOUND, actionType);
    }

    private void CountForCombo(BattleCommondGroupResult result)
    {
        if (_inputCorrectNum == 0) _spared = (int)FightTime.Speed > 1 && !Combat.IsRelayed ? 1 : 0;
        if (result is BattleCommondGroupResult.PERFECT or BattleCommondGroupResult.GOOD) lianjiState(++_inputCorrectNum);
        else if (_inputCorrectNum > 0) resetComboCount(forced: true, hideLianji: true, playFailSound: false, abortLianji: true);
        StopTimer(ComboTimer);
        if (_inputCorrectNum > 0 && !_isFlushMode) StartTimer(ComboTimer, ComboSeconds);
        if (!isFever) return;
        SetFeverState(true);
        FillTheGauge();
    }

    // In a level, the commands of a fever fill the gauge. A fight that the server decides counts them there.
    private static void FillTheGauge()
    {
        if (GameData.fightType == FightType.PVE && Engaged && BattleUISkillCombo.KnowsUltimate && !_IsdazhaoEnable)
            RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, 0, Drummed, TwoDrums.Bar);
    }
}
