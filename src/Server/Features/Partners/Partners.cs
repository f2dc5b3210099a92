namespace Lantern.Server;

/// <summary>What a role has of its partners besides the goods themselves.</summary>
public sealed class PartnerState
{
    /// <summary>The levels of the resonance slots that have been raised, by slot number.</summary>
    public Dictionary<int, int> SlotLevels { get; set; } = [];

    /// <summary>Every partner ever owned, and whether its gift for the meeting was taken.</summary>
    public Dictionary<int, bool> Met { get; set; } = [];

    /// <summary>Plain partners turn into dust as they are drawn.</summary>
    public bool DecomposesPlain { get; set; }

    /// <summary>A slot keeps up with the best of them by itself, a little behind. Slot 0 stands for no link.</summary>
    public int LevelOfSlot(int slot) => slot == 0 ? 1
        : Math.Max(SlotLevels.GetValueOrDefault(slot, 1), Barracks.ALittleBehind(SlotLevels.Values.Append(1).Max()));
}

/// <summary>The partners' levels, locks and album. A level belongs to a link slot, and so to whichever partner is linked there.</summary>
public sealed class Partners : Feature
{
    internal const int FeatureId = 59;

    private const string LevelReply = "SC_LEVEL_UP_RESONANCE_SLOT", GiftReply = "SC_GET_PARTNER_COLLECT_REWARDS";
    private const string LockReply = "SC_LOCK_PARTNER";
    private const double SharePerFriend = 0.00125;

    public Partners(Realm realm) : base(realm)
    {
        On("CS_LEVEL_UP_RESONANCE_SLOT", RaiseSlot);
        On("CS_GET_PARTNER_COLLECT_REWARDS", ClaimGift);
        On("CS_LOCK_PARTNER", Lock);
    }

    private enum Raise { Done, NotLinked, NotFound, Highest, AboveThePlayer = 5, TooDear }
    private enum Gift { Done, NotMet, Taken }

    /// <summary>The level of the slot that links a partner; 1 without a link.</summary>
    public static int LevelOf(Player player, string uuid) =>
        player.State<PartnerState>().LevelOfSlot(player.State<LineUpState>().Linked.IndexOf(uuid) + 1);

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Slots) SendSlots(player);
    }

    public static void SendSlots(Player player)
    {
        var slots = Enumerable.Range(1, player.State<LineUpState>().Linked.Count)
            .Select(slot => new TableText { ["slotPos"] = slot, ["level"] = player.State<PartnerState>().LevelOfSlot(slot) });
        player.Send("SC_LOAD_ALL_RESONANCE_SLOT", TableText.List(slots));
    }

    // Partners come from many features, but all of them end up in the bag, where new ones are noticed.
    public override void Describe(Player player, Unit own)
    {
        var state = player.State<PartnerState>();
        foreach (var partner in Owned(player)) state.Met.TryAdd(partner.ItemId, false);
        own["PLAYER_PARTNER_COLLECT_INFO"] = TableText.Numbered(state.Met, taken => taken ? 1 : 0).ToString();
        own["PLAYER_PARTNER_AUTO_DECOMPOSE"] = state.DecomposesPlain ? 1 : 0;
    }

    public override void Strengthen(Player player, Strength strength) =>
        strength.AddShare(SharePerFriend * player.State<PartnerState>().Met.Count(entry => entry.Value));

    internal static TableText Answer(Enum code) => new() { ["retCode"] = code };

    internal static IEnumerable<TableText> Listed(IEnumerable<Gain> gains) =>
        gains.Select(gain => new TableText { ["ID"] = gain.ItemId, ["num"] = gain.Count });

    /// <summary>The partners in the bag, without the soldiers that share it.</summary>
    internal IEnumerable<Goods> Owned(Player player) => player.Bag.Goods.Where(goods => goods.Stars != null && StarRow(goods) != null);

    internal Goods? Find(Player player, string uuid) => Owned(player).FirstOrDefault(partner => partner.Uuid == uuid);

    internal TableRow? StarRow(Goods partner) => Tables.Row("partner_stars", partner.ItemId * 100 + (partner.Stars ?? 0));

    private void RaiseSlot(Request request)
    {
        var (player, slot) = (request.Player, request.Int(0, min: 1));
        player.Locks.Require(FeatureId, LevelReply, Answer(Raise.NotFound));
        var partner = Find(player, player.State<LineUpState>().Linked.ElementAtOrDefault(slot - 1) ?? "");
        Refusal.Unless(partner != null, "nobody is linked there", LevelReply, Answer(Raise.NotLinked));

        var level = player.State<PartnerState>().LevelOfSlot(slot);
        Refusal.Unless(level < Tables.Constant("partnerMaxLevel").Int("parameter"), "the last level", LevelReply, Answer(Raise.Highest));
        Refusal.Unless(level < player.Profile.Level, "as high as the player", LevelReply, Answer(Raise.AboveThePlayer));
        var price = Gain.Listed(Tables.Row("partner_levels", partner.ItemId * 1000 + level)!, "cost");
        Refusal.Unless(player.Bag.TryPay(price), "too dear", LevelReply, Answer(Raise.TooDear));

        player.State<PartnerState>().SlotLevels[slot] = level + 1;
        SendSlots(player);          // others may have followed
        request.Reply(LevelReply, new TableText { ["retCode"] = Raise.Done, ["slotPos"] = slot, ["newLevel"] = level + 1 });
    }

    private void ClaimGift(Request request)
    {
        var (player, partnerId) = (request.Player, request.Int(0));
        var met = player.State<PartnerState>().Met;
        Refusal.Unless(met.TryGetValue(partnerId, out var taken), "never met", GiftReply, Answer(Gift.NotMet));
        Refusal.Unless(!taken, "the gift was taken", GiftReply, Answer(Gift.Taken));
        met[partnerId] = true;
        var gift = Gain.Listed(Tables.Row("units", partnerId)!, "collectRewards");
        player.Bag.Add(gift);
        request.Reply(GiftReply, new TableText { ["rewards"] = Listed(gift), ["retCode"] = Gift.Done, ["pID"] = partnerId });
    }

    private void Lock(Request request)
    {
        var (partner, locked) = (Find(request.Player, request.Text(0)), request.Flag(1));
        Refusal.Unless(partner != null, "not the player's partner", LockReply, RewardReply.Refused);
        partner.Locked = locked;
        request.Player.Bag.Changed(partner);
        request.Reply(LockReply, new TableText { ["retCode"] = 0, ["isLock"] = locked ? 1 : 0, ["UUID"] = partner.Uuid });
    }
}
