namespace Lantern.Game.Resources;

/// <summary>
/// Loads, keeps and releases resources by id: <c>add</c> queues, <c>load</c> starts the batch, the <c>getDataBy…</c> forms look up.
/// Most code goes through <see cref="ResourcesManager"/>.
/// </summary>
[Lasts(One.Run, "what is loaded stays loaded")]
public partial class LoadManager : Component
{
    public delegate void AllLoadComplete(List<LoadVo>? records);
    public delegate void LoadComplete(LoadVo record);

    /// <summary>Loaded at start-up.</summary>
    public static readonly string[] SharedBundles = ["Font_Common", "GlobalCommon_Common"];

    private static LoadManager? _instance;

    public LoadSave? _loadSave;

    private readonly Dictionary<int, List<LoadVo>> _waitLoads = [], _doneLoads = [];
    private readonly Dictionary<int, AllLoadComplete?> _loadCompletes = [];
    private LoadWeb _loadWeb = null!, _loadInside = null!, _loadLocal = null!, _loadInsideToWeb = null!, _loadScene = null!;
    private List<LoadVo>? _builtIn;
    private int _index;

    public static bool Exists => _instance.Alive();

    /// <summary>The manager of the application root; where there is no root, one that serves the built-in content.</summary>
    public static LoadManager getInstance => _instance.Alive() ? _instance : new Node("LoadManager") { Survives = true }.Add<LoadManager>();

    protected override void OnMade()
    {
        _instance = this;
        _datas = _commonDatas;
        _loadWeb = Attach<LoadWeb>();
        _loadInside = Attach<LoadInside>();
        _loadLocal = Attach<LoadLocal>();
        _loadInsideToWeb = Attach<LoadInsideToWeb>();
        _loadScene = Attach<LoadScene>();
    }

    /// <summary>Runs the content check.</summary>
    public void loadVersion(AllLoadComplete onDone)
    {
        enterGame();
        SDKTipsWindow.Step("---loadVersion-->");
        _loadSave = new LoadSave();
        _loadSave.init(onDone);
    }

    /// <summary>0 when the id may be queued; -1 unknown, -2 loaded already, -3 queued already.</summary>
    public int canAdd(string id, bool log) => Describe(id) == null ? Refuse(-1, log, "没有这个资源 " + id) : CanQueue(id, log);

    public bool add(string id)
    {
        var batch = OpenBatch();
        if (canAdd(id, true) != 0) return false;
        var record = Describe(id)!;
        if (canAdd(record.SharedBundle, false) == 0) Queue(batch, Describe(record.SharedBundle)!);
        Queue(batch, record);
        return true;
    }

    /// <summary>Queues a record that no list holds.</summary>
    public bool add(LoadVo record)
    {
        var batch = OpenBatch();
        if (CanQueue(record.id, true) != 0) return false;
        Queue(batch, record);
        return true;
    }

    /// <summary>Starts what was added. Unless a record is a scene or comes from the host, a synchronous load is done on return.</summary>
    public bool load(bool asy = false, AllLoadComplete? onDone = null)
    {
        var number = _loadCompletes.Count;
        if (number != _index) Log.Write(Log.Error, "加载的时候请把AllLoadComplete _loadComplete放到add函数之后");
        if (!_waitLoads.TryGetValue(number, out var batch))
        {
            Log.Write(Log.Error, "loadmanager_load加载报错,load之前请先调用add添加资源");
            return false;
        }
        foreach (var record in batch) record.asy = asy;
        // Every batch holds its number until it is done, or a synchronous load would have to wait behind a slow one.
        _loadCompletes[number] = onDone ?? (static _ => { });
        execute(number);
        return true;
    }

    public static void checkLoadVo(LoadVo record)
    {
        if (record.loadType == "" || record.resourceType == "") throw new InvalidDataException("LoadVo error:" + record.id);
    }

    private void execute(int number)
    {
        if (!_waitLoads.TryGetValue(number, out var batch)) return;
        if (batch.Count > 0)
        {
            insideLoad(batch[0]);
            return;
        }
        _waitLoads.Remove(number);
        _doneLoads.Remove(number, out var done);
        var onDone = _loadCompletes.GetValueOrDefault(number);
        if (onDone != null) _loadCompletes[number] = null;
        // Numbers are given back from the top, so the count of the table always names a free one.
        while (_loadCompletes.Count > 0 && _loadCompletes[_loadCompletes.Count - 1] == null &&
            !_waitLoads.ContainsKey(_loadCompletes.Count))
            _loadCompletes.Remove(_loadCompletes.Count - 1);
        onDone?.Invoke(done);
    }

    private void insideLoad(LoadVo record)
    {
        checkLoadVo(record);
        var loader = record.loadType switch
        {
            LoadType.Web => LoadSave.IsUpdating ? _loadWeb : _loadInsideToWeb,
            _ when record.loadType == LoadType.SceneTarget || record.resourceType == ResourceType.Scenes => _loadScene,
            LoadType.Local when !IsOwnView(record) => _loadLocal,
            _ => _loadInside,
        };
        loader.load(record, record.asy, false);
    }

    private void complete(LoadVo record)
    {
        if (_waitLoads.TryGetValue(record.curIndex, out var batch) && batch.Contains(record))
        {
            var fetched = record.loadType == LoadType.Web;
            if (fetched) _loadSave?.saveFile(record);
            else if (!record.IsScene) (record.resourceType == ResourceType.GlobalCommon ? _commonDatas : _datas).TryAdd(record.id, record);

            // Outside the update a fetched record stays first in its batch and is read back from where it was saved.
            if (!fetched || _loadSave is not { mInitLoad: false })
            {
                batch.Remove(record);
                _doneLoads.TryAdd(record.curIndex, []);
                _doneLoads[record.curIndex].Add(record);
            }
        }
        if (_loadCompletes.GetValueOrDefault(record.curIndex) != null) execute(record.curIndex);
    }

    // A fresh record for the id: from the device's list, else from the built-in one, else from the content folder itself.
    private LoadVo? Describe(string id) =>
        (_loadSave?.resources.GetValueOrDefault(id) ?? (_builtIn ??= BuiltIn.List()).Find(one => one.id == id))?.Clone() ??
            BuiltIn.Describe(id);

    // A screen that a developer is working on: the built-in one is shown in place of the downloaded one.
    private static bool IsOwnView(LoadVo record) => AppConfig.Instance.isLocalMyView && record.path.Contains("AbWeb/Prefabs/MyView");

    private int CanQueue(string id, bool log)
    {
        if (Pooled(id) != null)
        {
            if (log) MyDebug.Log("重复添加资源" + id);     // no warning: each fight asks for many of these
            return -2;
        }
        return _waitLoads.Values.Any(batch => batch.Exists(one => one.id == id)) ? Refuse(-3, log, "已经在添加队列中" + id) : 0;
    }

    private static int Refuse(int code, bool log, string why)
    {
        if (log) MyDebug.LogWarning(why);
        return code;
    }

    private List<LoadVo> OpenBatch()
    {
        _index = _loadCompletes.Count;
        _waitLoads.TryAdd(_index, []);
        return _waitLoads[_index];
    }

    private void Queue(List<LoadVo> batch, LoadVo record)
    {
        record.curIndex = _index;
        batch.Add(record);
    }

    private T Attach<T>() where T : LoadWeb, new()
    {
        var loader = Node.Add<T>();
        loader.loadComplete = complete;
        return loader;
    }
}
