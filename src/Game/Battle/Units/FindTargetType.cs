namespace Lantern.Game.Battle.Units;

/// <summary>Which of several units a search takes.</summary>
public enum FindTargetType { First, Last, ScreenLeft, ScreenCenter, ScreenRight }
