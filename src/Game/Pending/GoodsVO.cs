namespace Lantern.Game.Pending;

public partial class GoodsVO;
