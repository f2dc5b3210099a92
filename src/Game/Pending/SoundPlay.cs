namespace Lantern.Game.Pending;

public partial class SoundPlay : Component;
