/*
 * Names a unit's side; None is 0, yet FoeControl sets its own field to Enemy.
 */
namespace Lantern.Game.Pending;

public enum PVERoleType { None, Role, Enemy }
