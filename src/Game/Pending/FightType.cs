/*
 * Numbers fight kinds from -1, which makes PVE 0 and so the value of an unset GameData.fightType.
 */
namespace Lantern.Game.Pending;

public enum FightType { None = -1, PVE, PVP, Guild, Main, Expedition }
