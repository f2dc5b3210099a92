namespace Lantern.Game.Battle.Units;

public partial class FoeControl { public void AttackedTimer() { } }
