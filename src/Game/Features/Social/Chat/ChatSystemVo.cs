namespace Lantern.Game.Features.Social;

/// <summary>Somebody with whom the player talks in private.</summary>
public sealed record PrivateChatList(string Sid, string Name, string HeadID)
{
    public bool IsOnline { get; set; } = true;
}

/// <summary>One private history: as it is stored, and its lines with the newest first.</summary>
public sealed class SaveContent
{
    public readonly List<ChatInfo> list = [];
    public string str = "";
}

// The lines of every channel since the login, newest first, and the private partners, whose histories stay on the device.
public partial class ChatSystemVo
{
    public const int Nobody = -1;

    private const string SendCountdown = "SendCountdown";
    private const int WorldPause = 60, LinesRecalled = 50;

    /// <summary>The channel of the next line sent.</summary>
    public static ChatType m_chatType;

    public readonly List<ChatInfo> WorldList = [], FamilyList = [], SystemList = [], RoomList = [];
    public readonly OrderedDictionary<string, PrivateChatList> HeadDic = [];
    public readonly Dictionary<string, SaveContent> m_saveContentDic = [];

    /// <summary>The partners with unread lines.</summary>
    public readonly HashSet<string> reddot = [];

    /// <summary>Seconds until the next world line may go.</summary>
    public int m_timer;

    /// <summary>The partner being written to.</summary>
    public int ObjectId = Nobody;

    /// <summary>The partner to begin with when the private tab opens next.</summary>
    public ChatInfo DefaultChat = new();

    /// <summary>What stands on the button that sends a world line.</summary>
    public string TimeCountdowm() => m_timer > 0 ? $"{m_timer}" : DisplayLanguage.Pick("发送", "Send");

    /// <summary>The lines of a channel, the newest first.</summary>
    public List<ChatInfo> GetChat(ChatType type) => type switch
    {
        ChatType.Guild => FamilyList, ChatType.System => SystemList, ChatType.Room => RoomList, _ => WorldList,
    };

    private static string OwnId => $"{RoleManager.Instance.GetMyId32()}";

    public override void Revert()
    {
        StopCountdowm();
        base.Revert();
    }

    /// <summary>A line of the world was heard since the login.</summary>
    public bool IsReadSmallChat => WorldList.Count > 0;

    /// <summary>The last words of each partner with unread lines, the newest first.</summary>
    public IEnumerable<ChatInfo> Whispers =>
        reddot.Select(partner => CreateDialogs(partner).list[0]).OrderByDescending(line => line.TimeSort);

    public void ClearChatDatar()
    {
        foreach (var lines in new[] { WorldList, FamilyList, SystemList, RoomList }) lines.Clear();
    }

    public void SaveChatData(ChatInfo info)
    {
        switch (info.type)
        {
            case ChatType.World when !FriendModuleVo.Instance.blacklist.ContainsKey(info.id):
                SetChat(info, ChatType.World);
                DispatchMethod.dispatchEvent(SocialEvents.Chat_World);
                if (info.Id == OwnId) ResetTimer();
                break;
            case ChatType.Guild:
                SetChat(info, ChatType.Guild);
                DispatchMethod.dispatchEvent(SocialEvents.Chat_Family);
                break;
            case ChatType.PrivateChat:
                SetPrivataChat(info);
                break;
            case ChatType.System:
                SetChat(info, ChatType.System);
                break;
            case ChatType.Room:
                SetChat(info, ChatType.Room);
                DispatchMethod.dispatchEvent(GuildEvents.FamilyWatWaitingCreateRoomChat);
                break;
        }
    }

    /// <summary>Puts a line where its time belongs.</summary>
    public void SetChat(ChatInfo info, ChatType type)
    {
        var lines = GetChat(type);
        lines.Insert(lines.Count(line => line.TimeSort > info.TimeSort), info);
    }

    /// <summary>Chooses the channel of the next line. No private partner is chosen yet.</summary>
    public void SetChatType(ChatType type) => (m_chatType, ObjectId) = (type, Nobody);

    /// <summary>Makes a friend the partner to begin with.</summary>
    public void FriendInfoConvertChatInfo(FriendAllInfo friend) => DefaultChat = new ChatInfo
    {
        Id = $"{friend.roleSID}", RoleName = friend.name, HeadID = $"{friend.picture}", OnLine = friend.IsOnlist ? "true" : "false",
    };

    /// <summary>Makes a member of the guild the partner to begin with.</summary>
    public void ChatInfoByMemberInfo(GuildMemberInfo member) =>
        DefaultChat = new ChatInfo { Id = $"{member.Id}", RoleName = member.Name,
            HeadID = $"{member.Icon}", OnLine = member.State ? "true" : "false" };

    /// <summary>The history with a partner, read from the device when it is first needed.</summary>
    public SaveContent CreateDialogs(string partner)
    {
        if (m_saveContentDic.TryGetValue(KeyOf(partner), out var known)) return known;
        var history = new SaveContent { str = Uri.UnescapeDataString(LocalDateManager.GetString(KeyOf(partner))) };
        history.list.AddRange(history.str.Split(FieldSeparator).Skip(1).Chunk(2).Where(pair => pair.Length == 2).Take(LinesRecalled)
            .Select(pair => new ChatInfo { Id = pair[0], Text = pair[1].Replace(BetweenLanguages, FieldSeparator),
                type = ChatType.PrivateChat }));
        return m_saveContentDic[KeyOf(partner)] = history;
    }

    public void UpdataPrivateChatList(string partners)
    {
        // The server lists only the latest partners, and nobody without a line. The chosen one stays all the same, or the words being typed
        // would go to the first on the list. So does whoever has unread lines, or those could never be read.
        var kept = HeadDic.Values.Where(head => head.Sid == $"{ObjectId}" || reddot.Contains(head.Sid)).ToList();
        HeadDic.Clear();
        if (DefaultChat is { Id: not "" } first)
            HeadDic[first.Id] = new(first.Id, first.RoleName, first.HeadID) { IsOnline = first.OnLine == "true" };
        DefaultChat.Id = "";
        foreach (var fields in ChatInfo.Fields(partners).Chunk(4).Where(fields => fields.Length == 4 && fields[1] != OwnId))
            HeadDic[fields[1]] = new(fields[1], fields[2], fields[3]) { IsOnline = fields[0] == "true" };
        foreach (var head in kept) HeadDic.TryAdd(head.Sid, head);
        DispatchMethod.dispatchEvent(SocialEvents.CreateHead);
    }

    /// <summary>Makes the person of a card the current partner.</summary>
    public void SetChatObject(ChatInfo info) => SetObjectId(info.Id);

    /// <summary>Makes somebody the current partner, whose lines then count as read.</summary>
    public void SetObjectId(string partner)
    {
        ObjectId = ColumnText.IntOrZero(partner);
        if (reddot.Remove(partner)) TellUnread();
    }

    public void ResetTimer()
    {
        StopCountdowm();
        m_timer = WorldPause;
        DispatchMethod.dispatchEvent(SocialEvents.ChatSystemPanelSetSendLabel);
        LoopListener.getInstance.addTimeLoopListener(SendCountdown, 1, CountDown, WorldPause, timFun: static () => Now.Real);
    }

    public void StopCountdowm()
    {
        if (m_timer > 0) LoopListener.getInstance.removeTimeLoopListener(SendCountdown, removeDirect: true);
    }

    // The ids are separated, as otherwise roles 1 and 23 would share their history with roles 12 and 3.
    private static string KeyOf(string partner) => $"{OwnId}_{partner}";

    private static void TellUnread() => DispatchMethod.dispatchEvent(SocialEvents.ChatSystemPaneRedDot);

    private void SetPrivataChat(ChatInfo info)
    {
        var history = CreateDialogs(info.SId);
        history.list.Insert(0, info);
        history.str = string.Concat(history.list.Take(LinesRecalled)
            .Select(line => FieldSeparator + line.Id + FieldSeparator + line.Said.Replace(FieldSeparator, BetweenLanguages)));
        LocalDateManager.SetString(KeyOf(info.SId), Uri.EscapeDataString(history.str));
        CreateHend(info);
        if (info.SId == $"{ObjectId}") DispatchMethod.dispatchEvent(SocialEvents.Chat_PrivateChat, info);
        else
        {
            reddot.Add(info.SId);
            TellUnread();
        }
    }

    /// <summary>Adds the other person of a line to the partners, and marks him as online.</summary>
    private void CreateHend(ChatInfo info)
    {
        if (HeadDic.TryAdd(info.SId, new(info.SId, info.SName, info.SHeadID)))
            DispatchMethod.dispatchEvent(SocialEvents.PrivateChatAddHead, info.SId);
        HeadDic[info.SId].IsOnline = true;
    }

    private void CountDown(object? _)
    {
        m_timer--;
        DispatchMethod.dispatchEvent(SocialEvents.ChatSystemPanelSetSendLabel);
    }
}
