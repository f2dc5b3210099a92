namespace Lantern.Game.Battle.Units;

// Starting and stopping the unit's trees, and the variables that it shares with them.
public partial class FoeControl
{
    public Tree? foeBehaviorTree;

    /// <summary>While this is set the unit neither moves nor takes orders.</summary>
    public bool stopBehaviorTree;

    private Queue<string> _variablesToLoad = [];

    private List<Tree> Trees => TreeVariables.TreesOn(Node);

    /// <summary>Binds the unit's tree. Unless this is a gear, its variables take the values of the attributes of the same name.</summary>
    public void initBehaviorTreeVariable(NodeType nodeType)
    {
        Foe_Data_LevelNode?.Node.Get<LevelFoe>()?.Instruct(this);
        foeBehaviorTree = Node.Get<Tree>();
        if (foeBehaviorTree != null && nodeType != NodeType.GEAR) _variablesToLoad = new Queue<string>(foeBehaviorTree.VarNames);
    }

    public void changeBehaviorTreeVarableWithSkill(SkillData skill)
    {
        if (foeBehaviorTree is not { } tree || skill.skillDBNode is not { } row) return;
        foreach (var name in tree.VarNames) tree.SetValue(name, RowColumns.Get(row, name));
    }

    public void EnableBehavior()
    {
        StartBehaviorTree();
        EnableBehaviorAll(false);
    }

    public void EnableBehaviorAll(bool pause) => Trees.ForEach(tree => tree.Start());

    /// <summary>Halts every tree of the unit; with <paramref name="pause"/> they keep their place.</summary>
    public void PauseBehaviorTree(bool pause) => DisableBehaviorAll(pause);

    public void DisableBehaviorTree(bool pause)
    {
        foeBehaviorTree?.PauseWhenDisabled = pause;
        DisableBehaviorAll(pause);
        foeBehaviorTree?.Enabled = false;
    }

    public void DisableBehaviorAll(bool pause)
    {
        foreach (var tree in Trees)
        {
            if (pause) tree.Pause();
            else tree.Stop();
        }
    }

    public void StopBehaviorTree()
    {
        stopBehaviorTree = true;
        DisableBehaviorTree(false);
    }

    public void StartBehaviorTree()
    {
        stopBehaviorTree = false;
        foeBehaviorTree?.Enabled = true;
        foeBehaviorTree?.Start();
    }

    public void Effect_CannotMove()
    {
        if (myGearType == GearType.None) DisableBehaviorTree(false);
    }

    public void Effect_CanMove()
    {
        if (myGearType == GearType.None) StartBehaviorTree();
    }

    /// <summary>The unit's tree has declared it a target, whatever kind of gear it is.</summary>
    public bool isCanAttack() => foeBehaviorTree?.NeedVar(TreeVariables.IsCanAttack, false).Value ?? false;

    public bool isCanAttackByEnemy() => isCanAttack();

    /// <summary>Counts one more hit for the unit's tree.</summary>
    public void AttackedTimer()
    {
        if (foeBehaviorTree != null) foeBehaviorTree.NeedVar(TreeVariables.AttackedTimer, 0).Value++;
    }

    private void loadAllVariables()
    {
        if (!_variablesToLoad.TryDequeue(out var name) || this.Row() is not { } row) return;
        foeBehaviorTree?.SetValue(name, RowColumns.Get(row, name));
        if (name == nameof(MoveSpeed)) MoveSpeed = row.MoveSpeed;
    }
}
