namespace Lantern.Game.Items;

/// <summary>What a win in a level brings.</summary>
public static class LevelDrops
{
    private const float NarrowestCell = 87, SmallestWithNames = 0.65f, ScaleOfTwoLines = 0.52f, RiseOfTwoLines = 8;

    /// <summary>
    /// What the next win brings. A row that would be wider than its <paramref name="room"/> moves together, then shrinks; where its names
    /// would be too small to read, there are two lines without them, and a tap on the goods tells the name.
    /// </summary>
    public static void Show(Grid grid, LevelDBNode level, float room = float.MaxValue)
    {
        var kinds = Of(level);
        var pitch = room / (Math.Max(kinds.Count, 1) * grid.Node.Scale.X);
        var isNarrow = pitch < grid.Cell.X;
        if (isNarrow)
        {
            grid.Cell = grid.Cell with { X = MathF.Max(pitch, NarrowestCell) };
            grid.Node.Scale *= pitch / grid.Cell.X;
        }
        var hasNames = grid.Node.Scale.X >= SmallestWithNames;
        if (!hasNames)
        {
            MakeTwoLines(grid, kinds.Count, ScaleOfTwoLines);
            grid.Node.Position += Vector3.UnitY * RiseOfTwoLines;
        }
        foreach (var kind in kinds)
        {
            if (ConfigManager.Instance.GetItemDBNodeByID(kind.Key) is not { } item) continue;
            var cell = RewardCell.OfGoods(grid.Node, item.id, kind.Sum());
            cell.ExplainOnTap(item.id);
            cell.m_name.Node.Shown = hasNames;
            if (isNarrow) cell.KeepNameWithin(grid.Cell.X);
        }
        grid.LayOut();
    }

    /// <summary>Prepares the grid for two lines of cells without names.</summary>
    public static void MakeTwoLines(Grid grid, int cells, float scale)
    {
        (grid.PerLine, grid.Cell) = ((cells + 1) / 2, new Vector2(NarrowestCell));
        grid.Node.Scale = new Vector3(scale);
    }

    /// <summary>The amounts that the next win brings, by the id of the goods.</summary>
    private static ILookup<int, int> Of(LevelDBNode level)
    {
        var isWon = LevelTexts.IsWon(level);
        var later = isWon ? level.repeatDrop
            : FoePace.PaysLate(level.lateFrom, RoleManager.Instance.GetLevel()) ? level.lateDrop : null;
        var drops = later != null
            ? CommonTool.getSplitByKeyValueList(later, "|", ",").Select(drop => KeyValuePair.Create(drop.key, drop.value))
            : level._itemDrop.Values.Select(drop => drop.First());
        return drops.ToLookup(drop => CommonTool.ToInt32(drop.Key), drop => CommonTool.ToInt32(drop.Value));
    }
}
