namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Says whether the weather is well or ill disposed.</summary>
public class SetState : TreeTask
{
    public WeatherState Type = WeatherState.Negative;

    public override void OnStart() => Tree.Var<WeatherState>(TreeVariables.WeatherState)?.Value = Type;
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
