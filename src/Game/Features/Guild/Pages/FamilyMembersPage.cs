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

/// <summary>A member's row.</summary>
public class FamilyMemberItem : PoolItemBase
{
    [Bound] public Picture m_Icon = null!, m_identity = null!;
    [Bound] public Label m_MemberName = null!, m_Post = null!, m_level = null!, m_Status = null!;
    [Bound] public Label m_ContributionToday = null!, m_ContributionTotal = null!;

    private GuildMemberInfo _member = null!;

    public override void SetInit(object obj)
    {
        _member = (GuildMemberInfo)obj;
        (m_Icon.Name, m_Icon.Gray) = (GuildRecord.Portrait(_member.Icon), !_member.State);
        (m_identity.Name, m_Post.Text) = (CommonFunction.GetPostIcon(_member.post), colour.PostText(_member.post));
        (m_MemberName.Text, m_level.Text) = (colour.Member(_member.Name, _member.Id, _member.post), $"{_member.level}");
        (m_ContributionToday.Text, m_ContributionTotal.Text) = ($"{_member.ContributionToday}", $"{_member.historycontributionTotal}");
        m_Status.Text = _member.StateDes;
    }

    [Op] public void OnClick() => FamilyMemberButton.OpenFor(_member);
}

/// <summary>A member's card.</summary>
public class FamilyPersonalInfo : GuildPopup
{
    [Bound] public Picture m_Icon = null!, m_Vip = null!;
    [Bound] public Label m_Pname = null!;
    [Bound] public List<Label> m_rows = [];

    protected override void OnInit()
    {
        var card = (GuildPeraonslInfo)_data!;
        (m_Icon.Name, m_Vip.Name, m_Pname.Text) = (GuildRecord.Portrait(card.pictureID), $"Vip{card.vip}", card.Name);
        object[] rows =
        [
            colour.PostText(card.post), card.lvl, card.battle, ArenaModelVo.Instance.TierName(card.mark), card.ContributionToday,
            card.historycontributionTotal, card.guildBattleRank, card.MaxWarWinCount, card.StateDes,
        ];
        foreach (var (label, row) in m_rows.Zip(rows)) label.Text = $"{row}";
    }
}
