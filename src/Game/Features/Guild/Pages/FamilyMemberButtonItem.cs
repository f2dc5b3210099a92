namespace Lantern.Game.Features.Guild;

/// <summary>What can be done with a member, and from <see cref="PlayerInfo"/> on with a post.</summary>
public enum GuildMemberType
{
    FRIEND, CHAT, KICKOUT, SUBORDINATE = 4, Jump, PlayerInfo, Subordinate, KICKOUT2, Recruit = 10, Jump2, HandOver,

    /// <summary>The player may not do it.</summary>
    Unable = 999,
}

/// <summary>One line of the menu of a member or a post.</summary>
public class FamilyMemberButtonItem : UIBasePanel
{
    public const string Template = "FamilyMemberButtonItem@01";

    private const int ChatTexts = 250003, BlockedPart = 5, HandOverText = 610204;

    private static readonly Dictionary<GuildMemberType, int> LanguageIndex = new()
    {
        [GuildMemberType.FRIEND] = 9049, [GuildMemberType.CHAT] = 9970, [GuildMemberType.KICKOUT] = 9971,
        [GuildMemberType.SUBORDINATE] = 610080, [GuildMemberType.Jump] = 9974, [GuildMemberType.PlayerInfo] = 9066,
        [GuildMemberType.Subordinate] = 9067, [GuildMemberType.KICKOUT2] = 9068, [GuildMemberType.Recruit] = 9996,
        [GuildMemberType.Jump2] = 9974, [GuildMemberType.HandOver] = 610203,
    };

    [Bound] public Label m_Title = null!;

    private GuildMemberInfo m_GuildMemberInfo = new();
    private GuildRelation m_GuildRelation = new();
    private GuildMemberType m_type;

    public void SetInit(GuildMemberInfo member, GuildMemberType type, bool isAllowed)
    {
        m_GuildMemberInfo = member;
        Show(type, isAllowed);
    }

    public void SetInit2(GuildRelation post, GuildMemberType type, bool isAllowed)
    {
        m_GuildRelation = post;
        Show(type, isAllowed);
    }

    [Op]
    public void OnClick()
    {
        if (m_type == GuildMemberType.Unable || Node.Above<UIBaseView>() is not { IsClosing: false } menu) return;
        menu.OnClose();
        switch (m_type)
        {
            case GuildMemberType.FRIEND: FriendModule.Apply(m_GuildMemberInfo.Id); break;
            case GuildMemberType.CHAT: Whisper(); break;
            case GuildMemberType.KICKOUT:
                GuildScreens.Raise(GuildEvents.FamilyGuildOpenView, GuildType.RELATION);
                GuildScreens.Raise(GuildEvents.CS_Request_Relation, m_GuildMemberInfo.positionID);
                GuildScreens.Open<FamilyKickOutPage>(m_GuildMemberInfo.As<GuildRelation>());
                break;
            case GuildMemberType.HandOver:
                var heir = m_GuildMemberInfo;
                Tips.CreateTipsBox(() => GuildScreens.Raise(GuildEvents.CS_Request_Transfer, new[] { heir.Id }),
                    this.GetText(HandOverText, 0, heir.Name));
                break;
            case GuildMemberType.SUBORDINATE: GuildScreens.Open<FamilySubordinatePage>(m_GuildMemberInfo); break;
            case GuildMemberType.Jump: FamilyBuyPanel.ShowMoves(m_GuildMemberInfo.Id); break;
            case GuildMemberType.PlayerInfo: GuildScreens.Raise(GuildEvents.CS_Request_GuildMemberMessage, m_GuildRelation.id); break;
            case GuildMemberType.Subordinate: GuildScreens.Raise(GuildEvents.CS_Request_Relation, m_GuildRelation.positionID); break;
            case GuildMemberType.KICKOUT2: GuildScreens.Open<FamilyKickOutPage>(m_GuildRelation); break;
            case GuildMemberType.Recruit: GuildScreens.Open<FamilyCustomers>(); break;
            case GuildMemberType.Jump2: GuildScreens.Open<FamilyJumpPage>(); break;
        }
    }

    private void Show(GuildMemberType type, bool isAllowed)
    {
        m_type = isAllowed ? type : GuildMemberType.Unable;
        (m_Title.Text, Node.Need<Button>().Enabled) = (this.GetText(LanguageIndex[type]), isAllowed);
    }

    private void Whisper()
    {
        if (FriendModuleVo.Instance.blacklist.ContainsKey(m_GuildMemberInfo.Id))
        {
            this.CreateTipsText(ChatTexts, BlockedPart);
            return;
        }
        ModulesManager.Instance.ClosePanel(GuildEvents.Family_MODEL_REMOVE);
        ChatSystemVo.Instance.ChatInfoByMemberInfo(m_GuildMemberInfo);
        GuildScreens.Raise(SocialEvents.ChatSystem_MODEL_ADD, ChatType.PrivateChat);
    }
}
