namespace Lantern.Game.Pending;

public partial class Drag3D { public static bool open; }
