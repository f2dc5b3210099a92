using System.Net;
using System.Net.Sockets;

namespace Lantern.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public const string Help = """
        Lantern Shadow

          --server HOST:PORT   play on that server instead of the one inside this program
          --data FOLDER        keep settings, saves and logs there
          --updates ADDRESS    look for new content at that https address
          --picture FILE       write what a player sees after start-up to a PNG file, then end
          --reference FILE     with --picture: also write the same frame as drawn without OpenGL
          --develop            unlock all features, offer the console (F5) and write the debug log
          --help               this text

        A server alone, for others to play on: dotnet run --project src/Server -- --address 0.0.0.0 --port 18119
        """;

    public IPEndPoint? Server { get; private set; }

    /// <summary>The server as the player wrote it. Accounts are remembered under this, since its address may change.</summary>
    public string? ServerName { get; private set; }

    public string Data { get; private set; } = Engine.Folders.OfUser;
    public string? Updates { get; private set; }
    public string? Picture { get; private set; }
    public string? Reference { get; private set; }
    public bool Develop { get; private set; }
    public bool WantsHelp { get; private set; }

    /// <exception cref="ArgumentException">The message says what is wrong.</exception>
    public static Options Parse(string[] args)
    {
        var options = new Options();
        var rest = new Queue<string>(args);
        while (rest.TryDequeue(out var name))
        {
            string Value() => rest.TryDequeue(out var value) ? value : throw new ArgumentException($"{name} needs a value.");
            switch (name)
            {
                case "--server": options.Server = EndPoint(options.ServerName = Value().ToLowerInvariant()); break;
                case "--data": options.Data = Path.GetFullPath(Value()); break;
                case "--updates": options.Updates = Value().TrimEnd('/') + "/"; break;
                case "--picture": options.Picture = Path.GetFullPath(Value()); break;
                case "--reference": options.Reference = Path.GetFullPath(Value()); break;
                case "--develop": options.Develop = true; break;
                case "--help" or "-h": options.WantsHelp = true; break;
                default: throw new ArgumentException($"Unknown option {name}.");
            }
        }
        return options;
    }

    // The game connects to numeric addresses only, so a name is looked up here.
    private static IPEndPoint EndPoint(string text)
    {
        if (text.Split(':') is not [{ Length: > 0 } host, var digits] || !ushort.TryParse(digits, out var port))
            throw new ArgumentException($"“{text}”不是 HOST:PORT（主机:端口）。\n\"{text}\" is not HOST:PORT.");
        try
        {
            return new IPEndPoint(IPAddress.TryParse(host, out var address)
                ? address : Dns.GetHostAddresses(host, AddressFamily.InterNetwork)[0], port);
        }
        catch (Exception error) when (error is SocketException or IndexOutOfRangeException)
        {
            throw new ArgumentException($"找不到主机“{host}”。\nThere is no host \"{host}\".");
        }
    }
}
