namespace Lantern.Game.Features.Guild;

/// <summary>A member to invite, an invitation to answer, or somebody who has fought.</summary>
public class FamilyWarAllPageItem : PoolItemBase
{
    private const int Join = 1, Refuse = 2;

    /// <summary>What a row shows, in the order of <see cref="GuildWarAllItemType"/>.</summary>
    [Bound] public List<Node> m_goList = [];
    [Bound] public Label m_PlayerName = null!, m_level = null!, m_position = null!, m_buttonDes = null!;
    [Bound] public Label m_PlayerName2 = null!, m_level2 = null!, m_Des = null!;
    [Bound] public Label m_Rank3 = null!, m_PlayerName3 = null!, m_win3 = null!, m_Participate = null!;

    private GuildWarAllItem m_Info = null!;

    public static void Invite(GuildWarAllItem member) =>
        GuildScreens.Raise(GuildEvents.CS_Request_InviteInTeam, new[] { member.sId, FamilyVo.Instance.m_GuildWarListTypeIndex });

    public override void SetInit(object obj)
    {
        m_Info = (GuildWarAllItem)obj;
        foreach (var (type, layout) in m_goList.Index()) layout.Shown = type == (int)m_Info.type;
        var level = Contenders.Level(m_Info.level);
        if (m_Info.type == GuildWarAllItemType.Invite) (m_PlayerName2.Text, m_level2.Text, m_Des.Text) = (m_Info.name, level, m_Info.Des);
        else if (m_Info.type == GuildWarAllItemType.Participate)
            (m_Rank3.Text, m_PlayerName3.Text, m_win3.Text, m_Participate.Text) =
                ($"{m_Info.Rank}", m_Info.name, $"{m_Info.win}", $"{m_Info.participate}");
        else (m_PlayerName.Text, m_level.Text, m_position.Text, m_buttonDes.Text) =
            (m_Info.name, level, m_Info.positionName, m_Info.buttonDes);
    }

    [Op] public void OnInvite() => Invite(m_Info);
    [Op] public void OnInviteJoin() => Answer(Join);
    [Op] public void OnInviteRefuse() => Answer(Refuse);

    private void Answer(int answer) =>
        GuildScreens.Raise(GuildEvents.CS_Request_IsJoinTeam, new[] { m_Info.teamID, m_Info.position, answer });
}
