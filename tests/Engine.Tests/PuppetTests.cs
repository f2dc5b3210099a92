/*
 * Checks how a puppet plays its motions: their calls, loops, turning parts, poses and switches.
 * The constructor builds a shared puppet, and two tests make one of their own. Calls in a motion
 * reach Witness.Note, and Done reports the name of a motion that ends, so both land in one record
 * whose order can be compared.
 */
namespace Lantern.Engine.Tests;

public class PuppetTests : SmallStage
{
    private readonly Puppet _puppet;

    /// <summary>
    /// The arm's joint lies at 10 - 10 = 0, the puppet's origin. Of the two motions named "move",
    /// the second holds only while Captain is 2.
    /// </summary>
    public PuppetTests() => _puppet = Make("""
        <puppet>
          <Witness/>
          <part name="arm" at="10 0" joint="-10 0"/>
          <motion name="idle" length="1" loop="true"/>
          <motion name="move" length="0.5" loop="true"><call at="0" op="Note:step"/></motion>
          <motion name="move" length="0.25" loop="true" when="Captain=2"/>
          <motion name="attack" length="0.6">
            <turn part="arm" keys="0:0 0.3:90"/><call at="0.3" op="Note:hit"/><call at="0.6" op="Note:end"/>
          </motion>
        </puppet>
        """).Get<Puppet>()!;

    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(1 / 30f)]
    [InlineData(2f)]
    public void EveryCallComesOnceAtAnyFrameRate(float step)
    {
        _puppet.Done.Add(Witness.Seen.Add);
        _puppet.Play("Base Layer.attack");
        for (var time = 0f; time < 3; time += step) Stage.Frame(step);
        // A step of 2 s leaps over the whole 0.6 s motion and must still give both calls in order,
        // then the end. No "idle" follows, so the puppet stays in the ended attack while Progress
        // runs on.
        Assert.Equal("hit end attack", Witness.Take());
        Assert.True(_puppet.Progress > 1);
    }

    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(1 / 60f)]
    public void ALoopKeepsItsPaceForDays(float step)
    {
        _puppet.Play("idle");
        // About a week. A float near 600,000 moves in steps of 0.0625, so adding 1/144 or 1/60 to
        // such a time would change nothing and the loop would stand still.
        _puppet.Advance(600_000);
        _puppet.Done.Add(Witness.Seen.Add);
        for (var time = 0f; time < 3.1f; time += step) _puppet.Advance(step);
        Assert.Equal("idle idle idle", Witness.Take());
    }

    [Fact]
    public void APartTurnsAboutItsJointAndReturnsToRest()
    {
        var arm = _puppet.Node.Find("arm")!;
        _puppet.Play("attack");
        Stage.Play(0.4f);
        // The turn reached 90 degrees at 0.3 s and holds. About the origin that carries the arm
        // from (10, 0) to (0, 10). A copy taken now still begins at rest.
        Assert.Equal((0, 10), (MathF.Round(arm.Position.X), MathF.Round(arm.Position.Y)));

        var copy = _puppet.Node.Copy().Find("arm")!;
        Assert.Equal((10, 0), (copy.Position.X, copy.Angles.Z));
    }

    [Fact]
    public void AHeldMotionLoopsUntilItIsLetGo()
    {
        _puppet.Set("move", true);
        Stage.Play(0.7f);
        _puppet.Set("move", true);
        Stage.Play(0.5f);
        // In 1.2 s the steps come at 0, 0.5 and 1. Setting the same value again must not restart
        // the motion, which would add a step at 0.7.
        Assert.Equal("step step step", Witness.Take());
        _puppet.Set("Captain", 2);
        Assert.Equal(0.25f, _puppet.Length);
        _puppet.Set("move", false);
        Assert.Equal("idle", _puppet.Motion);
    }

    [Fact]
    public void AMotionLeadsThroughPosesAndWhatAPoseLeavesOutIsAtRest()
    {
        var puppet = Make("""
            <puppet>
              <node name="figure">
                <node name="arm" at="10 0"/>
                <pose name="low" move="arm:10,-20"/>
                <pose name="high" turn="arm:80"/>
              </node>
              <motion name="lift" length="1"><poses keys="0:low 1:high"/></motion>
            </puppet>
            """).Get<Puppet>()!;
        puppet.Advance(0.25f);

        var arm = puppet.Node.Find("figure/arm")!;
        // A quarter of the way from "low" to "high". "high" names no place, so the arm moves from
        // -20 towards its rest at 0, to -15; "low" names no turn, so the angle goes from 0 towards
        // 80, to 20.
        Assert.Equal((10, -15, 20), (arm.Position.X, arm.Position.Y, MathF.Round(arm.Angles.Z)));
    }

    [Fact]
    public void ATemplateThatWasTriedBeforehandWakesNothingThen_AndMovesLikeAnyOther()
    {
        Template("tried", """
            <puppet>
              <Witness/><part name="arm"/>
              <motion name="hit" length="1"><turn part="arm" keys="0:0 1:90"/><call at="0.5" op="Note:hit"/></motion>
            </puppet>
            """);
        var before = (Stage.Arrangement, Stage.Root.Children.Count);
        Builder.Try(TemplateFile.Of("tried"), Stage.ForTrials(Content.Shelf));
        // The trial must leave the running stage as it was and wake no component.
        Assert.Equal((before, ""), ((Stage.Arrangement, Stage.Root.Children.Count), Witness.Take()));

        var puppet = Content.Make("tried")!.Get<Puppet>()!;
        puppet.Advance(0.6f);
        Assert.Equal((54, "hit"), (MathF.Round(puppet.Node.Find("arm")!.Angles.Z), Witness.Take()));
    }
}
