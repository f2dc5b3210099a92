namespace Lantern.Game.Battle.Stage;

public delegate void FoeTeamHandler(FoeTeam team);

/// <summary>One wave of level units, with the clocks that other waves wait for.</summary>
public class FoeTeam
{
    public int teamKey;
    public readonly List<ScriptsCollection> foeList = [];

    /// <summary>Called when the last member has fallen.</summary>
    public FoeTeamHandler? FoeTeam_Handler;

    private float? _awakeSince, _deadSince;

    /// <summary>Seconds since the wave woke; 0 while it sleeps.</summary>
    public float awakeTime => Now.Game - _awakeSince ?? 0;

    /// <summary>Seconds since its last member fell.</summary>
    public float deathTime => Now.Game - _deadSince ?? 0;

    public bool isAllDeath => !foeList.Exists(member => member.MyFoeControl?.isAliveControl() == true);
    public bool hasBoss => foeList.Exists(member => member.LevelNode?.monsterType == MonsterTypeEnum.Boss);

    public void AddFoeInTeam(ScriptsCollection foe) => foeList.Add(foe);

    public bool hasFoeInTeam(ScriptsCollection foe) => foeList.Contains(foe);

    public void RemoveFoeInTeam(ScriptsCollection foe, bool isOnlyRemove)
    {
        if (foeList.Remove(foe) && isOnlyRemove) foe.Dispose();
        if (!isOnlyRemove) EndIfOver();
    }

    /// <summary>Ends the wave when none of its members is left: they have fallen or changed to the own side.</summary>
    public void EndIfOver()
    {
        if (!isAllDeath) return;
        KeepDeathTime();
        FoeTeam_Handler?.Invoke(this);
    }

    public void KeepAwakeTime() => _awakeSince ??= Now.Game;

    public void KeepDeathTime() => _deadSince ??= Now.Game;

    public void Dispose()
    {
        foreach (var member in foeList)
        {
            member.MyFoeControl?.StopBehaviorTree();
            member.MyRole?.disableMotion("attack");
            member.MyRole?.disableMotion("skill");
            member.Dispose();
        }
        foeList.Clear();
        FoeTeam_Handler = null;
    }
}
