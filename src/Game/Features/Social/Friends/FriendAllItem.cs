namespace Lantern.Game.Features.Social;

/// <summary>A player in the friends window, with the buttons that fit its list.</summary>
public class FriendAllItem : UIBasePanel
{
    public const string Template = "FriendAllItem@01";

    private const int NoGuildText = 1033, ChoosePostText = 610205, GuildView = 29;

    [Bound] public Picture m_head = null!, m_Isonline = null!, m_vip = null!;
    [Bound] public Label m_name = null!, m_lv = null!, m_battle = null!;
    [Bound] public Button m_PK = null!, apply = null!;
    [Bound] public Node m_give = null!, m_given = null!, m_collect = null!, m_collected = null!;

    /// <summary>The buttons of each list, in the order of <see cref="FriendType"/>.</summary>
    [Bound] public List<Node> m_toggle = [];

    public FriendAllInfo m_info = new();

    private FriendType _list;

    public void SetInit(FriendAllInfo info, FriendType list)
    {
        (m_info, _list) = (info, list);
        SetUI();
        foreach (var (index, buttons) in m_toggle.Index()) buttons.Shown = index == (int)list;

        m_PK.Enabled = info.IsOnlist;
        m_given.Shown = info.offer == FriendModuleVo.Instance.FriendTime;
        m_give.Shown = !m_given.Shown;
        apply.Enabled = !RoleChecks.IsMyId(info.roleSID) && !FriendModuleVo.Instance.CheckIsFriend(info.roleSID);
        (m_collect.Shown, m_collected.Shown) = (info.receive == "1", info.receive is not ("0" or "1"));
    }

    /// <summary>Shows who it is.</summary>
    private void SetUI()
    {
        var info = m_info;
        (m_head.Name, m_Isonline.Name) = (Contenders.Portrait(info.picture), info.IsOnlist ? "online" : "offline");
        WidgetTools.SetSpriteSetGray(!info.IsOnlist, m_head);
        Contenders.ShowName(m_name, info.name, info.roleSID);
        (m_lv.Text, m_battle.Text) = (Contenders.Level(info.lvl), CommonFunction.ChangeNumber(info.Battle));
        (m_vip.Node.Shown, m_vip.Name) = (info.vip > 0, $"Vip{info.vip}");
    }

    [Op] public void Btn_GetEnargy() => Ask(SocialEvents.CS_ReceivePhy);
    [Op] public void Btn_SetEnargy() => Ask(SocialEvents.CS_DonatePhy);
    [Op] public void Btn_PK() => Ask(SocialEvents.CS_InvitePK);
    [Op] public void Btn_Agree() => Ask(SocialEvents.CS_AgreeFriend);

    [Op]
    public void Btn_Disagree()
    {
        DispatchMethod.dispatchEvent(FriendPanel.FriendSID, m_info.roleSID);
        Ask(SocialEvents.CS_RefuseFriend);
    }

    [Op]
    public void Btn_ClickHead()
    {
        FriendModuleVo.Instance.Type = 1 + (int)_list;
        Ask(SocialEvents.CS_LookInfo);
    }

    /// <summary>Opens the player's guild, where the post to offer to the friend is chosen.</summary>
    [Op]
    public void Btn_Invitation()
    {
        if (!PersonalShowVo.Instance.Info.isHasGuild)
        {
            this.CreateTipsText(NoGuildText);
            return;
        }
        var friend = m_info;
        FamilyModule.Recruit(() =>
        {
            FamilyVo.Instance.isFriendToGuild = true;
            DispatchMethod.dispatchEvent(SocialEvents.FRIEND_MODEL_REMOVE);
            ModulesManager.Instance.CommonOpenView(GuildView);
            FamilyVo.Instance.Guest = friend;
            Tips.CreateTipsText(this.GetText(ChoosePostText, 0, Contenders.Name(friend.name)));
        });
    }

    [Op] public void Btn_Apply() => FriendModule.Apply(m_info.roleSID);

    [Op]
    public void Btn_Chat()
    {
        DispatchMethod.dispatchEvent(SocialEvents.FRIEND_MODEL_REMOVE);
        ChatSystemVo.Instance.FriendInfoConvertChatInfo(m_info);
        DispatchMethod.dispatchEvent(SocialEvents.ChatSystem_MODEL_ADD, ChatType.PrivateChat);
    }

    private void Ask(string request) => DispatchMethod.dispatchEvent(request, m_info.roleSID);
}
