namespace Lantern.Game.Features.MainCity;

// The groups of the main screen, and which of them each tab and each overlay shows.
public partial class MainViewButton
{
    /// <summary>Everything visible. It is hidden during battles, while the screen's own node stays active.</summary>
    [Bound] public Node page = null!;

    [Bound] public Node? TopLeftUI, TopRightUI, LeftUI, RightUI, BottomUI, HandleUI, HandleBtnCenter, mapUI, monsterTipsUI;

    /// <summary>The names beside the tabs, which are hidden while a tab's screen is open.</summary>
    [Bound] public List<Node> tabNames = [];

    [Bound] public Picture? textureMapBG;
    [Bound] public LevelProgress? cs_LevelProgress;
    [Bound] public Node? ui_LevelProgress;

    public bool isFighting;

    /// <summary>The player has yet to take the first step in this chapter.</summary>
    public bool isNewChapter = true;

    private const float StillSeconds = 6;

    private float? _comesUpAt;

    private static string StartPointKey => "OnStartPoint" + LoginAccount.mAccount;

    private bool IsOnCityTab => _currentPanel == UIConfig.MainView;

    /// <summary>The bar with the player's portrait would cover a tab's window, so tabs show only the counters at the top right.</summary>
    public void SetTopUI(bool shown)
    {
        TopLeftUI?.Shown = shown && IsOnCityTab;
        TopRightUI?.Shown = shown;
    }

    public void SetMiddleUI(bool shown)
    {
        Active.AllSetActive(shown, [LeftUI, RightUI, monsterTipsUI, .. tabNames]);
        SetLevelProgressUI(shown);
    }

    public void SetRockerUI(bool shown) => Active.AllSetActive(shown, HandleUI, mapUI);

    public void SetBottomUI(bool shown) => BottomUI?.Shown = shown;

    public void SetLevelProgressUI(bool shown) => ui_LevelProgress?.Alpha = shown ? 1 : 0;

    /// <summary>Shows the bars that belong to the current tab.</summary>
    public void SetMainUIShow()
    {
        page.Shown = !isFighting && SceneManager.curScene is MainSceneModel;
        SetTopUI(_currentPanel != UIConfig.PickCardPanel);
        SetMiddleUI(IsOnCityTab);
        SetRockerUI(IsOnCityTab);
        SetBottomUI(true);
        advantureTrans.Shown = !IsOnCityTab;
        TriggerFightBtn?.Scale = IsOnCityTab ? Vector3.One : Vector3.Zero;
        SetToggelState();
    }

    /// <summary>Shows the ring around the current tab's button.</summary>
    private void SetToggelState()
    {
        foreach (var tab in _entries.Where(entry => entry.Screen != "")) tab.Node.Find("current")?.Shown = tab.Screen == _currentPanel;
    }

    /// <summary>A battle screen has opened (true) or closed.</summary>
    public void OnEnterCopy(object? inBattle)
    {
        isFighting = inBattle is true;
        if (isFighting) OnClickCloseNavigation();
        if (!isFighting)
        {
            OnClickAdvanture();
            DispatchMethod.dispatchEvent(BattleUiEvents.CC_Hide_Interface, true);
        }
        SetMainUIShow();
    }

    /// <summary>The profile window has opened (true) or closed; the main screen makes way for it as for a battle.</summary>
    public void OnOpenPerson(object? open) => OnEnterCopy(open);

    /// <summary>Hides the chapter's progress at the start of a new chapter.</summary>
    public static void StandAtStart()
    {
        Prefs.Set(StartPointKey, 0);
        DispatchMethod.dispatchEvent(WorldEvents.CC_ActiveLevelProgress, true);
    }

    /// <summary>The chapter's progress comes up, with a sound, when the player first walks, or has stood still for a while.</summary>
    public void SetActiveLevelProgress(object? payload)
    {
        // A won level counts as well: the player may go from fight to fight without walking, and on another device the key is missing.
        var hasWalked = Prefs.Int(StartPointKey) != 0 || Campaign.getWonLevelsByChapterID(Campaign.getCurChapterId()) is { Count: > 0 };
        isNewChapter = payload as bool? ?? !hasWalked;
        if (!hasWalked && !isNewChapter)
        {
            AudioManager.Instance.PlaySound(AudioType.Sound_UI, "monster_count_01_001");
            Prefs.Set(StartPointKey, 1);
        }
        ui_LevelProgress?.Shown = !isNewChapter;
        if (!isNewChapter) _comesUpAt = null;
        else if (Now.Real >= (_comesUpAt ??= Now.Real + StillSeconds)) SetActiveLevelProgress(false);
    }

    public void UpdateProgress()
    {
        var chapter = ChapterInSight;
        cs_LevelProgress?.InitLevels(chapter);
        if (ConfigManager.Instance.GetChapterDBNode(chapter)?.mapMask.Split('/') is [var pack, var name])
            textureMapBG?.Image = Content.Image(pack, name);
    }
}
