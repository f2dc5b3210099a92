namespace Lantern.Game.Features.Guild;

/// <summary>The war's tab: the player's figures while in no team, else its seats; and beside them the board of the season.</summary>
public class FamilyWarPage() : GuildPage(
    GuildEvents.FamilyWarPage1, GuildEvents.FamilyWarPage2, GuildEvents.FamilyWarWairingUI_UpDate, GuildEvents.FamilyWinPageUI_UPDATE,
        GuildEvents.FamilyWarAllPage2)
{
    private const int RulesText = 610183, NotOpenText = 550051;
    private const int MatchText = 610108, CancelText = 610137, ReadyText = 9960, NotReadyText = 610122, DissolveText = 610107,
        LeaveText = 610118;

    private const int Dots = 4;

    [Bound] public Node m_waiting = null!, m_team = null!, m_badge = null!, m_MatchingTime = null!;
    [Bound] public List<Label> m_figures = [];
    [Bound] public List<FamilyWarListItem> m_list = [];
    [Bound] public Label m_ButtonDes = null!, m_ButtonDes2 = null!, m_Time = null!, m_TimeBeat = null!, m_winNumber = null!;

    /// <summary>Who the player is, while in no team.</summary>
    [Bound] public Picture m_icon = null!, m_vip = null!, m_guildIcon = null!;
    [Bound] public Label m_level = null!, m_position = null!, m_guildName = null!;

    /// <summary>The war has not begun, or is over.</summary>
    [Bound] public Node m_lock = null!;
    [Bound] public LoopPool m_loopPool = null!;

    private int timeSpend;

    private static bool IsOpen => Store.m_familyInfo is { isOpen: true, isClose: false };

    private static bool IsReady => Store.GuildWarListInfoList.Exists(seat => CommonFunction.IsMyId(seat.sId) && seat.isReady);

    [Op] public void OnInvitations() => GuildScreens.Open<FamilyWarAllPage>();
    [Op] public void OnHistory() => GuildScreens.Raise(GuildEvents.CS_Request_WarRecord);
    [Op] public void OnRewards() => GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_RewardText);
    [Op] public void OnRanking() => RankingPanel.Open(RankingPanel.GuildGroup);
    [Op] public void OnLineUp() => ModulesManager.Instance.OpenPanel(ArmyEvents.Add_BattleQueueModel, saveName: "");

    [Op] public void OnClickRefresh() => GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_CurRank);

    [Op] public void OnRules() => GuildScreens.Explain(RulesText);

    /// <summary>While rivals are looked for, nobody leaves.</summary>
    [Op]
    public void OnLeave()
    {
        GuildScreens.Raise(GuildEvents.CS_TeamInfo);
        if (!m_MatchingTime.Shown)
            GuildScreens.Raise(Store.IsCaptain ? GuildEvents.CS_Request_DissolveTeam : GuildEvents.CS_Request_LeaveTeam);
    }

    [Op]
    public void OnStartTeam()
    {
        if (IsOpen) GuildScreens.Raise(GuildEvents.CS_Request_StartInvite);
        else this.CreateTipsText(NotOpenText);
    }

    [Op]
    public void OnMain()
    {
        if (m_MatchingTime.Shown) GuildScreens.Raise(GuildEvents.CS_GuildWar_MatchingCancel);
        else if (Store.IsCaptain) GuildScreens.Raise(GuildEvents.CS_GuildWar_MatchingStart);
        else GuildScreens.Raise(GuildEvents.CS_Request_IsReady, IsReady ? 0 : 1);
    }

    protected override void RegistEvent()
    {
        base.RegistEvent();
        Listen(GuildEvents.UI_startMatch, _ => ShowMatching(true));
        Listen(GuildEvents.UI_Cancle, _ => ShowMatching(false));
        Listen(GuildEvents.FamilyWarPage2, _ => ShowMatching(false));
    }

    protected override void Draw()
    {
        var war = Store.m_GuildWarInfo;
        (m_waiting.Shown, m_team.Shown, m_badge.Shown) = (!Store.isTmam, Store.isTmam, Store.Invitations.Count > 0);
        (m_icon.Name, m_vip.Name, m_guildIcon.Name) = (PersonalInfo.PortraitOf(war.icon), $"Vip{war.vip}", $"{war.guildIcon}");
        (m_level.Text, m_guildName.Text, m_position.Text) = (Contenders.Level(war.levelObg), war.guildName, colour.PostText(war.position));
        m_winNumber.Text = Store.GuildWinInfoList.Find(line => line.name == Store.m_familyInfo.Name) is { } own ? $"{own.win}" : m_winNumber.Text;
        object[] figures = [war.maxWinCount, ArenaModelVo.Instance.TierName(war.rank), war.guildContribution];
        foreach (var (label, figure) in m_figures.Zip(figures)) label.Text = $"{figure}";
        foreach (var (type, seat) in m_list.Index())
            seat.SetInit(Store.GetGuildWarListInfoList((GuildWarListType)type), GuildWarListInfo.CaptainsPosition - type);
        m_ButtonDes.Text =
            this.GetText(m_MatchingTime.Shown ? CancelText : Store.IsCaptain ? MatchText : IsReady ? NotReadyText : ReadyText);
        m_ButtonDes2.Text = this.GetText(Store.IsCaptain ? DissolveText : LeaveText);
        m_loopPool.Show(Store.GuildWinInfoList);
    }

    private void ShowMatching(bool isOn)
    {
        (m_MatchingTime.Shown, timeSpend) = (isOn, 0);
        Cancel(OnCountDown);
        if (isOn) Later(OnCountDown, 0, every: 1);
        Draw();
    }

    protected override void OnFrame() => m_lock.Shown = !IsOpen;

    private void OnCountDown()
    {
        m_TimeBeat.Text = new string('.', timeSpend % Dots + 1);
        m_Time.Text = CommonFunction.IntChooseTime(timeSpend++);
    }
}
