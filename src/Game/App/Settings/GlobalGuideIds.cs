namespace Lantern.Game.App;

/// <summary>The tutorial ids that the behaviour trees and the city's buttons share; -1 is unset.</summary>
public static class GlobalGuideIds
{
    public const string Name = "isGlobalGuideID";
    private const int Count = 12;

    public static List<int> List => Tree.Global.NeedVar(Name, Enumerable.Repeat(-1, Count).ToList()).Value;

    public static void Reset()
    {
        var ids = List;
        for (var i = 0; i < ids.Count; i++) ids[i] = -1;
    }
}
