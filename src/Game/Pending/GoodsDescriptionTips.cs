namespace Lantern.Game.Pending;

public partial class GoodsDescriptionTips : Component { public void SetDate(GoodsVO goods) { } }
