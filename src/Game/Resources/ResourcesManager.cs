namespace Lantern.Game.Resources;

/// <summary>A ready object for a resource id in one call; what is not loaded yet is loaded inside the call.</summary>
public static class ResourcesManager
{
    public const string CommonRes = "ResourcesManagerCommonRes", BuffRes = "ResourcesManagerBuffRes";

    // The separators between the folders of a path.
    private static readonly char[] mFlag = ['/', '\\'];
    private static readonly Dictionary<string, List<string>> mLoadResDic = [], mTeamResources = [];

    private static LoadManager Manager => LoadManager.getInstance;

    /// <summary>A new copy of a template. The resource is released when all its copies are gone.</summary>
    public static Node? Load(string path)
    {
        var copy = Manager.getDataByClone(Loaded(path));
        if (copy == null) Log.Write(Log.Warning, $"项目中查找不到<<{path}>>资源");
        ResourcesAutoRelease.Register(path, copy);
        return copy;
    }

    /// <summary>As <see cref="Load"/>; the resource is also released with its group.</summary>
    public static Node? Load2(string group, string path)
    {
        if (Manager.canAdd(path, false) == 0) AddResources(group, path);
        return Load(path);
    }

    public static Node? Load3(string path, bool flushAdd = false)
    {
        if (flushAdd) LoadOrAddPath(path);
        return Load(path);
    }

    /// <summary>A copy of the template that a path ends in; with <paramref name="test"/>, straight from the built-in content.</summary>
    public static Node? LoadLocal(string path, string? module = null, bool test = false)
    {
        if (test) return BuiltIn.Template(path)?.Make();
        var id = IdOf(path);
        if (!string.IsNullOrEmpty(module) && Manager.canAdd(id, false) == 0) Record(mLoadResDic, module, id);
        return Manager.getDataByClone(Loaded(id));
    }

    /// <summary>A copy of a built-in template, such as <see cref="GameData.LoadingView"/>.</summary>
    public static Node? LoadBuiltIn(string path) => LoadLocal(path, test: true);

    public static Image? LoadLocalTexture(string path) => BuiltIn.Picture(path);

    public static Image? LoadTexture(string folder, string name)
    {
        var image = Manager.getDataByTexture(Loaded(folder), name);
        if (image == null) MyDebug.Log($"LoadTexture 项目中查找不到<<{folder}>>资源");
        return image;
    }

    /// <summary>Shows a picture of a pack in a widget, which keeps the pack loaded as long as it lives.</summary>
    public static Image? LoadTexture2(string folder, string name, Picture? widget)
    {
        if (widget == null) return null;
        ResourcesAutoRelease.Register(folder, widget.Node);
        return widget.Image = LoadTexture(folder, name);
    }

    public static ResourceBundle? LoadAudioClip(string folder, string name)
    {
        var bundle = Manager.getDataByAudioClip(Loaded(folder), name);
        if (bundle == null) MyDebug.Log($"LoadAudioClip 项目中查找不到<<{folder}>>资源");
        return bundle;
    }

    /// <summary>Makes sure that a resource is loaded, and tells whether it is.</summary>
    public static bool CheckLoad(string group, string path)
    {
        if (Manager.CheckDataByClone(path)) return true;
        LoadOrAddPath2(group, path);
        return Manager.CheckDataByClone(path);
    }

    public static void AddResources(string group, string path) => Record(mTeamResources, group, path);

    public static void LoadOrAddPath(params IEnumerable<string> ids) => LoadOrAddPath(null, ids);

    public static void LoadOrAddPath(LoadManager.AllLoadComplete? onDone, params IEnumerable<string> ids)
    {
        var any = false;
        foreach (var id in ids)
        {
            Manager.add(id);
            any = true;
        }
        if (any) Manager.load(false, onDone);
        else onDone?.Invoke(null);
    }

    public static void LoadOrAddPath2(string group, params IReadOnlyList<string> ids)
    {
        foreach (var id in ids) AddResources(group, id);
        LoadOrAddPath(ids);
    }

    /// <summary>Releases resources at once; their copies live on.</summary>
    public static void Remove(params IEnumerable<string> ids)
    {
        if (!LoadManager.Exists) return;
        foreach (var id in ids) Manager.remove(id, true, false);
    }

    public static void Remove2(string group)
    {
        if (mTeamResources.Remove(group, out var ids)) Remove(ids);
    }

    public static void removeLoadRes(string path, string? module = null)
    {
        if (string.IsNullOrEmpty(module)) Remove(IdOf(path));
        else if (mLoadResDic.Remove(module, out var ids)) Remove(ids);
    }

    private static string Loaded(string id)
    {
        if (!Manager.IsLoaded(id)) LoadOrAddPath(id);
        return id;
    }

    private static string IdOf(string path) => Path.GetFileNameWithoutExtension(path[(path.LastIndexOfAny(mFlag) + 1)..]);

    private static void Record(Dictionary<string, List<string>> groups, string group, string id)
    {
        groups.TryAdd(group, []);
        if (!groups[group].Contains(id)) groups[group].Add(id);
    }
}
