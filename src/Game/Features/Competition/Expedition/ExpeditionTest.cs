/*
 * Sends the expedition's requests by hand. A pressed button's Place is the index into Requests,
 * and OnInit captions m_requests from the same table by position, so the buttons and the table
 * must keep the same order.
 */
namespace Lantern.Game.Features.Competition;

/// <summary>A test page: each button sends one of the expedition's requests, and a field searches for guilds.</summary>
public class ExpeditionTest : UIBaseView
{
    public const string Template = "ExpeditionTest@01";

    private const int Somebody = 900003;

    private static readonly (string Request, object? Value)[] Requests =
    [
        (CompetitionEvents.CS_Requset_ExpeditionData, null), (CompetitionEvents.CS_Requset_ExpeditionRankList, 0),
        (CompetitionEvents.CS_Request_RefreshChallengeList, null), (CompetitionEvents.CS_Request_Challenge, Somebody),
        (CompetitionEvents.CS_Requset_RuleDescribe, null), (CompetitionEvents.CS_Request_BaseInfo, null),
        (CompetitionEvents.CS_Request_Record, 0), (CompetitionEvents.CS_Request_GetReward, null),
    ];

    [Bound] public List<Button> m_requests = [];
    [Bound] public TextInput InputFind = null!;

    [Op]
    public void OnRequest(Node button)
    {
        var (request, value) = Requests[button.Place];
        DispatchMethod.dispatchEvent(request, value);
    }

    [Op] public void OnSearch() => DispatchMethod.dispatchEvent(GuildEvents.CS_Request_SearchGuildList, InputFind.Text);

    protected override void OnInit()
    {
        // Zip stops at the shorter side. The caption is what follows the first underscore from
        // index 3 on: "CS_Request_Record" gives "Record". Without such an underscore, -1 + 1 = 0
        // keeps the whole text.
        foreach (var (button, (request, _)) in m_requests.Zip(Requests))
            button.Node.Below<Label>()[0].Text = request[(request.IndexOf('_', 3) + 1)..];
    }
}
