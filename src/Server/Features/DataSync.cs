/*
 * Stores texts that the client hands over and sends them back at login or on request. Keep checks
 * source and length before it saves, and Push is the way out for both occasions. The line-up takes
 * another path: LineUp checks and keeps it, and its text is built anew for each sending.
 */
namespace Lantern.Server;

/// <summary>The saved texts of a role, by source.</summary>
public sealed class SyncedTexts
{
    /// <summary>
    /// Keep never puts the line-up's text here, so the loop at login does not send it a second
    /// time.
    /// </summary>
    public Dictionary<int, string> Texts { get; set; } = [];
}

/// <summary>Keeps one text per role and source for the client. Only the line-up's is looked into.</summary>
public sealed class DataSync : Feature
{
    private const int FirstSource = 1, LastSource = 2;
    private const int LongestText = 16_000;

    public DataSync(Realm realm) : base(realm)
    {
        On("CS_GET_DATA", request => Push(request.Player, request.Int(0, FirstSource, LastSource), request.Flag(1)));
        On("CS_SYNC_DATA", Keep);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.SyncedData) return;
        Push(player, LineUp.Source, force: false);
        foreach (var source in player.State<SyncedTexts>().Texts.Keys.Order()) Push(player, source, force: false);
    }

    /// <param name="force">The server's copy shall beat the device's.</param>
    public void Push(Player player, int source, bool force)
    {
        // A source without a saved text is answered with an empty one.
        var text = source == LineUp.Source
            ? LineUp.TableOf(player).ToString()
            : player.State<SyncedTexts>().Texts.GetValueOrDefault(source, "");
        player.Send("SC_GET_DATA", source, text, force ? 1 : 0);
    }

    private void Keep(Request request)
    {
        // The length is judged below instead of while reading, so that a text that is too long
        // still gets its answer, with retCode 1.
        var (source, text) = (request.Int(0), request.Text(1, int.MaxValue));
        var acceptable = source is >= FirstSource and <= LastSource && text.Length <= LongestText;
        if (acceptable && source == LineUp.Source) acceptable = Realm.Feature<LineUp>().TryKeep(request.Player, text);
        else if (acceptable) request.Player.State<SyncedTexts>().Texts[source] = text;
        request.Reply("SC_SYNC_DATA", new TableText { ["retCode"] = acceptable ? 0 : 1, ["source"] = source });
    }
}
