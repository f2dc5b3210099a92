namespace Lantern.Game.Features.Guild;

/// <summary>What the main button of a war team does: look for rivals, report that the player is ready or not, and stop looking.</summary>
public enum MatchingType { Captain, READY, NOTREADY, Cancle }

/// <summary>The seats of the player's war team, and the search for rivals.</summary>
public class FamilyWarFight : UIBasePanel
{
    private const int MatchText = 610108, CancelText = 610137, ReadyText = 9960, NotReadyText = 610122,
        DissolveText = 610107, LeaveText = 610118;
    private const int Dots = 4;

    /// <summary>In the order of <see cref="GuildWarListType"/>.</summary>
    [Bound] public List<FamilyWarListItem> m_list = [];
    [Bound] public Label m_ButtonDes = null!, m_ButtonDes2 = null!, m_Time = null!, m_TimeBeat = null!;
    [Bound] public Node m_MatchingTime = null!;

    /// <summary>The player's own seat.</summary>
    private GuildWarListType m_GuildWarListType;
    private MatchingType m_type;
    private int timeSpend;

    private static FamilyVo Store => FamilyVo.Instance;

    /// <summary>Leaves the team, or dissolves it. Nobody can leave during the search for rivals.</summary>
    [Op]
    public void OnButton1()
    {
        GuildScreens.Raise(GuildEvents.CS_TeamInfo);
        if (m_type == MatchingType.Captain) GuildScreens.Raise(GuildEvents.CS_Request_DissolveTeam);
        else if (m_type != MatchingType.Cancle) GuildScreens.Raise(GuildEvents.CS_Request_LeaveTeam);
    }

    [Op]
    public void OnButton2()
    {
        if (m_type == MatchingType.Captain) GuildScreens.Raise(GuildEvents.CS_GuildWar_MatchingStart);
        else if (m_type == MatchingType.Cancle) GuildScreens.Raise(GuildEvents.CS_GuildWar_MatchingCancel);
        else GuildScreens.Raise(GuildEvents.CS_Request_IsReady, m_type == MatchingType.READY ? 1 : 0);
    }

    public void SetInit()
    {
        foreach (var (place, item) in m_list.Index())
        {
            var seat = Store.GetGuildWarListInfoList((GuildWarListType)place);
            item.SetInit(seat, GuildWarListInfo.CaptainsPosition - place);
            if (seat != null && RoleChecks.IsMyId(seat.sId)) m_GuildWarListType = seat.type;
        }
        if (m_type != MatchingType.Cancle) SetButtonDesAndFuntion();
    }

    protected override void RegistEvent()
    {
        Listen(GuildEvents.UI_startMatch, _ => StartMatching());
        Listen(GuildEvents.UI_Cancle, _ => StopMatching());
        Listen(GuildEvents.FamilyWarPage2, _ => StopMatching());
    }

    private void StartMatching()
    {
        (m_type, timeSpend, m_MatchingTime.Shown) = (MatchingType.Cancle, 0, true);
        m_ButtonDes.Text = this.GetText(CancelText);
        Cancel(OnCountDown);
        Later(OnCountDown, 0, every: 1);
    }

    private void StopMatching()
    {
        Cancel(OnCountDown);
        (m_type, m_MatchingTime.Shown) = (MatchingType.Captain, false);
        SetButtonDesAndFuntion();
    }

    private void SetButtonDesAndFuntion()
    {
        if (Store.GetGuildWarListInfoList(m_GuildWarListType) is not { } own) return;
        var isCaptain = own.type == GuildWarListType.Captain;
        m_type = isCaptain ? MatchingType.Captain : own.isReady ? MatchingType.NOTREADY : MatchingType.READY;
        m_ButtonDes.Text = this.GetText(m_type switch
        {
            MatchingType.Captain => MatchText, MatchingType.READY => ReadyText, _ => NotReadyText,
        });
        m_ButtonDes2.Text = this.GetText(isCaptain ? DissolveText : LeaveText);
    }

    private void OnCountDown()
    {
        OnBeatPoint();
        m_Time.Text = CommonFunction.IntChooseTime(timeSpend++);
    }

    private void OnBeatPoint() => m_TimeBeat.Text = new string('.', timeSpend % Dots + 1);
}
