namespace Lantern.Game.Features.SoulMaster;

/// <summary>A soul weapon's story, and advice on how to use it: the build, the partners, and what is still to come.</summary>
public class WeaponSoulShowStory : UIBaseView
{
    private const int BuildPart = 0, PartnersPart = 1, RehearsalText = 150008;

    [Bound] public Picture m_Weapon = null!;
    [Bound] public Label m_SoulName = null!, m_StoryLabel = null!;
    [Bound] public WeaponSoulSect m_SectPanel = null!;
    [Bound] public Grid m_GridItems = null!;

    /// <summary>The story and the advice, and their tabs.</summary>
    [Bound] public List<Node> m_Sections = [];
    [Bound] public List<Toggle> m_SectionTabs = [];

    /// <summary>Stands in for advice that nobody has written yet.</summary>
    [Bound] public Label m_Notice = null!;

    [Op]
    public void OnClickSection(int section)
    {
        foreach (var (place, page) in m_Sections.Index()) page.Shown = place == section;
    }

    [Op]
    public void OnClickAdvice(int part)
    {
        (m_SectPanel.Node.Shown, m_GridItems.Node.Shown) = (part == BuildPart, part == PartnersPart);
        m_Notice.Text = part > PartnersPart ? this.GetText(RehearsalText) : "";
    }

    [Op] public override void OnClose() => CloseView(delayTime: 0);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulShowStory;

    protected override void OnInit()
    {
        if (_data is not SoulVo { soulDB: { } row } soul) return;
        (m_Weapon.Name, m_SoulName.Text, m_StoryLabel.Text) = (row.Image01, soul.Name, this.GetText(row.StoryTxt));
        m_SectPanel.SetData(soul, isOne: true);
        foreach (var partner in soul.PartnersID)
        {
            var cell = BagGoodItem.Create(m_GridItems.Node);
            cell.Init(GoodsVO.Of(partner, 1));
            cell.HideCount();
            cell.HideBadge();
        }
        m_GridItems.LayOut();
        OnClickAdvice(BuildPart);
    }
}
