namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Makes the weather friendly or hostile; in a level its skills then help the army, or the foes.</summary>
public class SetState : MyAction
{
    private const int FoeSide = 1;

    public WeatherState Type = WeatherState.Negative;

    public override void OnStart()
    {
        if (Tree.Var<WeatherState>(TreeVariables.WeatherState) is not { } state) return;
        state.Value = Type;
        if (!Combat.IsRelayed) role?.Vo.team = Type == WeatherState.Positive ? RoleProbe.Instance.team1Code : FoeSide;
    }
}

/// <summary>Says whether the object burns or is frozen.</summary>
public class SetColliderProperty : TreeTask
{
    public WeatherCollider m_Value;

    public override void OnStart() => Tree.NeedVar(TreeVariables.ColliderProperty, m_Value).Value = m_Value;
}

/// <summary>Gives the unit's body another size.</summary>
public class SetCharacterController : TreeTask
{
    public Vector3 center;
    public float radius, height;

    public override void OnStart()
    {
        if (Node.Get<Walker>() is { } body) (body.Centre, body.Radius, body.Height) = (center, radius, height);
    }
}

/// <summary>Lights the torches of the arena, or puts them out.</summary>
public class SetPvpHuoBa : TreeTask
{
    public bool isBurn = true;

    public override void OnStart() => DispatchMethod.dispatchEvent(UnitsEvents.HideEnent_HuoBa, isBurn);
}
