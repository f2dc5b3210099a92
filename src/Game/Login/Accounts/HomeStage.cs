namespace Lantern.Game.Login;

/// <summary>An account of the home stage.</summary>
/// <param name="Role">The name of its role; empty before it has one.</param>
public readonly record struct HomeAccount(string Name, string Role);

/// <summary>The server inside this program. Its save belongs to the user of this machine, so the accounts need no passwords.</summary>
/// <param name="Key">Opens every account in place of its password, as long as the program runs.</param>
/// <param name="Accounts">The accounts in its save, the one that has come furthest first; null while the server cannot list them.</param>
public sealed record HomeStage(string Key, Func<IReadOnlyList<HomeAccount>?> Accounts);
