namespace Lantern.Game.Features.Social;

/// <summary>The chat's private tab: the partners at the left, and what was said with the chosen one.</summary>
public class PrivateChat : UIBasePanel
{
    [Bound] public Grid m_Table_Lift = null!;
    [Bound] public Node m_delete = null!, nobody = null!;
    [Bound] public ChatLines talk = null!;

    private static ChatSystemVo Store => ChatSystemVo.Instance;
    private static PrivateChatList? Partner => Store.HeadDic.GetValueOrDefault($"{Store.ObjectId}");

    [Op]
    public void OnDelete()
    {
        if (Partner is not { } partner) return;
        DispatchMethod.dispatchEvent(SocialEvents.CS_DelPrivateMem, Store.ObjectId);
        Store.HeadDic.Remove(partner.Sid);
        Store.ObjectId = ChatSystemVo.Nobody;
        ChooseFirst(null);
        m_Table_Lift.Node.Above<Scroller>()!.ToStart();
    }

    protected override void RegistEvent()
    {
        Listen(SocialEvents.CreateHead, ChooseFirst);
        Listen(SocialEvents.PrivateChatAddHead, ChooseFirst);
        string[] changes = [SocialEvents.Chat_ChangeChat, SocialEvents.Chat_PrivateChat, SocialEvents.ChatSystemPaneRedDot];
        foreach (var change in changes) Listen(change, Draw);
        Listen(SocialEvents.PrivateChatOnOffline, OnOffline);
    }

    protected override void OnInit() => Draw(null);

    /// <summary>The partner has come or gone.</summary>
    private void OnOffline(object? online)
    {
        Partner?.IsOnline = online is true;
        Draw(null);
    }

    /// <summary>Chooses the first partner, but not before the server's list has come: the lines of a chosen one count as read.</summary>
    private void ChooseFirst(object? _)
    {
        var isAwaited = Store.DefaultChat.Id != "";     // the talk was opened with somebody, whom the list will bring
        if (Node.Shown && !isAwaited && Partner == null && Store.HeadDic.Count > 0) Store.SetObjectId(Store.HeadDic.GetAt(0).Key);
        Draw(null);
    }

    private void Draw(object? _)
    {
        if (!Node.Shown) return;
        Contenders.Fill<ChatPrivate, PrivateChatList>(m_Table_Lift, "ChatPrivate@01", Store.HeadDic.Values,
            (item, head) => item.Init(head));
        (m_delete.Shown, talk.Node.Shown, nobody.Shown) = (Partner != null, Partner != null, Store.HeadDic.Count == 0);
        if (Partner is not { } partner) return;
        var (history, own) = (Store.CreateDialogs(partner.Sid).list, PersonalShowVo.Instance.Info);
        // Lines read from the device have only the speaker's id.
        foreach (var line in history.Where(line => line.RoleName == ""))
            (line.RoleName, line.HeadID) = RoleChecks.IsMyId(line.id) ? (own.Name, own.HeadId) : (partner.Name, partner.HeadID);
        talk.Show(history);
    }
}

/// <summary>One partner of the private tab.</summary>
public class ChatPrivate : Component
{
    [Bound] public Picture row = null!, Head = null!;
    [Bound] public Node m_online = null!, m_offline = null!;
    [Bound] public Label Name = null!;
    [Bound] public Node RedDot = null!;

    private PrivateChatList mPrivateChatList = null!;

    public void Init(PrivateChatList head)
    {
        var store = ChatSystemVo.Instance;
        mPrivateChatList = head;
        (Head.Name, Name.Text) = (Contenders.Portrait(ColumnText.IntOrZero(head.HeadID)), Contenders.Name(head.Name));
        row.Name = head.Sid == $"{store.ObjectId}" ? "row_selected" : "row";
        SetOnline(head.IsOnline);
        RedDot.Shown = store.reddot.Contains(head.Sid);
    }

    public void SetOnline(bool flag) => (m_online.Shown, m_offline.Shown) = (flag, !flag);

    [Op]
    public void OnClickHead()
    {
        ChatSystemVo.Instance.SetObjectId(mPrivateChatList.Sid);
        DispatchMethod.dispatchEvent(SocialEvents.Chat_ChangeChat, mPrivateChatList.Sid);
    }
}
