using Lantern.Server;

namespace Lantern.Game.Tests;

/// <summary>What an evening alone looks like on the player's own screen.</summary>
public class EveningAloneTests : ArenaPlayThrough
{
    private const int SparePart = 900016;

    [Fact]
    public void ARobotAnswersAndAsksForADuelWhileANoticeRunsByInTheOwnLanguage()
    {
        NewContender(level: 25);
        OnServer(player => player.Grow(25, 2008));
        ReturnToTheWorld();
        OnServer(_ => Server.Feature<Notices>().Announce("桃子熟了。|Ripe peaches."));
        Until(() => Visible("m_contentLabel") && TextOf("m_contentLabel") == "桃子熟了。");

        Tap("m_HeadBtn");
        TapWhenShown("btnOptions");
        TapWhenShown("btnMessages");
        Assert.Contains("桃子熟了。", TextOf("m_messages"));
        Play(0.5f);
        DispatchMethod.dispatchEvent(SocialEvents.CC_ClosePersonalShow);
        Play(0.5f);

        RoleManager.Request(SocialEvents.CS_ApplyFriend, SparePart);
        Settle();
        ChatSystemMoudle.Whisper(SparePart, "多个零件", 1);
        Settle();
        RoleManager.Request(SocialEvents.CS_SendChatMsg, (int)ChatType.PrivateChat, "Hello!", SparePart);
        Until(() => Find("ChatSystemView@01(Clone)").Below<ChatRow>().Count == 2);
        CloseWindow(Find("ChatSystemView@01(Clone)"));

        OnServer(player => Server.Feature<Duels>().LetARobotAsk(player, atOnce: true));
        TapWhenShown("m_accept");
        Until(() => Visible("btnReady"));
        Assert.Empty(Errors);
    }
}
