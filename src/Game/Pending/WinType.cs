namespace Lantern.Game.Pending;

public enum WinType { KillBoss }
