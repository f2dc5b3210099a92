namespace Lantern.Game.Items;

/// <summary>One unit of a line-up, as small cards show it.</summary>
/// <param name="Id">Its kind: the id of its unit row.</param>
/// <param name="level">0 if it is unknown.</param>
public sealed record QueueInfo(int Id, int level = 0)
{
    /// <summary>The unit in front leads the others.</summary>
    public bool IsCaptain { get; init; }

    /// <summary>The unit is the player's, so its stars count towards its quality.</summary>
    public bool IsOwn { get; init; }

    public MonsterDBNode? Row => ConfigManager.Instance.GetMonsterDBNode(Id);

    public int Quality => Row is not { } row ? 0 : IsOwn ? PartnerBagVo.Instance.QualityOf(row) : row.quality;

    /// <summary>The companions of the player's line-up, the front first.</summary>
    public static List<QueueInfo> OwnArmy => Led(SoulMasterVo.Instance.mainSkills.Where(slot => slot.GetPartnerId() > 0)
        .Select(slot => new QueueInfo(slot.GetPartnerId(), SoulMasterVo.LevelOf(slot.UUID)) { IsOwn = true }));

    /// <summary>A unit on the map, also one that has no actor yet.</summary>
    public static QueueInfo ReSolveEntity(Entity entity) =>
        new(entity.getDBID(), entity.GetAttrValue(PropIDType.ROLE_LEVEL)) { IsOwn = entity.getTowards() == RoleProbe.Instance.team1Code };

    /// <summary>A unit of a rival's table.</summary>
    public static QueueInfo ReSolve2(Dictionary<string, string> unit) =>
        new(ColumnText.IntOrZero(unit.GetValueOrDefault("modelID")), ColumnText.IntOrZero(unit.GetValueOrDefault("levelObg")));

    /// <summary>Reads the units of a text "{unit|level,…}".</summary>
    public static List<QueueInfo> ListOf(string lineUp, bool isOwn = false) =>
        Led(ReplyTable.Read(lineUp).Values.Select(unit => unit.Split('|'))
            .Select(unit =>
                new QueueInfo(ColumnText.IntOrZero(unit[0]), ColumnText.IntOrZero(unit.ElementAtOrDefault(1))) { IsOwn = isOwn }));

    /// <summary>Makes the first, who stands in front, the captain.</summary>
    public static List<QueueInfo> Led(IEnumerable<QueueInfo> fromTheFront) =>
        [.. fromTheFront.Select((unit, place) => unit with { IsCaptain = place == 0 })];
}
