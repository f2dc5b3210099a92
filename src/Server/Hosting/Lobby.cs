using System.Security.Cryptography;

namespace Lantern.Server;

/// <summary>The way from a login's first connection to its second, and who is in the world.</summary>
internal sealed class Lobby(Realm realm)
{
    private const int TicketSeconds = 60;

    private readonly Dictionary<int, (int Code, long Until)> _tickets = [];
    private readonly Dictionary<long, Player> _players = [];

    public static int NewVerifyCode() => RandomNumberGenerator.GetInt32(1, int.MaxValue);

    /// <summary>The code with which the role may enter, once and soon.</summary>
    public int IssueTicket(int roleId) => (_tickets[roleId] = (NewVerifyCode(), realm.Now + TicketSeconds)).Code;

    public bool IsFull => _players.Values.Count(player => player.Session.Connection.IsOpen) >= realm.Options.MostPlayers;

    public Player? Find(long roleId) => _players.GetValueOrDefault(roleId) is { Session.Connection.IsOpen: true } player ? player : null;

    public void Enter(Session session, CLoadEntityMsg entry)
    {
        var roleId = entry._entityDbI;
        Refusal.Unless(session.Player == null, "a role is in the world already");
        Refusal.Unless(_tickets.TryGetValue(roleId, out var ticket) && ticket.Code == entry._verifyCode, "wrong verify code");
        _tickets.Remove(roleId);
        Refusal.Unless(realm.Now <= ticket.Until, "the verify code has run out");

        if (Find(roleId)?.Session.Connection is { } replaced)
        {
            replaced.Send(realm.Encode("SC_ReplaceAccount", []));
            replaced.Close();
        }
        _players[roleId] = session.Player = new Player(realm, session, roleId);
        session.Player.Arrive(afterBreak: entry.newGame == 0);
    }

    public void Leave(Session session)
    {
        if (session.Player is { } player && _players.GetValueOrDefault(player.Id) == player) _players.Remove(player.Id);
    }
}
