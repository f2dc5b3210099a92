namespace Lantern.Game.Pending;

public partial class GoodsVO { public int goodsID, goodsNum; public static GoodsVO Of(int id, int num) => new() { goodsID = id, goodsNum = num }; }
