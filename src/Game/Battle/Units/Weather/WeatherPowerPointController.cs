namespace Lantern.Game.Battle.Units;

/// <summary>Counts the commands given while its stone is lit. Counters at the same x are a group and copy their master's count.</summary>
public class WeatherPowerPointController : UIBasePanel
{
    public bool masterControl;
    public int PostionX = -1;

    private Var<int>? PowerPoint;
    private Var<bool>? IsEnableStone;

    public int Count => PowerPoint?.Value ?? 0;

    /// <summary>Tells the group whether the stone is lit.</summary>
    public string StoneEvent => UnitsEvents.WeatherPowerPointControllerUpdateEnableStone + PostionX;

    private string CountEvent => UnitsEvents.WeatherPowerPointControllerUpdateGroupId + PostionX;

    private bool IsCounting => IsEnableStone is { Value: true } && PowerPoint != null && !IsRivals;

    // Between people, a weather answers only the side that has brought it. On the other screen it sleeps until then.
    private bool IsRivals => RoleProbe.Instance.IsAgainstPerson && RoleProbe.Instance.mIsRight(Node.Get<Role>());

    public void Add(object? _)
    {
        if (IsCounting) ChangeWeather.TreesOf(Node).ForEach(tree => tree.NeedVar("IsClock", 0).Value = (int)Now.Game);
        SetMasterPoint(Count + 1);
    }

    public void SetMasterPoint(int count)
    {
        if (!masterControl || !IsCounting) return;
        PowerPoint!.Value = count;
        BattleStoryManager.StonePower(Node.Get<Role>(), count);
        DispatchMethod.dispatchEvent(CountEvent, count);
    }

    public void SetPoint(object? count)
    {
        if (IsCounting) PowerPoint!.Value = Convert.ToInt32(count);
    }

    public void SetStoneState(object? lit) => IsEnableStone?.Value = lit is true;

    protected override void RegistEvent()
    {
        PostionX = (int)Node.Position.X;
        foreach (var (name, handler) in Handlers()) Listen(name, handler);
    }

    protected override void OnInit()
    {
        var tree = ChangeWeather.TreesOf(Node).LastOrDefault();
        (PowerPoint, IsEnableStone) = (tree?.Var<int>(TreeVariables.PowerPoint), tree?.Var<bool>(TreeVariables.IsEnableStone));
    }

    private (string, MethodDelgate)[] Handlers() =>
        masterControl ? [(RhythmEvents.WeatherPowerPointControllerAddPoint, Add)] : [(CountEvent, SetPoint), (StoneEvent, SetStoneState)];
}
