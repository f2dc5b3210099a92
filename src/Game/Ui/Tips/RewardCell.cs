namespace Lantern.Game.Ui;

/// <summary>Goods or a unit in the frame of their quality, with count and name.</summary>
public class RewardCell : Component
{
    private const string Template = "RewardCell@01";

    // Wide enough for "Moonstone" on one line, and narrow enough that neighbouring names don't overlap.
    private const int WidestName = 104;

    [Bound] public Picture m_frame = null!, m_icon = null!;
    [Bound] public Label m_count = null!, m_name = null!;

    public static RewardCell OfGoods(Node parent, int goodsId, int count)
    {
        var row = ConfigManager.Instance.GetItemDBNodeByID(goodsId);
        var pack = row?.type == (int)GoodsType.Partner ? UIConfig.hero_smallicon : UIConfig.goods;
        var cell = Make(parent);
        cell.Fill(pack, row?.iconID ?? 0, row?.quality ?? 1, row?.nameID ?? 0, count);
        return cell;
    }

    public static RewardCell OfUnit(Node parent, MonsterDBNode row)
    {
        var cell = Make(parent);
        cell.ShowUnit(row);
        return cell;
    }

    public void ShowUnit(MonsterDBNode row) => Fill(UIConfig.hero_smallicon, row.iconID, row.quality, row.nameID, 1);

    /// <summary>From now on a tap on the cell explains the goods.</summary>
    public void ExplainOnTap(int goodsId)
    {
        m_frame.Node.Need<Box>();
        m_frame.Node.Need<Listener>().onClick += _ =>
        {
            if (BagVo.Instance.CreateGoods(goodsId, 1) is { } goods) ItemIcon.Explain(goods, m_frame);
        };
    }

    /// <summary>In a narrow cell, a name of several words takes two lines instead of touching the next one.</summary>
    public void KeepNameWithin(float width)
    {
        if (m_name.Text.Contains(' ')) m_name.Wrap = MathF.Min(m_name.Wrap, width);
    }

    // In a row that is drawn smaller, the texts keep a readable size.
    private static RewardCell Make(Node parent)
    {
        var cell = ResourcesManager.Load(Template)!.Get<RewardCell>()!;
        cell.Node.Put(parent);
        foreach (var label in (ReadOnlySpan<Label>)[cell.m_name, cell.m_count])
        {
            var size = MathF.Max(label.Size, MathF.Ceiling(Label.Smallest / parent.Scale.X));
            (label.Size, label.Height) = (size, label.Height * size / label.Size);
        }
        if (parent.Scale.X < 1) cell.m_name.Wrap = WidestName;
        return cell;
    }

    private void Fill(string pack, int icon, int quality, int nameId, int count)
    {
        m_frame.Name = $"item{Math.Clamp(quality, 1, 5) - 1}";
        (m_icon.Pack, m_icon.Name) = (pack, icon.ToString());
        m_count.Text = count > 1 ? this.GetNumberText(count) : "";
        m_name.Text = this.GetText(nameId);
    }
}
