namespace Lantern.Server;

/// <summary>All that uses partners up or gives them back: star-ups, decomposing and returns.</summary>
public sealed class PartnerStars : Feature
{
    private const string StarReply = "SC_STAR_UP_PARTNER", DustReply = "SC_DECOMPOSE_PARTNER";
    private const string PreviewReply = "SC_GET_PARTNER_RESTART_INFO", ReturnReply = "SC_PARTNER_RESTART";
    private const int ReturnFeatureId = 74, LongestList = 16_000;

    public PartnerStars(Realm realm) : base(realm)
    {
        On("CS_STAR_UP_PARTNER", StarUp);
        On("CS_DECOMPOSE_PARTNER", Decompose);
        On("CS_SET_AUTO_DECOMPOSE_PARTNER", request => request.Player.State<PartnerState>().DecomposesPlain = request.Flag(0));
        On("CS_GET_PARTNER_RESTART_INFO", PreviewReturn);
        On("CS_PARTNER_RESTART", Return);
    }

    private enum Star { Done, NotFound, Highest, WrongMaterials, TakesNone }
    private enum Dust { Done, NotFound, InUse, HasStars }
    private enum Back { Done, NotFound, TooDear }

    private Partners Roster => Realm.Feature<Partners>();

    /// <summary>What a partner without stars turns into.</summary>
    internal List<Gain> DustOf(int partnerId) => Gain.Listed(Tables.Row("units", partnerId)!, "decomposeRewards", ',', '|');

    private static bool IsSpare(Player player, Goods partner) =>
        !partner.Locked && !player.State<LineUpState>().Linked.Contains(partner.Uuid) && !Discoveries.IsAway(player, partner);

    private static void UseUp(Player player, Goods partner)
    {
        partner.Count = 0;
        player.Bag.Changed(partner);
    }

    // "target|material|material,target|material". All of them succeed, or none.
    private void StarUp(Request request)
    {
        var (player, text) = (request.Player, request.Text(0, LongestList));
        player.Locks.Require(Partners.FeatureId, StarReply, Partners.Answer(Star.TakesNone));
        var (entries, named) = (text.Split(','), text.Split(',', '|'));
        Require(named.Distinct().Count() == named.Length, "a partner is named twice", Star.WrongMaterials);
        foreach (var uuids in entries.Select(entry => entry.Split('|')))
        {
            var target = Roster.Find(player, uuids[0]);
            Require(target != null, "not the player's partner", Star.NotFound);
            var next = Roster.StarRow(target!)!.Int("nextStar");
            Require(next > 0, "no further star", next == 0 ? Star.Highest : Star.TakesNone);

            var materials = uuids[1..].Select(uuid => Roster.Find(player, uuid)).ToList();
            Require(materials.TrueForAll(spare => spare != null && IsSpare(player, spare)), "a material is not free", Star.WrongMaterials);
            Require(Pay(Roster.StarRow(target!)!, materials!), "the materials do not fit", Star.WrongMaterials);
            materials.ForEach(material => UseUp(player, material!));
            target!.Stars = next;
            player.Bag.Changed(target);
        }
        request.Reply(StarReply, new TableText { ["retCode"] = Star.Done, ["materialUUIDs"] = text });
        player.Did(Deed.PartnerStarUp, entries.Length);

        static void Require(bool holds, string why, Star code) => Refusal.Unless(holds, why, StarReply, Partners.Answer(code));
    }

    /// <summary>Whether the materials are exactly the copies and the kin that a star row asks for.</summary>
    private bool Pay(TableRow star, List<Goods> materials)
    {
        var (copy, kin) = (Price.Of(star, "starUpCostByID"), Price.Of(star, "starUpCostByRace"));
        var copies = materials.Where(material => material.ItemId == copy.Who && QualityOf(material) == copy.Quality).Take(copy.Count);
        return materials.Count == copy.Count + kin.Count && copies.Count() == copy.Count
            && materials.Except(copies).All(other => RaceOf(other.ItemId) == kin.Who && QualityOf(other) == kin.Quality);

        int QualityOf(Goods partner) => Roster.StarRow(partner)!.Int("qualityID");
    }

    private int RaceOf(int partnerId) => Tables.Row("units", partnerId)!.Int("race");

    private void Decompose(Request request)
    {
        var (player, text) = (request.Player, request.Text(0, LongestList));
        player.Locks.Require(Partners.FeatureId, DustReply, Partners.Answer(Dust.NotFound));
        var dust = new List<Gain>();
        foreach (var uuid in text.Split(','))
        {
            var partner = Roster.Find(player, uuid);
            Refusal.Unless(partner != null, "not the player's partner", DustReply, Partners.Answer(Dust.NotFound));
            Refusal.Unless(IsSpare(player, partner), "locked or linked", DustReply, Partners.Answer(Dust.InUse));
            Refusal.Unless(partner.Stars == 0, "it has stars", DustReply, Partners.Answer(Dust.HasStars));
            dust.AddRange(DustOf(partner.ItemId));
            UseUp(player, partner);
        }
        player.Bag.Add(dust);
        request.Reply(DustReply,
            new TableText { ["rewards"] = Partners.Listed(Gain.Merged(dust)), ["retCode"] = Dust.Done, ["UUID"] = text });
    }

    private void PreviewReturn(Request request) => request.Reply(PreviewReply,
        new TableText { ["retCode"] = Back.Done, ["data"] = string.Join('|', Refund(Returnable(request, PreviewReply))) });

    private void Return(Request request)
    {
        var (player, partner) = (request.Player, Returnable(request, ReturnReply));
        var price = Gain.Listed(Tables.Constant("partnerReturnCostItem"), "parameter")[0];
        Refusal.Unless(player.Bag.TryTake(price.ItemId, price.Count), "too dear", ReturnReply, Partners.Answer(Back.TooDear));
        var refund = Refund(partner);
        UseUp(player, partner);
        var isFull = player.Bag.Add(refund);
        request.Reply(ReturnReply, new TableText
        {
            ["retCode"] = Back.Done, ["data"] = string.Join('|', refund), ["endNum"] = Roster.Owned(player).Count(),
            ["isBagMax"] = isFull ? 1 : 0,
        });
    }

    private Goods Returnable(Request request, string reply)
    {
        var (player, refused) = (request.Player, Partners.Answer(Back.NotFound));
        player.Locks.Require(ReturnFeatureId, reply, refused);
        var partner = Roster.Find(player, request.Text(0));
        Refusal.Unless(partner is { Stars: > 0 } && IsSpare(player, partner), "no free partner with stars", reply, refused);
        return partner;
    }

    /// <summary>The partner without stars, and all that they took. Kin come back as the first of their race and quality.</summary>
    private List<Gain> Refund(Goods partner)
    {
        List<Gain> refund = [new(partner.ItemId, 1)];
        for (var star = 0; star < partner.Stars; star++)
        {
            var row = Tables.Row("partner_stars", partner.ItemId * 100 + star)!;
            var (copy, kin) = (Price.Of(row, "starUpCostByID"), Price.Of(row, "starUpCostByRace"));
            if (copy.Count > 0) refund.Add(new Gain(copy.Who, copy.Count));
            if (kin.Count > 0)
                refund.Add(new Gain(Realm.Feature<CardDraw>().Cast(kin.Quality).First(id => RaceOf(id) == kin.Who), kin.Count));
        }
        return Gain.Merged(refund);
    }

    /// <summary>So many partners of one quality, and of one id or one race.</summary>
    private readonly record struct Price(int Who, int Quality, int Count)
    {
        public static Price Of(TableRow star, string column) =>
            star.Ints(column) is [var who, var quality, var count] ? new Price(who, quality, count) : default;
    }
}
