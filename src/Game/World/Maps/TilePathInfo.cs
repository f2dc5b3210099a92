namespace Lantern.Game.World;

/// <summary>One tile reached by the path search: <c>score</c> steps from the start and <c>heuristic</c> steps from the target.</summary>
public record TilePathInfo(Vector2 tile, int cost = 0, int heuristic = 0, int score = 0, TilePathInfo? parent = null);
