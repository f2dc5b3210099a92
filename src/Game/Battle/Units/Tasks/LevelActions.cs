namespace Lantern.Game.Battle.Units.Tasks;

// What a tree does to itself and to the level.

/// <summary>Draws the number that decides which of the <see cref="Weight"/> checks after it holds.</summary>
public class TotalWeightAndRandomWeight : TreeTask
{
    public Var<int> TotalWeight = 0, CurrentWeight = 0, RandomWeight = 0;

    public override void OnStart() => (CurrentWeight.Value, RandomWeight.Value) = (0, Chance.Int(0, TotalWeight.Value + 1));
}

/// <summary>Forgets that the player has finished tapping.</summary>
public class ClearFinishInput : TreeTask
{
    public override void OnStart() => Tree.NeedVar(TreeVariables.IsFinishInput, false).Value = false;
}

/// <summary>Waits as long as the ultimate that brought the weather has asked.</summary>
public class DaZhaoWait : TreeWait
{
    public override void OnStart()
    {
        base.OnStart();
        waitDuration = Tree.NeedVar(TreeVariables.DaZhaoWaitTime, 0f).Value is not ChangeWeather.OwnWait and var asked
            ? asked
            : waitTime.Value;
    }
}

/// <summary>A wait that a foe in fury skips.</summary>
public class FuryWaitTime : TreeWait
{
    public override Status OnTick() =>
        Node.Get<FoeControl>() is { } unit && unit.role?.roleHpPersent < unit.Foe_Data_LevelNode?.furyArgument.furyHpPercent
            ? Status.Success
            : base.OnTick();
}

/// <summary>Shakes the screen.</summary>
public class ScreenShake : TreeTask
{
    public float DelayTime, mSpeed = 50;
    public int mNumberOfShakes;
    public Vector3 mShakeAmount;

    public override void OnStart() => this.After(DelayTime, () => DispatchMethod.dispatchEvent(SkillsEvents.SCREEN_SHAKE,
        new ScreenShakeParam { mNumberOfShakes = mNumberOfShakes, mShakeAmount = mShakeAmount, mSpeed = mSpeed }));
}

/// <summary>Spends the energy of the ultimate.</summary>
public class ConsumeEnergy : TreeTask
{
    public override void OnStart() => RoleManager.Request(BattleUiEvents.CS_CalcuEnergy, GameData.CurrentScene == FightType.PVE ? 0 : 1, 0);
}

/// <summary>Stops the task's tree.</summary>
public class DisableBehaviorTree : TreeTask
{
    public override void OnStart() => Tree.Stop();
}

/// <summary>Ends a tree that another tree has started by name, and tells that one.</summary>
public class OutSubBehaviorTree : TreeTask
{
    public override void OnStart()
    {
        if (Tree.Var<bool>(Tree.Name + "Running") is not { } running) return;
        Tree.Stop();
        running.Value = false;
    }
}

public enum ActivateSubclassType { Enable, Disable }

/// <summary>Shows or hides a node below the task's.</summary>
public class ActivateSubclass : TreeTask
{
    public ActivateSubclassType Type;
    public string ActivateSub = "";

    public override void OnStart()
    {
        if (ActivateSub != "") Node.Find(ActivateSub)?.Shown = Type == ActivateSubclassType.Enable;
    }
}

/// <summary>Destroys the task's node.</summary>
public class ClearAndDestroy : TreeTask
{
    public override void OnEnd() => Node.Destroy();
}
