namespace Lantern.Server;

/// <summary>The levels of one place where equipment is worn.</summary>
public sealed class EquipSlot
{
    public int Strength { get; set; }
    public int Forging { get; set; }

    /// <summary>The durability that forging has used up.</summary>
    public int Wear { get; set; }
}

/// <summary>Tags that a rebuild has offered for a piece.</summary>
public sealed record OfferedTags(string Uuid, int[] Tags)
{
    /// <summary>Those that the piece had already.</summary>
    public int[] Kept { get; init; } = [];
}

/// <summary>The saved slots of a role, by place. Which piece is worn in them is saved with the goods.</summary>
public sealed class EquipmentState
{
    public Dictionary<int, EquipSlot> Slots { get; set; } = [];
    public OfferedTags? Offer { get; set; }

    public EquipSlot SlotOf(int place) => Slots.TryGetValue(place, out var slot) ? slot : Slots[place] = new EquipSlot();
}

/// <summary>Wearing, locking and recycling equipment, and what the worn pieces give.</summary>
public sealed partial class Equipment : Feature
{
    private const int FeatureId = 62, LooseBag = 4, WornBag = 11;
    private const string Nothing = "0";

    // The tags write one percent as 10000.
    private const double Percent = 10000;

    public Equipment(Realm realm) : base(realm)
    {
        Serve("EQUIP_INSTALL", Install);
        Serve("EQUIP_STRENGTHEN", Raise);
        Serve("EQUIP_FORGE", Forge);
        Serve("EQUIP_RECOVER_DURABILITY", Repair);
        Serve("EQUIP_REBUILD", Rebuild);
        Serve("EQUIP_REBUILD_APPLY", SettleRebuild);
        Serve("EQUIP_DECOMPOSE", Recycle);
        Serve("ITEM_LOCK", Lock);
    }

    private int[] OpeningLevels => field ??= Tables.Constant("equipSlotUnlockLevels").Ints("parameter");

    public static List<Goods> Worn(Player player) => [.. player.Bag.Goods.Where(goods => goods.BagType == WornBag)];

    /// <summary>Puts a piece, or none, into a place. What was there goes back into the bag and is returned.</summary>
    public static Goods? Wear(Player player, int place, Goods? piece)
    {
        var former = WornAt(player, place);
        Move(former, LooseBag, 0);
        Move(piece, WornBag, place);
        return former;

        void Move(Goods? goods, int bag, int slot)
        {
            if (goods == null) return;
            (goods.BagType, goods.Slot) = (bag, slot);
            player.Bag.Changed(goods);
        }
    }

    /// <summary>Wears a piece of the player's where it belongs, by the rules of the equipment screen.</summary>
    public void PutOn(Player player, string uuid)
    {
        PutOn(player, OwnPiece(player, uuid));
        PushSlots(player);
    }

    public void PushSlots(Player player) =>
        player.Send("SC_LOAD_ALL_SLOT_INFOS",
            TableText.List(Enumerable.Range(1, OpeningLevels.Length).Select(place => Told(player, place))));

    public override void AfterLogin(Player player, LoginStep step)
    {
        // Pieces in saves from before there were tags have none, and so could never be rebuilt.
        if (step == LoginStep.ServerTime)
        {
            foreach (var goods in player.Bag.Goods.Where(goods => goods.Tags.Length == 0)) OnNewGoods(goods);
        }
        if (step != LoginStep.Slots) return;
        PushSlots(player);
        if (player.State<EquipmentState>().Offer is { } offer && player.Bag.Find(offer.Uuid) != null)
            player.Send("SC_EQUIP_REBUILD", Told(offer));
    }

    public override void OnNewGoods(Goods goods)
    {
        if (Tables.Row("equipment", goods.ItemId) is { } piece) goods.Tags = RollTags(piece, kept: []);
    }

    public override void Strengthen(Player player, Strength strength)
    {
        var worn = Worn(player);
        foreach (var piece in worn)
        {
            var slot = player.State<EquipmentState>().SlotOf(piece.Slot);
            strength.AddColumn(RowOf(piece).Text("Attribute"));
            strength.AddColumn(Tables.Row("equipment_strength", piece.ItemId * 1000 + slot.Strength)?.Text("Attribute") ?? "");
            if (Tables.Row("equipment_forging", piece.ItemId * 1000 + slot.Forging) is { } forging)
            {
                strength.AddColumn(forging.Text("Attribute"));
                foreach (var further in RowOf(piece).Text("ExtendAttribute").Split('|').Take(forging.Int("ExtendAttributeNum")))
                    strength.AddColumn(further.Split(',', 2)[1]);
            }
            foreach (var tag in piece.Tags.Select(id => Tables.Row("equipment_tags", id)!))
            {
                strength.AddColumn($"{tag.Text("AttributeID")},{tag.Text("AttributeValue")}");
                strength.RatePower += RateScore(tag);
            }
            strength.ExtraPower += RowOf(piece).Int("Quality") + slot.Strength + slot.Forging;
        }
        foreach (var set in worn.Select(RowOf).GroupBy(row => row.Text("suitBonuses")))
        {
            foreach (var bonus in set.Key.Split('|').Select(entry => entry.Split(',', 2)))
                if (set.Count() >= int.Parse(bonus[0])) strength.AddColumn(bonus[1]);
        }
    }

    /// <summary>The skill that a whole set gives in a fight; 0 for none.</summary>
    public int SetKnack(Player player) =>
        Worn(player).GroupBy(piece => RowOf(piece).Int("suitKnack")).FirstOrDefault(set => set.Count() == OpeningLevels.Length)?.Key ?? 0;

    // As the screens score a piece; 0 for a tag that gives life, which shows in the power by itself.
    private double RateScore(TableRow tag)
    {
        var kind = Tables.Rows("attribute_kinds").First(kind => kind.Text("fieldName") == tag.Text("AttributeID"));
        return kind.Int("isPercentageAttr") == 1 ? kind.Number("score") * tag.Number("AttributeValue") / Percent : 0;
    }

    private static Goods? WornAt(Player player, int place) => Worn(player).Find(goods => goods.Slot == place);

    /// <summary>
    /// Of these goods, the pieces that help the player most: those for open places where there is nothing to wear, else those of a better
    /// quality than all that the player has for their places, else those that the player doesn't have. If there are none, all of them.
    /// </summary>
    /// <param name="coming">What the player is about to get besides.</param>
    public List<int> MissingOf(Player player, List<int> goods, params IEnumerable<Gain> coming)
    {
        var owned = player.Bag.Goods.Select(one => one.ItemId).Concat(coming.Select(gain => gain.ItemId)).ToHashSet();
        var best = owned.Where(id => PlaceOf(id) > 0).GroupBy(PlaceOf).ToDictionary(place => place.Key, place => place.Max(QualityOf));
        var open = goods.FindAll(id => PlaceOf(id) is > 0 and var place && player.Profile.Level >= OpeningLevels[place - 1]);
        List<int>[] choices =
        [
            open.FindAll(id => !best.ContainsKey(PlaceOf(id))),
            open.FindAll(id => best.GetValueOrDefault(PlaceOf(id)) < QualityOf(id)),
            goods.FindAll(id => PlaceOf(id) > 0 && !owned.Contains(id)),
        ];
        return Array.Find(choices, choice => choice.Count > 0) ?? goods;

        int PlaceOf(int id) => Tables.Row("equipment", id)?.Int("PlaceType") ?? 0;
        int QualityOf(int id) => Tables.Row("items", id)!.Int("quality");
    }

    private TableRow RowOf(Goods piece) => Tables.Row("equipment", piece.ItemId)!;

    /// <summary>Answers "CS_name" with "SC_name": the handler's table and code 0, or code 1 when it refuses.</summary>
    private void Serve(string name, Func<Request, TableText> handler) => On("CS_" + name, request =>
    {
        try
        {
            var answer = handler(request);
            answer["retCode"] = 0;
            request.Reply("SC_" + name, answer);
        }
        catch (Refusal refusal)
        {
            throw new Refusal(refusal.Message, "SC_" + name, RewardReply.Refused);
        }
    });

    private Goods OwnPiece(Player player, string uuid) =>
        player.Bag.Find(uuid) is { } goods && Tables.Row("equipment", goods.ItemId) != null
            ? goods
            : throw new Refusal("not a piece of the player's");

    private TableText Told(Player player, int place)
    {
        var slot = player.State<EquipmentState>().SlotOf(place);
        return new TableText
        {
            ["slotID"] = place,
            ["UUID"] = WornAt(player, place)?.Uuid ?? Nothing,
            ["strengthenLevel"] = slot.Strength,
            ["forgeLevel"] = slot.Forging,
            ["durability"] = FullDurability - slot.Wear,
        };
    }

    private TableText Install(Request request)
    {
        var place = request.Int(0, 1, OpeningLevels.Length);
        var piece = OwnPiece(request.Player, request.Text(1));
        Refusal.Unless(RowOf(piece).Int("PlaceType") == place, "it is not worn there");
        var former = PutOn(request.Player, piece);
        return new TableText { ["slotID"] = place, ["oldUUID"] = former?.Uuid ?? Nothing, ["newUUID"] = piece.Uuid };
    }

    private Goods? PutOn(Player player, Goods piece)
    {
        var place = RowOf(piece).Int("PlaceType");
        player.Locks.Require(FeatureId);
        Refusal.Unless(player.Profile.Level >= OpeningLevels[place - 1], "the place is not open yet");
        var former = Wear(player, place, piece);
        if (former != piece) player.Did(Deed.Equipped);
        return former;
    }

    // Any goods can be locked: soul weapons come here too.
    private TableText Lock(Request request)
    {
        var goods = request.Player.Bag.Find(request.Text(0)) ?? throw new Refusal("not the player's goods");
        goods.Locked = request.Flag(1);
        request.Player.Bag.Changed(goods);
        return new TableText { ["UUID"] = goods.Uuid };
    }

    private TableText Recycle(Request request)
    {
        const int LongestList = 16_000;
        var (player, uuids) = (request.Player, request.Text(0, LongestList));
        var gains = new List<Gain>();
        foreach (var piece in uuids.Split(',').Select(uuid => OwnPiece(player, uuid)))
        {
            Refusal.Unless(piece is { Slot: 0, Locked: false }, "it is worn or locked");
            piece.Count = 0;
            player.Bag.Changed(piece);
            gains.AddRange(Gain.Listed(Tables.Row("items", piece.ItemId)!, "decomposeReward"));
        }
        return new TableText { ["UUIDs"] = uuids, ["decomposeReward"] = Give(player, Gain.Merged(gains)) };
    }

    private static TableText Give(Player player, List<Gain> gains)
    {
        player.Bag.Add(gains);
        return RewardReply.Listed(gains);
    }
}
