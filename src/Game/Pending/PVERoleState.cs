/*
 * Orders a unit's life states; Alive is the default, and FoeControl treats Action as living too.
 */
namespace Lantern.Game.Pending;

public enum PVERoleState { Alive, Action, Death }
