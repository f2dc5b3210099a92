namespace Lantern.Game.Features.Army;

/// <summary>The line-up that a list of cards is for. Units that are already placed in it are grey in the list.</summary>
public enum BattleQueueItemViewType { BattleQueue, HangUpQueue }

/// <summary>A unit of the army as an upright card. Without a unit it is an empty place.</summary>
public abstract class BattleQueueItemBase : UIBasePanel, IUnitCard
{
    [Bound] public Picture m_IconQualityBorder = null!;
    [Bound] public Picture? m_Icon, m_IconProfessionType;
    [Bound] public Label m_LabelName = null!;
    [Bound] public Label? m_LabelNum, m_LabelPower;
    [Bound] public Node? IconIsBattle, m_IconSelect;

    /// <summary>The mark of the unit that leads the line-up.</summary>
    [Bound] public Node? m_Captain;

    /// <summary>Shows the unit's figure in place of its portrait.</summary>
    [Bound] public StageFigure? m_Figure;

    public Action<BattleQueueItemBase>? onTap;

    /// <summary>Null outside the screens of the line-ups.</summary>
    public BattleQueueItemViewType? ViewType;

    /// <summary>The name, and the same in grey for a unit that is already placed.</summary>
    protected string NormalName = "", GrayName = "";

    protected MonsterDBNode? m_MonsterDBNode;

    public BattleQueueBaseVO? m_BQBaseVO { get; private set; }

    /// <summary>How many seconds the card has to be held to open the unit's own screen.</summary>
    protected abstract float HoldSeconds { get; }

    public void SetDate(BattleQueueBaseVO? unit)
    {
        m_BQBaseVO = unit;
        SetDate(unit?.monsterDBNode);
    }

    /// <summary>Shows a kind of unit, not one that the player owns.</summary>
    public void SetDate(MonsterDBNode? row)
    {
        m_MonsterDBNode = row;
        UpdateUI();
    }

    public void UpdateUI()
    {
        m_IconQualityBorder.Node.Shown = m_MonsterDBNode != null;
        if (m_MonsterDBNode is not { } row) return;
        SetIcon(row);
        SetQualityBorder(row);
        SetPower();
        SetName(row);
        SetProfessionIcon(row);
        SetIsBattleIcon();
        SetLevel();
        SetStarLevel();
    }

    /// <summary>Lets the player hold the card to open the unit's own screen.</summary>
    public void LetHold() => UIButtonLongPressEvent.Once(Node, HoldSeconds, () =>
    {
        if (m_BQBaseVO is { isServerData: true } unit) OpenOwnScreen(unit);
    });

    /// <summary>
    /// Opens the soldiers' screen or, for a hero, the dressing room; while that is locked, the character page or the list of partners.
    /// </summary>
    public static void OpenOwnScreen(BattleQueueBaseVO unit)
    {
        if (unit.isHero)
        {
            if (!HeroPanel.TryOpen(unit)) UIManager.Instance.OpenPanel(unit.IsOwnFigure ? "CharacterPanel@01" : "PartnerListPanel@02");
            return;
        }
        MercenaryIntensify.selectBattleQueueNPCVO = unit;
        ModulesManager.Instance.OpenPanel(ArmyEvents.OPEN_MERCENARY_VIEW);
    }

    public void SetChangeFightPos(int place) => m_BQBaseVO?.ephemeralFightIdx = place;

    public void SetCaptainSprite(bool leads) => m_Captain?.Shown = leads;

    /// <summary>Slides the card to its place from where it is now.</summary>
    public void SetTweenPosition(Vector3 to, float duration) => Node.MoveTo(to, duration);

    [Op]
    public virtual void OnClick()
    {
        if (m_BQBaseVO != null) onTap?.Invoke(this);
    }

    /// <summary>Dragging a card does not count as holding it.</summary>
    [Op] public void OnDragStart() => Node.Get<UIButtonLongPressEvent>()?.OnPress(false);

    protected virtual void SetIcon(MonsterDBNode row)
    {
        m_Icon?.Name = $"{row.iconID}";
        m_Figure?.Show(CommonTool.getRoleResID(row.modelID));
    }

    protected virtual void SetPower()
    {
        m_LabelPower?.Text = m_BQBaseVO is { isServerData: true } unit ? CommonFunction.ChangeNumber(unit.power) : "0";
        m_LabelPower?.Node.Parent!.Shown = m_BQBaseVO is { isServerData: true };
    }

    protected virtual void SetStarLevel() { }

    private static string Pale(string text) => $"[B0B0B0]{text}[-]";

    private void SetQualityBorder(MonsterDBNode row) =>
        m_IconQualityBorder.Name = BattleQueueItemframe.Of(m_BQBaseVO?.quality ?? row.quality);

    private void SetProfessionIcon(MonsterDBNode row) => m_IconProfessionType?.Name = row.vocationTypeName;

    private void SetName(MonsterDBNode row)
    {
        NormalName = m_BQBaseVO?.Name ?? this.GetText(row.nameID);
        GrayName = Pale(NormalName);
    }

    private void SetLevel() => m_LabelNum?.Text = m_BQBaseVO is { isServerData: true } unit ? $"{unit.level}" : "";

    private void SetIsBattleIcon()
    {
        var isPlaced = ViewType switch
        {
            BattleQueueItemViewType.BattleQueue => m_BQBaseVO?.ephemeralFightIdx > 0,
            BattleQueueItemViewType.HangUpQueue => m_BQBaseVO?.ephemeralDiscoveryIdx > 0,
            _ => m_BQBaseVO?.fightIdx > 0,
        };
        IconIsBattle?.Shown = isPlaced;
        var pales = isPlaced && ViewType != null;
        m_LabelName.Text = pales ? GrayName : NormalName;
        if (pales && m_LabelPower != null) m_LabelPower.Text = Pale(m_LabelPower.Text);
        foreach (var picture in new[] { m_IconQualityBorder, m_Icon, m_IconProfessionType }) picture?.Gray = pales;
    }
}
