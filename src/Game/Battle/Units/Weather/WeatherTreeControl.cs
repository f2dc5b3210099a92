namespace Lantern.Game.Battle.Units;

/// <summary>Sets the variable "IsWeather" in every tree of its object that has it.</summary>
public class WeatherTreeControl : UIBasePanel
{
    protected override void OnInit()
    {
        foreach (var tree in TreeVariables.TreesOn(Node)) tree.Var<bool>(TreeVariables.IsWeather)?.Value = true;
    }
}
