namespace Lantern.Game.Pending;

public enum CommondActionType { Move, Attack, Dodge, Jump, shake, PoFang, Fanji, DaZhao, None }
