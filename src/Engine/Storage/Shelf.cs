using System.Collections.Concurrent;

namespace Lantern.Engine;

/// <summary>
/// The files of the content folder, with those of open bundles laid over them, and all that was compiled from them.
/// A shelf never changes: a new bundle or a saved file makes a new one. Stages with the same folder share one.
/// </summary>
internal sealed class Shelf
{
    private static readonly ConcurrentDictionary<string, Shelf> OfFolder = new();

    private readonly Dictionary<string, Func<byte[]>> _files = [];
    private readonly Dictionary<string, string> _templates = [], _sounds = [];
    private readonly HashSet<string> _packs = [];
    private readonly ConcurrentDictionary<(Type, string), object> _compiled = new();

    public Shelf(string folder, IReadOnlyList<Pack> bundles)
    {
        (Folder, Bundles) = (folder, bundles);
        if (Directory.Exists(folder))
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                List(file[(folder.Length + 1)..].Replace('\\', '/'), () => File.ReadAllBytes(file), replaces: false);
        foreach (var (path, bytes) in bundles.SelectMany(bundle => bundle.Files)) List(path, () => bytes, replaces: true);
    }

    public string Folder { get; }
    public IReadOnlyList<Pack> Bundles { get; }

    /// <summary>All files, as paths below the content folder with "/" between the names.</summary>
    public IEnumerable<string> Paths => _files.Keys;

    public IEnumerable<string> TemplateIds => _templates.Keys;
    public IEnumerable<string> SoundNames => _sounds.Keys;

    /// <summary>Template files whose id another file has too.</summary>
    public List<string> Clashes { get; } = [];

    public static Shelf Of(string folder) =>
        OfFolder.GetOrAdd(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)), path => new Shelf(path, []));

    public bool Has(string path) => _files.ContainsKey(path);
    public bool HasPack(string pack) => _packs.Contains(pack);

    /// <summary>Null for an unknown path; also, with a line in the log, for a file that is gone or locked.</summary>
    public byte[]? Read(string path)
    {
        try
        {
            return _files.GetValueOrDefault(path)?.Invoke();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Write(Log.Error, $"{path} cannot be read: {error.Message}");
            return null;
        }
    }

    /// <summary>A template's id is its file name, whatever the folder; folders in front of an id do not count.</summary>
    public string? TemplatePath(string id) => _templates.GetValueOrDefault(id[(id.LastIndexOf('/') + 1)..]);

    public string? SoundPath(string name) =>
        _sounds.GetValueOrDefault(name) ?? _sounds.GetValueOrDefault(Path.GetFileNameWithoutExtension(name));

    /// <summary>What <paramref name="make"/> gives for a key, made once and kept. Safe on any thread.</summary>
    public T Compiled<T>(string key, Func<T> make) where T : class =>
        (T)(_compiled.TryGetValue((typeof(T), key), out var made) ? made : _compiled.GetOrAdd((typeof(T), key), make()));

    private void List(string path, Func<byte[]> read, bool replaces)
    {
        _files[path] = read;
        var name = Path.GetFileNameWithoutExtension(path);
        switch (path.Split('/'))
        {
            case ["templates", ..] when path.EndsWith(".xml", StringComparison.Ordinal):
                if (!replaces && _templates.ContainsKey(name)) Clashes.Add(path);
                _templates[name] = path;
                break;
            case ["sound", .., var folder, _] when Path.GetExtension(path) is ".ogg" or ".wav":
                _sounds[name] = _sounds[$"{folder}/{name}"] = path;
                break;
            case ["art", var pack, _, ..]:
                _packs.Add(pack);
                break;
        }
    }
}
