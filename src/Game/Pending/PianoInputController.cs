namespace Lantern.Game.Pending;

public partial class PianoInputController : Component { public InputType inputType; }
