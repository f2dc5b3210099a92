/*
 * Declares a trigger type without named values; its default is 0, and others arise only by
 * casting.
 */
namespace Lantern.Game.Pending;

public enum TriggerType { }
