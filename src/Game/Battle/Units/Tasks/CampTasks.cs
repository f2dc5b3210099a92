namespace Lantern.Game.Battle.Units.Tasks;

// What a camp's tree asks of it, and how its monsters wait.

/// <summary>Lets the camp make its next batch. Fails while the camp is full or not yet due; never ends once its time is over.</summary>
public class CreatMonster : MyAction
{
    /// <summary>Seconds between the tasks named "CreatMonsterAnimation" and "CreatMonsterIdle".</summary>
    public float Time = 1;

    public override Status OnTick()
    {
        if (Node.Get<CampGear>() is not { } camp || foeControl?.Foe_Data_LevelNode?.campArgument is not { } rules) return Status.Success;
        if (rules.PeakCount > 0 && camp.getIsAliveGenMonster >= rules.PeakCount) return Status.Failure;
        if (rules.CampDependArgument.dependWave >= 1)
        {
            if (!PVEObjectsManager.Instance.CkeckCampDependArgument(rules)) return Status.Failure;
            if (PVEObjectsManager.Instance.CkeckCampDependArgumentEnd(rules)) return Status.Running;
        }
        if (camp.IsCanCreate && Tree.Task<TreeTask>("CreatMonsterAnimation") is { } opening)
        {
            opening.OnStart();
            this.After(Time, () => Tree.Task<TreeTask>("CreatMonsterIdle")?.OnStart());
        }
        camp.TakeBirthplace(rules);
        camp.CreatMonster();
        return Status.Success;
    }
}

/// <summary>Lets the camp send out one of its three waves.</summary>
public class CreatMonsterWave : TreeTask
{
    public int wave = 1;
    public float interval = 0.5f, wait = -1;

    public override void OnStart() => Node.Get<CampGear>()?.CreateMonsterWave3(wave, interval, MonstersOf(Tree, wave), wait);

    internal static Var<List<Node>> MonstersOf(Tree tree, int wave) => tree.NeedVar<List<Node>>($"Wave{wave}", []);
}

/// <summary>Holds a new monster for as long as its camp has asked, once.</summary>
public class CreatMonsterWaveWait : TreeWait
{
    public override void OnStart()
    {
        base.OnStart();
        var asked = Tree.NeedVar(TreeVariables.WaveWait, 0f);
        (waitDuration, asked.Value) = (asked.Value, 0);
    }
}

/// <summary>Every monster of the named waves has left the stage.</summary>
public class IsWaveDestroyed : TreeCheck
{
    public bool Needwave1, Needwave2, Needwave3;

    public override Status OnTick() => When((!Needwave1 || IsGone(1)) && (!Needwave2 || IsGone(2)) && (!Needwave3 || IsGone(3)));

    private bool IsGone(int wave)
    {
        var monsters = CreatMonsterWave.MonstersOf(Tree, wave).Value;
        monsters.RemoveAll(monster => !monster.Alive());
        return monsters.Count == 0;
    }
}
