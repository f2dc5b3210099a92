namespace Lantern.Game.World;

// Path finding and the searches for a free tile.
public partial class Scene
{
    // The order decides between paths of equal length, and the server expects the same choice.
    private static readonly Vector2[] Neighbours =
        [new(-1, 0), new(0, -1), new(-1, -1), new(-1, 1), new(1, -1), new(0, 1), new(1, 0), new(1, 1)];

    /// <summary>The direction code of a step: 0 along x, then round by y to 7; 6 when there is no step.</summary>
    public static int pathToDir(Vector2 from, Vector2 to) => (MathF.Floor(to.X - from.X), MathF.Floor(to.Y - from.Y)) switch
    {
        ( > 0, 0) => 0,
        ( > 0, > 0) => 1,
        (0, > 0) => 2,
        ( < 0, > 0) => 3,
        ( < 0, 0) => 4,
        ( < 0, < 0) => 5,
        ( > 0, < 0) => 7,
        _ => 6,
    };

    /// <summary>The tiles to walk, from the first step up to the target; empty when it is blocked or out of reach.</summary>
    public List<Vector2> findPath(Vector2 startTile, Vector2 targetTile)
    {
        if (IsBlocked(targetTile)) return [];
        var open = new List<TilePathInfo>();
        var seen = new HashSet<Vector2> { startTile };
        calcCost(startTile, null, startTile, targetTile, open);
        while (open.Count > 0)
        {
            var node = findMinPoint(open);
            if (node.tile == targetTile) return PathTo(node);
            foreach (var step in Neighbours)
            {
                var tile = node.tile + step;
                if (seen.Contains(tile) || !isVaildTile(node.tile, step)) continue;
                seen.Add(tile);
                calcCost(tile, node, startTile, targetTile, open);
            }
        }
        return [];
    }

    /// <summary>Puts the node of a tile on the open list.</summary>
    public static void calcCost(Vector2 tile, TilePathInfo? parentNode, Vector2 startTile, Vector2 targetTile, List<TilePathInfo> openList)
    {
        var (score, heuristic) = (StepsBetween(startTile, tile), StepsBetween(tile, targetTile));
        var turn = pathToDir(startTile, tile) - pathToDir(startTile, targetTile);
        openList.Add(new TilePathInfo(tile, score + heuristic + turn, heuristic, score, parentNode));
    }

    /// <summary>Takes the cheapest node off the open list; of equal ones, the earliest.</summary>
    public static TilePathInfo findMinPoint(List<TilePathInfo> openList)
    {
        var (place, node) = openList.Index().MinBy(entry => entry.Item.cost);
        openList.RemoveAt(place);
        return node;
    }

    /// <summary>Whether a step may be taken. One across the width of a tile needs both of its corners free as well.</summary>
    public bool isVaildTile(Vector2 from, Vector2 step) =>
        !IsBlocked(from + step) && (step.X != step.Y || !(IsBlocked(from + step with { Y = 0 }) || IsBlocked(from + step with { X = 0 })));

    /// <summary>A random free tile in a ring around a tile; zero when there is none.</summary>
    public Vector2 findEmptyTile(Vector2 tile, int outerAround, int innerAround)
    {
        var ring = Enumerable.Range(innerAround, Math.Max(outerAround - innerAround, 0)).ToList();
        var free = ring.SelectMany(x => ring.Select(y => new Vector2(x, y)))
            .Where(offset => offset != Vector2.Zero)
            .SelectMany(offset => new[] { tile + offset, tile - offset })
            .Where(candidate => !IsBlocked(candidate))
            .ToList();
        return free.Count == 0 ? Vector2.Zero : free[(int)(Chance.Float() * (free.Count - 1))];
    }

    /// <summary>The first free tile from the target back toward the source; zero when there is none.</summary>
    public Vector2 findeEmptyTileByLine(Vector2 sTile, Vector2 tTile)
    {
        var (endX, endY) = ((int)sTile.X, (int)sTile.Y);
        for (var x = (int)tTile.X; x != endX; x += Math.Sign(endX - x))
        {
            for (var y = (int)tTile.Y; y != endY; y += Math.Sign(endY - y))
            {
                if (!IsBlocked(new Vector2(x, y))) return new Vector2(x, y);
            }
        }
        return Vector2.Zero;
    }

    private static int StepsBetween(Vector2 a, Vector2 b) => (int)Math.Max(Math.Abs(a.X - b.X), Math.Abs(a.Y - b.Y));

    private static List<Vector2> PathTo(TilePathInfo target)
    {
        List<Vector2> path = [target.tile];
        for (var node = target.parent; node?.parent != null; node = node.parent) path.Add(node.tile);
        path.Reverse();
        return path;
    }
}
