namespace Lantern.Game.World;

/// <summary>What several screens show of a level in the same way.</summary>
public static class LevelTexts
{
    private const int RoadNamesText = 170010, KindsOfFoeText = 10000008;
    private const float NarrowestCell = 87, SmallestWithNames = 0.65f, ScaleOfTwoLines = 0.52f, RiseOfTwoLines = 8;

    /// <summary>"1-3" and the level's name.</summary>
    public static string Title(LevelDBNode level) =>
        $"{level.AreaID}-{level.id % 100} {(int.TryParse(level.name, out var textId) ? level.GetText(textId) : level.name)}";

    /// <summary>"Level 1-3", or "Elite 1-3" on a harder road.</summary>
    public static string Place(LevelData level)
    {
        var road = level.levelType switch
        {
            LevelSelectModelVo.LevelType.Elitist => level.GetText(RoadNamesText, 2),
            LevelSelectModelVo.LevelType.Hell => level.GetText(RoadNamesText, 3),
            LevelSelectModelVo.LevelType.Player => DisplayLanguage.Pick("加演", "Encore"),
            _ => DisplayLanguage.Pick("关卡", "Level"),
        };
        return $"{road} {level.levelNode?.AreaID}-{level.levelIndex + 1}";
    }

    /// <summary>The foes' level, as the player meets them now.</summary>
    public static int FoeLevel(LevelDBNode level) => FoePace.FoeLevel(level.level, level.keepsUp == 1, RoleManager.Instance.GetLevel());

    /// <summary>The reward for a win against foes of that level, from an amount in the level's row.</summary>
    public static int Reward(LevelDBNode level, int amount) => FoePace.Reward(amount, level.level, FoeLevel(level));

    public static void ShowTitle(Label label, LevelDBNode level) => label.Text = Title(level);

    /// <summary>The picture name of the foe that stands for the level.</summary>
    public static string CreatHeadIcon(LevelDBNode level) =>
        $"{EntityManager.getInstance().getFoeDBNodeByItemId(level.triggerMonsterId)?.IconID}";

    /// <summary>The rank of that foe: "Captain", "Elite" or "Boss"; for others "".</summary>
    public static string RankOf(LevelDBNode level) =>
        (FoeDBNode.Vocation_Type?)EntityManager.getInstance().getFoeDBNodeByItemId(level.triggerMonsterId)?.VocationType switch
        {
            FoeDBNode.Vocation_Type.captain => level.GetText(KindsOfFoeText, 1),
            FoeDBNode.Vocation_Type.elite => level.GetText(KindsOfFoeText, 2),
            FoeDBNode.Vocation_Type.boss => level.GetText(KindsOfFoeText, 3),
            _ => "",
        };

    public static bool IsWon(LevelDBNode level) => TrialManager.IsTrialChapter(level.chapterId)
        ? TrialManager.Instance.GetTrialInfo(level.id)?.passTime > 0
        : LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(level.chapterId, level.id);

    /// <summary>
    /// What the next win brings. A row that would be wider than its <paramref name="room"/> moves together, then shrinks; where its names
    /// would be too small to read, there are two lines without them, and a tap on the goods tells the name.
    /// </summary>
    public static void ShowDrops(Grid grid, LevelDBNode level, float room = float.MaxValue)
    {
        var kinds = Drops(level);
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
            (grid.PerLine, grid.Cell, grid.Node.Scale) = ((kinds.Count + 1) / 2, new Vector2(NarrowestCell), new Vector3(ScaleOfTwoLines));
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

    /// <summary>The amounts that the next win brings, by the id of the goods.</summary>
    private static ILookup<int, int> Drops(LevelDBNode level)
    {
        var isWon = IsWon(level);
        var later = isWon ? level.repeatDrop
            : FoePace.PaysLate(level.lateFrom, RoleManager.Instance.GetLevel()) ? level.lateDrop : null;
        var drops = later != null
            ? CommonTool.getSplitByKeyValueList(later, "|", ",").Select(drop => KeyValuePair.Create(drop.key, drop.value))
            : level._itemDrop.Values.Select(drop => drop.First());
        return drops.ToLookup(drop => isWon ? CommonTool.ToInt32(drop.Key) : Newcomer(CommonTool.ToInt32(drop.Key), level), drop => CommonTool.ToInt32(drop.Value));
    }

    private static int Newcomer(int goods, LevelDBNode level)
    {
        if (!SoulMasterVo.IsSoldier(goods) || ConfigManager.Instance.GetMonsterDBNode(goods) is not { } unit) return goods;
        var kind = ConfigManager.Instance.GetAllMonsterDBNode()!.Where(other => SoulMasterVo.IsSoldier(other.id) && other.modelID == unit.modelID);
        return Newcomers.Pick(goods, level.AreaID, kind.Select(soldier => (soldier.id, soldier.quality)), id => BagVo.Instance.GetGoodsNum(id) > 0);
    }
}
