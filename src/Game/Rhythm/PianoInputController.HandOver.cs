namespace Lantern.Game.Rhythm;

/// <summary>What a command does on its beat.</summary>
public delegate void DelayFunc();

// A completed command waits for the next beat, then raises its flag on the stage. Timers end unfinished commands and combos.
public partial class PianoInputController
{
    public const float delayTime = 0.5f;

    private const string EntryTimer = RhythmEvents.BATTLE_RESET_COMMOND_IN_TIME, ComboTimer = RhythmEvents.LIANJI_HIDE;
    private const string CoolDownTimer = "BattleSingleSkillComboCoolOver";
    private const float ResetAfter = 0.3f, BeatTrackBackAfter = 1.8f;

    /// <summary>The game seconds that the army needs for a command.</summary>
    private const float AnswerSeconds = 2;

    // The army's call is given to the mixer this many seconds ahead, so that it begins exactly on the beat.
    private const float CallAhead = 0.1f;

    /// <summary>The actions that wait for the beat, with the game time by which each is expected. While one waits, taps miss.</summary>
    public readonly OrderedDictionary<DelayFunc, float> delayFuncs = [];

    /// <summary>A command tapped on a stage object waits for its beat.</summary>
    public bool commandDoAction;

    private bool _isCalled;

    /// <summary>The fight has been paused since the latest command.</summary>
    private bool _wasPaused;

    /// <summary>The game time at which the clock was last read, and the seconds of music that it showed.</summary>
    [Lasts(One.Run, "a clock")] private static (float Game, float Music) _musicClock;

    /// <summary>The beat on which a sound that is asked for now should begin; null for at once.</summary>
    public int? SoundBeat { get; private set; }

    /// <summary>The seconds from the beat of a command's last tap in which the next command must begin.</summary>
    private static float NextCommandSeconds => BattleUIModel.closeInputTime + intervalTime + delayTime + UsualTolerance;

    private static LoopListenerInstance Timers => LoopListener.getInstanceByIdx(1);
    private static ScreenElements? StageRoot => ScreenElements.getInstance;

    public void InvokeFunc(DelayFunc delayFunc, float delayTime)
    {
        _isCalled &= delayFuncs.Count > 0;
        delayFuncs.TryAdd(delayFunc, Now.Game + delayTime);
    }

    /// <summary>Runs the waiting actions once the beat after their last tap has come.</summary>
    public void _Update()
    {
        if (delayFuncs.Count == 0) return;
        if (_isFlushMode)
        {
            pauseInputController();
            return;
        }
        var time = BeatClock;
        if ((int)(time / _intervalTime) < lastInputLoop - 1) lastInputLoop = AfterWrap(lastInputLoop + 1) - 1;
        var left = _intervalTime * (lastInputLoop + 1) - Slack - time;
        if (!_isCalled && left <= CallAhead + Math.Max(-KesuSound.delayTime, 0)) CallArmy();
        if (left > 0) return;

        // The army's call takes the beat track's place for a bar.
        if (GameMusicSpace.Static_IsPlayNewSound) KesuSound.getInstance?.BeatTrackRests = true;
        foreach (var action in delayFuncs.Keys.Reverse().ToList()) action();
        delayFuncs.Clear();
        if (_KeyValueStrList.Count > 0) AnnounceTaps();
        commandDoAction = false;
        Later(reset, ResetAfter);
        // An ultimate slows a faster fight down.
        Later(resumeMusic, InGameTime(BeatTrackBackAfter) / (_currentActionType == CommondActionType.DaZhao ? FightTime.Speed : 1));
    }

    private void CallArmy()
    {
        (_isCalled, SoundBeat) = (true, lastInputLoop + 1);
        if (_currentActionType != CommondActionType.None) actionSoundPlay(_currentActionType);
        SoundBeat = null;
    }

    public void resumeMusic() => KesuSound.getInstance?.BeatTrackRests = false;

    public void delayMove() => CarryOut(static stage => stage.mMoveEvent = true);
    public void delayHappyRun() => CarryOut(static stage => stage.mHappyRun = true);
    public void delayAttack() => CarryOut(Attack);
    public void delayFanji() => CarryOut(static stage => stage.mFanJi = true);
    public void delayDodge() => CarryOut(static stage => stage.mDodgeEvent = true, thenAttacks: true);
    public void delayJump() => CarryOut(static stage => stage.mJumpEvent = true, thenAttacks: true);
    public void delayShake() => CarryOut(static stage => stage.mShakeEvent = true, thenAttacks: true);

    public void delayDazhao() => StageRoot?.mDazhaoEvent = true;

    private static void Attack(ScreenElements stage) => stage.mAttackEvent = true;

    // In a faster level the army is ready again before the next command can come. It goes on with the same one, so that each bar counts for
    // as much of the fight as it lasts. After one that is done only once it attacks, if one of the two before called for a strike.
    private void CarryOut(Action<ScreenElements> order, bool thenAttacks = false)
    {
        if (StageRoot is not { } stage) return;
        var drummedAt = theSameActionTime;
        var (command, judgement) = (SkillManager.getInstance.mCommondType, mBattleCommondGroupResult.TryPeek(out var known) ? known : -1);
        order(stage);
        if (thenAttacks && _strikesOnFor < 0) return;
        if (thenAttacks) (order, command) = (Attack, (int)CommondActionType.Attack);
        for (var times = 1; times < (int)FightTime.Speed && !Combat.IsRelayed; times++) Later(Again, times * AnswerSeconds);

        void Again()
        {
            if (theSameActionTime != drummedAt || mBGameOver || !stage.Alive()) return;
            if (thenAttacks && (!Engaged || Prompter.IsCalm || Prompter.AsksForRest)) return;
            SkillManager.getInstance.mCommondType = command;
            if (judgement >= 0) mBattleCommondGroupResult.Enqueue(judgement);
            order(stage);
        }
    }

    /// <summary>The next tap, or the next command, did not come in time.</summary>
    public void resetCommondInTimeout(object? _)
    {
        StopTimer(EntryTimer);

        // After a pause the music may come back later than the game's clock. In a lesson the beat waits, even after a long frame.
        var beatWaits = IsTaught || awaitedDrum != null;
        var (time, isBegun) = (BeatClock, IsComboing && (_lastInputLoop > 0 || beatWaits));
        if (isBegun && (beatWaits ? _intervalTime : BeatAfterTheLast(time) * _intervalTime + _faulttolerant - time) is > Slack and var left)
        {
            StartTimer(EntryTimer, left);
            return;
        }
        if (_wasPaused && _inputCorrectNum > 0)
        {
            // The player first has to find the beat again.
            _wasPaused = false;
            reset();
            StartTimer(EntryTimer, NextCommandSeconds);
            StartTimer(ComboTimer, ComboSeconds);
            return;
        }
        if (_inputCorrectNum > 0)
        {
            StopTimer(ComboTimer);
            if (!_isFlushMode) resetComboCount(forced: false, hideLianji: true, playFailSound: true, abortLianji: true);
            if (isBegun && _inputCorrectNum == 0)
            {
                // The tap that did not come has cost the combo, so it is shown like one beside the beat.
                DispatchMethod.dispatchEvent(RhythmEvents.BATTLE_COMMOND_SINGLE_RESULT, (int)BattleCommondSingleResult.BAD);
                Raise(RhythmEvents.PIANO_INPUT_WRONG_BUTTON);
            }
            else if (_inputCorrectNum == 0) mInputDataCount.LapsedComboCount++;
            KeepTheCombo();
        }
        reset();
    }

    public void pauseInputController()
    {
        foreach (var timer in (ReadOnlySpan<string>)[EntryTimer, ComboTimer, CoolDownTimer]) Timers.pauseTimeLoopListener(timer);
    }

    public void resumeInputController()
    {
        foreach (var timer in (ReadOnlySpan<string>)[EntryTimer, ComboTimer, CoolDownTimer]) Timers.resumeTimeLoopListener(timer);
    }

    /// <summary>The game seconds that some seconds of the music last: a faster battle does not hurry the beats.</summary>
    public static float InGameTime(float musicSeconds) =>
        musicSeconds * FightTime.Scale / Math.Max(KesuSound.MusicTimeScale, 0.01f);

    private void StartTimer(string name, float musicSeconds)
    {
        StopTimer(name);
        Timers.addTimeLoopListener(name, musicSeconds, HandlerOf(name), 0, timFun: MusicClock);
    }

    /// <summary>
    /// The clock for timers that last some seconds of music, even if the player changes the battle's speed meanwhile. A pause stops it.
    /// </summary>
    public static float MusicClock()
    {
        if (Now.Scale > 0) _musicClock = (Now.Game, _musicClock.Music + (Now.Game - _musicClock.Game) / InGameTime(1));
        return _musicClock.Music;
    }

    private void StopTimer(string name) => Timers.removeTimeLoopListener(name, HandlerOf(name), all: true);
    private MethodDelegate HandlerOf(string timer) => timer == EntryTimer ? resetCommondInTimeout : disConnectLianji;
}
