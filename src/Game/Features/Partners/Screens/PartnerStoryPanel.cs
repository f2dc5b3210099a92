namespace Lantern.Game.Features.Partners;

/// <summary>The story of the partner with the given id. Reading it for the first time brings the gift for having met the partner.</summary>
public class PartnerStoryPanel : PartnerBaseInfoPanel
{
    [Bound] public Label labelStory = null!;
    [Bound] public Scroller scrollView = null!;

    private int _partner;

    public PartnerStoryPanel() => m_UIBaseType = UIBaseType.PartnerStoryPanel;

    /// <summary>Closes the story, and claims the gift if it is still due.</summary>
    [Op]
    public void OnClick()
    {
        if (PartnerBagModule.CanGetPartnerCollectReward(_partner) == GetPartnerCollectRewardResult.Success)
            DispatchMethod.dispatchEvent(PartnersEvents.CS_GET_PARTNER_COLLECT_REWARDS, new GetPartnerCollectRewardsParam(_partner));
        Node.Destroy();
    }

    protected override void OnInit()
    {
        var partner = PartnerInfo.Preview(_data as int? ?? Roster.CurrentPartner.goodsID);
        _partner = partner.goodsID;
        RefreshBaseInfo(partner);
        labelStory.Text = this.GetText(partner.Row?.storyID ?? 0);
        scrollView.Enabled = labelStory.TextHeight > scrollView.Node.Get<Panel>()!.Height;
    }
}
