/*
 * Keeps the battle's units, task flags and counters in one shared object made at the first read of
 * Instance.
 */
namespace Lantern.Game.Pending;

public partial class PVEObjectsManager
{
    public static PVEObjectsManager Instance => field ??= new();
    public List<ScriptsCollection> roleList = [];
    /// <summary>
    /// These flags and the counters below live on the shared instance, so values from one battle
    /// stay until a caller overwrites them.
    /// </summary>
    public bool IsAllRoleAlive, IsSunTask, IsRainTask, IsSnowTask, IsCombo, isPassThisPVE;
    public int SuccessDefendEnemyAttackTimes, SuccessPoFanEnemyDefendTimes, SuccessCommonAttackEnemyPoFanTimes, SuccessDeathTimes, puzzleCount;
    public CommondActionType mCommondType;
    public void FightVictory(WinType type) { }
}
