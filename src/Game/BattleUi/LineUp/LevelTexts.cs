namespace Lantern.Game.BattleUi;

/// <summary>What several screens show of a level in the same way.</summary>
public static class LevelTexts
{
    /// <summary>"1-3" and the level's name.</summary>
    public static void ShowTitle(Label label, LevelDBNode level)
    {
        var name = int.TryParse(level.name, out var textId) ? label.GetText(textId) : level.name;
        label.Text = $"{level.AreaID}-{level.id % 100} {name}";
    }

    /// <summary>What the level teaches.</summary>
    public static void ShowLesson(Label label, LevelDBNode level) => label.SetText(CommonTool.ToInt32(level.endDescription));

    public static bool IsWon(LevelDBNode level) => LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(level.chapterId, level.id);

    /// <summary>What the next win brings.</summary>
    public static void ShowDrops(Grid grid, LevelDBNode level)
    {
        var drops = IsWon(level)
            ? CommonTool.getSplitByKeyValueList(level.repeatDrop, "|", ",").Select(drop => KeyValuePair.Create(drop.key, drop.value))
            : level._itemDrop.Values.Select(drop => drop.First());
        foreach (var (id, count) in drops)
        {
            if (ConfigManager.Instance.GetItemDBNodeByID(CommonTool.ToInt32(id)) is { } item)
                RewardCell.OfGoods(grid.Node, item.id, CommonTool.ToInt32(count));
        }
        grid.LayOut();
    }
}
