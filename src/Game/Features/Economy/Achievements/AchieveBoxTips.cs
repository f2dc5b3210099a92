namespace Lantern.Game.Features.Economy;

/// <summary>The bubble over a box that shows what it holds. A tap anywhere closes it.</summary>
public class AchieveBoxTips : UIBaseView
{
    private const int CellWidth = 86, Padding = 20, Gap = 10;

    [Bound] public Picture textureBG = null!;
    [Bound] public Grid itemGrid = null!;

    public AchieveBoxTips() => m_UIBaseType = UIBaseType.AchieveBoxTips;

    public static void Open(List<GoodsVO> goods, Widget box)
    {
        if (UIManager.Instance.OpenPanel(UIConfig.AchieveBoxTips)?.Get<AchieveBoxTips>() is not { } tips) return;
        RewardList.Show(tips.itemGrid, goods);
        tips.textureBG.Width = CellWidth * goods.Count + Padding;
        var place = tips.Node.FromWorld(box.Node.WorldPosition);
        tips.textureBG.Node.Position = new Vector3(place.X, place.Y + (box.Height + tips.textureBG.Height) / 2 + Gap, 0);
    }

    [Op] public void OnClick() => Node.Destroy();
}
