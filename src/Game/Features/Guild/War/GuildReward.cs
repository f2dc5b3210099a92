namespace Lantern.Game.Features.Guild;

/// <summary>The table of the war's rewards: its words, the heads of its columns, and rows of words or goods.</summary>
public class GuildReward
{
    public string title = "", des = "";
    public List<string> MiniTitle = [], endDes = [];
    public List<List<string>> Table = [];

    /// <summary>Reads title, description, heads, rows and closing lines. A number stands for a text of the text table.</summary>
    public static GuildReward Resolve(List<List<string>> lines)
    {
        var reward = new GuildReward();
        if (lines is not [[var title, ..], [var des, ..], var heads, .. var rest]) return reward;
        (reward.title, reward.des, reward.MiniTitle) = (Said(title), Said(des), heads.ConvertAll(Said));
        reward.Table = rest.FindAll(line => line.Count > 1);
        reward.endDes = [.. rest.Where(line => line.Count == 1).Select(line => Said(line[0]))];
        return reward;
    }

    public static string Said(string words) => int.TryParse(words, out var id) ? ExtensionManager.GetText(null, id) : words;

    /// <summary>The goods of a cell "count|item_count|item…"; none in a cell of words.</summary>
    public static List<GoodsVO> Goods(string cell) => cell.IndexOf('|') < 1
        ? []
        : [.. cell.Split('|', '_').Select(ColumnText.IntOrZero).Chunk(2).Where(pair => pair.Length == 2).Select(pair => GoodsVO.Of(pair[1], pair[0]))];
}
