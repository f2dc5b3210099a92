using System.Numerics;
using SDL;

namespace Lantern.Engine.Tests;

public class TouchTests : PaintedStage
{
    private const string Button = """button art="p/white" """;

    private const string List = $"""
        <panel>
          <Witness/>
          <panel name="view" clip="200 200" scroll="y" bar="bar">
            <grid name="grid" at="0 80" cell="200 40" perLine="1"><{Button} size="100 40" click="Note:row" times="20"/></grid>
          </panel>
          <slider name="bar" art="p/white" at="150 0" size="20 200" touch="20 200"><picture name="thumb" art="p/white"/></slider>
        </panel>
        """;

    [Theory]
    [InlineData($"""<{Button} click="Note:high" depth="2"/><{Button} click="Note:low"/>""", "high")]
    [InlineData($"""<{Button} click="Note:widget"/><node touch="99 99" click="Note:bare"/>""", "widget")]
    [InlineData($"""<{Button} click="Note:under"/><panel touch="99 99" silent="true"><Witness/></panel>""", "")]
    [InlineData($"""<{Button} click="Note:under"/><panel clip="50 0 40 40"><{Button} click="Note:clipped"/></panel>""", "under")]
    [InlineData($"""<{Button} click="Note:under"/><panel alpha="0"><{Button} click="Note:faded"/></panel>""", "under")]
    [InlineData($"""<{Button} click="Note:turned" size="200 10" at="0 80" turn="90"/>""", "turned")]
    public void TheTopmostBoxTakesTheTouch(string scene, string heard)
    {
        Make($"<panel><Witness/>{scene}</panel>");
        Stage.Tap(At(0, 0));
        Assert.Equal(heard, Witness.Take());
    }

    [Theory]
    [InlineData("", "under")]
    [InlineData($"""<panel><{Button} click="Note:over"><Shortcut key="Escape"/></button></panel>""", "over")]
    [InlineData($"""<panel><{Button} click="Note:other key"><Shortcut key="Return"/></button></panel>""", "")]
    [InlineData(
        $"""<panel><{Button} click="Note:over"><Shortcut key="Escape"/></button>"""
        + $"""<{Button} at="200 0" click="Note:last resort"><Shortcut key="Escape" otherwise="true"/></button></panel>""", "over")]
    [InlineData("""<panel><node touch="99 99" click="Note:veil"/><node><Shortcut key="Escape"/></node></panel>""", "veil")]
    [InlineData("""<panel><node><Shortcut key="Escape"/></node></panel><panel><node touch="99 99" click="Note:veil"/></panel>""", "")]
    public void AKeyTapsTheOneShortcutThatNothingCovers(string above, string heard)
    {
        Make($"""<panel><Witness/><{Button} click="Note:under"><Shortcut key="Escape"/></button>{above}</panel>""");
        Stage.Press("Escape");
        Stage.Frame();
        Assert.Equal(heard, Witness.Take());
    }

    /// <summary>A second tap while a page is opening must not press a button that the player cannot see yet.</summary>
    [Fact]
    public void APageThatIsNotSeenYetTakesNeitherTouchNorKey_AndKeepsThemFromWhatLiesBelow()
    {
        Stage.Display = () => { };
        var page = Make($"""
            <panel><Witness/><{Button} click="Note:under"/>
            <panel name="page"><{Button} click="Note:page"><Shortcut key="Return"/></button></panel></panel>
            """).Find("page")!.Get<Panel>()!;
        Stage.Frame();
        page.ArriveWhole();
        Assert.Equal("", Pressed());
        page.ArrivesBy = null;
        Assert.Equal("page page", Pressed());

        string Pressed()
        {
            Stage.Tap(At(0, 0));
            Stage.Press("Return");
            Stage.Frame();
            return Witness.Take();
        }
    }

    [Fact]
    public void ADoubleTapIsNotMeantForWhatItUncovers()
    {
        var root = Make($"""<panel><Witness/><{Button} click="Note:below"/><{Button} name="above" click="Note:above"/></panel>""");
        root.Find("above")!.Get<Button>()!.Clicks.Add(above => above.Shown = false);
        for (var taps = 0; taps < 5; taps++)
        {
            Stage.Tap(At(4 * taps, 0));
            Stage.Play(0.2f);
        }
        Assert.Equal("above below below below", Witness.Take());
    }

    [Fact]
    public void WhoTapsOnWhileAPageIsSlowToComeDoesNotPressItsButton()
    {
        Stage.Display = () => { };
        var page = Make($"""
            <panel><Witness/><{Button} click="Note:under"/><panel name="page" shown="false"><{Button} click="Note:page"/></panel></panel>
            """).Find("page")!;
        Stage.Tap(At(0, 0));
        page.Shown = true;
        page.Get<Panel>()!.ArriveWhole();
        Stage.Play(0.4f);
        page.Get<Panel>()!.ArrivesBy = null;
        foreach (var seconds in new[] { 0.1f, 0.15f })
        {
            Stage.Play(seconds);
            Stage.Tap(At(0, 0));
        }
        Assert.Equal("under page", Witness.Take());
    }

    [Fact]
    public void WhatIsAtWorkTakesNoMoreTapsAtThatPlace()
    {
        Make($"""<panel><Witness/><{Button} size="200 40" click="Note:asked"/></panel>""");
        Pointer.IsAtWork = _ => true;
        foreach (var place in new[] { 0, 9, 80 }) Stage.Tap(At(place, 0));
        Assert.Equal("asked asked", Witness.Take());
    }

    /// <summary>Hammering on "Buy" means none of the goods below. But news can be closed at once, and ways back lead on.</summary>
    [Theory]
    [InlineData("", false, "top")]
    [InlineData("", true, "top news news news")]
    [InlineData("""<Shortcut key="Escape"/>""", false, "top below below below below")]
    public void WhoTapsOnWhenAWindowHasDoneItsWorkMeansLittleOfWhatLiesBelow(string shortcut, bool opensNews, string heard)
    {
        Stage.Display = () => { };
        var root = Make($"""
            <panel>
              <Witness/><{Button} click="Note:below">{shortcut}</button>
              <panel name="window"><{Button} click="Note:top"/></panel>
              <panel name="news" shown="false"><{Button} click="Note:news"/></panel>
            </panel>
            """);
        var window = root.Find("window")!;
        Pointer.IsAtWork = _ => window.Alive();
        for (var taps = 0; taps < 6; taps++)
        {
            Stage.Tap(At(0, 0));
            Stage.Play(0.3f);
            if (taps != 1) continue;
            window.Destroy();
            if (!opensNews) continue;
            root.Find("news")!.Shown = true;
            root.Find("news")!.Get<Panel>()!.ArrivesBy = null;
        }
        Assert.Equal(heard, Witness.Take());
    }

    /// <summary>The city lies in no window, and moves on under the finger of whoever taps there.</summary>
    [Fact]
    public void WhoTapsOnOutsideWindowsMeansWhatHasComeThere()
    {
        var root = Make($"""<node><Witness/><{Button} click="Note:monster"/><{Button} name="ground" click="Note:ground"/></node>""");
        var ground = root.Find("ground")!;
        Pointer.IsAtWork = _ => ground.Shown;
        for (var taps = 0; taps < 4; taps++)
        {
            Stage.Tap(At(0, 0));
            Stage.Play(0.3f);
            ground.Shown = taps < 1;
        }
        Assert.Equal("ground monster monster", Witness.Take());
    }

    [Theory]
    [InlineData(1280, 720, 0, 0, "0 0 1280 720")]
    [InlineData(1280, 900, 0, 0, "0 90 1280 810")]
    [InlineData(1280, 720, 50, 50, "89 50 1191 670")]
    [InlineData(1280, 900, 50, 50, "0 90 1280 810")]
    [InlineData(2560, 1440, 100, 0, "178 200 2382 1440")]
    public void AWindowShowsTheStageAsLargeAsItFitsBetweenTheMargins(int width, int height, float top, float bottom, string expected)
    {
        var view = Window.Fit(width, height, (top, bottom));
        Assert.Equal(expected, $"{view.Left} {view.Top} {view.Right} {view.Bottom}");
    }

    [Theory, InlineData(60, 60), InlineData(165, 165), InlineData(240, 120), InlineData(360, 180), InlineData(540, 180)]
    public void AVeryFastScreenShowsEachFrameTwiceOrMore(float rate, float frames) => Assert.Equal(frames, Window.PaceOn(rate));

    [Theory]
    [InlineData(0, 0, 1280, 720, "0 0 1280 720")]
    [InlineData(500, 300, 1280, 720, "500 300 1280 720")]
    [InlineData(-200, 900, 1280, 720, "0 320 1280 720")]
    [InlineData(0, 0, 2560, 1440, "0 0 1920 1040")]
    [InlineData(100, 100, 2560, 720, "0 100 1920 720")]
    public void AWindowOpensWholeOnTheScreen(int x, int y, int width, int height, string expected)
    {
        var window = Window.Within(new SDL_Rect { w = 1920, h = 1040 }, new SDL_Rect { x = x, y = y, w = width, h = height });
        Assert.Equal(expected, $"{window.x} {window.y} {window.w} {window.h}");
    }

    [Fact]
    public void WhatIsTouchedHasBegun()
    {
        var root = Make($"""<panel><Stepper/><{Button} name="b" click="Note:hit"/></panel>""");
        Witness.Take();
        Stage.Touch(root.Find("b")!);
        Stage.Frame();
        Assert.Equal("T@1(Clone).first hit T@1(Clone).frame", Witness.Take());
    }

    [Fact]
    public void TouchesPassThroughTheCamera_ItsMask_AndHitChecks()
    {
        var root = Make($"""
            <panel scale="0.0027777778"><Witness/><Camera size="1"/><{Button} name="b" at="300 -100" click="Note:hit"/></panel>
            """);
        var button = root.Find("b")!;
        Assert.Same(button, Stage.Tap(At(315, -115)));
        Assert.Equal(At(300, -100).X, root.Get<Camera>()!.ToScreen(button.WorldPosition).X, 0.01f);
        button.Get<Widget>()!.HitChecks.Add(world => button.FromWorld(world).X < 0);
        Assert.Null(Stage.Tap(At(315, -115)));
        Assert.Same(button, Stage.Tap(At(285, -115)));
        root.Get<Camera>()!.Touches = 1 << Layers.UI;
        Assert.Null(Stage.Tap(At(285, -115)));
        Assert.Equal("hit hit", Witness.Take());
    }

    [Fact]
    public void AButtonShowsItsFaces_AndLetGoElsewhereDoesNotClick()
    {
        Art("white_pressed", 40, """<rect width="40" height="40" fill="#0f0"/>""");
        var node = Make($"""<{Button} disabled="halves" click="Note:click"><Witness/></button>""");
        Stage.Take(new InputEvent(InputKind.Press, 0, At(0, 0)));
        Stage.Frame();
        Assert.Equal("00FF00", Seen((5, 0)));
        Stage.Take(new InputEvent(InputKind.Release, 0, At(100, 0)));
        Stage.Frame();
        Assert.Equal("FFFFFF", Seen((5, 0)));
        node.Get<Button>()!.Enabled = false;
        Stage.Tap(node);
        Assert.Equal(("0000FF", ""), (Seen((5, 0)), Witness.Take()));
    }

    [Fact]
    public void AToggleGroupKeepsOneOn_OnItsOwnScreenOnly()
    {
        const string Screen = """
            <panel at="0 {0}">
              <toggle name="a" art="p/white" group="1" value="true" change="Note:a" shows="page"/>
              <toggle name="b" art="p/white" group="1" at="50 0" change="Note:b"/>
              <node name="page"/>
            </panel>
            """;
        var root = Make($"<panel><Witness/>{string.Format(Screen, 0)}{string.Format(Screen, 100)}</panel>");
        Stage.Tap(At(50, 0));
        Stage.Tap(At(50, 0));
        Assert.Equal("b", Witness.Take());
        Assert.Equal([false, true, true, false], root.Below<Toggle>().Select(toggle => toggle.Value));
        Assert.Equal([false, true], root.Children.Select(screen => screen.Find("page")!.Shown));
    }

    [Fact]
    public void AListScrollsUnderTheFinger_SpringsBack_AndKeepsItsWindow()
    {
        var root = Make(List);
        var (view, bar) = (root.Find("view")!.Get<Panel>()!, root.Find("bar")!.Get<Slider>()!);
        Stage.Frame();
        Stage.Drag(At(0, -80), new Vector2(0, 100));
        Assert.InRange(view.Node.Position.Y, 100, 120);
        Stage.Play(3);
        Assert.InRange(view.Node.Position.Y, 150, 300);
        Assert.Equal("", Witness.Take());

        for (var i = 0; i < 3; i++) Stage.Drag(At(80, -80), new Vector2(0, 400));   // the drag begins next to the rows
        Stage.Play(3);
        Assert.Equal(604, view.Node.Position.Y, 0.1f);
        Assert.Equal(100, view.Corners[1].Y, 0.01f);
        Assert.Equal(1, bar.Value, 0.001f);
        Assert.Equal(0.25f, bar.Share, 0.01f);

        Stage.Drag(bar.Node.Find("thumb")!, new Vector2(0, 75));
        Assert.Equal(302, view.Node.Position.Y, 2f);
        Stage.Take(new InputEvent(InputKind.Scroll, 0, At(0, 0), Notches: 9));
        Stage.Play(1);
        Assert.Equal(0, view.Node.Position.Y, 0.01f);
    }

    [Fact]
    public void ASnappingListRestsOnAnItem()
    {
        var scroller = Make(List).Find("view")!.Get<Scroller>()!;
        scroller.Snaps = true;
        Stage.Drag(At(0, -80), new Vector2(0, 57));
        Stage.Play(2);
        Assert.Equal(0, scroller.Centred!.WorldPosition.Y, 0.01f);
        Assert.True(scroller.Centred.Place > 2);
    }

    [Fact]
    public void ADragItemFollowsThePointerAndFindsWhatLiesBelow()
    {
        var root = Make("""
            <panel scale="2">
              <node name="slot" at="100 0" touch="50 50"/>
              <picture name="card" art="p/white" touch="40 40"><DragItem/></picture>
            </panel>
            """);
        var card = root.Find("card")!;
        Node? surface = null;
        card.Add<Listener>().onDragEnd = (_, over) => surface = over;
        Stage.Drag(card, new Vector2(200, 0));
        Assert.Equal(100, card.Position.X, 0.01f);
        Assert.Equal("slot", surface?.Name);
    }

    [Fact]
    public void TabLeadsFromLineToLineDownThePageAndPastCoveredOnes()
    {
        var lines = Make("""
            <node><input art="p/white" size="99 40" at="0 -90"/><input art="p/white" size="99 40" at="0 90"/>
            <input art="p/white" size="99 40"/>
            <panel><node touch="99 40"/></panel></node>
            """).Below<TextInput>();
        Stage.Tap(lines[1].Node);
        foreach (var typed in "ab")
        {
            Stage.Type($"{typed}");
            Stage.Press("Tab");
            Stage.Frame();
        }
        Stage.Type("c");
        Assert.Equal(["b", "ac", ""], lines.Select(line => line.Text));
    }

    [Fact]
    public void AnInputTakesTheKeysWhileItIsSelected()
    {
        var input = Make("""
            <input art="p/white" size="300 40" limit="4" secret="true" submit="Note:sent"><Witness/></input>
            """).Get<TextInput>()!;
        Keys.Pressed.Add(Witness.Seen.Add);
        Stage.Type("lost");
        Stage.Tap(input.Node);
        Stage.Type("灯a\nb😀");
        Assert.Equal(("灯ab", "•••"), (input.Text, input.Node.Below<Label>()[0].Text));
        foreach (var key in new[] { "Left", "Backspace", "F" }) Stage.Press(key);
        Stage.Frame();
        Stage.Type("影");
        Stage.Press("Return");
        Stage.Press("J");
        Stage.Frame();
        Assert.Equal(("灯影b", "sent J"), (input.Text, Witness.Take()));
        Assert.True(Keys.Down("j"));
        Stage.Frame();
        Assert.False(Keys.Down("j"));
    }

    [Theory]
    [InlineData("", "", "closed")]
    [InlineData(
        $"""<{Button} at="0 200" click="Note:done"><MainAction/></button>"""
        + $"""<{Button} at="0 -200" click="Note:other"><MainAction Kind="secondary"/></button>""", "", "done")]
    [InlineData(
        $"""<{Button} at="0 200" click="Note:one"><MainAction/></button><{Button} at="0 -200" click="Note:two"><MainAction/></button>""",
        "", "closed")]
    [InlineData("""<input art="p/white" size="300 40"/>""", "hi", "")]
    [InlineData(
        $"""<input art="p/white" size="300 40"/><{Button} at="0 200" click="Note:confirmed"><Shortcut key="Return"/></button>""", "",
        "confirmed")]
    [InlineData("""<input art="p/white" size="300 40"/><panel><node touch="999 999"/></panel>""", "", "")]
    public void ReturnBeginsALineBeforeItClosesAWindow(string content, string typed, string heard)
    {
        var root = Make($"""
            <panel><Witness/>
            <{Button} at="200 0" click="Note:closed"><Shortcut key="Return" otherwise="true"/><Shortcut key="Escape"/></button>
            {content}</panel>
            """);
        Press("Return");
        Stage.Type("hi");
        Assert.Equal((typed, heard), (root.Below<TextInput>().FirstOrDefault()?.Text ?? "", Witness.Take()));
        if (typed == "") return;
        Press("Escape");
        Assert.Equal("", Witness.Take());
        Press("Return");
        foreach (var _ in typed) Press("Backspace");
        Press("Escape");
        Assert.Equal("closed", Witness.Take());

        void Press(string key)
        {
            Stage.Press(key);
            Stage.Frame();
        }
    }

    [Fact]
    public void AKeyThatIsHeldWhileTheLayoutChangesIsLetGoByTheNameThatItWentDownWith()
    {
        var window = new Window(Stage, "");
        Assert.Equal("D D D E", $"{Name('d', true)} {Name('e', true)} {Name('e', false)} {Name('e', true)}");
        // The keys of an on-screen keyboard all have the same scan code.
        Assert.Equal("A B A B", $"{Name('a', true, 0)} {Name('b', true, 0)} {Name('a', false, 0)} {Name('b', false, 0)}");

        string Name(char key, bool down, SDL_Scancode place = SDL_Scancode.SDL_SCANCODE_D) =>
            window.NameOf(new SDL_KeyboardEvent { scancode = place, key = (SDL_Keycode)key, down = down });
    }

    [Fact]
    public void AnAccentThatIsTypedAfterItsLetterJoinsIt()
    {
        var input = Make("""<input art="p/white" size="300 40"/>""").Get<TextInput>()!;
        Stage.Tap(input.Node);
        foreach (var typed in new[] { "Nguy", "ê", "\u0303", "n", " A\u0300 e\u0301" }) Stage.Type(typed);
        Assert.Equal("Nguyễn À é", input.Text);
    }

    [Fact]
    public void WhatIsTypedReplacesATextThatWasMarked()
    {
        var input = Make("""<input art="p/white" size="300 40"/>""").Get<TextInput>()!;
        Stage.Tap(input.Node);
        Stage.Type("old");
        Mark();
        Press("Left GUI", "Space");                     // another input method
        Press("Left Shift", "N");
        Stage.Type("new");
        Assert.Equal("new", input.Text);
        Mark();
        Stage.Press("End");
        Stage.Frame();
        Stage.Type("er");
        Assert.Equal("newer", input.Text);
        Mark();
        Stage.Press("Backspace");
        Stage.Frame();
        Assert.Equal("", input.Text);

        void Mark() => PressWithControl("A");
    }

    [Fact]
    public void ASignBehindAltGrIsNoCommand_ThoughWindowsTellsControl()
    {
        var input = Make("""<input art="p/white" size="300 40"/>""").Get<TextInput>()!;
        Stage.Tap(input.Node);
        Stage.Type("m");
        Stage.Hold("Left Ctrl", down: true);
        Press("Right Alt", "A");
        Stage.Type("ą");
        Assert.Equal("mą", input.Text);
    }

    [Fact]
    public void TheClipboardTakesAndGives_HoweverMuchItHolds()
    {
        var input = Make("""<input art="p/white" size="300 40"/>""").Get<TextInput>()!;
        Stage.Tap(input.Node);
        Stage.Type("cut");
        PressWithControl("X");
        Assert.Equal(("cut", ""), (input.Text, Device.Clipboard));
        PressWithControl("A");
        PressWithControl("X");
        Assert.Equal(("", "cut"), (input.Text, Device.Clipboard));
        Device.Clipboard = string.Concat(Enumerable.Repeat("0123456789", 13_500));
        PressWithControl("V");
        Assert.Equal(Device.Clipboard[..input.Limit], input.Text);
        var label = input.Node.Below<Label>()[0];
        Assert.EndsWith("789", label.Text);
        Assert.InRange(label.TextWidth, 250, 272);
    }

    [Fact]
    public void WhatAnInputMethodGathersIsSeen_AndItsKeysPressNothing()
    {
        var root = Make($"""
            <panel><Witness/><{Button} at="200 0" click="Note:closed"><Shortcut key="Escape"/></button>
              <input art="p/white" size="300 40" limit="4" submit="Note:sent"/></panel>
            """);
        var input = root.Below<TextInput>()[0];
        var label = input.Node.Below<Label>()[0];
        Stage.Tap(input.Node);
        Stage.Type("灯影");
        Stage.Press("Left");
        Stage.Frame();
        var before = input.OnScreen.Caret;
        Compose("ying guang", 4);
        Assert.Equal(("灯ying guang影", "灯影"), (label.Text, input.Text));
        Assert.InRange(input.OnScreen.Caret, before + 10, before + 60);
        foreach (var key in new[] { "Space", "1", "Left", "Backspace", "Tab", "Return", "Escape" }) Stage.Press(key);
        Stage.Frame();
        Assert.Equal(("灯ying guang影", ""), (label.Text, Witness.Take()));
        Compose("", 0);
        Stage.Type("萤光");
        Assert.Equal(("灯萤光影", "灯萤光影"), (label.Text, input.Text));

        PressWithControl("A");
        Compose("gu");
        Assert.Equal("gu", label.Text);
        Compose("");
        Assert.Equal("灯萤光影", label.Text);
        Compose("gu");
        Stage.Type("鼓");
        Assert.Equal("鼓", input.Text);
    }

    [Theory]
    [InlineData("a tap")]
    [InlineData("another window")]
    [InlineData("the page closes")]
    public void WhatIsHalfGatheredStays_AndIsNotSent(string leaving)
    {
        var root = Make("""<panel><Witness/><input art="p/white" size="300 40" submit="Note:sent"/></panel>""");
        var input = root.Below<TextInput>()[0];
        Stage.Tap(input.Node);
        Stage.Type("灯");
        Compose("影");
        if (leaving == "a tap") Stage.Tap(At(0, 200));
        else if (leaving == "another window") Stage.Take(new InputEvent(InputKind.Leave, 0));
        else root.Shown = false;
        Stage.Frame();
        Assert.Equal(("灯影", ""), (input.Text, Witness.Take()));
        Assert.Equal(leaving == "another window", Keys.Typing);
    }

    [Fact]
    public void AHeldButtonIsLetGoWithoutAClickWhenAnotherWindowTakesTheFocus()
    {
        Make($"""<panel><Witness/><{Button} click="Note:clicked"/></panel>""");
        Stage.Take(new InputEvent(InputKind.Press, 0, At(0, 0)));
        Stage.Frame();
        Assert.True(Pointer.Held);
        Stage.Take(new InputEvent(InputKind.Leave, 0));
        Stage.Frame();
        Assert.Equal((false, ""), (Pointer.Held, Witness.Take()));
    }

    [Fact]
    public void LettersGoOneByOne_HoweverManySignsTheyTake()
    {
        const string first = "灯𬭎", last = "👨‍👩‍👧e\u0301";
        var input = Make("""<input art="p/white" size="300 40"/>""").Get<TextInput>()!;
        Stage.Tap(input.Node);
        input.Text = first + last;
        Press("Backspace");
        Press("Backspace");
        Assert.Equal(first, input.Text);
        Press("Backspace");
        Assert.Equal("灯", input.Text);
        input.Text = last + first;
        Press("Home");
        Press("Delete");
        Press("Delete");
        Assert.Equal(first, input.Text);

        void Press(string key)
        {
            Stage.Press(key);
            Stage.Frame();
        }
    }

    private void Compose(string gathered, int caret = -1)
    {
        Stage.Take(new InputEvent(InputKind.Composition, 0, Text: gathered, Caret: caret));
        Stage.Frame();
    }

    private void PressWithControl(string key) => Press("Left Ctrl", key);

    private void Press(string held, string key)
    {
        Stage.Hold(held, down: true);
        Stage.Press(key);
        Stage.Frame();
        Stage.Hold(held, down: false);
        Stage.Frame();
    }

    [Theory]
    [InlineData("""cell="50 60" perLine="2" """, "0,0 50,0 0,-60")]
    [InlineData("""cell="50 60" hidden="true" """, "0,0 100,0 150,0")]
    [InlineData("""cell="50 60" centred="true" """, "-50,0 0,0 50,0")]
    [InlineData("""perLine="1" padding="0 5" """, "0,0 0,-75 0,-150")]
    public void AGridPlacesTheLivingChildren(string grid, string places)
    {
        var node = Make($"""
            <grid {grid}>
              <picture name="dying"/><picture name="c" size="40 40"/><node name="z" shown="false"/>
              <picture name="b" size="40 100"/><picture name="a" size="40 40"/>
            </grid>
            """);
        node.Find("dying")!.Destroy();
        node.Get<Grid>()!.LayOut();
        Assert.Equal(places, string.Join(' ', node.Children.Where(child => child.Shown)
            .Select(child => $"{child.Position.X + 0},{child.Position.Y + 0}")));
    }

    [Fact]
    public void AnchorsFollowTheWidgetAboveOrTheScreen()
    {
        var root = Make("""
            <panel>
              <picture name="outer" size="200 100" right="1-24" top="1">
              <picture name="inner" height="10" left="0+10" right="0.5"/></picture>
            </panel>
            """);
        root.Find("outer")!.Get<Picture>()!.Width = 400;
        Assert.Equal(At(640 - 24 - 400 + 105, 310), Stage.ScreenPoint(root.Find("outer/inner")!));
        Assert.Equal(190, root.Find("outer/inner")!.Get<Picture>()!.Width);
    }
}
