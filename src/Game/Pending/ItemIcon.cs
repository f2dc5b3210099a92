namespace Lantern.Game.Pending;

public partial class ItemIcon : Component { public bool InitMaterialItem(int itemId, int expectValue, string normalColor) => true; }
