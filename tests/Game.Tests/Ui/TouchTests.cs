/*
 * Checks which node receives a touch and how long a bubble attached by HeldBubble stays, using
 * small templates and simulated touches.
 */
namespace Lantern.Game.Tests;

public class TouchTests : GameTest
{
    [Fact]
    public void TheWordsBesideATickTickIt()
    {
        Show(TestTemplates.Add("Ticks", """<node><use template="CheckBox@01" name="tick" text="上锁"/></node>"""));
        Tap("tick/text");
        Assert.True(Find("tick").Get<Toggle>()!.Value);
    }

    [Fact]
    public void ABubbleCanBeReadAfterAMereTap()
    {
        Show(TestTemplates.Add("Held", """<node><node name="tea" touch="60 60"/><node name="bun" touch="60 60" at="200 0"/></node>"""));
        foreach (var food in new[] { "tea", "bun" }) HeldBubble.On(Find(food), () => new Node("about " + food));
        // A mere touch leaves the bubble up for a while: touching the bun replaces the tea's
        // bubble, and 4 s later the bun's has gone too.
        Stage.Touch(Find("tea"));
        Play(1);
        Assert.True(Visible("about tea"));
        Stage.Touch(Find("bun"));
        Play(1);
        Assert.Equal((false, true), (Visible("about tea"), Visible("about bun")));
        Play(3);
        Assert.False(Visible("about bun"));

        // A drag without movement is a one-second hold, whose bubble closes on release.
        Stage.Drag(Find("tea"), default, seconds: 1);
        Assert.False(Visible("about tea"));
    }

    [Fact]
    public void TheGoodsInABubbleThatStaysTakeNoTaps()
    {
        const int Sunstone = 400003;
        var tea = Show(TestTemplates.Add("Held", """<node touch="60 60"/>"""));
        HeldBubble.On(tea, () => Tips.CreateTipsMini(tea, GoodsVO.Of(Sunstone, 1)));
        Stage.Touch(tea);
        Play(1);
        Assert.Null(Stage.Under(Stage.ScreenPoint(Find("m_goodsItem"))));
    }
}
