namespace Lantern.Game.Battle.Stage;

public enum CreateLevelNodeType { Self, SelfAndGroup, Group }

/// <summary>Makes a unit at one of the recorded candidate places, drawn by weight.</summary>
public class CreateLevelNodeInfo : TreeTask
{
    public CreateLevelNodeType type;
    public List<int> GroupList = [];

    public override void OnStart()
    {
        if (PVEManager.Instance.pveScreenModule is not { } builder || Node.Get<FoeControl>()?.foeData?.levelNode is not { } own) return;
        var candidates = type == CreateLevelNodeType.Group
            ? [.. builder.screenAllLevelNodeInfo.Values.SelectMany(list => list)]
            : builder.screenAllLevelNodeInfo.GetValueOrDefault(own.UUID) ?? [];
        if (type != CreateLevelNodeType.Self)
            candidates = [.. candidates.SelectMany(candidate => GroupList.Where(group => group == candidate.Group).Select(_ => candidate))];
        builder.CreateOneOf(candidates);
    }
}

/// <summary>Turns the tree's unit over to the player's side.</summary>
public class CallMonster2Mine : TreeTask
{
    public int teamPos;
    public bool behavior;

    public override void OnStart() => PVEManager.Instance.pveScreenModule?.callMonster2Mine(Node.Get<FoeControl>(), teamPos, behavior);
}

/// <summary>Turns its unit over to the player's side when its switch is set.</summary>
public class CallMonter : Component
{
    public bool callMonster;

    protected override void OnFrame()
    {
        if (callMonster) PVEManager.Instance.pveScreenModule?.callMonster2Mine(Node.Get<FoeControl>(), 0, false);
        callMonster = false;
    }
}

/// <summary>On a level template with nodes: makes their units and starts their trees as soon as the fight has begun.</summary>
public class LevelOpening : Component
{
    protected override void OnFrame()
    {
        if (FightManager.Current is not { isFighting: true }) return;
        Enabled = false;
        PVEManager.Instance.pveScreenModule?.createLevelGameObject();
        PVEObjectsManager.Instance.StartAllBehavior();
    }
}
