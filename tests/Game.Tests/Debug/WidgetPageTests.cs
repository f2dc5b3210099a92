namespace Lantern.Game.Tests;

public class WidgetsScene : TestScene
{
    protected override void Open() => Show(WidgetsPanel.Path);
}

/// <summary>The bench's pages of widgets: everything on them stands, and what can be tapped answers.</summary>
public class WidgetPageTests : GameTest
{
    [Fact]
    public void MotionsStartWithATap()
    {
        Open("WidgetMotions@01");
        AppConfig.Instance.isDebugModle = true;
        var (lantern, flyer, body) = (Find("m_mover"), Find("m_flyer"), Find("m_body"));
        var places = (lantern.Position.Y, body.Position.Y);
        TapCards();
        Play(0.3f);
        Assert.NotEqual(places, (lantern.Position.Y, body.Position.Y));
        Play(3);
        Assert.Equal((places.Item1 + 50, Find("m_goal").Position), (MathF.Round(lantern.Position.Y), flyer.Position));
        Assert.Equal(-10, Find("m_water").Position.Y, 0.1f);
        Assert.Equal(0, Find("showLabel").Get<Label>()!.Alpha);
        Assert.Equal(("WeaponSoulType_05", "5/5"), (Find("m_film").Get<Picture>()!.Name, TextOf("m_frame")));
        Assert.Equal(30, Errors.Count);             // the curve's samples, and nothing else
        Assert.All(Errors, line => Assert.Contains("___", line));
    }

    [Fact]
    public void ListsTurnSlideAndRoll()
    {
        Open("WidgetLists@01");
        Tap("wheelUp");
        Tap("robj");
        Tap("stripRight");
        Stage.Drag(Find("UIDrag"), new Vector2(0, -200));
        Stage.Drag(Find("map"), new Vector2(-60, 0));
        Play(1.5f);
        Assert.Equal((1, "说", false), (Find("m_wheel").Get<RoundRotation>()!.State, TextOf("LabelI"), Visible("LayerA")));
        Assert.Equal(("leveltip2", "←"), (Find("sp1").Get<Picture>()!.Name, TextOf("m_release")));
        Assert.Contains(Find("m_loopPool").Below<Label>(), label => label.Text == "40");
        Assert.Empty(Errors);
    }

    [Fact]
    public void LabelsCountTypeAndChange()
    {
        Open("WidgetLabels@01");
        var word = TextOf("showText");
        TapCards();
        Play(1.2f);
        Assert.NotEqual(word, TextOf("showText"));
        Assert.Equal("2", Find("m_counts").Below<Picture>()[0].Name);
        Assert.Equal("49", string.Concat(Find("m_digits").Below<Picture>().Select(digit => digit.Name)));
        Assert.StartsWith("很久很久以前", TextOf("thisLabel"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheConsoleMovesTheBarThatTheTutorialWatches()
    {
        Open("WidgetLists@01");
        var console = new Node("Console").Add<HangUpTest>();
        console.Obey(["偏移量", "0.5"]);
        console.Obey(["偏移"]);
        Play(0.1f);
        Assert.Equal(0.5f, Find("guideBar").Get<Slider>()!.Value);
    }

    [Fact]
    public void ButtonsAnswer()
    {
        Open("WidgetButtons@01");
        TapCards();
        foreach (var name in (string[])["small1", "relayed", "m_resting", "turn", "hide", "m_marks"]) Tap(name);
        Assert.Equal(("1", true, false), (TextOf("m_taps"), Find("m_coded").Get<UIToggle2>()!.Value, Visible("m_lamp")));
        Assert.True(Find("m_marks").Get<ToggleItem>()!.isState);
        List<Vector3> sides = [];
        for (var tap = 0; tap < 4; tap++)
        {
            Tap("m_signed");
            sides.Add(Vector3.Normalize(Find("GuideArrow@01(Clone)").Position));
        }
        Assert.Equal([Vector3.UnitX, -Vector3.UnitX, -Vector3.UnitY, Vector3.UnitY], sides);
        Pointer.Selected = Find("relayed");
        Stage.Press("Return");
        Play(0.1f);
        Assert.NotEqual("1", TextOf("m_pressed"));
        Assert.Single(Find("m_bubbles").Children);
        Play(2.1f);
        Assert.Empty(Find("m_bubbles").Children);
        Tap("btnShow");
        Tap("三");
        Assert.Equal("三", TextOf("labelCurrent"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void EffectsKeepTheirTurn()
    {
        Open("WidgetEffects@01");
        var (star, lantern) = (Find("m_pinned").Get<Picture>()!, Find("m_over").Get<Picture>()!);
        Assert.True(star.Queue <= lantern.Queue);
        TapCards();
        Play(0.1f);
        Assert.True(star.Queue > lantern.Queue);
        Assert.Equal(0, Now.Scale);
        Tap("WidgetLists@01");
        Play(0.1f);
        Assert.Equal(1, Now.Scale);
        Assert.Empty(Errors);
    }

    [Fact]
    public void PicturesFitTheScreen()
    {
        Open("WidgetFit@01");
        Assert.Equal((1280, 2), (Find("whole").Get<Picture>()!.Width, Find("cover").Scale.X));
        TapCards();
        Play(0.1f);
        Assert.Equal((0.75f, true, "glyph_mute"),
            (Find("safe").Scale.X, Find("m_gift").Get<Picture>()!.Gray, Find("m_speaker").Get<Picture>()!.Name));
        Assert.Contains("1 )", TextOf("m_lines"));
        Assert.Equal(0.25f, Find("mSlider").Get<Slider>()!.Value);
        Assert.Empty(Errors);
    }

    [Fact]
    public void NeighboursSwapForALine()
    {
        Open("WidgetEliminate@01");
        var game = Node.Named("WidgetEliminate@01(Clone)")!.Get<Eliminate>()!;
        var pair = (from row in Enumerable.Range(0, 6) from column in Enumerable.Range(0, 7)
            let one = new Vector2(row, column) let two = new Vector2(row, column + 1)
            where MakesALine(one, two) select new[] { one, two }).First();
        foreach (var cell in pair) Tap(game.Node.Below<Listener>()[(int)(cell.X * 8 + cell.Y)].Node);
        Play(0.1f);
        Assert.Empty(game.haveSelectObject);

        bool MakesALine(Vector2 one, Vector2 two)
        {
            game.ChangePoint(one, two);
            var line = Eliminate.CheckEliminate(game.lattice).Count > 0;
            game.ChangePoint(one, two);
            return line;
        }
    }

    [Fact]
    public void TreesActOnTheirNodes()
    {
        Open("WidgetTrees@01");
        var (hut, lantern) = (Find("m_gear"), Find("m_sleeper").Get<Role>()!.animator!);
        Play(1.2f);
        Assert.True(Visible("m_blow"), "The gear does not call its blow.");
        for (var wait = 0; wait < 20 && !Visible("late"); wait++) Play(0.1f);
        Assert.True(Visible("late"), "The clock does not strike.");
        Assert.Equal(1, Find("m_page").Below<Picture>().Count(picture => picture.Node.Name == "lit" && picture.Node.Active));
        TapCards();
        Assert.False(lantern.Enabled);
        Play(1.7f);
        Assert.True(lantern.Enabled && hut.Alive());
        TapCards();
        TapCards();
        Play(0.1f);
        Assert.False(Visible("m_struck"));
        Play(0.5f);
        Assert.True(!hut.Alive() && Visible("m_struck"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhatNoScreenNeedsAnswersOnThePageOfOdds()
    {
        Open("WidgetOdds@01");
        TapCards();
        Tap("role");
        Tap("right");
        Play(0.5f);
        Assert.Contains("2 · +2", TextOf("m_gift"));
        Assert.Contains("keji", TextOf("m_name"));
        Assert.Equal(2, Sent("CD_CreatePlayer").Count());
        Assert.Equal(50, Find("m_walker").Position.X);
        Assert.NotNull(Find("m_copy").Below<Picture>().Single().Image);

        Open("WidgetTrees@01");
        Tap(Find("m_breather").Parent!);
        Play(0.3f);
        Assert.True(Find("m_breath").Get<Picture>()!.Gray);
        Assert.Empty(Errors);
    }

    private void Open(string page)
    {
        Show(WidgetsPanel.Path);
        Tap(page);
        Play(0.1f);
    }

    // Taps the cards that are buttons themselves; other cards have small buttons on them.
    private void TapCards()
    {
        foreach (var card in Find("m_page").Below<Button>().Select(button => button.Node).Where(node => node.Find("title") != null)
            .ToList()) Tap(card);
    }
}
