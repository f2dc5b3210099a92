namespace Lantern.Game.Battle.Units.Tasks;

// Questions about the level's course, and about the counters and clocks of a tree.

/// <summary>The level has its verdict.</summary>
public class IsGameOver : TreeCheck
{
    public override Status OnTick() => When(PVEManager.Instance.isPveGameOver);
}

/// <summary>Compares the deaths of both sides.</summary>
public class IsFoeDieGlobal : NumberCheck
{
    internal static int Deaths => PVEObjectsManager.Instance.totalKillMonster + PVEObjectsManager.Instance.totalPlayerDieCount;

    protected override float? Number => Deaths;
}

/// <summary>Compares the deaths since the tree noted them.</summary>
public class IsGetFoeDie : TreeCheck
{
    public PowerPointType Type;
    public int NeedDieNumber;

    public override Status OnTick()
    {
        var deaths = Tree.NeedVar("AllFoeDieNumber", 0).Value = IsFoeDieGlobal.Deaths;
        return When(Type.Holds(deaths + Tree.NeedVar("DeltaFoeDie", 0).Value, Tree.NeedVar("IsDieNumber", 0).Value + NeedDieNumber));
    }
}

/// <summary>Somebody has died since the tree noted the deaths.</summary>
public class IsChangeFoeDie : TreeCheck
{
    public override Status OnTick() => When(IsFoeDieGlobal.Deaths != Tree.NeedVar("ChangeFoeDieEnd", 0).Value);
}

/// <summary>The unit of that level node is dead or gone. While it lives the answer is no, whatever <see cref="isNot"/> says.</summary>
public class IsEnemyDeath : TreeCheck
{
    public Var<string> UUID = "";
    public bool isNot;

    private FoeControl? _unit;

    public override void OnWake() => _unit = RoleProbe.Instance.mTeam2.Concat(RoleProbe.Instance.mTeam1)
        .Select(actor => actor.foeControl).FirstOrDefault(unit => unit?.Foe_Data_LevelNode?.UUID == UUID.Value);

    public override Status OnTick() => When(!isNot && (!_unit.Alive() || _unit.isDead()));
}

/// <summary>Compares the tree's counter.</summary>
public class IsTimer : NumberCheck
{
    protected override float? Number => Tree.NeedVar(nameof(IsTimer), 0).Value;
}

/// <summary>Compares the counter of the weather above.</summary>
public class IsTimerByParent : NumberCheck
{
    protected override float? Number => Node.Parent.WeatherTree()?.NeedVar(nameof(IsTimer), 0).Value;
}

/// <summary>Compares the branch that the tree was restarted for.</summary>
public class IsThreadId : NumberCheck
{
    protected override float? Number => Tree.Var<int>(TreeVariables.ThreadId)?.Value;
}

/// <summary>Compares the combo that the tree has noted.</summary>
public class IsCombo : NumberCheck
{
    protected override float? Number => Tree.NeedVar(nameof(IsCombo), 0).Value;
}

/// <summary>Compares the seconds since the tree's time stamp.</summary>
public class IsClock : TreeCheck
{
    public enum dataType { INT, FLOAT }

    public dataType DataType;
    public PowerPointType Type;
    public int m_Value;
    public float m_ValueFloat;

    public override Status OnTick() =>
        When(Type.Holds(Now.Game - Tree.NeedVar(nameof(IsClock), 0).Value, DataType == dataType.INT ? m_Value : m_ValueFloat));
}

/// <summary>The weather is in that mood.</summary>
public class IsState : TreeCheck
{
    public WeatherState Type = WeatherState.Negative;

    public override Status OnTick() => When(Tree.Var<WeatherState>(TreeVariables.WeatherState)?.Value == Type);
}

public enum ColliderPropertyType { Equal, Unequal }

/// <summary>Compares what the weather does to those it touches.</summary>
public class IsColliderProperty : TreeCheck
{
    public ColliderPropertyType Type;
    public WeatherCollider m_Value;

    public override Status OnTick() =>
        When((Tree.NeedVar(TreeVariables.ColliderProperty, WeatherCollider.None).Value == m_Value) == (Type == ColliderPropertyType.Equal));
}

/// <summary>The player has finished tapping the weather above.</summary>
public class IsFinishInputByParent : TreeCheck
{
    public override Status OnTick()
    {
        var above = Node.Parent?.Get<Tree>() != null ? Node.Parent : Node.Parent?.Parent;
        return When(above.WeatherTree()?.NeedVar(TreeVariables.IsFinishInput, false).Value == true);
    }
}

public enum IsSceneType { Equal, Nnequal }

/// <summary>Compares the kind of the present map.</summary>
public class IsScene : TreeCheck
{
    public FightType Scene;
    public IsSceneType type;

    public override Status OnTick() => When((GameData.CurrentScene == Scene) == (type == IsSceneType.Equal));
}

/// <summary>Holds the first <see cref="Count"/> times that it is asked.</summary>
public class IsSuccessCount : TreeCheck
{
    public int Count;
    public bool isNot;

    public override Status OnTick()
    {
        var isLeft = Count > 0;
        if (isLeft) Count--;
        return When(isLeft != isNot);
    }
}

/// <summary>A fixed answer.</summary>
public class IsConditional : TreeCheck
{
    public bool isReturnSuccess = true;

    public override Status OnTick() => When(isReturnSuccess);
}

/// <summary>Takes the next slice of a <see cref="TotalWeightAndRandomWeight"/>, and holds when the draw fell into it.</summary>
public class Weight : TreeCheck
{
    public Var<int> MyWeight = 0, CurrentWeight = 0, RandomWeight = 0;

    public override void OnStart() => CurrentWeight.Value += MyWeight.Value;

    public override Status OnTick() =>
        When(RandomWeight.Value > CurrentWeight.Value - MyWeight.Value && RandomWeight.Value <= CurrentWeight.Value);
}
