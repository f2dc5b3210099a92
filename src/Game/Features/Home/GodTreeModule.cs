namespace Lantern.Game.Features.Home;

/// <summary>Keeps the buffs that the tree of the companion's home has granted.</summary>
public class GodTreeModule : ModuleBase
{
    /// <summary>By buff id: when it ends, in the server's seconds, and how many are stacked.</summary>
    public static readonly OrderedDictionary<int, (long End, int Count)> BuffList = [];

    /// <summary>The companion's values as the server last told them: "Evil", "MP", "LanguageAbility" and so on.</summary>
    public static readonly Dictionary<string, float> propDict = [];

    public static long getSeverTime() => SystemTime.TrueTime;

    public static void AddProp(string key, float value) => propDict[key] = value;
    public static float GetProp(string key) => propDict.GetValueOrDefault(key);

    public static void showSkillTree()
    {
        UIManager.Instance.ClosePanel(SkillTreeModel.Template);
        UIManager.Instance.OpenPanel(SkillTreeModel.Template);
    }

    public override void addEvents() => DispatchMethod.registerEvent(MainCityEvents.User_Remove_Buff, OnRemoveBuff);

    public override void removeEvents() => DispatchMethod.removeEvent(MainCityEvents.User_Remove_Buff, OnRemoveBuff);

    public override void revert()
    {
        BuffList.Clear();
        propDict.Clear();
    }

    private static void OnRemoveBuff(object? id)
    {
        if (BuffList.Remove(CommonTool.ToInt32(id))) DispatchMethod.dispatchEvent(HomeEvents.Refresh_Buff_List, BuffList);
    }
}
