namespace Lantern.Game.Tests;

/// <summary>The older title page, and what its button begins.</summary>
public class TitleScene : TestScene
{
    protected override void Open()
    {
        StartInterface();
        _ = (new MainModule(), new LevelSelectModule());
        DispatchMethod.dispatchEvent(MainCityEvents.MAIN_MODEL_ADD);
    }

    [Fact]
    public void ItLeadsThroughTheOpeningToTheCity()
    {
        var city = TestWorld.Listen(CoreEvents.CHAPTER_MODEL_ADD);
        Stage.Press("Return");
        Play(1);
        Assert.Null(MainModule.instance!.model);
        Tap("NextBtn");
        Assert.Single(city);
    }
}
