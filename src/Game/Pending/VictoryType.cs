/*
 * Holds the single value NULL, which is 0 and so the default of an unset field.
 */
namespace Lantern.Game.Pending;

public enum VictoryType { NULL }
