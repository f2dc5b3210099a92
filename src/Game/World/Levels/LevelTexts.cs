using System.Text.RegularExpressions;

namespace Lantern.Game.World;

/// <summary>What several screens show of a level in the same way.</summary>
public static partial class LevelTexts
{
    /// <summary>"1-3" and the level's name.</summary>
    public static string Title(LevelDBNode level) =>
        $"{level.AreaID}-{level.id % 100} {(int.TryParse(level.name, out var textId) ? level.GetText(textId) : level.name)}";

    public static void ShowTitle(Label label, LevelDBNode level) => label.Text = Title(level);

    /// <summary>The number under which the packs of foes hold the one who stands for the level.</summary>
    public static string CreatHeadIcon(LevelDBNode level) =>
        $"{EntityManager.getInstance().getFoeDBNodeByItemId(level.triggerMonsterId)?.IconID}";

    /// <summary>What the level teaches.</summary>
    public static void ShowLesson(Label label, LevelDBNode level) => ShowAdvice(label, CommonTool.ToInt32(level.endDescription));

    /// <summary>The keys that an advice names are the pads', and so are left out for two drums.</summary>
    public static void ShowAdvice(Label label, int textId)
    {
        label.SetText(textId);
        label.Text = ForLayout(label.Text);
    }

    /// <summary>Without the keys that it names, when they are not the player's.</summary>
    public static string ForLayout(string advice) => PianoInputVo.OneButton ? advice : PadKey().Replace(advice, "");

    public static bool IsWon(LevelDBNode level) => TrialManager.IsTrialChapter(level.chapterId)
        ? TrialManager.Instance.GetTrialInfo(level.id)?.passTime > 0
        : LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(level.chapterId, level.id);

    /// <summary>What the next win brings; a row that would be wider than its <paramref name="room"/> shrinks.</summary>
    public static void ShowDrops(Grid grid, LevelDBNode level, float room = float.MaxValue)
    {
        var drops = IsWon(level)
            ? CommonTool.getSplitByKeyValueList(level.repeatDrop, "|", ",").Select(drop => KeyValuePair.Create(drop.key, drop.value))
            : level._itemDrop.Values.Select(drop => drop.First());
        var kinds = drops.ToLookup(drop => CommonTool.ToInt32(drop.Key), drop => CommonTool.ToInt32(drop.Value));
        foreach (var kind in kinds)
        {
            if (ConfigManager.Instance.GetItemDBNodeByID(kind.Key) is { } item)
                RewardCell.OfGoods(grid.Node, item.id, kind.Sum()).ExplainOnTap(item.id);
        }
        grid.LayOut();
        var width = kinds.Count * grid.Cell.X * grid.Node.Scale.X;
        if (width > room) grid.Node.Scale *= room / width;
    }

    [GeneratedRegex(" ?[(（][A-Z][)）]")]
    private static partial Regex PadKey();
}
