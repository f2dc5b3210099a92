namespace Lantern.Game.Features.Campaign;

/// <summary>Whether a row shows a stack, or the menu to sell it.</summary>
public enum HangUpExploretItemMenu { Default, Sell }

/// <summary>A stack in the bag that a party can take along, or that opens a land.</summary>
public sealed record HangUpExploretItemInfo(GoodsVO Goods)
{
    public HangUpExploretItemMenu Menu { get; init; }
    public ExploretItemDBNode Row { get; } = ConfigManager.Instance.getExploretItemByItemId(Goods.goodsID)!;
    public string UUID => Goods.UUID;
    public int goodsNum => Goods.goodsNum;
    public int price => Row.needDo;

    /// <summary>Whether it can still be used while the party is away.</summary>
    public bool IsCanUse => Row.useItem == 1;

    /// <summary>Whether it is food. Otherwise it opens a land.</summary>
    public bool Tips => Row.mapID < 1;

    /// <summary>Its name, and what it is good for.</summary>
    public string name => $"{GoodsLook.Name(Goods)} · {this.GetText(Land?.name ?? ColumnText.IntOrZero(Luck?.name))}";

    public string description => this.GetText(ColumnText.IntOrZero(Land?.description ?? Luck?.difficulty));

    public HangUpExploretItemInfo SetSellMenu() => this with { Menu = HangUpExploretItemMenu.Sell };

    private ExtraBuffDBNode? Luck => ConfigManager.Instance.getAllExtraBuffDBItemById(ColumnText.IntOrZero(Row.buffId));
    private MapDBNode? Land => ConfigManager.Instance.getHangUpMapById(Row.mapID);
}
