namespace Lantern.Server;

/// <summary>One place in a team that votes.</summary>
/// <param name="Person">None for a robot.</param>
internal sealed record Voter(long RoleId, int Position, Player? Person);

/// <summary>
/// A team's vote on giving up, which needs every voter's yes. Robots answer one after the other, and agree only while their side is behind;
/// a person who does not answer in time says no.
/// </summary>
internal sealed class SurrenderVote(IReadOnlyList<Voter> team)
{
    private const int NotVoted = -1, Refused = 0, Agreed = 1;
    private const double ThinkSeconds = 2, AnswerSeconds = 30;

    // A robot proposes giving up once, when the other side leads by so many knock-outs after so many seconds.
    private const int HopelessLead = 4;
    private const double PatienceSeconds = 60;

    private readonly OrderedDictionary<long, int> _votes = [];
    private double _nextVoiceAt, _endsAt;
    private bool _hasLostHeart;

    public bool IsCarried => _votes.Count == team.Count && _votes.Values.All(vote => vote == Agreed);

    private bool IsOpen => _votes.Count > 0 && _votes.Count < team.Count;

    /// <summary>Answers the open vote, or opens one with a yes; nobody votes twice.</summary>
    public void Vote(Player player, bool yes, double moment)
    {
        Refusal.Unless(IsOpen ? !_votes.ContainsKey(player.Id) : yes, "there is nothing for this role to vote on");
        Count(player.Id, yes, moment);
    }

    /// <param name="lead">By how many knock-outs the other side is ahead.</param>
    public void Advance(double moment, int lead)
    {
        if (!IsOpen)
        {
            if (_hasLostHeart || lead < HopelessLead || moment < PatienceSeconds) return;
            if (team.FirstOrDefault(voter => voter.Person == null) is not { } robot) return;
            _hasLostHeart = true;
            Count(robot.RoleId, true, moment);
            return;
        }
        foreach (var late in team.Where(voter => moment >= _endsAt && !_votes.ContainsKey(voter.RoleId)).ToList())
            Count(late.RoleId, false, moment);
        if (moment >= _nextVoiceAt && team.FirstOrDefault(voter => voter.Person == null && !_votes.ContainsKey(voter.RoleId)) is { } next)
            Count(next.RoleId, lead > 0, moment);
    }

    private void Count(long roleId, bool yes, double moment)
    {
        if (!IsOpen)
        {
            _votes.Clear();
            _endsAt = moment + AnswerSeconds;
        }
        _votes[roleId] = yes ? Agreed : Refused;
        _nextVoiceAt = moment + ThinkSeconds;
        // The one who proposed it comes first, since the screens name that player.
        var votes = TableText.List(team.OrderBy(voter => _votes.IndexOf(voter.RoleId) is >= 0 and var place ? place : team.Count)
            .Select(voter => new TableText
        {
            ["roleID"] = voter.RoleId, ["position"] = voter.Position, ["isSurrender"] = _votes.GetValueOrDefault(voter.RoleId, NotVoted),
        }));
        foreach (var voter in team) voter.Person?.Send("SC_Response_GuildWar_Surrender", 0, 0, votes);
    }
}
