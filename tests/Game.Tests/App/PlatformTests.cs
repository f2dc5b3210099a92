namespace Lantern.Game.Tests;

public class PlatformTests : GameTest
{
    private readonly Channel _channel = new();
    private readonly SDKCallbackMessage _receiver;

    public PlatformTests()
    {
        _receiver = new Node("Sdk").Add<SDKCallbackMessage>();
        SDKManager.m_SDKBase = _channel;
        AppConfig.Instance.isDebugModle = true;
    }

    [Theory]
    [InlineData(1, "1 GetUserId?")]
    [InlineData(5, "5 GetToken? GetUserId? ")]
    [InlineData(11, "11 GetToken? GetUserId? GetExtParams?")]
    [InlineData(12, "12 GetToken? GetUserId?")]
    [InlineData(13, null)]
    public void TheLoginCarriesWhatTheChannelNeedsAndTheLogNoToken(int kind, string? texts)
    {
        (AppConfig.Instance.isAccessPlatformSDK, AppConfig.Instance.SDK_TYPE) = (true, (SDKConfig.SDK_TYPE)kind);
        string? raised = null;
        DispatchMethod.registerEvent(LoginEvents.CD_Login, payload => raised = string.Join(' ', (string[])payload!));
        _receiver.OnGameSDKCallback("""{"callbackType":"Login","code":0,"data":"GetToken?"}""");
        SDKManager.LoginGame();
        Assert.True(SDKConfig.isLogined);
        Assert.Equal(texts, raised);
        Assert.DoesNotContain(Logged, line => line.Contains("GetToken?"));
    }

    [Fact]
    public void WithTheSwitchOffOnlyDeviceCallsGetThrough()
    {
        SDKManager.Login();
        SDKManager.ShowPrivacy("privacy");
        SDKManager.Vibrate(20);
        SDKManager.OpenFile();
        LocalDateManager.SetBool(LocalKey.Vibrate, true);
        SDKManager.Vibrate(20);
        Assert.Equal(["OpenFile", "Vibrate"], _channel.Calls);
    }

    [Theory]
    [InlineData("no json")]
    [InlineData("[1]")]
    [InlineData("""{"callbackType":"Login","code":"0","data":""}""")]
    [InlineData("""{"callbackType":"Login","code":0}""")]
    [InlineData("""{"callbackType":"Login","code":0,"data":{}}""")]
    [InlineData("""{"callbackType":"Login","code":-200,"data":""}""")]
    public void AMalformedOrFailedAnswerSignsNobodyIn(string json)
    {
        _receiver.OnGameSDKCallback(json);
        Assert.False(SDKConfig.isLogined);
    }

    [Fact]
    public void CutOutsBecomeMargins()
    {
        _receiver.OnGameSDKCallback("""
            {"callbackType":"GetSafeInsetRects","code":0,"data":
              {"rect_0":{"top":0,"bottom":80},"rect_1":{"top":2200,"bottom":2340},"rect_2":{"top":300,"bottom":900}}}
            """);
        Assert.Equal((80, 140), (AppConfig.Instance.finalTopSafeArea, AppConfig.Instance.finalBottomSafeSize));
    }

    private sealed class Channel : SDKBase
    {
        public List<string> Calls { get; } = [];

        protected override void Call(string method, object[] args) => Calls.Add(method);
        protected override string Ask(string getter) => getter + "?";
    }
}
