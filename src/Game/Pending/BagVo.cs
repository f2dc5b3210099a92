namespace Lantern.Game.Pending;

public partial class BagVo : Singleton<BagVo> { public GoodsVO? CreateGoods(int goodsId, int count) => null; public int GetGoodsNum(int id) => 0; }
