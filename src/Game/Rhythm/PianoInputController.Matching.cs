namespace Lantern.Game.Rhythm;

// From taps to a judged command.
public partial class PianoInputController
{
    /// <summary>A tap this many seconds beside its beat is only good, or only normal.</summary>
    public const float goodLimit = 0.15f, normalLimit = 0.25f;

    /// <summary>An army that has dodged in a relayed fight cannot do so again for so many seconds; the server decides it.</summary>
    private const float DodgeRest = 5;

    private const string SunGoddess = "Goddess@03(Clone)", SunGoddessEvent = "太阳女神";

    /// <summary>The judgements of the commands that the army has yet to play.</summary>
    public readonly Queue<int> mBattleCommondGroupResult = new();

    public CommondActionType _currentActionType = CommondActionType.None;

    /// <summary>The latest command, how often in a row it came, and when. A foe's request for a command clears the first two.</summary>
    public CommondActionType theSameAction = CommondActionType.None;
    public int theSameActionTimer;
    public float theSameActionTime;

    /// <summary>When the latest Dodge came for which a relayed army had the breath.</summary>
    public float DodgedAt { get; private set; }

    /// <summary>How many times in a row <see cref="Latest"/> came.</summary>
    private int _alike;

    /// <summary>For how many more commands the army strikes on by itself in a faster level.</summary>
    private int _strikesOnFor;

    private enum Match { None, Begun, Whole }

    /// <summary>The latest command. Unlike <see cref="theSameAction"/>, it is kept when a foe asks for a command.</summary>
    public CommondActionType Latest { get; private set; }

    private static bool Engaged => RoleProbe.Instance._isAlterIdle;
    private static int TapsPerCommand => PianoInputVo.OneButton ? PianoInputVo.keyCount : PianoInputVo.DrumTaps;
    private PianoInputVo Table => mVo ??= new PianoInputVo();

    /// <summary>Runs after each accepted tap.</summary>
    public virtual void watchFightEvent()
    {
        var window = TapsPerCommand;
        KeepLast(window);
        var matched = _commondCheck(string.Concat(_KeyValueStrList), out var type);
        var judged = _keyTimeList.Count > 0 ? _keyTimeList[^1] : (float?)null;
        if (!matched && _keyTimeList.Count >= window)
        {
            // The first tap may have been a false start: the others can still begin a command.
            KeepLast(window - 1);
            matched = _KeyValueStrList.Count > 0 && _commondCheck(string.Concat(_KeyValueStrList), out type);
        }
        if (judged is { } deviation) BattleCommondSingleEvaluate(deviation);
        playButtonAction();

        if (matched && _keyTimeList.Count >= window)
        {
            Complete(type);
            return;
        }
        if (_KeyValueStrList.Count == 0) _lastInputLoop = 0;
        else StartTimer(EntryTimer, _intervalTime + _faulttolerant - _lateBy);
        if (!matched && PianoInputVo.OneButton) shakeObj = null;
        DispatchMethod.dispatchEvent(RhythmEvents.UI_UPDATE_PIANO_LIST, _KeyValueStrList);
    }

    /// <summary>
    /// Whether the entered text is, or begins, a command that the level allows. A whole one is ordered at once, for the next beat.
    /// </summary>
    public bool _commondCheck(string strs, out CommondActionType commondType)
    {
        commondType = CommondActionType.None;
        if (_KeyValueStrList.Count == PianoInputVo.DrumTaps && !PianoInputVo.OneButton && !PianoInputUI.Instance.GetOrder(strs))
            return false;

        if (checkMove(strs)) commondType = CommondActionType.Move;
        else if (checkAttack(strs)) commondType = CommondActionType.Attack;
        else if (checkDazhao(strs)) commondType = CommondActionType.DaZhao;
        else if (checkDodge(strs)) commondType = CommondActionType.Dodge;
        else if (checkJump(strs)) commondType = CommondActionType.Jump;
        else if (checkTouxi(strs)) commondType = CommondActionType.PoFang;
        else if (checkFanji(strs)) commondType = CommondActionType.Fanji;
        else if (checkObjShake(strs) || checkWeather(strs)) commondType = CommondActionType.shake;

        // Both set the army's attack flag; this tells them apart.
        if (commondType is CommondActionType.Attack or CommondActionType.PoFang) SkillManager.getInstance.mCommondType = (int)commondType;
        return commondType != CommondActionType.None;
    }

    /// <summary>Plays a sequence as if it had been entered perfectly on this beat: for stories.</summary>
    public bool commondCheck(string strs)
    {
        lastInputLoop = (int)(BeatClock / _intervalTime);
        var matched = _commondCheck(strs, out var type);
        if (matched && Engaged) synCommondGroupResult((int)BattleCommondGroupResult.PERFECT, (int)type);
        return matched;
    }

    public virtual bool checkMove(string strs)
    {
        var match = Compare(Table.mMove, strs);
        if (match == Match.Whole)
        {
            Raise(RhythmEvents.PIANO_INPUT_ZUM_KEY);
            if (BattleCommondGroupEvaluate() == BattleCommondGroupResult.PERFECT) Order(RhythmEvents.PIANO_INPUT_HAPPY_RUN, delayHappyRun);
            else Order(RhythmEvents.PIANO_INPUT_MOVE, delayMove);
        }
        if (match != Match.None) Raise(RhythmEvents.PIANO_INPUT_MOVE_CMD_KEY);
        return match != Match.None;
    }

    public virtual bool checkAttack(string strs)
    {
        var match = Compare(Table.mAttack, strs);
        if (match == Match.None) return false;
        Raise(_KeyValueStrList.Count == 3 ? RhythmEvents.PIANO_INPUT_TIKO_KEY : RhythmEvents.PIANO_INPUT_ZUM_KEY);
        if (match == Match.Whole)
        {
            Order(RhythmEvents.PIANO_INPUT_ATTACK, delayAttack);
            Raise(Engaged ? RhythmEvents.ATTACK_TIPS : RhythmEvents.OUTOF_ALTERIDLE_DISTANCE_TIPS);
        }
        Raise(RhythmEvents.PIANO_INPUT_ATTACK_CMD_KEY);
        return true;
    }

    public virtual bool checkDazhao(string strs)
    {
        var match = _IsdazhaoEnable ? Compare(Table.mDazhao, strs) : Match.None;
        if (match != Match.None) Raise(match == Match.Whole ? RhythmEvents.PIANO_INPUT_ZUM_KEY : RhythmEvents.PIANO_INPUT_TIKO_KEY);
        if (match == Match.Whole) Order(RhythmEvents.PIANO_INPUT_DAZHAO, delayDazhao);
        return match != Match.None;
    }

    public virtual bool checkDodge(string strs) => Check(Table.mDodge, strs, () => Order(RhythmEvents.PIANO_INPUT_DODGE, delayDodge));
    public virtual bool checkJump(string strs) => Check(Table.mJump, strs, () => Order(RhythmEvents.PIANO_INPUT_JUMP, delayJump));
    public virtual bool checkObjShake(string strs) => Check(Table.mShake, strs, () => Order(RhythmEvents.PIANO_INPUT_SHAKE, delayShake));

    public virtual bool checkTouxi(string strs) => Check(Table.mTouxi, strs, () =>
    {
        Raise(RhythmEvents.PIANO_INPUT_ATTACK);
        if (Engaged) InvokeFunc(delayAttack, delayTime);
        Raise(Engaged ? RhythmEvents.POFANG_TIPS : RhythmEvents.OUTOF_ALTERIDLE_DISTANCE_TIPS);
    });

    public virtual bool checkFanji(string strs) => Check(Table.mFanji, strs, () =>
    {
        Order(RhythmEvents.PIANO_INPUT_ATTACK, delayFanji);
        Raise(RhythmEvents.FANGYU_TIPS);
    });

    public virtual bool checkWeather(string strs) => Check(Table.mWeather, strs, () =>
    {
        shakeObj = WeatherOnClick.FirstOnStage() ?? shakeObj;
        Order(RhythmEvents.PIANO_INPUT_SHAKE, delayShake);
    });

    public void BattleCommondSingleEvaluate(float deviation) =>
        TellTap(DrumKeys.SoundsTiko(_curentKey.TrimStart('|')), (BattleCommondSingleResult)Grade(deviation));

    /// <summary>A command is as good as its worst tap.</summary>
    public BattleCommondGroupResult BattleCommondGroupEvaluate() =>
        _isFlushMode ? BattleCommondGroupResult.GOOD
        : mIsAutoFight ? BattleCommondGroupResult.NORMAL
        : (BattleCommondGroupResult)Grade(_keyTimeList.DefaultIfEmpty().Max());

    public void playButtonAction() =>
        Raise(_curentKey == DrumKeys.Tap(DrumKeys.Zum) ? RhythmEvents.PIANO_INPUT_BUTTON2 : RhythmEvents.PIANO_INPUT_BUTTON1);

    /// <summary>Keeps a judgement for the army and, in a relayed battle, tells the server.</summary>
    public void synCommondGroupResult(int value, int commondType)
    {
        mBattleCommondGroupResult.Enqueue(value);
        if (GameData.fightType != FightType.PVE) RoleManager.Request(RhythmEvents.CS_BATTLE_COMMOND_GROUP_RESULT, value, commondType);
    }

    public void RecordTheSameAction(CommondActionType type)
    {
        (_alike, Latest) = (type == Latest ? _alike + 1 : 1, type);
        theSameActionTimer = type == theSameAction ? theSameActionTimer + 1 : 1;
        (theSameAction, theSameActionTime) = (type, Now.Game);
        if (type == CommondActionType.Dodge && Now.Game - DodgedAt >= DodgeRest) DodgedAt = Now.Game;
        _strikesOnFor = type is CommondActionType.Attack or CommondActionType.PoFang or CommondActionType.DaZhao ? 2 : _strikesOnFor - 1;
        if (IsStale) mInputDataCount.StaleAttackCount++;
    }

    /// <summary>Foes see it coming: the third Attack in a row, or the fourth Break, as some locks open at the third.</summary>
    public bool IsStale => _alike >= (Latest == CommondActionType.Attack ? 3 : 4)
        && Latest is CommondActionType.Attack or CommondActionType.PoFang;

    public void TheSameAction(out CommondActionType type, out int timer) => (type, timer) = (theSameAction, theSameActionTimer);

    public static void Static_TheSameAction(out CommondActionType type, out int timer)
    {
        (type, timer) = (CommondActionType.None, 0);
        GameData.pianoController?.TheSameAction(out type, out timer);
    }

    public static void Static_ClearTheSameAction() => GameData.pianoController?.theSameAction = CommondActionType.None;

    /// <summary>For the test panel: enters a whole sequence, badly or perfectly.</summary>
    public void TestwatchFightEvent(List<string> list) => Enter(list, [0.5f, 1, 1.5f, 2]);

    public void TestwatchFightPerfectEvent(List<string> list) => Enter(list, [0.1f, 0.1f, 0.1f, 0.1f]);

    // 0 perfect, 1 good, 2 normal: the same numbers for taps and for commands.
    private static int Grade(float deviation) => deviation >= normalLimit - Slack ? 2 : deviation >= goodLimit - Slack ? 1 : 0;

    private static Match Compare(string[] sequences, string entered) =>
        sequences.Contains(entered) ? Match.Whole
        : Array.Exists(sequences, sequence => sequence.StartsWith(entered, StringComparison.Ordinal)) ? Match.Begun
        : Match.None;

    private static bool Check(string[] sequences, string entered, Action whole)
    {
        var match = Compare(sequences, entered);
        if (match == Match.Whole) whole();
        return match != Match.None;
    }

    private void Order(string announcement, DelayFunc action)
    {
        Raise(announcement);
        InvokeFunc(action, delayTime);
    }

    private void KeepLast(int count)
    {
        _KeyValueStrList.RemoveRange(0, Math.Max(0, _KeyValueStrList.Count - count));
        _keyTimeList.RemoveRange(0, Math.Max(0, _keyTimeList.Count - count));
    }

    private void Enter(List<string> taps, float[] deviations)
    {
        string[] copy = [.. taps];
        ForgetTaps();
        _KeyValueStrList.AddRange(copy);
        _keyTimeList.AddRange(deviations);
        watchFightEvent();
    }

    private void Complete(CommondActionType type)
    {
        commandDoAction |= shakeObj != null;
        if (shakeObj?.Name == SunGoddess) DispatchMethod.dispatchEvent(SunGoddessEvent, SunGoddessEvent);

        var result = BattleCommondGroupEvaluate();
        updateInputData(result, type);
        if (Engaged) synCommondGroupResult((int)result, (int)type);
        RecordTheSameAction(type);
        CountFeat(type);

        // Noted first: a combo that breaks here may start the music anew, and with it the count of beats.
        (lastInputLoop, _currentActionType, _wasPaused) = (_lastInputLoop, type, false);
        CountForCombo(result);
        DispatchMethod.dispatchEvent(RhythmEvents.PLAY_CHONGFENG, (int)result);
        StartTimer(EntryTimer, NextCommandSeconds - _lateBy);
        DispatchMethod.dispatchEvent(RhythmEvents.FOURTH_INPUT_OVERLAP_SOUND, (int)result);
        if (_isFlushMode) return;
        AnnounceTaps();
        _lastInputLoop = 0;
    }

    private static void CountFeat(CommondActionType type)
    {
        var feats = VictoryModuleVo.Instance;
        BattleStoryManager.PlayerAction(type);
        PVEObjectsManager.Instance.mCommondType = type;
        if (type == CommondActionType.Fanji) feats.m_time021 = Now.Real;
        else if (type == CommondActionType.Dodge) feats.Cheak030_031();
        else if (type == CommondActionType.Jump) feats.Change_Queue();
    }

    private void AnnounceTaps()
    {
        DispatchMethod.dispatchEvent(RhythmEvents.UI_UPDATE_PIANO_LIST, _KeyValueStrList);
        DispatchMethod.dispatchEvent(RhythmEvents.UI_SUCCESS_PIANO_END, _KeyValueStrList);
        Raise(RhythmEvents.WeatherPowerPointControllerAddPoint);
        ForgetTaps();
    }
}
