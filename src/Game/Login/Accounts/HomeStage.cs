namespace Lantern.Game.Login;

/// <summary>An account of the home stage.</summary>
/// <param name="Role">The name of its role; empty before it has one.</param>
public readonly record struct HomeAccount(string Name, string Role);

/// <summary>
/// The server inside this program. Its save belongs to whoever sits at the machine, so no role there hangs on a password.
/// </summary>
/// <param name="Key">Opens every account in place of its password, as long as the program runs.</param>
/// <param name="Accounts">The accounts in its save, the one that has come furthest first; none while it cannot tell.</param>
public sealed record HomeStage(string Key, Func<IReadOnlyList<HomeAccount>?> Accounts);
