using System.Numerics;

namespace Lantern.Server;

/// <summary>
/// The monsters on a chapter's map. One opens the next level. From the second land on, the captain that it guards stands there too, later
/// both captains with the guards that are left, and their elite. Also moves players from one chapter's map to another.
/// </summary>
public sealed class CityMonsters : Feature
{
    private const int EnemySide = 1, FirstGuardedLand = 2;
    private const int Normal = 1;

    public CityMonsters(Realm realm) : base(realm)
    {
        On("CS_PlayDeathAnimOver", Faded);
        On("CS_INTO_CHAPTER", IntoChapter);
    }

    // Monsters that were there when the player left, and are beaten now, stand there once more, to be seen fading.
    public override void OnEnterMap(Player player)
    {
        if (!player.Map.IsCity) return;
        var (seen, campaign) = (player.Memory<Seen>(), player.State<CampaignState>());
        seen.Fading = [.. seen.Unbeaten.Where(level => campaign.IsWon(level) && LevelsHere(player).Contains(level))];
        if (seen.Fading.Count == 0)
        {
            Show(player, Standing(player));
            return;
        }
        foreach (var level in seen.Fading) Spawn(player, level);
        Show(player, Standing(player).Where(seen.Unbeaten.Contains));
        player.Send("SC_PlayDeathAnim", string.Join(',', seen.Fading));
    }

    /// <summary>Whether the player may walk on a chapter's map.</summary>
    public bool IsOpen(Player player, int chapter) => Realm.Feature<Chapters>().IsBegun(player, chapter)
        && Realm.Maps.IsCity(Maps.CityOf(chapter)) && Realm.Feature<Chapters>().IsGrownFor(player, chapter);

    private void Faded(Request request)
    {
        var player = request.Player;
        var seen = player.Memory<Seen>();
        var faded = request.Text(0).Split(',').Select(text => int.TryParse(text, out var level) ? level : 0)
            .Where(seen.Fading.Contains).ToList();
        Refusal.Unless(player.Map.IsCity && faded.Count > 0, "no such monster fades");
        foreach (var unit in player.Units.Where(unit => faded.Contains(unit.Int("ROLE_LEVELID"))).ToList()) player.Remove(unit);
        seen.Fading.RemoveAll(faded.Contains);
        if (seen.Fading.Count == 0) Show(player, Standing(player));
    }

    private void IntoChapter(Request request)
    {
        var (player, chapter) = (request.Player, request.Int(0, min: 1));
        Refusal.Unless(player.Map.IsCity && IsOpen(player, chapter), $"chapter {chapter} is not open");
        Realm.Feature<Chapters>().Push(player, chapter);
        player.MoveToCity(Maps.CityOf(chapter));
    }

    // If all levels are won but the next chapter is still closed, the boss stays for practice. After the last chapter she sleeps in.
    private IEnumerable<int> Standing(Player player)
    {
        var (levels, chapter) = (LevelsHere(player), Maps.ChapterOf(player.Map.Id));
        var unbeaten = levels.Where(level => !player.State<CampaignState>().IsWon(level)).ToList();
        if (unbeaten.Count == 0) return Tables.Row("chapters", chapter + 1) == null || IsOpen(player, chapter + 1) ? [] : levels[^1..];
        return chapter < FirstGuardedLand ? unbeaten[..1] : unbeaten.Where(level => Stands(level, unbeaten[0], levels));
    }

    // A captain comes with the first of its guards. Once a captain is next, the guards of later levels come too.
    private bool Stands(int level, int next, int[] levels) => level == next
        || levels.Any(guard => guard <= next && MasterOf(guard) == level)
        || (TypeOf(next) != Normal && MasterOf(level) != 0);

    private int MasterOf(int level) => Tables.Row("levels", level)!.Int("masterLevel");

    private int TypeOf(int level) => Tables.Row("levels", level)!.Int("levelType");

    private void Show(Player player, IEnumerable<int> levels)
    {
        var (seen, campaign) = (player.Memory<Seen>(), player.State<CampaignState>());
        var there = player.Units.Select(unit => unit.Int("ROLE_LEVELID")).ToHashSet();
        foreach (var level in levels.Where(there.Add).ToList()) Spawn(player, level);
        seen.Unbeaten = [.. there.Where(level => level != 0 && (!campaign.IsWon(level) || seen.Fading.Contains(level)))];
    }

    private void Spawn(Player player, int levelId)
    {
        var level = Tables.Row("levels", levelId)!;
        var foe = Tables.Row("foes", level.Int("triggerMonsterId"))!;
        var place = level.Ints("server_place");
        var unit = player.Spawn(UnitKind.Monster, new Vector3(place[0], place[1], 0));
        unit["UNIT_DBID"] = foe.Id;
        unit["ROLE_MODEL"] = foe.Int("server_model");
        unit["ROLE_NAME"] = foe.Text("Name");
        unit["ROLE_LEVEL"] = level.Int("level");
        unit["ROLE_ATTRIBUTECONFIG_ID"] = foe.Int("attrConfigID");
        unit["ROLE_LEVELID"] = levelId;
        // A captain's rings are a skill.
        if (Tables.Row("foe_skills", foe.Id * 1000 + level.Int("level"))?.Text("server_onMap") is { Length: > 0 } rings)
            unit["ROLE_SKILL"] = rings;
        unit["ROLE_DIR"] = EnemySide;
    }

    private int[] LevelsHere(Player player) => Realm.Feature<Chapters>().LevelsOf(Maps.ChapterOf(player.Map.Id));

    /// <summary>The levels whose unbeaten monsters the player saw last, and those of them that fade.</summary>
    private sealed class Seen
    {
        public HashSet<int> Unbeaten { get; set; } = [];
        public List<int> Fading { get; set; } = [];
    }
}
