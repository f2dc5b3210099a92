namespace Lantern.Game.Features.Guild;

/// <summary>What the cells of a reward table hold, except in its first column.</summary>
public enum GuildRewardType { Label, GoodsVo }

/// <summary>The table of the war's rewards: its words, column heads, rows of words or goods, and their measures.</summary>
public class GuildReward
{
    private const float TabelWight = 860, WidestLeft = 170, LeastHeight = 50, LineHeight = 30, GoodsHeight = 90, Margin = 24;
    private const int FontSize = 20;

    public GuildRewardType type;
    public string title = "", des = "";
    public List<string> MiniTitle = [], endDes = [];
    public List<List<string>> Table = [];

    [Lasts(One.Run, "a setting")] private readonly bool _isEnglish = Content.English;

    /// <summary>The goods by row and column, without the first column.</summary>
    public List<List<List<GoodsVO>>> GoodItemList = [];

    /// <summary>The width of the first column and of each other, and the height of the head and of each row.</summary>
    public float LeftWight, ItemWight, TopHeight, ItemHeight;

    public bool IsInThisLanguage => _isEnglish == Content.English;

    private int TabelCount => Table[0].Count;

    /// <summary>Reads title, description, heads, rows and closing lines. A number stands for a text of the text table.</summary>
    public static GuildReward Resolve(List<List<string>> lines)
    {
        var reward = new GuildReward();
        if (lines is not [[var title, ..], [var des, ..], var heads, .. var rest]) return reward;
        (reward.title, reward.des, reward.MiniTitle) =
            (ExtensionManager.Said(title), ExtensionManager.Said(des), heads.ConvertAll(ExtensionManager.Said));
        reward.endDes = [.. rest.Where(line => line.Count == 1).Select(line => ExtensionManager.Said(line[0]))];
        reward.Table = rest.FindAll(line => line.Count > 1);
        if (reward.Table.Count == 0 || heads.Count < 2) return reward;
        reward.SetType();
        reward.CalculateLeft();
        reward.CalculateItemWight();
        reward.CalculateTop();
        reward.CalculateItemHeight();
        return reward;
    }

    /// <summary>The width of a text.</summary>
    public static float GetLabelSizeWidth(string text, int fontSize)
    {
        var label = WidgetTools.Getlabel;
        (label.Size, label.Text) = (fontSize, text);
        return label.TextWidth;
    }

    /// <summary>The goods of a cell "count|item_count|item…"; none in a cell of words.</summary>
    private static List<GoodsVO> Goods(string cell) => cell.IndexOf('|') < 1
        ? []
        : [.. cell.Split('|', '_').Select(ColumnText.IntOrZero).Chunk(2).Where(pair => pair.Length == 2)
            .Select(pair => GoodsVO.Of(pair[1], pair[0]))];

    private static float Widest(IEnumerable<string> words) => words.Max(text => GetLabelSizeWidth(text, FontSize)) + Margin;

    private void SetType()
    {
        GoodItemList = Table.ConvertAll(row => row.Skip(1).Select(Goods).ToList());
        type = GoodItemList.Exists(row => row.Exists(cell => cell.Count > 0)) ? GuildRewardType.GoodsVo : GuildRewardType.Label;
        Table = Table.ConvertAll(row => row.ConvertAll(cell => Goods(cell).Count > 0 ? "" : ExtensionManager.Said(cell)));
    }

    private void CalculateLeft() => LeftWight = Math.Min(Widest(Table.Select(row => row[0]).Append(MiniTitle[0])), WidestLeft);

    private void CalculateItemWight() => ItemWight = (TabelWight - LeftWight) / (TabelCount - 1);

    private void CalculateTop() => TopHeight = HeightFor(MiniTitle);

    private void CalculateItemHeight() =>
        ItemHeight = type == GuildRewardType.GoodsVo ? GoodsHeight : HeightFor(Table.SelectMany(row => row.Skip(1)));

    private float HeightFor(IEnumerable<string> words) => LeastHeight + LineHeight * (int)(Widest(words) / ItemWight);
}
