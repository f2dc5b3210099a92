/*
 * Turns the command line into server options, starts the game server and keeps the process alive
 * until SIGINT or SIGTERM arrives. The main thread sleeps on an event that the signal handler
 * sets, then leaves the try block, which disposes the server. The exit code is 0 after such a
 * stop, 1 if one of the expected errors is caught and 2 if the arguments cannot be read.
 */
using System.Net;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;

namespace Lantern.Server;

/// <summary>Runs the server alone, until it is interrupted.</summary>
internal static class Program
{
    private const string Usage =
        "Usage: Lantern.Server [--content FOLDER] [--save FILE] [--address IPV4] [--port NUMBER] [--shell on] [--playtime MINUTES]"
        + " [--review on]";
    private const int DefaultPort = 18119;

    // Earlier versions kept the films of every save beside this one.
    private const string DefaultSave = "lantern.db";

    // The game's own client sends at most ten a second.
    private const int RequestsPerSecond = 50;

    private static int Main(string[] arguments)
    {
        if (Parse(arguments) is not { } options)
        {
            Console.Error.WriteLine(Usage);
            return 2;
        }

        // A signal may come twice, from the system and from "dotnet run". The second must not cut off the last copy of the save.
        using var stop = new ManualResetEventSlim();
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
        try
        {
            // Disposed on leaving the try block, while both signal registrations still stand, so a
            // signal during the shutdown is still caught by Stop.
            using var server = GameServer.Start(options);
            Console.WriteLine($"Listening on {options.Address}:{server.Port}");
            var players = server.Accounts()?.Count(account => account.Role != "");
            Console.WriteLine($"{players} {(players == 1 ? "player" : "players")} in {Path.GetFullPath(options.SaveFile)}");
            stop.Wait();
            return 0;
        }
        catch (Exception error) when (error is SocketException or SqliteException or LuaException or IOException)
        {
            Console.Error.WriteLine("The server cannot start: " + error.Message);
            return 1;
        }

        void Stop(PosixSignalContext signal)
        {
            // Without this the runtime would go on to end the process, and Main could not dispose
            // the server.
            signal.Cancel = true;
            stop.Set();
        }
    }

    private static ServerOptions? Parse(string[] arguments)
    {
        // FormerFilmFolder keeps the default save's name even when "--save" picks another file.
        ServerOptions? options = new("content", DefaultSave)
        {
            Port = DefaultPort, HasTutorial = true, RequestsPerSecond = RequestsPerSecond,
            TimesFights = true, Log = line => Console.Error.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}"),
            FormerFilmFolder = DefaultSave + ".films",
        };
        // An odd count leaves a last chunk of one element, which matches no pattern and so leads
        // to the usage text.
        foreach (var pair in arguments.Chunk(2))
        {
            // A value that fails its guard also falls through to null: "--port 70000" exceeds a
            // ushort. Of a repeated option, the last one counts.
            options = pair switch
            {
                ["--content", var folder] => options with { ContentFolder = folder },
                ["--save", var file] => options with { SaveFile = file },
                ["--port", var text] when ushort.TryParse(text, out var port) => options with { Port = port },
                ["--address", var text] when IPAddress.TryParse(text, out var address) => options with { Address = address },
                ["--shell", "on"] => options with { HasShell = true, TimesFights = false },
                ["--playtime", var text] when ushort.TryParse(text, out var minutes) =>
                    options with { PlayTime = TimeSpan.FromMinutes(minutes) },
                ["--review", "on"] => options with { ReviewsFilms = true },
                _ => null,
            };
            // Another round would apply "with" to null and throw.
            if (options == null) break;
        }
        return options;
    }
}
