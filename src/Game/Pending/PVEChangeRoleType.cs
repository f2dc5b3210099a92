/*
 * Tells which side a unit changes to; None is 0, so FoeControl's field starts there.
 */
namespace Lantern.Game.Pending;

public enum PVEChangeRoleType { None, ChangeRole, ChangeEnemy }
