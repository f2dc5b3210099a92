namespace Lantern.Game.Tests;

public class HomeColourTests : GameTest
{
    private List<string> Asked => Sent("CS_GetItem").ConvertAll(request => $"{request.Values[^1]}");

    [Theory]
    [InlineData(true, 5, 0), InlineData(true, 1, 1), InlineData(false, 5, 1)]
    public void TheTutorialOfAPublishedGameMayHoldBackALongPress(bool published, int tourStep, int requests)
    {
        new TestWorld().Login();
        (AppConfig.Instance.isPublish, GlobalGuideIds.List[2]) = (published, tourStep);
        AppConfig.OnLongPressGetItem(new Node("couch1"));
        Assert.Equal(requests, Asked.Count);
    }

    [Fact]
    public void APropSaysItsWordAndIsAskedForItsItemButNotByANewPlayer()
    {
        StartInterface();
        var prop = new Node("couch1");
        prop.Add<EnglishLangugeSet>().value = "couch";
        AppConfig.Instance.GetEnglishLangugeSet(prop, 70);
        Assert.Empty(Asked);

        new TestWorld().Login();
        RoleManager.Instance.entity!.setProperty(PropIDType.ROLE_LEVEL, 2);
        prop.Get<EnglishLangugeSet>()!.value = "couch";
        AppConfig.Instance.GetEnglishLangugeSet(prop, 70);
        Assert.Equal("couch", TextOf("body"));
        Assert.Equal(["couch1"], Asked);
    }

    [Fact]
    public void LaterTheWordMustBeReadFirst()
    {
        StartInterface();
        new TestWorld().Login((PropIDType.ROLE_LEVEL, 2));
        LevelSelectModelVo.Instance.maxNormalLevelId = 1002;
        var prop = new Node("couch1");
        prop.Add<EnglishLangugeSet>().value = "couch";
        AppConfig.Instance.GetEnglishLangugeSet(prop, 70);
        Assert.Empty(Asked);
        AppConfig.Instance.tips!.Get<TipsTeacher>()!.evaluator(new List<object> { 0, 90f });
        Play(2.1f);     // the praise
        Assert.Equal(["couch1"], Asked);
    }
}
