/*
 * Sends the two texts at login or on request, and takes in the client's edits. Keep hands each
 * text to the feature that owns it, whose TryKeep decides whether it is accepted; the client
 * learns the result from retCode, 0 for kept.
 */
namespace Lantern.Server;

/// <summary>Carries the two texts that the client edits by itself: the line-up and the soul weapons in use.</summary>
public sealed class DataSync : Feature
{
    private const int LongestText = 16_000;

    public DataSync(Realm realm) : base(realm)
    {
        On("CS_GET_DATA", request => Push(request.Player, request.Int(0, LineUp.Source, SoulWeapons.Source), request.Flag(1)));
        On("CS_SYNC_DATA", Keep);
    }

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.SyncedData) return;
        Push(player, LineUp.Source, force: false);
        Push(player, SoulWeapons.Source, force: false);
    }

    /// <param name="force">The server's copy replaces the client's.</param>
    public void Push(Player player, int source, bool force)
    {
        // Every source but the line-up's gets the soul weapons, so callers must pass one of the
        // two.
        var text = source == LineUp.Source ? LineUp.TableOf(player).ToString() : Realm.Feature<SoulWeapons>().ListOf(player);
        player.Send("SC_GET_DATA", source, text, force ? 1 : 0);
    }

    private void Keep(Request request)
    {
        // Read without a limit of its own, so that a text that is too long gets the ordinary
        // refusal below, before it is parsed.
        var (source, text) = (request.Int(0), request.Text(1, int.MaxValue));
        var kept = text.Length <= LongestText && source switch
        {
            LineUp.Source => Realm.Feature<LineUp>().TryKeep(request.Player, text),
            SoulWeapons.Source => Realm.Feature<SoulWeapons>().TryKeep(request.Player, text),
            _ => false,
        };
        request.Reply("SC_SYNC_DATA", new TableText { ["retCode"] = kept ? 0 : 1, ["source"] = source });
    }
}
