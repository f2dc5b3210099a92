/*
 * Offers None as its single value, which is also the default of an unset field.
 */
namespace Lantern.Game.Pending;

public enum UIBaseType { None }
