namespace Lantern.Game.Items;

/// <summary>The cell of one gem; among all of them one is marked as chosen.</summary>
public class BagGemItem : GoodsItem
{
    public const string ITEM_PATH = "BagGemItem@01";

    [Lasts(One.Login)] public static Node? m_SelectStateIcon;

    [Bound] public Node m_IconSelectState = null!;

    public override void SetSelectState(bool isActive)
    {
        if (m_SelectStateIcon.Alive()) m_SelectStateIcon.Shown = false;
        if (isActive) (m_SelectStateIcon = m_IconSelectState).Shown = true;
    }
}
