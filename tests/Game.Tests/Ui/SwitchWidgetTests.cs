/*
 * Mounts small XML templates and checks what the components written in them do to their nodes. A
 * test puts its markup through Widget, changes global state or dispatches an event, runs time with
 * Play where the component works over frames, and reads the node back. The bind names in the
 * markup match component members such as showPoint or IconB, so renaming a member means changing
 * the template too. Tests that need player data call StartInterface, then log in a TestWorld, and
 * only then mount the widget.
 */
namespace Lantern.Game.Tests;

public class SwitchWidgetTests : GameTest
{
    [Fact]
    public void WhatIsShownFollowsTheInputAndTheBuild()
    {
        (AppConfig.Instance.isPublish, GameData.inputType) = (true, InputType.touch);
        // Both globals are set before mounting because the first assertion follows without a Play,
        // so the components must have read them by then.
        Widget("""
            <node><FSetShowFade/><node bind="PianoObj"/><node bind="touchObj"/><node name="aid"><PublishGameobject/></node></node>
            """);
        Assert.Equal((true, false, false), (Visible("PianoObj"), Visible("touchObj"), Visible("aid")));
        // The input changes while the widget is up; the frames that follow must swap the two
        // nodes, so reading the input once at the start is not enough.
        GameData.inputType = InputType.piano;
        Play(0.1f);
        Assert.Equal((false, true), (Visible("PianoObj"), Visible("touchObj")));
    }

    [Fact]
    public void ALoadingBarAndAMarkAnswerTheirEvents()
    {
        var bar = Widget("""<slider bind="mSlider"><UI_CommonLoadingViewProc/><ToggleItem m_index="3"/></slider>""");
        // The index travels as text and has to match m_index="3" for the mark to switch on.
        DispatchMethod.dispatchEvent(UiEvents.ToggleItemEvent, "3");
        bar.Get<UI_CommonLoadingViewProc>()!.progressProc(30, 120);
        // This event only hides the bar. Its components can still be read, 30 of 120 giving 0.25,
        // and it must still hear the destroy event while hidden.
        DispatchMethod.dispatchEvent(UiEvents.mDisActiveCommonLoadingView);
        Assert.Equal((true, 0.25f, false), (bar.Get<ToggleItem>()!.isState, bar.Get<Slider>()!.Value, bar.Shown));
        DispatchMethod.dispatchEvent(UiEvents.mDestroyCommonLoadingView);
        Assert.False(bar.Alive());
    }

    [Fact]
    public void TheNewestBubbleLiesOnTop()
    {
        var page = Widget("""<node><node times="2"><TipDialogueBox/><picture bind="sprite"/><label bind="label"/></node></node>""");
        // Each bubble takes two neighbouring depths, its sprite below its label: 0 and 1 for the
        // first, 2 and 3 for the second. The later bubble therefore covers the earlier one whole
        // instead of mixing with it.
        Assert.Equal([0, 1, 2, 3], page.Below<TipDialogueBox>().SelectMany(box => new[] { box.sprite.Depth, box.label.Depth }));
    }

    [Fact]
    public void AHitMarkerNeverPopsUpTwiceInOnePlace()
    {
        var marker = Widget("""<picture><ChangeShow toScale="2"/><node bind="showPoint" times="2"/></picture>""").Get<ChangeShow>()!;
        // With two points the index has to alternate, here 1, 0, 1, and the 0.2 s between shows is
        // enough for the scale to arrive at toScale.
        foreach (var point in (int[])[1, 0, 1])
        {
            marker.Show();
            Play(0.2f);
            Assert.Equal((point, 2), (marker.showCount, marker.Node.Scale.X));
        }
    }

    [Fact]
    public void ValuesGlideToTheirEnds()
    {
        var page = Widget("""
            <node>
              <label bind="showLabel"><ChangeState isChangeA="true" indext="1" changeType="Reduice" changeSpeed="2"/></label>
              <node name="water"><Ui.wave/></node>
              <picture name="frames"><UI2DSpriteAnimation2 frames="a|b|c" speed="50"/></picture>
              <label bind="thisLabel"><TypeEffectSetup waitForStartType="1"/></label>
              <node name="notice"><DisappearShow/></node>
            </node>
            """);
        page.Below<wave>()[0].SetValue(0.5f);
        // Nothing has been typed before time passes. The later check uses StartsWith, which leaves
        // open how far the typing has got.
        Assert.Equal("", TextOf("thisLabel"));
        // One run serves all the effects on the page, so it has to outlast the slowest of them;
        // the water, for example, must have reached 50 for a value of 0.5.
        Play(2.1f);
        Assert.Equal((0, 50), (Find("showLabel").Get<Label>()!.Alpha, Find("water").Position.Y));
        Assert.Equal(("b", false), (Find("frames").Get<Picture>()!.Name, Visible("notice")));
        Assert.StartsWith("很久很久以前", TextOf("thisLabel"));
    }

    /// <summary>
    /// The two rows lie on either side of the price: 499 is one short and gives red, while exactly
    /// 500 already counts as enough and gives green. The price is read from the label's text,
    /// through its bold markup.
    /// </summary>
    [Theory]
    [InlineData(499, 1, 0), InlineData(500, 0, 1)]
    public void APriceIsRedUntilThePlayerCanPayIt(int gold, float red, float green)
    {
        StartInterface();
        new TestWorld().Login((PropIDType.PLAYER_GOLD, gold));
        var price = Widget("""<label text="[b]500[/b]"><LabelColor m_type="PLAYER_GOLD"/></label>""").Get<Label>()!;
        Assert.Equal(new Color(red, green, 0), price.Color);
    }

    [Fact]
    public void CompanionsOfARadialFillAreCutAtTheSameAngle()
    {
        var cut = Widget("""
            <node><RoundCut/><picture bind="m_target" amount="0.6"/>
              <picture bind="m_onelseList" size="50 50"/><picture bind="m_onelseList" size="100 50"/>
            </node>
            """).Get<RoundCut>()!;
        // The square icon has the same angle at the same fraction, so it copies the target's 0.6.
        Assert.Equal(0.6f, cut.m_onelseList[0].Amount, 0.001f);
        // On an icon twice as wide as high, the cut has to be stretched with it. 0.6 of a turn
        // lies 54 degrees short of 0.75; doubling the tangent turns 54 into about 70 degrees,
        // which leaves roughly 0.555. With a ratio of 1 the same formula returns 0.6.
        Assert.Equal(0.75f - MathF.Atan(2 * MathF.Tan(0.3f * MathF.PI)) / MathF.Tau, cut.m_onelseList[1].Amount, 0.001f);
    }

    /// <summary>
    /// The picture starts at 200 by 360. Scale mode keeps the width and doubles the scale, as 360
    /// times 2 is 720; size mode keeps the scale at 1 and widens the picture to 1280 instead.
    /// </summary>
    [Theory]
    [InlineData("AdjustMode_Scale", 200, 2), InlineData("AdjustMode_Size_All", 1280, 1)]
    public void ABackdropGrowsToCoverTheScreen(string mode, float width, float scale)
    {
        var backdrop = Widget($"""<picture size="200 360"><UIBackgroundAdjustor adjustMode="{mode}"/></picture>""");
        Assert.Equal((width, scale), (backdrop.Get<Picture>()!.Width, backdrop.Scale.Y));
    }

    [Fact]
    public void TheKeyRelayPressesTheSelectedButtonOnce()
    {
        var button = Widget("""<button size="50 50"><InputSelectFoucsMove/></button>""");
        var presses = 0;
        button.Get<Button>()!.Clicks.Add(_ => presses++);
        // A key press has no position, so the relay depends on this selection to know which button
        // to press. The frames after the key would reveal a second press.
        Pointer.Selected = button;
        Stage.Press("Return");
        Play(0.1f);
        Assert.Equal(1, presses);
    }

    [Fact]
    public void TheCallsAreTunedByTheSpeedOfTheGame()
    {
        var tuning = Widget("""<node><TestSoundSpeed low="0.5" fast="2"/></node>""");
        Now.Scale = 1.5f;
        Assert.Equal(2, TestSoundSpeed.Factor);
        // Factor is static and outlives the component, so destroying it must put 1 back even
        // though the game still runs at 1.5.
        tuning.Destroy();
        Assert.Equal(1, TestSoundSpeed.Factor);
    }

    [Fact]
    public void AScrolledWheelTurnsAndKeepsItsIconsUpright()
    {
        var wheel = Widget("""
            <panel bind="Panel" clip="200 200">
              <Round2/><node bind="Round"><node bind="IconA"/><node bind="IconB"/><node bind="IconC"/></node>
            </panel>
            """).Get<Round2>()!;
        wheel.Panel.ClipOffset = new Vector2(0, -400);
        Play(0.1f);
        // The icon is a child of the turned wheel, so a world angle of 0 means that it turns back
        // by as much as the wheel turns.
        Assert.Equal((53, 0), (MathF.Round(wheel.Round.WorldAngles.Z), MathF.Round(wheel.IconB.WorldAngles.Z)));
    }

    [Fact]
    public void TheMusicFollowsItsSwitch()
    {
        var speaker = Widget("<node><Speaker/><SetBGMusic/></node>").Get<Speaker>()!;
        // The setting changes after the speaker is up, so the volume has to follow it while
        // running.
        LocalDateManager.SetBool(LocalKey.Music, false);
        Play(0.1f);
        Assert.Equal(0, speaker.Volume);
    }

    [Fact]
    public void PreloadingPassesOverUnknownMonsters()
    {
        StartInterface();
        new TestWorld().Login();
        // The list is split at the bar, and an id without a monster must be skipped without
        // leaving an entry in Errors.
        var scene = Widget("""<node><LoadingInAdvance listId="3011|424242" listAttributes="1"/><LoadTeam1Tean2/></node>""");
        Play(0.1f);
        Assert.Equal("Goddess@05(Clone)", scene.Get<LoadTeam1Tean2>()!.prefabName);
        Assert.Empty(Errors);
    }

    private Node Widget(string xml) => Show(TestTemplates.Add("Widget@01", xml));
}
