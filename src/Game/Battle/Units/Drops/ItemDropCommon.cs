namespace Lantern.Game.Battle.Units;

/// <summary>The face of dropped goods: their icon in the frame of their quality.</summary>
public class ItemDropCommon : Component
{
    [Bound] public Node m_face = null!;

    public int id, count;

    public void Init(int id, int count)
    {
        (this.id, this.count) = (id, count);
        RewardCell.OfGoods(m_face, id, count).m_name.Node.Shown = false;
    }
}
