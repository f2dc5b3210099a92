namespace Lantern.Game.Tests;

/// <summary>The main module's timers, clock and reward popups.</summary>
public class MainModuleTests : PlayThrough
{
    private const int Coin = 999998;

    private static Node? Popup => MainModule.instance!.tips is { } tips && tips.Alive() ? tips : null;

    [Fact]
    public void TheServersPushesShowAnEffectsRewardATipAndThePlayTime()
    {
        NewRoleInTheWorld();
        OnServer(player =>
        {
            player.Send("SC_GetServerCountDown_Ret", 90_000);
            player.Send("SC_GeneralTipsCode_Ret", 10018);
            player.Send("SC_GetEffectItemReward_Ret", 1, "{[1]=7}", "{{list={{itemID=9999,count=5}}}}", "{}", "{}");
        });
        Assert.Equal(90, MainModule.countDownTime);
        Assert.Single(Toasts);
        Assert.NotNull(Popup);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(600_000)]
    public void ATimerRunsOnceASecondLateAndMayReplaceOthers(int secondsOpen)
    {
        Boot();
        MainModule.nowTime = secondsOpen;
        var calls = new List<string>();
        void Old() => calls.Add("old");
        void Dropped() => calls.Add("dropped");
        void New()
        {
            calls.Add("new");
            MainModule.OnRemoveTimeCallFunc(Dropped);
        }

        MainModule.OnRegisterTimeCallFunc(5, Old);
        foreach (var call in new[] { Old, Dropped, New }) MainModule.OnRegisterTimeCallFunc(0, call);
        Play(0.9f);
        Assert.Empty(calls);
        Play(7);
        Assert.Equal(["new", "old"], calls);
    }

    [Fact]
    public void TheClockRunsAtThePlayersRateAndPastMidnight()
    {
        NewRoleInTheWorld();
        OnServer(player => player.Own["PLAYER_TIME_SPEED"] = 60f);
        (MainModule.nowHour, MainModule.nowMinute, MainModule.nowSecond) = (23.2f, 58, 0);
        Play(3.5f);
        Assert.Equal(("00", "01"), (TextOf("hour"), TextOf("minute")));
    }

    [Fact]
    public void TheClockFollowsTheMachinesWhenThatIsSetBackByDays()
    {
        NewRoleInTheWorld();
        Stage.SetClock(TimeSpan.FromHours(-50));
        Play(0.5f);
        Assert.Equal("10", TextOf("hour"));
    }

    [Fact]
    public void RewardsWaitForTheLoadingPageAndForEachOther()
    {
        NewRoleInTheWorld();
        var done = false;
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
        Announce($"{{{{itemID={Coin},count=5}},{{itemID=7,count=1}},{{itemID={Coin},count=6}}}}");
        Announce($"{{{{itemID={Coin},count=-50}}}}");
        MainModule.ShowReward(() => done = true);
        Play(4);
        Assert.Null(Popup);

        DispatchMethod.dispatchEvent(AppEvents.Loading_View_Remove);
        Until(() => Popup != null);
        Assert.Contains(Popup!.Get<TipsItemShow>()!.itemSlotList.Single().Below<Label>(), label => label.Text.EndsWith("11"));
        Dismiss();
        Assert.Equal(("50", false), (Popup.Get<DisappearTips>()!.body!.Text, done));
        Dismiss();
        Assert.True(done && Popup == null);
    }

    [Fact]
    public void ARewardWaitsUntilThePromptToReadAloudHasGone()
    {
        NewRoleInTheWorld();
        var prompt = TipsTeacher.Open("apple", "apple", 60);
        Announce($"{{{{itemID={Coin},count=5}}}}");
        Play(4);
        Assert.Null(Popup);
        prompt.Node.Get<DisappearTips>()!.CloseView();
        Until(() => Popup != null);
    }

    [Fact]
    public void ARareItemIsRevealedOnceBeforeTheSummary()
    {
        NewRoleInTheWorld();
        using var tables = new Lua.DesignTables(Path.Combine(Content.Locate(), "scripts"));
        var rare = tables.Rows("items").First(item => item.Int("quality") == 5).Id;
        Announce($"{{{{itemID={rare},count=1}},{{itemID={rare},count=1}}}}");
        Play(1);
        Assert.False(Popup!.Shown);
        Tap(MainModule.instance!.animation!);
        Play(0.5f);
        Assert.True(Popup.Shown);
    }

    private void Announce(string records) => OnServer(player => player.Send("SC_GetItemReward_Ret", records));

    private void Dismiss()
    {
        Play(0.6f);
        Tap(Popup!);
        Play(0.5f);
    }
}
