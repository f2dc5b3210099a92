namespace Lantern.Game.Features.Guild;

/// <summary>The members, sorted by one of five columns.</summary>
public class FamilyMembersPage() : GuildPage(GuildEvents.FamilyMembersPageUI_UPDATE)
{
    private const int LeaveText = 610064;

    private static readonly Func<GuildMemberInfo, int> Post = member => member.post, Level = member => -member.level,
        Today = member => -member.ContributionToday, Total = member => -member.historycontributionTotal,
        Online = member => member.State ? int.MinValue : -member.onlineStatus;

    // Each column, and what breaks its ties.
    private static readonly Func<GuildMemberInfo, int>[][] Keys =
    [
        [Post, Level, Online, Total, Today], [Level, Post, Online, Total, Today], [Today, Post, Level, Online, Total],
        [Total, Post, Level, Online, Today], [Online, Post, Level, Total, Today],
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
        m_loopPool.Show(Keys[_key].Skip(1).Aggregate(members.Items.OrderBy(Keys[_key][0]), (sorted, key) => sorted.ThenBy(key)).ToList());
    }
}
