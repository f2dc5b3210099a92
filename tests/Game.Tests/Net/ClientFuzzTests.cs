using Lantern.Robots;

namespace Lantern.Game.Tests;

public class ClientFuzzTests : GameTest
{
    private const string Listened = "SC_Fuzz";
    private const int ListenedId = 1 << 20;

    [Fact]
    public void NonsenseFromTheServerIsDroppedQuietly()
    {
        var report = Run(frames: 20_000, seed: 1);
        Assert.True(report.Faults.Count == 0, report.Faults.FirstOrDefault());
        Assert.InRange(report.LogLines, 0, 500);
    }

    /// <summary>Puts random and spoiled frames through the client's decoders: events, table texts, units and addresses.</summary>
    public FuzzReport Run(int frames, int seed)
    {
        var network = new Node("Network");
        network.Add<EntityFactory>();
        network.Add<ScriptSystem>();
        var messages = network.Add<SocketMsgList>();
        EventUtil.GetInstance().AddEvent(Listened, ListenedId);
        DispatchMethod.registerEvent(Listened, DecodeAll);

        var fuzzer = new FrameFuzzer(seed);
        var (units, address) = (UnitsFrame(), new GatewayInfoMsg("127.0.0.1", 1, 1));
        address.generateMsg();
        var faults = new List<string>();
        long settled = 0;
        for (var i = 0; i < frames; i++)
        {
            var original = (i % 10) switch { 0 => address.Written.ToArray(), < 4 => units, _ => fuzzer.Event(ListenedId) };
            var frame = BaseMsg.Parse(fuzzer.Spoil(original));

            // An address is only read: following it would leave this machine.
            var isAddress = frame is { msgCls: Frames.SystemClass, msgId: Frames.AddressId };
            var failure = Record.Exception(() =>
            {
                if (isAddress) _ = new GatewayInfoMsg(frame);
                else messages.msgProc(frame);
            });
            if (failure != null && !(isAddress && failure is FrameException)) faults.Add(failure.ToString());

            // Many spoiled frames are sound ones about other units, which the client rightly keeps until they leave.
            if (i % 4 == 0) ForgetUnits();
            if (i == frames / 10) settled = GC.GetTotalMemory(forceFullCollection: true);
        }
        return new FuzzReport(frames, faults, Logged.Count, GC.GetTotalMemory(forceFullCollection: true) - settled, [Listened]);
    }

    private static void ForgetUnits() => EntityManager.getInstance().clearAllEntityData();

    private static void DecodeAll(object? payload)
    {
        foreach (var value in (List<object>)payload!)
        {
            if (value is string text) CommonFunction.GetUnserializeFormListPack(text, isResolveComma: text.Length % 2 == 0);
            if (value is List<object> table) DispatchMethod.buildMap(table);
        }
    }

    private static byte[] UnitsFrame()
    {
        using var tables = new Lua.DesignTables(Path.Combine(Content.Locate(), "scripts"));
        PropertyValue Value(string name, object value) => new(tables.Properties[name].Id, tables.Properties[name].Type, value);
        var frame = new PropertyFrame(1);
        var place = UnitPath.Standing(new MapTile(1, 2));
        frame.Enter(1, UnitKind.Monster, [Value("UNIT_POS", place), Value("ROLE_NAME", "靴子"), Value("ROLE_MODEL", 5012)]);
        frame.Update(1, [Value("UNIT_SCENE", 6L << 16), Value("ROLE_CRI", 0.5f)]);
        frame.Leave(1);
        return frame.Written.ToArray();
    }
}
