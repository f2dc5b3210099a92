namespace Lantern.Game.Features.Guild;

/// <summary>The members, sorted by one of five columns. Those of the highest posts stand on the stage above.</summary>
public class FamilyMembersPage() : GuildPage(UI_UPDATE)
{
    public const string UI_UPDATE = "FamilyMembersPageUI_UPDATE";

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

    /// <summary>The figures on the stage, from its middle to its edges.</summary>
    [Bound] public List<FamilyActor> m_company = [];

    private const float EntranceSeconds = 0.1f;

    private int _key;

    [Op]
    public void OnSort(int key)
    {
        _key = key;
        Draw();
    }

    [Op] public void OnQuit() => GuildScreens.Open<FamilyQuitItem>();

    protected override void Draw()
    {
        m_GuildCount_value.Text = Store.m_familyInfo.Curren2;
        m_loopPool.m_function = AskForMore;
        // The figures appear one after the other.
        var first = Store.GetGuildMemberInfo().OrderBy(Post).ThenBy(Level).Take(m_company.Count).ToList();
        foreach (var (place, actor) in m_company.Index())
            Later(() => actor.Show(first.ElementAtOrDefault(place)), EntranceSeconds * (place + 1));
        var members = Store.GetGuildMemberInfo().OrderBy(Keys[_key][0]);
        m_loopPool.Show(Keys[_key].Skip(1).Aggregate(members, (sorted, key) => sorted.ThenBy(key)).ToList());
    }

    private static void AskForMore()
    {
        if (!Store.isDoneFamilyMemberInfoList) GuildScreens.Raise(GuildEvents.CS_Request_GuildMemberList, Store.GuildMemberInfoList.Count);
    }
}
