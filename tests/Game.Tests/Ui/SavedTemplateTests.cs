namespace Lantern.Game.Tests;

public class SavedTemplateTests : GameTest
{
    [Theory]
    [InlineData("Screen@01", true)]
    [InlineData("Used@01", true)]
    [InlineData("Item@01", true)]
    [InlineData("Other@01", false)]
    public void OnlyScreensMadeFromASavedTemplateOpenAnewWithTheirData(string saved, bool reopens)
    {
        StartInterface();
        foreach (var id in new[] { "Used@01", "Item@01", "Other@01" }) TestTemplates.Add(id, "<node/>");
        TestTemplates.Add("Screen@01", """<panel><UIBaseView m_UIBaseType="BagView"/><use template="Used@01"/></panel>""");
        var before = Show("Screen@01", "data");
        Content.Make("Item@01", before);
        UIManager.Instance.FollowSavedTemplates();

        Content.Changed.Tell(saved);
        Play(0.1f);
        var now = UIManager.Instance.GetView(UIBaseType.BagView)!;
        Assert.Equal((reopens, "data", 1), (now.Node != before, now._data, UIManager.Instance.getViewsCount));
    }
}
