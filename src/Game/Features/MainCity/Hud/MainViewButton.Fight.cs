namespace Lantern.Game.Features.MainCity;

// The way into a fight: standing beside a monster fills a ring, and the full ring opens the pre-battle screen.
public partial class MainViewButton
{
    /// <summary>How long the ring takes to fill, in ticks of the wall clock.</summary>
    public const float fightCountTime = 2 * TimeSpan.TicksPerSecond;

    private const long NotCounting = -1;

    [Bound] public Node? TriggerFightBtn;
    [Bound] public Picture circleProcessBar = null!;

    /// <summary>The line on the campaign button that says where it leads.</summary>
    [Bound] public Label? campaignGoal;

    /// <summary>Tells a player who has not yet fought how to walk.</summary>
    [Bound] public Node? firstSteps;
    public long fightStartTime = NotCounting;

    private int _combatTriggerSoundId = -1;

    // The monster to which the campaign button has sent the player.
    private Entity? _marchingTo;

    /// <summary>
    /// The next level, if only the chapter map leads to it: no chapter follows, or it is of a harder kind, which has no monsters here.
    /// </summary>
    private static LevelData? NextOnTheMap => MainModule.IsChapterFinished && Campaign.GetNextToPlay() is var level
        && (MainModule.NextChapter == null || level.levelType != LevelSelectModelVo.LevelType.Normal) ? level : null;

    /// <summary>The chapter of which the card with the progress tells: this city's, until only the chapter map leads on.</summary>
    private static int ChapterInSight => NextOnTheMap?.chapterId ?? Campaign.getCurChapterId();

    /// <summary>The next monster to beat, even if it is still appearing or the player's level is too low for it.</summary>
    private static Entity? NextToCome =>
        MainSceneModel.Monsters.Where(one => !Campaign.HasWon(ConfigManager.Instance.getLevelByDBNode(one.LevelId)!))
            .MinBy(one => one.LevelId);

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;
    private static PlayerEntity? playerEntity => RoleManager.Instance.entity as PlayerEntity;

    /// <summary>The player has come near the given monster; null means that he has left it.</summary>
    public void OnTriggerFightUI(object? payload)
    {
        var monster = payload is Entity near && !Campaign.willWinLevelIds.Contains(near.LevelId) ? near : null;
        startTriggerFight(monster);
    }

    /// <summary>Opens the pre-battle screen for the level of the monster that the player stands at.</summary>
    [Op]
    public void OnChallenge()
    {
        DispatchMethod.dispatchEvent(MainCityEvents.CC_OffBattlePopUI);
        if (UIManager.Instance.HasView(UIBaseType.TrialDetailsPanel)) return;
        if (playerEntity?.getTriggerMonster() is { LevelId: > 0 } monster) Campaign.setCurLevelId(monster.LevelId);
        OpenBattleConfig();
    }

    /// <summary>
    /// Sends the player to the next monster, where the line-up opens. Pressed again on the way, it opens the line-up at once. Without a
    /// monster left, it leads to the next chapter or, from the last one that is open, to the harder levels on the map.
    /// </summary>
    [Op]
    public void OnCampaign()
    {
        if (Campaign.willWinLevelIds.Count > 0 || playerEntity is not { } player) return;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "sound_in_out");
        OnClickCloseNavigation();               // it would cover the way there
        if (MonsterTargetTips.Target is not { } monster)
        {
            if (NextOnTheMap is { } next) Campaign.OpenMap(next.levelId, LevelSelectModelVo.PageType.DetailPage);
            else MainModule.TravelOn();
        }
        else if (player.getNearMonsters().Contains(monster.mRole!) || (_marchingTo == monster && player.tempPath.Count > 0))
        {
            player.setTriggerMonster(monster);
            OnChallenge();
        }
        else
        {
            _marchingTo = monster;
            MainSceneModel.Approach(monster);
        }
    }

    /// <summary>Opens the line-up against the next monster, wherever it is; if none is left, against the next level on the map.</summary>
    [Op]
    public void OnBattle()
    {
        if (MonsterTargetTips.Target is { } monster) Campaign.setCurLevelId(monster.LevelId);
        else if (MainModule.IsChapterFinished)
        {
            Run(LineUpOnTheMap());
            return;
        }
        OpenBattleConfig();
    }

    /// <summary>The player has asked to fight again, with the same army.</summary>
    private bool _fightsAgain;

    public void onReStartFight(object? _)
    {
        if (!UIManager.Instance.HasView(UIBaseType.TrialDetailsPanel)) Run(FightAgain());
    }

    /// <summary>Offers the fight with a monster or, without one, takes the offer back.</summary>
    private void startTriggerFight(Entity? monster)
    {
        TriggerFightBtn?.Shown = monster != null;
        ResetCountdown();
        AudioManager.Instance.StopSound(_combatTriggerSoundId);
        _combatTriggerSoundId = monster == null ? -1 : AudioManager.Instance.PlaySound(AudioType.Sound_UI, "combat_trigger_01_001");
    }

    private void OpenBattleConfig()
    {
        _marchingTo = null;
        startTriggerFight(null);
        UIManager.Instance.OpenPanel(UIConfig.BattleConfig);
    }

    private static IEnumerator<Rest> LineUpOnTheMap()
    {
        Engine.Stage.Current.KeepPicture();
        Campaign.OpenMap(Campaign.GetNextToPlay().levelId, LevelSelectModelVo.PageType.ChapterPage);
        yield return Rest.Until(() => LevelSelectPanel.Open != null);
        yield return Rest.Frame;
        LevelDetailPage.OpenLineUp(isFromTheCity: true);
    }

    private IEnumerator<Rest> FightAgain()
    {
        _fightsAgain = true;
        yield return Rest.Seconds(1);
        yield return Rest.Until(() => SceneManager.curScene is MainSceneModel && !LoadingView.isShow);
        playerEntity?.setPoint3D(playerEntity.getPoint3D());
        if (LevelSelectPanel.Open != null) LevelDetailPage.OpenLineUp();
        else OnChallenge();
        _fightsAgain = false;
    }

    private void StepCountdown()
    {
        // A player who opens a window on the way, or steers by hand, may have changed his mind.
        if (_marchingTo != null && (playerEntity is { handerMove: true } || !UIManager.Instance.isOnlyMainView)) _marchingTo = null;
        if (TriggerFightBtn is not { Shown: true }) return;
        if (playerEntity is not { triggerMonster: not null, handerMove: false, tempPath: [] } player
            || player._roleBaseAI?.getCanMove() != true || !UIManager.Instance.isOnlyMainView)
        {
            ResetCountdown();
            return;
        }

        // A player whom the campaign button has sent to this monster wants to fight it, so the ring need not fill.
        if (fightStartTime == NotCounting) fightStartTime = Now.Steady.Ticks;
        var progress = _marchingTo == player.triggerMonster ? float.PositiveInfinity : (Now.Steady.Ticks - fightStartTime) / fightCountTime;
        if (progress <= 1) circleProcessBar.Amount = progress;
        else OnChallenge();
    }

    private void ResetCountdown() => (fightStartTime, circleProcessBar.Amount) = (NotCounting, 0);

    private void ShowCampaignGoal()
    {
        firstSteps?.Shown = Campaign.maxNormalLevelId == 0 && UIManager.Instance.isOnlyMainView
            && playerEntity is { tempPath: [] } player && player.getNearMonsters() is [];
        if (Campaign.willWinLevelIds.Count > 0)
        {
            campaignGoal?.Text = "";        // the beaten monster is still leaving, and until then the button does nothing
        }
        else if ((MonsterTargetTips.Target ?? NextToCome) is { } monster)
        {
            campaignGoal?.Text = LevelTexts.Place(new LevelData(monster.LevelId));
        }
        else if (NextOnTheMap is { } level)
        {
            campaignGoal?.Text = LevelTexts.Place(level);
        }
        else if (MainModule.NextChapter is { } next)
        {
            campaignGoal?.Text = DisplayLanguage.Pick("前往", "To ") + this.GetText(next.nameID);
        }
    }
}
