/*
 * Tests movement on tile maps: the conversion between tiles and scene points, the path search, and
 * the walks of the player and of units that the server directs. The map tests call TestWorld.Map
 * directly. The walking tests first log a player in through _world, give an order, and then let
 * Walk advance the time frame by frame. Two scales are in use: getCurrTile is compared with scene
 * points, while findPath and _bornTile work in tiles.
 */
namespace Lantern.Game.Tests;

public class FloorTests : GameTest
{
    private readonly TestWorld _world;

    public FloorTests() => _world = new TestWorld();

    /// <summary>
    /// Row 0 and columns 0 and 1 are left out. Each other tile goes to its scene point and back,
    /// which must give the same tile, and its status looked up by tile must equal the one stored at
    /// [row][column].
    /// </summary>
    [Fact]
    public void EveryCellOfTheCityIsFoundAgainFromItsCentre()
    {
        var city = TestWorld.Map(133);
        for (var row = 1; row < city._row; row++)
        {
            for (var column = 2; column < city._col; column++)
            {
                var tile = city.mapTiles[row][column];
                Assert.Equal(tile, city.scenePoint3DToTile(city.tileToscenePoint3D(tile)));
                Assert.Equal(city.mapStatus[row][column], city.getTileStatus(tile));
            }
        }
        // A tile left of the map has no entry in the arrays, yet it must count as blocked.
        Assert.True(city.IsBlocked(new Vector2(-40, 300)));
    }

    /// <summary>
    /// Offsets are counted from the start tile. To -3,0 the straight line and the listed way over
    /// -1,1 and -2,1 both take three steps, so the expected string pins down which of them wins.
    /// The start is left out of the path unless it is also the target, which gives the one tile
    /// 0,0.
    /// </summary>
    [Theory]
    [InlineData(3, 0, "1,0 2,0 3,0")]
    [InlineData(-3, 0, "-1,1 -2,1 -3,0")]
    [InlineData(0, 3, "1,1 1,2 0,3")]
    [InlineData(0, 0, "0,0")]
    public void OfEqualPathsTheSameOneIsAlwaysTaken(int x, int y, string expected)
    {
        var floor = TestWorld.Map(6);
        var start = floor.scenePoint3DToTile(new Vector3(2000, 360, 0));
        var path = floor.findPath(start, start + new Vector2(x, y));
        Assert.Equal(expected, string.Join(' ', path.Select(tile => $"{tile.X - start.X},{tile.Y - start.Y}")));
    }

    [Fact]
    public void EveryMonsterPlaceOfTheCityCanBeReachedButNoHouse()
    {
        var city = TestWorld.Map(133);
        Vector2[] places =
        [
            new(1060, 744), new(820, 700), new(680, 470), new(560, 640), new(1500, 764), new(1690, 500), new(1900, 706),
            new(2300, 780), new(1230, 940), new(1000, 1150), new(700, 990), new(1440, 1010), new(1620, 1200),
        ];
        // A place without a way to it yields an empty list, as the last assertion expects of the
        // house at 1280,450.
        List<Vector2> PathTo(Vector2 place) => city.findPath(city._bornTile, city.scenePoint3DToTile(new Vector3(place, 0)));

        Assert.All(places, place => Assert.NotEmpty(PathTo(place)));
        Assert.DoesNotContain(places.SelectMany(PathTo), city.IsBlocked);
        Assert.Empty(PathTo(new Vector2(1280, 450)));
    }

    [Fact]
    public void AWalkEndsExactlyOnItsTargetAndCallsBackOnce()
    {
        var player = _world.Login();
        var target = new Vector3(1493, 771, 0);
        var arrivals = new List<bool>();
        player.pushArrivedCallBack((_, reached) =>
        {
            arrivals.Add(reached);
            return true;
        });

        Assert.True(player.moveTo(target));
        Walk(player, 0.4f);
        // After 0.4 s, or 24 frames, the player must be part of the way along, so a jump straight
        // to the target fails here.
        Assert.InRange(player.getPoint3D().X, 1310, 1400);
        Walk(player, 3);

        Assert.Equal(target.AsVector2(), player.getCurrTile());
        Assert.Equal([true], arrivals);
        Assert.Single(Sent(WorldEvents.CS_MoveSys_MoveTo));
    }

    /// <summary>
    /// The clock jumps an hour back or ahead between two walks of 0.2 s. Together they make 0.4 s,
    /// so the range is the one a walk of 0.4 s reaches with the clock untouched: the jump may
    /// neither freeze the walk nor finish it at once.
    /// </summary>
    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void AWalkGoesOnWhenTheClockIsSet(int hours)
    {
        var player = _world.Login();
        var target = new Vector3(1493, 771, 0);
        player.moveTo(target);
        Walk(player, 0.2f);
        Stage.SetClock(TimeSpan.FromHours(hours));
        Walk(player, 0.2f);
        Assert.InRange(player.getPoint3D().X, 1310, 1400);
        Walk(player, 3);
        Assert.Equal(target.AsVector2(), player.getCurrTile());
    }

    [Fact]
    public void AnOrderInTheMiddleOfAStepWaitsForItsEnd()
    {
        var player = _world.Login();
        player.moveTo(new Vector3(1493, 771, 0));
        Walk(player, 0.1f);
        // The first step is still under way, so this order may not send a second message yet. The
        // three seconds that follow carry the player to the new target.
        player.moveTo(new Vector3(1130, 740, 0));
        Assert.Single(Sent(WorldEvents.CS_MoveSys_MoveTo));

        Walk(player, 3);
        Assert.Equal(new Vector2(1130, 740), player.getCurrTile());
    }

    [Theory, InlineData(20), InlineData(60), InlineData(144), InlineData(1000)]
    public void SteeringIsAsFastOnEveryScreen_BendsRoundTheDrumsAndStopsInFrontOfAWall(int rate)
    {
        var player = _world.Login();
        var start = player.getCurrTile();
        (player.handerMove, player.func, player.beginTime) = (true, () => new Vector3(0, -1, 0), Now.Steady);
        Walk(player, 0.5f, rate);
        // 84 units in half a second make 168 a second, whatever the frame rate.
        Assert.Equal(start.Y - 84, player.getCurrTile().Y, 1f);

        // The player stands where tiles meet, so either way round may be the shorter one.
        var aside = 0f;
        for (var part = 0; part < 30; part++)
        {
            Walk(player, 0.1f, rate);
            // The largest sidestep is kept, because the last X alone would not tell how far the
            // player swung out on the way.
            aside = Math.Max(aside, Math.Abs(player.getCurrTile().X - start.X));
        }
        Assert.InRange(aside, 50, 90);
        Assert.InRange(player.getCurrTile().Y, 460, 490);
    }

    [Fact]
    public void AnotherUnitFollowsTheServersOrderUntilItIsStopped()
    {
        _world.Login();
        var unit = _world.Enter(30, UnitKind.Monster, TestWorld.On(133));
        TestWorld.GiveActor(unit);
        var start = TestWorld.Map(133).scenePoint3DToTile(new Vector3(1200, 750, 0));
        MapTile Along(int steps) => new((short)(start.X + steps), (short)(start.Y + steps));
        Vector2 TileNow() => TestWorld.Map(133).scenePoint3DToTile(unit.getPoint3D());
        _world.Update(30, (PropIDType.UNIT_POS, UnitPath.Standing(Along(0))));

        // The path names just its two ends, four diagonal steps apart. After 0.75 s, or 45 frames,
        // the unit must be halfway.
        _world.Update(30, (PropIDType.UNIT_POS, new UnitPath(200, [Along(0), Along(4)])));
        Walk(unit, 0.75f);
        Assert.Equal(start + new Vector2(2), TileNow());

        // This order to stand one step along reaches a unit that is already two steps along, so it
        // has to go back.
        _world.Update(30, (PropIDType.UNIT_POS, UnitPath.Standing(Along(1))));
        Walk(unit, 1);
        Assert.Equal(start + Vector2.One, TileNow());
    }

    [Fact]
    public void AUnitThatStillWaitsForItsPathIsPutWhereTheServerSaysItStands()
    {
        _world.Login();
        var unit = _world.Enter(30, UnitKind.Soldier, TestWorld.On(133));
        TestWorld.GiveActor(unit);
        _world.Update(30, TestWorld.At(133, 1200, 750));
        unit._moveTo(new Vector3(1380, 750, 0), isStartClient: false);
        // No frame runs after this update, so the update itself has to end the pending move and
        // put the unit within 30 units of 1380.
        _world.Update(30, TestWorld.At(133, 1380, 750));
        Assert.False(unit.isStartServerMove);
        Assert.InRange(unit.getPoint3D().X, 1350, 1410);
    }

    [Fact]
    public void AnAreaSearchListsEachUnitOnceButNeverThePlayer()
    {
        var (player, city) = (_world.Login(), TestWorld.Map(133));
        var (near, aimed) = (_world.Enter(30, UnitKind.Monster, TestWorld.On(133)), _world.Enter(31, UnitKind.Monster, TestWorld.On(133)));
        var tile = city._bornTile;
        // The player and unit 30 are entered at the tile. Unit 31 is not, and comes in only as the
        // third argument of the search. The tile is searched twice, yet 30 may appear once. Key 1
        // of each entry holds the id.
        foreach (var unit in new[] { player, near }) city.entityUpdate(unit, Vector2.Zero, tile);

        var found = city.findTargets(new[] { tile, tile }, [], aimed, null);
        Assert.Equal([30L, 31L], found.Values.Cast<Dictionary<object, object?>>().Select(entry => entry[1]));
    }

    /// <summary>
    /// Time moves first and then both handlers run, so they work with the new time. A part of a
    /// frame counts as a whole one: 0.1 s at 144 frames a second is 14.4, which runs 15 frames.
    /// </summary>
    private void Walk(Entity unit, float seconds, int rate = 60)
    {
        for (var frame = 0; frame < seconds * rate; frame++)
        {
            Stage.Frame(1f / rate);
            unit.onHandleMove();
            unit.onMoveTo();
        }
    }
}
