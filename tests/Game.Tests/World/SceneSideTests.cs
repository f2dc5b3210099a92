/*
 * Tests how an arena scene announces that it is loaded and how it picks targets. The constructor
 * logs the player in and moves it to the arena map, after which SceneManager.curScene is the scene
 * under test. Unit then fills it with roles at given stations.
 */
using static Lantern.Game.Tests.TestWorld;

namespace Lantern.Game.Tests;

public class SceneSideTests : GameTest
{
    /// <summary>
    /// The player's id with bit 31 set as well. The 1L matters: the int 1 &lt;&lt; 31 is negative
    /// and would set the upper 32 bits too.
    /// </summary>
    private const long Double = PlayerId | (1L << 31);

    private readonly TestWorld _world;
    private readonly Scene _arena;

    public SceneSideTests()
    {
        _world = new TestWorld();
        GiveActor(_world.Login());
        _world.Update(PlayerId, On(SceneManager.ArenaMap));
        _arena = SceneManager.curScene!;
    }

    [Fact]
    public void TheLoadedMapIsAnnouncedOnceWhenNothingIsMissingAnyMore()
    {
        var announced = Listen(WorldEvents.CC_LOADSCENEFINISH);
        var fighter = Unit(Double, UnitKind.Player, station: 3);
        var soldier = Unit(20, UnitKind.Soldier, station: 1);
        // The foe gets no actor until the last step, so the announcement must be held back until
        // then. Word that map 133 is loaded does not count for map 5.
        var foe = _world.Enter(30, UnitKind.Monster, On(5), ("ROLE_DIR", 1));
        Action[] steps =
        [
            () => DispatchMethod.dispatchEvent(WorldEvents.SC_ENTIYTLOADFINISH, new List<object> { 0.0, 133.0 }),
            () => DispatchMethod.dispatchEvent(StageEvents.BATTLEUI_LOAD_OVER),
            () => DispatchMethod.dispatchEvent(WorldEvents.SC_ENTIYTLOADFINISH, new List<object> { 0.0, 5.0 }),
            () => GiveActor(foe),
        ];
        foreach (var step in steps)
        {
            Assert.Empty(announced);
            step();
            _arena.Update();
        }
        _arena.Update();

        Assert.Single(announced);
        // The soldier entered later but comes first, as station 1 goes before the fighter's 3.
        Assert.Equal([soldier, fighter], RoleProbe.Instance.mTeam1);
        Assert.Same(fighter, _arena.mGetMyPlayer());
        Assert.Equal([foe.mRole!], _arena.mGetEnemys(soldier));
    }

    /// <summary>
    /// Stations 0, 2 and 4 are front, middle and back. MiddleRow with a count of 3 takes 2, then 4
    /// behind it, then 0. A count of 9 ends with the three soldiers there are.
    /// </summary>
    [Theory]
    [InlineData(Scene.TargetFindType.FrontRow, 2, "0 2")]
    [InlineData(Scene.TargetFindType.MiddleRow, 3, "2 4 0")]
    [InlineData(Scene.TargetFindType.BackRow, 2, "4 2")]
    [InlineData(Scene.TargetFindType.BackRow, 9, "4 2 0")]
    public void RowsAreFilledFromBehindAndHeroesAreNeverHit(Scene.TargetFindType row, int count, string stations)
    {
        GameData.fightType = FightType.PVE;
        foreach (var station in new[] { 4, 0, 2 }) Unit(20 + station, UnitKind.Soldier, station);
        Unit(40, UnitKind.Hero, station: 5);

        var targets = _arena.getClosestOrFarthestRole(null, 0, row, count);
        Assert.Equal(stations, string.Join(' ', targets.Select(role => role.mEntity!.getROLE_STATION())));
        Assert.Equal(3, _arena.getRandomRole(0, 9).Distinct().Count());
    }

    private Role Unit(long id, UnitKind kind, int station)
    {
        var role = GiveActor(_world.Enter(id, kind, On(5), ("ROLE_STATION", station)));
        role.Node.Add<FoeControl>();
        return role;
    }
}
