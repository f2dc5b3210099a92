using System.Net;
using System.Net.Sockets;
using Lantern.Server;

namespace Lantern.Game.Tests;

// The client's decoders against the server's writers, over a real connection.
public class ConnectionTests : PlayThrough
{
    private readonly GameClock _clock = new();

    private static Entity Own => RoleManager.Instance.entity!;

    private static IEnumerable<long> UnitsKnown => EntityManager.getInstance()._entityMap.Keys.Order();

    [Fact]
    public void TheClientHoldsWhatTheServerHasForTheRole()
    {
        NewRoleInTheWorld("Drummer", race: 2);
        Assert.Equal(("Drummer", 1002, Maps.City), (Own.getName(), Own.getModelId(), SceneManager.curScene!.getMapID()));
        Assert.Equal(100, BagVo.Instance.GetBagCapacity(BagType.Material));

        DispatchMethod.registerEvent(ItemsEvents.ITEM_SC_INCUPDATE, BagVo.Instance.IncrementUpdate);
        const int Partner = 3012;
        var gold = RoleManager.Instance.GetGold();
        OnServer(player =>
        {
            player.Bag.Add(Currency.Gold, 25);
            player.Bag.Add(Partner, 2);
            player.State<CampaignState>().Levels[1001] = new LevelRecord { Won = true, Stars = { [3] = 1, [7] = 120 } };
            player.Bag.TryTake(Partner, 1);
        });
        Assert.Equal((gold + 25, 1), (RoleManager.Instance.GetGold(), BagVo.Instance.GetGoodsNum(Partner)));

        ReturnToTheWorld();
        var chapter = LevelSelectModelVo.Instance._chapterMap[1];
        Assert.Equal((true, false, 2), (chapter.isWonByLevelID(1001), chapter.isWonByLevelID(1002), chapter.GetTotalStar()));
        Assert.Equal(gold + 25, RoleManager.Instance.GetGold());
    }

    [Fact]
    public void UnitsComeChangeAndGo()
    {
        NewRoleInTheWorld();
        var (longName, point) = (new string('灯', 200), new Vector3(1060, 744, 0));
        Unit monster = null!;
        OnServer(player => monster = Spawn(player, point));
        OnServer(_ => monster["ROLE_NAME"] = longName);

        var entity = EntityManager.getInstance().getEntity(monster.Id)!;
        Assert.Equal(longName, entity.GetAttrValueFromString("ROLE_NAME"));
        Assert.Equal(SceneManager.curScene!.scenePoint3DToTile(point), entity.getTile());

        OnServer(player => player.Remove(monster));
        Assert.DoesNotContain(monster.Id, UnitsKnown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void ABrokenTalkGoesOnWithoutLossOrRepetition(float seconds)
    {
        NewRoleInTheWorld();
        var (gold, answers) = (RoleManager.Instance.GetGold(), 0);
        DispatchMethod.registerEvent(SocialEvents.SC_SendChatMsgRet, _ => answers++);
        Server.DropConnections();
        Server.Act(SocketMsgList.getInstance._dbId, player => player.Bag.Add(Currency.Gold, 7));
        for (var frame = 0; frame < 90; frame++)
        {
            // Some on the dying connection, some while there is none, some while the login is repeated.
            if (frame % 10 == 0) RoleManager.Request(SocialEvents.CS_SendChatMsg, 3, $"{frame}", 900001);
            Frame();
        }
        BreakTheLine(seconds);
        Settle();

        Assert.Equal(gold + 7, RoleManager.Instance.GetGold());
        Assert.Single(Sent(WorldEvents.CS_PlayerLoaded));
        Assert.Equal(9, answers);
    }

    [Fact]
    public void WhatIsSaidToADistantServerReachesItWhenItAnswers()
    {
        using var server = new FullHouse();
        var socket = new MySocket(AddressFamily.InterNetwork, _ => { });
        socket.BeginConnect(IPAddress.Loopback, server.Port);
        var frame = Frames.Heartbeat(7);
        Assert.True(socket.isConnected() && socket.Send(frame));

        using var caller = server.LetIn();
        var heard = new byte[100];
        Assert.Equal(frame.Written.ToArray(), heard[..caller.Receive(heard)]);
        socket.disConnect();
    }

    [Fact]
    public void ASecondBreakDoesNotMistakeWhatTheFirstHeldBackForANewWorld()
    {
        NewRoleInTheWorld();
        Server.IsCutOff = true;
        Server.DropConnections();
        Play(1);
        for (var unit = 0; unit < 20; unit++)
            Server.Act(SocketMsgList.getInstance._dbId,
                player => Spawn(player, new Vector3(1060, 744, 0))["ROLE_NAME"] = new string('灯', 600));
        Server.IsCutOff = false;

        // The second break comes when all frames have arrived, but the game has not handled any of them yet.
        Until(() => SpinWait.SpinUntil(() => SocketClient.getInstance._mySocket?.FramesReceived > 20, millisecondsTimeout: 5));
        BreakTheLine(seconds: 0);
        Settle();

        OnServer(player => Assert.Equal(player.Units.Append(player.Own).Select(unit => unit.Id).Order(), UnitsKnown));
        Assert.Single(Sent(WorldEvents.CS_PlayerLoaded));
    }

    [Fact]
    public void AFloodOfMessagesDoesNotHoldUpThoseBehindIt()
    {
        NewRoleInTheWorld();
        var id = EventUtil.GetInstance().GetEventId(SocialEvents.SC_SendChatMsgRet);
        var self = $"{{{SocketMsgList.getInstance._dbId},Drummer,0}}";
        for (var line = 0; line < 20_000; line++)
        {
            var message = CRPCMsg.Encode(id, [1, 3, $"{line}", line, "{900001,Robot,1}", self]);
            SocketMsgList.getInstance.writeReceiveMsg(BaseMsg.Parse(message.Written.Span));
        }
        Until(() => SocketMsgList.getInstance.Idle, seconds: 4);
        Assert.Equal("19999", ChatSystemVo.Instance.CreateDialogs(ChatSystemVo.Instance.HeadDic.Keys.Single()).list[0].Text);
    }

    [Fact]
    public void AServerThatHasForgottenThePlayerBeginsTheWorldAnew()
    {
        NewRoleInTheWorld();
        OnServer(player => Spawn(player, new Vector3(1060, 744, 0)));

        StopServer();
        Until(() => Visible("btnRelogin"), 30);
        StartServer();
        Until(() => Sent(WorldEvents.CS_PlayerLoaded).Count == 2);
        Settle();

        OnServer(player => Assert.Equal(player.Units.Append(player.Own).Select(unit => unit.Id).Order(), UnitsKnown));
        Assert.False(LoginServerManager.isNetBreakLogin || Visible("btnRelogin"));
    }

    [Fact]
    public void MailsThatWereDeletedOnAnotherComputerDuringALongBreakAreGone()
    {
        NewRoleInTheWorld();
        var (role, mails) = (SocketMsgList.getInstance._dbId, MailVo.Instance.mailMap.Keys.ToList());
        Assert.NotEmpty(mails);

        Server.IsCutOff = true;
        Server.DropConnections();
        Until(() => SocketMsgList.getInstance.IsCutOff);
        Server.Act(role, player => player.State<MailState>().Letters.Clear());
        StopServer();
        StartServer();
        Until(() => Sent(WorldEvents.CS_PlayerLoaded).Count == 2);
        Settle();
        Assert.Empty(MailVo.Instance.mailMap.Keys.Intersect(mails));
    }

    [Fact]
    public void ASyncedTextComesBack()
    {
        NewRoleInTheWorld();
        var heard = new List<object?>();
        DispatchMethod.registerEvent(NetEvents.CC_SYNC_DATA, heard.Add);
        DispatchMethod.registerEvent(NetEvents.CC_GET_DATA, heard.Add);

        DataSyncModule.Instance.SyncToServer(DataSyncSource.WeaponSoul, "a,b");
        DataSyncModule.Instance.GetFromServer(DataSyncSource.WeaponSoul, force: true);
        Settle();

        var kept = new GetDataaram(DataSyncSource.WeaponSoul, "1001,0|1002,0|1003,0|1004,0|1005,0\0", true);
        Assert.Equal([new SyncDataParam(DataSyncSource.WeaponSoul, 1), kept], heard);
    }

    [Fact]
    public void ALastingBreakIsReportedSilentlyThenThriceThenForGood()
    {
        NewRoleInTheWorld();
        var reasons = new List<object?>();
        DispatchMethod.removeEvent(NetEvents.BREAK_PAGE_ADD);
        DispatchMethod.registerEvent(NetEvents.BREAK_PAGE_ADD, reasons.Add);
        StopServer();

        Play(0.7f);
        Assert.Empty(reasons);
        Play(2);
        for (var attempt = 0; attempt < 4; attempt++)
        {
            LoginServerManager.isNetBreakLogin = false;
            Play(0.1f);
        }

        Assert.Equal("Silence Retry Retry Retry Disconnect", string.Join(' ', reasons));
    }

    [Theory]
    [InlineData(8)]
    [InlineData(-1)]
    public void AfterItsMachineHasSleptOrItsClockWasSetTheClientLearnsTheTime(int hours)
    {
        NewRoleInTheWorld();
        GodTreeModule.refreshTime(SystemTime.Seconds + 2);
        _clock.Ahead = TimeSpan.FromHours(hours);
        Play(4);
        var ahead = SystemTime.Seconds - _clock.GetUtcNow().ToUnixTimeSeconds();
        Assert.InRange(ahead, -1, 1);
        Assert.Equal(SystemTime.Seconds + 2, GodTreeModule.getSeverTime());
    }

    [Fact]
    public void AfterItsMachineHasSleptShipAndPartyAreBackAndTheChestIsFull()
    {
        GrownRoleInTheWorld(49, wonThrough: 2004);
        Ask(StudyCommand.Search_CS_Start);
        Ask(CampaignEvents.CS_UpdateDiscoveryPos, 1, BattleQueueVo.Instance.HeroDateList.First(unit => !unit.IsOwnFigure).ID, 1);
        Ask(CampaignEvents.CS_StartDiscovery, 1, 8);
        Assert.Equal((true, true), (StudyModule.isInSearch, HangUpModeleVo.Instance.IsDisConvey));
        Assert.False(HangUpModeleVo.Instance.IsBack || AdventureVo.Instance.IsFull);
        _clock.Ahead = TimeSpan.FromHours(10);
        Play(4);
        Assert.Equal((false, 1002), (StudyModule.isInSearch, StudyModule.currentNationNumber));
        Assert.True(HangUpModeleVo.Instance.IsBack && AdventureVo.Instance.IsFull);
    }

    protected override ServerOptions Configure(ServerOptions options) => options with { Clock = _clock };

    private static Unit Spawn(Player player, Vector3 point)
    {
        var unit = player.Spawn(UnitKind.Npc, point);
        unit["ROLE_MODEL"] = 5012;
        return unit;
    }
}
