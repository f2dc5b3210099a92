namespace Lantern.Game.Features.Partners;

/// <summary>The story of the partner whose id it is opened with. The first reading brings the gift for the meeting.</summary>
public class PartnerStoryPanel : PartnerBaseInfoPanel
{
    [Bound] public Label labelStory = null!;
    [Bound] public Scroller scrollView = null!;

    public PartnerStoryPanel() => m_UIBaseType = UIBaseType.PartnerStoryPanel;

    [Op] public void OnClick() => Node.Destroy();

    protected override void RegistEvent() => Listen(PartnersEvents.CC_GET_PARTNER_COLLECT_REWARDS,
        gift => CommonRewardsPanel.OpenPanel((gift as GetPartnerCollectRewardsParam)?.rewards));

    protected override void OnInit()
    {
        var partner = PartnerInfo.Preview(_data as int? ?? Roster.CurrentPartner.goodsID);
        if (PartnerBagModule.CanGetPartnerCollectReward(partner.goodsID) == GetPartnerCollectRewardResult.Success)
            DispatchMethod.dispatchEvent(PartnersEvents.CS_GET_PARTNER_COLLECT_REWARDS, new GetPartnerCollectRewardsParam(partner.goodsID));
        RefreshBaseInfo(partner);
        labelStory.Text = this.GetText(partner.Row?.storyID ?? 0);
        scrollView.Enabled = labelStory.TextHeight > scrollView.Node.Get<Panel>()!.Height;
    }

    // The popup of the gift would lie below the story; it is given the next rank above.
    protected override void OnFrame()
    {
        if (!BagReceive.IsBusy || UIManager.Instance.GetView(UIBaseType.BagReceive) is not { } popup) return;
        popup.m_UIBaseType = UIBaseType.SoulMasterSkillPanel;
        popup.UpdatePanel();
    }
}
