namespace Lantern.Game.Features.MainCity;

/// <summary>A chosen cell (row, column), and the game time at which the choice lapses.</summary>
public record SelectObject(Vector2 selectPoint, float selectTime);

/// <summary>The shapes that count as a line, as offsets (row, column).</summary>
public static class EliminateType
{
    public static readonly IReadOnlyList<Vector2[]> eliminateType = [[new(0, 0), new(1, 0), new(2, 0)], [new(0, 0), new(0, 1), new(0, 2)]];
}

/// <summary>The rules of a match-three grid, without a picture: lines clear and refill, and neighbours swap for a line.</summary>
public class Eliminate : Component
{
    private const int Cleared = -1, FewestKinds = 2;
    private const float SelectSeconds = 1.5f;

    /// <summary>Rows and columns.</summary>
    public static readonly Vector2 Size = new(6, 8);

    public readonly List<SelectObject> haveSelectObject = [];

    /// <summary>The kind of each cell, row by row; made in the first frame.</summary>
    public int[][] lattice = [];

    /// <summary>The number of kinds.</summary>
    public int randomNumber = 5;

    public static T[][] Two_Dimensional<T>(Vector2 size) => [.. Enumerable.Range(0, (int)size.X).Select(_ => new T[(int)size.Y])];

    /// <summary>Every line of a grid; lines may overlap.</summary>
    public static List<List<Vector2>> CheckEliminate(int[][] grid) =>
    [
        .. Cells(grid).SelectMany(cell => EliminateType.eliminateType.Select(shape => shape.Select(offset => cell + offset).ToList()))
            .Where(line => line.TrueForAll(cell => Holds(grid, cell) && At(grid, cell) == At(grid, line[0]))),
    ];

    public static int[][] RemoveEliminate(int[][] grid, List<List<Vector2>> lines)
    {
        foreach (var cell in lines.SelectMany(line => line)) At(grid, cell) = Cleared;
        return grid;
    }

    /// <summary>Lets the cells of each row fall toward its end, into the cleared ones.</summary>
    public static int[][] FilledEliminate(int[][] grid)
    {
        foreach (var row in grid) row.OrderBy(kind => kind != Cleared).ToArray().CopyTo(row, 0);
        return grid;
    }

    /// <summary>Gives the cleared cells, or all, a random kind.</summary>
    public int[][] RefreshEliminate(int[][] grid, bool ChangeAll)
    {
        foreach (var cell in Cells(grid).Where(cell => ChangeAll || At(grid, cell) == Cleared))
        {
            At(grid, cell) = Chance.Int(0, Math.Max(randomNumber, FewestKinds));
        }
        return grid;
    }

    public void FindEliminate() => RemoveEliminate(lattice, CheckEliminate(lattice));

    public void FilledEliminate() => FilledEliminate(lattice);

    public void AddEliminate() => RefreshEliminate(lattice, false);

    public void ChangePoint(Vector2 one, Vector2 two) => (At(lattice, one), At(lattice, two)) = (At(lattice, two), At(lattice, one));

    /// <summary>Chooses a cell; false when it is chosen already, or lies outside the grid.</summary>
    public bool AddHaveSelectObject(Vector2 point)
    {
        if (!Holds(lattice, point) || haveSelectObject.Exists(chosen => chosen.selectPoint == point)) return false;
        haveSelectObject.Add(new SelectObject(point, Now.Game + SelectSeconds));
        return true;
    }

    protected override void OnFrame()
    {
        if (lattice.Length == 0) lattice = RefreshEliminate(Two_Dimensional<int>(Size), true);
        haveSelectObject.RemoveAll(chosen => chosen.selectTime < Now.Game);
        while (CheckEliminate(lattice) is [_, ..] lines) RefreshEliminate(RemoveEliminate(lattice, lines), false);
        SwapForALine();
    }

    private void SwapForALine()
    {
        foreach (var (place, one) in haveSelectObject.Index())
        {
            foreach (var two in haveSelectObject.Skip(place).Where(other => Vector2.Distance(one.selectPoint, other.selectPoint) == 1))
            {
                ChangePoint(one.selectPoint, two.selectPoint);
                if (CheckEliminate(lattice).Count > 0)
                {
                    haveSelectObject.RemoveAll(chosen => chosen == one || chosen == two);
                    return;
                }
                ChangePoint(one.selectPoint, two.selectPoint);
            }
        }
    }

    private static IEnumerable<Vector2> Cells(int[][] grid) => grid.SelectMany((row, x) => row.Select((_, y) => new Vector2(x, y)));

    private static bool Holds(int[][] grid, Vector2 cell) => cell.Y >= 0 && cell.Y < grid.ElementAtOrDefault((int)cell.X)?.Length;

    private static ref int At(int[][] grid, Vector2 cell) => ref grid[(int)cell.X][(int)cell.Y];
}
