/*
 * Pins down how UIManager opens, stacks, queues and closes screens. The constructor starts the
 * interface anew for each test, and Template registers a panel whose ProbeScreen carries the
 * screen type in question. ProbeScreen writes its life steps and clicks into Told, from which the
 * tests read order and delivery. Screens are opened and closed by template id, while the nodes
 * they produce carry "(Clone)" after that id.
 */
namespace Lantern.Game.Tests;

public class UIManagerTests : GameTest
{
    public UIManagerTests() => StartInterface();

    private static UIManager Screens => UIManager.Instance;

    [Fact]
    public void DataArrivesBeforeTheFirstFrameAndAgainOnReopening()
    {
        var id = Template("Bag@01", UIBaseType.BagView);
        var screen = Screens.OpenPanel(id, "first")!;
        Stage.Frame();
        // Opening an id that is already open gives back the same node and hands the new data to
        // OnReInit; OnInit does not run again.
        Assert.Same(screen, Screens.OpenPanel(id, "second"));
        Screens.ClosePanel(id);
        // The probe is fetched before the frame that finishes the closing, so its notes can still
        // be read. The pool name in them is the part of "Bag@01" before the at sign.
        var probe = screen.Get<ProbeScreen>()!;
        Stage.Frame();
        Assert.Equal(["awake", "events", "load", "init first in pool Bag", "again second", "no events"], probe.Told);
        Assert.Equal(0, Screens.getViewsCount);
    }

    [Fact]
    public void TheTypeDecidesWhatIsOnTopAndTheTopSwallowsTouches()
    {
        var box = Show(Template("Box@01", UIBaseType.TipsBox, """<panel name="inner"/>"""));
        var bag = Show(Template("Bag@01", UIBaseType.BagView, """<node name="button" touch="90 90" click="OnClick"/>"""));
        // The box was opened first and still lies higher, so type outranks the order of opening
        // here. Its inner panel moves along to 41, just above its own screen.
        Assert.Equal([20, 40, 41], new[] { bag, box, Find("inner") }.Select(node => node.Get<Panel>()!.Depth));
        Assert.False(Screens.inOnlyView(UIBaseType.BagView, true));

        Stage.Tap(Find("button"));
        Assert.DoesNotContain("click", bag.Get<ProbeScreen>()!.Told.Concat(box.Get<ProbeScreen>()!.Told));
        // The type passed in is the one to spare: the bag survives, and its button can be reached
        // once the box is gone.
        Screens.RemoveAllPanel(UIBaseType.BagView);
        Tap("button");
        Assert.Contains("click", bag.Get<ProbeScreen>()!.Told);
    }

    [Fact]
    public void TheCityCountsAsAloneUnderAToastButNotOverTheBag()
    {
        Show(Template("Main@01", UIBaseType.MainView));
        Show(Template("Toast@01", UIBaseType.TipsTxet));
        Assert.True(Screens.isOnlyMainView);
        Show(Template("Bag@01", UIBaseType.BagView));
        // The bag counts because ProbeScreen lets only that type cover the city.
        // IsInMainView(false) stays true all the same, since the main screen is still open
        // underneath.
        Assert.False(Screens.isOnlyMainView);
        Assert.True(Screens.IsInMainView(false));
    }

    [Fact]
    public void WhatIsOpenedLiesInFrontAlsoWhenItWasOpenBefore()
    {
        var tasks = Show(Template("Tasks@01", UIBaseType.EconomyView));
        var map = Show(Template("Map@01", UIBaseType.LevelSelectView));
        // The point is the middle of the 1280 by 720 screen, where both screens lie. Type does not
        // separate these two, so the one opened last is in front.
        Assert.Equal(map, Stage.Under(new(640, 360)));
        Screens.OpenPanel("Tasks@01");
        Assert.Equal(tasks, Stage.Under(new(640, 360)));
        Screens.ClosePanel("Tasks@01");
        Stage.Frame();
        Assert.Equal(map, Stage.Under(new(640, 360)));
    }

    [Fact]
    public void QueuedScreensFollowEachOtherAndAMissingOneIsPassedOver()
    {
        List<Node> opened = [];
        // The third argument makes a screen wait for its turn. The id without a template must
        // neither call back nor hold up B, which opens once A is destroyed.
        foreach (var id in new[] { Template("A@01", UIBaseType.Tips), "Missing@01", Template("B@01", UIBaseType.Tips) })
            Screens.OpenPanel(id, null, true, opened.Add);
        Play(0.1f);
        Assert.Single(opened).Destroy();
        Play(0.1f);
        Assert.Equal(["A@01(Clone)", "B@01(Clone)"], opened.Select(node => node.Name));
    }

    [Fact]
    public void AScreenThatWaitsDoesNotOpenWhereThePlayerHasGoneMeanwhile()
    {
        List<string> opened = [];
        Queue("LevelUp@01");
        Queue("Chapter@01");
        // LevelUp opened at once and Chapter is waiting behind it. The queue is emptied before the
        // screens are removed, as clearing the screen would otherwise give Chapter its turn.
        Screens.ForgetWaiting();
        Screens.RemoveAllPanel();
        Play(0.1f);
        Queue("Later@01");
        Assert.Equal(["LevelUp@01", "Later@01"], opened);

        void Queue(string id) => Screens.OpenPanel(Template(id, UIBaseType.Tips), null, true, _ => opened.Add(id));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AScreenReopenedWhileItClosesIsANewOneThatStays(bool gently)
    {
        var id = Template("Bag@01", UIBaseType.BagView);
        var old = Show(id);
        if (gently) old.Get<UIBaseView>()!.CloseView();
        else Screens.ClosePanel(id);
        // The old screen is still closing, so it must not be handed out again.
        var fresh = Screens.OpenPanel(id);
        Play(0.5f);
        Assert.False(old.Alive());
        // Both lookups, by type and by id, have to lead to the new screen: the old one must not
        // take the new entry with it when it finally goes.
        Assert.Same(fresh, Screens.GetView(UIBaseType.BagView)?.Node);
        Assert.Same(fresh, Screens.GetPanel(id)?.Node);
    }

    /// <summary>
    /// Each row is the name of a setting that is spliced into the template as an attribute, so it
    /// must match the member of the screen exactly.
    /// </summary>
    [Theory]
    [InlineData("m_PlayTween")]
    [InlineData("m_isPlayTransition")]
    [InlineData("blurMaskEnabled")]
    public void EveryOpeningEndsInPlaceAndClosingWorksInAPause(string effect)
    {
        // Opening and closing must run on real time, or they would never finish in a pause.
        Now.Scale = 0;
        var told = 0;
        DispatchMethod.registerEvent("closed", _ => told++);
        var screen = Show(Template("Bag@01", UIBaseType.BagView, """<node name="child"/>""", $"{effect}=\"true\""));
        Play(0.6f);
        Assert.True(Screens.CheckViewTweenEnd(UIBaseType.BagView, true));
        Assert.Equal((0, 0, 1), (screen.Position.X, screen.Position.Y, Find("child").Scale.X));
        Assert.Equal(effect == "blurMaskEnabled", screen.Below<Picture>().Any(picture => picture.Image != null));

        // The argument names an event that is raised on closing, exactly once.
        screen.Get<UIBaseView>()!.CloseView("closed");
        Play(0.2f);
        Assert.Equal((false, 1), (screen.Alive(), told));
    }

    [Fact]
    public void TheCurtainOfASlowScreenLiftsByItself()
    {
        Show(Template("Bag@01", UIBaseType.BagView, settings: "m_ShowLoading=\"true\""));
        // Nothing here reports that loading is done, so the curtain has to lift on its own between
        // 1.3 s and 1.6 s.
        Play(1.3f);
        Assert.True(Screens.HasView(UIBaseType.UITransitionEffect));
        Play(0.3f);
        Assert.False(Screens.HasView(UIBaseType.UITransitionEffect));
    }

    [Fact]
    public void ADialogAnswersOnceHoweverOftenItIsTapped()
    {
        var bought = 0;
        var dialog = Show(TestTemplates.Add("Buy@01", """<panel><Dialog/><node name="yes" touch="90 90" click="OnConfirm"/></panel>"""));
        dialog.Get<Dialog>()!.SetData("", "", "", "", () => bought++);
        Tap("yes");
        // No frame passes between the taps, so the dialog itself has to ignore the second one.
        Tap("yes");
        Play(0.2f);
        Assert.Equal((1, false), (bought, dialog.Alive()));
    }

    /// <summary>
    /// Returns the id, so that the call can stand directly inside Show or OpenPanel. Settings
    /// become attributes of the ProbeScreen and children follow it inside the panel.
    /// </summary>
    private static string Template(string id, UIBaseType type, string children = "", string settings = "") =>
        TestTemplates.Add(id, $"""<panel><ProbeScreen m_UIBaseType="{type}" {settings}/>{children}</panel>""");
}

/// <summary>A screen that notes the steps of its life.</summary>
public class ProbeScreen : UIBaseView
{
    public readonly List<string> Told = [];

    public override bool CoversTheCity => m_UIBaseType == UIBaseType.BagView;
    public override bool IsOverlay => m_UIBaseType == UIBaseType.MainView || base.IsOverlay;

    [Op] public void OnReInit() => Told.Add($"again {_data}");
    /// <summary>
    /// Reached by name from click="OnClick" in the templates, so a rename has to be made there too.
    /// </summary>
    [Op] public void OnClick() => Told.Add("click");

    protected override void OnAwake() => Told.Add("awake");
    protected override void RegistEvent() => Told.Add("events");
    protected override void LoadResource() => Told.Add("load");
    protected override void OnInit() => Told.Add($"init {_data} in pool {mPoolName}");
    protected override void RemoveEvent() => Told.Add("no events");
}
