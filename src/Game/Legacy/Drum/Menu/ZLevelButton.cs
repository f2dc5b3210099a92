/*
 * Draws one slip in the list of plays and answers its taps. ZMenu pushes in the play's number,
 * price and progress digit, and the setters turn the digit into paper, sign, marks and the place
 * of the number. A tap on an unchosen slip goes to ZLevelVIew, which moves the choice among the
 * slips, and to ZMenu, which describes the play; a tap on the chosen slip takes the price and
 * starts it. The number must be set before the digit, because the kind of play is looked up by
 * number.
 */
namespace Lantern.Game.Legacy.Drum;

/// <summary>The slip of one play. The first tap chooses it, the second begins it.</summary>
public class ZLevelButton : Component
{
    private const int Open = 1, MuchWon = 2;

    /// <summary>
    /// Indexed by the value of LevelType, as Seals is, so both must keep the order of that enum.
    /// </summary>
    private static readonly string[] Signs = ["attack", "hunt", "offend", "run", "demon1"];
    private static readonly string[] Seals = ["attack1", "hunt1", "defend1", "run1", "demon2"];

    [Bound] public Label showLevelCount = null!, padGold = null!;
    [Bound] public Picture showSign = null!;
    [Bound] public Node showFever = null!, showChoice = null!;

    /// <summary>The marks of its grade.</summary>
    [Bound] public List<Node> unLocokLevel = [];

    public int indext, unlockLevel, reduceGold;
    public bool isSelect;

    private ZLevelVIew? zlw;
    private ZMenu? zMenu;

    private LevelType Type => LevelOptation.LevelTypes[indext];

    public int GetIndext() => indext;

    public void SetIndext(int i)
    {
        indext = i;
        Node.Name = $"Button_{i}";
        showLevelCount.Text = $"{i + 1}";
    }

    public void SetReduceGold(int gold)
    {
        reduceGold = gold;
        padGold.Text = gold == 0 ? "" : $"{gold}";
    }

    /// <summary>0 closed, 1 open, 2 and 3 won.</summary>
    public void SetUnlockLevel(int digit)
    {
        // Stored first, because SetShowColor and SetShowUnLocokCount read the field.
        unlockLevel = digit;
        var (isBoss, isWon) = (Type == LevelType.Boss, digit >= MuchWon);
        SetShowColor(digit != 0);
        showSign.Node.Shown = digit != 0;
        showSign.Name = (isWon ? Seals : Signs)[(int)Type];
        (showSign.Width, showSign.Height) = isBoss ? (46, 46) : (54, 54);
        showSign.Node.Position = new Vector3(0, isBoss ? -5 : -19, 0);
        showLevelCount.Node.Position = digit == 0 ? new Vector3(-31, 40, 0) : new Vector3(0, isBoss ? 33 : 28, 0);
        showLevelCount.Size = digit == 0 ? 16 : 21;
        showLevelCount.Color = digit != 0 && isBoss ? Color.Parse("FFF0CF") : Color.Parse("3A1526");
        showFever.Shown = isWon && ZGameClass.GetFerverUnlock(indext) != 0;
        SetShowUnLocokCount(isWon);
        Node.Get<ScaleTween>()?.Enabled = digit == Open;
    }

    /// <summary>The paper: tied up while the play is closed; dark for a boss, and golden once won.</summary>
    public void SetShowColor(bool isOpen)
    {
        var isBoss = Type == LevelType.Boss;
        Node.Get<Picture>()!.Name = !isOpen
            ? isBoss ? "slip_closed_boss" : "slip_closed"
            : isBoss ? "slip_boss" : unlockLevel >= MuchWon ? "slip_won" : "slip_new";
    }

    /// <summary>As many marks as the play's digit, or none.</summary>
    public void SetShowUnLocokCount(bool on)
    {
        // Digit 2 lights marks 0 and 1, and digit 3 lights mark 2 as well.
        for (var mark = 0; mark < unLocokLevel.Count; mark++) unLocokLevel[mark].Shown = on && mark < unlockLevel;
    }

    public void SetIsSelect(bool on) => showChoice.Shown = isSelect = on;
    public void SetZLevelView(ZLevelVIew view) => zlw = view;

    [Op]
    public void Button()
    {
        if (!isSelect)
        {
            // The view calls SetIsSelect on this slip too, so the next tap passes the check above
            // and starts the play.
            zlw?.SelectIndext(indext);
            zMenu?.SelectLevel(indext);
            // Must follow SelectLevel, which blanks the message line and would wipe out the
            // refusal.
            if (unlockLevel == 0) Refuse();
            return;
        }
        if (unlockLevel == 0)
        {
            Refuse();
            return;
        }
        // The price goes before anything opens. If ChangeGold returns false, the tap ends here and
        // the slip stays chosen.
        if (!ZGameClass.ChangeGold(-reduceGold)) return;

        ZGameClass.level = indext;
        // Play 0 loads its scene directly; the others only raise two events and leave this scene
        // open.
        if (indext == 0)
        {
            ZGameClass.LoadScene(ZGameClass.getGuiSuc(GameData.guiFight) ? DrumBox.Fight : DrumBox.Film);
            return;
        }
        ZGameClass.shopShowPanel = 0;
        DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(DrumEvents.ROLE_SELECT_MODEL_ADD);
    }

    protected override void OnMade()
    {
        zMenu = Node.Above<ZMenu>();
        SetIsSelect(isSelect);
    }

    private void Refuse()
    {
        Node.Shake(new Vector3(5, 0, 0), 0.3f);
        zMenu?.ShowMessage(DisplayLanguage.Pick("还系着呢。先演完前一出。", "Still tied up. Play the one before it first."), Color.Parse("FFB02E"));
    }
}
