using System.Text;

namespace Lantern.Engine;

/// <summary>All the game's data: templates by their id, pictures by pack and name, sounds and texts by name.</summary>
public static partial class Content
{
    private static readonly string[] TextEndings = ["", ".txt", ".xml", ".lua", ".json"];

    /// <summary>The content folder of the running stage.</summary>
    public static string Folder => Shelf.Folder;

    /// <summary>All files, as paths below the content folder with "/" between the names.</summary>
    public static IEnumerable<string> Paths => Shelf.Paths;

    /// <summary>The names of the files that lie in a folder, such as "scripts/texts", without their endings.</summary>
    public static IEnumerable<string> In(string folder) =>
        Paths.Where(path => path.StartsWith(folder) && path.LastIndexOf('/') == folder.Length).Select(Path.GetFileNameWithoutExtension)!;

    internal static Shelf Shelf => Stage.Current.Shelf;

    /// <summary>The folder "content" beside the program or above it.</summary>
    public static string Locate()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "content") is var content && Directory.Exists(Path.Combine(content, "art"))) return content;
        throw new DirectoryNotFoundException($"There is no folder \"content\" in or above {AppContext.BaseDirectory}.");
    }

    /// <summary>Whether there is a template, art pack, sound or text of that id.</summary>
    public static bool Has(string id) => HasTemplate(id) || Shelf.HasPack(id) || HasSound(id) || TextPath(id) != null;

    public static bool HasTemplate(string id) => Shelf.TemplatePath(id) != null;
    public static bool HasSound(string name) => Shelf.SoundPath(name) != null;

    /// <summary>A text file below the content folder or its "texts"; the ending may be left out.</summary>
    public static string? Text(string path) =>
        TextPath(path) is { } found && Shelf.Read(found) is { } bytes ? Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') : null;

    public static byte[]? Bytes(string path) => Shelf.Read(path);

    /// <summary>Lays a bundle over the content. Null, and a line in the log, if it is unreadable.</summary>
    public static Pack? Open(byte[] bundle)
    {
        try
        {
            var pack = Pack.Unzip(bundle);
            Stage.Current.Shelf = new Shelf(Folder, [.. Shelf.Bundles, pack]);
            return pack;
        }
        catch (Exception error) when (error is InvalidDataException or IOException or NotSupportedException or ArgumentException)
        {
            Log.Write(Log.Error, $"A bundle of {bundle.Length} bytes is unreadable: {error.Message}");
            return null;
        }
    }

    public static void Close(Pack pack) => Stage.Current.Shelf = new Shelf(Folder, [.. Shelf.Bundles.Where(other => other != pack)]);

    private static string? TextPath(string path) =>
        TextEndings.SelectMany(ending => new[] { path + ending, $"texts/{path}{ending}" }).FirstOrDefault(Shelf.Has);
}
