namespace Lantern.Game.Battle.Units;

/// <summary>A tap area that goes with an object; it takes no taps while a weather answers a call.</summary>
public class WeatherOnClickUI : UIBasePanel
{
    private const float Side = 100;

    public Action? DelegateOnClick;

    /// <summary>What the area goes with.</summary>
    public Node? AAA;

    public Box m_BoxCollider => Node.Need<Box>();

    public static WeatherOnClickUI Create()
    {
        var parent = Node.Named(nameof(WeatherOnClick)) ?? ScreenElements.getInstance?.Node;
        var area = new Node(nameof(WeatherOnClickUI), parent).Add<WeatherOnClickUI>();
        area.m_BoxCollider.Size = new Vector3(Side, Side, 1);
        return area;
    }

    [Op]
    public void OnClick() => DelegateOnClick?.Invoke();

    public void OnBoxEnable(object? _) => OnBoxstate(true);

    public void OnBoxDisable(object? _) => OnBoxstate(false);

    public void OnBoxstate(bool on) => m_BoxCollider.Enabled = on;

    protected override void OnFrame()
    {
        if (AAA.Alive()) Node.WorldPosition = AAA.WorldPosition;
    }

    protected override void RegistEvent()
    {
        Listen(UnitsEvents.WeatherOnCilckEnable, OnBoxEnable);
        Listen(UnitsEvents.WeatherOnCilckDisable, OnBoxDisable);
    }
}
