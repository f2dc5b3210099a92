namespace Lantern.Robots;

/// <summary>
/// A request as the game would send it, for the fuzz run to change. Purely random ones would fail the first check of every feature.
/// </summary>
public sealed record SoundRequest(string Name, params object[] Values)
{
    public const int Level = 1001;

    private const int Soldier = 2002, Partner = 3012, Book = 400001, Silk = 420001, Gift = 600001, Invitation = 600013, Stone = 700011;

    /// <summary>Gives a role what these requests need.</summary>
    public static void Provide(Player player)
    {
        // The role has come far enough for every feature to be open. Otherwise only the locks would be tested.
        player.Grow(level: 30, wonThrough: 2008);
        player.State<ArenaState>().Fights = 0;
        player.State<CampaignState>().Levels.Remove(Level);
        foreach (var item in new[] { Soldier, Partner }) player.Bag.Add(item, Math.Max(1 - player.Bag.Count(item), 0));
        foreach (var item in new[] { Book, Silk, Gift, Invitation, Stone, Currency.Stamina, Currency.Diamonds }) player.Bag.Add(item, 20);
    }

    public static List<SoundRequest> AtTheGateway(ServerRobot robot) =>
    [
        new("CD_Login", robot.Account, robot.Password), new("CD_CreateUser", "fuzz", "secret"), new("CD_Login", "fuzz", "secret"),
        new("CD_CreatePlayer", "Fuzz", 1, 0, 1, 0, 1, 100), new("CD_ChoosePlayer", robot.roleID),
    ];

    public static List<SoundRequest> InTheWorld(Player player) => player.Map.Id switch
    {
        Maps.Level => [.. InALevel(player.Id)],
        Maps.Arena => [.. InTheRing(player)],
        _ => [.. InTheCity(player)],
    };

    private static IEnumerable<SoundRequest> InTheCity(Player player)
    {
        long id = player.Id;
        foreach (var goods in player.Bag.Goods.DistinctBy(goods => goods.ItemId))
        {
            object[] named = [id, goods.BagType, goods.ItemId, goods.Uuid, goods.ItemId == Silk ? 10 : 1];
            yield return new("ITEM_CS_USEMATERIAL", named);
            yield return new("ITEM_CS_DESORTYITEM", named);
            if (goods.ItemId == Invitation) yield return new("CS_OPEN_ANY_SELECT_GIFT", [.. named, "1,1"]);
        }
        yield return new("ITEM_CS_COMPOUND", id, Stone, 1);
        yield return new("CS_ADD_BAG_LIMIT", id, 4);

        // Comments on a level, and the films of a near and of a far land.
        foreach (var topic in new[] { Level, 100, 500 })
        {
            yield return new("CS_GetOpinionInfo", id, topic, 0, true, 5);
            yield return new("CS_AddOpinion", id, topic, "fuzz", 0, -1, "http://127.0.0.1/videodown?path=0123.film", 0, 0, 0);
            yield return new("CS_AddOpinion", id, topic, "fuzz", 0, 1, "url", 1);
            yield return new("CS_Praise", id, topic, 1, 0);
            yield return new("CS_UndoPraise", id, topic, 1, 0);
            yield return new("CS_LoadPVEOpinion", id, topic, 0, true, 5);
            yield return new("CS_LoadRolePVEOpinion", id, topic, 0, true, 5);
            yield return new("CS_SeeVido", id, topic, 1, 1);
        }
        yield return new("CS_SYNC_DATA", id, LineUp.Source, WholeArmy(player));
        yield return new("CS_Rename", id, $"Fuzz{id}");
        yield return new("CS_SaveGuideInfo", id, 3, 12, 1, 7);
        yield return new("CS_SetMonsterPos", id, id, 0, 0, 1000, 700, 0);
        yield return new("SkillTree_CS_LearnSkill", id, 1);
    }

    private static IEnumerable<SoundRequest> InALevel(long id) =>
    [
        new("CS_EnterCopy", id, Level, 1), new("CS_CalcuEnergy", id, 1, 1, 0, 100), new("CS_GetReward", id, Level, 1, true, 1, "1|1,4|60"),
        new("CS_GradeAward", id, 100, Level, 1), new("CS_LeaveCopy", id), new("CS_PlayDeathAnimOver", id, $"{Level}"),
    ];

    private static IEnumerable<SoundRequest> InTheRing(Player player)
    {
        var everybody = string.Join(',', player.Units.Select(unit => unit.Id));
        foreach (var unit in player.Units)
        {
            yield return new("CS_ROLE_NORMAL_ACT", unit.Id, 17);
            yield return new("CS_BATTLE_COMMOND_GROUP_RESULT", (long)player.Id, 0, 1);
            yield return new("CS_Relive", (long)player.Id);
            foreach (var skill in $"{unit["ROLE_SKILL"]}".Split(',', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse))
            {
                yield return new("CS_SkillAttackOne", unit.Id, skill, everybody, 0, 0, 0, true);
                yield return new("CS_Skill_Collision", unit.Id, skill, everybody, 0, 0, 0, 0, false);
                yield return new("CS_Skill_AddBuff", unit.Id, unit.Id, skill, true, false, true, 0f);
                yield return new("CS_Skill_RemoveBuff", unit.Id, unit.Id, skill, true);
            }
        }
    }

    /// <summary>A line-up of the role's soldiers and linked partners: the first four fight, the last lends its passive.</summary>
    private static string WholeArmy(Player player)
    {
        var state = player.State<LineUpState>();
        var units = player.Bag.Goods.Where(goods => goods.ItemId is > 2000 and < 3000 || state.Linked.Contains(goods.Uuid))
            .DistinctBy(goods => goods.ItemId).Select(goods => goods.Uuid).ToList();
        static string Slots(int count, string source, IEnumerable<string> taken) =>
            string.Join('|', Enumerable.Range(0, count).Select(place => $"{place + 1},{source}{taken.ElementAtOrDefault(place) ?? "0"}"));
        return string.Join(';',
            Slots(state.Linked.Count, "", state.Linked.Where(uuid => uuid != "")),
            Slots(state.Main.Count, "1,", ["player", .. units]),
            Slots(state.Passive.Count, "1,", [units[^1]]));
    }
}
