using System.Text;

namespace Lantern.Game.Resources;

/// <summary>The content check: compares the host's lists with the device's, downloads what differs, and reads the resource table.</summary>
public class LoadSave
{
    public const string DeviceList = BuiltIn.Root + "subresources.txt";
    /// <summary>In place of a size: the host's content needs a newer program.</summary>
    public const float Reinstall = -1;
    private const float AskFromMegabytes = 1;

    public Dictionary<string, LoadVo> resources = [];
    /// <summary>True while the listed files are being downloaded.</summary>
    public bool mInitLoad;
    public int mWaitLoadNum;

    private LoadManager.AllLoadComplete? _initCompleteEvent;
    private List<LoadVo> _localLoadVos = [];
    private readonly Queue<LoadVo> _waitUpdate = [];
    private LoadVo? _currLoadVo;
    private float _updateSize;
    private string _versionWebText = "";

    public static bool IsUpdating => AppConfig.Instance.isPartUpdate || AppConfig.Instance.isTotalUpdate;
    private static LoadManager Manager => LoadManager.getInstance;

    public void init(LoadManager.AllLoadComplete onDone)
    {
        _initCompleteEvent = onDone;
        if (!IsUpdating)
        {
            initComplete(BuiltIn.List());
            return;
        }
        saveLocalFile();
        createLocalLoadVoList();
        loadWebVersionFile();
    }

    /// <summary>Writes what the host sent for a record, or the text of its built-in copy, to the data folder.</summary>
    public void saveFile(LoadVo record)
    {
        if (record.getTarget() is string text) record._bytes = Encoding.UTF8.GetBytes(text);
        if (record._bytes != null && !DataFolder.save(record.path, record._bytes))
            (record._bytes, record.mIsDownloadSucess) = (null, false);
        record.updateToSaveData();
        record.setTarget(null);
    }

    private static void saveLocalFile()
    {
        SDKTipsWindow.Step("---saveLocalFile-->");
        foreach (var path in (string[])[BuiltIn.ResourcesPath, BuiltIn.VersionPath]) DataFolder.save(path, Content.Text(path)!);
    }

    // A record whose file is missing counts as never downloaded.
    private void createLocalLoadVoList()
    {
        _localLoadVos = ResourceList.Read(DataFolder.ReadText(DeviceList)) ?? (AppConfig.Instance.isTotalUpdate ? [] : BuiltIn.List());
        _localLoadVos.RemoveAll(record => record.loadType == LoadType.Local && !File.Exists(record.getSavePath));
        updateResourcesFile();
    }

    private void loadWebVersionFile()
    {
        SDKTipsWindow.Step("---loadWebVersionFile-->");
        FetchList("AbWeb/version.txt", webFileComplete);
    }

    private void webFileComplete(string? text)
    {
        var major = ResourceList.MajorVersion(text);
        if (major == null) initComplete(_localLoadVos);
        else if (major > ResourceList.MajorVersion(Content.Text(BuiltIn.VersionPath)))
            DispatchMethod.dispatchEvent(AppEvents.REGENERA_VIEW_ADD, Reinstall);
        else
        {
            _versionWebText = text!;
            FetchList("AbWeb/resources.txt", resLoadComplete);
        }
    }

    private void resLoadComplete(string? text)
    {
        SDKTipsWindow.Step("热新中->");
        foreach (var record in ResourceList.Read(text) ?? []) addLoadList(record);
        mInitLoad = true;
        mWaitLoadNum = _waitUpdate.Count;
        if (mWaitLoadNum == 0) initComplete(_localLoadVos);
        else
        {
            DispatchMethod.registerEvent(AppEvents.REGENERA_START, StartRegenera);
            if (_updateSize >= AskFromMegabytes) DispatchMethod.dispatchEvent(AppEvents.REGENERA_VIEW_ADD, _updateSize);
            else DispatchMethod.dispatchEvent(AppEvents.REGENERA_START);
        }
        // A small update has no page of its own: the logo stays until it is done.
        if (_updateSize >= AskFromMegabytes) DispatchMethod.dispatchEvent(AppEvents.STARTING_LOGO_REMOVE);
    }

    private void addLoadList(LoadVo record)
    {
        if (record.loadType != LoadType.Web || _localLoadVos.Exists(own => SameId(own, record) && own.version == record.version)) return;
        _updateSize += record.Megabytes;
        _waitUpdate.Enqueue(record);
    }

    private void StartRegenera(object? _)
    {
        DispatchMethod.removeEvent(AppEvents.REGENERA_START, StartRegenera);
        load();
    }

    private void load()
    {
        if (_waitUpdate.Count == 0)
        {
            DataFolder.save(BuiltIn.VersionPath, _versionWebText);
            initComplete(_localLoadVos);
            return;
        }
        DispatchMethod.dispatchEvent(AppEvents.REGENERA_UPDATE_PROGRESS,
            Math.Max(0, _updateSize - _waitUpdate.Sum(record => record.Megabytes)));
        _currLoadVo = _waitUpdate.Dequeue();
        Manager.add(_currLoadVo);
        Manager.load(false, loadComplete);
    }

    // The list is written after every file, so an interrupted update goes on where it stopped.
    private void loadComplete(List<LoadVo>? _)
    {
        if (_currLoadVo is { mIsDownloadSucess: true, loadType: LoadType.Local } record)
            updateSaveRes(record);
        load();
    }

    private void updateSaveRes(LoadVo record)
    {
        _localLoadVos.RemoveAll(own => SameId(own, record));
        _localLoadVos.Add(record);
        updateResourcesFile();
    }

    private void updateResourcesFile() => DataFolder.save(DeviceList, ResourceList.Write(_localLoadVos));

    private void initComplete(List<LoadVo> list)
    {
        mInitLoad = false;
        loadResToLoadVo(list);
        DispatchMethod.dispatchEvent(SDKManager.SDK_LOGIN);
    }

    private void loadResToLoadVo(List<LoadVo> list)
    {
        SDKTipsWindow.Step("读取本地资源的VO->");
        resources = [];
        foreach (var record in list) resources[record.id] = record;
        _initCompleteEvent?.Invoke(null);
        // Only now, as the logo page reports when the main script fails above.
        DispatchMethod.dispatchEvent(AppEvents.STARTING_LOGO_REMOVE);
    }

    // The text of one of the host's lists, or none when the host did not deliver it.
    private static void FetchList(string path, Action<string?> done)
    {
        var record = new LoadVo(path, LoadType.Web, ResourceType.Texts);
        Manager.add(record);
        Manager.load(false, _ =>
        {
            var text = record.mIsDownloadSucess ? record.getTargetOfMono<string>() : null;
            Manager.remove(record.id, true);
            done(text);
        });
    }

    private static bool SameId(LoadVo a, LoadVo b) => string.Equals(a.id, b.id, StringComparison.OrdinalIgnoreCase);
}
