namespace Lantern.Game.Features.Guild;

/// <summary>The chat beside the war, with tabs for the guild, the world and the player's team. Without tabs it is the team's.</summary>
public class FamilyWatChat : UIBasePanel
{
    private const int NoTeamText = 610146, NoGuildText = 610085;
    private const float DoubledWithin = 1;

    private static readonly ChatType[] Channels = [ChatType.Guild, ChatType.World, ChatType.Room];

    [Bound] public List<Toggle> m_toggle = [];
    [Bound] public TextInput m_input = null!;
    [Bound] public ChatLines m_ChatTabel = null!;

    // The channel chosen here. The chat window has its own, which may change meanwhile.
    private ChatType _channel;
    private string _sent = "";
    private float _sentAt;

    private static ChatSystemVo Store => ChatSystemVo.Instance;

    [Op]
    public void OnToggle(int place)
    {
        if (Channels[place] == ChatType.Room && !FamilyVo.Instance.isTmam)
        {
            this.CreateTipsText(NoTeamText);
            place = Math.Max(Array.IndexOf(Channels, _channel), 0);
        }
        _channel = Channels[place];
        m_toggle.ElementAtOrDefault(place)?.Set(true, tell: false);
        ShowLines(null);
    }

    [Op]
    public void OnClickSend()
    {
        var text = m_input.Text.Trim();
        Pointer.Selected = m_input.Node;
        if (this.IsMax(text) || this.IsNull(text) || this.IsSensitive(text)) return;
        if (_channel == ChatType.Room && !FamilyVo.Instance.isTmam) this.CreateTipsText(NoTeamText);
        else if (_channel == ChatType.Guild && !PersonalShowVo.Instance.Info.isHasGuild) this.CreateTipsText(NoGuildText);
        else if (_channel != ChatType.World || !this.IsCoolDowm())
        {
            // If Return is pressed twice before the line has come back, it is still said once.
            if (_sent == m_input.Text && Now.Real < _sentAt + DoubledWithin) return;
            (_sent, _sentAt) = (m_input.Text, Now.Real);
            Store.SetChatType(_channel);
            GuildScreens.Raise(SocialEvents.CS_SendChatMsg, text);
        }
    }

    protected override void RegistEvent()
    {
        foreach (var news in new[] { SocialEvents.Chat_World, SocialEvents.Chat_Family, GuildEvents.FamilyWatWaitingCreateRoomChat })
            Listen(news, ShowLines);
        Listen(SocialEvents.ChatSystemPaneClearInput, _ => m_input.Forget(ref _sent));
        Listen(GuildEvents.FamilyWatWaitingClearRoomChat, OnClearRoomChat);
    }

    protected override void OnInit() => OnToggle(FamilyVo.Instance.isTmam ? Array.IndexOf(Channels, ChatType.Room) : 0);

    private void OnClearRoomChat(object? _)
    {
        Store.RoomList.Clear();
        if (_channel == ChatType.Room) OnToggle(0);
    }

    private void ShowLines(object? _) => m_ChatTabel.Show(Store.GetChat(_channel));
}

/// <summary>A line of the war's chat: post, name, words and the time of day.</summary>
public class FamilyChatItem : ChatRow
{
    // Post, name, words and time.
    private const string FuildDemo = "{0} {1}: {2} {3}", WorldDemo = "{1}: {2} {3}";
    private const int ClockLength = 5;

    [Bound] public Label m_des = null!;

    public override float Height => m_des.TextHeight;

    public override void Init(ChatInfo info, float width)
    {
        var name = Contenders.Name(info.RoleName).In(RoleChecks.IsMyId(info.Id) ? colour.myselfName : colour.othersName);
        var time = info.Time.Length > ClockLength ? info.Time[^ClockLength..] : info.Time;

        // What players type must not work as markup.
        (m_des.Wrap, m_des.Text) = (width, string.Format(info.type == ChatType.World || info.FacPos == "" ? WorldDemo : FuildDemo,
            colour.Colour_select($"{info.post}", info.FacPos), name, info.Text.Replace('[', '［'), time.In(colour.green)));
    }
}
