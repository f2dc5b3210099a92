namespace Lantern.Server;

public enum FighterKind { Player, Partner, Soldier }

/// <summary>One fighter of the army in a fight. Station 1 is the front. Without a level of its own it has the player's.</summary>
public sealed record Fighter(int UnitId, int Station, int Stars, FighterKind Kind, int? Level = null, FateBonus Fates = default)
{
    /// <summary>The kind of a companion, by its row of the table "units".</summary>
    public static FighterKind KindOf(TableRow unit) => unit.Text("server_kind") == "soldier" ? FighterKind.Soldier : FighterKind.Partner;
}

/// <summary>An army that a level lends: its fighters, its passive skills, and the player's soul weapon at its highest star.</summary>
public sealed record LentArmy(List<Fighter> Fighters, List<int> Passives, TableRow? Soul);

/// <summary>The saved line-up: for each slot the UUID of the unit in it, or "" for none.</summary>
public sealed class LineUpState
{
    public List<string> Linked { get; set; } = [];
    public List<string> Main { get; set; } = [];
    public List<string> Passive { get; set; } = [];

    /// <summary>The partner that the game itself has put into the army; "" once the player has taken it out.</summary>
    public string? Unasked { get; set; }

    public LineUpState Copy() => new() { Linked = [.. Linked], Main = [.. Main], Passive = [.. Passive] };

    /// <summary>The main row without the soul weapon, which has no figure on the stage: the army from the front.</summary>
    public List<string> Army() => [.. Main.Where(uuid => uuid != LineUp.Sword)];

    public bool SameAs(LineUpState other) =>
        Linked.SequenceEqual(other.Linked) && Main.SequenceEqual(other.Main) && Passive.SequenceEqual(other.Passive);
}

/// <summary>Who fights for the player and where. The client arranges it and sends it as a synced text, which is checked here.</summary>
public sealed class LineUp(Realm realm) : Feature(realm)
{
    /// <summary>Its number among the synced texts.</summary>
    public const int Source = 1;

    /// <summary>How many can stand on the stage, the player among them.</summary>
    internal const int ArmyPlaces = 5;

    // Partners must be linked to fight, and rank opens the link slots. Soldiers need no link. The main row also has the soul weapon.
    private const int LinkSlots = 5, MainSlots = ArmyPlaces + 1, PassiveSlots = 5;
    private const int FirstSoldier = 2001, FirstPartner = 3011, UnitItemType = 8;
    private const int FromPartner = 1, FromRole = 2, FromSoulWeapon = 3;
    private const int CardSkill = 0, PassiveSkill = 1;

    // Stand in place of a UUID in the player's own slot and in the soul weapon's; "0" stands for an empty slot.
    internal const string Himself = "player", Sword = "soul", Nobody = "0";

    /// <summary>The slots as the client reads them.</summary>
    public static TableText TableOf(Player player)
    {
        var state = player.State<LineUpState>();
        return new TableText
        {
            ["linkedPartnerInfos"] = state.Linked.Select(Slot),
            ["mainSkillInfos"] = state.Main.Select((uuid, place) => SkillSlot(uuid, place, CardSkill)),
            ["passiveSkillInfos"] = state.Passive.Select((uuid, place) => SkillSlot(uuid, place, PassiveSkill)),
        };

        static TableText Slot(string uuid, int place) => new() { ["slotID"] = place + 1, ["UUID"] = uuid == "" ? Nobody : uuid };

        static TableText SkillSlot(string uuid, int place, int skill)
        {
            var slot = Slot(uuid == Sword ? "" : uuid, place);
            slot["sourceType"] = uuid switch { Himself => FromRole, Sword => FromSoulWeapon, _ => FromPartner };
            slot["skillIndex"] = uuid == "" ? 0 : skill;
            return slot;
        }
    }

    public override void OnNewRole(Player player)
    {
        var (soldier, partner) = (Recruit(FirstSoldier), Recruit(FirstPartner));
        var state = player.State<LineUpState>();
        state.Linked = Filled(LinkSlots, partner);
        state.Main = [.. Filled(ArmyPlaces, soldier, partner, Himself), Sword];
        state.Passive = Filled(PassiveSlots);

        string Recruit(int unitId)
        {
            player.Bag.Add(unitId, 1);
            return player.Bag.Goods[^1].Uuid;
        }

        static List<string> Filled(int slots, params string[] first) => [.. first, .. Enumerable.Repeat("", slots - first.Length)];
    }

    /// <summary>The army from the front. The drums command nobody who stands alone, so the player always gets a companion.</summary>
    public List<Fighter> Fighters(Player player)
    {
        var places = player.State<LineUpState>().Army();
        var own = new Fighter(World.ModelOf(player), places.IndexOf(Himself) + 1, 0, FighterKind.Player);
        List<Fighter> army = [own];
        foreach (var (place, uuid) in places.Index())
        {
            if (player.Bag.Find(uuid) is { } unit) army.Add(Companion(player, unit, place + 1));
        }
        if (army.Count == 1 && player.Bag.Goods.FirstOrDefault(IsUnit) is { } spare)
            army.Add(Companion(player, spare, own.Station == 1 ? 2 : 1));
        return [.. army.OrderBy(fighter => fighter.Station)];
    }

    /// <summary>Some units bring a helper along. It takes a free place, from the back.</summary>
    public void AddHelpers(List<Fighter> army)
    {
        var free = new Stack<int>(Enumerable.Range(1, ArmyPlaces).Except(army.Select(fighter => fighter.Station)));
        foreach (var fighter in army.ToArray())
        {
            if (Tables.Row("units", fighter.UnitId)!.Int("server_brings") is > 0 and var helper && free.TryPop(out var station))
                army.Add(new Fighter(helper, station, 0, FighterKind.Soldier, fighter.Level));
        }
    }

    /// <summary>How many places of the army the player's level has opened.</summary>
    public int OpenPlaces(Player player) =>
        ArmyPlaces - Tables.Constant("lineUpLevels").Ints("parameter").Count(level => level > player.Profile.Level);

    /// <summary>The army that the level lends in place of the player's own; null for most levels.</summary>
    public LentArmy? LentBy(TableRow level, Player player)
    {
        const int RoleEntry = -1, SoulEntry = -2;
        if (Tables.Row("lineups", level.Int("squadId")) is not { } row) return null;
        var entries = row.Groups("ActionSkills", ',', '|').Select(entry => entry[0]).ToList();
        var lastStar = Tables.Rows("soul_weapon_costs").Count(step => step.Text("Consume") != "0");
        var soul = Tables.Row("soul_weapon_stars", row.Int("WeaSoId") * 1000 + lastStar);
        return new LentArmy([.. entries.Select(FighterAt).OfType<Fighter>()],
            [.. row.Groups("PassiveSkills", ',', '|').Select(entry => entry[1])], entries.Contains(SoulEntry) ? soul : null);

        Fighter? FighterAt(int id, int place)
        {
            if (id == RoleEntry) return new Fighter(World.ModelOf(player), place + 1, 0, FighterKind.Player);
            if (Tables.Row("units", id) is not { } unit) return null;
            var stars = Math.Max(row.Int("HeroStar") - unit.Int("initQuality"), 0);
            return new Fighter(id, place + 1, stars, Fighter.KindOf(unit), row.Int("HeroLv"));
        }
    }

    /// <summary>The passive skills that the player has borrowed from partners and soldiers.</summary>
    public List<int> Passives(Player player) =>
    [
        .. player.State<LineUpState>().Passive.Select(player.Bag.Find).OfType<Goods>()
            .Select(unit => Tables.Row("partner_levels", unit.ItemId * 1000 + LevelOf(player, unit))!.Ints("skillIds")[PassiveSkill]),
    ];

    /// <summary>Takes over a text "links;main slots;passive slots" if it describes a line-up that the player can have.</summary>
    public bool TryKeep(Player player, string text)
    {
        if (text.Split(';') is not [var links, var mains, var passives]) return false;
        if (Read(links, LinkSlots, 1) is not { } linked) return false;
        if ((Read(mains, MainSlots, 2) ?? Read(mains, ArmyPlaces, 2)) is not { } main) return false;
        if (Read(passives, PassiveSlots, 2) is not { } passive) return false;

        var wanted = new LineUpState { Linked = linked, Main = WithSword(main), Passive = passive };
        if (!Possible(player, wanted).SameAs(wanted)) return false;
        Take(player, wanted);
        return true;
    }

    /// <summary>
    /// While only one partner can come along, puts the one that the player has picked in the place of the one that the game had put there.
    /// </summary>
    public void Welcome(Player player, int friend)
    {
        var state = player.State<LineUpState>();
        if (state.Unasked == "" || Realm.Feature<SoulMaster>().RankOf(player).Int("linkNumber") > 1) return;
        // With a full roster the friend waits in the mail.
        if (player.Bag.Goods.FirstOrDefault(goods => goods.ItemId == friend)?.Uuid is not { } newcomer) return;
        Impose(player, new LineUpState { Linked = Row(state.Linked), Main = Row(state.Main), Passive = Row(state.Passive) });
        state.Unasked = newcomer;

        List<string> Row(List<string> row) => row.ConvertAll(uuid => uuid == state.Unasked ? newcomer : uuid);
    }

    /// <summary>Takes over what the player can have of a line-up, and tells the client.</summary>
    public void Impose(Player player, LineUpState wanted)
    {
        Take(player, Possible(player, wanted));
        Realm.Feature<DataSync>().Push(player, Source, force: true);
    }

    // New roles and older saves do not say which partner the game has put into the army. Older saves have no place for the soul weapon. The
    // oldest have link slots for soldiers too: the few that are open now go to the partners who were fighting.
    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Slots || player.State<LineUpState>() is not { } saved) return;
        saved.Unasked ??= saved.Main.Find(uuid => player.Bag.Find(uuid)?.ItemId == FirstPartner) ?? "";
        if (saved is { Linked.Count: LinkSlots, Main.Count: MainSlots }) return;
        if (saved.Linked.Count != LinkSlots)
            saved.Linked = [.. saved.Main.Union(saved.Linked).Where(uuid => player.Bag.Find(uuid) is { } unit && !IsSoldier(unit))];
        Impose(player, saved);
    }

    /// <summary>A main row in which the soul weapon has its place: the last, unless the player has chosen another.</summary>
    private static List<string> WithSword(List<string> main) => main.Contains(Sword) ? main : [.. main.Take(ArmyPlaces), Sword];

    private static void Take(Player player, LineUpState lineUp)
    {
        var state = player.State<LineUpState>();
        (state.Linked, state.Main, state.Passive) = (lineUp.Linked, lineUp.Main, lineUp.Passive);
        if (!state.Main.Contains(state.Unasked!)) state.Unasked = "";
    }

    // The line-up without units that are not owned, not linked, in it twice, in a locked slot or beyond the open places.
    internal LineUpState Possible(Player player, LineUpState wanted)
    {
        var openLinks = Realm.Feature<SoulMaster>().RankOf(player).Int("linkNumber");
        var openPassives = Tables.Row("player_slots", player.Profile.Level)!.Int("passiveSkillNum");
        var linked = Kept(wanted.Linked, LinkSlots, openLinks, unit => !IsSoldier(unit));
        var (order, room) = (WithSword(wanted.Main), OpenPlaces(player) - 1);
        var main = Kept(order, MainSlots, MainSlots, IsOnCall).ConvertAll(uuid => uuid == "" || --room < 0 ? "" : uuid);
        main[order.IndexOf(Sword)] = Sword;
        main[order.Contains(Himself) ? order.IndexOf(Himself) : main.FindIndex(uuid => uuid != Sword)] = Himself;
        return new LineUpState { Linked = linked, Main = main, Passive = Kept(wanted.Passive, PassiveSlots, openPassives, IsOnCall) };

        bool IsOnCall(Goods unit) => IsSoldier(unit) || linked.Contains(unit.Uuid);

        List<string> Kept(List<string> row, int slots, int open, Func<Goods, bool> belongs)
        {
            // One of each kind, but soldiers of a kind may stand side by side.
            var there = new HashSet<string>();
            return [.. Enumerable.Range(0, slots).Select(place =>
                place < open && player.Bag.Find(row.ElementAtOrDefault(place) ?? "") is { } unit
                && IsUnit(unit) && belongs(unit)
                && there.Add(slots == MainSlots && IsSoldier(unit) ? unit.Uuid : $"{unit.ItemId}") ? unit.Uuid : "")];
        }
    }

    // The UUIDs of records such as "1,uuid|2,0"; none unless they are exactly so many slots.
    private static List<string>? Read(string part, int slots, int uuidField)
    {
        var records = part.Split('|').Select(record => record.Split(',')).ToList();
        if (records.Count != slots) return null;
        if (records.Where((fields, place) => fields.Length <= uuidField || fields[0] != $"{place + 1}").Any()) return null;
        return records.ConvertAll(fields => uuidField == 2 && fields[1] == $"{FromSoulWeapon}" ? Sword
            : fields[uuidField] == Nobody ? "" : fields[uuidField]);
    }

    internal bool IsUnit(Goods goods) => Tables.Row("items", goods.ItemId)?.Int("type") == UnitItemType;

    internal bool IsSoldier(Goods unit) => IsSoldier(unit.ItemId);

    private bool IsSoldier(int unitId) => Fighter.KindOf(Tables.Row("units", unitId)!) == FighterKind.Soldier;

    private int LevelOf(Player player, Goods unit) =>
        IsSoldier(unit) ? Realm.Feature<Barracks>().LevelOf(player, unit) : Partners.LevelOf(player, unit.Uuid);

    internal Fighter Companion(Player player, Goods unit, int station) =>
        new(unit.ItemId, station, unit.Stars ?? 0, IsSoldier(unit) ? FighterKind.Soldier : FighterKind.Partner, LevelOf(player, unit),
            Realm.Feature<Barracks>().BonusOf(player, unit));
}
