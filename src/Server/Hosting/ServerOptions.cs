using System.Net;

namespace Lantern.Server;

/// <summary>How a server is started.</summary>
/// <param name="ContentFolder">Holds the design tables and the map catalogue, which the client reads too.</param>
/// <param name="SaveFile">The SQLite file with all accounts and roles; made when missing.</param>
public sealed record ServerOptions(string ContentFolder, string SaveFile)
{
    /// <summary>A <see cref="SaveFile"/> that is forgotten when the server stops.</summary>
    public const string NoFile = ":memory:";

    /// <summary>Holds the films that players share.</summary>
    internal string FilmFolder =>
        SaveFile == NoFile ? Path.Combine(Path.GetTempPath(), $"lantern-films-{_passing:N}") : SaveFile + ".films";

    /// <summary>Where earlier versions kept films. Those that this save shares are moved to <see cref="FilmFolder"/>.</summary>
    internal string? FormerFilmFolder { get; init; }

    private readonly Guid _passing = Guid.NewGuid();

    /// <summary>An IPv4 address; by default only this machine can connect.</summary>
    public IPAddress Address { get; init; } = IPAddress.Loopback;

    /// <summary>0 takes any free one.</summary>
    public int Port { get; init; }

    /// <summary>A client whose version begins with another number is turned away.</summary>
    public int Version { get; init; } = 1;

    /// <summary>Gets the server's log lines, on any thread.</summary>
    public Action<string>? Log { get; init; }

    /// <summary>With so many in the world, nobody else may log in.</summary>
    public int MostPlayers { get; init; } = 1000;

    /// <summary>A connection is closed if nobody has logged in on it for so long, or if nothing has come from its player.</summary>
    public TimeSpan LongestSilence { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>How long a player whose connection broke can come back to the same place, even into a fight.</summary>
    public TimeSpan LongestAbsence { get; init; } = TimeSpan.FromMinutes(2);

    /// <summary>
    /// Limits new accounts, wrong passwords and connections without a player for each address. Off for measurements, which need many.
    /// </summary>
    public bool CountsStrangers { get; init; } = true;

    /// <summary>
    /// A client that sends more requests than this for a while has to wait, so that it takes no time from others. By default there is no
    /// limit.
    /// </summary>
    public int? RequestsPerSecond { get; init; }

    /// <summary>
    /// A win that comes sooner than anybody can fight is refused, and more taps than hands can make do not count. By default nothing is
    /// checked, since tests play faster than people.
    /// </summary>
    public bool TimesFights { get; init; }

    /// <summary>
    /// Opens every account in place of its password. For the server inside the game, whose save belongs to the player: draw a new
    /// one for each run, and hand it to nobody else.
    /// </summary>
    public string? HostKey { get; init; }

    /// <summary>Lets every player take any goods, levels and wins. For development only.</summary>
    public bool HasShell { get; init; }

    /// <summary>New roles begin with the tutorial. Without it they go straight into the city, as tests and measurements need.</summary>
    public bool HasTutorial { get; init; }

    /// <summary>How long each player may play in a day; the city shows what is left. By default there is no limit.</summary>
    public TimeSpan? PlayTime { get; init; }

    /// <summary>
    /// New films wait in the folder "waiting" until the server's owner moves them up into the folder of films, where all players can see
    /// them. A film that the owner deletes counts as refused.
    /// </summary>
    public bool ReviewsFilms { get; init; }

    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>Makes drops and draws repeat from run to run. Secrets never depend on it.</summary>
    public int? Seed { get; init; }

    /// <summary>How many rounds of hashing a player's password gets.</summary>
    public int PasswordRounds { get; init; } = 210_000;
}
