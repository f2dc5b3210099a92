namespace Lantern.Game.Pending;

public enum BattleCommondGroupResult { PERFECT, GOOD, NORMAL, BAD, Foever_GOOD, Foever_PERFECT }
