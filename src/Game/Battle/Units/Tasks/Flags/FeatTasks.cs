namespace Lantern.Game.Battle.Units.Tasks;

/// <summary>Reports a feat; with <see cref="isOnec"/> the role also remembers having done it.</summary>
public class AddVictroyFlag : TreeTask
{
    public bool isOnec;
    public VictoryType Type;

    public override void OnStart()
    {
        if (Type == VictoryType.NULL) return;
        if (isOnec) LocalDateManager.SetBoolById(Type.ToString(), true);
        VictoryModuleVo.Instance.AddVictoryFinishFlag(Type);
    }
}

/// <summary>Begins the count for the feat of thawing foes with the sun.</summary>
public class SunVictoryFlag : TreeTask
{
    public override void OnStart() => (VictoryModuleVo.Instance.m_007, VictoryModuleVo.Instance.m_time007) = (0, Now.Real);
}
