/*
 * Runs the menu scene: it switches between the front and the list, keeps the slips in step with
 * the stored progress, and leads on to the fight or the shop. Progress, gold and the last play
 * live in ZGameClass, so each change is written there first and the slips and labels are then
 * redrawn from it. A tapped slip reports through SelectLevel, and haveSelect then decides the
 * sign, the information and the start button. A hint follows one slip while the player is still in
 * the earliest plays.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>The menu of the box: its front, and the list of the 24 plays.</summary>
public class ZMenu : Component
{
    private const int Gift = 100, Nothing = -1, GuidedLevels = 2, Balance = 3;
    /// <summary>
    /// Handed to the shop through shopShowPanel; MainShop opens its packs at once when it finds 2
    /// there.
    /// </summary>
    private const int ShopPanel = 1, GoldPanel = 2;
    private const float HintAfter = 0.2f;
    private const string OnlyFirstLevel = "1000000000000000000000000", NoLevels = "0000000000000000000000000";

    // A little right of and below the middle of what the hint points to.
    private static readonly Vector3 HintOffset = new(0.05f, -0.16f, 0);

    [Bound] public List<ZLevelButton> levelButton = [];
    [Bound] public Label showLevelInfromation = null!, goldText = null!, showMessageLabel = null!;
    [Bound] public Node menuObject = null!, levelObject = null!, showHitObject = null!, askObject = null!,
        startObject = null!, infoObject = null!;
    [Bound] public Node againObject = null!;

    /// <summary>One sign for each <see cref="LevelType"/>.</summary>
    [Bound] public List<Node> showIcon = [];

    private bool _hints;

    /// <summary>
    /// Index into levelButton, or Nothing. It is also the play's number, so the list must be in the
    /// order of the plays.
    /// </summary>
    public int haveSelect = Nothing;
    public Node? toHitPosition;
    public ZPurchase? zPurchase;

    /// <summary>
    /// The order matters: ZGameClass.menuShowPanel is an index into it, 0 for the front and 1 for
    /// the list.
    /// </summary>
    private Node[] showPanel => [menuObject, levelObject];

    /// <summary>The last play that is open and not yet won; the first when there is none.</summary>
    public int LastUnockLevel
    {
        get
        {
            // Searches from the end, so digits 2, 2, 1, 0 give 2. Play 0 is not tested: 0 also
            // comes back when it is won, and a caller that cares must check its digit.
            for (var level = levelButton.Count - 1; level > 0; level--)
                if (ZGameClass.GetLevelUnlock(level) == 1) return level;
            return 0;
        }
    }

    /// <summary>Starts anew, after a question if there is anything to lose.</summary>
    [Op]
    public void NewGame()
    {
        // A digit below 2 means that the first play is not won yet, so there is no progress to ask
        // about.
        if (ZGameClass.GetIsOnce() || ZGameClass.GetLevelUnlock(0) < 2) NewGameOk();
        else askObject.Shown = true;
    }

    /// <summary>Closes all plays but the first. Army and purse stay.</summary>
    [Op]
    public void NewGameOk()
    {
        (askObject.Shown, againObject.Shown, ZGameClass.level) = (false, false, ZGameClass.NoLevel);
        // Written before the calls below, which read the stored digits for the start button, the
        // slips and the hint.
        ZGameClass.SetLevelUnlock(OnlyFirstLevel);
        ToGameLevel();
        UpdateLevelButton();
        ShowHint();
    }

    /// <summary>Resets army and cups as well.</summary>
    [Op]
    public void ClearButton()
    {
        ZGameClass.SetFerverUnlock(NoLevels);
        for (var unit = 0; unit < ZGameClass.UnitClasses; unit++)
        {
            ZGameClass.SetPlayerLevel(unit, 0);
            // Class 0 keeps one member; the hired classes drop to none.
            ZGameClass.SetHavePlayerCount(unit, unit == 0 ? 1 : 0);
        }
        for (var level = 0; level < levelButton.Count; level++) ZGameClass.setFerverLevelKeys2($"{level}", 0);
        ZGameClass.SetHavePlayerNumber(ZGameClass.FirstArmySize);
        EntityData.creat();
        NewGameOk();
    }

    [Op] public void AskBack() => askObject.Shown = false;
    [Op] public void Continue() => ToGameLevel();

    /// <summary>Repeats the last play with the soldiers who are left. Without any, it opens the shop.</summary>
    [Op]
    public void ToGame()
    {
        // Play 0 may be repeated without soldiers.
        if (ZGameClass.level == 0 || ZGameClass.HasSoldiers) ZGameClass.LoadScene(DrumBox.Fight);
        else ShopButton();
    }

    [Op] public void ShopButton() => OpenShop(ShopPanel);
    [Op] public void GoldButton() => OpenShop(GoldPanel);
    [Op] public void Album() => DrumBox.Show("PawnView@01");
    [Op] public void Leave() => DrumBox.Close();

    /// <summary>Begins the chosen play, as a second tap on its slip does.</summary>
    [Op]
    public void StartButton()
    {
        // The first tap has already marked this slip as chosen, so Button goes on to the payment
        // and the start.
        if (haveSelect != Nothing) levelButton[haveSelect].Button();
    }

    [Op]
    public void ToGameLevel()
    {
        (menuObject.Shown, levelObject.Shown) = (false, true);
        ChangeShowIcon();
        DispatchMethod.dispatchEvent(DrumEvents.GUI_LEVEL_ADD);
    }

    [Op]
    public void LevelBack()
    {
        // Cleared together with the slips' own flags; otherwise StartButton would act on a slip
        // that no longer looks chosen.
        haveSelect = Nothing;
        foreach (var button in levelButton) button.SetIsSelect(false);
        (menuObject.Shown, levelObject.Shown) = (true, false);
    }

    public void SelectLevel(int i)
    {
        haveSelect = i;
        showLevelInfromation.Text = DrumText.Part(DrumText.PlaysText, i);
        // Moves the hint only to slips up to the last open one. With play 2 open, choosing 1 moves
        // it there, while choosing 3 leaves it where it was.
        if (LastUnockLevel <= GuidedLevels && LastUnockLevel >= i) toHitPosition = levelButton[i].Node;
        ShowMessage("", Color.White);
        ChangeShowIcon();
    }

    public void ChangeShowIcon()
    {
        // Nothing is -1 and matches no index, so without a choice every sign is hidden.
        var type = haveSelect == Nothing ? Nothing : (int)LevelOptation.LevelTypes[haveSelect];
        for (var sign = 0; sign < showIcon.Count; sign++) showIcon[sign].Shown = sign == type;
        // A closed play can be chosen and read about, but gets no start button.
        startObject.Shown = haveSelect != Nothing && ZGameClass.GetLevelUnlock(haveSelect) != 0;
        infoObject.Shown = haveSelect != Nothing;
    }

    public void UpdateLevelButton()
    {
        foreach (var (level, button) in levelButton.Index())
        {
            var digit = ZGameClass.GetLevelUnlock(level);
            // The price depends on the play and its digit together, so it can change once the play
            // is won. Without a matching rule it is 0 and the slip shows no price.
            var rule = Array.Find(ZGameClass.unlockLevelCondition, rule => (rule.level, rule.levelCount) == (level, digit));
            // Comes first, since SetUnlockLevel finds the kind of play by this number.
            button.SetIndext(level);
            button.SetReduceGold(rule?.gold ?? 0);
            button.SetUnlockLevel(digit);
        }
    }

    public void ShowMessage(string text, Color colour) => (showMessageLabel.Text, showMessageLabel.Color) = (text, colour);

    protected override void OnMade()
    {
        zPurchase = DrumBox.Find<ZPurchase>();
        zPurchase?.PurchaseSuccessEvent += UpdateState;
        DispatchMethod.registerEvent(DrumEvents.LEVEL_MODEL_ADD, OnLevels);
        DispatchMethod.registerEvent(CoreEvents.CHAPTER_MODEL_ADD, OnLevels);
    }

    protected override void OnGone() => zPurchase?.PurchaseSuccessEvent -= UpdateState;

    protected override void OnFirst()
    {
        // The flag is stored with the gift, so later visits to the menu don't add the gold again.
        if (Prefs.Int("AddGold") == 0)
        {
            ZGameClass.AddGold(Gift);
            Prefs.Set("AddGold", 1);
        }
        UpdateLevelButton();
        UpdateState();
        // A number other than 0 or 1 would hide both panels.
        for (var panel = 0; panel < showPanel.Length; panel++) showPanel[panel].Shown = panel == ZGameClass.menuShowPanel;
        ChangeShowIcon();
        againObject.Shown = ZGameClass.level != ZGameClass.NoLevel;
        CheckDate();
        CheckActivity();
        Later(ShowHint, HintAfter);
    }

    protected override void OnFrame()
    {
        showHitObject.Shown = _hints && GameData.guiCurrent == null;       // a lesson has its own hand
        // Set anew in each frame, so the hint keeps up with a slip that moves; a node that is gone
        // leaves it in place.
        if (toHitPosition.Alive()) showHitObject.WorldPosition = toHitPosition.WorldPosition + HintOffset;
    }

    private static void CheckActivity() => Prefs.Set("Version", Balance);

    /// <summary>If a new day has begun, forgets which plays were given the day before.</summary>
    public static void CheckDate()
    {
        // Two digits of the day in the month, such as 07, compared as text with the stored one.
        var today = $"{Now.Wall.Day:00}";
        if (today == ZGameClass.GetLastDate()) return;
        ZGameClass.SetHaveDateLevel(NoLevels);
        ZGameClass.SetLastDate(today);
    }

    private static void OpenShop(int panel)
    {
        (ZGameClass.shopShowPanel, ZGameClass.shopFormCount) = (panel, Nothing);
        // The panel has to be set before this, because the shop reads it when it starts.
        ZGameClass.LoadScene(DrumBox.Shop);
    }

    private void ShowHint()
    {
        // The second test matters when LastUnockLevel falls back to 0: if play 0 is already won,
        // its digit is not 1 and no hint appears.
        _hints = LastUnockLevel <= GuidedLevels && ZGameClass.GetLevelUnlock(LastUnockLevel) == 1;
        toHitPosition = levelButton[LastUnockLevel].Node;
    }

    /// <summary>
    /// Serves both registered events: the gold is refreshed and the list comes forward, whichever
    /// panel was open.
    /// </summary>
    private void OnLevels(object? _)
    {
        UpdateState();
        ToGameLevel();
    }

    private void UpdateState() => goldText.Text = $"{ZGameClass.GetGold()}";
}
