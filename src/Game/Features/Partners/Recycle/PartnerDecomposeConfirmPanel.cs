namespace Lantern.Game.Features.Partners;

/// <summary>Shows what the given partners are turned into, for the player to confirm.</summary>
public class PartnerDecomposeConfirmPanel : UIBaseView
{
    [Bound] public Grid gridRewards = null!;

    public PartnerDecomposeConfirmPanel() => m_UIBaseType = UIBaseType.PartnerDecomposeConfirmPanel;

    private List<PartnerInfo> Partners => _data as List<PartnerInfo> ?? [];

    [Op] public override void OnClose() => CloseView();

    [Op]
    public void OnClickCionfirm()
    {
        Node.Destroy();
        var uuids = string.Join(',', Partners.Select(partner => partner.UUID));
        if (uuids != "") DispatchMethod.dispatchEvent(PartnersEvents.CS_DECOMPOSE_PARTNER, new DecomposePartnerParam(uuids));
    }

    protected override void OnInit()
    {
        var rewards = Partners.Select(partner => CommonTool.getSplitByItemInfo(partner.Row!.decomposeRewards, "|"))
            .GroupBy(item => item.id, (id, alike) => new ItemInfo(id, alike.Sum(item => item.num)));
        CommonRewardsPanel.LoadRewards(rewards, gridRewards);
    }
}
