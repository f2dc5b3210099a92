namespace Lantern.Game.BattleUi;

/// <summary>Once for a tree: draws items from the level's pools, which the tree's drop task lets fall when the unit dies.</summary>
public class AllocationItem : TreeTask
{
    public bool foeDrop, bossDrop;

    /// <summary>Use the tree of the node above.</summary>
    public bool ParentTree;

    /// <summary>Drop-check rows; each is one draw.</summary>
    public List<int> Id = [];

    public override void OnStart()
    {
        var tree = (ParentTree ? Node.Parent?.Get<Tree>() : null) ?? Tree;
        var readyAllocation = tree.NeedVar("ReadyAllocation", false);
        if (readyAllocation.Value || PVEManager.Instance?.enterCopyInfo is not { } entry) return;
        readyAllocation.Value = true;
        var drawn = Id.Select(id => entry.GetDropByList(ConfigManager.Instance.getDropCheckById(id)?.InfoList, foeDrop, bossDrop));
        var listInt = tree.NeedVar<List<int>>("AllocationListInt", []);
        foreach (var (item, count) in drawn.Where(item => item > 0).CountBy(item => item)) listInt.Value.AddRange([item, count]);
    }
}
