/*
 * Supplies what units on the battle stage ask of their surroundings: foe data, drops, rows,
 * rosters and area skills. Lookups return null and positions are fixed, while the remaining
 * methods do nothing, so rosters and totals change only when callers write to them. The totals sit
 * on the shared managers and outlast a single unit.
 */
namespace Lantern.Game.Pending;

// stage: delete this whole file when you land.
public enum CameraMoveAndScaleType { Ignore = -2, Before, Boss, EliteMonster, Ranged, Melee, Riziz }
public partial class FoeModule { public FoeData? GetFoeDataByFoeIDAndAttributeID(int id, int attributeID, LevelNode? node) => null; }
public partial class EnterCopyInfo
{
    /// <summary>
    /// Neither this nor the boss variant alters the unit or keeps the count.
    /// </summary>
    public void ResetFoeDropFrom(int count, FoeControl unit) { }
    public void ResetBossDropFrom(int count, FoeControl unit) { }
}
public partial class PVEManager
{
    public bool isPveGameOver;
    /// <summary>
    /// Null until assigned, as is enterCopyInfo below, though the manager holding them exists from
    /// the first read of Instance.
    /// </summary>
    public FoeModule? foeModule;
    public EnterCopyInfo? enterCopyInfo;
    public int TotalFoeMonsterPower, TotalFoeMonster, TotalFoeBossPower, TotalFoeBoss, TotalEnergyPower, TotalRhythmControlCount, TotalFoePower, TotalFoeCount;
}
public partial class AlignByAttackType
{
    /// <summary>
    /// Zero for any unit, as in the far row, so units placed by this value alone would share one
    /// position.
    /// </summary>
    public float GetPositionInRow(ScriptsCollection own) => 0;
    public float GetFarPositionInRow(ScriptsCollection own) => 0;
    public void AddAttackTypeFight(ScriptsCollection own) { }
    public void RemoveAttackTypeFight(ScriptsCollection own) { }
}
public partial class ScriptsCollection { public int PositonIndex; }
public partial class PVEObjectsManager
{
    public int totalKillMonster;
    /// <summary>
    /// Close and far rows are separate objects made together with the manager, so neither is null
    /// at the start.
    /// </summary>
    public AlignByAttackType closeAttackType = new(), farAttackType = new();
    public FoeControl? LookForRecentlyEnemy(FoeControl own) => null;
    /// <summary>
    /// Null rather than an empty list, unlike PVEScreenModule.GetScreenAllRole, so check it before
    /// looping.
    /// </summary>
    public List<ScriptsCollection>? GetEnemies(int teamID) => null;
    /// <summary>
    /// Leaves roleList untouched, so a removed unit is still found there by code that walks the
    /// list.
    /// </summary>
    public void RemoveRole(ScriptsCollection role, bool isOnlyRemove) { }
    public void RemoveFoe(int teamID, ScriptsCollection foe, LevelNode node, bool isOnlyRemove) { }
}
public partial class PVEScreenModule { public FoeControl? createLevelMonster(Node? item, Node space, bool newMode, LevelNode? node) => null; }
public partial class ScreenElements
{
    public Node? mRoleSpace;
    /// <summary>
    /// Fixed x of 1280, equal to the width below, so subtracting that width gives 0; change the two
    /// together to keep this.
    /// </summary>
    public Vector3 getNowScreen2SceneINRoleSpace() => new(1280, 0, 0);
    public float getScreenWidthINRoleSpace() => 1280;
}
public partial class Fight
{
    public void OnDeathHandle(Entity entity) { }
    public void addAOESkill(MySkillBase skill, MySkillBase clone) { }
    public void removeAOESkill(MySkillBase skill, MySkillBase clone) { }
    /// <summary>
    /// Null even for a clone just passed to addAOESkill, which stores nothing, so callers must
    /// check the result.
    /// </summary>
    public MySkillBase? getAOESkill(MySkillBase skill, int idx) => null;
}
