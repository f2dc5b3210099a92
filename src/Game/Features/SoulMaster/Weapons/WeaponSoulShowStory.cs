namespace Lantern.Game.Features.SoulMaster;

/// <summary>A soul weapon's story, and advice on the build and the partners that suit it.</summary>
public class WeaponSoulShowStory : UIBaseView
{
    private const int NotPlayedText = 150008;

    [Bound] public Picture m_Weapon = null!, m_Soul = null!;
    [Bound] public Label m_SoulName = null!, m_StoryLabel = null!;
    [Bound] public Scroller m_StoryScrollView = null!;

    /// <summary>The two sections, and the buttons that lead to them.</summary>
    [Bound] public Node m_Story = null!, m_Proposal = null!;
    [Bound] public Toggle m_StoryBtn = null!, m_ProposalBtn = null!;

    /// <summary>The tabs of the advice. The last three only say that the game does not have their subject.</summary>
    [Bound] public Toggle m_Sect = null!, m_Partner = null!, m_Affix = null!, m_Rune = null!, m_StarStone = null!;
    [Bound] public WeaponSoulSect m_SectPanel = null!;
    [Bound] public Node m_PartnerPanel = null!;
    [Bound] public Grid m_GridItems = null!;
    [Bound] public Label m_ProposeTips = null!;

    [Op]
    public void OnClickSection() => (m_Story.Shown, m_Proposal.Shown) = (m_StoryBtn.Value, m_ProposalBtn.Value);

    [Op]
    public void OnClickAdvice()
    {
        (m_SectPanel.Node.Shown, m_PartnerPanel.Shown) = (m_Sect.Value, m_Partner.Value);
        m_ProposeTips.Text = m_Affix.Value || m_Rune.Value || m_StarStone.Value ? this.GetText(NotPlayedText) : "";
    }

    [Op] public override void OnClose() => CloseView(delayTime: 0);

    protected override void OnAwake() => m_UIBaseType = UIBaseType.WeaponSoulShowStory;

    protected override void OnInit()
    {
        if (_data is not SoulVo { soulDB: { } row } soul) return;
        (m_Weapon.Name, m_Soul.Name, m_SoulName.Text, m_StoryLabel.Text) =
            (row.Image01, row.Image02, soul.Name, this.GetText(row.StoryTxt));
        m_StoryScrollView.ToStart();
        m_SectPanel.SetData(soul, isOne: true);
        foreach (var partner in soul.PartnersID)
        {
            var cell = BagGoodItem.Create(m_GridItems.Node);
            cell.Init(GoodsVO.Of(partner, 1));
            cell.HideCount();
            cell.HideBadge();
        }
        m_GridItems.LayOut();
        OnClickAdvice();
    }
}
