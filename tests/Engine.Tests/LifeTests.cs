/*
 * Checks which steps components get and when, and how time, tweens, scene changes and reserves act
 * on nodes. Each test builds nodes on the inherited Stage, drives them with Stage.Frame or
 * Stage.Play, and compares the notes they left. Witness.Take joins the notes and empties the list,
 * so a comparison covers only what came since the last Take.
 */
using System.Numerics;

namespace Lantern.Engine.Tests;

public class LifeTests : SmallStage
{
    public class Stepper : Witness
    {
        protected override void OnMade() => Note($"{Node.Name}.made");
        protected override void OnShown() => Note($"{Node.Name}.shown");
        protected override void OnFirst() => Note($"{Node.Name}.first");
        protected override void OnFrame() => Note($"{Node.Name}.frame");
        protected override void OnHidden() => Note($"{Node.Name}.hidden");
        protected override void OnGone() => Note($"{Node.Name}.gone");
    }

    public class Hearer : Witness
    {
        protected override void OnFrame() => Note(Node.Stage.HasPageToBegin ? "waits" : "hears");
    }

    public class Thrower : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("boom");
    }

    [Fact]
    public void StepsComeInOrderFromMakingToGoing()
    {
        var root = Make("""
            <node><node name="a"><Stepper/><node name="b"><Stepper/></node><node name="c" shown="false"><Stepper/></node></node></node>
            """);
        // Make alone brings these steps, without a frame. The whole tree is made before any of it
        // is shown, and c, which begins hidden, gets neither step yet.
        Assert.Equal("a.made b.made a.shown b.shown", Witness.Take());
        Stage.Frame();
        Assert.Equal("a.first b.first a.frame b.frame", Witness.Take());
        root.Find("a/c")!.Shown = true;
        Assert.Equal("c.made c.shown", Witness.Take());

        var b = root.Find("a/b");
        root.Destroy();
        Assert.False(b.Alive());
        Assert.Null(Node.Named("a"));
        // Alive and Named answer at once, but the last steps wait for the next frame. There c gets
        // them too, though it never had a first or a frame.
        Assert.Equal("", Witness.Take());
        Stage.Frame();
        Assert.Equal("a.hidden b.hidden c.hidden a.gone b.gone c.gone", Witness.Take());
    }

    [Fact]
    public void APageThatATouchOpensBeginsAFrameLater_AndWhatItShouldHearWaits()
    {
        Stage.Display = () => { };
        var button = Make("""<panel><Hearer/><node name="button" touch="99 99"><Listener/></node></panel>""").Find("button")!;
        button.Get<Listener>()!.onClick = _ =>
        {
            var page = new Node("page");
            page.Add<Panel>().ArriveWhole();
            page.Add<Stepper>();
        };
        Stage.Frame();
        Stage.Touch(button);
        string[] frames = ["hears", "page.made page.shown waits", "page.first hears page.frame"];
        Assert.Equal(frames, frames.Select((_, place) =>
        {
            // Place 0 takes what the frame before the touch left. Each later place plays one frame
            // first, so the click runs in the second frame and the page's first step comes in the
            // third.
            if (place > 0) Stage.Frame();
            return Witness.Take();
        }));
    }

    [Fact]
    public void HidingEndsRoutinesButNotDelayedCalls()
    {
        var part = new Node("n").Add<Witness>();
        part.Run(Steps());
        part.Later(() => part.Note("later"), 0.5f);
        Stage.Play(0.25f);
        part.Node.Shown = false;
        Stage.Play(1);
        // The second rest would end after 0.4 s, but hiding the node at 0.25 s drops the routine.
        // The delayed call, due at 0.5 s, still comes.
        Assert.Equal("at-once rested later", Witness.Take());

        IEnumerator<Rest> Steps()
        {
            part.Note("at-once");
            yield return Rest.Seconds(0.2f);
            part.Note("rested");
            yield return Rest.Seconds(0.2f);
            part.Note("never");
        }
    }

    [Fact]
    public void APausedGameStopsGameTimeOnly()
    {
        var (game, real) = (new Node("game"), new Node("real"));
        game.MoveTo(Vector3.One, 0.5f);
        real.MoveTo(Vector3.One, 0.5f).Real = true;
        game.Destroy(0.1f);
        Now.Scale = 0;
        Stage.Play(0.5f);
        // At scale 0 neither the tween nor the delayed Destroy of "game" gets on. The Real tween
        // lands exactly on its target and then leaves its node.
        Assert.Equal((Vector3.Zero, Vector3.One), (game.Position, real.Position));
        Assert.True(game.Alive());
        Assert.Null(real.Get<Tween>());
    }

    [Fact]
    public void WhatIsMadeDuringAFrameIsDrawnAtItsStart()
    {
        Template("T@1", """<node at="5 0"><MoveTween from="-9 0 0" to="5 0 0" length="1"/></node>""");
        Node? made = null;
        new Node("n").Add<Witness>().Later(() => made = Content.Make("T@1"), 0.1f);
        while (made == null) Stage.Frame();
        // The tween has already put the node at its start in the frame that made it. Otherwise it
        // would be seen for one frame at 5, its place in the template.
        Assert.Equal(-9, made.Position.X);
    }

    [Fact]
    public void OneComponentsFailureIsLoggedOnceAndStopsNobodyElse()
    {
        Stage.Strict = false;
        new Node("bad").Add<Thrower>();
        new Node("good").Add<Stepper>();
        Stage.Play(3 / 60f);
        Assert.Equal(3, Witness.Seen.Count(step => step == "good.frame"));
        // Assert.Single fails on a second line, so three frames of throwing may log only once.
        Assert.Contains("bad (Thrower)", Assert.Single(Logged));
    }

    [Fact]
    public void ANodeKeepsItsPlaceInTheWorldUnderAnotherParent()
    {
        var parent = new Node("parent") { Position = new(10, 0, 0), Angles = new(0, 0, 90), Scale = new(2) };
        var node = new Node("node") { Position = new(10, 4, 0) };
        node.Put(parent, Keep.World);
        // The node lies (0, 4) from the parent. Turned back by 90 degrees that is (4, 0), and
        // halved for the scale of 2 it is (2, 0). The angle 0 - 90 is read as 270.
        Assert.True(Vector3.Distance(new(2, 0, 0), node.Position) < 1e-4f);
        Assert.Equal(270, node.Angles.Z);
        parent.Position = Vector3.Zero;
        Assert.True(Vector3.Distance(new(0, 4, 0), node.WorldPosition) < 1e-4f);
    }

    [Fact]
    public void ASceneChangeKeepsOnlyWhatSurvives()
    {
        Template("Next", """<node><node name="x"/><node name="y"/></node>""");
        _ = new Node("stays") { Survives = true };
        _ = new Node("goes");
        var change = Stage.Open("Next");
        Assert.False(change.Done);
        Stage.Frame();
        // The template's children hang directly under the stage's root, after the survivor; the
        // template's own outer node is not among them.
        Assert.Equal(["stays", "x", "y"], Stage.Root.Children.Select(node => node.Name));
    }

    [Fact]
    public void SpareCopiesAreUsedAgainAndIdleOnesGo()
    {
        Reserve.Make("pool", new Node("Cell") { Shown = false }, keep: 2);
        var copies = Enumerable.Range(0, 15).Select(_ => Reserve.Take("pool", "Cell")!).ToList();
        Reserve.ReturnAll("pool");
        Assert.Contains(Reserve.Take("pool", "Cell"), copies);
        Stage.Play(1.1f);
        // The counts include the copy just taken again. Of 15 copies 10 go in the first 1.1 s and
        // 3 in the second, which leaves the 2 of "keep".
        Assert.Equal(5, copies.Count(copy => copy.Alive()));
        Stage.Play(1.1f);
        Assert.Equal(2, copies.Count(copy => copy.Alive()));
    }
}
