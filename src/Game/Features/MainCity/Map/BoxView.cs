namespace Lantern.Game.Features.MainCity;

/// <summary>Keeps the outline of the map's obstacles: the map's own, and those of each picture that is shown.</summary>
public class BoxView : Component
{
    /// <summary>Closed polygons in scene units. That of a hidden picture is empty, so that the others keep their indices.</summary>
    public readonly List<Vector2[]> Paths = [];
    public Scene? _scene;

    protected override void OnMade()
    {
        DispatchMethod.registerEvent(WorldEvents.SCREEN_DYNAMIC_ADD_ROLE, OnEnter);
        DispatchMethod.registerEvent(WorldEvents.SCREEN_DYNAMIC_REMOVE_ROLE, OnLeft);
        _scene = SceneManager.curScene;
        if (_scene == null) return;

        Paths.AddRange(_scene.boxColiders.Select(polygon => Points(polygon, Vector2.Zero)));
        foreach (var item in _scene.sceneItems)
        {
            // The scene outlives its views, so its items still have the indices of an earlier view.
            item.boxIDs.Clear();
            if (_scene.IsItemShown(item)) setPolygonCollider2DPath(item);
            else AddPath(item);
        }
    }

    /// <summary>Whether a point lies within one of the outlines.</summary>
    public bool Holds(Vector2 point) => Paths.Exists(path => IsInside(path, point));

    public bool isSceneItemStatus(int levelId) => _scene?.dicItemStatus.GetValueOrDefault(levelId) == true;

    /// <summary>Puts an item's polygons into its paths, adding those it lacks.</summary>
    public void setPolygonCollider2DPath(SceneItem item)
    {
        foreach (var (place, polygon) in item.boxColiders.Index())
        {
            if (place >= item.boxIDs.Count) AddPath(item);
            Paths[item.boxIDs[place]] = Points(polygon, (item.picPos - item.offest).AsVector2());
        }
    }

    public void setPolygonCollider2DPathNullByIndex(int index)
    {
        while (Paths.Count <= index) Paths.Add([]);
        Paths[index] = [];
    }

    public void setSceneItemStatus(Entity monster, bool active)
    {
        foreach (var item in _scene?.sceneItems.Where(item => item.levelID >= 0 && item.levelID == monster.LevelId) ?? [])
        {
            if (active) setPolygonCollider2DPath(item);
            else item.boxIDs.ForEach(setPolygonCollider2DPathNullByIndex);
        }
    }

    private void AddPath(SceneItem item)
    {
        item.boxIDs.Add(Paths.Count);
        Paths.Add([]);
    }

    private void OnEnter(object? entity)
    {
        if (entity is MonsterEntity monster) setSceneItemStatus(monster, true);
    }

    private void OnLeft(object? entity)
    {
        if (entity is MonsterEntity monster) setSceneItemStatus(monster, false);
        foreach (var item in _scene?.sceneItems.Where(item => !_scene.IsItemShown(item)) ?? [])
        {
            item.boxIDs.ForEach(setPolygonCollider2DPathNullByIndex);
        }
    }

    // A line from a point inside to the right crosses the outline an odd number of times.
    private static bool IsInside(Vector2[] path, Vector2 point)
    {
        var isInside = false;
        for (var (at, before) = (0, path.Length - 1); at < path.Length; before = at++)
        {
            var (a, b) = (path[at], path[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < a.X + (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y)) isInside = !isInside;
        }
        return isInside;
    }

    private static Vector2[] Points(List<BoxColliderItem> polygon, Vector2 origin) =>
        [.. polygon.Where(corner => corner.id < polygon.Count).OrderBy(corner => corner.id).Select(corner => origin + corner.boxPos)];
}
