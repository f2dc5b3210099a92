namespace Lantern.Game.Tests;

public class HomeColourTests : GameTest
{
    private const string Prop = """<node name="color" shown="false"/><node name="black"/>""";

    private List<string> Asked => Sent("CS_GetItem").ConvertAll(request => $"{request.Values[^1]}");

    [Fact]
    public void AnAreaAsksForItsRewardOnceAndARoomMayKeepTenGreyProps()
    {
        new TestWorld().Login();
        var home = Home();
        Colour(home.courtyardColorList[0]);
        Colour(home.roomColorList[0]);
        Assert.Empty(Asked);
        Colour(home.roomColorList[1]);
        Colour(home.roomColorList[2]);
        Colour(home.courtyardColorList[1]);
        Assert.Equal(["RoomFinish", "CourtyardFinish"], Asked);
    }

    [Fact]
    public void ARoomThatIsMadeAnewGetsItsColoursBack()
    {
        var home = Home();
        Colour(home.roomColorList[3]);
        home.Node.Shown = false;
        home.Node.Shown = true;
        home.Node.DestroyNow();

        var props = Home().roomColorList;
        Assert.Equal([props[3]], props.Where(prop => prop.Find("color")!.Shown));
        Assert.False(props[3].Find("black")!.Shown);
        Assert.Empty(Asked);
    }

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
        Assert.Equal(["couch1"], Asked);
    }

    private static void Colour(Node prop) => AppConfig.ChangeColor(prop, 1, restores: false);

    private static ColorShowManager Home() => Content.Make(TestTemplates.Add("Home@01", $"""
        <node>
          <ColorShowManager/>
          <node bind="courtyardColorList" times="2">{Prop}</node>
          <node bind="roomColorList" times="12">{Prop}</node>
        </node>
        """))!.Get<ColorShowManager>()!;
}
