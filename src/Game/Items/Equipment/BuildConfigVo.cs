namespace Lantern.Game.Items;

/// <summary>A named build that the server keeps.</summary>
public class BuildConfigInfo(int configID, string name, bool isSaved, long createTime)
{
    public readonly int configID = configID;
    public readonly long createTime = createTime;

    /// <summary>The server names a role's first preset, in Chinese only.</summary>
    public string name { get => field == "方案1" ? DisplayLanguage.Pick(field, "Preset 1") : field; set; } = name;

    /// <summary>False while the live build differs from the stored one.</summary>
    public bool isSaved = isSaved;

    /// <summary>The goods that it holds.</summary>
    public string[] UUIDs = [];

    /// <summary>Whether it holds something that the player no longer owns.</summary>
    public bool isMissing => !Array.TrueForAll(UUIDs, BagVo.Instance.HasGoodsVO);
}

/// <summary>The list of the player's build presets. The server applies them; the client only follows.</summary>
[Lasts(One.Login)]
public class BuildConfigVo : Singleton<BuildConfigVo>
{
    public readonly OrderedDictionary<int, BuildConfigInfo> configList = [];
    public int activedConfigID;

    /// <summary>The places for presets, used and free.</summary>
    public int availableConfigCount;

    /// <summary>The server is applying a preset.</summary>
    public bool isSwitchindConfig;

    public BuildConfigInfo? activedConfigInfo => GetConfigInfo(activedConfigID);

    public BuildConfigInfo? GetConfigInfo(int configID) => configList.GetValueOrDefault(configID);

    /// <summary>The presets that hold these goods; null rather than an empty list.</summary>
    public List<BuildConfigInfo>? GetConfigInfo(string UUID) =>
        configList.Values.Where(preset => preset.UUIDs.Contains(UUID)).ToList() is { Count: > 0 } holders ? holders : null;

    /// <summary>-1 for none.</summary>
    public int GetActiveConfigIndex() => configList.IndexOf(activedConfigID);

    public void ClearConfigList() => configList.Clear();

    /// <summary>The oldest preset comes first.</summary>
    public void SortConfigList()
    {
        var presets = configList.Values.OrderBy(preset => preset.createTime).ToList();
        ClearConfigList();
        presets.ForEach(AddConfig);
    }

    public void AddConfig(BuildConfigInfo info) => configList.TryAdd(info.configID, info);

    public void DeleteConfig(int configID) => configList.Remove(configID);
}
