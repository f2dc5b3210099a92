using System.Globalization;

namespace Lantern.Game.Resources;

/// <summary>One resource: what the lists say about it and, once it is loaded, what it is.</summary>
public class LoadVo : ICloneable
{
    public string id = "", loadType = "", resourceType = "", version = "", state = "0", buildTarget = "";
    /// <summary>Megabytes, as a decimal text.</summary>
    public string size = "0";
    public string fileName = "";

    public byte[]? _bytes;
    /// <summary>Whether a scene is loaded on top of the open ones. True by default, as the first scene must stay.</summary>
    public bool isAdd = true;
    public bool asy, isPreLoad, mIsDownloadSucess = true;
    /// <summary>The batch in which the record was queued.</summary>
    public int curIndex;
    public int useCount;
    /// <summary>The copies made from this record, and the hidden original that was handed out itself.</summary>
    public List<Node> clones = [], selfs = [];

    private object? _target;

    public LoadVo() { }

    public LoadVo(string path, string loadType, string resourceType, string size = "0", string state = "", string version = "",
        string buildTarget = "")
    {
        (this.loadType, this.resourceType, this.size) = (loadType, resourceType, size);
        (this.state, this.version, this.buildTarget) = (state, version, buildTarget);
        this.path = path;
    }

    /// <summary>The relative path of the file. It decides the id, by a rule that depends on the resource type.</summary>
    public string path
    {
        get;
        set
        {
            field = value;
            fileName = value[(value.LastIndexOfAny(['/', '\\']) + 1)..];
            var script = resourceType == ResourceType.ULua;
            var name = script ? value[(value.IndexOf('/') + 1)..].ToLowerInvariant() : fileName;
            id = name.LastIndexOf('.') is >= 0 and var dot ? name[..dot] : name;
        }
    } = "";

    public float Megabytes => float.Parse(size, CultureInfo.InvariantCulture);
    public bool IsText => resourceType is ResourceType.Texts or ResourceType.ULua;
    public bool IsScene => resourceType is ResourceType.Scenes or ResourceType.SceneTarget;
    public bool IsTemplate => id.Contains('@') || resourceType == ResourceType.Behaviors;
    public bool IsDownloadedBundle => loadType == LoadType.Local && !IsText && !IsScene;

    /// <summary>The id of the bundle that the resources of this record's folder share.</summary>
    public string SharedBundle => Path.GetFileName(Path.GetDirectoryName(path)) + "_Common";

    public string getSavePath => DataFolder.PathOf(path);

    public string getLoadPath => loadType switch
    {
        LoadType.Web => AppConfig.Instance.mWebRootPath + path,
        LoadType.Local => getSavePath,
        LoadType.Inside => Path.ChangeExtension(path, null).Replace("AbWeb", "AbInside"),
        _ => "",
    };

    public object? getTarget() => _target;
    public T? getTargetOfMono<T>() where T : class => (T?)_target;
    public T? getTargetOfComponent<T>() where T : class => (T?)_target;
    public void setString(string a, string b) => setTarget(a + b);

    public void setTarget(object? target)
    {
        _target = target;
        _bytes = null;
    }

    /// <summary>A download has ended: the record now names the saved file, or the built-in copy when nothing arrived.</summary>
    public void updateToSaveData()
    {
        state = "1";
        var failed = _bytes == null && !AppConfig.Instance.isTotalUpdate;
        if (failed) MyDebug.Log("资源下载失败 " + getLoadPath);
        loadType = failed ? LoadType.Inside : LoadType.Local;
    }

    public string toLine() =>
        $"{{id='{id}',loadType='{loadType}',resourceType='{resourceType}',version='{version}',state='{state}'," +
        $"buildTarget='{buildTarget}',path='{path}',size='{size}'}},";

    public LoadVo Clone()
    {
        isPreLoad = false;
        return (LoadVo)MemberwiseClone();
    }

    object ICloneable.Clone() => Clone();

    public void dispose(bool isDeleteClone)
    {
        _bytes = null;
        if (isDeleteClone)
        {
            clones.ForEach(GameData.dispose);
            clones.Clear();
            selfs.ForEach(GameData.dispose);
            selfs.Clear();
            _target = null;
        }
    }
}
