namespace Lantern.Game.Battle.Units;

/// <summary>Sends the standing weather off the stage and brings another in.</summary>
public static class ChangeWeather
{
    /// <summary>The branches of a weather's tree on which it comes in and goes off.</summary>
    public const int EnterThread = 998, LeaveThread = 999;

    /// <summary>As a wait, this lets each tree wait for as long as it likes.</summary>
    public const float OwnWait = 9999;

    private const int EveryNpc = -1;

    /// <summary>The weather units of this battle; in a level the newest comes first.</summary>
    public static List<ScriptsCollection> Standing => GameData.fightType == FightType.PVE
        ? [.. Enumerable.Reverse(PVEObjectsManager.Instance.GetWeathers())]
        : getPvpWeahter(EveryNpc, isOnlyWeath: true);

    /// <summary>The NPC units of a relayed battle: all weather, those of one kind, or with -1 all.</summary>
    public static List<ScriptsCollection> getPvpWeahter(int WeathTeamID, bool isOnlyWeath) =>
    [
        .. (SceneManager.curScene?.getScenesEntitysNPCFormList() ?? []).OfType<NpcEntity>()
            .Where(npc => isOnlyWeath ? npc.getNpcTeamID() < 0 : WeathTeamID == EveryNpc || npc.getNpcTeamID() == WeathTeamID)
            .Select(npc => npc.mRole?.MyScriptsCollection).OfType<ScriptsCollection>(),
    ];

    /// <summary>Changes the weather, unless some stands and none of it is of a kind in <paramref name="ConditionId"/>.</summary>
    /// <param name="WeatherPrefabName">A template with the level node of the new weather.</param>
    public static void changeWeatherByDazhao(List<int>? ConditionId, string? WeatherPrefabName, float DaZhaoWaitTime,
        bool isAirWalk = false)
    {
        if (ConditionId is not { Count: > 0 } || string.IsNullOrEmpty(WeatherPrefabName)) return;
        var standing = Standing;
        if (standing.Count > 0 && !standing.Exists(unit => ConditionId.Contains(KindOf(unit)))) return;
        if (Content.Make(WeatherPrefabName, ScreenElements.getInstance?.Node, shown: false) is not { } source) return;

        SendHome(standing, DaZhaoWaitTime, isAirWalk);
        if (source.Get<LevelNode>() is not { } node) return;
        if (GameData.fightType != FightType.PVE)
        {
            RoleManager.Request(UnitsEvents.CS_Change_Weather, node.prefabName, node.ID, node.AttributeID, node.TeamID,
                DaZhaoWaitTime, isAirWalk);
            source.Destroy();
        }
        else if (LevelProp.Build(node) is { } unit)
        {
            StartThread(unit.Node, EnterThread, DaZhaoWaitTime, isAirWalk);
        }
    }

    public static void SendHome(IEnumerable<ScriptsCollection> weathers, float wait = OwnWait, bool isAirWalk = false)
    {
        foreach (var old in weathers.Select(unit => unit.MyTransform).OfType<Node>())
        {
            old.Get<Box>()?.Enabled = false;
            StartThread(old, LeaveThread, wait, isAirWalk);
        }
    }

    /// <summary>Restarts the trees of a weather object on one of their branches.</summary>
    public static void StartThread(Node weather, int thread, float wait, bool isAirWalk)
    {
        foreach (var tree in weather.Below<Tree>().Where(tree => tree.Name == TreeVariables.WeatherTree))
        {
            tree.NeedVar(TreeVariables.DaZhaoWaitTime, 0f).Value = wait;
            tree.NeedVar(TreeVariables.LeavesForAirWall, false).Value = isAirWalk;
            if (tree.Var<int>(TreeVariables.ThreadId) is not { } id) continue;
            id.Value = thread;
            tree.Stop();
            tree.Start();
        }
    }

    /// <summary>Hands a new gear or weather object what its level node says about it.</summary>
    public static void Prepare(FoeControl unit, LevelNode node)
    {
        WeatherAniController.Of(unit.Node)?.InitData(unit.role, unit);
        unit.Node.Get<WeatherOnClick>()?.TeamID = node.TeamID;
        foreach (var tree in TreesOf(unit.Node))
        {
            tree.Var<WeatherState>(TreeVariables.WeatherState)?.Value = node.m_weatherStatic;
            tree.Var<int>(TreeVariables.PowerPoint)?.Value = node.PowerPoint;
            tree.NeedVar(TreeVariables.ColliderProperty, WeatherCollider.None).Value = node.m_weatherCollider;
        }
    }

    /// <summary>The weather trees on the object itself.</summary>
    public static List<Tree> TreesOf(Node weather) =>
        TreeVariables.TreesOn(weather).FindAll(tree => tree.Name == TreeVariables.WeatherTree);

    private static int KindOf(ScriptsCollection unit) => unit.LevelNode?.TeamID ?? (unit.MyRole?.mEntity as NpcEntity)?.getNpcTeamID() ?? 0;
}
