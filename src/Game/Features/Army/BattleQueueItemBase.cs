namespace Lantern.Game.Features.Army;

/// <summary>A unit of the army as an upright card; without a unit it is an empty place.</summary>
public class BattleQueueItemBase : Component
{
    public const string ITEM_PATH = "MercenaryItem@01";

    // In calls of a button that is held: about a second for a hero, three for a soldier.
    private const int HeroHolds = 3, SoldierHolds = 13;

    private static readonly Color Shadow = new(0.25f, 0.2f, 0.25f);

    [Bound] public Picture m_IconQualityBorder = null!, m_Icon = null!, m_IconProfessionType = null!;
    [Bound] public Label m_LabelName = null!, m_LabelNum = null!;
    [Bound] public Label? m_LabelPower;
    [Bound] public Node IconIsBattle = null!, m_IconSelect = null!, m_IconLock = null!;
    [Bound] public Node? m_HerosFrame;

    /// <summary>Leads the line-up.</summary>
    [Bound] public Node? m_Captain;

    [Bound] public Grid m_starList = null!;

    public Action<BattleQueueBaseVO>? onTap;

    private int _held;

    public BattleQueueBaseVO? m_BQBaseVO { get; private set; }

    public static BattleQueueItemBase Create(Node parent, Action<BattleQueueBaseVO> onTap)
    {
        var item = GoodsLook.Make<BattleQueueItemBase>(ITEM_PATH, parent);
        item.onTap = onTap;
        return item;
    }

    /// <summary>Shows as many of a row's stars as the unit has.</summary>
    public static void ShowStars(Grid row, BattleQueueBaseVO unit)
    {
        foreach (var (index, star) in row.Node.Children.Index()) star.Shown = index < (unit as BattleQueueNPCVO)?.star;
        row.LayOut();
    }

    public void SetDate(BattleQueueBaseVO? unit, bool isSelected = false, bool? isPlaced = null)
    {
        m_BQBaseVO = unit;
        m_IconSelect.Shown = isSelected;
        m_IconQualityBorder.Node.Shown = unit != null;
        if (unit?.monsterDBNode is not { } row) return;

        (m_IconQualityBorder.Name, m_Icon.Name) = ($"BQitem{row.quality - 1}", $"{row.iconID}");
        m_IconProfessionType.Name = row.vocationTypeName;
        (m_LabelName.Text, m_LabelNum.Text) = (unit.Name, unit.isServerData ? $"{unit.level}" : "");
        (IconIsBattle.Shown, m_IconLock.Shown) = (isPlaced ?? unit.fightIdx > 0, !unit.isServerData);
        m_Icon.Color = unit.isServerData ? Color.White : Shadow;
        ShowStars(m_starList, unit);
        m_HerosFrame?.Shown = unit.isHero;
        m_LabelPower?.Text = unit.isServerData ? $"{unit.power}" : "0";
        // In a line-up, whoever stands in it pales in the list.
        foreach (var picture in new[] { m_IconQualityBorder, m_Icon, m_IconProfessionType }) picture.Gray = isPlaced == true;
    }

    /// <summary>Lets the card be held, which leads to the unit's own screen; <paramref name="remove"/> and <paramref name="save"/> name the way back.</summary>
    public void LetHold(string remove, string save) => UIButtonLongPressEvent.Get(Node).onLongPress = _ =>
    {
        if (m_BQBaseVO is not { isServerData: true } unit || ++_held != (unit.isHero ? HeroHolds : SoldierHolds)) return;
        _held = 0;
        OpenOwnScreen(unit, remove, save);
    };

    /// <summary>A soldier's place is the drill ground, a hero's the dressing room.</summary>
    public static void OpenOwnScreen(BattleQueueBaseVO unit, string remove, string save)
    {
        if (unit.isHero)
        {
            HeroPanel.TryOpen(unit, remove, save);
            return;
        }
        MercenaryIntensify.selectBattleQueueNPCVO = unit;
        ModulesManager.Instance.OpenPanel(ArmyEvents.OPEN_MERCENARY_VIEW, remove, save);
    }

    [Op]
    public void OnClick()
    {
        _held = 0;
        if (m_BQBaseVO != null) onTap?.Invoke(m_BQBaseVO);
    }
}
