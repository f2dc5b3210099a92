namespace Lantern.Game.Battle.Units;

/// <summary>The names under which trees share values with their units and with each other's tasks.</summary>
public static class TreeVariables
{
    public const string IsCanAttack = "IsCanAttackShared";

    /// <summary>The unit has ended a motion; its tree takes that back.</summary>
    public const string IsFinishedAttack = "IsFinishedAttack";

    /// <summary>The hits that the unit has taken, and how many of them its tree has seen.</summary>
    public const string AttackedTimer = "AttackedTimer", BeingAttacked = "BeingAttacked";

    /// <summary>Seconds that a monster waits after its camp has made it.</summary>
    public const string WaveWait = "CreatMonsterWaveWait";

    public const string IsFinishInput = "IsFinishInput";

    /// <summary>How far the unit's node stands from its puppet.</summary>
    public const string AttackPosOffset = "IsMoveAttackPosOffset";

    public const string WeatherState = "WeatherState", ColliderProperty = "ColliderProperty", PowerPoint = "PowerPoint";

    /// <summary>The branch on which a weather's tree runs, its wait there, and whether an air wall has sent it.</summary>
    public const string ThreadId = "ThreadId", DaZhaoWaitTime = "DaZhaoWaitTime", LeavesForAirWall = "IsAirWalkJingTuiChang";

    /// <summary>Whether the stone is lit, and whether it is kept dark.</summary>
    public const string IsEnableStone = "IsEnableStone", ShieldingEnableStone = "ShieldingEnableStone";

    public const string AirWall = "AirWall";

    /// <summary>The name of the tree that drives a weather object.</summary>
    public const string WeatherTree = "Weather";

    public const string IsWeather = "IsWeather";

    /// <summary>The trees on the node itself, not those below it.</summary>
    public static List<Tree> TreesOn(Node node) => node.Below<Tree>(hidden: true).FindAll(tree => tree.Node == node);
}
