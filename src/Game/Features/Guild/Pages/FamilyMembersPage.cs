namespace Lantern.Game.Features.Guild;

/// <summary>The members, sorted by one of five columns.</summary>
public class FamilyMembersPage() : GuildPage(GuildEvents.FamilyMembersPageUI_UPDATE)
{
    private const int LeaveText = 610064;

    // By post, level, today's and all contribution, and being online. The others break ties in this order.
    private static readonly Func<GuildMemberInfo, int>[] Keys =
    [
        member => member.post, member => -member.level, member => -member.ContributionToday,
        member => -member.historycontributionTotal, member => member.State ? int.MinValue : -member.onlineStatus,
    ];

    [Bound] public LoopPool m_loopPool = null!;
    [Bound] public Label m_GuildCount_value = null!;

    private int _key;

    [Op]
    public void OnSort(int key)
    {
        _key = key;
        Draw();
    }

    [Op]
    public void OnQuit() =>
        Tips.CreateTipsBox(() => GuildScreens.Raise(GuildEvents.CS_Request_Exit), this.GetText(LeaveText) + Store.m_familyInfo.MyMembers);

    protected override void Draw()
    {
        var members = Store.GuildMemberInfoList;
        m_GuildCount_value.Text = Store.m_familyInfo.Curren2;
        m_loopPool.m_function = members.AskForMore;
        m_loopPool.Show(Keys.Aggregate(members.Items.OrderBy(Keys[_key]), (sorted, key) => sorted.ThenBy(key)).ToList());
    }
}
