namespace Lantern.Game.Battle.Units;

/// <summary>Tells every tree of its object that asks that it belongs to a weather.</summary>
public class WeatherTreeControl : UIBasePanel
{
    protected override void OnInit()
    {
        foreach (var tree in TreeVariables.TreesOn(Node)) tree.Var<bool>(TreeVariables.IsWeather)?.Value = true;
    }
}
