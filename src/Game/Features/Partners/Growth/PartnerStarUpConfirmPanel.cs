namespace Lantern.Game.Features.Partners;

/// <summary>Shows what a star-up brings and which partners it uses up, for the player to confirm.</summary>
public class PartnerStarUpConfirmPanel : UIBaseView
{
    [Bound] public Node nodeBefore = null!, nodeAfter = null!;
    [Bound] public Picture qualityBefore = null!, qualityAfter = null!;
    [Bound] public Grid gridAttrs = null!, gridMaterials = null!;
    [Bound] public SkillIcon knack = null!;

    public PartnerStarUpConfirmPanel() => m_UIBaseType = UIBaseType.PartnerStarUpConfirmPanel;

    [Op] public override void OnClose() => UIManager.Instance.ClosePanel(UIConfig.PartnerStarUpConfirmPanel);

    [Op]
    public void OnClickConfirm()
    {
        ThinkingDataManager.if_one_click = false;
        if (_data is StarUpPartnerParam param)
            DispatchMethod.dispatchEvent(PartnersEvents.CS_STAR_UP_PARTNER, new List<StarUpPartnerParam> { param });
        OnClose();
    }

    protected override void OnInit()
    {
        if (_data is not StarUpPartnerParam param) return;
        var before = PartnerBagVo.Instance.GetPartnerInfo(param.UUID);
        PartnerItem.Create(nodeBefore).Init(before);
        PartnerItem.Create(nodeAfter).Init(before.Copy(1));
        PartnerViewUtility.LoadQuality(before.goodsID, before.star, qualityBefore);
        PartnerViewUtility.LoadQuality(before.goodsID, before.star + 1, qualityAfter);
        PartnerStarUpSuccessPanel.RefreshAttrs(before, before.Copy(1), gridAttrs, UIConfig.PartnerChangedAttrItemForStarUp2);
        PartnerStarUpSuccessPanel.ShowKnack(before, before.Copy(1), knack);
        foreach (var uuid in param.materialUUIDs) PartnerItem.Create(gridMaterials.Node).Init(PartnerBagVo.Instance.GetPartnerInfo(uuid));
        gridMaterials.LayOut();
    }
}
