namespace Lantern.Game.Features.Guild;

/// <summary>The war's rewards: title, description, headings, rows of a text and goods, closing line. Texts come as ids.</summary>
public class FamilyRewardPage : GuildPopup
{
    [Bound] public Label m_Tatle = null!, m_des = null!;
    [Bound] public List<Label> m_results = [];
    [Bound] public List<Grid> m_goods = [];

    protected override void OnInit()
    {
        if (_data is not List<List<string>> { Count: >= 4 } lines) return;
        (m_Tatle.Text, m_des.Text) = (TextOf(lines[0]), $"{TextOf(lines[1])}\n{TextOf(lines[^1])}");
        foreach (var (row, result, goods) in lines[3..^1].Zip(m_results, m_goods))
        {
            result.Text = TextOf(row);
            var pairs = row[1].Split('|', '_').Select(ColumnText.IntOrZero).Chunk(2);      // the count stands first
            RewardList.Show(goods, [.. pairs.Select(pair => GoodsVO.Of(pair[1], pair[0]))]);
        }
    }

    private string TextOf(List<string> line) => this.GetText(ColumnText.IntOrZero(line[0]));
}
