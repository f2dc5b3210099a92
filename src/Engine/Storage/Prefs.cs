using System.Text.Json.Nodes;

namespace Lantern.Engine;

/// <summary>Small values that outlive the run. Changes reach the disk at the end of their frame.</summary>
public static class Prefs
{
    private static Storage Storage => Stage.Current.Storage;

    public static int Int(string key, int none = 0) => Number(key) is { } number ? (int)number : none;
    public static float Float(string key, float none = 0) => Number(key) is { } number ? (float)number : none;
    public static string Text(string key, string none = "") =>
        Storage.Values[key] is JsonValue value && value.TryGetValue(out string? text) ? text : none;
    public static bool Has(string key) => Storage.Values.ContainsKey(key);

    /// <summary>Takes a text, a number, or a truth value, which reads back as 1 or 0.</summary>
    public static void Set(string key, object value)
    {
        var stored = value is string text
            ? JsonValue.Create(text)
            : JsonValue.Create(Convert.ToDouble(value) is var x && double.IsFinite(x) ? x : 0);
        if (JsonNode.DeepEquals(Storage.Values[key], stored)) return;
        Storage.Values[key] = stored;
        Storage.Changed = true;
    }

    public static void Remove(string key) => Storage.Changed |= Storage.Values.Remove(key);

    public static void Clear()
    {
        Storage.Values.Clear();
        Storage.Changed = true;
    }

    private static double? Number(string key) =>
        Storage.Values[key] is JsonValue value && value.TryGetValue(out double number) ? number : null;
}

/// <summary>Where the game may write.</summary>
public static class Folders
{
    /// <summary>For what outlives the run.</summary>
    public static string Kept => Stage.Current.Storage.Kept;

    /// <summary>For what may be thrown away.</summary>
    public static string Temporary => Directory.CreateDirectory(Path.Combine(Kept, "temp")).FullName;

    /// <summary>The user's own data folder for this game.</summary>
    public static string OfUser => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "LanternShadow");

    /// <summary>Deletes the oldest files of a kind in a folder while all together take more room than that.</summary>
    /// <param name="spared">How many of the newest stay, however large they are.</param>
    public static void ThinOut(string folder, string kind, long most, int spared = 1)
    {
        try
        {
            if (!Directory.Exists(folder)) return;
            foreach (var (place, file) in new DirectoryInfo(folder).GetFiles(kind).OrderByDescending(file => file.LastWriteTimeUtc).Index())
                if ((most -= file.Length) < 0 && place >= spared) file.Delete();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Another program reads it, so it goes the next time.
        }
    }
}
