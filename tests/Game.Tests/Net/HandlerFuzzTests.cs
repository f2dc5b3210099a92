using Lantern.Robots;

namespace Lantern.Game.Tests;

/// <summary>Nonsense for the running game's handlers: what the server really sent, twisted, and random values under every name.</summary>
public class HandlerFuzzTests : ArenaPlayThrough
{
    private const int MessagesPerFrame = 50, MessagesPerSession = 3000, Places = 3;

    private readonly Dictionary<string, object[]> _samples = [];
    private readonly List<string> _faults = [];

    private static List<string> Heard =>
        [.. EventUtil.GetInstance().EventIDCache.Keys.Where(name => name.Contains("SC_") && DispatchMethod.IsHeard(name)).Order()];

    [Fact]
    public void NonsenseNeitherStopsTheGameNorFloodsTheLog()
    {
        var report = Run(frames: Places * MessagesPerSession, seed: 1);
        Assert.True(report.Faults.Count == 0, report.Faults.FirstOrDefault());
        Assert.InRange(report.LogLines, 1, Places * Heard.Count);
        Assert.Contains("SC_DoneReward", _samples.Keys);
    }

    /// <summary>
    /// Floods the city, a level and the arena in turn; after each flood the program is started anew and must find its way in.
    /// A handler may fail on nonsense. A fault is what fails in a later frame, since it would do so in every frame.
    /// </summary>
    public FuzzReport Run(int frames, int seed)
    {
        GatherSamples();
        var (fuzzer, names, samples) = (new FrameFuzzer(seed), Heard, _samples.ToList());
        var sessions = frames / MessagesPerSession;
        long settled = 0;
        for (var session = 0; session < sessions; session++)
        {
            BeginSession(session % Places);
            if (session == Math.Min(Places, sessions - 1)) settled = GC.GetTotalMemory(forceFullCollection: true);
            for (var sent = 1; sent <= MessagesPerSession; sent++)
            {
                var (name, values) = fuzzer.Pick(samples);
                Deliver(sent % 2 == 0 ? fuzzer.Event(IdOf(fuzzer.Pick(names))) : CRPCMsg.Encode(IdOf(name), fuzzer.Twist(values)).Written);
                if (sent % MessagesPerFrame == 0) PlayOn(0.02f);
            }
            PlayOn(3);
        }
        ReturnToTheWorld();
        var lines = Logged.Count(line => Log.LevelOf(line) != Log.Plain);
        return new FuzzReport(sessions * MessagesPerSession, _faults, lines, GC.GetTotalMemory(forceFullCollection: true) - settled, names);
    }

    private static int IdOf(string name) => EventUtil.GetInstance().GetEventId(name);

    /// <summary>Keeps one message of each name from a login, a won level, an opened gift and a fight in the arena.</summary>
    private void GatherSamples()
    {
        const int Gift = 600001, GiftBag = 2;
        NewContender();
        Reboot();
        ReachLogin();
        foreach (var name in Heard) DispatchMethod.registerEvent(name, values => _samples[name] = [.. (List<object>)values!], 0);
        PressStart();
        UntilInTheWorld();
        EnterLevel(1001);
        FightOut();
        ContinueHome();

        var uuid = "";
        OnServer(player =>
        {
            player.Bag.Add(Gift, 1);
            uuid = player.Bag.Goods.First(goods => goods.ItemId == Gift).Uuid;
        });
        OpenArena();
        EnterTheRing();
        RoleManager.Request("ITEM_CS_USEMATERIAL", GiftBag, Gift, uuid, 1);
        Drum(Pad.Defend);
        Play(4);
        RoleManager.Request("CS_ExitArena");
        Settle();
    }

    private void BeginSession(int place)
    {
        ReturnToTheWorld();
        OnServer(player =>
        {
            (player.Profile.Stamina, player.State<Lantern.Server.ArenaState>().Fights) = (100, 0);
            player.State<Lantern.Server.CampaignState>().Levels[1001].Fights = 0;
        });
        if (place == 1) EnterLevel(1001);
        if (place != 2) return;
        OpenArena();
        EnterTheRing();
    }

    // The running program logs what a handler throws and goes on; a test's stage would end.
    private static void Deliver(ReadOnlyMemory<byte> frame)
    {
        if (Record.Exception(() => SocketMsgList.getInstance.msgProc(BaseMsg.Parse(frame.Span))) is { } failure)
            Log.Write(Log.Error, failure.ToString());
    }

    private void PlayOn(float seconds)
    {
        if (Record.Exception(() => Play(seconds)) is { } fault) _faults.Add(fault.ToString());
    }
}
