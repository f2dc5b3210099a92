namespace Lantern.Game.Features.Guild;

/// <summary>The player's figures in the war, shown while the player is in no team. A lock covers them while there is no war.</summary>
public class FamilyWarWairing : UIBasePanel
{
    private const int NotOpenText = 550051;

    [Bound] public Node m_lock = null!;
    [Bound] public Label m_maxWinCount = null!, m_rank = null!, m_guildContribution = null!;
    [Bound] public Label m_level = null!, m_position = null!;
    [Bound] public Picture m_vip = null!;
    [Bound] public StageFigure m_figure = null!;

    private static bool IsOpen => FamilyVo.Instance.m_familyInfo is { isOpen: true, isClose: false };
    private static GuildWarInfo m_guildWarInfo => FamilyVo.Instance.GetGuildWarInfo();

    [Op]
    public void OnInvitations()
    {
        GuildScreens.Open<FamilyWarAllPage>(GuildWarAllItemType.Invite);
        GuildScreens.Raise(GuildEvents.CS_Request_InviteList);
    }

    [Op]
    public void OnStartTeam()
    {
        if (LockFunction.Instance.IsLock("GuildWar", tips: true)) return;
        if (IsOpen) GuildScreens.Raise(GuildEvents.CS_Request_StartInvite);
        else this.CreateTipsText(NotOpenText);
    }

    protected override void RegistEvent()
    {
        Listen(GuildEvents.FamilyWarWairingLock, _ => OnStrNull());
        Listen(FamilyInfoPage.UI_UPDATE, _ => OnStrNull());
        Listen(GuildEvents.FamilyWarWairingUI_UpDate, _ => OnUI_UpDate());
    }

    protected override void OnInit()
    {
        OnStrNull();
        OnUI_UpDate();
    }

    private void OnStrNull() => m_lock.Shown = !IsOpen;

    private void OnUI_UpDate()
    {
        var war = m_guildWarInfo;
        m_figure.Show(PersonalInfo.PuppetOf(war.icon));
        (m_vip.Name, m_level.Text, m_position.Text) = (war.vipdes, war.leveldes, war.positiondes);
        (m_maxWinCount.Text, m_rank.Text) = ($"{war.maxWinCount}", war.rankdes);
        m_guildContribution.Text = CommonFunction.ChangeNumber(war.guildContribution);
    }
}

/// <summary>The badge for invitations into a war team. Players who are in a team don't see it.</summary>
public class GuildWarIconFlag : Component
{
    [Bound] public Node m_dot = null!;

    public static bool IsCalled =>
        !FamilyVo.Instance.isTmam && FamilyVo.Instance.GetGuildWarAllItemCount(GuildWarAllItemType.Invite) > 0;

    protected override void OnFrame() => m_dot.Shown = IsCalled;
}
