namespace Lantern.Game.Pending;

public partial class BattleUIModel { public static float _closeInputTime = 1.5f; }
