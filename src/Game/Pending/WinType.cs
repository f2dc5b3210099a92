/*
 * Tells how a level was won: Flag is 0 and the default, KillBoss is 1.
 */
namespace Lantern.Game.Pending;

public enum WinType { Flag, KillBoss }
