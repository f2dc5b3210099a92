namespace Lantern.Game.Features.Partners;

/// <summary>A place for one material of a star: the partner chosen for it, or a pale picture of what is wanted.</summary>
public class PartnerStarUpMaterialItem : PartnerItemWithEmpty
{
    [Bound] public Picture spriteBG = null!, spriteRace = null!, texturePartner = null!;
    [Bound] public Node nodeAnybody = null!;

    public void InitByRace(int race, int qualityId)
    {
        Init(null);
        PartnerViewUtility.LoadBackground(qualityId, spriteBG);
        PartnerViewUtility.LoadRaceByID(race, spriteRace);
        (texturePartner.Node.Shown, nodeAnybody.Shown) = (false, true);
    }

    public void InitByPartnerID(int partnerId, int qualityId)
    {
        InitByRace(PartnerInfo.Preview(partnerId).Race, qualityId);
        PartnerViewUtility.LoadIcon(partnerId, texturePartner, PartnerIconType.Rectangle);
        (texturePartner.Node.Shown, nodeAnybody.Shown) = (true, false);
    }
}
