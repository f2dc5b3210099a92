/*
 * Sorts level nodes by kind; GEAR is 0, so a LevelNode with no type set reads as GEAR.
 */
namespace Lantern.Game.Pending;

public enum NodeType { GEAR, FOE, LEVEL_EVENT, WEATHER, PLOTER }
