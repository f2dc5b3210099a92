namespace Lantern.Game.App;

/// <summary>The tutorial ids that the behaviour trees and the city's buttons share; -1 is unset.</summary>
public static class GlobalGuideIds
{
    public const string Name = "isGlobalGuideID";
    private const int Count = 20;

    public static List<int> List => Tree.Global.NeedVar(Name, Enumerable.Repeat(-1, Count).ToList()).Value;

    /// <summary>Null for a place outside the list.</summary>
    public static int? Get(int place) => place >= 0 && place < List.Count ? List[place] : null;

    public static void Set(int place, int value, bool save = true)
    {
        if (Get(place) == null) return;
        List[place] = value;
        if (save) LocalDateManager.SetGlobalGuideIDs(Name);
    }

    public static void Reset()
    {
        var ids = List;
        for (var i = 0; i < ids.Count; i++) ids[i] = -1;
    }
}
