/*
 * Fills the screen that tells where one item can be had: the item's way ids become table rows, and
 * CellRows puts a BagSourceItem cell on show for those rows.
 */
namespace Lantern.Game.Items;

/// <summary>Lists the places where an item can be had.</summary>
public class BagSource : GoodUsage
{
    private const int FewRows = 2;

    public int RowItemCount = 1;

    [Bound] public Label m_LabelName = null!, m_LabelDescription = null!;
    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];
    [Bound] public Node m_Quiet = null!;

    public List<GetWayDBNode> m_GetWayDBs = [];

    protected override void OnAwake() => m_UIBaseType = UIBaseType.BagSource;

    protected override void OnInit()
    {
        base.OnInit();
        m_LabelName.Text = GoodsLook.Name(Goods);
        m_LabelDescription.Text = GoodsLook.Description(Goods);
        // OfType drops the nulls of ids that have no row: three ids with one unknown leave two
        // rows.
        m_GetWayDBs = [.. Row.ResolveWayId().Select(ConfigManager.Instance.GetGetWayDBNode).OfType<GetWayDBNode>()];
        new CellRows<BagSourceItem, GetWayDBNode>(
            m_UIWrapcontent, m_UIViewContents, RowItemCount, row => BagSourceItem.Create(row), (cell, way) => cell.SetData(way))
            .Show(m_GetWayDBs);
        // Counted after that filter: two rows show m_Quiet, three hide it.
        m_Quiet.Shown = m_GetWayDBs.Count <= FewRows;
    }
}
