namespace Lantern.Game.Features.Social;

/// <summary>Another player's card: name, army, and buttons such as those to chat or to become friends.</summary>
public class ChatItem2 : UIBaseView
{
    public const string Template = "ChatItem2@01";

    private const int ChatTexts = 250003, GuildTexts = 250004, NoGuildText = 610084, InviteText = 610089, AddText = 9049;
    private const int UnrankedText = 250007, LastListed = 50, GuildView = 29, LongestName = 12;

    /// <summary>The buttons, by <see cref="FriendModuleVo.Type"/>.</summary>
    [Bound] public List<Node> ToggleButton = [];

    [Bound] public List<Label> blockText = [];

    [Bound] public Picture HeadID = null!, m_Vip = null!;
    [Bound] public Label Name = null!, Lv = null!, Battle = null!, Rank = null!, FacName = null!;

    /// <summary>The texts of the button that adds a friend; for somebody who is one already, it invites to the guild.</summary>
    [Bound] public Label m_Family_Guild = null!, m_Family_Guild2 = null!;

    [Bound] public Picture m_toGuild = null!;
    [Bound] public Grid m_grid = null!;

    public ChatInfo m_info = new();

    private static FriendModuleVo Friends => FriendModuleVo.Instance;

    private bool IsMe => RoleChecks.IsMyId(m_info.id);
    private bool IsFriend => Friends.CheckIsFriend(m_info.id);
    private bool IsBlocked => Friends.blacklist.ContainsKey(m_info.id);

    /// <summary>Shows the card of the player who was looked up.</summary>
    public static void Open(Reply reply) => Open(reply.Text(1), reply.Text(2), Friends.Type);

    /// <summary>Shows the card and the line-up of a reply, with the buttons for the screen that asked.</summary>
    public static void Open(string record, string lineUp, int buttons)
    {
        if (CommonFunction.GetGetUnserializeFormDicPack(record) is not { Count: > 0 } table) return;
        var info = new ChatInfo();
        info.Resolve(table);
        info.AddTroop(lineUp);
        Friends.Type = buttons;
        UIManager.Instance.OpenPanel(Template)?.Get<ChatItem2>()?.SetData(info);
    }

    public void SetData(ChatInfo info)
    {
        m_info = info;
        HeadID.Name = Contenders.Portrait(ColumnText.IntOrZero(info.HeadID));
        Contenders.ShowName(Name, info.RoleName, info.Id);
        if (Name.Text.Length > LongestName) Name.Text = Name.Text[..LongestName] + "…";
        (Lv.Text, Battle.Text) = (Contenders.Level(info.Lv), CommonFunction.ChangeNumber(ColumnText.IntOrZero(info.Battle)));
        Rank.Text = ColumnText.IntOrZero(info.Rank) is > 0 and <= LastListed and var rank ? $"{rank}" : this.GetText(UnrankedText);
        (m_Vip.Name, m_Vip.Node.Shown) = ("Vip" + info.Vip, ColumnText.IntOrZero(info.Vip) > 0);
        FacName.Text = HasGuild(info) ? info.FacName : this.GetText(NoGuildText);
        Contenders.Fill<ChatHeroItem, Troop>(m_grid, ChatHeroItem.Card, info.TroopList, (item, troop) => item.Init(troop.Unit));
        ShowRelation(null);
    }

    [Op]
    public void Btn_AddFriend()
    {
        if (IsFriend) Btn_Guild();
        else if (IsMe) this.CreateTipsText(GuildTexts, 1);
        else FriendModule.Apply(m_info.id);
    }

    [Op]
    public void Btn_Guild()
    {
        if (!PersonalShowVo.Instance.Info.isHasGuild)
        {
            this.CreateTipsText(GuildTexts);
        }
        else if (HasGuild(m_info))
        {
            this.CreateTipsText(GuildTexts, 2);
        }
        else
        {
            FamilyModule.Recruit(() =>
            {
                GuildScreens.Raise(GuildEvents.CS_Request_Invite, new[] { m_info.id });
                FamilyVo.Instance.isFriendToGuild = true;
                CloseView();
                ModulesManager.Instance.CommonOpenView(GuildView);
            });
        }
    }

    [Op]
    public void Btn_DelFriend() => Tips.CreateTipsBox(() => DispatchMethod.dispatchEvent(SocialEvents.CS_DelFriend, m_info.id),
        this.GetText(FriendModule.ListTexts, 5, Name.Text));

    [Op] public void Btn_Agree() => DispatchMethod.dispatchEvent(SocialEvents.CS_AgreeFriend, m_info.id);
    
    [Op]
    public void Btn_Refuse()
    {
        DispatchMethod.dispatchEvent(FriendPanel.FriendSID, m_info.id);
        DispatchMethod.dispatchEvent(SocialEvents.CS_RefuseFriend, m_info.id);
    }

    [Op]
    public void Btn_Black()
    {
        if (IsMe) this.CreateTipsText(ChatTexts, 3);
        else DispatchMethod.dispatchEvent(SocialEvents.CS_AddRemoveBlack, new object[] { m_info.id, IsBlocked ? 0 : 1, m_info.RoleName });
    }

    [Op]
    public void Btn_Chat()
    {
        if (IsMe)
        {
            this.CreateTipsText(ChatTexts, 4);
        }
        else if (IsBlocked)
        {
            this.CreateTipsText(ChatTexts, 5);
        }
        else
        {
            CloseView();
            DispatchMethod.dispatchEvent(SocialEvents.FRIEND_MODEL_REMOVE);
            ChatSystemMoudle.Whisper(m_info.id, m_info.RoleName, ColumnText.IntOrZero(m_info.HeadID));
        }
    }

    [Op] public override void OnClose() => CloseView();

    protected override void OnAwake() => m_UIBaseType = UIBaseType.VipView;

    protected override void RegistEvent()
    {
        Listen(SocialEvents.ChatItem2WaitForDispose, player =>
        {
            if (player is not int id || id == m_info.id) CloseView();
        });
        foreach (var news in FriendPanel.Relations) Listen(news, ShowRelation);
    }

    /// <summary>Both players have a guild already, so there is nothing to invite to.</summary>
    private bool IsTaken => PersonalShowVo.Instance.Info.isHasGuild && HasGuild(m_info);

    private static bool HasGuild(ChatInfo info) => info.FacName is not ("" or "null");

    private void ShowRelation(object? _)
    {
        foreach (var (type, buttons) in ToggleButton.Index()) buttons.Shown = type == Friends.Type && !IsMe;
        m_Family_Guild.Text = m_Family_Guild2.Text = this.GetText(IsFriend ? InviteText : AddText);
        m_toGuild.Gray = IsTaken;
        foreach (var label in new[] { m_Family_Guild, m_Family_Guild2 }) label.Node.Parent!.Get<Picture>()!.Gray = IsFriend && IsTaken;
        foreach (var label in blockText) label.Text = this.GetText(FriendModule.BlacklistTexts, IsBlocked ? 3 : 2);
    }
}
