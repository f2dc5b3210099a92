namespace Lantern.Game.Features.Army;

/// <summary>A unit of the army as an upright card; without a unit it is an empty place.</summary>
public class BattleQueueItemBase : Component
{
    public const string ITEM_PATH = "MercenaryItem@01";

    private static readonly Color Shadow = new(0.25f, 0.2f, 0.25f);

    [Bound] public Picture m_IconQualityBorder = null!, m_Icon = null!, m_IconProfessionType = null!;
    [Bound] public Label m_LabelName = null!, m_LabelNum = null!;
    [Bound] public Node IconIsBattle = null!, m_IconSelect = null!, m_IconLock = null!;
    [Bound] public Grid m_starList = null!;

    public Action<BattleQueueBaseVO>? onTap;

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
    }

    [Op]
    public void OnClick()
    {
        if (m_BQBaseVO != null) onTap?.Invoke(m_BQBaseVO);
    }
}
