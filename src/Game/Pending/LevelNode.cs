/*
 * Describes a level's node and its low-health ending. An unset node reads as GEAR with Normal
 * blood, and endGameByLowHP may be null, so check it before reading hpPercent.
 */
namespace Lantern.Game.Pending;

public enum MonsterType { Normal, LowBlood }

public enum MonsterBloodType { Normal, BossBlood }

public partial class EndGameByLowHP { public MonsterType monsterType; public float hpPercent; }

public partial class LevelNode { public NodeType nodeType; public EndGameByLowHP? endGameByLowHP; public MonsterBloodType monsterBloodType; }
