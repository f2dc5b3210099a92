namespace Lantern.Game.Features.MainCity;

using ByLevel = Dictionary<int, List<Entity>>;
using ByMaster = Dictionary<Entity, List<Entity>>;

// The level monsters: which is whose master, which are visible, and the ground that they block.
public partial class MainSceneModel
{
    /// <summary>Half the width and depth of the ground that a monster takes up.</summary>
    private static readonly Vector2 Footprint = new(72, 34);

    /// <summary>The monsters of level type 1, 2 and 3, each listed under its master's monster.</summary>
    public readonly ByMaster captains = [], elites = [], boss = [];

    /// <summary>The same lists under the master's level id, where members wait for a master that has yet to enter.</summary>
    public readonly ByLevel captainsByLevelID = [], elitesByLevelID = [], bossByLevelID = [];

    /// <summary>A level monster has come or gone since the last frame.</summary>
    [Lasts(One.Login)] public bool itemStatusChange;

    [Lasts(One.Login)] private readonly HashSet<Vector2> _occupied = [];

    /// <summary>Notes that a level's monster has come or gone.</summary>
    public void setSceneItemStatus(Entity monster, bool active)
    {
        if (monster.LevelId < 1) return;
        dicItemStatus[monster.LevelId] = active;
        itemStatusChange = true;
        if (ConfigManager.Instance.getLevelByDBNode(monster.LevelId) is not { } row) return;
        if (row.levelType == 3) modifyRelationship(monster, row, active, boss, bossByLevelID, elites, elitesByLevelID);
        if (row.levelType == 2) modifyRelationship(monster, row, active, elites, elitesByLevelID, captains, captainsByLevelID);
        if (row.levelType == 1) modifyRelationship(monster, row, active, captains, captainsByLevelID, [], []);
    }

    /// <summary>Files a monster as a member of its master (the first two maps) and as the master of others (the last two).</summary>
    public static void modifyRelationship(
        Entity monster, LevelDBNode levelDBNode, bool active, ByMaster dic, ByLevel dicByLevel, ByMaster lasCic, ByLevel lastDicByLevel)
    {
        var fellows = dic.FirstOrDefault(master => master.Key.LevelId == levelDBNode.masterLevel).Value
            ?? dicByLevel.GetValueOrDefault(levelDBNode.masterLevel);
        if (active)
        {
            lastDicByLevel.TryAdd(levelDBNode.id, []);
            lasCic.TryAdd(monster, lastDicByLevel[levelDBNode.id]);
            fellows ??= dicByLevel[levelDBNode.masterLevel] = [];
            if (!fellows.Contains(monster)) fellows.Add(monster);
        }
        else
        {
            lasCic.Remove(monster);
            lastDicByLevel.Remove(levelDBNode.id);
            fellows?.Remove(monster);
        }
    }

    /// <summary>Monsters and their obstacles block the way too, except for a player who stands where one of them has appeared.</summary>
    public override bool IsBlocked(Vector2 tile) => base.IsBlocked(tile)
        || (_occupied.Contains(tile) && _myRoleEntity is { } player && !_occupied.Contains(scenePoint3DToTile(player.getPoint3D())));

    public override void Update()
    {
        base.Update();
        if (!itemStatusChange || !isLoadFinish || !_entityMapInScene.Values.All(HasCome)) return;
        itemStatusChange = false;
        _occupied.Clear();
        foreach (var monster in Monsters) Present(monster, monster.mRole!);
        if (_city?.Below<BoxView>() is [var outline, ..]) _occupied.UnionWith(Tiles(point => outline.Holds(point)));
    }

    // A master stays unseen while one of its members is on the map.
    private void Present(Entity monster, Role role)
    {
        var view = MonsterView.Of(role) ?? MonsterView.Attach(role);
        if (view.IsLeaving) return;
        var isSeen = elites.GetValueOrDefault(monster) is not [_, ..];
        role.Node.Alpha = role.alpha = isSeen ? 1 : 0;
        view.SetActiveMonsterUI(isSeen);
        if (!isSeen) return;
        var feet = monster.getPoint3D().AsVector2();
        _occupied.UnionWith(Tiles(point => ((point - feet) / Footprint).LengthSquared() <= 1));
    }

    private IEnumerable<Vector2> Tiles(Predicate<Vector2> isTaken) => mapTiles.SelectMany(row => row)
        .Where(tile => isTaken(tileToscenePoint3D(tile).AsVector2()));
}
