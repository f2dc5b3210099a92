namespace Lantern.Game.Tests;

public class MovingWidgetTests : GameTest
{
    [Fact]
    public void AWheelTurnsOnePositionAtATimeAndNotPastItsEnd()
    {
        var wheel = Widget("""
            <node turn="0 0 -53.15">
              <RoundRotation/>
              <node bind="IconA IconB IconC"/>
              <node bind="LayerA"/><node bind="LayerB"/><node bind="LayerC"/>
              <label bind="L_LabelI"/>
              <picture bind="PurpleLight"><FadeTween from="0" to="1" enabled="false"/></picture>
            </node>
            """).Get<RoundRotation>()!;
        for (var turn = 0; turn < 3; turn++)
        {
            wheel.RotationUp();
            wheel.RotationUp();
            Play(0.7f);
            Assert.Equal(Math.Min(turn + 1, 2), wheel.State);
        }
        Assert.Equal(RoundRotation.StepAngle, wheel.Angle, 0.01f);
        Assert.Equal((false, false, true), (wheel.LayerA.Shown, wheel.LayerB.Shown, wheel.LayerC.Shown));
    }

    [Fact]
    public void TwoPagesTurnByTheirButtonsWhichRestAtTheEnds()
    {
        var pages = Widget("""
            <node>
              <ClipScale/>
              <panel bind="goself" clip="1042 300" scroll="x"><picture art="common_Common/row" size="2084 300" at="521 0"/></panel>
              <picture bind="lobj" at="-600 0" touch="60 60" click="lmove"/>
              <picture bind="robj" at="600 0" touch="60 60" click="rmove"/>
              <picture bind="sp1"/>
            </node>
            """).Get<ClipScale>()!;
        Tap(pages.robj.Node);
        Play(2);
        Assert.Equal(("leveltip2", false), (pages.sp1.Name, pages.robj.Node.Get<Box>()!.Enabled));
        Tap(pages.lobj.Node);
        Play(2);
        Assert.Equal(("leveltip1", false), (pages.sp1.Name, pages.lobj.Node.Get<Box>()!.Enabled));
    }

    [Fact]
    public void TheArrowKeysWalkAStripOfOptions()
    {
        GameData.inputType = InputType.piano;
        var strip = Widget("""
            <panel bind="view" clip="400 200" scroll="x">
              <FSelectMove/>
              <node bind="guidObj" times="3"/>
              <node bind="guidShow" times="6"/>
              <node bind="trans1"/>
              <node bind="trans2"/>
            </panel>
            """).Get<FSelectMove>()!;
        for (var press = 0; press < 3; press++)
        {
            Stage.Press("Right");
            Play(0.1f);
        }
        Assert.Equal((strip.guidObj[2], true, false), (Pointer.Selected, strip.trans1.Shown, strip.trans2.Shown));
        Assert.Equal([strip.guidShow[2]], strip.guidShow.Where(light => light.Shown));
    }

    [Theory]
    [InlineData(false, "fx_03"), InlineData(true, "fx_01")]
    public void FramesStopAtTheLastOrBeginAgain(bool loops, string shown)
    {
        var frames = Widget("""<picture><AnimationPlay preStr="fx" count="3" rateSecond="0.1"/></picture>""");
        frames.Get<AnimationPlay>()!.play(loops);
        Play(0.35f);
        Assert.Equal(shown, frames.Get<Picture>()!.Name);
    }

    [Fact]
    public void AMapFollowsADragWithinItsLimits()
    {
        var map = Widget("""<node touch="3000 600"><TouchTool mMinX="-150" mMaxX="0"/></node>""");
        List<TouchToolDirection> releases = [];
        map.Get<TouchTool>()!.TouchToolEvent += releases.Add;
        Stage.Drag(map, new Vector2(-200, 40));
        Play(3);
        Assert.Equal(new Vector3(-150, 0, 0), map.Position);
        Assert.Equal([TouchToolDirection.left], releases);
    }

    [Theory]
    [InlineData(3, "00:00:02")]
    [InlineData(-1, "00:00:00")]
    public void ThePlayTimeRunsDownAndThenStands(float left, string shown)
    {
        MainModule.countDownTime = left;
        HangUpModeleVo.Instance.SetHangupTimer();
        var label = Widget("""<label bind="m_timer"><CountDownPanel/></label>""").Get<Label>()!;
        Play(0.5f);
        Assert.Equal(shown, label.Text);
        Play(5);
        Assert.Equal(("00:00:00", true), (label.Text, CountDownPanel.tire < 0));
    }

    [Fact]
    public void AGreyedButtonWakesInTheLanguageOfTheMoment()
    {
        var button = Widget("""<label text="开始" text.en="Start"><ButtonState/></label>""");
        button.Get<ButtonState>()!.LoadDate();
        Content.English = true;
        button.Get<ButtonState>()!.Activate(false);
        button.Get<ButtonState>()!.Activate(true);
        Assert.Equal("Start", button.Get<Label>()!.Text);
    }

    [Fact]
    public void ALinkInsideATextOpensOnlyWebAddresses()
    {
        List<string> opened = [];
        Device.LinkOpened.Add(opened.Add);
        var label = Widget("<label><OnClickLink/></label>").Get<Label>()!;
        foreach (var text in (string[])["plain words", "[url=file:///etc/passwd]a file[/url]", "[url=http://127.0.0.1/news]the news[/url]"])
        {
            label.Text = text;
            Tap(label.Node);
        }
        Assert.Equal(["http://127.0.0.1/news"], opened);
    }

    private Node Widget(string xml) => Show(TestTemplates.Add("Widget@01", xml));
}
