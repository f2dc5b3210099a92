namespace Lantern.Game.BattleUi;

// The fight's clock, the level's music, and what ends or advances by time.
public partial class BattleUIView
{
    // Seconds into the music at which its second part begins, the same for all lands.
    private const float SecondPart = 16;

    private const int LateSeconds = 30;
    private static readonly Color LateColor = Color.Parse("F84343");

    [Bound] public Label leftTime = null!;
    [Bound] public Picture timmerIcon = null!;

    /// <summary>Says that the army wins when the time is up.</summary>
    [Bound] public Node holdOut = null!;

    /// <summary>The clock and the music have been started.</summary>
    public bool hasPlayBgm;

    public bool timeOut, hasChangeTimerStyle;

    // The music of the last fight, and the part it began with. The next fight with the same music begins with the other part.
    [Lasts(One.Login)] private static (string? Music, bool WithSecondPart) _begun;

    private Clip? _BGMAudio, _BGMAudioNew, _BeatBGMAudio;
    private int _shownSeconds = -1;

    private bool HoldsOut => IsLevel && _dbnode?.modeList.ContainsKey((int)PveWinType.WinTime) == true;

    public float elapsedTime => FightManager.Current?.elapsedTime ?? 0;

    public void StartTimeAndSound(object? _)
    {
        if (hasPlayBgm) return;
        hasPlayBgm = true;
        CurrentId = LevelSelectModelVo.Instance.getCurrentLevelId();
        if (IsLevel && _dbnode != null)
        {
            var fight = FightManager.getInstance.createFight(CurrentId);
            Now.Scale = _dbnode.timeScale;
            (fight.startTimer, fight.endTimer) = (fight.fightTime, fight.fightTime + _dbnode.limitTime);
            fight.startFight();
            BattleStoryManager.Begin(Node);
            TurningItem2.IsNotSratCanCreateVideo = LevelSelectModelVo.Instance.RecordOf(CurrentId).levelStarMap.Count == 0;
            notes.Begin();
            DelayFixed.getInstance.RunFunctionLoopUnscaledTime(OnLoop, Node, 1);
            Run(InitSpeedUp());
        }
        else StartRelayedClock();

        KesuSound.getInstance?.stopBg();
        KesuSound.getInstance?.playPreBGM();
        RoleProbe.Instance.checkAlterState();
    }

    /// <summary>Chooses the music.</summary>
    public void addBGM()
    {
        if (GameData.CurrentScene != FightType.PVE)
        {
            _BGMAudio = GameMusicSpace.Static_GetAudioByName(KesuSound.getInstance?.JJCbgm, MusicSpaceType.newLevelBgm);
            return;
        }
        var music = PVEManager.Instance.pveScreenModule?.currentLevelPrefab?.Get<Level_BGM>();
        _BGMAudioNew = GameMusicSpace.Static_GetAudioByName(_dbnode?.newLevelBGM, MusicSpaceType.newLevelBgm);
        (_BGMAudio, _BeatBGMAudio) = (music?.mLvBGM, music?.mLvBeatMusicBGM);
    }

    /// <summary>
    /// Begins the music, and with it the beat clock. Music that already plays runs on, so that the beat never jumps, unless
    /// <paramref name="isChosenAnew"/> is true and the player has chosen the other kind of music.
    /// </summary>
    public void playBGM(object? isChosenAnew)
    {
        var music = _BGMAudioNew != null && (GameMusicSpace.Static_IsPlayNewSound || _BGMAudio == null) ? _BGMAudioNew : _BGMAudio;
        if (KesuSound.getInstance is not { } sound || music == null) return;
        if (sound.isPlayingBGM() && sound.mBgSource.Clip is { } now
            && (now == music || (isChosenAnew is not true && (now == _BGMAudio || now == _BGMAudioNew)))) return;
        if (music == _BGMAudioNew)
        {
            sound.mBeatMusicSource.Stop();
            sound.playBGM(music);
            return;
        }
        _begun = (music.Name, _begun.Music == music.Name && !_begun.WithSecondPart);
        sound.playBGM(music, from: _begun.WithSecondPart ? SecondPart : 0);
        if (_BeatBGMAudio != null) sound.playBGM(_BeatBGMAudio, KesuSound.BeatTrack);
    }

    /// <summary>Once a second: the time's star, the win by holding out, timed tasks, and the loss by time.</summary>
    public void OnLoop()
    {
        if (FightManager.Current is not { isFighting: true } fight || _dbnode is not { } level) return;
        PVEManager.Instance.SetLevelConditions(LevelStarConditionType.Conditions4, fight.leftTimer);
        if (level.modeList.TryGetValue((int)PveWinType.WinTime, out var duration) && level.limitTime - fight.leftTimer >= duration)
        {
            DelayFixed.getInstance.RemoveRunFunctionLoopUnscaledTime(OnLoop);
            PVEObjectsManager.Instance.FightVictory(PveWinType.WinTime);
            return;
        }
        LoopLevelTaskTime();
        if (fight.leftTimer <= 0 && PVEManager.Instance.ClaimVerdict()) LoseByTime(fight);
    }

    public void LoopLevelTaskTime()
    {
        foreach (var open in PVEObjectsManager.Instance.leftLevelTasks.Values)
            BattleStoryManager.Task(open, BattleStoryManager.BattleStoryTaskType.time, elapsedTime - open.TimePoint);
        var tasks = TimedTasks();
        if (tasks.Count > 0) DispatchMethod.dispatchEvent(BattleUiEvents.UPDATE_LEVEL_TASK_TIME, elapsedTime);
        foreach (var task in tasks.Where(task => elapsedTime >= task.TimePoint + task.q_end_argument))
        {
            task.TimePoint = elapsedTime;
            PVEObjectsManager.Instance.FinishSomeLevelTask(task);
        }
    }

    public void ResetLevelTaskTime() => TimedTasks().ForEach(task => task.TimePoint = elapsedTime);

    private static List<TaskDBNode> TimedTasks() =>
        [.. PVEObjectsManager.Instance.leftLevelTasks.Values.Where(task => task.q_subType == PVEObjectsManager.HoldOutTask)];

    private void LoseByTime(Fight fight)
    {
        timeOut = true;
        ShowTime(0);
        fight.pauseFight();
        PVEObjectsManager.Instance.isPassThisPVE = false;
        fight.foesLifeAtTimeOut = FightReview.FoesLife;
        PVEObjectsManager.Instance.Reset();
        PVEManager.Instance.PopUpFailure();
        CombatStatisticsVo.Instance.IsTimeOut = true;
    }

    private void ShowTime(int seconds)
    {
        if (seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        leftTime.Text = CommonFunction.IntChooseTime2(Math.Max(seconds, 0));
        if (seconds > LateSeconds || hasChangeTimerStyle || HoldsOut) return;
        hasChangeTimerStyle = true;
        (timmerIcon.Name, leftTime.Color) = ("timer_late", LateColor);
        leftTime.Node.Get<ScaleTween>()?.Forward();
    }
}
