namespace Lantern.Game.Features.Partners;

/// <summary>The story of the partner whose id it is opened with. The first reading brings the gift for the meeting.</summary>
public class PartnerStoryPanel : PartnerBaseInfoPanel
{
    [Bound] public Label labelStory = null!;
    [Bound] public Scroller scrollView = null!;

    private int _partner;

    public PartnerStoryPanel() => m_UIBaseType = UIBaseType.PartnerStoryPanel;

    /// <summary>The gift comes when the story has been read.</summary>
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
