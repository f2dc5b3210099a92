namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>The weather has come: the stage takes on its look.</summary>
public class WeatherArrives : TreeTask
{
    public override void OnStart() => Node.Get<WeatherSky>()?.Enter();
}

/// <summary>Takes the weather out of the battle, which counts as no kill; it is gone after its wait.</summary>
public class WeatherLeaves : TreeWait
{
    public override void OnStart()
    {
        base.OnStart();
        Node.Get<WeatherSky>()?.Leave();
        if (Node.Get<FoeControl>() is { foeData.levelNode: { } node } unit)
            PVEObjectsManager.Instance.RemoveFoe(node.TeamID, unit.MyScriptsCollection, node, isOnlyRemove: true);
    }

    public override void OnEnd()
    {
        if (!Combat.IsRelayed)
        {
            Node.Destroy();
            return;
        }
        // In a relayed fight the server removes the unit.
        Node.Shown = false;
        if (Node.Get<Role>() is { mRoleVo: { } vo }) Combat.Request(UnitsEvents.CS_Delete, vo.id);
    }
}

/// <summary>Lets the battle camera keep the object in view like a foe, or forget it.</summary>
public class ActivateWeather : MyAction
{
    public BuffOperationType type;
    public float offset, CanSeeDistance = 1200, MoveSpeed = 10, RizizDistance, DistanceCentral = 250;

    /// <summary>The camera treats it as a <see cref="MonsterType"/> from now on.</summary>
    public bool isModificationType;

    public CameraMoveAndScaleType MonsterType = CameraMoveAndScaleType.EliteMonster;

    public override void OnStart()
    {
        if (foeControl is not { } unit) return;
        if (type == BuffOperationType.Remove)
        {
            CameraMoveAndScale.RemoveFoe(unit);
            return;
        }
        if (isModificationType) unit.foeData?.levelNode?.ScreenLockType = MonsterType;
        CameraMoveAndScale.OnActivateFoe(unit, new CameraMoveInfoType(offset, CanSeeDistance, MoveSpeed, RizizDistance, DistanceCentral));
    }
}

/// <summary>Changes the weather of the companion's home or, without <see cref="isNewWeather"/>, of the battle.</summary>
public class ChangeWeatherAction : TreeTask
{
    public List<int> ConditionId = [];
    public string WeatherPrefabName = "rainLevel@01";
    public bool isNewWeather = true;
    public int weatherID;

    public override void OnStart()
    {
        if (!isNewWeather)
        {
            ChangeWeather.changeWeatherByDazhao(ConditionId, WeatherPrefabName, 0, isAirWalk: true);
            return;
        }
        DispatchMethod.dispatchEvent(UnitsEvents.CC_WeatherResume);
        DispatchMethod.dispatchEvent(HomeEvents.CC_WeatherChange, weatherID);
    }
}

/// <summary>The tree belongs to a weather object, which it says by having the variable "IsWeather".</summary>
public class IsWeather : TreeCheck
{
    private Var<bool>? IsVar => Tree.Var<bool>(TreeVariables.IsWeather);

    public override void OnWake()
    {
        if (IsVar != null) Node.Need<WeatherTreeControl>();
    }

    public override Status OnTick() => When(IsVar is { Value: true });
}

/// <summary>No weather of this kind stands in the level.</summary>
public class IsCanChangeWeather : TreeCheck
{
    public int WeatherId;

    public override Status OnTick() =>
        When(!Combat.IsRelayed && !ChangeWeather.Standing.Exists(unit => unit.LevelNode?.TeamID == WeatherId));
}

/// <summary>Compares the object's power points with a value.</summary>
public class IsPowerPoint : NumberCheck
{
    protected override float? Number => Tree.Var<int>(TreeVariables.PowerPoint)?.Value;
}

/// <summary>Finds the weather object that a robot will tap.</summary>
public class RobotFindWeatherInScreen : MyConditional
{
    /// <summary>Its template; any when empty.</summary>
    public string prefabName = "";

    public InfluenceType type;
    public FindTargetType TargetType;

    /// <summary>It must be ready to answer.</summary>
    public bool isAwake;

    public override Status OnTick()
    {
        var seen = (SceneManager.curScene?.getScenesEntitysNPCFormList() ?? []).Select(npc => npc.mRole).OfType<Role>()
            .Where(weather => (prefabName == "" || weather.Node.Name == prefabName + "(Clone)") && IsWanted(weather))
            .Where(weather => !isAwake || weather.Node.Get<Box>() is { Enabled: true })
            .Where(weather => Lane.Between(weather.Node, Node) < Lane.ScreenWidth).ToList();
        if (TargetType is not (FindTargetType.First or FindTargetType.Last)) seen = [.. seen.OrderBy(weather => Math.Abs(weather.X))];
        var chosen = seen.ElementAtOrDefault(TargetType switch
        {
            FindTargetType.First or FindTargetType.ScreenLeft => 0,
            FindTargetType.ScreenCenter => seen.Count / 2,
            _ => seen.Count - 1,
        });
        Tree.NeedVar<Node?>("ShakeObj", null).Value = chosen?.Node;
        return When(chosen != null);
    }

    private bool IsWanted(Role weather) => type switch
    {
        InfluenceType.Enemy => !weather.IsOwnSide,
        InfluenceType.Friend => weather.IsOwnSide,
        _ => type != InfluenceType.Myself,
    };
}
