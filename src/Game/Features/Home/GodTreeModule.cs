namespace Lantern.Game.Features.Home;

/// <summary>Keeps the buffs that the tree of the companion's home has granted.</summary>
public class GodTreeModule : ModuleBase
{
    /// <summary>By buff id: when it ends, in the server's seconds, and how many are stacked.</summary>
    public static readonly OrderedDictionary<int, (long End, int Count)> BuffList = [];

    public static long getSeverTime() => SystemTime.TrueTime;

    public override void addEvents() => DispatchMethod.registerEvent(MainCityEvents.User_Remove_Buff, OnRemoveBuff);

    public override void removeEvents() => DispatchMethod.removeEvent(MainCityEvents.User_Remove_Buff, OnRemoveBuff);

    public override void revert() => BuffList.Clear();

    private static void OnRemoveBuff(object? id)
    {
        if (BuffList.Remove(CommonTool.ToInt32(id))) DispatchMethod.dispatchEvent(HomeEvents.Refresh_Buff_List, BuffList);
    }
}
