namespace Lantern.Game.Items;

/// <summary>The stars of a unit's level: the first at level 11, the next at 21, and so on.</summary>
public class ChatItemStar : Component
{
    private const int LevelsForAStar = 10, Most = 7, Middle = 56, HalfStar = 8, Below = -43;

    [Bound] public List<Node> m_listGo = [];

    public void Init(int level)
    {
        if (m_listGo.Count < Most) return;
        foreach (var (place, star) in m_listGo.Index()) star.Shown = LevelsForAStar * (place + 1) < level;
        Node.Position = Node.Position with { X = Middle - HalfStar * ((level - 1) / LevelsForAStar), Y = Below };
    }
}
