/*
 * Checks bodies, walkers and volumes in one small world that is built anew for each test. Tests
 * push or move the unit, or change the zone, and then play time so that the physics steps run.
 * Meetings and leavings reach the Witness on the unit, whose notes are compared.
 */
using System.Numerics;

namespace Lantern.Engine.Tests;

public class PhysicsTests : SmallStage
{
    private readonly Node _unit;

    /// <summary>
    /// The floor's top is at -9 + 50 = 41, where the unit's feet stand. The wall's near face is at
    /// 300 - 10 = 290, so a walker of radius 30 stops at 260.
    /// </summary>
    public PhysicsTests() => _unit = Make("""
        <node>
          <node name="floor" at="0 -9"><Box size="4000 100 100" solid="true"/></node>
          <node name="wall" at="300 100"><Box size="20 400 100" solid="true"/></node>
          <node name="zone" at="-200 100"><Box size="20 20 20"/></node>
          <node name="unit" at="0 41"><Witness/><Walker radius="30" height="120" centre="0 60"/><Body mass="0.02"/></node>
        </node>
        """).Find("unit")!;

    [Fact]
    public void AKnockUpFliesForItsTimeAndRestsExactly()
    {
        var body = _unit.Get<Body>()!;
        Stage.Play(0.1f);
        Assert.Equal(Vector3.Zero, body.Velocity);
        body.Push(new Vector3(0, 800, 0));
        var steps = 0;
        // Each frame is one fixed step, so the count gives the time of flight. Push has to change
        // Velocity at once, as it is tested before the first step; 500 bounds a flight that never
        // ends.
        for (; body.Velocity != Vector3.Zero && steps < 500; steps++) Stage.Frame(Now.FixedStep);
        Assert.InRange(steps * Now.FixedStep, 1.55f, 1.7f);
        Assert.Equal(41, _unit.Position.Y, 0.02f);
    }

    [Fact]
    public void AWalkerStopsAtSolidsHoweverFastAndMeetsAGrowingVolumeOnce()
    {
        var walker = _unit.Get<Walker>()!;
        walker.Move(new Vector3(5000, -10, 0));
        Assert.Equal(new Vector3(260, 41, 0), _unit.Position);
        Assert.True(walker.OnGround);
        walker.Move(new Vector3(-260, 0, 0));
        Stage.Play(0.1f);
        Witness.Take();

        var zone = Node.Named("zone")!.Get<Box>()!;
        // The zone now reaches from -400 to 0 and overlaps the unit, which stands at 0 with a
        // radius of 30.
        zone.Size = new Vector3(400, 20, 20);
        Stage.Play(0.2f);
        zone.Enabled = false;
        Stage.Play(0.2f);
        Assert.Equal("unit.meet.zone unit.leave.zone", Witness.Take());
    }

    [Fact]
    public void AVolumeUsedAgainWithinOneStepLeavesBeforeItMeets()
    {
        var zone = Node.Named("zone")!;
        zone.Position = _unit.Position;
        Stage.Play(0.1f);
        for (var round = 0; round < 2; round++)
        {
            // Drops the earlier notes. The tuple below assigns from left to right, so the zone is
            // hidden and shown again with no step between.
            Witness.Take();
            (zone.Shown, zone.Shown) = (false, true);
            Stage.Play(0.1f);
            Assert.Equal("unit.leave.zone unit.meet.zone", Witness.Take());
        }
    }

    [Fact]
    public void APushThatIsNoNumberMovesNothing()
    {
        // Normalizing a zero vector divides 0 by 0 and gives NaN, which would stay in a position
        // once it was added.
        _unit.Get<Body>()!.Push(Vector3.Normalize(Vector3.Zero));
        _unit.Get<Walker>()!.Move(Vector3.Normalize(Vector3.Zero));
        Stage.Play(0.1f);
        Assert.Equal(new Vector3(0, 41, 0), _unit.Position);
    }
}
