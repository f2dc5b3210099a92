namespace Lantern.Game.Pending;

public partial class MainViewButton : Component { public Node? HandleUI, HandleBtnCenter, TriggerFightBtn; }
