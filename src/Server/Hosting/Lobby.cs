using System.Security.Cryptography;

namespace Lantern.Server;

/// <summary>Knows who is in the world, and issues the codes with which clients enter it on their second connection.</summary>
internal sealed class Lobby(Realm realm)
{
    private const int TicketSeconds = 60;

    private readonly Dictionary<int, (int Code, double Until)> _tickets = [];
    private readonly Dictionary<long, Player> _players = [];

    public static int NewVerifyCode() => RandomNumberGenerator.GetInt32(1, int.MaxValue);

    /// <summary>A code with which the role may enter once, within a minute.</summary>
    public int IssueTicket(int roleId) => (_tickets[roleId] = (NewVerifyCode(), realm.Moment + TicketSeconds)).Code;

    public bool IsFull => _players.Values.Count(player => player.Session.Connection.IsOpen) >= realm.Options.MostPlayers;

    /// <summary>All players in the world, including those whose connection broke a moment ago.</summary>
    public IReadOnlyCollection<Player> Players => _players.Values;

    public Player? Find(long roleId) => _players.GetValueOrDefault(roleId);

    public void Enter(Session session, CLoadEntityMsg entry)
    {
        var roleId = entry._entityDbI;
        Refusal.Unless(session.Player == null, "a role is in the world already");
        Refusal.Unless(_tickets.TryGetValue(roleId, out var ticket) && ticket.Code == entry._verifyCode, "wrong verify code");
        _tickets.Remove(roleId);
        Refusal.Unless(realm.Moment <= ticket.Until, "the verify code has run out");

        var (before, afterBreak) = (Find(roleId), entry.newGame == 0);
        if (afterBreak && before?.Session.TryGoOn(session) == true) return;
        if (before?.Session is { Connection.IsOpen: true } replaced)
        {
            replaced.Deliver(realm.Encode("SC_ReplaceAccount", []));
            replaced.Connection.Close();
        }
        var player = _players[roleId] = new Player(realm, session, roleId);
        session.Enter(player, entry._verifyCode);
        player.Arrive(afterBreak);
        realm.Log.Warn($"{session} is {player.Profile.Name}, from {session.Connection.Remote.Address}; {_players.Count} in the world");
    }

    /// <summary>Takes the player out of the world. A client that comes back after that enters it anew.</summary>
    public void Leave(Player? player)
    {
        if (player == null || Find(player.Id) != player) return;
        _players.Remove(player.Id);
        realm.Log.Warn($"{player.Session} has left; {_players.Count} in the world");
    }

    /// <summary>Gives up those whose connection broke too long ago.</summary>
    public void ForgetTheLost()
    {
        foreach (var player in _players.Values.ToList())
            if (player.Session.Connection is { IsOpen: false } last && last.Silence > realm.Options.LongestAbsence) Leave(player);
    }
}
