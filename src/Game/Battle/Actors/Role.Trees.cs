namespace Lantern.Game.Battle.Actors;

// The hooks into the behaviour trees on the actor's node.
public partial class Role
{
    public Tree? foeBehaviorTree;

    /// <summary>A task that the actor runs by hand, every frame, until it succeeds.</summary>
    public TreeTask? actionAI;

    public Tree? initBehaviorTreeVariable(string treeName, bool isDefault)
    {
        var tree = TreeVariables.TreesOn(Node).FindLast(tree => tree.Name == treeName);
        if (isDefault)
            foeBehaviorTree = tree;
        return tree;
    }

    public void stopBehaviorTree()
    {
        foeBehaviorTree?.Stop();
        foeBehaviorTree?.Enabled = false;
    }

    public void startBehaviorTree()
    {
        foeBehaviorTree?.Enabled = true;
        foeBehaviorTree?.Start();
    }

    /// <summary>Starts the trees of that name on all skills of the actor.</summary>
    public void StartSkillTrees(string treeName)
    {
        foreach (var skill in mGetSkills(-1, "").ToList())
            if (skill.Alive()) skill.startBehaviorTree(treeName);
    }

    /// <summary>Makes the tree of that name the actor's current one and starts it, with the tasks of a tree file.</summary>
    public void RunTree(string treeName, string source)
    {
        foeBehaviorTree = initBehaviorTreeVariable(treeName, false) ?? Node.Add<Tree>();
        (foeBehaviorTree.Name, foeBehaviorTree.Source) = (treeName, source);
        startBehaviorTree();
    }

    public void notifyBehaviorAction(string actionName, string treeName)
    {
        var tree = initBehaviorTreeVariable(treeName, true);
        if (!string.IsNullOrEmpty(actionName))
            StartTask(tree, actionName);
    }

    /// <summary>Starts the task and asks it once; true also when there is no such task.</summary>
    public bool checkBehaviorAction(string actionName, string treeName) =>
        StartTask(initBehaviorTreeVariable(treeName, false), actionName) is not { } task || task.OnTick() == Status.Success;

    private TreeTask? StartTask(Tree? tree, string name)
    {
        if (tree?.Task<TreeTask>(name) is not { } task)
            return null;
        actionAI = task;
        task.OnWake();
        task.OnStart();
        return task;
    }
}
