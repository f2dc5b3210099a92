namespace Lantern.Game.Tests;

/// <summary>The mailbox without a letter.</summary>
public class EmptyMailScene : TestScene
{
    protected virtual int Count => 0;

    [Fact]
    public void TheSceneGivesWayToTheThirdLetter()
    {
        Assert.Equal((Count == 0, true), (Visible("m_NoMailTips"), Visible("m_Quiet")));
        for (var id = Count + 1; id <= 3; id++) Receive(id);
        DispatchMethod.dispatchEvent(SocialEvents.UI_UPDATE_MAIL_ALL);
        Assert.Equal((false, false), (Visible("m_NoMailTips"), Visible("m_Quiet")));
    }

    protected override void Open()
    {
        for (var id = 1; id <= Count; id++) Receive(id);
        Show(UIConfig.MailView);
        Play(0.2f);
    }

    private static void Receive(int id) => MailVo.Instance.AddMail($"{id} 0 0 0 0 104 0 0 - 0 - 1 {int.MaxValue} 0 0 0 0 0 0 - 0 0");
}

public class OneMailScene : EmptyMailScene
{
    protected override int Count => 1;
}

/// <summary>A player without friends.</summary>
public class NoFriendsScene : TestScene
{
    protected virtual int Count => 0;

    protected override void Open()
    {
        var friends = Enumerable.Range(1, Count)
            .Select(id => $"{{roleSID={id},name=Owl {id},icon={id},lv={20 + id},battle={id * 1234},vip=1}}");
        FriendModuleVo.Instance.ReSetList($"{{{string.Join(',', friends)}}}", FriendType.FRIEND);
        Show(UIConfig.Friend);
        Play(0.2f);
    }
}

public class OneFriendScene : NoFriendsScene
{
    protected override int Count => 1;
}

/// <summary>The chat before anybody has spoken.</summary>
public class SilentChatScene : TestScene
{
    protected virtual ChatType Channel => ChatType.World;

    protected override void Open()
    {
        ChatSystemVo.Instance.SetChatType(Channel);
        Show(UIConfig.ChatSystemView);
        Play(0.2f);
    }
}

public class NoTalksScene : SilentChatScene
{
    protected override ChatType Channel => ChatType.PrivateChat;
}
