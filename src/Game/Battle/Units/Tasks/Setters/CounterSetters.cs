namespace Lantern.Game.Battle.Units.Tasks;

public enum SetPowerPointType { Set, Add, Sub }

/// <summary>Sets, raises or lowers a whole number of the tree.</summary>
public abstract class SetCounter(string variable, bool mayBeNegative = false) : TreeTask
{
    public SetPowerPointType type;
    public int Value;

    /// <summary>What <see cref="SetPowerPointType.Set"/> stores.</summary>
    protected virtual int Fresh => Value;

    protected Var<int>? Existing => Tree.Var<int>(variable);

    public override void OnStart()
    {
        var counter = Tree.NeedVar(variable, 0);
        counter.Value = type switch
        {
            SetPowerPointType.Set => Fresh,
            SetPowerPointType.Add => counter.Value + Value,
            _ => mayBeNegative ? counter.Value - Value : Math.Max(counter.Value - Value, 0),
        };
    }
}

public class SetAttackedTimer() : SetCounter(TreeVariables.AttackedTimer);

public class SetCombo() : SetCounter("IsCombo");

public class SetTimer() : SetCounter("IsTimer");

public class SetDeltaFoeDie() : SetCounter("DeltaFoeDie", mayBeNegative: true);

/// <summary>Sets a moment, counted in whole seconds from now.</summary>
public class SetClock() : SetCounter("IsClock", mayBeNegative: true)
{
    protected override int Fresh => (int)Now.Game + Value;
}

/// <summary>Sets a mark that many deaths below the present count.</summary>
public class SetFoeDie() : SetCounter("IsDieNumber", mayBeNegative: true)
{
    protected override int Fresh => IsFoeDieGlobal.Deaths - Value;
}

/// <summary>Notes how many have fallen so far.</summary>
public class SetChangeFoeDieCountEnd() : SetCounter("ChangeFoeDieEnd")
{
    protected override int Fresh => IsFoeDieGlobal.Deaths;
}

/// <summary>Changes the power points, of the object's whole group too.</summary>
public class SetPowerPoint() : SetCounter(TreeVariables.PowerPoint)
{
    public override void OnStart()
    {
        if (Existing is not { } points) return;
        base.OnStart();
        Node.Get<WeatherPowerPointController>()?.SetMasterPoint(points.Value);
    }
}

/// <summary>Restarts the tree on another of its branches.</summary>
public class SetThreadId() : SetCounter(TreeVariables.ThreadId)
{
    public override void OnStart()
    {
        if (Existing == null) return;
        base.OnStart();
        Tree.Stop();
        Tree.Start();
    }
}
