namespace Lantern.Game.Battle.Skills;

// The skill's behaviour trees, and pausing and breaking a cast.
public partial class MySkillBase
{
    public const string AttackTree = "attack", BreakTree = "poFang", PassiveTree = "PassiveSkill";

    /// <summary>Tree variables: the seconds left for the run (-1: no run under way) and where it began.</summary>
    public const string RunWaitTime = "skillRunWaitTime", RunStartPos = "skillRunStartPos";

    /// <summary>The skill's tree waits until the skill may act again.</summary>
    public bool isResting;

    /// <summary>The game time at which the skill's <see cref="KnackSign"/> was last shown.</summary>
    internal float signedAt = float.NegativeInfinity;

    /// <summary>The game time at which the warning before its latest blow began.</summary>
    internal float warnedAt = float.PositiveInfinity;

    public Tree? getBehaviorTree(string name) => Trees(name).LastOrDefault();

    public void startBehaviorTree(string name)
    {
        if (getBehaviorTree(name) is not { } tree) return;
        tree.Stop();
        tree.Enabled = true;
        tree.Start();
    }

    public void stopBehaviorTree(string name)
    {
        if (getBehaviorTree(name) is not { } tree) return;
        tree.Stop();
        tree.Enabled = false;
    }

    /// <summary>An empty name means all trees. The passive tree outlives casts, and pauses while its caster is stunned or frozen.</summary>
    public void stopBehavior(string name, bool pause)
    {
        foreach (var tree in Trees(name))
        {
            var outlivesCasts = name.Length == 0 && tree.Name == PassiveTree;
            if (pause || (outlivesCasts && IsCasterHeld)) tree.Pause();
            else if (!outlivesCasts) tree.Stop();
        }
    }

    public void resumeBehavior(string name)
    {
        foreach (var tree in Trees(name))
            if (tree.Name != PassiveTree || !IsCasterHeld) tree.Resume();
    }

    public void resumeSkill() => resumeBehavior("");

    public void DisableBehaviorAll(bool pause) => stopBehavior("", pause);

    public void EnableBehaviorAll(bool pause) => resumeBehavior("");

    internal static void ForgetRun(Tree tree)
    {
        tree.Var<float>(RunWaitTime)?.Value = -1;
        tree.Var<Vector3>(RunStartPos)?.Value = Vector3.Zero;
    }

    private bool IsCasterHeld => Caster is { IsHeld: true };

    private List<Tree> Trees(string name) => TreeVariables.TreesOn(Node).FindAll(tree => name.Length == 0 || tree.Name == name);

    public void pause(bool isAOEClone = false)
    {
        foreach (var part in AllParts().Where(part => part.mCanBreak)) part.mPause();
        if (!isAOEClone) DisableBehaviorAll(true);
        LoopListener.getInstance?.pauseTimeLoopListener(SendTimer, this);
        isPaused = true;
    }

    public void resume(bool isAOEClone = false)
    {
        foreach (var part in AllParts().Where(part => part.mCanBreak)) part.mResume();
        if (!isAOEClone) EnableBehaviorAll(true);
        LoopListener.getInstance?.resumeTimeLoopListener(SendTimer, this);
        isPaused = false;
    }

    /// <summary>Ends the cast; parts that cannot be broken play on.</summary>
    public void breakSkill()
    {
        if (_currentPart == null && mRole?.mRoleBaseAI is { } ai)
        {
            ai.stopInTheWayDelegate = null;
            ai.delayEventDelegate = null;
            ai.backToTeleportPos = null;
            ai.beBehavior = false;
        }
        DisableBehaviorAll(false);
        foreach (var part in _cloneParts.FindAll(part => part.Alive() && part.mCanBreak))
        {
            if (part.Node.Shown) part.mSetActive(false);
            RemoveSendTimers();
        }
    }
}
