namespace Lantern.Game.Battle.Units.Tasks;

public enum EnableStoneType { Disable, Enable }

/// <summary>From now on keeps the stone lit while both sides stand near it.</summary>
public class RefreshEnableStone : TreeTask
{
    public float RefreshInterval = 1;

    /// <summary>How near one of the army, and one of the foes, must stand.</summary>
    public int PlayerDistance = 50, BuffDistance = 50;

    /// <summary>When not empty, that unit of the army, or that foe, must carry one of these buffs.</summary>
    public int[] m_playerBufferId = [], bufferId = [];

    public override void OnStart()
    {
        if (Tree.Var<bool>(TreeVariables.IsEnableStone) != null) DelayFixed.getInstance.RunFunctionLoop(Refresh, Node, RefreshInterval);
    }

    public void Refresh()
    {
        if (Tree.Var<bool>(TreeVariables.IsEnableStone) is not { } lit) return;
        var sides = RoleProbe.Instance;
        lit.Value = Tree.Var<bool>(TreeVariables.ShieldingEnableStone) is not { Value: true }
            && AnyNear(sides.mTeam2, BuffDistance, bufferId) && AnyNear(sides.mTeam1, PlayerDistance, m_playerBufferId);
        if (Node.Get<WeatherPowerPointController>() is { } counter) DispatchMethod.dispatchEvent(counter.StoneEvent, lit.Value);
    }

    private bool AnyNear(List<Role> side, int distance, int[] buffs) => side.Exists(unit =>
        unit.Alive() && !unit.isDead() && Lane.Between(Node, unit.Node) < distance
        && (buffs.Length == 0 || unit.foeControl?.foeData?.bufferList.Exists(buff => buffs.Contains(buff.bufferID)) == true));
}

/// <summary>Keeps the stone dark and the object from being tapped, or lifts either, until another task says otherwise.</summary>
public class ActivateEnableStone : TreeTask
{
    public bool ShieldingStone, ShieldingBox;

    public override void OnStart()
    {
        ShieldStone(ShieldingStone);
        ShieldBox(ShieldingBox);
    }

    protected void ShieldStone(bool shielded)
    {
        if (Tree.Var<bool>(TreeVariables.ShieldingEnableStone) is not { } shield) return;
        shield.Value = shielded;
        Tree.Task<RefreshEnableStone>()?.Refresh();
    }

    protected void ShieldBox(bool shielded) => Node.Get<Box>()?.Enabled = !shielded;
}

/// <summary>Keeps the stone dark, or the object from being tapped, for some seconds.</summary>
public class ShieldingEnableStone : ActivateEnableStone
{
    public float time;

    public override void OnStart()
    {
        Shield(true);
        this.After(time, () => Shield(false));
    }

    private void Shield(bool shielded)
    {
        if (ShieldingStone) ShieldStone(shielded);
        if (ShieldingBox) ShieldBox(shielded);
    }
}

/// <summary>The stone is lit, or dark.</summary>
public class IsEnableStone : TreeCheck
{
    public EnableStoneType State;

    public override Status OnTick() => When(Tree.Var<bool>(TreeVariables.IsEnableStone)?.Value == (State == EnableStoneType.Enable));
}
