namespace Lantern.Game.Resources;

// What is loaded: the common pool serves start-up and login, the main-view pool everything from the first map on.
public partial class LoadManager
{
    private readonly Dictionary<string, LoadVo> _commonDatas = [], _mainViewDatas = [];
    private Dictionary<string, LoadVo> _datas = [];
    private Node? _originals;

    public void enterGame() => _datas = _commonDatas;
    public void enterFight() => enterMainView();

    public void enterMainView()
    {
        if (_datas == _commonDatas) clear();
        _datas = _mainViewDatas;
    }

    public void clear()
    {
        foreach (var record in _datas.Values) record.dispose(false);
        _datas.Clear();
    }

    /// <summary>
    /// A new copy of a loaded template, or of the template <paramref name="name"/> of a loaded bundle.
    /// Without <paramref name="instantiate"/>: a resting original to copy from.
    /// </summary>
    public Node? getDataByClone(string id, string? name = null, bool instantiate = true)
    {
        if (Use(id) is not { } record)
        {
            MyDebug.LogWarning("加载失败, 没有找到对应的id:" + id);
            return null;
        }
        var template = record.getTarget() as BuiltInTemplate ?? (name == null ? null : BuiltIn.Template(name));
        if (template == null) return null;
        if (!instantiate) return Original(record, template.Id);
        if (template.Make() is not { } copy) return null;
        if (record.clones.Count == record.clones.Capacity) record.clones.RemoveAll(clone => !clone.Alive());
        record.clones.Add(copy);
        return copy;
    }

    public bool IsLoaded(string id) => Pooled(id) != null;

    public bool CheckDataByClone(string id) => Use(id) != null;

    public Image? getDataByTexture(string folderName, string imgName)
    {
        if (Pooled(folderName) is not { } record) return null;
        if (record.getTarget() is not ResourceBundle bundle)
        {
            Log.Write(Log.Error, $"LoadManager>>>>getDataByTexture folderName={folderName} imgName={imgName}不存在");
            return null;
        }
        Use(folderName);
        return bundle.LoadTexture(imgName);
    }

    /// <summary>The bundle that holds the clips; the caller takes its clip from it.</summary>
    public ResourceBundle? getDataByAudioClip(string folderName, string name) => Use(folderName)?.getTarget() as ResourceBundle;

    public LoadVo? getDataByLoadVo(string id)
    {
        useCount(id, 1);
        return _commonDatas.GetValueOrDefault(id) ?? _datas.GetValueOrDefault(id);
    }

    /// <summary>The owner of an id: what stands before its "@".</summary>
    public static string? getResId(string id) => id.IndexOf('@') is > 0 and var at ? id[..at] : null;

    /// <summary>Counts uses; the record is released below one use, or at once with <paramref name="strength"/>.</summary>
    public void useCount(string? id, int delta, bool strength = false, bool isDeleteClone = false)
    {
        if (id == null || !_datas.TryGetValue(id, out var record)) return;
        record.useCount += delta;
        if (record.useCount >= 1 && !strength) return;
        record.dispose(isDeleteClone);
        _datas.Remove(id);
    }

    public void remove(string id, bool strength = false, bool isDeleteClone = false)
    {
        if (!_datas.ContainsKey(id)) return;
        useCount(id, -1, strength);
        useCount(getResId(id), -1, strength, isDeleteClone);
    }

    public void removeAll()
    {
        foreach (var id in _datas.Keys.Reverse().ToList()) remove(id, true, true);
    }

    private LoadVo? Pooled(string id) =>
        _datas.GetValueOrDefault(id) ??
            (_commonDatas.GetValueOrDefault(id) is { resourceType: ResourceType.GlobalCommon } shared ? shared : null);

    private LoadVo? Use(string id)
    {
        if (Pooled(id) is not { } record) return null;
        useCount(id, 1);
        useCount(getResId(id), 1);
        return record;
    }

    // Originals rest below a hidden node, where none of their steps run; they outlive their records, as pools copy from them.
    private Node? Original(LoadVo record, string template)
    {
        _originals ??= new Node("Originals", Node) { Shown = false };
        if (_originals.Children.FirstOrDefault(child => child.Name == template) is { } known) return known;
        if (Content.Make(template, _originals) is not { } original) return null;
        original.Name = template;
        record.selfs.Add(original);
        return original;
    }
}
