using System.Numerics;

namespace Lantern.Server;

/// <summary>The monster on a chapter's map that is the door to its next level, and the way from one chapter's map to another.</summary>
public sealed class CityMonsters : Feature
{
    private const int EnemySide = 1;

    public CityMonsters(Realm realm) : base(realm)
    {
        On("CS_PlayDeathAnimOver", Faded);
        On("CS_INTO_CHAPTER", IntoChapter);
    }

    public override void OnEnterMap(Player player)
    {
        if (!player.Map.IsCity) return;
        var door = player.Memory<Door>();

        // The monster that was waiting when the player left stands there once more, to be seen fading.
        door.IsFading = door.IsNew && player.State<CampaignState>().IsWon(door.Level) && LevelsHere(player).Contains(door.Level);
        if (door.IsFading)
        {
            Spawn(player, door.Level);
            player.Send("SC_PlayDeathAnim", $"{door.Level}");
        }
        else
        {
            SpawnNext(player);
        }
    }

    /// <summary>Whether the player may walk on a chapter's map.</summary>
    public bool IsOpen(Player player, int chapter) => Realm.Feature<Chapters>().IsBegun(player, chapter)
        && Realm.Maps.IsCity(Maps.CityOf(chapter)) && player.Profile.Level >= Tables.Row("chapters", chapter)!.Int("limitLevel");

    private void Faded(Request request)
    {
        var player = request.Player;
        var door = player.Memory<Door>();
        Refusal.Unless(player.Map.IsCity && door.IsFading && request.Text(0).Split(',').Contains($"{door.Level}"), "no such monster fades");
        door.IsFading = false;
        foreach (var unit in player.Units.Where(unit => unit.Int("ROLE_LEVELID") == door.Level).ToList()) player.Remove(unit);
        SpawnNext(player);
    }

    private void IntoChapter(Request request)
    {
        var (player, chapter) = (request.Player, request.Int(0, min: 1));
        Refusal.Unless(player.Map.IsCity && IsOpen(player, chapter), $"chapter {chapter} is not open");
        Realm.Feature<Chapters>().Push(player, chapter);
        player.MoveToCity(Maps.CityOf(chapter));
    }

    // With all levels won and the road on still closed, the boss stays for practice.
    private void SpawnNext(Player player)
    {
        var (door, campaign, levels) = (player.Memory<Door>(), player.State<CampaignState>(), LevelsHere(player));
        door.Level = levels.FirstOrDefault(level => !campaign.IsWon(level));
        door.IsNew = door.Level != 0;
        if (door.IsNew) Spawn(player, door.Level);
        else if (!IsOpen(player, Maps.ChapterOf(player.Map.Id) + 1)) Spawn(player, levels[^1]);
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
        unit["ROLE_DIR"] = EnemySide;
    }

    private int[] LevelsHere(Player player) => Realm.Feature<Chapters>().LevelsOf(Maps.ChapterOf(player.Map.Id));

    /// <summary>The level whose monster the player saw last, and whether it was unbeaten then.</summary>
    private sealed class Door
    {
        public int Level { get; set; }
        public bool IsNew { get; set; }
        public bool IsFading { get; set; }
    }
}
