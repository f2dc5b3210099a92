namespace Lantern.Server;

/// <summary>A fighter's life, attack and defence with all that has been added to them.</summary>
internal readonly record struct Measures(int Life, int AttackMin, int AttackMax, int Defence)
{
    /// <summary>The power that the added rates are worth.</summary>
    public double RatePower { get; init; }

    public double Power => AttackMin + AttackMax + Life / 10.0 + Defence + RatePower;
}

/// <summary>Gives the units of a fight their numbers and skills.</summary>
internal sealed class Outfitter(Realm realm, Player player)
{
    private const double StarBonus = 0.1;
    private const int StarsForKnack = 2;
    private const int FirstQuality = 2000, OwnSide = 0;

    public Strength Strength => field ??= realm.Feature<Might>().StrengthOf(player);

    /// <summary>What an army that is not the player's has besides its table rows.</summary>
    public Strength OthersStrength { get; init; } = new();

    /// <summary>The skill that the player's double has as its ultimate.</summary>
    public int Ultimate =>
        player.State<ArmyState>().Ultimate is > 0 and var chosen ? OfModel(chosen) : NumbersOf(Drummer).Int("server_bigSkill");

    /// <summary>The ultimates that the player may choose from: that of the player's own people, and those that were won.</summary>
    public List<int> Ultimates =>
    [
        NumbersOf(Drummer).Int("server_bigSkill"),
        .. realm.Tables.Rows("ultimates").Where(row => player.State<CampaignState>().IsWon(row.Int("server_level")))
            .Select(row => OfModel(row.Id)),
    ];

    private Fighter Drummer => new(World.ModelOf(player), 0, 0, FighterKind.Player);

    public static void Describe(Unit unit, int side, int station, int unitLevel, int life, int attackMin, int attackMax, int defence)
    {
        (unit["ROLE_DIR"], unit["ROLE_STATION"], unit["ROLE_LEVEL"]) = (side, station, unitLevel);
        (unit["ROLE_MAX_HP"], unit["ROLE_HP"], unit["ROLE_DF"]) = (life, life, defence);
        (unit["ROLE_AT_MIN"], unit["ROLE_AT_MAX"], unit["ROLE_AT"]) = (attackMin, attackMax, (attackMin + attackMax) / 2);
    }

    /// <summary>Measures a fighter that has a level of its own, by that and its stars alone.</summary>
    public static Measures MeasurePlain(DesignTables tables, Fighter fighter)
    {
        var numbers = tables.Row("unit_attributes", fighter.UnitId * 1000 + fighter.Level!.Value)!;
        return new Measures(Grown("Hp"), Grown("AtMin"), Grown("AtMax"), Grown("df"));

        int Grown(string column) => (int)Math.Round(numbers.Number(column) * StarFactor(fighter));
    }

    /// <summary>The skills with which a companion acts by itself. Its stars bring them or, if it has no stars, its level.</summary>
    public string KnacksOf(Fighter fighter)
    {
        if (fighter.Kind == FighterKind.Player) return "";
        var stars = fighter.Kind == FighterKind.Soldier ? "soldier_stars" : "partner_stars";
        var knacks = realm.Tables.Row(stars, fighter.UnitId * 100 + fighter.Stars)?.Text("knacks") is { Length: > 0 } ofStar ? ofStar
            : realm.Tables.Row("partner_levels", fighter.UnitId * 1000 + LevelOf(fighter))?.Text("knacks") ?? "";
        return string.Join(',', new[] { knacks, fighter.Fates.Openings }.Where(skills => !string.IsNullOrEmpty(skills)));
    }

    public Unit Equip(Unit unit, Fighter fighter, int side, float size)
    {
        var (row, numbers) = (realm.Tables.Row("units", fighter.UnitId)!, NumbersOf(fighter));
        var strength = side == OwnSide ? Strength : OthersStrength;
        var (life, attackMin, attackMax, defence) = Measure(fighter, strength);
        Describe(unit, side, fighter.Station, LevelOf(fighter), life, attackMin, attackMax, defence);
        DescribeRates(unit, numbers, strength);
        if (fighter.Kind == FighterKind.Partner) unit["ROLE_AT_INC"] = (float)(StarFactor(fighter) - 1);
        unit["UNIT_DBID"] = row.Id;
        unit["ROLE_NAME"] = row.Text("name");
        unit["ROLE_MODEL"] = row.Int("modelID");
        unit["ROLE_MODELSIZE"] = size;
        unit["ROLE_PROFESSION"] = row.Int("vocationType");
        unit["HERO_QUALITY"] = FirstQuality + row.Int("quality");
        unit["ROLE_SKILL"] = numbers.Text("skills");
        unit["ROLE_FEVER_SKILL"] = numbers.Text("server_feverSkills");
        unit["ROLE_ACTIVE_SKILL"] = numbers.Text("server_activeSkill");
        unit["ROLE_MOVE_SPEED"] = numbers.Int("moveSpeed");
        unit["ROLE_GODRUN_RATE"] = (float)numbers.Number("godRunRate");
        unit["ROLE_DODGEMOVE_RATE"] = (float)numbers.Number("dodgeRunRate");
        unit["ROLE_ATTACKMOVE_RATE"] = (float)numbers.Number("attackRunRate");
        unit["ROLE_ATTACKBACK_RATE"] = (float)numbers.Number("attackBackRate");
        unit["ROLE_ADD_CRI"] = unit["ROLE_CRI_STR"];
        unit["ROLE_HP_REC"] = (long)numbers.Int("HpRegen");
        unit["SOLDIER_RES_TIME"] = numbers.Int("ResTime");
        unit["SUMMON_DEAD_DEDUCT_HP"] = (float)numbers.Number("SummonDeadDeductHp");
        return unit;
    }

    /// <summary>Adds what only the player's double has.</summary>
    public void DescribeDouble(Unit unit, Fighter fighter, LentArmy? lent = null)
    {
        unit["UNIT_DBID"] = player.Id;
        unit["ROLE_NAME"] = player.Profile.Name;
        unit["PLAYER_ATTR_CONFIG_ID"] = fighter.UnitId;
        unit["PLAYER_BIG_SKILL"] = Ultimate;
        var (souls, skills) = (realm.Feature<SoulWeapons>(), NumbersOf(fighter).Ints("skills").ToList());
        skills[skills.IndexOf(NumbersOf(fighter).Int("server_bigSkill"))] = Ultimate;
        if (lent == null) skills.AddRange(KnacksOfThings());
        var soulSkills = lent == null ? souls.Skills(player) : lent.Soul is { } star ? SoulWeapons.SkillsOf(star) : [];
        unit["ROLE_SKILL"] = string.Join(',', skills.Concat(soulSkills).Concat(lent?.Passives ?? realm.Feature<LineUp>().Passives(player)));
    }

    private IEnumerable<int> KnacksOfThings()
    {
        int[] set = realm.Feature<Equipment>().SetKnack(player) is > 0 and var knack ? [knack] : [];
        return [.. set, .. realm.Feature<Spirits>().Knacks(player), .. realm.Feature<Casting>().FightSkills(player)];
    }

    /// <summary>Gives the player's own unit, which does not fight, the attributes that the screens list.</summary>
    public void DescribeOwn(Unit own)
    {
        var (life, attackMin, attackMax, defence) = MeasureOwn(Drummer);
        (own["ROLE_MAX_HP"], own["ROLE_HP"], own["ROLE_DF"]) = (life, life, defence);
        (own["ROLE_AT_MIN"], own["ROLE_AT_MAX"], own["ROLE_AT"]) = (attackMin, attackMax, (attackMin + attackMax) / 2);
        DescribeRates(own, NumbersOf(Drummer), Strength);
        (own["PLAYER_BIG_SKILL"], own["PLAYER_ULTIMATES"]) = (Ultimate, string.Join(',', Ultimates));
    }

    /// <summary>Measures one of the player's own army.</summary>
    public Measures MeasureOwn(Fighter fighter) => Measure(fighter, Strength);

    /// <summary>The share by which companions are stronger than their table rows say, without what their own fates add.</summary>
    public double ExtraStrengthOf(List<Fighter> army) => army.Count == 0 ? 0
        : army.Sum(fighter => MeasureOwn(fighter with { Fates = default }).Power)
            / army.Sum(fighter => MeasurePlain(realm.Tables, fighter).Power) - 1;

    public TableRow NumbersOf(Fighter fighter) => realm.Tables.Row("unit_attributes", fighter.UnitId * 1000 + LevelOf(fighter))!;

    /// <summary>Every other star makes a unit stronger; those between bring its knack.</summary>
    private static double StarFactor(Fighter fighter) => 1 + StarBonus * ((fighter.Stars + 1) / StarsForKnack);

    /// <summary>The model's ultimate at the rank of the player's own: the last two digits of both ids are the same.</summary>
    private int OfModel(int model) => model * 100 + NumbersOf(Drummer).Int("server_bigSkill") % 100;

    private int LevelOf(Fighter fighter) => fighter.Level ?? player.Profile.Level;

    // A bonus is worth to a companion what it is worth to a player of the companion's level. So no companion grows weaker when the player
    // grows.
    private Measures Measure(Fighter fighter, Strength strength)
    {
        var (numbers, players) = (NumbersOf(fighter), NumbersOf(Drummer with { Level = LevelOf(fighter) }));
        var (life, attack, defence, _) = fighter.Fates;
        return new Measures(Grown("Hp", Strength.Life) + life, Grown("AtMin", Strength.LeastAttack) + attack,
            Grown("AtMax", Strength.MostAttack) + attack, Grown("df", Strength.Defence) + defence)
        {
            // Scaled like life, so that the same score adds the same power whichever of the two it comes from.
            RatePower = strength.RatePower * numbers.Number("Hp") * StarFactor(fighter) / players.Number("Hp"),
        };

        int Grown(string column, string field) =>
            (int)Math.Round(numbers.Number(column) * StarFactor(fighter) * strength.Factor(field, players.Number(column)));
    }

    private void DescribeRates(Unit unit, TableRow numbers, Strength strength)
    {
        foreach (var kind in realm.Tables.Rows("attribute_kinds").Where(kind => kind.Int("isPercentageAttr") == 1))
            unit[kind.Text("propDefine")] = (float)(numbers.Number(kind.Text("fieldName")) + strength.Rate(kind.Text("fieldName")));
    }
}
