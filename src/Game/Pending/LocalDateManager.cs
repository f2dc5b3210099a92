namespace Lantern.Game.Pending;

public static partial class LocalDateManager { public static void SetString(string key, string value) => Prefs.Set(key, value); public static string GetString(string key, string def = "") => Prefs.Text(key, def); public static string GetStringById(string key, string def = "") => GetString(key, def); public static void SetStringById(string key, string value) => SetString(key, value); public static bool GetBool(string key, bool def) => Prefs.Int(key, def ? 1 : 0) == 1; public static void SetBool(string key, bool value) => Prefs.Set(key, value ? 1 : 0); }
