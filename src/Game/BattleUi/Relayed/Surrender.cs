namespace Lantern.Game.BattleUi;

/// <summary>The state of a team's vote on giving up.</summary>
/// <param name="m_state">The player's own vote, in words.</param>
/// <param name="m_ItemNameList">The picture of each vote given so far.</param>
/// <param name="isState">The player has yet to vote.</param>
/// <param name="isAllState">Everybody has voted.</param>
/// <param name="isAllAgree">Everybody has voted for giving up.</param>
public record Surrender(string m_headle, string m_state, List<string> m_ItemNameList, bool isState, bool isAllState,
    bool isAllAgree = false)
{
    private const int NotVoted = -1, Refused = 0, Agreed = 1;
    private const int HeadlineText = 610150, YesText = 610151, NoText = 610152, MeText = 9991, SeatTextsEnd = 610113;

    /// <summary>Reads the server's list of seats, the proposer's first; null for an empty list.</summary>
    public static Surrender? Resolve(string list)
    {
        var seats = CommonFunction.GetUnserializeFormListPack(list, 1, isResolveName: true, isResolveComma: true).ConvertAll(seat => (
            isMe: RoleChecks.IsMyId(CommonTool.ToInt64(seat.GetValueOrDefault("roleID"))),
            position: CommonTool.ToInt32(seat.GetValueOrDefault("position")),
            vote: CommonTool.ToInt32(seat.GetValueOrDefault("isSurrender"))));
        if (seats is not [var proposer, ..]) return null;
        var own = seats.Where(seat => seat.isMe).Select(seat => (int?)seat.vote).FirstOrDefault();
        return new Surrender(
            seats.GetText(HeadlineText, 0, seats.GetText(proposer.isMe ? MeText : SeatTextsEnd - proposer.position)),
            own switch
            {
                Agreed => $"[b][00FF00]{seats.GetText(YesText)}[/b][-]",
                Refused => $"[b][FF0000]{seats.GetText(NoText)}[/b][-]",
                _ => "",
            },
            [.. seats.Where(seat => seat.vote != NotVoted).Select(seat => seat.vote == Agreed ? "SurrenderRedGreen" : "SurrenderRed")],
            own == NotVoted, seats.TrueForAll(seat => seat.vote != NotVoted), seats.TrueForAll(seat => seat.vote == Agreed));
    }
}
