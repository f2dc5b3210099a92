namespace Lantern.Game.Tests;

public class BusTests : GameTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void AHandlerCountsOnceAndADispatchKeepsTheHandlersItBeganWith()
    {
        DispatchMethod.registerEvent("x", Old);
        DispatchMethod.registerEvent("x", Swap);
        DispatchMethod.registerEvent("x", A);
        DispatchMethod.registerEvent("x", A);

        DispatchMethod.dispatchEvent("x", 1, oldList: 0);
        DispatchMethod.dispatchEvent("x", 2);

        Assert.Equal(["A1", "old1/0", "B2", "old2/"], _calls);
    }

    [Fact]
    public void AHandlerThatFailsEndsTheEventAndWhoeverRaisedItHears()
    {
        DispatchMethod.registerEvent("x", A);
        DispatchMethod.registerEvent("x", (object? _) => throw new InvalidOperationException());
        DispatchMethod.registerEvent("x", B);
        DispatchMethod.registerEvent("x", Old);
        Assert.Throws<InvalidOperationException>(() => DispatchMethod.dispatchEvent("x", 1));
        Assert.Equal(["A1"], _calls);
    }

    [Fact]
    public void AnOwnerRemovesWhatItHasRegisteredAndNoMore()
    {
        DispatchMethod.registerEvent2("screen", "x", A);
        DispatchMethod.registerEvent2("screen", "y", A);
        DispatchMethod.registerEvent2("screen", "y", B);
        DispatchMethod.removeEvent3("screen", "x", B);
        Assert.True(DispatchMethod.hasFun("y", B));

        DispatchMethod.removeEvent2("screen");
        Assert.Equal((false, false, true), (DispatchMethod.IsHeard("x"), DispatchMethod.IsHeard("y"), DispatchMethod.hasFun("y")));
    }

    [Fact]
    public void ARequestPassesLocalHandlersByAndNeedsValuesThatTheWireCanCarry()
    {
        DispatchMethod.registerEvent("CS_X", A);
        var map = new Dictionary<object, object> { ["a"] = 1 };
        List<object> body = [7L, map];

        DispatchMethod.dispatchEvent("CS_X", new MyEventParam(body), remote: true);
        DispatchMethod.dispatchEvent("CS_X", new MyEventParam([DateTime.MinValue]), remote: true);

        Assert.Empty(_calls);
        Assert.Equal(7L, Assert.Single(Sent("CS_X")).Values[0]);
        Assert.Equal((4, 0), (body.Count, map.Count));
    }

    [Fact]
    public void HandlersOfAGoneComponentDropOut()
    {
        var (gone, staying) = (new Node("Gone").Add<Ear>(), new Node("Staying").Add<Ear>());
        DispatchMethod.registerEvent("x", gone.Hear);
        DispatchMethod.registerEvent("x", _ => _calls.Add("lambda"), gone);
        gone.Node.DestroyNow();
        Assert.False(DispatchMethod.IsHeard("x"));

        DispatchMethod.registerEvent("x", staying.Hear);
        DispatchMethod.dispatchEvent("x");
        Assert.Equal((0, 1), (gone.Heard, staying.Heard));
        Assert.Empty(_calls);
        Assert.False(DispatchMethod.hasFun("x", gone.Hear));
    }

    [Fact]
    public void AViewIsBuiltWhenSomebodyOpensIt()
    {
        Assert.False(ModulesManager.Instance.IsBuilt(23));
        DispatchMethod.registerEvent(SocialEvents.MAIL_MODEL_ADD, A);
        Assert.True(ModulesManager.Instance.IsBuilt(23));
        ModulesManager.Instance.CommonOpenView(23);
        Assert.Equal(["A"], _calls);
    }

    private void A(object? payload) => _calls.Add($"A{payload}");
    private void B(object? payload) => _calls.Add($"B{payload}");
    private void Old(object? payload, object? old) => _calls.Add($"old{payload}/{old}");

    private void Swap(object? _)
    {
        DispatchMethod.removeEvent("x", A);
        DispatchMethod.registerEvent("x", B);
    }

    private sealed class Ear : Component
    {
        public int Heard { get; private set; }

        public void Hear(object? _) => Heard++;
    }
}
