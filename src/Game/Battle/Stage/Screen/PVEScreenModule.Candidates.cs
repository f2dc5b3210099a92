namespace Lantern.Game.Battle.Stage;

// The places at which tasks may make further units.
public partial class PVEScreenModule
{
    /// <summary>The candidates, by the key of the node that carries them.</summary>
    public readonly OrderedDictionary<string, List<LevelNodeInfo>> screenAllLevelNodeInfo = [];

    /// <summary>The counters that candidates set and test.</summary>
    public readonly Dictionary<string, int> screenLevelNodeInfoTrigger = [];

    public void RecordLevelNodeInfo(LevelNode node)
    {
        var candidates = node.Node.Below<LevelNodeInfo>(hidden: true);
        foreach (var candidate in candidates)
        {
            candidate.basePosition = node.Node.Position;
            candidate.levelNode?.UUID = candidate.UUID;
        }
        if (candidates.Count > 0) screenAllLevelNodeInfo[node.UUID] = candidates;
    }

    /// <summary>A unit was made from this candidate: its counter is set, and the candidates that it rules out are dropped.</summary>
    public void FinishCandidate(LevelNodeInfo info)
    {
        var counters = screenLevelNodeInfoTrigger;
        if (info.FinishTrigger != LevelNodeInfoFinishTrigger.None)
        {
            var before = info.FinishTrigger == LevelNodeInfoFinishTrigger.Add ? counters.GetValueOrDefault(info.FinishTriggerMsgName) : 0;
            counters[info.FinishTriggerMsgName] = before + info.FinishTriggerMsgValue;
        }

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
        if (dropsGroups) Drop(candidate => info.RemoveGroupList.Contains(candidate.Group));
        else if (info.RomoveType == LevelNodeInfoRemoveType.Self) Drop(candidate => candidate == info);
    }

    private void Drop(Predicate<LevelNodeInfo> isOut)
    {
        foreach (var (key, candidates) in screenAllLevelNodeInfo.ToList())
        {
            candidates.RemoveAll(isOut);
            if (candidates.Count == 0) screenAllLevelNodeInfo.Remove(key);
        }
    }
}
