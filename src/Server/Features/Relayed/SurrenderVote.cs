namespace Lantern.Server;

/// <summary>One place in a team that fights together.</summary>
internal sealed record TeamSeat(long RoleId, int Position);

/// <summary>
/// A team's vote on giving up, which needs every voice. The player's team-mates are robots:
/// they answer one after the other, and agree only while their side is behind.
/// </summary>
/// <param name="team">The player's own seat first.</param>
internal sealed class SurrenderVote(Player player, IReadOnlyList<TeamSeat> team)
{
    private const int NotVoted = -1, Refused = 0, Agreed = 1;
    private const double ThinkSeconds = 2;

    private readonly List<int> _votes = [];
    private double _nextVoiceAt;

    public bool IsCarried => _votes.Count == team.Count && !_votes.Contains(Refused);

    private bool IsOpen => _votes.Count > 0 && _votes.Count < team.Count;

    /// <summary>The player's yes opens a vote; nobody votes twice.</summary>
    public void Propose(bool yes, double moment)
    {
        Refusal.Unless(yes && !IsOpen, "there is nothing for this role to vote on");
        _votes.Clear();
        Count(Agreed, moment);
    }

    public void Advance(double moment, bool isBehind)
    {
        if (IsOpen && moment >= _nextVoiceAt) Count(isBehind ? Agreed : Refused, moment);
    }

    private void Count(int vote, double moment)
    {
        _votes.Add(vote);
        _nextVoiceAt = moment + ThinkSeconds;
        player.Send("SC_Response_GuildWar_Surrender", 0, 0, TableText.List(team.Select((seat, place) => new TableText
        {
            ["roleID"] = seat.RoleId, ["position"] = seat.Position, ["isSurrender"] = place < _votes.Count ? _votes[place] : NotVoted,
        })));
    }
}
