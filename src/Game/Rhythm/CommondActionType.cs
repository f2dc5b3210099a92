namespace Lantern.Game.Rhythm;

/// <summary>The commands. shake taps an object or the weather, PoFang breaks a defence, Fanji defends, DaZhao is the ultimate.</summary>
public enum CommondActionType { Move, Attack, Dodge, Jump, shake, PoFang, Fanji, DaZhao, None }

/// <summary>The judgement of one tap.</summary>
public enum BattleCommondSingleResult { PERFECT, GOOD, NORMAL, BAD, RESET }

/// <summary>The judgement of a whole command.</summary>
public enum BattleCommondGroupResult { PERFECT, GOOD, NORMAL, BAD, Foever_GOOD, Foever_PERFECT }

public enum InputMatchCommandType { none, skill, move, attack, defend }
