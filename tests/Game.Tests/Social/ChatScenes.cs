namespace Lantern.Game.Tests;

/// <summary>A talk in the guild, whose members hold different posts.</summary>
public class GuildChatScene : TestScene
{
    protected virtual ChatType Channel => ChatType.Guild;

    private static readonly string[] Words =
        ["Who has my drum?", "It is in the soup, where you left it.", "在汤里？",
            "Every drum is in some soup, if one waits long enough. Mine was in two."];

    protected override void Open()
    {
        for (var line = 0; line < 8; line++)
        {
            var speaker = line % 5 + 1;
            ChatSystemVo.Instance.SaveChatData(new ChatInfo
            {
                type = Channel, Id = $"{speaker}", SId = "7", SName = "Miara", SHeadID = "2", RoleName = $"Owl {speaker}",
                HeadID = $"{speaker}",
                Text = Words[line % Words.Length], TimeSort = line, Time = "12-28 10:30", post = speaker,
            });
        }
        ChatSystemVo.Instance.SetChatType(Channel);
        Show(UIConfig.ChatSystemView);
        Play(0.5f);
    }
}

public class PrivateChatScene : GuildChatScene
{
    protected override ChatType Channel => ChatType.PrivateChat;

    protected override void Open()
    {
        base.Open();
        DispatchMethod.dispatchEvent(SocialEvents.CreateHead);      // the list of partners has come
    }

    [Fact]
    public void AfterADeletionTheListBeginsWithTheNextPartner()
    {
        for (var id = 10; id < 30; id++) ChatSystemVo.Instance.HeadDic[$"{id}"] = new($"{id}", $"Owl {id}", "1");
        DispatchMethod.dispatchEvent(SocialEvents.CreateHead);
        var list = Stage.Root.Below<PrivateChat>()[0].m_Table_Lift.Node.Above<Scroller>()!;
        var top = list.Node.Position;
        list.MoveBy(new Vector2(0, 900));
        Tap("m_delete");
        Assert.Equal(top, list.Node.Position);
    }
}

/// <summary>The small chat of the city, pulled up.</summary>
public class SmallChatScene : TestScene
{
    [Fact]
    public void OlderLinesAreScrolledIntoSight()
    {
        Assert.False(IsInSight(0));
        for (var pull = 0; pull < 5; pull++) Stage.Drag(Stage.Root.Below<ChatItem3>()[0].Node.Above<Panel>()!.Node, new Vector2(0, -140));
        Play(1);
        Assert.True(IsInSight(0));
        Tap("btnPull");
        Play(0.3f);
        Assert.True(IsInSight(29));

        static bool IsInSight(int line)
        {
            var (panel, row) =
                (Find("smallChatShowPanel").Need<Panel>(),
                    Engine.Stage.Current.Root.Below<ChatItem3>().FirstOrDefault(item => item.m_chatinfo.TimeSort == line));
            return row != null && panel.Clip is { } clip && row.Node.Position.Y - panel.ClipOffset.Y is var top && top <= clip.Y
                + clip.Height / 2 + 4 && top > clip.Y - clip.Height / 2;
        }
    }

    [Fact]
    public void ATapOnALineOpensTheChat()
    {
        var opened = 0;
        DispatchMethod.registerEvent(SocialEvents.ChatSystem_MODEL_ADD, _ => opened++);
        Tap(Engine.Stage.Current.Root.Below<ChatItem3>().Single(item => item.m_chatinfo.TimeSort == 29).Node);
        Assert.Equal(1, opened);
    }

    [Fact]
    public void AWhisperComesFirstUntilItIsRead()
    {
        ChatSystemVo.Instance.ClearChatDatar();
        ChatSystemVo.Instance.SaveChatData(
            new ChatInfo { type = ChatType.PrivateChat, Id = "7", SId = "7", SName = "Miara", RoleName = "Miara", Text = "Psst!" });
        Play(0.1f);
        Assert.True(Visible("smallChatBg") && Visible("unread"));
        Assert.Contains("Psst!", Assert.Single(Engine.Stage.Current.Root.Below<ChatItem3>()).m_des.Text);
        ChatSystemVo.Instance.SetObjectId("7");
        Play(0.1f);
        Assert.False(Visible("smallChatBg"));
    }

    [Fact]
    public void WhatTheHouseSaysFollowsTheLanguage()
    {
        var gong = new ChatInfo { type = ChatType.World, Id = "4", RoleName = "Owl", Text = "锣响了！|The gong!", TimeSort = 99 };
        ChatSystemVo.Instance.SetChat(gong, ChatType.World);
        DispatchMethod.dispatchEvent(SocialEvents.Chat_World);
        Assert.Contains("锣响了！", Line());
        Content.English = true;
        Play(0.1f);
        Assert.Contains("The gong!", Line());

        string Line() => Engine.Stage.Current.Root.Below<ChatItem3>().Single(item => item.m_chatinfo == gong).m_des.Text;
    }

    protected override void Open()
    {
        for (var line = 0; line < 30; line++)
            ChatSystemVo.Instance.SetChat(
                new ChatInfo { type = ChatType.World, Id = "3", RoleName = "Owl", Text = $"Line {line} of many", TimeSort = line },
                ChatType.World);
        Show("ChatSystemView@02");
        Play(1.5f);
        Assert.False(Visible("smallChatBg"));       // stays shut at first, so that further taps meant for the pages before do not open it
        Play(1);
        Tap("btnPull");
        Play(0.2f);
    }
}
