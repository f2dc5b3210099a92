namespace Lantern.Game.Tests;

public class ModuleTests : GameTest
{
    [Fact]
    public void ARequestIsForwardedAndOnlyASuccessfulAnswerIsTaken()
    {
        new TestWorld().Login();
        var well = new Well();
        var news = TestWorld.Listen("WELL_CHANGED");

        DispatchMethod.dispatchEvent("CS_BuyItem", new List<int> { 3, 4 });
        DispatchMethod.dispatchEvent("CS_BuyItem", "ring");
        Assert.Equal([[TestWorld.PlayerId, 3, 4], [TestWorld.PlayerId, "ring"]], Sent("CS_BuyItem").Select(request => request.Values));
        Assert.Equal(["3,4", "ring"], well.Asked);

        DispatchMethod.dispatchEvent("SC_BuyItem_Ret", new List<object> { "{coins=5,retCode=0}" });
        DispatchMethod.dispatchEvent("SC_BuyItem_Ret", new List<object> { "{coins=9,retCode=1}" });
        Assert.Equal((5, 1), (well.Coins, news.Count));

        well.dispose();
        Assert.False(DispatchMethod.IsHeard("CS_BuyItem") || DispatchMethod.IsHeard("SC_BuyItem_Ret"));
    }

    [Fact]
    public void EveryModuleIsFoundByItsClass()
    {
        new TestWorld().Login();
        ModulesManager.Instance.InitModules();
        Assert.NotNull(ModulesManager.Instance.GetModule<ShopModule>());
        Assert.All([ModuleType.ShopModule, ModuleType.ChatSystemModule, ModuleType.LoginServerModule, ModuleType.RedPointModule],
            type => Assert.NotNull(ModulesManager.Instance.GetModule(type)));
        Assert.Null(ModulesManager.Instance.GetModule(ModuleType.GemModule));
    }

    private sealed class Well : ModuleBase
    {
        public List<string> Asked { get; } = [];
        public int Coins { get; private set; }

        public override void addEvents() => Serve("CS_BuyItem", "SC_BuyItem_Ret", reply => Coins = reply.Int("coins"), then: "WELL_CHANGED",
            before: payload => Asked.Add(string.Join(',', RoleManager.Arguments(payload))));
    }
}
