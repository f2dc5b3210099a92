namespace Lantern.Game.Login;

/// <summary>An account's name and password.</summary>
public readonly record struct Credentials(string Account, string Password)
{
    public string[] Texts => [Account, Password];

    public override string ToString() => Account;
}

/// <summary>The accounts that this device remembers; the start button logs in with the first.</summary>
public static class SavedAccounts
{
    public const string SaveDataNum = "SaveDataNum", UeseAccount = "UeseAccount", Password = "Password";
    private const int Most = 3, ShortestName = 3;

    public static int Count => Math.Clamp(Prefs.Int(SaveDataNum), 0, Most);
    public static List<Credentials> All => [.. Enumerable.Range(0, Count).Select(Get)];

    public static Credentials Get(int slot) => new(NameOf(slot), PasswordVault.Read(Password + slot));
    public static string NameOf(int slot) => Prefs.Text(UeseAccount + slot);

    /// <summary>Remembers an accepted login: a new account comes first, a known one keeps its place.</summary>
    public static void Remember(Credentials login)
    {
        var all = All;
        var slot = all.FindIndex(known => known.Account == login.Account);
        if (slot >= 0) all[slot] = login;
        else if (login.Account.Length >= ShortestName || !Prefs.Has(SaveDataNum)) all.Insert(0, login);
        Write(all);
    }

    /// <summary>Lets an account change places with the first.</summary>
    public static void Choose(int slot)
    {
        var all = All;
        (all[0], all[slot]) = (all[slot], all[0]);
        Write(all);
    }

    public static void Forget(int slot) => Write([.. All.Where((_, index) => index != slot)]);

    private static void Write(List<Credentials> all)
    {
        Prefs.Set(SaveDataNum, Math.Min(all.Count, Most));
        for (var slot = 0; slot < Most; slot++)
        {
            if (slot < all.Count)
            {
                Prefs.Set(UeseAccount + slot, all[slot].Account);
                PasswordVault.Write(Password + slot, all[slot].Password);
            }
            else
            {
                Prefs.Remove(UeseAccount + slot);
                Prefs.Remove(Password + slot);
            }
        }
    }
}
