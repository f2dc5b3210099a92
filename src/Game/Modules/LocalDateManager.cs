using System.Globalization;

namespace Lantern.Game.Modules;

/// <summary>
/// The settings of this device. A key is read from the preferences once, so the first reader's default holds for the run;
/// writes go through at once. The ById forms keep a value for each role.
/// </summary>
public static class LocalDateManager
{
    [Lasts(One.Run, "the player's settings, as they are saved")] private static readonly Dictionary<string, int> MemorylInt = [];
    [Lasts(One.Run, "the player's settings, as they are saved")] private static readonly Dictionary<string, float> MemoryFloat = [];
    [Lasts(One.Run, "the player's settings, as they are saved")] private static readonly Dictionary<string, string> MemoryString = [];
    [Lasts(One.Run, "the player's settings, as they are saved")] private static readonly Dictionary<string, bool> MemoryBool = [];
    [Lasts(One.Run, "the player's settings, as they are saved")]
    private static readonly Dictionary<(string Key, int Role), string> RoleKeys = [];

    public static void SetInt(string key, int value) => Prefs.Set(key, MemorylInt[key] = value);
    public static void SetFloat(string key, float value) => Prefs.Set(key, MemoryFloat[key] = value);
    public static void SetString(string key, string value) => Prefs.Set(key, MemoryString[key] = value);
    public static void SetBool(string key, bool value) => Prefs.Set(key, (MemoryBool[key] = value) ? 1 : 0);

    public static int GetInt(string key, int def = 0) => Read(MemorylInt, key, def, Prefs.Int);
    public static float GetFloat(string key, float def = 0) => Read(MemoryFloat, key, def, Prefs.Float);
    public static string GetString(string key, string def = "") => Read(MemoryString, key, def, Prefs.Text);
    public static bool GetBool(string key, bool def = false) =>
        Read(MemoryBool, key, def, static (key, def) => Prefs.Int(key, def ? 1 : 0) == 1);
    public static void ChangeBool(string key, bool def = false) => SetBool(key, !GetBool(key, def));

    public static void SetIntById(string key, int value) => SetInt(OfRole(key), value);
    public static void SetFloatById(string key, float value) => SetFloat(OfRole(key), value);
    public static void SetStringById(string key, string value) => SetString(OfRole(key), value);
    public static void SetBoolById(string key, bool value) => SetBool(OfRole(key), value);
    public static int GetIntById(string key, int def = 0) => GetInt(OfRole(key), def);
    public static float GetFloatById(string key, float def = 0) => GetFloat(OfRole(key), def);
    public static string GetStringById(string key, string def = "") => GetString(OfRole(key), def);
    public static bool GetBoolById(string key, bool def = false) => GetBool(OfRole(key), def);
    public static void ChangeBoolById(string key) => ChangeBool(OfRole(key));

    /// <summary>Saves the list of tutorial ids that the behaviour trees hold under this name.</summary>
    public static void SetGlobalGuideIDs(string key)
    {
        if (Tree.Global.Var<List<int>>(key)?.Value is { Count: > 0 } ids) SetStringById(key, string.Join(',', ids));
    }

    /// <summary>Fills the unset places (-1) of that list from what was saved.</summary>
    public static void GetGlobalGuideIDs(string key)
    {
        if (Tree.Global.Var<List<int>>(key)?.Value is not { } ids) return;
        var pieces = GetStringById(key).Split(',');
        for (var i = 0; i < Math.Min(ids.Count, pieces.Length); i++)
        {
            if (!int.TryParse(pieces[i], CultureInfo.InvariantCulture, out var id)) return;
            if (ids[i] == -1) ids[i] = id;
        }
    }

    /// <summary>Marks the end of a session. Every write has reached the preferences already, so nothing is left to do.</summary>
    public static void Save() { }

    // Cached, as a battle asks for the drum layout several times in every frame.
    private static string OfRole(string key)
    {
        var wanted = (key, RoleManager.Instance.GetMyId32());
        return RoleKeys.TryGetValue(wanted, out var known) ? known : RoleKeys[wanted] = key + RoleManager.Instance.GetMyId();
    }

    private static T Read<T>(Dictionary<string, T> cache, string key, T def, Func<string, T, T> stored) =>
        cache.TryGetValue(key, out var value) ? value : cache[key] = stored(key, def);
}
