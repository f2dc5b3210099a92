/*
 * Checks single widgets: groups, lists, buttons, tweens, a radar chart, placement helpers and the
 * tuned configuration. Most tests mount a template through Widget, act by tap or direct call, and
 * let Play or Stage.Frame move time to a point where the expected value can be worked out by hand.
 * The last two tests need StartInterface because the loaded GameConfigSpace takes over from
 * built-in defaults there. Values set on that instance must be in place before the static getters
 * are asked.
 */
namespace Lantern.Game.Tests;

public class WidgetTests : GameTest
{
    [Fact]
    public void AGroupReportsWhatThePlayerChoosesAndNotWhatCodeSets()
    {
        var group = Widget("""<grid cell="100 50"><ToggleGroup/><toggle times="3" size="90 40" group="1"/></grid>""").Get<ToggleGroup>()!;
        var toggles = group.Node.Below<Toggle>();
        List<int> told = [];
        group.SelectChangedEvent += told.Add;
        group.SetSelected(2);
        Tap(toggles[0].Node);
        // Tapping the toggle that is already on neither reports it again nor switches it off, so 0
        // is told once. The 2 set from code is not told at all.
        Tap(toggles[0].Node);
        Assert.Equal([0], told);
        Assert.Equal([true, false, false], toggles.Select(toggle => toggle.Value));
    }

    [Fact]
    public void ADropDownReportsTheDataOfItsOptionAndClosesOnATapElsewhere()
    {
        var list = Widget("""
            <node>
              <UIPopupListNew/>
              <node name="elsewhere" at="400 0" touch="90 90"/>
              <label bind="labelCurrent btnShow nodeArrow" touch="200 40"/>
              <grid bind="gridItems" at="0 -50" cell="200 44" perLine="1"/>
              <label bind="itemPrefab" touch="200 40"/>
            </node>
            """).Get<UIPopupListNew>()!;
        list.AddItem("A", 1);
        list.AddItem("B", 2);
        object? chosen = null;
        // The callback hands over the option's data, here 2, and not its text.
        list.SelectChangedEvent = (_, data) => chosen = data;

        Tap(list.btnShow);
        Tap("B");
        Assert.Equal(("B", 2, false), (list.Value, chosen, Visible("A")));
        Tap(list.btnShow);
        Assert.True(Visible("A"));
        // The tap lands on a node outside the list, and the open options must still notice it.
        Tap("elsewhere");
        Assert.False(Visible("A"));
    }

    [Fact]
    public void AnInactiveButtonIsGreyDeafAndComesBackAsItWas()
    {
        var button = Widget("""<button art="common_Common/button_primary"><ButtonState/><label text="OK" color="000000"/></button>""");
        var label = button.Below<Label>()[0];
        button.Get<ButtonState>()!.Activate(false, true);
        // Greying works by putting a colour tag in front of the text. Activating again has to
        // remove that tag and leave the label's own black untouched.
        Assert.Equal((true, "[808080]OK", null), (button.Get<Picture>()!.Gray, label.Text, Stage.Tap(button)));
        button.Get<ButtonState>()!.Activate(true, true);
        Assert.Equal((false, "OK", Color.Black, button), (button.Get<Picture>()!.Gray, label.Text, label.Color, Stage.Tap(button)));
    }

    [Fact]
    public void AHeldButtonRepeatsAfterHalfASecond()
    {
        var calls = 0;
        var held = UIButtonLongPressEvent.Get(new Node("Button"));
        held.onLongPress = _ => calls++;
        held.OnPress(true);
        Play(0.45f);
        Assert.Equal(0, calls);
        // Nothing fires in the first 0.45 s, yet three calls have come by 1.1 s, so the repeats
        // follow each other faster than the first one came.
        Play(0.65f);
        Assert.Equal(3, calls);
    }

    [Fact]
    public void OneOffFadesAndMovesEndExactlyAndLeave()
    {
        var node = Widget("""<picture art="common_Common/row"/>""");
        WidgetTools.SetAlpha(node, 1, 0, 0.5f, 0.2f);
        node.Add<AddMove>().OnPlay(WardType.Up, -50, 100);
        // The fade waits 0.2 s and lasts 0.5 s, so at 0.45 s it is half done and alpha is about
        // 0.5.
        Play(0.45f);
        Assert.Equal(0.5, node.Alpha, 0.05);
        Play(0.5f);
        Assert.Equal(0, node.Alpha);
        Assert.Equal(-50, node.Position.Y, 0.001);
        // Only the picture is left, so the helpers for the fade and the move must remove
        // themselves when they finish.
        Assert.IsType<Picture>(Assert.Single(node.Components));
    }

    [Fact]
    public void RelativeTweensAddUpAndAShakeLeavesNoTrace()
    {
        var node = Widget("""<node at="7 7"><TweenMove to="10 0"/><TweenMove2 to="0 5"/><ShakeBy by="4 0"/></node>""");
        Play(1.2f);
        // The start 7, 7 plus 10, 0 plus 0, 5 gives 17, 12. Each tween has to add its own change
        // instead of writing an absolute position, and the shake must add up to nothing.
        Assert.Equal(0, Vector3.Distance(new Vector3(17, 12, 0), node.Position), 0.001);
    }

    [Fact]
    public void ASkippedEntryAnimationNeverStarts()
    {
        var node = Widget("""<node><EnterItemScale playOnAwakeDelay="0.5"/></node>""");
        node.Get<EnterItemScale>()!.End();
        // This runs just past the 0.5 s delay, where an animation that had only been postponed
        // would already have changed the scale.
        Play(0.55f);
        Assert.Equal(Vector3.One, node.Scale);
    }

    [Theory, InlineData(30), InlineData(60), InlineData(240)]
    public void AnEntryAnimationIsAsFastOnEveryScreen(int rate)
    {
        var node = Widget("""<node><EnterItemScale playOnAwake="false" FromScale="2"/></node>""");
        node.Get<EnterItemScale>()!.Begin();
        // Each rate covers the same 0.1 s, for example 3 frames of 1/30 s or 24 of 1/240 s, so the
        // scale on its way from 2 to 1 must read 1.4 in each case.
        for (var frame = 0; frame < rate / 10; frame++) Stage.Frame(1f / rate);
        Assert.Equal(1.4f, node.Scale.X, 0.01);
    }

    [Fact]
    public void ARadarKeepsItsCornersWithinTheChart()
    {
        var radar = Widget("""<node><UIRadar/><node bind="radarPointPrefab"/></node>""").Get<UIRadar>()!;
        radar.Init([0.2f, 0.2f, 0.2f, 0.2f, 0.2f], Color.White);
        radar.Init([1, 3, -1, 0.5f], Color.White);
        // A full value lies 200 from the centre. 3 is cut to 1 and -1 to 0, 0.5 gives 100, and the
        // fifth corner, which got no value this time, falls back to 0 instead of keeping its 0.2.
        Assert.Equal([200, 200, 0, 100, 0], radar.radarPoints.Select(point => MathF.Round(point.Position.Length())));
        Assert.Equal(200, radar.radarPoints[1].Position.Y, 0.01);
    }

    [Fact]
    public void ThingsArePinnedToTheEdgesAndCarriedBetweenCameras()
    {
        var marker = Widget("""<node at="0 0 3"/>""");
        ScreenPlaces.rightUp(marker, -10, -20);
        // Offsets count from the top right corner at 640, 360, which gives 630 and 340; the depth
        // of 3 is kept.
        Assert.Equal(0, Vector3.Distance(new Vector3(630, 340, 3), marker.Position), 0.01);

        var stageCamera = new Node("Stage camera") { Position = new Vector3(1000, 0, 0) }.Add<Camera>();
        var unit = new Node("Unit") { Position = new Vector3(1100, 50, 0) };
        var seen = ScreenPlaces.get3dTo2D(unit, marker.Parent, UIManager.Instance.UICamera, stageCamera);
        // The unit stands 100 right of and 50 above the stage camera, and that offset is what
        // arrives in the parent's coordinates.
        Assert.Equal(0, Vector3.Distance(new Vector3(100, 50, 0), seen), 0.01);
    }

    [Fact]
    public void TunedValuesReplaceTheDefaultsOnceLoaded()
    {
        // Without a loaded instance the static getters answer with built-in defaults, so this has
        // to come before StartInterface.
        Assert.Equal((10012, "[FFFFFF]"), (GameConfigSpace.Static_GetWuTaiJu, GameColor.Static_GetQualityColor(3)));
        StartInterface();
        var settings = GameConfigSpace.Instance!;
        (settings.StoreRefreshTimes, settings.EventWait) = (["Food=2", "=9", "Food = 3"], ["ask", "answer", "odd"]);
        Assert.Equal((8008, "[ffffff]"), (GameConfigSpace.Static_GetWuTaiJu, GameColor.Static_GetQualityColor(99)));
        // Spaces around the equals sign are ignored, and of two entries for one name the later
        // wins, hence 3. The entry without a name does no harm, and a name that is not listed gets
        // 12.
        Assert.Equal((3, 12), (GameConfigSpace.Static_GetStoreRefreshTimes("Food"), GameConfigSpace.Static_GetStoreRefreshTimes("Guild")));
        Assert.Equal((5, 0), (GameColor.Static_GetPropZiInfo(1).Count, GameColor.Static_GetPropZiInfo(99).Count));

        // Events are listed in pairs of question and answer. "odd" has no partner, so there is
        // nothing to wait for. Asking about "ask" also starts a wait, which the answer then
        // clears.
        Assert.Equal((true, false), (GameConfigSpace.Static_cheakNeedView("ask"), GameConfigSpace.Static_cheakNeedView("odd")));
        GameConfigSpace.Static_clearView("answer");
        Assert.Empty(settings.EventPool);
    }

    [Fact]
    public void ALateAnswerIsAwaitedInSightUntilItComesOrIsGivenUp()
    {
        StartInterface();
        _ = new MainModule();
        GameConfigSpace.Instance!.EventWait = ["ask", "answer"];
        DispatchMethod.Requested.Tell(new SentRequest("ask", []));
        // The wait stays hidden at first, so quick answers show nothing; it comes into view
        // between 1.9 s and 2.2 s.
        Play(1.9f);
        Assert.False(Visible("NetWaitView(Clone)"));
        Play(0.3f);
        Assert.True(Visible("NetWaitView(Clone)"));
        GameConfigSpace.Static_clearView("answer");
        Play(0.1f);
        Assert.False(Visible("NetWaitView(Clone)"));

        GameConfigSpace.Static_cheakNeedView("ask", 2);
        Play(3);
        Assert.True(Visible("NetWaitView(Clone)"));
        // No answer comes this time. Within 15 s the wait is given up, and it must leave the pool
        // as well as the screen.
        Play(12);
        Assert.False(Visible("NetWaitView(Clone)"));
        Assert.Empty(GameConfigSpace.Instance.EventPool);
    }

    private Node Widget(string xml) => Show(TestTemplates.Add("Widget@01", xml));
}
