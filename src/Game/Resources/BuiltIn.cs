namespace Lantern.Game.Resources;

/// <summary>A loaded template, from which copies are made.</summary>
public sealed record BuiltInTemplate(string Id)
{
    public Node? Make() => Content.Make(Id);
}

/// <summary>A loaded bundle. Its pictures, sounds and templates are read when they are first asked for.</summary>
public sealed record ResourceBundle(string Id)
{
    public Image? LoadTexture(string name) => Content.Image(Id, name);
    public Clip? LoadClip(string name) => Content.Clip(name);
}

/// <summary>The resources that ship with the game: whatever stands in the content folder can be loaded by its name.</summary>
public static class BuiltIn
{
    public const string Root = "AbInside/", ResourcesPath = Root + "resources.txt", VersionPath = Root + "version.txt";
    private const string Scripts = Root + "ulua/";

    /// <summary>The records that the content folder cannot tell by itself: scenes, scripts and the bundles without a folder.</summary>
    public static List<LoadVo> List() => ResourceList.Read(Content.Text(ResourcesPath)) ?? throw new InvalidDataException(ResourcesPath);

    /// <summary>A record for a template or picture pack that no list names.</summary>
    public static LoadVo? Describe(string id) => DataFolder.IsInside(id) && Content.Has(id)
        ? new LoadVo($"{Root}{id}.txt", LoadType.Inside, id.Contains('@') ? ResourceType.Prefabs : ResourceType.ImagePages) { id = id }
        : null;

    public static object? Read(LoadVo record) => record.IsText ? Text(record.getLoadPath) : Handle(record);

    public static object Handle(LoadVo record) => record.IsTemplate ? new BuiltInTemplate(record.id) : new ResourceBundle(record.id);

    /// <summary>The template that a path such as "MyViews/Loading/LoadingView" ends in.</summary>
    public static BuiltInTemplate? Template(string path) => Path.GetFileName(path) is var id && Content.Has(id) ? new(id) : null;

    /// <summary>The picture that a path such as "Images/Loading/loading" ends in, from the pack named like its folder.</summary>
    public static Image? Picture(string path) => path.Split('/') is [.., var pack, var name] ? Content.Image(pack, name) : null;

    private static string? Text(string path)
    {
        if (path.StartsWith(Scripts, StringComparison.Ordinal)) path = "scripts/" + path[Scripts.Length..];
        return Content.Text(path + ".txt") ?? Content.Text(path + ".lua");
    }
}
