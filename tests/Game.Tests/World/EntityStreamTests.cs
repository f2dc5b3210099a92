/*
 * Feeds property frames, as the server would write them, to the client's entity manager and checks
 * what becomes of them. TestWorld writes the frames and hands them over; the manager, the scenes
 * and the role manager are shared, so their state after each frame is what the tests read. They
 * cover units that enter, change and leave, broken frames, the order of property changes, changes
 * of map, a login after a break, and the player's faction.
 */
using static Lantern.Game.Tests.TestWorld;

namespace Lantern.Game.Tests;

public class EntityStreamTests : GameTest
{
    private readonly TestWorld _world;

    public EntityStreamTests() => _world = new TestWorld();

    private static EntityManager Units => EntityManager.getInstance();

    [Fact]
    public void OneFrameBringsChangesAndRemovesAUnit()
    {
        var heard = Listen(WorldEvents.EntityEnterEvent, NetEvents.EntityUpdateEvent, WorldEvents.EntityLeaveEvent);
        var longName = new string('鼓', 100);
        Entity? seen = null;
        // The values are checked inside the handler, because the same frame removes the unit again
        // before Receive returns.
        DispatchMethod.registerEvent(PropIDType.ROLE_HP, entity =>
        {
            seen = (Entity)entity!;
            Assert.Equal((longName, 40UL, 1.5f), (seen.getName(), seen.getHp(), seen.GetFloat(PropIDType.ROLE_MASS)));
            // From "101|1,102|2,101|3" the numbers before the bars are kept, and the second 101 is
            // dropped.
            Assert.Equal([101, 102], seen.getSkillsList());
            // A property that was not sent reads as "0".
            Assert.Equal("0", seen.getProperty("ROLE_AI"));
        });

        _world.Receive(frame =>
        {
            frame.Enter(5, UnitKind.Monster, Values(("ROLE_NAME", longName), ("ROLE_MASS", 1.5f), ("ROLE_SKILL", "101|1,102|2,101|3")));
            frame.Update(5, Values(("ROLE_HP", 40)));
            // No unit 99 exists, so this must raise no event; one leave event is expected in all.
            frame.Leave(99);
            frame.Leave(5);
        });

        Assert.Equal([WorldEvents.EntityEnterEvent, NetEvents.EntityUpdateEvent, WorldEvents.EntityLeaveEvent], heard);
        Assert.Equal(112000001, Assert.IsType<MonsterEntity>(seen).getModelId());
        Assert.Equal(0, Units.getEntitiesCount());
    }

    [Fact]
    public void ABrokenFrameKeepsItsWholeBlocksAndNoHalfUnit()
    {
        void TwoUnits(PropertyFrame frame)
        {
            frame.Enter(1, UnitKind.Soldier, Values(("ROLE_HP", 10)));
            frame.Enter(2, UnitKind.Soldier, Values(("ROLE_HP", 20), ("ROLE_NAME", "Ming")));
        }
        // The cut falls within the block of the second unit: the first stays, and nothing of the
        // second may remain.
        _world.Receive(TwoUnits, cut: 6);
        // A kind the client does not accept brings no unit.
        _world.Receive(frame => frame.Enter(3, (UnitKind)6, Values(("ROLE_HP", 1))));
        // The unusable property stands in front, so the health behind it is not applied and stays
        // at 10.
        _world.Receive(frame => frame.Update(1, [new PropertyValue(0, "LONG", 5), .. Values(("ROLE_HP", 99))]));

        Assert.Equal([1], Units._entityMap.Keys);
        Assert.Equal(10UL, Units.getEntity(1)!.getHp());
        // After the broken frames the reader must still take a whole one, including the unit that
        // was cut before.
        Assert.Equal("Ming", _world.Enter(2, UnitKind.Soldier, ("ROLE_NAME", "Ming")).getName());
    }

    [Fact]
    public void PropertiesAreAppliedInTheOrderOfTheirTimes()
    {
        var entity = new Entity("", 1);
        foreach (var (id, time) in new[] { (1, 10), (2, 5), (3, 10), (4, 5) }) entity.NoteUpdate(id, time);
        // Times rise from 5 to 10, but ties fall differently: 4 was noted after 2 and goes in
        // front of it, while 3, also noted later, stays behind 1.
        Assert.Equal([4, 2, 1, 3], entity._propertiesUpdateTime.Select(update => update.propID));
    }

    [Fact]
    public void TheFirstPlayerOpensTheCityAndOnlyTheServerMovesHimOn()
    {
        // Before any login the role manager answers with the id -1 and level 1.
        Assert.Equal((-1, 1), (RoleManager.Instance.getEntityID(), RoleManager.Instance.GetLevel()));
        // The switches are bits of a number: 10 is 8 + 2, so two bits are set and exactly two
        // switches must read as on.
        var player = _world.Login(("ROLE_SYNC_INFO_SWITCH_0", 10));
        // A second player in the city must not take the place of the first as the player's own
        // role.
        _world.Enter(8, UnitKind.Player, On(133));

        Assert.Same(player, RoleManager.Instance.entity);
        Assert.Equal(FightType.Main, GameData.CurrentScene);
        Assert.True(Vector2.Distance(player.getCurrTile(), new Vector2(1280, 760)) < 31);
        Assert.Equal([SyncSwitchIDType.SOUL_MASTER, SyncSwitchIDType.BUILD_CONFIG],
            Enum.GetValues<SyncSwitchIDType>().Where(RoleManager.Instance.GetSyncSwitch));

        // Asking for another map sends a request and leaves the scene as it is; the move happens
        // when the server's update below names the new map.
        SceneManager.getInstance()!.changeScene(5);
        Assert.Single(Sent(WorldEvents.CS_GoToMap));
        Assert.Same(Map(133), SceneManager.curScene);

        var heard =
            Listen(CompetitionEvents.ARENA_MODEL_REMOVE, StageEvents.SCREEN_MODEL_REMOVE,
                WorldEvents.ARENAREADY_MODEL_ADD, WorldEvents.SCREEN_MODEL_ADD);
        _world.Update(PlayerId, On(5));
        // The order matters: models of the old map are removed before those of the new one are
        // added.
        Assert.Equal([CompetitionEvents.ARENA_MODEL_REMOVE, StageEvents.SCREEN_MODEL_REMOVE,
                WorldEvents.ARENAREADY_MODEL_ADD, WorldEvents.SCREEN_MODEL_ADD],
            heard);
        Assert.Same(player, Map(5).myRoleEntity);
        Assert.Null(Map(133).getSceneEntityByID(PlayerId));
        Assert.Single(Sent(WorldEvents.CS_PlayerLoaded));

        SceneManager.getInstance()!.closeAllScene();
        Assert.Equal(0, Units.getEntitiesCount());
        // Closing all scenes drops the player's entity, so the next login builds a new one and
        // reports a second time that it is loaded.
        Assert.NotSame(player, _world.Login());
        Assert.Equal(2, Sent(WorldEvents.CS_PlayerLoaded).Count);
    }

    [Fact]
    public void AfterABreakTheKnownPlayerEntersAgain()
    {
        var player = _world.Login();
        // Set before the frame arrives, since it decides that a player already known is kept and
        // filled with the new values instead of being built anew.
        LoginServerManager.isNetBreakLogin = true;
        _world.Receive(frame =>
        {
            frame.Enter(PlayerId, UnitKind.Player, Values(On(133), ("PLAYER_GOLD", 500)));
            frame.PadForReentry();
        });

        Assert.Same(player, RoleManager.Instance.entity);
        Assert.Equal(500, BagVo.Instance.GetGoodsNum(GoodsID.Gold));
        Assert.Equal(2, Sent(WorldEvents.CS_PlayerLoaded).Count);
    }

    [Fact]
    public void OnlyThePlayersOwnFactionIsHisDrumLayout()
    {
        // The module is built for what its constructor sets up; nothing here calls it again.
        _ = new LevelSelectModule();
        _world.Login();
        _world.Enter(9, UnitKind.Hero, On(133));
        // Another hero's faction and the player's change to 2 ask for nothing; the player's change
        // to 1 asks once for the ranking.
        _world.Update(9, ("ROLE_FACTION", 1));
        _world.Update(PlayerId, ("ROLE_FACTION", 2));
        Assert.Empty(Sent(StageEvents.CS_ReqLevelPassRank));

        _world.Update(PlayerId, ("ROLE_FACTION", 1));
        Assert.Single(Sent(StageEvents.CS_ReqLevelPassRank));
    }
}
