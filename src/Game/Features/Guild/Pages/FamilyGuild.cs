namespace Lantern.Game.Features.Guild;

public enum GuildType { INFO, MEMBER, DYNAMIC, DEVELOP, RELATION, WAR }

/// <summary>The player's guild with its tabs. A member of a war team has to leave the team before another tab opens.</summary>
public class FamilyGuild : UIBasePanel
{
    private const int OpensInText = 610127, ClosedText = 610129;

    // The colours of the war's time: closed, open, and open with the war's tab shown.
    private static readonly Color RestColour = BattleViewUtility.Bytes(160, 160, 160), OpenColour = BattleViewUtility.Bytes(255, 228, 154);
    private static readonly Color WarColour = BattleViewUtility.Bytes(255, 120, 100);

    /// <summary>The tabs and their pages, in the order of <see cref="GuildType"/>.</summary>
    [Bound] public List<Toggle> m_ToggleObject = [];
    [Bound] public List<Node> m_Pages = [];
    [Bound] public Label m_WarDes = null!;

    /// <summary>Shown while the war is open.</summary>
    [Bound] public Node m_Animation = null!;

    public GuildType m_GuildType;

    private static FamilyVo Store => FamilyVo.Instance;

    /// <summary>Begins with the tab for which the player has come.</summary>
    public void Open()
    {
        var first = Store.isTmam ? GuildType.WAR : Store.isFriendToGuild ? GuildType.RELATION : GuildType.INFO;
        Store.isFriendToGuild = false;
        if (first == GuildType.RELATION) AskForPosts();
        else if (first == GuildType.WAR) AskForWar();
        else AskForInfo();
        if (first != GuildType.INFO) GuildScreens.Raise(GuildEvents.CS_Requset_GuildData, 0);
        CilckToggle(first);
        GuildScreens.Raise(GuildEvents.CS_TeamInfo);
    }

    [Op] public void CilckToggle0() => Turn(GuildType.INFO, AskForInfo);

    [Op]
    public void CilckToggle1() => Turn(GuildType.MEMBER, () =>
    {
        Store.ClearGuildMemberInfoList();
        GuildScreens.Raise(FamilyMembersPage.UI_UPDATE);
        GuildScreens.Raise(GuildEvents.CS_Request_GuildMemberList, 0);
    });

    [Op]
    public void CilckToggle2() => Turn(GuildType.DYNAMIC, () =>
    {
        Store.ClearGuildDynamicInfoList();
        GuildScreens.Raise(FamilyDynamicPage.UI_UPDATE);
        GuildScreens.Raise(GuildEvents.CS_Request_DynamicList, 0);
    });

    [Op] public void CilckToggle3() => Turn(GuildType.DEVELOP, () => GuildScreens.Raise(GuildEvents.CS_Request_OpenSacrifice));
    [Op] public void CilckToggle5() => Turn(GuildType.RELATION, AskForPosts);

    /// <summary>Opens the war's tab, also when the player has joined a team.</summary>
    [Op]
    public void CilckToggle6()
    {
        if (m_GuildType == GuildType.WAR) return;
        CilckToggle(GuildType.WAR);
        AskForWar();
    }

    protected override void RegistEvent()
    {
        Listen(GuildEvents.FamilyGuildOpenView, OnOpenView);
        Listen(GuildEvents.FamilyWarPage1, _ => CilckToggle6());
        Listen(FamilyInfoPage.UI_UPDATE, _ => ShowWarTime());
        Listen(GuildEvents.FamilyWarWairingLock, _ => AskForWar());
        Later(ShowWarTime, 1, every: 1);
    }

    private static void AskForInfo()
    {
        Store.ClearGuildInApplyList();
        GuildScreens.Raise(GuildEvents.CS_Requset_GuildData, 0);
        GuildScreens.Raise(GuildEvents.CS_Requset_ApplyList, 0);
    }

    private static void AskForPosts()
    {
        (Store.isMyFirstPostionId, Store.isAllorOn) = (true, true);
        GuildScreens.Raise(GuildEvents.CS_Request_Relation, 0);
    }

    private static void AskForWar()
    {
        GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_BaseInfo);
        GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_CurRank);
    }

    private void Turn(GuildType tab, Action ask)
    {
        if (tab == m_GuildType) return;
        m_ToggleObject[(int)m_GuildType].Value = true;
        this.SecondaryFrame(() =>
        {
            CilckToggle(tab);
            ask();
        });
    }

    /// <summary>Shows a tab whose data have already been asked for.</summary>
    private void OnOpenView(object? tab) => CilckToggle((GuildType)tab!);

    private void CilckToggle(GuildType tab)
    {
        (m_GuildType, Store.isInGuildWarPanel) = (tab, tab == GuildType.WAR);
        m_ToggleObject[(int)tab].Value = true;
        foreach (var (index, page) in m_Pages.Index()) page.Shown = index == (int)tab;
    }

    private void ShowWarTime()
    {
        var isRunning = Store.m_familyInfo is { ID: > 0, isOpen: true, isClose: false };
        m_Animation.Shown = isRunning;
        m_WarDes.Color = !isRunning ? RestColour : m_GuildType == GuildType.WAR ? WarColour : OpenColour;
        m_WarDes.Text = Store.m_familyInfo switch
        {
            { ID: 0 } => "",
            { isClose: true } => this.GetText(ClosedText),
            { isOpen: true } guild => DisplayLanguage.Pick(
                $"{CommonFunction.IntChooseTime(guild.CoolDown1)}\n后结束", $"Ends in\n{CommonFunction.IntChooseTime(guild.CoolDown1)}"),
            var guild when Content.English => $"{this.GetText(OpensInText)}\n{CommonFunction.IntChooseTime(guild.CoolDown0)}",
            var guild => $"{CommonFunction.IntChooseTime(guild.CoolDown0)}\n{this.GetText(OpensInText)}",
        };
    }
}
