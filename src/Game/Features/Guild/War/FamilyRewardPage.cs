namespace Lantern.Game.Features.Guild;

/// <summary>The war's rewards: words, and between them a table of any size.</summary>
public class FamilyRewardPage : GuildPopup
{
    private const float WordsHeight = 36;

    [Bound] public Label m_Tatle = null!;
    [Bound] public Node m_Table = null!;

    private float _y;

    protected override void OnInit()
    {
        var info = Store.GetGuildReward();
        m_Tatle.Text = info.title;
        AddWords(info.des);
        if (info.ItemWight > 0)
        {
            Add<FamilyRewardTitle>(info.TopHeight).SetInit(info);
            for (var row = 0; row < info.Table.Count; row++) Add<FamilyRewardTabel1>(info.ItemHeight).SetInit(info, row);
        }
        info.endDes.ForEach(AddWords);
    }

    private void AddWords(string words)
    {
        if (words != "") Add<FamilyRewardDes>(WordsHeight).m_tetle.Text = words;
    }

    /// <summary>Puts the next block below the last, by its upper left corner.</summary>
    private T Add<T>(float height) where T : Component
    {
        var block = m_Table.AddRow<T>(typeof(T).Name + "@01");
        block.Node.Position = new Vector3(0, _y, 0);
        _y -= height;
        return block;
    }
}

/// <summary>A line of words.</summary>
public class FamilyRewardDes : Component
{
    [Bound] public Label m_tetle = null!;
}

/// <summary>The heads of the columns.</summary>
public class FamilyRewardTitle : Component
{
    public void SetInit(GuildReward info)
    {
        foreach (var (place, head) in info.MiniTitle.Index()) AddCell(info, place, info.TopHeight).SetInit(head, isTitle: true);
    }

    protected FamilyRewardTabelMini AddCell(GuildReward info, int place, float height)
    {
        var cell = Node.AddRow<FamilyRewardTabelMini>("FamilyRewardTabelMini@01");
        var (x, wight) = place == 0 ? (0, info.LeftWight) : (info.ItemWight * (place - 1) + info.LeftWight, info.ItemWight);
        cell.Node.Position = new Vector3(x + wight / 2, -height / 2, 0);
        cell.SetSize(wight, height);
        return cell;
    }
}

/// <summary>A row of the table.</summary>
public class FamilyRewardTabel1 : FamilyRewardTitle
{
    public void SetInit(GuildReward info, int row)
    {
        foreach (var (place, words) in info.Table[row].Index())
        {
            var cell = AddCell(info, place, info.ItemHeight);
            if (place > 0 && info.GoodItemList[row][place - 1] is { Count: > 0 } goods) cell.SetInit(goods);
            else cell.SetInit(words);
        }
    }
}

/// <summary>A cell of the table: words, or goods.</summary>
public class FamilyRewardTabelMini : Component
{
    private const float Border = 4, Margin = 12;

    [Bound] public Picture m_Sprite = null!;
    [Bound] public Label m_Label = null!;
    [Bound] public Grid m_Grid = null!;

    public void SetSize(float wight, float height) =>
        (m_Sprite.Width, m_Sprite.Height, m_Label.Wrap) = (wight + Border, height + Border, wight - Margin);

    public void SetInit(string words, bool isTitle = false) => (m_Label.Text, m_Sprite.Name) = (words, isTitle ? "row_selected" : "row");

    public void SetInit(List<GoodsVO> goods) => RewardList.Show(m_Grid, goods);
}
