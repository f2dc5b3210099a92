namespace Lantern.Game.Battle.Skills;

/// <summary>The robot's army may fight by itself: it is more than its leader, in a level, an expedition or a fight with towers.</summary>
public class MyRobotCanAutoFight : MyConditional
{
    public override Status OnTick() => When(MayFight(RoleProbe.Instance.mTeam2));

    /// <summary>Armies may fight by themselves here.</summary>
    public static bool IsAllowed => !Combat.IsRelayed || GameData.CurrentScene == FightType.Expedition
        || RoleProbe.Instance is { myTower: not null, enemyTower: not null };

    public static bool MayFight(List<Role> army) => army.Count != 1 && IsAllowed;
}

/// <summary>The same for the own army, with automatic fighting switched on.</summary>
public class MyTeamCanAutoFight : MyRobotCanAutoFight
{
    public override Status OnTick() => When(MayFight(RoleProbe.Instance.mTeam1) && GameData.pianoController is { mIsAutoFight: true });
}

/// <summary>The armies are engaged and the own one has a target within reach.</summary>
public class MyTeamCanSeeEnemy : MyConditional
{
    protected virtual long Team => -1;

    protected bool SeesEnemy => RoleProbe.Instance.hasTargetInMyDistance(Team) && RoleProbe.Instance._isAlterIdle;

    public override Status OnTick() => When(SeesEnemy);
}

/// <summary>The opposite.</summary>
public class MyTeamCanNotSeeEnemy : MyTeamCanSeeEnemy
{
    public override Status OnTick() => When(!SeesEnemy);
}

/// <summary>The armies are engaged and the robot's has a target within reach.</summary>
public class MyRobotCanSeeEnemy : MyTeamCanSeeEnemy
{
    protected override long Team => RoleProbe.Instance.team2Code;
}

/// <summary>The opposite.</summary>
public class MyRobotCanNotSeeEnemy : MyRobotCanSeeEnemy
{
    public override Status OnTick() => When(!SeesEnemy);
}
