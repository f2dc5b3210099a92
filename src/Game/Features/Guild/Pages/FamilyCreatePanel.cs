namespace Lantern.Game.Features.Guild;

public enum GuildType { INFO, MEMBER, DYNAMIC, DEVELOP, RELATION, WAR }

/// <summary>The guild screen: the own guild's tabs, or the list of guilds for a player who has none.</summary>
public class FamilyCreatePanel : UIBaseView
{
    private const int OpensInText = 610127, ClosedText = 610129;

    [Bound] public Node m_ApplyCreate = null!, m_Guild = null!;
    [Bound] public List<Toggle> m_ToggleObject = [];
    [Bound] public List<Node> m_Pages = [];
    [Bound] public Label m_WarDes = null!;

    // The time of the war: at rest, open, and on the war's own tab.
    private static readonly Color RestColour = BattleViewUtility.Bytes(160, 160, 160), OpenColour = BattleViewUtility.Bytes(255, 228, 154);
    private static readonly Color WarColour = BattleViewUtility.Bytes(255, 120, 100);

    /// <summary>Moves while the war is open.</summary>
    [Bound] public Node m_Animation = null!;

    public GuildType m_GuildType;

    public FamilyCreatePanel() => m_UIBaseType = UIBaseType.GuildView;

    private static FamilyVo Store => FamilyVo.Instance;

    [Op] public override void OnClose() => this.SecondaryFrame(() => ModulesManager.Instance.ClosePanel(GuildEvents.Family_MODEL_REMOVE));

    [Op]
    public void OnTab(int tab)
    {
        if (tab == (int)m_GuildType) return;
        ShowTab(m_GuildType);
        this.SecondaryFrame(() => Choose((GuildType)tab));
    }

    protected override void RegistEvent()
    {
        Listen(GuildEvents.FamilyCreateEnter, _ => OnInit());
        Listen(GuildEvents.FamilyCreatePanelQuit, _ => OnInit());
        Listen(GuildEvents.FamilyGuildOpenView, tab => ShowTab((GuildType)tab!));
        Listen(GuildEvents.FamilyWarPage1, _ => Choose(GuildType.WAR));
        Listen(GuildEvents.FamilyInfoPage_UI_UPDATE, _ => ShowWarTime());
        Later(ShowWarTime, 1, every: 1);
    }

    protected override void OnInit()
    {
        var hasGuild = PersonalShowVo.Instance.Info.isHasGuild;
        (m_Guild.Shown, m_ApplyCreate.Shown) = (hasGuild, !hasGuild);
        var first = Store.isTmam ? GuildType.WAR : Store.isFriendToGuild ? GuildType.RELATION : GuildType.INFO;
        (Store.isFriendToGuild, Store.isInGuildWarPanel) = (false, false);
        if (!hasGuild)
        {
            Store.GuildApplyList.Restart();
            return;
        }
        if (first != GuildType.INFO) GuildScreens.Raise(GuildEvents.CS_Requset_GuildData, 0);
        Choose(first);
        GuildScreens.Raise(GuildEvents.CS_TeamInfo);
    }

    private void Choose(GuildType tab)
    {
        if (tab == GuildType.WAR && Store.isInGuildWarPanel) return;
        ShowTab(tab);
        switch (tab)
        {
            case GuildType.INFO:
                GuildScreens.Raise(GuildEvents.CS_Requset_GuildData, 0);
                Store.ApplyList.Restart();
                break;
            case GuildType.MEMBER: Store.GuildMemberInfoList.Restart(); break;
            case GuildType.DYNAMIC: Store.GuildDynamicInfoList.Restart(); break;
            case GuildType.DEVELOP: GuildScreens.Raise(GuildEvents.CS_Request_OpenSacrifice); break;
            case GuildType.RELATION:
                (Store.isMyFirstPostionId, Store.isAllorOn) = (true, true);
                GuildScreens.Raise(GuildEvents.CS_Request_Relation, 0);
                break;
            case GuildType.WAR:
                GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_BaseInfo);
                GuildScreens.Raise(GuildEvents.CS_Request_GuildWar_CurRank);
                break;
        }
    }

    private void ShowTab(GuildType tab)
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
            { isOpen: true } guild => CommonFunction.IntChooseTime(guild.CoolDown1),
            var guild when Content.English => $"{this.GetText(OpensInText)}\n{CommonFunction.IntChooseTime(guild.CoolDown0)}",
            var guild => $"{CommonFunction.IntChooseTime(guild.CoolDown0)}\n{this.GetText(OpensInText)}",
        };
    }
}
