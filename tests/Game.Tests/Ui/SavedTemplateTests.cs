namespace Lantern.Game.Tests;

public class SavedTemplateTests : PlayThrough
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

    [Fact]
    public void TheLoginAndTheCityOpenAnewAndPlayOn()
    {
        Boot();
        ReachLogin();
        UIManager.Instance.FollowSavedTemplates();
        Save(UIConfig.LoginPanel);
        Until(() => LoginPanel.IsReady);
        PressStart();
        CreateRole("Drummer");
        UntilInTheWorld();

        Save(UIConfig.MainView);
        Assert.Equal("Drummer", TextOf("m_LabelName"));
        Tap("bagTrans/disc");
        Until(() => UIManager.Instance.HasView(UIBaseType.BagView));
        Assert.Empty(Errors);
    }

    private void Save(string screen)
    {
        var before = Find(screen + Node.CloneMark);
        Content.Changed.Tell(screen);
        Play(1);
        Assert.NotSame(before, Find(screen + Node.CloneMark));
    }
}
