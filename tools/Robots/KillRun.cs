using System.Diagnostics;

namespace Lantern.Robots;

/// <summary>What was found after the server had been killed.</summary>
/// <param name="Kept">The number of the last request whose change is in the save.</param>
/// <param name="Whole">The save is exactly what the requests up to that one make.</param>
public sealed record KillReport(int Answered, int Kept, bool Whole);

/// <summary>Kills a server's process while requests change a role, starts it again and looks at what it kept.</summary>
public static class KillRun
{
    // Requests on their way, so that the server is at work when it dies.
    private const int Ahead = 50;

    // The synced text that the server keeps without looking into it.
    private const int Source = 2;

    public static async Task<KillReport> Run(string contentFolder, int requests, int killAfter)
    {
        var folder = Directory.CreateTempSubdirectory("lantern-kill-");
        var save = Path.Combine(folder.FullName, "save.db");
        using var robot = new PressueRobot(RobotLine.ReadEvents(contentFolder));
        try
        {
            var answered = await WithServer(contentFolder, save, robot, server => ChangeUntilKilled(robot, server, requests, killAfter));
            var text = await WithServer(contentFolder, save, robot, _ => ReadText(robot));
            var kept = int.TryParse(text.Split(':')[0], out var number) ? number : 0;
            return new KillReport(answered, kept, Whole: text == TextOf(kept));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    private static async Task<int> ChangeUntilKilled(PressueRobot robot, Process server, int requests, int killAfter)
    {
        int sent = 0, answered = 0;
        while (answered < killAfter)
        {
            for (; sent < Math.Min(answered + Ahead, requests); sent++)
                await robot.Send("CS_SYNC_DATA", Source, TextOf(sent + 1));
            await robot.Line.Until("SC_SYNC_DATA");
            answered++;
        }
        server.Kill();
        while (await robot.Line.Next() is { } late)
            if (late.Name == "SC_SYNC_DATA") answered++;
        return answered;
    }

    private static async Task<T> WithServer<T>(string contentFolder, string save, PressueRobot robot, Func<Process, Task<T>> use)
    {
        string[] arguments = [typeof(GameServer).Assembly.Location, "--content", contentFolder, "--save", save, "--port", "0"];
        using var server = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        try
        {
            var listening = await server.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(30));
            await robot.StartPressue(int.Parse(listening?.Split(':')[^1] ?? throw new IOException("The server did not start.")));
            return await use(server);
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
        }
    }

    private static async Task<string> ReadText(PressueRobot robot) =>
        (await robot.Ask("CS_GET_DATA", "SC_GET_DATA", Source, 0)).Text(1);

    // Long enough to span several pages of the save file.
    private static string TextOf(int request) => request + ":" + new string((char)('a' + request % 26), 6000);
}
