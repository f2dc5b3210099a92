namespace Lantern.Game.Legacy.Drum;

/// <summary>Takes over the enemies that enter its volume: they march in a line before the other side's flag, and strike together.</summary>
public class AllEnemyControl : Component
{
    private const float LineFrom = 8, LineLength = 15;

    public int team = PlayersProperty.Enemies;

    /// <summary>The order of the march, by rank.</summary>
    public List<int> haveQueneIndext = [0, 1, 2, 3, 4, 5, 6];

    public bool voluntarily = true;
    public float intervalTime = 3;

    public List<PlayersProperty> haveList = [];
    public readonly List<PlayersProperty> haveEnemy = [];

    /// <summary>The army's house, which spears and bows attack.</summary>
    public PlayersProperty? homeObject;

    private Vector3 flagPosition;
    private float nextAttackTime;

    /// <summary>The living members, by rank. Others have left the group.</summary>
    public List<PlayersProperty> MoveQueue(List<PlayersProperty> list) =>
        [.. haveQueneIndext.SelectMany(rank => CheckPlayerType(list, rank))];

    // On other plays, each enemy acts by itself.
    protected override void OnMade() => Node.Shown = LevelOptation.LevelTypes[ZGameClass.level] == LevelType.DefendLevel;

    protected override void OnFrame()
    {
        CheckEnemyPosition();
        if (!voluntarily || ZGameClass.GameState != ZGameClass.Playing || Now.Game <= nextAttackTime) return;
        nextAttackTime = Now.Game + intervalTime;
        foreach (var unit in haveList.Where(unit => !unit.isDie)) Attack(unit.positionMove!);
    }

    protected override void OnLate()
    {
        haveList = MoveQueue(haveList);
        foreach (var (place, unit) in haveList.Index())
        {
            unit.positionMove!.isControlTargetMove = true;
            unit.positionMove.targetPosition = flagPosition with { X = flagPosition.X + LineFrom + LineLength / haveList.Count * place };
        }
    }

    protected override void OnMeet(Volume mine, Volume other)
    {
        if (!other.Solid || other.Node.Above<PlayersProperty>() is not { } unit) return;
        if (unit.team != team)
        {
            AddList(haveEnemy, unit);
        }
        else if (unit.Node.Get<EnemyControl>() is { selfControl: false } own)
        {
            AddList(haveList, unit);
            own.Enabled = false;
        }
    }

    // Where the other side's flag is; its last place after its end.
    private void CheckEnemyPosition()
    {
        if (haveEnemy.Find(unit => unit.Alive() && !unit.isDie && unit.playerType == PlayerType.Flag) is { } flag)
            flagPosition = flag.Node.WorldPosition;
    }

    private static IEnumerable<PlayersProperty> CheckPlayerType(List<PlayersProperty> list, int rank) =>
        list.Where(unit => unit.Alive() && !unit.isDie && unit.Node.Active && unit.queueIndext == rank);

    private static void AddList(List<PlayersProperty> list, PlayersProperty unit)
    {
        if (!list.Contains(unit)) list.Add(unit);
    }

    private void Attack(PositionMove unit)
    {
        var living = haveEnemy.FindAll(enemy => enemy.Alive() && !enemy.isDie);
        if (unit.npcType is NpcType.Knife or NpcType.Arche && homeObject is { isDie: false }) unit.enermyObject = homeObject;
        else if (living.Count > 0) unit.enermyObject = living[Chance.Int(0, living.Count)];
        unit.Attack();
    }
}
