namespace Lantern.Game.Pending;

public partial struct ItemInfo { public int id, num; }
