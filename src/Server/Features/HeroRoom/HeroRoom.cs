/*
 * Keeps six upgradable lamps per player and turns them into fighting strength. The constructor
 * binds client messages to handlers; the three that change a lamp first resolve it through LampOf,
 * which also checks the locks. Each of those handlers makes payment its last refusal, and only
 * then alters the saved MirrorState. Strengthen reads that same state along with the worn
 * equipment, so a lamp's gift depends on both. Feeding and wick changes take turns: feeding stops
 * at each tenth level until ChangeWick adds a star.
 */
namespace Lantern.Server;

/// <summary>One of the six lamps of the dressing room's mirror.</summary>
public sealed class MirrorLamp
{
    /// <summary>What has been gathered toward the next level.</summary>
    public int Experience { get; set; }

    public int Level { get; set; } = 1;
    /// <summary>
    /// Counts the wicks changed so far; WantsWick compares it with the tens of the level.
    /// </summary>
    public int Stars { get; set; }

    /// <summary>The stones that are set into it, by item id; 0 for an empty place.</summary>
    public int[] Stones { get; set; } = [0, 0];
}

/// <summary>The saved lamps of a role, in their order.</summary>
public sealed class MirrorState
{
    /// <summary>
    /// There must be as many entries as LampsPerMirror, since LampOf indexes this list with any
    /// number the request may carry.
    /// </summary>
    public List<MirrorLamp> Lamps { get; set; } = [new(), new(), new(), new(), new(), new()];
}

/// <summary>
/// The mirror of the dressing room. Each lamp lights up one piece that is worn: it grows with the spare pieces that it is fed,
/// wants new wicks now and then, and holds two stones. What it adds goes by the tables of content/scripts/world/mirror.lua.
/// </summary>
public sealed class HeroRoom : Feature
{
    /// <summary>
    /// Lamp locks run on from FirstLampLock by index, 141 to 146 for the six lamps, so StonesLock
    /// is the next number after them.
    /// </summary>
    private const int LastLevel = 80, Lock = 47, FirstLampLock = 141, StonesLock = 147, LampsPerMirror = 6;
    /// <summary>
    /// The first two are row ids of the table "configure", read through Steps.
    /// </summary>
    private const int OpeningLevelsOfFrames = 2, LevelsOfStones = 1, MostPieces = 200, BestQuality = 5, LevelsPerStar = 10;
    private const string StrengthReply = "ITEM_SC_EQUIPSLOTSTRENGTH_RET", PromoteReply = "ITEM_SC_EQUIPSLOTPROMOTE_RET";
    private const string InlayReply = "ITEM_SC_EQUIPSLOTINLAY_RET", Failed = "0", Done = "1";

    // The columns in which the rows of lamps and of stones keep what they add.
    private static readonly (string Lamp, string Stone, string Field)[] Gifts =
        [("at", "maxAt", Strength.Attack), ("df", "maxDf", Strength.Defence), ("hp", "maxHP", Strength.Life)];

    public HeroRoom(Realm realm) : base(realm)
    {
        On("ITEM_CS_INSTALL", PutOn);
        On("ITEM_CS_UNINSTALL", TakeOff);
        On("ITEM_CS_EQUIPSLOTSTRENGTH", Feed);
        On("ITEM_CS_EQUIPSLOTPROMOTE", ChangeWick);
        On("ITEM_CS_EQUIPSLOTINLAY", SetStone);
        Accept("CS_Hero_Pause", "CS_Hero_resume");
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step == LoginStep.Slots) SendLamps(player);
    }

    public override void Strengthen(Player player, Strength strength)
    {
        if (!player.Locks.IsOpen(Lock)) return;
        var worn = Equipment.Worn(player);
        // A lamp whose own lock is still closed adds nothing, though its saved state exists from
        // the start.
        foreach (var (index, lamp) in player.State<MirrorState>().Lamps.Index().Where(entry => IsOpen(player, entry.Index)))
        {
            // The lamp's row of level 1 and quality 1 serves here only to learn which equipment
            // slot it belongs to.
            var piece = worn.Find(goods => goods.Slot == RowOf(index, 1, 1).Int("type"));
            // The quality of the worn piece picks the row, so swapping the piece changes the gift
            // without touching the lamp. With the slot empty there is no light, but stones and
            // lamp levels below still count.
            var light = piece == null ? null : RowOf(index, lamp.Level, Tables.Row("equipment", piece.ItemId)!.Int("Quality"));
            var stones = lamp.Stones.Where(id => id != 0).Select(id => Tables.Row("lamp_stones", id)!).ToList();
            foreach (var (column, stoneColumn, field) in Gifts)
                strength.AddShare(field, (light?.Number(column) ?? 0) + stones.Sum(stone => stone.Number(stoneColumn)));
            // A lamp at level 12 with one stone of level 3 adds 11 + 3 = 14; a new, empty one adds
            // 0.
            strength.ExtraPower += lamp.Level - 1 + stones.Sum(stone => stone.Int("level"));
        }
    }

    private static bool IsOpen(Player player, int index) => player.Locks.IsOpen(FirstLampLock + index);

    private static void SendLamps(Player player) => player.Send("ITEM_SC_LOADALLEQUIPSLOT",
        $"slots {string.Join(' ', player.State<MirrorState>().Lamps.Index().Select(Told))} ");

    /// <summary>
    /// A new first lamp reads "1 0 1 0 0 0": number, experience, level, stars and two empty places.
    /// </summary>
    private static string Told((int Index, MirrorLamp Lamp) entry) =>
        $"{entry.Index + 1} {entry.Lamp.Experience} {entry.Lamp.Level} {entry.Lamp.Stars} {string.Join(' ', entry.Lamp.Stones)}";

    // The arguments: 1, then the piece's item, UUID and slot. The UUID is enough.
    private void PutOn(Request request)
    {
        var player = request.Player;
        player.Locks.Require(Lock);
        Realm.Feature<Equipment>().PutOn(player, request.Text(2));
        request.Reply("ITEM_SC_INSTALL_Ret", 1);
    }

    private void TakeOff(Request request)
    {
        var player = request.Player;
        player.Locks.Require(Lock);
        // Wearing null empties the slot, and a null result means that nothing came off.
        Refusal.Unless(Equipment.Wear(player, request.Int(0), null) != null, "nothing is worn there");
        Realm.Feature<Equipment>().PushSlots(player);
        request.Reply("ITEM_SC_UNINSTALL_Ret", 1);
    }

    private static (int Index, MirrorLamp Lamp) LampOf(Request request)
    {
        // The client counts lamps from 1 and the list from 0, so lamp 3 becomes index 2 and needs
        // lock 143.
        var index = request.Int(0, min: 1, max: LampsPerMirror) - 1;
        request.Player.Locks.Require(Lock);
        request.Player.Locks.Require(FirstLampLock + index);
        return (index, request.Player.State<MirrorState>().Lamps[index]);
    }

    /// <summary>
    /// The row id is its three numbers written side by side: index 2, level 15 and quality 4 give
    /// 3154. Levels beyond the last use the last level's row.
    /// </summary>
    private TableRow RowOf(int index, int level, int quality) =>
        Tables.Row("lamp_levels", int.Parse($"{index + 1}{Math.Min(level, LastLevel)}{quality}"))!;

    /// <summary>
    /// At level 10 with no star, 0 &lt; 1 holds and the lamp must wait; at level 25 with two stars
    /// it does not. At the last level no wick is wanted.
    /// </summary>
    private static bool WantsWick(MirrorLamp lamp) => lamp.Level < LastLevel && lamp.Stars < lamp.Level / LevelsPerStar;

    // The lamp takes the pieces, and rises as many levels as they are worth; what is left over counts toward the next.
    private void Feed(Request request)
    {
        var (player, (index, lamp)) = (request.Player, LampOf(request));
        Refusal.Unless(lamp.Level < Math.Min(player.Profile.Level, LastLevel), "the lamp has reached its highest level for now",
            StrengthReply, Failed);
        Refusal.Unless(!WantsWick(lamp), "it wants a new wick first", StrengthReply, Failed);

        // Pieces stand at every second argument from 2 on, so the fourth is at 8. Distinct keeps a
        // piece that is named twice from counting twice.
        var pieces = Enumerable.Range(0, request.Int(1, min: 0, max: MostPieces))
            .Select(place => player.Bag.Find(request.Text(2 + 2 * place))).Distinct().ToList();
        // A piece that is missing, worn, locked or used up becomes null here, and a single null
        // refuses the whole request.
        var rows = pieces.ConvertAll(piece => piece is { Slot: 0, Locked: false, Count: > 0 }
            ? Tables.Row("equipment", piece.ItemId) : null);
        Refusal.Unless(!rows.Contains(null), "not a spare piece of the player's", StrengthReply, Failed);
        var experience = lamp.Experience + rows.Sum(row => row!.Int("exp"));
        // Experience left over from a stop for a wick may already pay for the next level, so an
        // empty list is accepted then.
        Refusal.Unless(rows.Count > 0 || experience >= Need(lamp.Level + 1), "nothing to feed it", StrengthReply, Failed);
        // Without pieces, the coins are charged once, at the rate for the best quality.
        var qualities = rows.Count > 0 ? rows.Select(row => row!.Int("Quality")) : [BestQuality];
        // Each piece is priced by the next level's row, even if the feeding raises the lamp by
        // several levels.
        var price = qualities.Sum(quality => RowOf(index, lamp.Level + 1, quality).Int("needCoin"));
        Refusal.Unless(player.Bag.TryTake(Currency.Gold, price), "too few coins", StrengthReply, Failed);

        foreach (var piece in pieces)
        {
            piece!.Count = 0;
            player.Bag.Changed(piece);
        }
        lamp.Experience = experience;
        // The conditions are checked anew for each level, so the lamp halts at the player's level
        // or at a due wick and keeps the surplus. The increment comes before the call, so the cost
        // subtracted is the one just compared.
        while (lamp.Level < Math.Min(player.Profile.Level, LastLevel) && !WantsWick(lamp) && lamp.Experience >= Need(lamp.Level + 1))
            lamp.Experience -= Need(++lamp.Level);
        request.Reply(StrengthReply, Done, index + 1, lamp.Level, lamp.Experience, lamp.Stars);

        int Need(int level) => RowOf(index, level, 1).Int("expNeed");
    }

    // The request names the materials too, but the server takes them from the table.
    private void ChangeWick(Request request)
    {
        var (player, (index, lamp)) = (request.Player, LampOf(request));
        Refusal.Unless(WantsWick(lamp), "its wick is still good", PromoteReply, 0);
        // Rows are keyed by lamp number and the level that the wick belongs to: the first lamp's
        // first wick is row 110.
        var row = Tables.Row("lamp_stars", int.Parse($"{index + 1}{(lamp.Stars + 1) * LevelsPerStar}"))!;
        var price = Enumerable.Range(1, 3).Select(part => new Gain(row.Int($"needMatID{part}"), row.Int($"needMatNum{part}")));
        // Unused material columns hold item 0 and are left out of the price.
        Refusal.Unless(player.Bag.TryPay(price.Where(part => part.ItemId != 0)), "too little material", PromoteReply, 0);
        lamp.Stars++;
        request.Reply(PromoteReply, 1, index + 1, lamp.Stars);
    }

    private void SetStone(Request request)
    {
        var (player, (index, lamp)) = (request.Player, LampOf(request));
        var (frame, id) = (request.Int(1, min: 1, max: lamp.Stones.Length), request.Int(2, min: 0));
        player.Locks.Require(StonesLock);
        // An id of 0 only empties the place, so the stone checks and the payment are skipped.
        if (id != 0)
        {
            var stone = Tables.Row("lamp_stones", id);
            // The stone must add at least one of the attributes that this lamp itself adds.
            Refusal.Unless(stone != null && Gifts.Any(gift => stone.Number(gift.Stone) > 0 && RowOf(index, 1, 1).Number(gift.Lamp) > 0),
                "no stone for this lamp", InlayReply, 0);
            Refusal.Unless(player.Profile.Level >= Steps(OpeningLevelsOfFrames)[frame - 1][0], "the place is closed", InlayReply, 0);
            // The last step whose level the player has reached sets the limit, which relies on the
            // steps being in rising order. With none reached the limit is 0.
            var largest = Steps(LevelsOfStones).LastOrDefault(step => step[0] <= player.Profile.Level)?[1] ?? 0;
            Refusal.Unless(stone.Int("level") <= largest, "the stone is too large for the player", InlayReply, 0);
            Refusal.Unless(player.Bag.TryTake(id, 1), "not the player's stone", InlayReply, 0);
        }
        // The former stone goes back to the bag before it is overwritten, and only after the new
        // one has been paid for.
        if (lamp.Stones[frame - 1] is not 0 and var former) player.Bag.Add(former, 1);
        lamp.Stones[frame - 1] = id;
        request.Reply(InlayReply, 1, id, index + 1, frame);
    }

    private List<int[]> Steps(int row) => [.. Tables.Row("configure", row)!.Groups("parameter", ',', '|')];
}
