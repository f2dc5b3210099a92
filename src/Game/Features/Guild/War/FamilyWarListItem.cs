namespace Lantern.Game.Features.Guild;

/// <summary>A seat of the player's war team. Its button changes the player's line-up, or lets the captain remove a member.</summary>
public class FamilyWarListItem : UIBasePanel
{
    private const int LineUpText = 610103, KickText = 610119, InvitedText = 610115;

    [Bound] public StageFigure m_Figure = null!;
    [Bound] public Picture m_post = null!, m_vip = null!;
    [Bound] public Label m_roleName = null!, m_level = null!, m_seat = null!, m_buttonDes = null!;

    /// <summary>
    /// The parts that only some seats show: the mark of a member who is ready, the plus of an empty seat, and the button.
    /// </summary>
    [Bound] public List<Node> m_controlEmpty = [];

    private GuildWarListInfo? m_info;
    private bool isMine;

    /// <summary>The seat's position, 3 for the captain's.</summary>
    private int index;

    public void SetInit(GuildWarListInfo? record, int position)
    {
        (m_info, index, isMine) = (record, position, record != null && RoleChecks.IsMyId(record.sId));
        (m_post.Name, m_seat.Text) =
            ($"{(GuildWarListType)(GuildWarListInfo.CaptainsPosition - position)}", GuildWarListInfo.SeatName(position));
        var isAsked = (FamilyVo.Instance.AskedSeats >> position & 1) == 1;
        m_Figure.Show(record == null ? "" : PersonalInfo.PuppetOf(record.icon));
        (m_roleName.Text, m_level.Text, m_vip.Name) = record == null ? (isAsked ? this.GetText(InvitedText) : "", "", "") :
            (colour.Member(record.name, record.sId), Contenders.Level(record.level), record.vip > 0 ? $"Vip{record.vip}" : "");
        bool[] shown = [record?.isReady == true, record == null, isMine || (record != null && FamilyVo.Instance.IsCaptain)];
        foreach (var (control, isShown) in m_controlEmpty.Zip(shown)) control.Shown = isShown;
        m_buttonDes.Text = this.GetText(isMine ? LineUpText : KickText);
    }

    /// <summary>On an empty seat, the captain chooses whom to invite. On a taken one, the figure plays a motion.</summary>
    [Op]
    public void OnClick()
    {
        if (m_info != null) m_Figure.OnTap();
        if (m_info != null || !FamilyVo.Instance.IsCaptain) return;
        FamilyVo.Instance.m_GuildWarListTypeIndex = index;
        GuildScreens.Open<FamilyWarAllPage>(GuildWarAllItemType.OnLine);
        GuildScreens.Raise(GuildEvents.CS_Request_CanInviteList, index);
    }

    [Op]
    public void OnClickBtm()
    {
        if (isMine) ModulesManager.Instance.OpenPanel(ArmyEvents.Add_BattleQueueModel);
        else GuildScreens.Raise(GuildEvents.CS_Request_KickOutTeam, m_info!.sId);
    }
}
