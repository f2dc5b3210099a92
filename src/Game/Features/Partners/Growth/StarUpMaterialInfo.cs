namespace Lantern.Game.Features.Partners;

/// <summary>One place to fill for a star: with a copy of one partner, or with anybody of one race. The other number is 0.</summary>
public readonly record struct StarUpMaterialInfo(int race, int partnerID, int qualityID)
{
    /// <summary>The places of a partner's next star, those for copies first.</summary>
    public static List<StarUpMaterialInfo> Of(PartnerInfo target)
    {
        if (target.StarRow is not { } row) return [];
        row.GetStarUpCostByID(out var partnerId, out var copyQuality, out var copies);
        row.GetStarUpCostByRace(out var race, out var kinQuality, out var kin);
        return
        [
            .. Enumerable.Repeat(new StarUpMaterialInfo(0, partnerId, copyQuality), copies),
            .. Enumerable.Repeat(new StarUpMaterialInfo(race, 0, kinQuality), kin),
        ];
    }

    /// <summary>The places that these materials leave open; <paramref name="surplus"/> counts those that fit but find no room.</summary>
    public static List<StarUpMaterialInfo> Missing(PartnerInfo target, IEnumerable<PartnerInfo> materials, out int surplus)
    {
        var (all, open) = (Of(target), Of(target));
        surplus = 0;
        foreach (var material in materials)
        {
            if (!Fill(open, material) && all.Exists(place => place.Fits(material))) surplus++;
        }
        return open;
    }

    /// <summary>Removes the first place that the material fits from the list; false if it fits none.</summary>
    public static bool Fill(List<StarUpMaterialInfo> open, PartnerInfo material)
    {
        var place = open.FindIndex(wanted => wanted.Fits(material));
        if (place >= 0) open.RemoveAt(place);
        return place >= 0;
    }

    public bool Fits(PartnerInfo material) =>
        material.qualqtyID == qualityID && (partnerID != 0 ? material.goodsID == partnerID : material.Race == race);
}
