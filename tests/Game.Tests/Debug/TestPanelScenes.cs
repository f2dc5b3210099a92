using System.Runtime.InteropServices;

namespace Lantern.Game.Tests;

public class TestPanelScene : TestScene
{
    protected override void Open()
    {
        AppConfig.Open();
        (AppConfig.Instance.isTestPanle, AppConfig.Instance.homeServer) = (true, new(System.Net.IPAddress.Loopback, 1));
        Play(0.5f);
    }

    [Fact]
    public void SetsTheSpeedAndStepsAside()
    {
        var places = TestWorld.Listen(StoryEvents.CS_SaveGuideInfo);
        Tap("btnSave");
        Assert.Empty(places);

        Find("m_tenths").Get<TextInput>()!.Text = "5";
        Tap("btnSpeed");
        Play(0.1f);
        Assert.Equal((0.5f, false), (Now.Scale, Visible("btnSpeed")));
    }
}

public class ResourceScene : TestScene
{
    protected override void Open() => Show(TestResource.Template);

    [Fact]
    public void TellsHowFarAScreenComes()
    {
        Tap("btnLoad");
        Tap("btnBuiltIn");
        Assert.Equal(("资源加载成功  + 创建成功", "Resource资源加载已成功"), (TextOf("m_text"), TextOf("m_text2")));
    }

    [Fact]
    public void ChoicesAreLaidOutAsWindowsReadsThem() =>
        Assert.Equal((152, 64), (Marshal.SizeOf<OpenDialogFile>(), Marshal.SizeOf<OpenDialogDir>()));
}

public class InspectorScene : TestScene
{
    protected override void Open() => Show(TestFight.Path);
}

public class DemoScene : TestScene
{
    private DemoModule _module = null!;

    protected override void Open()
    {
        _module = new DemoModule();
        DispatchMethod.dispatchEvent(DebugEvents.DEMO_MODEL_ADD);
        Play(0.1f);
    }

    [Fact]
    public void ShowsItsDataUntilItsButtonIsPressed()
    {
        Assert.Equal("MVC", TextOf("DemoView(Clone)/Label"));
        Tap("DemoView(Clone)/Button");
        Assert.Equal((false, null), (Visible("DemoView(Clone)"), _module.model));
    }
}

public class TouchDrumsScene : TestScene
{
    protected override void Open()
    {
        Show(TouchDrums.Template);
        Play(0.2f);
    }

    [Fact]
    public void TheLargeDrumsCountAndGoWithTheirPage()
    {
        Tap("LeftUpBtn");
        Tap("RightDownBtn");
        Play(0.1f);
        Assert.Equal("2", TextOf("m_taps"));
        Tap("btnAway");
        Play(0.5f);
        Assert.False(Visible("RightDownBtn"));
    }
}
