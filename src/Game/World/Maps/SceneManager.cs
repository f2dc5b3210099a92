namespace Lantern.Game.World;

/// <summary>Holds every map and knows the current one. The client only asks for another map: the server moves the player there.</summary>
public class SceneManager : Component
{
    public const int ExpeditionMap = 3, GuildMap = 4, ArenaMap = 5, LevelMap = 6, SecondArenaMap = 7, MainMap = 133;

    private const int GuildView = 29;

    public static SceneManager? _instance;

    public readonly Dictionary<long, Scene> _sceneMap = [];
    public Scene? _curScene;

    /// <summary>The current scene; null before login, and before the manager is made.</summary>
    public static Scene? curScene => _instance?._curScene;

    public static SceneManager? getInstance() => _instance;

    public static int getMapIDByServerID(long serverId) => (ushort)(serverId >> 16);

    public static int getSceneTypeByServerID(long serverId) => (ushort)(serverId >> 32);

    protected override void OnMade()
    {
        _instance = this;
        DispatchMethod.registerEvent(WorldEvents.ENTER_BATTLE_SCENE, enterBattleScene);
        DispatchMethod.registerEvent(BattleUiEvents.ENTER_MAIN_SCENE, enterMainScene);
    }

    public void addScene(Scene? scene)
    {
        if (scene != null) _sceneMap.TryAdd(scene._id, scene);
    }

    public Scene? removeScene(long sceneId) => _sceneMap.Remove(sceneId, out var scene) ? scene : null;

    /// <summary>The scene of a map id, or of a server's scene id.</summary>
    public Scene? getScene(long key) => _sceneMap.GetValueOrDefault(key) ?? _sceneMap.GetValueOrDefault(getMapIDByServerID(key));

    public Scene? getCurrentScene() => _curScene;

    public void setCurrentScene(Scene scene)
    {
        addScene(scene);
        _curScene = scene;
        DispatchMethod.dispatchEvent(WorldEvents.C_SceneName, scene._sceneName);
    }

    public void switchScene(Scene scene)
    {
        scene.isFirstLogin = _curScene == null;
        _curScene?.close();
        setCurrentScene(scene);
        scene.open();
    }

    /// <summary>Empties every map, the current one last, for the return to the login screen.</summary>
    public void closeAllScene()
    {
        foreach (var scene in _sceneMap.Values.OrderBy(scene => scene == _curScene))
        {
            if (scene == _curScene || scene.getSceneLock()) scene.close();
            scene.clearEntity();
        }
        _curScene = null;
    }

    public void changeScene(int mapId) => RoleManager.Request(WorldEvents.CS_GoToMap, mapId);

    public void enterBattleScene(object? payload = null) => changeScene(ArenaMap);
    public void enterMainScene(object? payload = null) => changeScene(MainMap);
    public void enterGroupBattleScene(object? payload = null) => changeScene(GuildMap);

    public void CreateFamily() => ModulesManager.Instance.CommonOpenView(GuildView);

    public Vector2 scenePoint3DToTile(Vector3 point) => _curScene?.scenePoint3DToTile(point) ?? default;
    public Vector3 tileToscenePoint3D(Vector2 tile) => _curScene?.tileToscenePoint3D(tile) ?? default;
    public List<Vector2>? findPath(Vector2 startTile, Vector2 targetTile) => _curScene?.findPath(startTile, targetTile);
    public Vector2 findEmptyTile(Vector2 tile, int outer, int inner) => _curScene?.findEmptyTile(tile, outer, inner) ?? default;
    public Vector2 findeEmptyTileByLine(Vector2 start, Vector2 target) => _curScene?.findeEmptyTileByLine(start, target) ?? default;

    public object?[]? getCurrentSceneNpcs() =>
        _curScene == null ? null : ScriptSystem.GetInstance().Call("getNpcsByMapId", _curScene.getMapID());
    public object?[]? getCurrentSceneHotAreas() =>
        _curScene == null ? null : ScriptSystem.GetInstance().Call("getHotAreaByMapId", _curScene.getMapID());
    public object?[]? getNpcInfoByNpcID(int NpcID) => ScriptSystem.GetInstance().Call("getNpcInfoByNpcID", NpcID);
    public object?[]? getNpcTrainSkillByID(int trainSkillsID) => ScriptSystem.GetInstance().Call("getNpcTrainSkill", trainSkillsID);
    public object?[]? getWorldMapByDBID(int dbID) => ScriptSystem.GetInstance().Call("getWorldMapByDBID", dbID);
}
