namespace Lantern.Game.World;

/// <summary>What is played on a map.</summary>
public enum FightType { None = -1, PVE = 0, PVP = 1, Guild = 2, Main = 3, Expedition = 4 }
