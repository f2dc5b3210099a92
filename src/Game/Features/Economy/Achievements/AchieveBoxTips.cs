/*
 * Sizes a bubble to the goods it is given and places it above the box that was tapped. Open does
 * all the work on the fresh view, and a tap destroys the node.
 */
namespace Lantern.Game.Features.Economy;

/// <summary>The bubble over a box that shows what it holds. A tap anywhere closes it.</summary>
public class AchieveBoxTips : UIBaseView
{
    private const int Cell = 86, Padding = 20, Gap = 10, PerRow = 3, RightEdge = 520;

    [Bound] public Picture textureBG = null!;
    [Bound] public Grid itemGrid = null!;

    public AchieveBoxTips() => m_UIBaseType = UIBaseType.AchieveBoxTips;

    public static void Open(List<GoodsVO> goods, Widget box)
    {
        if (UIManager.Instance.Open<AchieveBoxTips>(UIConfig.AchieveBoxTips) is not { } tips) return;
        RewardList.Show(tips.itemGrid, [.. goods.Order(Comparer<GoodsVO>.Create(AdventureVo.SortGoods))]);
        // Rounds up: 4 goods make (4 + 2) / 3 = 2 rows, so the background is 278 wide and 192
        // high.
        var rows = (goods.Count + PerRow - 1) / PerRow;
        (tips.textureBG.Width, tips.textureBG.Height) = (Cell * Math.Min(goods.Count, PerRow) + Padding, Cell * rows + Padding);
        tips.itemGrid.Node.Position = new Vector3(0, Cell * (rows - 1) / 2f, 0);
        var place = tips.Node.FromWorld(box.Node.WorldPosition);
        // The middle stops half a width short of RightEdge: a bubble 278 wide goes no further
        // right than 381.
        tips.textureBG.Node.Position = new Vector3(
            Math.Min(place.X, RightEdge - tips.textureBG.Width / 2f), place.Y + (box.Height + tips.textureBG.Height) / 2f + Gap, 0);
    }

    [Op] public void OnClick() => Node.Destroy();
}
