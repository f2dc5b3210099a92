using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>The chat from the city, by real taps over the real server.</summary>
public class ChatPlayTests : ArenaPlayThrough
{
    private const int Robot = 900003;

    public ChatPlayTests()
    {
        GrownRoleInTheWorld(12, wonThrough: 2004);
        OpenChat();
    }

    private static List<string> Lines =>
        [.. Find("ChatSystemView@01(Clone)").Below<ChatRow>()
            .Select(line => line.Node.Below<Label>().Single(label => label.Node.Name == "Text").Text)];

    [Fact]
    public void WhatALineCannotTakeIsSaid()
    {
        Type("Input", "well drummed 🥁");
        UntilToast("表情");
        Assert.Equal("well drummed ", Find("Input").Get<TextInput>()!.Text);
        Play(4);
        Type("Input", new string('a', 100));
        Assert.DoesNotContain(Toasts, toast => toast.Contains("100"));
        Stage.Type("b");
        UntilToast("最多 100 个字");
    }

    [Fact]
    public void AWorldLineComesBackAsTypedAndTheNextWaitsAMoment()
    {
        const string hello = "Hello, {all}! [b]\"Anybody\" there?";
        Say(hello);
        Assert.Equal([hello], Lines);
        Assert.Equal("", Find("Input").Get<TextInput>()!.Text);
        Say("Again");
        UntilToast("太快");
        Now.Scale = 3;                              // a faster fight does not shorten the wait
        Play(30);
        Assert.NotEqual("发送", TextOf("m_send"));
        Play(31);
        Assert.Equal("发送", TextOf("m_send"));
        Now.Scale = 1;

        Tap("tabGuild");
        Type("Input", "Anybody?");
        Tap("btnSend");
        UntilToast("还没有戏班");
        Assert.Empty(Lines);
        Assert.Single(Sent(SocialEvents.CS_SendChatMsg));
        Tap("tabWorld");
        Tap("btnSender");
        Until(() => Visible("ChatItem2@01(Clone)"));
        Assert.False(Visible("btnWhisper"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoTapsSendTwiceSendsOnceAndTypesOn()
    {
        Type("Input", "One");
        Tap("btnSend");
        Play(0.1f);
        Tap("btnSend");
        Settle();
        Play(0.1f);
        Stage.Type("Two");
        Assert.Equal("Two", Find("Input").Get<TextInput>()!.Text);
        Assert.Equal(["One"], Lines);
    }

    [Fact]
    public void LinesAreTypedOneAfterAnother()
    {
        Tap("Input");
        foreach (var line in new[] { "One", "Two", "Three" })
        {
            Stage.Type(line);
            Stage.Press("Return");
            Frame();
            Stage.Type("And ");
            Play(61);
        }
        Assert.Equal(["One", "And Two", "And Three"], Lines);
        Assert.Equal("And ", Find("Input").Get<TextInput>()!.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatIsBegunForOneGoesToNobodyElse()
    {
        ChatSystemMoudle.Whisper(Robot, "Ming", 2);
        Settle();
        Say("Hello, Ming!");
        Type("Input", "Only for you");
        Tap("tabWorld");
        Assert.Equal("", Find("Input").Get<TextInput>()!.Text);
        Say("Hello, all!");
        Assert.Equal(["Hello, all!"], Lines);
        Tap("tabPrivate");
        Settle();
        Assert.Equal("Only for you", Find("Input").Get<TextInput>()!.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatIsBegunIsStillThereWhenThePageOpensAgain()
    {
        Type("Input", "Half a th");
        CloseWindow(Find("ChatSystemView@01(Clone)"));
        Settle();
        TapChat();
        Assert.Equal("Half a th", Find("Input").Get<TextInput>()!.Text);
        Assert.Empty(Sent(SocialEvents.CS_SendChatMsg));
    }

    [Fact]
    public void WhatArrivesAfterThePageHasClosedIsNotThereToBeSentAgain()
    {
        Lateness = 0.6f;
        Type("Input", "One");
        Stage.Press("Return");
        Frame();
        CloseWindow(Find("ChatSystemView@01(Clone)"));
        Play(2);
        Lateness = 0;
        TapChat();
        Assert.Equal(["One"], Lines);
        Assert.Equal("", Find("Input").Get<TextInput>()!.Text);
    }

    [Fact]
    public void WhatIsBegunIsNotForTheNextPlayer()
    {
        Type("Input", "Half a th");
        DispatchMethod.dispatchEvent(LoginServModule.BrokenNetwork);
        PressStart();
        UntilInTheWorld();
        OpenChat();
        Assert.Equal("", Find("Input").Get<TextInput>()!.Text);
    }

    [Fact]
    public void OfALongEveningThePageOpensWithTheLastLines_AndKeepsThemAsMoreArrive()
    {
        CloseWindow(Find("ChatSystemView@01(Clone)"));
        Settle();
        for (var line = 1; line <= 150; line++) Hear(line);
        TapChat();
        Assert.Equal(Enumerable.Range(51, 100).Select(line => $"{line}"), Lines);
        Hear(151);
        Assert.Equal(("51", "151"), (Lines[0], Lines[^1]));

        static void Hear(int line) =>
            ChatSystemVo.Instance.SaveChatData(
                new ChatInfo { type = ChatType.World, Id = "3", RoleName = "Owl", Text = $"{line}", TimeSort = line });
    }

    [Fact]
    public void AWhisperWaitsUnreadAndItsHistoryOutlastsTheProgram()
    {
        OnServer(player => player.Session.Send("SC_SendChatMsgRet", 1, 3, "a, {b} 100%", 0, $"{{{Robot},Ming,2}}", $"{{{Robot},Ming,2}}"));
        Until(() => Visible("RedDot"));

        Reboot();
        ReturnToTheWorld();
        ChatSystemMoudle.Whisper(Robot, "Ming", 2);
        Settle();
        Play(0.5f);
        Assert.Equal(["a, {b} 100%"], Lines);
        Say("Hello!");
        Until(() => Lines.Count == 3);
        Assert.Contains("你好", Lines[^1]);
        Content.English = true;
        ChatSystemVo.Instance.m_saveContentDic.Clear();
        Assert.DoesNotContain("你好", ChatSystemVo.Instance.CreateDialogs($"{Robot}").list[0].Text);
        Tap("m_delete");
        Assert.True(Visible("nobody"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoWhispersToOneLeavesTheOthersUnread()
    {
        const int other = 900004;
        CloseWindow(Find("ChatSystemView@01(Clone)"));
        OnServer(player => player.Session.Send("SC_SendChatMsgRet", 1, 3, "Psst!", 0, $"{{{other},Cog,2}}", $"{{{other},Cog,2}}"));
        Until(() => ChatSystemVo.Instance.reddot.Count > 0);
        ChatSystemMoudle.Whisper(Robot, "Ming", 2);
        Settle();
        Play(0.5f);
        Assert.Equal(Robot, ChatSystemVo.Instance.ObjectId);
        Assert.Equal([$"{other}"], ChatSystemVo.Instance.reddot);
    }

    [Fact]
    public void WhoeverIsChosenBeforeTheListOfPartnersComesGetsTheLine()
    {
        foreach (var partner in new[] { Robot, Robot + 1 })
        {
            ChatSystemMoudle.Whisper(partner, "Ming", 2);
            Settle();
            Say("Hello!");
        }
        Tap("tabWorld");
        Lateness = 0.6f;
        Tap("tabPrivate");
        Play(0.1f);
        Tap(Stage.Root.Below<ChatPrivate>()[1].Node);
        Play(0.1f);
        Tap("Input");
        Stage.Type("Only for ");
        Play(1);
        Stage.Type("you");
        Assert.Equal((Robot, "Only for you"), (ChatSystemVo.Instance.ObjectId, Find("Input").Get<TextInput>()!.Text));
    }

    [Fact]
    public void WhoeverWritesBeforeTheListOfPartnersComesDoesNotGetTheLine()
    {
        const int other = 900004;
        OnServer(player => player.State<ChatState>().Partners.Add(other));
        Lateness = 1;
        ChatSystemMoudle.Whisper(Robot, "Ming", 2);
        Play(0.3f);
        Lateness = 0;
        OnServer(player => player.Session.Send("SC_SendChatMsgRet", 1, 3, "Psst!", 0, $"{{{other},Cog,2}}", $"{{{other},Cog,2}}"));
        Assert.Equal(Robot, ChatSystemVo.Instance.ObjectId);
    }

    [Fact]
    public void WhoeverIsChosenStaysChosenWhenTheTabIsOpenedTwice()
    {
        OnServer(player => player.State<ChatState>().Partners.Add(Robot + 1));
        Lateness = 0.6f;
        ChatSystemMoudle.Whisper(Robot, "Ming", 2);
        Play(0.1f);
        Tap("tabWorld");
        Play(0.1f);
        Tap("tabPrivate");
        Play(2);
        Assert.Equal(Robot, ChatSystemVo.Instance.ObjectId);
    }

    [Fact]
    public void TheCompanionTalksOnHisTabAndTheTalkIsReportedAtTheEnd()
    {
        TapWhenShown("tabDaze");
        Play(0.5f);
        Assert.NotEmpty(Find("thisChatDaze").Below<ChatDazeItem>());
        CloseWindow(Find("ChatSystemView@01(Clone)"));
        Settle();
        Assert.Single(Sent(SocialEvents.CS_DialogueOver));
        Assert.Empty(Errors);
    }

    private void OpenChat()
    {
        TapWhenShown("openNavigation");
        Play(0.5f);
        TapChat();
    }

    private void TapChat()
    {
        Tap(Stage.Root.Below<CityEntry>().Single(door => door.View == 24).Node);
        Settle();
        Play(0.5f);
    }

    private void Say(string line)
    {
        Type("Input", line);
        Tap("btnSend");
        Settle();
        Play(0.1f);
    }
}
