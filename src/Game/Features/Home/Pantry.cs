namespace Lantern.Game.Features.Home;

/// <summary>
/// A shelf with items for the companion or for the flower bed. An item that the player does not own leads to its shop.
/// After feeding, the shelf stays open until the companion is full.
/// </summary>
public class Pantry : HomePiece
{
    private const float BoardHeight = 222;

    [Bound] public List<PantryItem> cells = [];
    [Bound] public Grid shelf = null!;

    private ShopType _shop;
    private int[] _items = [];
    private bool _isMeal;

    /// <summary>The player is choosing. A shelf that only stays open after feeding gives way to a scene.</summary>
    public bool IsOpen => Node.Shown && !_isMeal;

    /// <summary>Uses one of an item; answers false when none is owned.</summary>
    public static bool Use(int itemId)
    {
        var bag = BagVo.Instance;
        if (bag.GetGoodsNum(itemId) < 1 || bag.GetGoodsVO(bag.GetUUID(itemId)!) is not { } goods) return false;
        bag.ITEM_CS_USEMATERIAL(goods, 1);
        return true;
    }

    public static void OpenShop(ShopType shop) => BagSourceItem.Jump(ShopModule.DoorOf(shop));

    public void Offer(ShopType shop, params int[] items)
    {
        (_shop, _items, _isMeal, Node.Shown) = (shop, items, false, true);
        Fill();
        shelf.LayOut();
        Node.Below<HangingBoard>()[0].Fit(shelf, BoardHeight);
    }

    [Op] public void clickEmpty() => Node.Shown = false;

    [Op]
    public void OnPick(Node cell)
    {
        var isUsed = Use(cell.Get<PantryItem>()!.ItemId);
        _isMeal = isUsed && _shop == ShopType.Food;
        if (!_isMeal) clickEmpty();
        if (!isUsed) OpenShop(_shop);
    }

    protected override void OnShown() => Hear(ItemsEvents.CC_BAG_UPDATE_DATA, _ => Fill());

    protected override void OnFrame()
    {
        if (_isMeal && (Companion["ROLE_CALORIES"] >= CompanionVo.Full || PlotControl.IsPlaying || GuideVo.IsAnyPlaying)) clickEmpty();
    }

    private void Fill()
    {
        foreach (var (place, cell) in cells.Index())
        {
            cell.Node.Shown = place < _items.Length;
            if (cell.Node.Shown) cell.Show(_items[place]);
        }
    }
}

/// <summary>One item of the shelf, with its count.</summary>
public class PantryItem : Component
{
    [Bound] public Picture frame = null!, icon = null!;
    [Bound] public Label count = null!, title = null!, about = null!;

    public int ItemId { get; private set; }

    public void Show(int itemId)
    {
        var (item, owned) = (ConfigManager.Instance.GetItemDBNodeByID(ItemId = itemId)!, BagVo.Instance.GetGoodsNum(itemId));
        (Node.Name, frame.Name, icon.Name, icon.Gray) = ($"Pantry_{itemId}", $"item{item.quality - 1}", $"{item.iconID}", owned == 0);
        (count.Text, title.Text, about.Text) = ($"{owned}", this.GetText(item.nameID), this.GetText(item.descriptionID));
    }
}
