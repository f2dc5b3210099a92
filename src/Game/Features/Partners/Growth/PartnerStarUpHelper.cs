namespace Lantern.Game.Features.Partners;

/// <summary>A star-up that spare copies can pay for, with a preview of its result.</summary>
public readonly record struct OneKeyStarUpMatch(PartnerInfo source, List<PartnerInfo> materials, PartnerInfo target);

/// <summary>Finds the partners that can pay for a star.</summary>
public static class PartnerStarUpHelper
{
    public static bool CanStarUp(PartnerInfo? target, IEnumerable<PartnerInfo> partners, out List<PartnerInfo> materials)
    {
        materials = [];
        if (target?.StarRow is not { nextStar: > 0 } || StarUpMaterialInfo.Of(target) is not { Count: > 0 } open) return false;
        foreach (var partner in partners)
        {
            if (partner == target || !open.Exists(place => place.Fits(partner)) || !partner.canBeStarUpMaterial) continue;
            StarUpMaterialInfo.Fill(open, partner);
            materials.Add(partner);
            if (open.Count == 0) return true;
        }
        return false;
    }

    /// <summary>
    /// The partner of each kind that should have the next star: the one with the most stars; among equals the linked one, or else one that
    /// is locked or away, as it cannot be a copy for another. The others are kept as copies for it, even while its star waits for somebody
    /// else.
    /// </summary>
    public static IEnumerable<PartnerInfo> Favourites(IEnumerable<PartnerInfo> partners) =>
        BestOfEachKind(partners.Where(partner => partner.StarRow is { nextStar: > 0 }));

    /// <summary>Those who are not offered for another kind's star, since each may be the only one.</summary>
    public static IEnumerable<PartnerInfo> BestOfEachKind(IEnumerable<PartnerInfo> partners) => partners.GroupBy(
        partner => partner.goodsID, (_, kind) => kind.MaxBy(partner => (partner.star, partner.isLinked, !partner.canBeStarUpMaterial))!);

    /// <summary>Says that an automatic choice has left somebody out.</summary>
    public static void TellPassedOver() =>
        DisplayLanguage.Tip("值得留着的伙伴没有选上，可以自己点。", "Partners worth keeping were passed over. Tap them yourself.");

    /// <summary>All star-ups that take nothing but copies. The best partners come first.</summary>
    public static List<OneKeyStarUpMatch> GetOnyKeyStarUpMatches()
    {
        var all = PartnerBagVo.Instance.FilterPartnerList();
        all.Sort(PartnerBagVo.SortPartnerListByLevel);
        var matches = new List<OneKeyStarUpMatch>();
        foreach (var source in Favourites(all))
        {
            if (!CanStarUp(source, all.Where(copy => copy.goodsID == source.goodsID), out var copies)) continue;
            var target = new PartnerInfo();
            target.Init(source.goodsID, source.InTheArmy().level, source.qualqtyID + 1);
            matches.Add(new OneKeyStarUpMatch(source, copies, target));
        }
        return matches;
    }
}
