namespace Lantern.Game.Features.Army;

/// <summary>The list of soldiers or heroes to choose the formation from.</summary>
public class BattleQueueList : Component
{
    private const int PerRow = 9;

    [Bound] public KWUIWrapContent m_UIWrapcontent = null!;
    [Bound] public List<Grid> m_UIViewContents = [];

    private CellRows<BattleQueueItemBase, BattleQueueBaseVO> _cells = null!;

    public void Init(Func<Node, BattleQueueItemBase> make) =>
        _cells = new(m_UIWrapcontent, m_UIViewContents, PerRow, make, (card, unit) => card.SetDate(unit));

    public void Show(List<BattleQueueBaseVO> units, bool stay) => _cells.Show(units, stay);
}
