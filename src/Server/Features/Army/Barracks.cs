namespace Lantern.Server;

/// <summary>What a unit of the bag has beyond its stars.</summary>
public sealed class UnitRecord
{
    /// <summary>The number by which the army's messages name it.</summary>
    public int Id { get; set; }

    /// <summary>The level to which books have brought a soldier.</summary>
    public int Level { get; set; }

    public int Experience { get; set; }

    /// <summary>The level of each fate, by its id.</summary>
    public Dictionary<int, int> Fates { get; set; } = [];
}

/// <summary>The saved records of the army, by the UUID of their goods.</summary>
public sealed class ArmyState
{
    public Dictionary<string, UnitRecord> Units { get; set; } = [];
    public int LastId { get; set; } = Barracks.OwnFigureId;

    /// <summary>Soldiers have levels of their own. In older saves they had the player's.</summary>
    public bool HasLevels { get; set; }

    /// <summary>The ultimate that was chosen, a row of "ultimates"; 0 for that of the player's own people.</summary>
    public int Ultimate { get; set; }

    /// <summary>The formation screen arranges the units by itself.</summary>
    public bool IsRecommended { get; set; } = true;
}

/// <summary>What a soldier's fates add to it. The openings are skills.</summary>
public readonly record struct FateBonus(int Life, int Attack, int Defence, string? Openings = null);

/// <summary>The army as a list of units, and the growth of its soldiers.</summary>
public sealed partial class Barracks : Feature
{
    /// <summary>The player's own figure is the first hero of the list.</summary>
    public const int OwnFigureId = 1;

    private const int FeatureId = 48;
    private const string Yes = "1", No = "0";

    private static readonly (string Key, string Column)[] Rates =
    [
        ("Crit", "cri"), ("CritDF", "criDf"), ("AddCrit", "criAdd"), ("AddAT", "damageAdd"), ("AddDF", "defAdd"),
        ("Parry", "parry"), ("ParryDF", "parryDef"), ("ParryPower", "parryPower"), ("AttackHealRate", "attackHealRate"),
        ("BreakDamageRate", "breakDamageRate"), ("ReturnDamageRate", "returnDamageRate"), ("DefenceDamageRate", "defenceDamageRate"),
    ];

    public Barracks(Realm realm) : base(realm)
    {
        On("CS_GetSoldiersInfo", request => SendList(request.Player, "SC_GetSoldiersInfoRet"));
        On("CS_GetHeroInfo", request => SendOne(request, "SC_GetHeroInfo_Re", soldier: false));
        On("CS_GetSoldierInfo", request => SendOne(request, "SC_GetSoldierInfo_Re", soldier: true));
        On("CS_UpdateArenaPos", Place);
        On("CS_SetBigSkill", ChooseUltimate);
        On("CS_UseExpDan", ReadBooks);
        On("CS_SoldierUpStar", RaiseStar);
        On("CS_SoldierUpStep", RaiseFate);
        On("CS_SoldierCompound", Compound);
    }

    private LineUp LineUp => Realm.Feature<LineUp>();

    /// <summary>
    /// A soldier's level follows the player's by itself, a little behind, as far as its stars allow. Fights and books can bring it higher.
    /// </summary>
    public int LevelOf(Player player, Goods soldier) =>
        Math.Max(Followed(player, soldier), player.State<ArmyState>().Units.GetValueOrDefault(soldier.Uuid)?.Level ?? 0);

    private int Followed(Player player, Goods soldier) =>
        Math.Min(ALittleBehind(player.Profile.Level), HighestLevel(soldier));

    /// <summary>The level to which a companion comes by itself while another has this one.</summary>
    internal static int ALittleBehind(int level) => level - Math.Min(level / LevelsForOneBehind, MostBehind);

    public FateBonus BonusOf(Player player, Goods unit)
    {
        var fates = FateRows(player, unit.Uuid);
        var openings = fates.Select(row => row.Int("knack")).Where(skill => skill > 0).ToList();
        return new FateBonus(fates.Sum(row => row.Int("maxHp")), fates.Sum(row => row.Int("at")), fates.Sum(row => row.Int("df")),
            openings.Count > 0 ? string.Join(',', openings) : null);
    }

    public override void OnNewRole(Player player) => player.State<ArmyState>().HasLevels = true;

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Army) return;
        if (!player.State<ArmyState>().HasLevels) KeepOldLevels(player);
        SendList(player, "SC_UpdateBattleSoldier");
    }

    /// <summary>Creates the unit's record if it has none yet.</summary>
    internal static UnitRecord RecordOf(Player player, Goods unit)
    {
        var state = player.State<ArmyState>();
        if (!state.Units.TryGetValue(unit.Uuid, out var record)) state.Units[unit.Uuid] = record = new UnitRecord { Id = ++state.LastId };
        return record;
    }

    internal static Goods? Find(Player player, int id) =>
        player.State<ArmyState>().Units.FirstOrDefault(entry => entry.Value.Id == id).Key is { } uuid ? player.Bag.Find(uuid) : null;

    /// <summary>Gives one thing that never stacks, and returns its goods; null if the bag is full and it went to the mail.</summary>
    internal static Goods? Enlist(Player player, int kind) => player.Bag.Add(kind, 1) ? null : player.Bag.Goods[^1];

    private void KeepOldLevels(Player player)
    {
        player.State<ArmyState>().HasLevels = true;
        foreach (var soldier in player.Bag.Goods.Where(goods => LineUp.IsUnit(goods) && LineUp.IsSoldier(goods)))
        {
            var record = RecordOf(player, soldier);
            record.Level = Math.Max(record.Level, player.Profile.Level);
        }
    }

    private void SendList(Player player, string message)
    {
        var (outfitter, records) = (new Outfitter(Realm, player), player.State<ArmyState>().Units);
        var units = player.Bag.Goods.Where(LineUp.IsUnit).ToLookup(LineUp.IsSoldier);
        foreach (var gone in records.Keys.Except(player.Bag.Goods.Select(goods => goods.Uuid)).ToList()) records.Remove(gone);

        // A full bag can hold hundreds of copies of a few partners. Of each kind only the linked one is sent, or else the best. Those that
        // are away on a discovery are sent as well.
        var (linked, away) = (player.State<LineUpState>().Linked, player.State<DiscoveryState>().Units);
        var partners = units[false].OrderByDescending(unit => linked.Contains(unit.Uuid)).ThenByDescending(unit => unit.Stars)
            .DistinctBy(unit => unit.ItemId)
            .Union(units[false].Where(unit => records.GetValueOrDefault(unit.Uuid) is { } record && away.Contains(record.Id)));
        var heroes = TableText.List(partners.Select(unit => TableOf(player, unit, outfitter)).Prepend(OwnFigure(player, outfitter)));
        var known = new Dictionary<Fighter, TableText>();
        player.Send(message, heroes.ToString(),
            TableText.List(units[true].Select(unit => TableOf(player, unit, outfitter, known))).ToString(),
            player.State<ArmyState>().IsRecommended ? Yes : No, outfitter.Ultimate);
    }

    private void SendOne(Request request, string reply, bool soldier)
    {
        var (player, id) = (request.Player, request.Int(0));
        if (id == OwnFigureId && !soldier)
        {
            request.Reply(reply, OwnFigure(player, new Outfitter(Realm, player)));
            return;
        }
        var unit = Find(player, id);
        Refusal.Unless(unit != null && LineUp.IsSoldier(unit) == soldier, "no such unit");
        request.Reply(reply, TableOf(player, unit));
    }

    private TableText OwnFigure(Player player, Outfitter outfitter) =>
        TableOf(OwnFigureId, LineUp.Fighters(player).First(fighter => fighter.Kind == FighterKind.Player), outfitter);

    /// <param name="known">What is already known of equal fighters, to be used again: hundreds of soldiers differ in little.</param>
    private TableText TableOf(Player player, Goods unit, Outfitter? outfitter = null, Dictionary<Fighter, TableText>? known = null)
    {
        var (record, station) = (RecordOf(player, unit), player.State<LineUpState>().Army().IndexOf(unit.Uuid) + 1);
        var table = TableOf(record.Id, LineUp.Companion(player, unit, station), outfitter ?? new Outfitter(Realm, player), known);
        table["discoveryIdx"] = Array.IndexOf(player.State<DiscoveryState>().Units, record.Id) + 1;
        (table["UUID"], table["xp"], table["step"]) = (unit.Uuid, record.Experience, TableText.Numbered(record.Fates, level => level));
        if (LineUp.IsSoldier(unit) && record.Level > Followed(player, unit)) table["taught"] = 1;
        foreach (var (virtue, _) in Virtues) table[virtue] = FateRows(player, unit.Uuid).Sum(row => row.Int(virtue));
        return table;
    }

    private TableText TableOf(int id, Fighter fighter, Outfitter outfitter, Dictionary<Fighter, TableText>? known = null)
    {
        var (kind, table) = (fighter with { Station = 0 }, new TableText { ["ID"] = id, ["fightIdx"] = fighter.Station });
        if (known?.TryGetValue(kind, out var traits) != true) traits = TraitsOf(fighter, outfitter);
        known?.TryAdd(kind, traits!);
        return table.Add(traits!);
    }

    private TableText TraitsOf(Fighter fighter, Outfitter outfitter)
    {
        var (numbers, measures) = (outfitter.NumbersOf(fighter), outfitter.MeasureOwn(fighter));

        // The row names the skills to show, by their ids at the first rank. The last digit of an id tells the kind of skill.
        var shown = Tables.Row("units", fighter.UnitId)!.Text("skillsUI").Trim('{', '}').Split(',').Select(skill => skill[^1]).ToList();
        var table = new TableText
        {
            ["sID"] = fighter.UnitId, ["levelObg"] = numbers.Int("level"),
            ["star"] = fighter.Stars,
            ["Battle"] = (int)measures.Power + (fighter.Kind == FighterKind.Player ? outfitter.Strength.ExtraPower : 0),
            ["Skills"] = string.Join(',', numbers.Text("skills").Split(',').Where(skill => shown.Contains(skill[^1]))),
            ["maxHp"] = measures.Life, ["AT"] = (measures.AttackMin + measures.AttackMax) / 2, ["DF"] = measures.Defence,
        };
        foreach (var (key, column) in Rates) table[key] = Math.Round(numbers.Number(column) + outfitter.Strength.Rate(column), 4);
        return table;
    }

    private List<TableRow> FateRows(Player player, string uuid) =>
        [.. (player.State<ArmyState>().Units.GetValueOrDefault(uuid)?.Fates ?? []).Select(fate => FateRow(fate.Key, fate.Value)!)];

    private TableRow? FateRow(int fate, int level) =>
        Tables.Row("fate_levels", Tables.Row("fates", fate)!.Int("attributeID") * 100 + level);
}
