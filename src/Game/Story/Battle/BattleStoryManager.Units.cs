namespace Lantern.Game.Story;

// The triggers that units, props and tasks of the stage report.
public static partial class BattleStoryManager
{
    private const int AtTaskStart = -1, AtTaskEnd = -2;

    public enum BattleStoryTaskType { start, time, end }

    /// <summary>Something that a unit of the stage did, or that was done to it.</summary>
    public static void FoeSelf(FoeControl unit, BattleStoryType kind)
    {
        // What a foe calls out as it strikes must not sound like what the player is asked for. It strikes again.
        if (Prompter.IsAsking && kind is >= BattleStoryType.FoeSelfAttack and <= BattleStoryType.FoeSelfPoFang) return;
        foreach (var row in Waiting(kind)?.ToArray() ?? [])
        {
            if (!BattleStoryDBNode.IsMeant(row.uuid, NameOf(unit))) continue;
            if (kind != BattleStoryType.FoeSelfHp || unit.role?.roleHpPersent * 100 < row.hpPersent) Execute(unit.role, row, kind);
        }
    }

    /// <summary>A monster of the camp with this level node is gone.</summary>
    public static void DeadCount(string uuid)
    {
        if (Waiting(BattleStoryType.DeadCount) == null) return;
        var camp = OnStage(uuid);
        Pass(BattleStoryType.DeadCount, camp,
            row => BattleStoryDBNode.IsMeant(row.uuid, uuid) && ++row.deadCount >= Count(row) && camp.Alive());
    }

    public static void StonePower(Role? role, int PowerPoint) => Pass(BattleStoryType.StonePower, role, row => Count(row) == PowerPoint);

    public static void PlayerMove(Role role, Vector3 pos) => Pass(BattleStoryType.PlayerMove, role, row => pos.X > Argument(row));

    public static void TeamRoleDeath(Role unit) => Pass(BattleStoryType.TeamRoleDeath, unit,
        row => Argument(row) == unit.mEntity?.getModelId() || Argument(row) == unit.foeControl?.Foe_Data_LevelNode?.ID);

    /// <param name="time">The seconds since the task was added.</param>
    public static void Task(TaskDBNode task, BattleStoryTaskType type, float time) => Pass(BattleStoryType.Task, null,
        row => row.playerEvents is [var id, var moment, ..] && id == task.id && type switch
        {
            BattleStoryTaskType.start => moment == AtTaskStart,
            BattleStoryTaskType.end => moment == AtTaskEnd,
            _ => moment >= 1 && time > moment,
        });

    // A foe made by the server has no level node, and one from hiding has its hiding place's uuid. Both are named by their row.
    private static string NameOf(FoeControl unit)
    {
        var row = unit.Foe_Data_LevelNode?.ID ?? unit.role?.Vo.dbId ?? 0;
        var uuid = unit.Foe_Data_LevelNode_UUID;
        return uuid.StartsWith(BattleStoryDBNode.UuidOf(row, -1), StringComparison.Ordinal) ? uuid : BattleStoryDBNode.UuidOf(row, 0);
    }

    private static int Count(BattleStoryDBNode row) => row.motherTypeList.ElementAtOrDefault(1);
}
