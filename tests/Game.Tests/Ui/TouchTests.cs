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
}
