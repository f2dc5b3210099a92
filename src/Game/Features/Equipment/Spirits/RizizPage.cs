namespace Lantern.Game.Features.Equipment;

/// <summary>A page of <see cref="RizizPanel"/>: a list of spirits, and beside it what is done with them.</summary>
public abstract class RizizPage : Component
{
    protected const int TipsText = 60001;

    [Bound] public KWUIWrapContent wrapContent = null!;
    [Bound] public List<Grid> rows = [];
    [Bound] public Node nodeEmpty = null!;

    /// <summary>The template of one spirit in the list, and how many stand in a row.</summary>
    public string ItemName = "";
    public int PerRow = 1;

    private CellRows<RizizSpiritItemBase, SpiritVO>? _cells;

    public List<SpiritVO> Spirits { get; private set; } = [];

    protected static RizizModelVo Store => RizizModelVo.Instance;
    protected static DataEyeInfo Analytics => DataEyeInfo.Current;

    /// <summary>Called when the page's tab is opened.</summary>
    public abstract void InitUI();

    protected abstract void OnTapped(SpiritVO spirit);

    protected abstract void ShowSpirit(RizizSpiritItemBase cell, SpiritVO spirit);

    protected void ShowList(List<SpiritVO> spirits, bool stay = false)
    {
        (Spirits, nodeEmpty.Shown) = (spirits, spirits.Count == 0);
        (_cells ??= new(wrapContent, rows, PerRow, MakeCell, ShowSpirit)).Show(spirits, stay);
    }

    protected void Centre(SpiritVO spirit) => _cells?.Centre(spirit);

    private RizizSpiritItemBase MakeCell(Node row)
    {
        var cell = GoodsLook.Make<RizizSpiritItemBase>(ItemName, row);
        cell.spiritItemCallback = OnTapped;
        return cell;
    }
}
