namespace Lantern.Game.Features.Competition;

public enum ActivityOperationType { Add = 1, Delete = 2, Modify = 3 }

/// <summary>One title of the list of activities.</summary>
public class ArenaActivityInfo
{
    public readonly ArenaActivitycontent content = new();
    public int id;
    public string title = "";

    /// <summary>Its badge shows.</summary>
    public bool isFlag;
}

/// <summary>The arena's activities, as the server has sent them.</summary>
[Lasts(One.Login)]
public class ArenaActivityVo : Singleton<ArenaActivityVo>
{
    private readonly OrderedDictionary<int, ArenaActivityInfo> activityInfo = [];

    public List<ArenaActivityInfo> ActivityInfo => [.. activityInfo.Values];
    public bool HasNews => activityInfo.Values.Any(info => info.isFlag);

    public ArenaActivityInfo? GetArenaActivityInfo(int activityID) => activityInfo.GetValueOrDefault(activityID);

    /// <summary>Reads id, quoted title and flag of each activity.</summary>
    public void ResolveList(string text)
    {
        activityInfo.Clear();
        foreach (var title in Parts(text).Chunk(3)) Change(ActivityOperationType.Add, title);
    }

    public void ResolveChange(ActivityOperationType type, string text) => Change(type, Parts(text));

    private static string[] Parts(string text) => text.Replace("{", "").Replace("}", "").Split(',');

    private void Change(ActivityOperationType type, string[] parts)
    {
        var id = ColumnText.IntOrZero(parts[0]);
        if (type == ActivityOperationType.Delete) activityInfo.Remove(id);
        if (parts is not [_, var title, var flag, ..]) return;
        var isNew = type == ActivityOperationType.Add && activityInfo.TryAdd(id, new ArenaActivityInfo { id = id });
        if (!isNew && type != ActivityOperationType.Modify || GetArenaActivityInfo(id) is not { } info) return;
        (info.title, info.isFlag, info.content.isServer) = (title.Trim('"'), flag == "0", false);
    }
}
