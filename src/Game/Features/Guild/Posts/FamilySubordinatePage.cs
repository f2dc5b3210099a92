/*
 * Lets the player choose a rank for the member that the popup got as its data. OnInit fills one
 * row per rank, shows those with a higher number than the player's own post and starts with the
 * first of them. OnRank keeps the chosen rank and rewrites the question, and OnConfirm sends that
 * kept rank with the member's id.
 */
namespace Lantern.Game.Features.Guild;

/// <summary>Offers a member one of the ranks below the player's own.</summary>
public class FamilySubordinatePage() : GuildPopup(GuildEvents.FamilySubordinatePage01destory)
{
    private const int QuestionText = 610081, FirstRank = 2;

    [Bound] public List<Toggle> m_UIToggle = [];
    [Bound] public List<Label> m_post = [], m_cost = [];
    [Bound] public List<GoodsItem> m_reward = [];
    [Bound] public Label m_Des = null!;

    private int _rank;

    private GuildMemberInfo m_GuildMemberInfo => (GuildMemberInfo)_data!;

    [Op]
    public void OnRank(int rank)
    {
        _rank = rank;
        m_Des.Text = this.GetText(QuestionText, 0, m_GuildMemberInfo.postName.In(colour.green),
            m_GuildMemberInfo.Name.In(colour.othersName), GuildPosts.GetPostName(rank).In(colour.green));
    }

    [Op] public void OnConfirm() => GuildScreens.Raise(GuildEvents.CS_Request_InviteToTeam, new[] { m_GuildMemberInfo.Id, _rank });

    protected override void OnInit()
    {
        var own = Store.m_familyInfo.post;
        foreach (var (row, toggle) in m_UIToggle.Index())
        {
            var rank = row + FirstRank;
            toggle.Node.Shown = rank > own;
            (m_post[row].Text, m_cost[row].Text) = (colour.PostText(rank), $"{GuildPosts.GetPostPrice(rank)}");
            m_reward[row].SetData(GuildPosts.GetPostReward(rank));
        }
        // Row 0 stands for rank 2, so rank own + 1 is in row own - 1: a player of rank 1 starts
        // with row 0. OnRank is called by hand to set _rank and the question.
        m_UIToggle[own - 1].Set(true, tell: false);
        OnRank(own + 1);
    }
}
