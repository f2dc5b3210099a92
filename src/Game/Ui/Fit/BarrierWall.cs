namespace Lantern.Game.Ui;

/// <summary>Marks a wall that bars the way on a stage.</summary>
public class BarrierWall : Component;
