/*
 * Puts a player with a leader's AI on the main map, with a camera and a joystick, and drives him
 * by keys, dragging and taps. Open wires these by hand, without a server. The tests then compare
 * tile or world positions before and after, or look at the events sent. Tile rows count down the
 * screen while world and screen heights count up, so the signs of the vertical direction differ
 * between them.
 */
namespace Lantern.Game.Tests;

/// <summary>The main map with the player on it and the joystick in its corner.</summary>
public class CityMapScene : TestScene
{
    private PlayerEntity _player = null!;
    private Node _joystick = null!;

    [Theory]
    [InlineData("Right", 1, 0)]
    [InlineData("A", -1, 0)]
    [InlineData("Up", 0, -1)]
    [InlineData("S", 0, 1)]
    public void AHeldKeyWalksAndItsReleaseIsReported(string key, int x, int y)
    {
        var start = _player.getCurrTile();
        Stage.Hold(key, true);
        Play(0.3f);
        Stage.Hold(key, false);
        Play(0.1f);
        // Measured shortly after the key is let go. The player must still be at this place half a
        // second later, and the whole walk must have sent one report of his position.
        var way = _player.getCurrTile() - start;
        Play(0.5f);

        Assert.Equal((x, y), (Math.Sign(way.X), Math.Sign(way.Y)));
        Assert.Equal(start + way, _player.getCurrTile());
        Assert.Single(Sent(WorldEvents.CS_SetMonsterPos));
    }

    [Fact]
    public void ALongWalkMovesInEveryFrame()
    {
        Stage.Hold("D", true);
        Play(0.1f);
        for (var frame = 0; frame < 200; frame++)
        {
            var before = _player.getCurrTile().X;
            Stage.Frame();
            // Tile positions have fractions, so even a single frame has to move him; a pause
            // between two steps of the path would fail with its frame number.
            Assert.True(_player.getCurrTile().X > before, $"stood still in frame {frame} at {before}");
        }
    }

    [Fact]
    public void DraggingTheKnobUpWalksUpTheScreen()
    {
        var start = _player.mRole!.Node.WorldPosition;
        Stage.Drag(_joystick.Find("HandleBtnCenter")!, new Vector2(60, 60), 0.5f);
        Play(0.1f);

        var way = _player.mRole.Node.WorldPosition - start;
        // Dragging right and up raises both world coordinates, while the tile row would fall.
        Assert.True(way is { X: > 20, Y: > 20 }, $"walked {way}");
        Assert.False(_player.handerMove);
    }

    [Fact]
    public void AFingerWhoseLiftingWasNeverToldHoldsNothing()
    {
        var knob = _joystick.Find("HandleBtnCenter")!;
        // Press and drag are told to the knob directly, with no finger on the stage. The joystick
        // must notice this by itself and let go, with its rings back at full strength.
        knob.Send("OnPress", true);
        knob.Send("OnDragStart");
        Play(0.1f);

        Assert.False(knob.Get<GetCenterPos>()!.IsHeld);
        Assert.False(_player.handerMove);
        Assert.All(_joystick.Find("HandleBtn")!.Below<Picture>(), ring => Assert.Equal(1, ring.Alpha));
    }

    [Fact]
    public void ATapAsksToWalkToThePointUnderIt()
    {
        object? asked = null;
        DispatchMethod.registerEvent(WorldEvents.CC_MoveTo, payload => asked = ((List<object>)payload!)[0]);
        Stage.Tap(AppConfig.Instance.camera3D!.ToScreen(_player.mRole!.Node.WorldPosition).AsVector2() + new Vector2(100, -60));
        // The tap lies 60 lower on the screen, which is 60 more in tile rows. The small tolerance
        // covers rounding on the way through the camera.
        var expected = _player.getCurrTile() + new Vector2(100, 60);
        Assert.True(Vector2.Distance(expected, Assert.IsType<Vector3>(asked).AsVector2()) < 0.1f);
    }

    protected override void Open()
    {
        StartInterface();
        var app = AppConfig.Instance;
        app.roleMainSpace = new Node("RoleMainSpace");
        app.camera3D = new Node("SceneCamera").Add<Camera>();
        (app.camera3D.Size, app.camera3D.Order, app.camera3D.Sees, app.camera3D.Touches) = (360, -1, 1, 1);

        _player = new TestWorld().Login();
        var role = TestWorld.GiveActor(_player, app.roleMainSpace);
        (role.Node.Position, role.Node.Scale) = (_player.m_posPoint3D, new Vector3(0.6f));
        // Entity and role share one AI, and the AI needs its way back to the entity, so all three
        // links are set before the first frame runs.
        _player._roleBaseAI = role.mRoleBaseAI = role.Node.Add<LeaderAI>();
        role.mRoleBaseAI._entity = _player;
        _joystick = Content.Make("Joystick@01", UIManager.Instance.UIRoot)!;
        _joystick.Position = new Vector3(-500, -220, 0);
        Play(0.1f);
    }
}
