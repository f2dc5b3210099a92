using System.Diagnostics;

namespace Lantern.Robots;

/// <summary>What was found after the server had been killed.</summary>
/// <param name="Kept">The number of sales whose goods are gone from the save.</param>
/// <param name="Whole">Whether the coins in the save are exactly those of these sales.</param>
public sealed record KillReport(int Answered, int Kept, bool Whole);

/// <summary>
/// Kills a server's process while a role sells books one by one, starts it again and looks at what was saved. Bag and coins are saved
/// separately, so half a sale would show.
/// </summary>
public static class KillRun
{
    // Requests that are sent ahead, so that the server is at work when it is killed.
    private const int Ahead = 50;

    private const int Book = 400001, MaterialBag = 1;
    private const string Sale = "ITEM_CS_DESORTYITEM", Sold = "ITEM_SC_DESORTYITEM_RET";

    public static async Task<KillReport> Run(string contentFolder, int requests, int killAfter)
    {
        var folder = Directory.CreateTempSubdirectory("lantern-kill-");
        var options = new ServerOptions(contentFolder, Path.Combine(folder.FullName, "save.db"));
        using var robot = new ServerRobot(RobotLine.ReadEvents(contentFolder));
        try
        {
            var before = await Visit(options, robot, gift: requests + 1);
            var answered = await SellUntilKilled(options, robot, before.Uuid, requests, killAfter);
            var after = await Visit(options, robot, gift: 0);
            using var tables = new Lua.DesignTables(Path.Combine(contentFolder, "scripts"));
            var kept = before.Books - after.Books;
            return new KillReport(answered, kept, Whole: after.Gold - before.Gold == kept * tables.Row("items", Book)!.Int("sellPrice"));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Starts a server on the save, gives the role "gift" books, and returns what the role has then.</summary>
    private static async Task<Holdings> Visit(ServerOptions options, ServerRobot robot, int gift)
    {
        using var server = GameServer.Start(options);
        await robot.StartPressue(server.Port);
        Holdings holdings = null!;
        server.Act(robot.roleID, player =>
        {
            player.Bag.Add(Book, gift);
            var largest = player.Bag.Goods.Where(goods => goods.ItemId == Book).MaxBy(goods => goods.Count)!;
            holdings = new Holdings(player.Bag.Count(Book), player.Profile.Gold, largest.Uuid);
        });
        return holdings;
    }

    private static async Task<int> SellUntilKilled(ServerOptions options, ServerRobot robot, string uuid, int requests, int killAfter)
    {
        string[] arguments =
            [typeof(GameServer).Assembly.Location, "--content", options.ContentFolder, "--save", options.SaveFile, "--port", "0"];
        using var server = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        int sent = 0, answered = 0;
        try
        {
            var listening = await server.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(30));
            await robot.StartPressue(int.Parse(listening?.Split(':')[^1] ?? throw new IOException("The server did not start.")));
            for (; answered < killAfter; answered++)
            {
                for (; sent < Math.Min(answered + Ahead, requests); sent++) await robot.Send(Sale, MaterialBag, Book, uuid, 1);
                await robot.Line.Until(Sold);
            }
        }
        finally
        {
            server.Kill();
            await server.WaitForExitAsync();
        }
        while (await robot.Line.Next() is { } late)
            if (late.Name == Sold) answered++;
        return answered;
    }

    private sealed record Holdings(int Books, int Gold, string Uuid);
}
