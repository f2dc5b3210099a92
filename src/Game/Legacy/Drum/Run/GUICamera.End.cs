namespace Lantern.Game.Legacy.Drum;

// The end of a run, and the ways on.
public partial class GUICamera
{
    private const float EndScreenAfter = 0.1f;
    private const int FriendGold = 50, FirstFriendGems = 1;
    private const string HasTold = "HaveShare";

    [Bound] public Node endShowNext = null!, endShowRestart = null!, lastShow = null!, uiObject = null!;
    [Bound] public Label endWrite = null!, showLevel = null!, showTime = null!, gold_label = null!, diamond_label = null!;

    /// <summary>The coins for telling a friend, once on each play.</summary>
    [Bound] public Node panelShare = null!;

    /// <summary>The gem for telling a friend for the first time.</summary>
    [Bound] public Node showDiamond = null!;

    private bool isLoadFMainUI;

    // Coins and gems on their way to the flag. The tally counts them; if the player leaves before they arrive, they are paid at once.
    private static List<Gold> OnTheWay => Stage.Current.Root.Below<Gold>();

    /// <summary>Raised with the result when a run ends, before anything else changes.</summary>
    public event Action<int>? GameEndEvent;

    public event Action? NextLevelButtonEvent;

    /// <summary>Ends the run, once: not during the opening, a pause or another end.</summary>
    public void GameEnd(int state)
    {
        if (ZGameClass.GameState != ZGameClass.Playing) return;
        GameEndEvent?.Invoke(state);
        ZGameClass.SetGameState(state);
        DispatchMethod.dispatchEvent(DrumEvents.GUI_FIGHT_EXIT);
        stopObject.Shown = false;
        ZGameClass.conflictresult = state == Won;
        ZSound.Effect(state == Won ? "Victory" : "Fail");
        if (state == Won)
        {
            mainCamera.WinChangeLevel();
            sceneStart.showSay.SetSayText(DrumText.Any(DrumText.WonText));
            RoleSpaceView.Learn();
            if (ZGameClass.level == LastLevel)
            {
                Run(LastShow());
                return;
            }
        }
        var prize = state == Won ? (int)(ZGameClass.GetSwapRate() * LevelOptation.LevelGold[ZGameClass.level]) : 0;
        gold_label.Text = $"{prize + mainCamera.levelGold + OnTheWay.Sum(coin => coin.gold)}";
        diamond_label.Text = $"{PlayersProperty.totalDiamond}";
        PlayersProperty.totalDiamond = 0;
        Run(EndTimeShow());
    }

    [Op] public void TryWin() => GameEnd(Won);
    [Op] public void TryLost() => GameEnd(Lost);

    /// <summary>Repeats the play. The army is chosen anew, except for the first play.</summary>
    [Op]
    public void RePlayButton()
    {
        if (!Leaves()) return;
        if (ZGameClass.level == 0) ZGameClass.LoadScene(DrumBox.Fight);
        else DrumBox.LoadMenu(DrumEvents.ROLE_SELECT_MODEL_ADD);
    }

    [Op]
    public void MenuButton()
    {
        if (!Leaves()) return;
        ZGameClass.menuShowPanel = 1;
        DrumBox.LoadMenu(DrumEvents.LEVEL_MODEL_ADD);
    }

    [Op]
    public void NextLevelButton()
    {
        if (isLoadFMainUI) return;
        NextLevelButtonEvent?.Invoke();
        MyDebug.Log(nameof(NextLevelButton));
        ZGameClass.level++;
        OpenShop();
    }

    /// <summary>Copies a line about this play, to send to a friend.</summary>
    [Op]
    public void ButtonShare()
    {
        var row = sceneStart.playerControl.maxferverCount + 1;
        Device.Clipboard = DisplayLanguage.Pick($"我在老戏匣里演完了第 {Level + 1} 出，连对 {row} 个口令！",
            $"I drummed through play {Level + 1} of the Old Plays, with {row} commands in a row!");
        DrumText.Tell("抄好了，贴给朋友看吧。", "Copied. Send it to a friend!");
        if (ZGameClass.GetShareString(Level) == "0") ZGameClass.ChangeGold(FriendGold);
        ZGameClass.SetShareString(Level, "1");
        if (Prefs.Int(HasTold) == 0) ZGameClass.ChangeMoney(-FirstFriendGems);
        Prefs.Set(HasTold, 1);
        UpdateShowGoldText();
        ShowThanks();
    }

    private void ShowThanks() =>
        (panelShare.Shown, showDiamond.Shown) = (ZGameClass.GetShareString(Level) == "0", Prefs.Int(HasTold) == 0);

    /// <summary>Opens the shop, where the army for the chosen play is hired.</summary>
    public void OpenShop()
    {
        if (!Leaves()) return;
        ZGameClass.shopShowPanel = 0;
        ZGameClass.LoadScene(DrumBox.Shop);
    }

    // Only the first press of a button leaves the scene.
    private bool Leaves()
    {
        if (isLoadFMainUI) return false;
        isLoadFMainUI = true;
        ZGameClass.tap = 2;
        ZSound.zSound?.SetSoundState(0);
        OnTheWay.ForEach(coin => coin.PickUp());
        mainCamera.ReducePlayerNumber();
        ZGameClass.SetGameState(ZGameClass.NoLevel);
        return true;
    }

    private IEnumerator<Rest> EndTimeShow()
    {
        yield return Rest.Seconds(EndScreenAfter);
        ShowThanks();
        endShowNext.Shown = ZGameClass.GameState == Won;
        endShowRestart.Shown = ZGameClass.GameState == Lost;
        showLevel.Text = "LV." + (ZGameClass.level + 1);
        showTime.Text = DrumText.Any(DrumText.TimeText) + ":" + ZGameClass.IntToTimeStyle((int)mainCamera.gameTime, 2);
        endShow.Show();
    }

    // After the last play the closing words grow and fade, and then the menu opens.
    private IEnumerator<Rest> LastShow()
    {
        yield return Rest.Seconds(3);
        (uiObject.Shown, lastShow.Shown) = (false, true);
        for (var size = 0f; size < 1; size += Now.GameStep * 0.6f)
        {
            endWrite.Node.Scale = new Vector3(size);
            yield return Rest.Frame;
        }
        yield return Rest.Seconds(3);
        for (var alpha = 1f; alpha > 0; alpha -= Now.GameStep)
        {
            endWrite.Node.Alpha = alpha;
            yield return Rest.Frame;
        }
        MenuButton();
    }
}
