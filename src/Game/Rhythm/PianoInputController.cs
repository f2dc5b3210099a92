namespace Lantern.Game.Rhythm;

/// <summary>Takes the taps of the ultimate's window: how many so far, and the beat clock at the latest.</summary>
public delegate void UIDaZhaoInputViewProc(int inputNum, float time);

/// <summary>
/// Takes every drum tap of a battle, places it on a beat of the music, and turns taps into commands for the next beat.
/// There is one for the whole run, <see cref="GameData.pianoController"/>; it rests until the first battle.
/// </summary>
[Lasts(One.Fight)]
public partial class PianoInputController : Component
{
    /// <summary>Seconds from beat to beat.</summary>
    public const float intervalTime = 0.5f;

    private const int ToleranceRow = 135;
    private const float UsualTolerance = 0.2f;

    // A tap exactly on a limit must count, however its seconds were rounded.
    private const float Slack = 0.0001f;

    public PianoInputVo? mVo;
    [Lasts(One.Run, "the player chose it")] public InputType mInputType = InputType.piano;

    /// <summary>The taps of the command being entered, and the seconds by which each missed its beat.</summary>
    public readonly List<string> _KeyValueStrList = [];
    public readonly List<float> _keyTimeList = [];

    public string _curentKey = "";
    public readonly float _intervalTime = intervalTime;
    public float _faulttolerant = UsualTolerance;
    public ConfigureDBNode? faultToleranceDBNode;

    /// <summary>The beat of the latest tap of the command being entered; 0 before its first.</summary>
    public int _lastInputLoop;

    /// <summary>The beat on which the latest command was completed.</summary>
    public int lastInputLoop;

    /// <summary>Set by the HUD while the army answers.</summary>
    public bool closeInput;

    /// <summary>The only drum that counts while a lesson's mask lies over the others.</summary>
    public string? awaitedDrum;

    /// <summary>The ultimate's tap window is open; taps only feed it.</summary>
    public bool mBDaZhaoInputState;
    public int mDaZhaoInputNum;
    public UIDaZhaoInputViewProc? mUIDaZhaoInputViewProc;

    /// <summary>The tutorial's freeze: every tap is on the beat, no combo breaks, and commands wait.</summary>
    public bool _isFlushMode;

    public bool mIsAutoFight;

    /// <summary>No tap counts any more, until the next battle.</summary>
    [Lasts(One.Login)] public bool mBGameOver;

    /// <summary>The stage object of the latest tap, and the game time of that tap.</summary>
    public Node? shakeObj;
    public float shakeTime = -1;

    public Node? _closeTarget, _pauseTarget;

    private float _lateBy, _tappedAt;

    public bool isShake => shakeTime >= 0 && Now.Game - shakeTime < 2;

    /// <summary>A command is begun but not complete.</summary>
    public bool IsComboing => _KeyValueStrList.Count is >= 1 and <= 3;

    /// <summary>The same, for as many taps as a command takes in the way to drum that the player has chosen.</summary>
    public bool NeedsMoreTaps => _KeyValueStrList.Count > 0 && _KeyValueStrList.Count < TapsPerCommand;

    /// <summary>The beat on which the next tap of the command being entered must fall; null before its first.</summary>
    public int? NextBeat => _lastInputLoop == 0 ? null : BeatAfterTheLast(BeatClock);

    /// <summary>When the latest command was completed or the latest tap made, on the beat or beside it.</summary>
    public float DrummedAt => Math.Max(theSameActionTime, _tappedAt);

    public Node? closeTarget
    {
        set
        {
            _closeTarget = value;
            main();
        }
    }

    public Node? pauseTarget { set => _pauseTarget = value; }

    private static float BeatClock => KesuSound.getInstance?.getPlayBGTime(true) ?? 0;
    private static float TrackLength => KesuSound.getInstance?.getPlayBGTimeLength() ?? 0;

    /// <summary>One tap on a drum, a pad or a stage object, at a value of the beat clock.</summary>
    public void BattleKeyEvent(string keyValue, bool keyDown, float time, Node? obj)
    {
        SDKManager.Vibrate(10);
        VictoryModuleVo.Instance.m_time006 = Now.Real;
        if (Now.Scale == 0 || mBGameOver) return;
        if (keyDown) _tappedAt = Now.Game;
        if (mBDaZhaoInputState)
        {
            TapForUltimate(keyValue, time);
            return;
        }
        if (awaitedDrum != null && keyValue != awaitedDrum) return;
        if (delayFuncs.Count > 0 || closeInput || !WeatherOnClick.IsEnableBox)
        {
            // After the ultimate's command, players drum on before its window opens.
            if (Latest == CommondActionType.DaZhao) TapForUltimate(keyValue, time);
            else invalidInput(keyValue);
            return;
        }

        if (shakeObj != null && obj != shakeObj && !commandDoAction) ForgetTaps();
        shakeObj = obj;
        if (obj != null) shakeTime = Now.Game;
        if (!mIsAutoFight) mInputDataCount.MInputCount++;
        if (mVo is not { mEventType: PianoInputEventType.time } || !keyDown) return;

        StopTimer(EntryTimer);
        if (!oldInputTimeValid(time))
        {
            invalidInput(keyValue);
            return;
        }
        _lateBy = time - _lastInputLoop * _intervalTime;
        DispatchMethod.dispatchEvent(RhythmEvents.UpdateSingleCommand, _lateBy);
        _keyTimeList.Add(MathF.Abs(_lateBy));
        _KeyValueStrList.Add(_curentKey = DrumKeys.Tap(keyValue));
        watchFightEvent();
    }

    /// <summary>A tap at this very moment. Called from a press, it is judged by the press's own time stamp.</summary>
    public void Tap(string keyValue) => BattleKeyEvent(keyValue, true, BeatClock, null);

    /// <summary>A tap that the game makes itself, a little ahead of the beat, so that the drum's sound begins exactly on it.</summary>
    public void TapAhead(string keyValue, Node? obj)
    {
        var beat = NearestBeat(BeatClock + Beat.SoundLead);
        SoundBeat = beat;
        BattleKeyEvent(keyValue, true, Math.Max(BeatClock, beat * _intervalTime), obj);
        SoundBeat = null;
    }

    /// <summary>Whether a tap lies on a beat and, unless it is the first, on the one after the tap before. Stores that beat.</summary>
    public bool oldInputTimeValid(float time)
    {
        if (_isFlushMode) return true;
        _faulttolerant = Tolerance();
        var beat = _lastInputLoop == 0 ? NearestBeat(time) : BeatAfterTheLast(time);
        if (MathF.Abs(time - beat * _intervalTime) > _faulttolerant + Slack) return false;
        _lastInputLoop = beat;
        return true;
    }

    /// <summary>A miss: the command being entered and the combo are lost.</summary>
    public void invalidInput(string keyValue)
    {
        if (!mIsAutoFight) mInputDataCount.MBadCount++;
        reset();
        if (_inputCorrectNum > 0)
        {
            StopTimer(ComboTimer);
            resetComboCount(forced: true, hideLianji: true, playFailSound: true, abortLianji: true);
            lianjiState(_inputCorrectNum);
        }
        TellTap(DrumKeys.SoundsTiko(keyValue), BattleCommondSingleResult.BAD);
        Raise(RhythmEvents.PIANO_INPUT_WRONG_BUTTON);
    }

    /// <summary>Drops the command being entered, unless one waits for its beat.</summary>
    public virtual void reset()
    {
        if (_isFlushMode || delayFuncs.Count > 0) return;
        mKeyValueStr = "";
        ForgetTaps();
        DispatchMethod.dispatchEvent(RhythmEvents.UI_UPDATE_PIANO_LIST, _KeyValueStrList);
        _lastInputLoop = 0;
        _currentActionType = CommondActionType.None;
    }

    public void resetLock(bool bo) => reset();

    public void resetSkillKey()
    {
        if (!_isFlushMode) _keyTimeList.Clear();
    }

    /// <summary>Gets ready for a battle.</summary>
    public virtual void fight()
    {
        mBGameOver = mIsAutoFight = _isFlushMode = isFeverModelScale = false;
        (theSameAction, theSameActionTimer, Latest, _strikesOnFor) = (CommondActionType.None, 0, CommondActionType.None, 0);
        delayFuncs.Clear();
        mBattleCommondGroupResult.Clear();
        // These may still run for a fight that the player has broken off.
        foreach (var timer in (ReadOnlySpan<string>)[EntryTimer, ComboTimer]) StopTimer(timer);
        main();
        Enabled = true;
        // A table that a screen or the touch layout has left behind would judge no taps.
        if (mVo is not { mState: PianoInputState.fight, mEventType: PianoInputEventType.time }) mVo = new PianoInputVo();
        faultToleranceDBNode = ConfigManager.Instance.GetConfigureNode(ToleranceRow);
        if (faultToleranceDBNode?.parameter.Contains(',') == true) return;
        faultToleranceDBNode = null;
        Log.Write(Log.Warning, $"Constant {ToleranceRow} must hold two beat tolerances, separated by a comma; {UsualTolerance} s is used.");
    }

    /// <summary>Gets ready for the time between battles.</summary>
    public virtual void main()
    {
        resetLock(false);
        resetSkillKey();
    }

    public float getMusicTimeScale() => KesuSound.MusicTimeScale;
    public void setMusicTimeScale(float scale) => KesuSound.Conductor?.musicPlayTimeScale = scale;

    protected override void OnMade() => Lifetimes.Follow(this);

    protected override void OnShown()
    {
        foreach (var (name, handler) in DeviceHandlers()) DispatchMethod.registerEvent(name, handler);
        Keys.Pressed.Add(OnKeyPressed);
        main();
    }

    protected override void OnHidden()
    {
        foreach (var (name, handler) in DeviceHandlers()) DispatchMethod.removeEvent(name, handler);
        Keys.Pressed.Remove(OnKeyPressed);
        isFeverModelScale = _isConnecting = false;
        delayFuncs.Clear();
        if (_inputCorrectNum > 0) resetComboCount(forced: true, hideLianji: true, playFailSound: false, abortLianji: false);
    }

    protected override void OnFrame()
    {
        if (Beat.IsPlaying && (!Combat.IsRelayed || BattleUITeams.AreUp)) mInputDataCount.DrummedSeconds += Now.RealStep;
        _wasPaused |= Now.Scale == 0;
        _Update();
    }

    protected static void Raise(string name) => DispatchMethod.dispatchEvent(name);

    private static void TellTap(bool tiko, BattleCommondSingleResult result)
    {
        DispatchMethod.dispatchEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, (int)result);
        SoundDrum(tiko, result);
    }

    private static void SoundDrum(bool tiko, BattleCommondSingleResult result) =>
        DispatchMethod.dispatchEvent(tiko ? RhythmEvents.LEFT_TIKO_SOUND : RhythmEvents.RIGHT_ZUM_SOUND, (int)result);

    // In the city the same keys walk, so they are drums only on a battle's map.
    private void OnKeyPressed(string key)
    {
        if (GameData.CurrentScene is FightType.Main or FightType.None || !Beat.IsPlaying || !BattleUIView.HasDrums) return;
        if (key == "Z") Raise(RhythmEvents.PIANO_INPUT_DEFEND);
        else if (key is "Q" or "W" && !closeInput && IsOpenDrum(key == "Q")) Tap(key == "Q" ? DrumKeys.Tiko : DrumKeys.Zum);
    }

    // With one key for each command the two drums are march and dodge, which a level may not allow.
    private static bool IsOpenDrum(bool tiko) =>
        !PianoInputVo.OneButton || PianoInputUI.Instance.GetOrder(tiko ? PianoInputVo.MarchDrums : PianoInputVo.DodgeDrums);

    private void TapForUltimate(string key, float time)
    {
        mDaZhaoInputNum++;
        mUIDaZhaoInputViewProc?.Invoke(mDaZhaoInputNum, time);
        if (key is DrumKeys.Tiko or DrumKeys.Zum) SoundDrum(key == DrumKeys.Tiko, BattleCommondSingleResult.PERFECT);
    }

    private float Tolerance() => faultToleranceDBNode?.getFaultTolerance(PianoInputVo.OneButton ? 0 : 1) ?? UsualTolerance;
    private int NearestBeat(float time) => (int)MathF.Round(time / _intervalTime);

    private int BeatAfterTheLast(float time) =>
        (int)(time / _intervalTime) < _lastInputLoop - 1 ? AfterWrap(_lastInputLoop + 1) : _lastInputLoop + 1;

    // The same beat counted in the track's next round. If the music was started anew instead, its first beat.
    private int AfterWrap(int beat) => beat - NearestBeat(TrackLength) is >= -1 and var counted ? counted : 0;

    private void ForgetTaps()
    {
        _KeyValueStrList.Clear();
        _keyTimeList.Clear();
    }
}
