namespace Lantern.Game.Features.Army;

/// <summary>The soldiers or the heroes among whom the formation is chosen.</summary>
public class BattleQueueList : Component
{
    private const int PerRow = 9;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];

    private CellRows<BattleQueueItemBase, BattleQueueBaseVO> _cells = null!;

    public void Init(Func<Node, BattleQueueItemBase> make) =>
        _cells = new(m_UIWrapcontent, m_UIViewContents, PerRow, make, (card, unit) => card.SetDate(unit));

    public void Show(List<BattleQueueBaseVO> units, bool stay) => _cells.Show(units, stay);

    /// <summary>The card of a unit, if it is in view.</summary>
    public BattleQueueItemBase? CardOf(BattleQueueBaseVO unit) =>
        Node.Shown ? _cells.Cells.FirstOrDefault(card => card.Node.Shown && card.m_BQBaseVO == unit) : null;
}
