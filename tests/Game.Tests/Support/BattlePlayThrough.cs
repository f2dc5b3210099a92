namespace Lantern.Game.Tests;

/// <summary>A play-through that goes into levels and drums. Keys of the one-key layout: see <see cref="Pad"/>.</summary>
public abstract class BattlePlayThrough : PlayThrough
{
    private const float FrameSeconds = 1 / 60f;

    protected static bool HasEarned(VictoryType feat) => VictoryModuleVo.Instance.VictoryFinishFlag.Contains((int)feat);

    protected BattlePlayThrough() { }

    protected BattlePlayThrough(int port, Func<int, (int Handled, int Sent)?> trafficOf) : base(port, trafficOf) { }

    /// <summary>The verdict of the level last entered; none while it is fought.</summary>
    public bool? Verdict { get; private set; }

    public static Fight Fight => FightManager.Current ?? throw new InvalidOperationException("No level is being fought.");

    /// <summary>The life that the foes have left.</summary>
    public static float FoeLife => Fight.enemys.Sum(foe => foe.mEntity!.getClientHP());

    /// <summary>Marks all levels before this one as won, without their rewards.</summary>
    public void OpenLevel(int levelId) => OnServer(player =>
    {
        var chapters = ConfigManager.Instance.GetAllChapterDBNode().Select(chapter => chapter.id);
        foreach (var earlier in chapters.SelectMany(LevelSelectModelVo.LevelsOf).Where(id => id < levelId))
            player.State<Lantern.Server.CampaignState>().Levels[earlier] = new Lantern.Server.LevelRecord { Won = true };

        // A chapter with a level record is open, whatever the player's level.
        player.State<Lantern.Server.CampaignState>().Levels.TryAdd(levelId, new Lantern.Server.LevelRecord());
    });

    /// <summary>Asks for a level as the start button does, without waiting for it.</summary>
    public void AskForLevel(int levelId)
    {
        var chapter = ConfigManager.Instance.getLevelByDBNode(levelId)!.chapterId;
        LevelSelectModelVo.Instance.setCurChapterId(chapter);
        LevelSelectModelVo.Instance.setCurLevelId(levelId);
        FightManager.getInstance.destoryFight(levelId);
        FightManager.getInstance.createFight(levelId);
        PVEObjectsManager.Instance.isPassThisPVE = false;
        RoleManager.Request(BattleUiEvents.CS_EnterCopy, levelId, chapter);
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
    }

    /// <summary>From the city into an open level, up to its first beat.</summary>
    public void EnterLevel(int levelId)
    {
        AskForLevel(levelId);
        UntilTheFightBegins();
    }

    /// <summary>The next level begins with a full gauge.</summary>
    public void FillTheGauge() => OnServer(player => player.State<Lantern.Server.UltimateState>().Energy = 1000);

    public void UntilTheFightBegins()
    {
        Verdict = null;
        DispatchMethod.registerEvent(StageEvents.CS_GetReward, NoteVerdict);
        Until(() => FightManager.Current is { isFighting: true });
        Assert.True(KesuSound.getInstance?.isPlayingBGM(), "Without music there is no beat.");
    }

    /// <summary>Puts a passive skill of a partner into the first of the places on the HUD.</summary>
    public static void BringPassiveSkill()
    {
        var build = SoulMasterVo.Instance;
        var partner = build.mainSkills.Find(slot => slot.GetPartnerId() > 3000)!;
        (build.passiveSkills[0].UUID, build.passiveSkills[0].skillIndex) = (partner.UUID, 1);
        DispatchMethod.dispatchEvent(SoulMasterEvents.CC_SOUL_MASTER_INTO);
    }

    /// <summary>Drums one command, a key on each of the player's next beats, and waits until the army has taken it up.</summary>
    public void Drum(string keys, float late = 0)
    {
        foreach (var key in keys)
        {
            Until(() => Verdict != null || TryPress($"{key}", late), what: "the player's next beat");
            if (Verdict != null) return;
            Play(0.1f);
        }
        Play(PianoInputController.intervalTime);
    }

    /// <summary>Presses a key if its beat, on which the player's drums are open, comes within this frame.</summary>
    public bool TryPress(string key, float late = 0)
    {
        if (!Beat.IsPlayers(0) || SecondsToBeat(late) >= FrameSeconds) return false;
        Stage.Press(key, at: SecondsToBeat(late));
        return true;
    }

    /// <summary>Repeats these commands, separated by blanks, until the verdict; without any it just waits. True when won.</summary>
    public bool FightOut(string commands = Pad.Attack, float late = 0)
    {
        var round = commands.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        for (var next = 0; Verdict == null && round.Length > 0; next++) Drum(round[next % round.Length], late);
        Until(() => Verdict != null, seconds: 400);
        return Verdict!.Value;
    }

    /// <summary>Gives the verdict "won" without a fight.</summary>
    public static void DecideForUs()
    {
        Assert.True(PVEManager.Instance.ClaimVerdict());
        PVEObjectsManager.Instance.isPassThisPVE = true;
        DispatchMethod.dispatchEvent(StageEvents.CS_GetReward, true);
    }

    /// <summary>Waits for the server's answer to the verdict, and for its page. The last pages of the story are skipped.</summary>
    public void UntilReported()
    {
        Until(() =>
        {
            if (Visible(TurningView.Template + "(Clone)") || Visible(TurninnVideo.Template + "(Clone)")
                || Visible(GoTapTap.ITEM_PATH + "(Clone)")) Stage.Press("Escape");
            return UIManager.Instance.HasView(UIBaseType.BattleResult);
        }, 30);
        Settle();
    }

    /// <summary>Closes result and HUD, as the last tap on the result page does, and waits for the city.</summary>
    public void LeaveLevel()
    {
        LastPages.Ending = 0;                           // as "Back to Town" does: no closing story waits in the city
        DispatchMethod.dispatchEvent(BattleUiEvents.BATTLE_RESULT_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(BattleUiEvents.CC_StopFight);
        UntilInTheCity();
    }

    /// <summary>From the victory page through level-up, feats, box and new recruits to the city, tap by tap.</summary>
    public void ContinueHome()
    {
        Until(() => Visible("btnContinue"));
        for (var taps = 0; taps < 30 && ScreenElements.getInstance != null && !LoadingView.isShow; taps++)
        {
            if ((Node.Named("goOn") ?? Node.Named("btnHome") ?? Node.Named("btnContinue")) is { } next) Stage.Tap(next);
            Play(1);
        }
        UntilInTheCity();
    }

    public void UntilInTheCity() => Until(() =>
    {
        // What a first defeat leaves is shown on the way.
        if (MainModule.instance?.tips is { } kept && kept.Alive()) kept.Send("OnClick");
        return SceneManager.curScene is MainSceneModel { isLoadFinish: true } && !LoadingView.isShow;
    });

    private void NoteVerdict(object? won) => Verdict ??= won is true;

    private static float SecondsToBeat(float late)
    {
        var beats = Beat.Count - late / PianoInputController.intervalTime;
        return (MathF.Ceiling(beats) - beats) * PianoInputController.intervalTime;
    }

    /// <summary>The key of each command.</summary>
    public static class Pad
    {
        public const string Attack = "F", Defend = "J", Break = "D", Dodge = "K", Ultimate = "U", March = "S", Jump = "L", Weather = "R";
    }
}
