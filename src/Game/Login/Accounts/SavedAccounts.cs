namespace Lantern.Game.Login;

/// <summary>An account's name and password.</summary>
public readonly record struct Credentials(string Account, string Password)
{
    public string[] Texts => [Account, Password];

    public override string ToString() => Account;
}

/// <summary>
/// The accounts that this device remembers for the chosen server; the start button logs in with the first. They are never sent to another
/// server. Accounts with a role stay until the player removes them.
/// </summary>
public static class SavedAccounts
{
    public const string SaveDataNum = "SaveDataNum", UeseAccount = "UeseAccount", Password = "Password", RoleName = "AccountRole";
    private const int Most = 100, MostWithoutRole = 3, ShortestName = 3;

    public static int Count => Math.Clamp(Prefs.Int(SaveDataNum + Server), 0, Most);
    public static List<Credentials> All => [.. Enumerable.Range(0, Count).Select(Get)];

    /// <summary>The home stage while it is the chosen server.</summary>
    public static HomeStage? Home => Server == "" ? AppConfig.Instance.homeStage : null;

    // The ending of the chosen server's keys in the preferences; keys of the home stage have none.
    private static string Server
    {
        get
        {
            if (!LoginServerManager.Exists) return "";
            var (server, config) = (LoginPanel.loginServerInfo, AppConfig.Instance);
            var address = $"{server.gateway}:{server.port}";
            return address != config.homeServer?.ToString() ? "@" + address : config.homeServerName is { } name ? "@" + name : "";
        }
    }

    public static Credentials Get(int slot) => new(NameOf(slot), Home?.Key ?? PasswordVault.Read(KeyOf(Password, slot)));
    public static string NameOf(int slot) => Prefs.Text(KeyOf(UeseAccount, slot));

    /// <summary>The name of the account's role; empty while none is known.</summary>
    public static string RoleOf(int slot) => Prefs.Text(KeyOf(RoleName, slot));

    /// <summary>False for an account of the home stage that has a role: once removed, it would come back by itself.</summary>
    public static bool MayForget(int slot) => Home == null || RoleOf(slot) == "";

    /// <summary>Remembers an accepted login: a new account comes first, a known one keeps its place.</summary>
    public static void Remember(Credentials login)
    {
        var all = Entries();
        var slot = all.FindIndex(known => known.Login.Account == login.Account);
        if (slot >= 0) all[slot] = all[slot] with { Login = login };
        else if (login.Account.Length >= ShortestName || !Prefs.Has(SaveDataNum + Server)) all.Insert(0, new Entry(login, ""));
        while (all.Count > MostWithoutRole && all.FindLastIndex(entry => entry.Role == "") is > 0 and var oldest) all.RemoveAt(oldest);
        Write(all);
    }

    /// <summary>Notes that an account has a role now.</summary>
    public static void SetRole(string account, string role) =>
        Write(Entries().ConvertAll(entry => entry.Login.Account == account ? entry with { Role = role } : entry));

    /// <summary>
    /// Brings the list in line with the home stage: accounts with a role that are missing here are added, accounts that it does not know
    /// are removed, and accounts without a role come last.
    /// </summary>
    public static void Recall()
    {
        if (Home is not { } home || home.Accounts() is not { } accounts) return;
        var known = Entries().ConvertAll(entry => entry.Login.Account);
        Write([
            .. accounts.Where(account => known.Contains(account.Name) || account.Role != "").Take(Most)
                .OrderBy(account => account.Role == "")
                .ThenBy(account => known.IndexOf(account.Name) is >= 0 and var slot ? slot : known.Count)
                .Select(account => new Entry(new Credentials(account.Name, home.Key), account.Role)),
        ]);
    }

    /// <summary>Swaps an account with the first.</summary>
    public static void Choose(int slot)
    {
        var all = Entries();
        (all[0], all[slot]) = (all[slot], all[0]);
        Write(all);
    }

    public static void Forget(int slot) => Write([.. Entries().Where((_, index) => index != slot)]);

    private static string KeyOf(string field, int slot) => $"{field}{slot}{Server}";

    private static List<Entry> Entries() => [.. All.Select((login, slot) => new Entry(login, RoleOf(slot)))];

    private static void Write(List<Entry> all)
    {
        var before = Count;
        Prefs.Set(SaveDataNum + Server, all.Count);
        for (var slot = 0; slot < Math.Max(before, all.Count); slot++)
        {
            Prefs.Remove(KeyOf(Password, slot));
            Prefs.Remove(KeyOf(UeseAccount, slot));
            Prefs.Remove(KeyOf(RoleName, slot));
            if (slot >= all.Count) continue;
            Prefs.Set(KeyOf(UeseAccount, slot), all[slot].Login.Account);
            if (all[slot].Role != "") Prefs.Set(KeyOf(RoleName, slot), all[slot].Role);
            if (Home == null) PasswordVault.Write(KeyOf(Password, slot), all[slot].Login.Password);
        }
    }

    private sealed record Entry(Credentials Login, string Role);
}
