using System.Numerics;

namespace Lantern.Server;

/// <summary>Puts the fighters of one level on its map: the army left of the middle, the foes right, both front first.</summary>
internal sealed class LevelStage(Realm realm, Player player, TableRow level)
{
    private const int OwnSide = 0, FoeSide = 1;
    private const int SkillUnit = 2, Elite = 3, Boss = 4, Summon = 5, Captain = 6;
    private const int CaptainLevel = 2, BossLevel = 4;
    private const float GroundY = 41;

    // Far enough from the map's end for the army to dodge back.
    private const float MiddleX = 1600;

    // How much of the screen each side has, counted from the middle. The leader of an army carries a flag behind, which needs room too.
    private const float NearEdge = 40, FarEdge = 620, FlagWidth = 60;
    private const float OwnWidth = 130, FloatingWidth = 115;
    private const float SmallestSize = 1.05f, LargestSize = 1.2f;

    private readonly Outfitter _outfitter = new(realm, player);

    private DesignTables Tables => realm.Tables;
    private Map Map => realm.Maps[Maps.Level];

    private List<TableRow> Foes => field ??= [.. level.Groups("MonstersId", ',', '|').Select(foe => Tables.Row("foes", foe[0])!)];

    /// <summary>The place that the camera looks at: the middle of a tile, since the player's own unit is put there.</summary>
    public Vector3 Middle => Map.MiddleOf(Map.TileAt(new Vector3(MiddleX, GroundY, 0)));

    /// <summary>Whether the level is a captain's or a boss's.</summary>
    public bool HasGreatFoe => level.Int("levelType") is CaptainLevel or BossLevel;

    /// <summary>Who fights in place of the player's own army.</summary>
    public List<Fighter>? Given { get; init; }

    public void Populate()
    {
        var lent = realm.Feature<LineUp>().LentBy(level, player);
        var army = Given ?? lent?.Fighters ?? realm.Feature<LineUp>().Fighters(player);
        realm.Feature<LineUp>().AddHelpers(army);
        army = [.. army.OrderBy(fighter => fighter.Station)];
        var places = Places([.. army.Select(_ => OwnWidth)], way: -1);
        // The double comes first: it owns the others.
        var leader = army.FindIndex(fighter => fighter.Kind == FighterKind.Player);
        var owner = Equip(player.SpawnDouble(places[leader].Point), army[leader], places[leader]);
        _outfitter.DescribeDouble(owner, army[leader], lent);
        foreach (var (place, fighter) in army.Index().Where(entry => entry.Index != leader))
        {
            var kind = fighter.Kind == FighterKind.Partner ? UnitKind.Hero : UnitKind.Soldier;
            Equip(player.Spawn(kind, places[place].Point), fighter, places[place])["ROLE_IDENTITY"] = owner.Id;
        }

        // The template of a level with a road makes the foes itself, from the same rows.
        if (level.Text("walkIn") != "") return;
        places = Places([.. Foes.Select(WidthOf)], way: 1);
        var floating = 0;
        foreach (var (index, row) in Foes.Index())
        {
            var place = WidthOf(row) > 0 ? places[index] : new Place(At(FarEdge - FloatingWidth * (0.5f + floating++)), LargestSize);
            SpawnFoe(row, index + 1, place);
        }
    }

    /// <summary>Side by side in the middle of a side's room; many stand closer together and are a little smaller.</summary>
    private List<Place> Places(List<float> widths, int way)
    {
        var end = way < 0 ? FarEdge - FlagWidth : FarEdge;
        var stretch = Math.Min(LargestSize, (end - NearEdge) / widths.Sum());
        var start = (NearEdge + end - widths.Sum() * stretch) / 2;
        var size = Math.Max(stretch, SmallestSize);
        return [.. widths.Select((width, place) => start + (widths.Take(place).Sum() + width / 2) * stretch)
            .Select(distance => new Place(At(way * distance), size))];
    }

    private Vector3 At(float fromMiddle) => new(Middle.X + MathF.Round(fromMiddle), GroundY, 0);

    /// <summary>The room that a foe needs on the ground; skill units float above the others.</summary>
    private static float WidthOf(TableRow foe) => foe.Int("VocationType") switch
    {
        Boss => 290,
        Elite or Captain => 190,
        Summon => 100,
        SkillUnit => 0,
        _ => 145,
    };

    private void SpawnFoe(TableRow row, int station, Place place)
    {
        var foeLevel = Levels.FoeLevel(player, level);
        var key = row.Id * 1000 + foeLevel;
        var (unit, numbers) = (player.Spawn(UnitKind.Monster, place.Point), Tables.Row("foe_attributes", key)!);
        Outfitter.Describe(unit, FoeSide, station, foeLevel,
            numbers.Int("Hp"), numbers.Int("AtMin"), numbers.Int("AtMax"), numbers.Int("Df"));
        unit["ROLE_LEVELID"] = level.Id;
        unit["UNIT_DBID"] = row.Id;
        unit["ROLE_NAME"] = row.Text("Name");
        unit["ROLE_MODEL"] = row.Int("server_model");
        unit["ROLE_MODELSIZE"] = place.Size;
        IEnumerable<int> added = row.Int("VocationType") == Boss ? realm.Feature<Trial>().LeadersSkills(player, level.Id) : [];
        unit["ROLE_SKILL"] = string.Join(',', [Tables.Row("foe_skills", key)!.Text("skillIds"), .. added]);
        unit["ROLE_ACTIVE_SKILL"] = row.Text("server_activeSkill");
    }

    private Unit Equip(Unit unit, Fighter fighter, Place place)
    {
        unit["ROLE_LEVELID"] = level.Id;
        _outfitter.Equip(unit, fighter, OwnSide, place.Size * (float)Tables.Row("units", fighter.UnitId)!.Number("server_size"));
        if (_outfitter.KnacksOf(fighter) is { Length: > 0 } knacks) unit["ROLE_SKILL"] += "," + knacks;
        return unit;
    }

    private sealed record Place(Vector3 Point, float Size);
}
