namespace Lantern.Game.Features.SoulMaster;

/// <summary>The builds that suit a soul weapon.</summary>
public class WeaponSoulSect : Component
{
    [Bound] public Grid m_Grid = null!;

    /// <summary>Title and advice of each build; in the short form only of the first, and briefly.</summary>
    public static List<(string Title, string Content)> Advice(SoulVo soul, bool isShort) =>
    [
        .. ColumnText.Groups(soul.soulDB?.RecommendBd ?? "", "|", ",").Take(isShort ? 1 : int.MaxValue)
            .Select(entry => (soul.GetText(entry[0], isShort ? 1 : 0), soul.GetText(entry[1], isShort ? 1 : 0))),
    ];

    /// <param name="isOne">The long form.</param>
    public void SetData(SoulVo soul, bool isOne)
    {
        foreach (var former in m_Grid.Node.Children) former.Destroy();
        foreach (var (title, content) in Advice(soul, !isOne)) GoodsLook.Make<SectItem>("SectItem@01", m_Grid.Node).Init(title, content);
        m_Grid.LayOut();
    }
}

/// <summary>One such build.</summary>
public class SectItem : Component
{
    [Bound] public Label m_LabelTitel = null!, m_LabelContent = null!;

    public void Init(string title, string content) => (m_LabelTitel.Text, m_LabelContent.Text) = (title, content);
}
