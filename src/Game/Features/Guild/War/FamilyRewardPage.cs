namespace Lantern.Game.Features.Guild;

/// <summary>The war's rewards, a table of any size under its description.</summary>
public class FamilyRewardPage : GuildPopup
{
    private const float Wide = 860, WidestLeft = 170, TextHeight = 50, LineHeight = 30, GoodsHeight = 90, Gap = 6;

    [Bound] public Label m_Tatle = null!;
    [Bound] public Node m_Table = null!;

    private GuildReward _info = new();
    private float _left, _column, _y;

    protected override void OnInit()
    {
        if (_data is not List<List<string>> lines) return;
        _info = GuildReward.Resolve(lines);
        m_Tatle.Text = _info.title;
        AddWords(_info.des);
        if (_info.MiniTitle.Count == 0) return;
        var measure = m_Table.AddRow<FamilyRewardTabelMini>(FamilyRewardTabelMini.Template);
        _left = Math.Min(_info.Table.Select(row => GuildReward.Said(row[0])).Append(_info.MiniTitle[0]).Max(measure.WidthOf), WidestLeft);
        _column = (Wide - _left) / Math.Max(_info.MiniTitle.Count - 1, 1);
        AddRow(_info.MiniTitle, TextHeight + LineHeight * (int)(_info.MiniTitle.Max(measure.WidthOf) / _column), isTitle: true);
        foreach (var row in _info.Table)
        {
            var hasGoods = row.Exists(cell => GuildReward.Goods(cell).Count > 0);
            AddRow(row, hasGoods ? GoodsHeight : TextHeight + LineHeight * (int)(row.Skip(1).Max(cell => measure.WidthOf(GuildReward.Said(cell))) / _column));
        }
        measure.Node.Destroy();
        _info.endDes.ForEach(AddWords);
    }

    private void AddWords(string words)
    {
        if (words == "") return;
        m_Table.AddRow<FamilyRewardTabelMini>(FamilyRewardTabelMini.Template).Show(words, Wide / 2, _y - LineHeight / 2, Wide, height: 0);
        _y -= LineHeight + Gap;
    }

    private void AddRow(List<string> cells, float height, bool isTitle = false)
    {
        foreach (var (place, cell) in cells.Index())
        {
            var (x, width) = place == 0 ? (0, _left) : (_left + _column * (place - 1), _column);
            m_Table.AddRow<FamilyRewardTabelMini>(FamilyRewardTabelMini.Template).Show(cell, x + width / 2, _y - height / 2, width, height, isTitle);
        }
        _y -= height;
    }
}

/// <summary>A cell of the table: words, or goods.</summary>
public class FamilyRewardTabelMini : Component
{
    public const string Template = "FamilyRewardTabelMini@01";

    private const float Border = 4, Margin = 12;

    [Bound] public Picture m_Sprite = null!;
    [Bound] public Label m_Label = null!;
    [Bound] public Grid m_Grid = null!;

    public float WidthOf(string words)
    {
        (m_Label.Wrap, m_Label.Text) = (0, words);
        return m_Label.TextWidth + 2 * Margin;
    }

    /// <param name="height">0 for words without a frame.</param>
    public void Show(string cell, float x, float y, float width, float height, bool isTitle = false)
    {
        Node.Position = new Vector3(x, y, 0);
        var goods = GuildReward.Goods(cell);
        m_Sprite.Node.Shown = height > 0;
        (m_Sprite.Width, m_Sprite.Height, m_Sprite.Name) = (width + Border, height + Border, isTitle ? "row_selected" : "row");
        (m_Label.Wrap, m_Label.Text) = (width - Margin, goods.Count > 0 ? "" : GuildReward.Said(cell));
        RewardList.Show(m_Grid, goods);
    }
}
