namespace Lantern.Engine.Tests;

public class TreeTests : SmallStage
{
    public class Flag : TreeCheck
    {
        public Var<bool> on = false;

        public override Status OnTick() => on.Value ? Status.Success : Status.Failure;
    }

    public class Act : TreeTask
    {
        public bool lasts, ticksInside;

        public override void OnStart() => Witness.Seen.Add(Name);
        public override void OnEnd() => Witness.Seen.Add($"/{Name}");

        public override Status OnTick()
        {
            if (ticksInside)
            {
                Tree.Var<bool>("Seen")!.Value = true;
                Tree.TickNow(this);
            }
            return lasts ? Status.Running : Status.Success;
        }
    }

    private static Tree Plant(string tasks) => Make($"""<node><Tree><var name="Seen" type="bool"/>{tasks}</Tree></node>""").Get<Tree>()!;

    [Fact]
    public void AWatchedCheckBreaksOffWhatRunsWhenItsAnswerChanges()
    {
        var tree = Plant("""
            <repeat><any>
              <all watch="true"><Flag on="$Seen"/><Act name="fight" lasts="true"/></all>
              <Act name="walk" lasts="true"/>
            </any></repeat>
            """);
        foreach (var (seen, expected) in new[] { (false, "walk"), (true, "/walk fight"), (false, "/fight walk") })
        {
            tree.Var<bool>("Seen")!.Value = seen;
            Stage.Play(0.1f);
            Assert.Equal(expected, Witness.Take());
        }
    }

    [Fact]
    public void ATickInsideATickRunsEachTaskOnce()
    {
        var tree = Plant("""
            <any>
              <all watch="true"><Flag on="$Seen"/><Act name="answer"/></all>
              <all><Act name="hit" ticksInside="true"/><Act name="never"/></all>
            </any>
            """);
        tree.Completed.Add(_ => Witness.Seen.Add("completed"));
        Stage.Play(0.1f);
        Assert.Equal("hit /hit answer /answer completed", Witness.Take());
    }

    [Fact]
    public void APauseDoesNotCountAsWaitingAndOnceMeansOnce()
    {
        var tree = Plant("""<repeat><all><Act name="once" onceOnly="true"/><wait waitTime="1"/><Act name="each"/></all></repeat>""");
        Stage.Play(0.5f);
        tree.Pause();
        Stage.Play(5);
        tree.Resume();
        Stage.Play(0.4f);
        Assert.Equal("once /once", Witness.Take());
        Stage.Play(1.3f);
        Assert.Equal("each /each each /each", Witness.Take());
    }

    [Fact]
    public void SharedVariablesReachTheOtherTreesTasks()
    {
        var (giver, taker) = (Plant(""), Plant("""<Flag on="$Seen"/>"""));
        giver.ShareWith(taker);
        giver.Var<bool>("Seen")!.Value = true;
        Assert.True(taker.Task<Flag>()!.on.Value);
    }
}
