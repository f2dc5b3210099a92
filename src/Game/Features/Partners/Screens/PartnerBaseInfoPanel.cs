namespace Lantern.Game.Features.Partners;

/// <summary>A screen about one partner: its portrait, name, quality, race, vocation and stars.</summary>
public class PartnerBaseInfoPanel : UIBaseView
{
    public string _partnerPortraitDir = UIConfig.PartnerPortrait;

    [Bound] public Picture? spriteQuality, spriteRace, spriteVocation, texturePortrait;
    [Bound] public Label? labelName, labelRace, labelVocation;
    [Bound] public Node? nodeStar;

    protected static PartnerBagVo Roster => PartnerBagVo.Instance;

    public void RefreshBaseInfo(PartnerInfo? partner = null)
    {
        partner ??= Roster.CurrentPartner;
        var (id, star) = (partner.goodsID, partner.star);
        labelName?.Text = partner.Name;
        PartnerViewUtility.LoadQuality(id, star, spriteQuality);
        PartnerViewUtility.LoadRaceByPartnerID(id, spriteRace);
        PartnerViewUtility.LoadRaceByPartnerID(id, labelRace);
        PartnerViewUtility.LoadVocationByPartnerId(id, spriteVocation);
        PartnerViewUtility.LoadVocationByPartnerId(id, labelVocation);
        PartnerViewUtility.LoadPortrait(id, texturePortrait, _partnerPortraitDir);
        PartnerViewUtility.LoadStar(id, star, nodeStar);
    }
}
