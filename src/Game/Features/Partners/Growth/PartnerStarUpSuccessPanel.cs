namespace Lantern.Game.Features.Partners;

/// <summary>Celebrates a new star: it flares up alone, then the partner and its new numbers appear.</summary>
public class PartnerStarUpSuccessPanel : PartnerBaseInfoPanel
{
    [Bound] public Puppet effect = null!;
    [Bound] public Node nodeResult = null!, nodeBefore = null!, nodeAfter = null!, btnClose = null!;
    [Bound] public Grid gridAttrs = null!;
    [Bound] public SkillIcon knack = null!;

    public PartnerStarUpSuccessPanel() => m_UIBaseType = UIBaseType.PartnerStarUpSuccessPanel;

    public static void RefreshAttrs(PartnerInfo before, PartnerInfo after, Grid parent, string template) => PartnerChangedAttrItem.Fill(
        parent, PartnerViewUtility.GetStarUpAttrs(after.goodsID, before.GetStarUpConfigID(), after.GetStarUpConfigID()), template);

    /// <summary>Some stars bring a knack, or a better one, in place of higher attributes.</summary>
    public static void ShowKnack(PartnerInfo before, PartnerInfo after, SkillIcon icon)
    {
        icon.Node.Shown = after.StarRow?.knacks != before.StarRow?.knacks;
        if (icon.Node.Shown) icon.Init(UnitKnack.OfPartner(after.partnerID, after.star, after.level)[0]);
    }

    [Op]
    public void OnClick()
    {
        if (btnClose.Shown) CloseView();
    }

    protected override void OnInit() => Run(Present(Roster.GetPartnerInfo((_data as StarUpPartnerParam)?.UUID ?? "")));

    private IEnumerator<Rest> Present(PartnerInfo partner)
    {
        btnClose.Shown = false;
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "partner_starup_01_002");
        effect.Play("flare");
        yield return Rest.Seconds(effect.Length);

        (effect.Node.Shown, nodeResult.Shown) = (false, true);
        AudioManager.Instance.PlaySound(AudioType.Sound_UI, "partner_up_01_002");
        RefreshBaseInfo(partner);
        PartnerItem.Create(nodeBefore).Init(partner.Copy(-1));
        PartnerItem.Create(nodeAfter).Init(partner.Copy());
        RefreshAttrs(partner.Copy(-1), partner, gridAttrs, UIConfig.PartnerChangedAttrItemForStarUp1);
        ShowKnack(partner.Copy(-1), partner, knack);
        gridAttrs.SetAlpha0();
        yield return Rest.Seconds(gridAttrs.PlayTween());
        btnClose.Shown = true;
    }
}
