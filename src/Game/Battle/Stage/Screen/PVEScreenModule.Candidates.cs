/*
 * Keeps a pool of places for further units and draws from it while the fight runs.
 * createLevelGameObject records the candidates of each node once that node has its UUID. Later a
 * task passes some of them to CreateOneOf, which makes one unit and then lets the drawn candidate
 * set its counter and thin out the pool. The static methods act on the current module and do
 * nothing, or return an empty collection, when there is none.
 */
namespace Lantern.Game.Battle.Stage;

// The places at which tasks may make further units.
public partial class PVEScreenModule
{
    /// <summary>The candidates, by the key of the node that carries them.</summary>
    public readonly OrderedDictionary<string, List<LevelNodeInfo>> screenAllLevelNodeInfo = [];

    /// <summary>The counters that candidates set and test.</summary>
    public readonly Dictionary<string, int> screenLevelNodeInfoTrigger = [];

    private static PVEScreenModule? Builder => PVEManager.Instance.pveScreenModule;

    public void RecordLevelNodeInfo(LevelNode node)
    {
        var candidates = node.Node.Below<LevelNodeInfo>(hidden: true);
        foreach (var candidate in candidates)
        {
            candidate.basePosition = node.Node.Position;
            // createLevelMonster enters the unit in screenAllRoleDic under this key, so a second
            // unit from the same candidate replaces the first there.
            candidate.levelNode?.UUID = candidate.UUID;
        }
        if (candidates.Count > 0) screenAllLevelNodeInfo[node.UUID] = candidates;
    }

    public static OrderedDictionary<string, List<LevelNodeInfo>> Static_GetScreenAllLevelNodeInfo() =>
        Builder?.screenAllLevelNodeInfo ?? [];

    public static Dictionary<string, Role> Static_GetScreenAllRoleDic() => Builder?.screenAllRoleDic ?? [];

    /// <summary>A unit was made from this candidate: its counter is set.</summary>
    public static void Static_RemoveScreenAllLevelNodeInfoFinishTrigger(LevelNodeInfo info)
    {
        if (info.FinishTrigger == LevelNodeInfoFinishTrigger.None || Builder?.screenLevelNodeInfoTrigger is not { } counters) return;
        // Add counts on from the old value, or from 0 if there is none; other kinds overwrite it.
        // With 2 stored and a value of 3, Add gives 5, the others 3.
        var before = info.FinishTrigger == LevelNodeInfoFinishTrigger.Add ? counters.GetValueOrDefault(info.FinishTriggerMsgName) : 0;
        counters[info.FinishTriggerMsgName] = before + info.FinishTriggerMsgValue;
    }

    /// <summary>A unit was made from this candidate: those that it rules out are dropped.</summary>
    public static void Static_RemoveScreenAllLevelNodeInfoFinishRemove(LevelNodeInfo info)
    {
        if (Builder?.screenLevelNodeInfoTrigger is not { } counters) return;
        // A counter that was never set stays null, and every comparison with null is false, so
        // even TriggerLess drops nothing then.
        int? count = counters.TryGetValue(info.RemoveTriggerMsgName, out var known) ? known : null;
        var dropsGroups = info.RomoveType switch
        {
            LevelNodeInfoRemoveType.TriggerNone => true,
            LevelNodeInfoRemoveType.TriggerMore => count > info.RemoveTriggerMsgValue,
            LevelNodeInfoRemoveType.TriggerLess => count < info.RemoveTriggerMsgValue,
            LevelNodeInfoRemoveType.TriggerEqual => count == info.RemoveTriggerMsgValue,
            LevelNodeInfoRemoveType.TriggerMoreEqual => count >= info.RemoveTriggerMsgValue,
            LevelNodeInfoRemoveType.TriggerLessEqual => count <= info.RemoveTriggerMsgValue,
            _ => false,
        };
        if (dropsGroups) Static_RemoveScreenAllLevelNodeInfoList(info.RemoveGroupList);
        else Static_RemoveScreenAllLevelNodeInfo(info, isGroup: false);
    }

    public static void Static_RemoveScreenAllLevelNodeInfoList(List<int> groups) =>
        Builder?.Drop(candidate => groups.Contains(candidate.Group));

    public static void Static_RemoveScreenAllLevelNodeInfo(LevelNodeInfo info, bool isGroup)
    {
        if (isGroup || info.RomoveType == LevelNodeInfoRemoveType.Self) Builder?.Drop(candidate => candidate == info);
    }

    private void Drop(Predicate<LevelNodeInfo> isOut)
    {
        // Loops over a copy, because keys whose lists run empty are removed on the way.
        foreach (var (key, candidates) in screenAllLevelNodeInfo.ToList())
        {
            candidates.RemoveAll(isOut);
            if (candidates.Count == 0) screenAllLevelNodeInfo.Remove(key);
        }
    }

    /// <summary>Makes a unit at one of these places, drawn by weight.</summary>
    public void CreateOneOf(List<LevelNodeInfo> candidates)
    {
        var roll = Chance.Int(0, Math.Max(candidates.Sum(candidate => candidate.weight), 1));
        // Weights 2 and 3 with a roll of 2: the first leaves 0, the second -3, so the second is
        // drawn. An empty list or weights of 0 draw nothing.
        if (candidates.Find(candidate => (roll -= candidate.weight) < 0) is not { } drawn) return;
        createLevelMonster(null, ScreenElements.getInstance?.mRoleSpace, newMode: true, drawn.levelNode)?.Node.Position =
            drawn.Position + (drawn.PositionType == LevelNodeInfoPosition.Local ? drawn.basePosition : Vector3.Zero);
        // The counter must be set before the removal test, which thus already counts this draw.
        Static_RemoveScreenAllLevelNodeInfoFinishTrigger(drawn);
        Static_RemoveScreenAllLevelNodeInfoFinishRemove(drawn);
    }
}
