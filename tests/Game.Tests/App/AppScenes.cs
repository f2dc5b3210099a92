namespace Lantern.Game.Tests;

public class StartLogoScene : TestScene
{
    protected override void Open() => ResourcesManager.LoadBuiltIn(GameData.StartLogoView);
}

public class LoadingScene : TestScene
{
    private readonly List<object?> _ends = [];

    protected override void Open()
    {
        _ = new LoadingModule();
        DispatchMethod.registerEvent(AppEvents.Loading_Play_End, _ends.Add);
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
    }

    [Fact]
    public void WaitsForTheMapAndEndsOnceEvenWhenReplaced()
    {
        Play(0.5f);
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Login);
        Play(5);
        Assert.InRange(Find("m_ProgressBar").Get<Slider>()!.Value, 0.85f, 0.87f);
        Assert.True(LoadingView.isShow && ShieldRay.isShield);
        Assert.NotEmpty(TextOf("m_LabelLoadingTips"));

        DispatchMethod.dispatchEvent(WorldEvents.CC_LOADSCENEFINISH);
        Play(1.3f);
        Assert.False(LoadingView.isShow || ShieldRay.isShield);
        Assert.Equal([(int)LoadingType.Login], _ends);
    }

    [Fact]
    public void StaysUntilWhatItCoversIsDrawn()
    {
        var sheets = Stage.Service<Painter>().Sheets;
        sheets.CutOf(Content.Image("Map_Common", "main_map")!, Vector2.One);
        DispatchMethod.dispatchEvent(WorldEvents.CC_LOADSCENEFINISH);
        Play(5);
        Assert.True(LoadingView.isShow);
        sheets.AwaitImages(all: true);
        Play(0.1f);
        Assert.False(LoadingView.isShow);
    }
}

public class RegenerationScene : TestScene
{
    protected override void Open()
    {
        MainModelVo.Instance.regenerationSize = 2.5f;
        ResourcesManager.LoadBuiltIn(GameData.RegenerationView);
        Stage.Frame();
    }
}

public class RegenerationProgressScene : RegenerationScene
{
    protected override void Open()
    {
        base.Open();
        Tap("btnUpdate");
        DispatchMethod.dispatchEvent(AppEvents.REGENERA_UPDATE_PROGRESS, 0f);
        Play(2);
        DispatchMethod.dispatchEvent(AppEvents.REGENERA_UPDATE_PROGRESS, 0.5f);
    }

    [Fact]
    public void TellsShareAndSpeed()
    {
        Assert.Equal("下载游戏资源：20.00%（512.00KB/2.50MB）", TextOf("m_loadingPercent"));
        Assert.StartsWith("256.0", TextOf("labelSpeed"));
    }
}

public class StartAnimationScene : TestScene
{
    protected override void Open()
    {
        Show(StartAnimation.startAnimation);
        Play(3);
    }

    [Fact]
    public void TurnsItsPagesByItselfAndEndsOnce()
    {
        var ends = 0;
        DispatchMethod.registerEvent(StoryEvents.UI_BEGINNING_PICTURES_END, _ => ends++);
        Play(60);
        Assert.Equal(1, ends);
        Assert.False(Visible("m_texture"));
    }

    [Fact]
    public void WhoTurnsBackFindsThePageAsItWas()
    {
        var story = Find("m_texture").Above<StartAnimation>()!;
        var (place, words) = (story.m_Label.Node.Position, story.m_Label.Text);
        Tap("btnNext");
        Tap("btnNext");
        Tap("btnBack");
        Play(30);
        Assert.Equal((0, place, words, false), (story.m_index, story.m_Label.Node.Position, story.m_Label.Text, Visible("btnBack")));
    }

    [Fact]
    public void APressWritesTheWordsOutAndOnlyTheNextLeavesThePage()
    {
        var story = Find("m_texture").Above<StartAnimation>()!;
        var words = story.m_Label.Node.Get<Typewriter>()!;
        Stage.Press("Return");
        Play(0.2f);
        for (var page = 1; page < 4; page++)
        {
            Assert.False(words.Done);
            Stage.Press("Return");
            Play(30);
            Assert.Equal((page, true), (story.m_index, words.Done));
            Stage.Press("Return");
            Play(0.2f);
        }
        Assert.False(Visible("m_texture"));
    }
}

public class StartAnimationSequelScene : TestScene
{
    protected override void Open()
    {
        Show(StartAnimation.startAnimation);
        for (var press = 0; press < 6; press++) Tap("btnNext");
        Play(1.5f);
        Tap("btnMore");
        Play(9);
    }

    [Fact]
    public void TheTwoExtraPagesWaitForTheirReader()
    {
        Assert.True(Visible("m_typewriterEffectindex5"));
        Tap("btnLastPage");
        Play(5);
        Assert.Equal((false, true), (Visible("m_index5"), Visible("m_typewriterEffectindex6")));
        var ends = TestWorld.Listen(StoryEvents.UI_BEGINNING_PICTURES_END);
        Tap("btnEnd");
        Tap("btnEnd");
        Play(3);
        Assert.Single(ends);
    }
}

public class GameSettingsScene : TestScene
{
    protected override void Open()
    {
        AppConfig.Instance.Version = "1.0.0";
        DispatchMethod.registerEvent(SocialEvents.Backstage_CS_Exchange, _ => { });
        Show(UIConfig.GameSettignsPanel);
    }

    [Fact]
    public void ButtonsSound_AndEscapeCloses()
    {
        AudioManager.Instance.IsInit = true;
        Tap("btnCopyUID");
        Stage.Press("Escape");
        Play(1);
        Assert.Equal(["OnClick", "Back"], Sounds);
        Assert.False(Visible("labelUID"));
    }

    [Fact]
    public void OnlyThePlayerChangesSettings()
    {
        AppConfig.Instance.topSafeSize = 30;
        Find("labelUID").Above<GameSettingsPanel>()!.RefreshPanel();
        Assert.Equal(-1, AppConfig.CustomSafeArea);

        Stage.Drag(Find("sliderMusicVolume"), new Vector2(-300, 0));
        Assert.Equal((0, 0, false), (AudioManager.Instance.musicVolume, Volumes.Music, KesuSound.IsMusic));     // in battle too
        Assert.True(Visible("nodeMuteMusic"));
        UIManager.Instance.ClosePanel(UIConfig.GameSettignsPanel);
        AppConfig.Instance.topSafeSize = 40;
        Show(UIConfig.GameSettignsPanel);
        Find("sliderSafeArea").Get<Slider>()!.Value = 0.555f;
        Assert.Equal((55, (55, 55)), (AppConfig.CustomSafeArea, Stage.Margins));
        Stage.Drag(Find("sliderSafeArea"), new Vector2(300, 0));
        Stage.Frame();
        Assert.Equal((100, (100, 100)), (AppConfig.CustomSafeArea, Stage.Margins));
    }
}

public class NetBreakScene : TestScene
{
    protected static NetBreakView Page(NetBreakReason reason)
    {
        var page = ResourcesManager.LoadBuiltIn(GameData.NetBreakView)!.Get<NetBreakView>()!;
        page.Init(reason);
        return page;
    }

    protected override void Open() => Page(NetBreakReason.Disconnect);
}

public class NetRetryScene : NetBreakScene
{
    protected override void Open() => Page(NetBreakReason.Retry);
}

public class AccountReplacedScene : NetBreakScene
{
    protected override void Open() => Page(NetBreakReason.AccountReplaced);
}

public class CountInScene : NetBreakScene
{
    protected override void Open() => Page(NetBreakReason.Retry).CountIn();
}
