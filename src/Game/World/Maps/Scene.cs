namespace Lantern.Game.World;

/// <summary>One map: its floor, its pictures and the entities on it. Scenes are made once and opened at every visit.</summary>
public partial class Scene
{
    /// <summary>The map picture, with its extension.</summary>
    public string _fileName = "";

    public virtual bool IsCity => false;

    public int _id = -1;
    public string _sceneName = "";
    public int _mapWidth, _mapheight;
    public Vector2 _bornTile;
    public List<SceneItem> sceneItems = [];
    public List<List<BoxColliderItem>> boxColiders = [];

    /// <summary>Whether the pictures that belong to a level are shown, by level id.</summary>
    [Lasts(One.Login)] public readonly Dictionary<int, bool> dicItemStatus = [];
    [Lasts(One.Login)] public long _serverID;
    [Lasts(One.Login)] public Entity? _myRoleEntity;

    /// <summary>Set while the scene is open; only then does it heed the server's report that loading is over.</summary>
    public bool _isSceneLock;

    /// <summary>Whether no scene was current before this one.</summary>
    [Lasts(One.Login)] public bool isFirstLogin;

    public Scene()
    {
        Lifetimes.Follow(this);
        DispatchMethod.registerEvent(WorldEvents.SC_ENTIYTLOADFINISH, onEntityLoadFinish);
    }

    public Entity? myRoleEntity => _myRoleEntity;

    public int getID() => _id;
    public int getMapID() => _id >= 0 ? _id : SceneManager.getMapIDByServerID(_serverID);
    public int getSceneType() => SceneManager.getSceneTypeByServerID(_serverID);
    public bool getSceneLock() => _isSceneLock;
    public void setSceneLock(bool isLocked) => _isSceneLock = isLocked;
    public Entity? getMyRoleEntity() => _myRoleEntity;

    public void setMyRoleEntity(Entity? entity)
    {
        _myRoleEntity = entity;
        if (entity == null) return;
        entity._isMyRole = true;
        RoleProbe.Instance.team1Code = entity.getTowards();
    }

    /// <summary>Whether a picture of the map is shown. A picture without a level is a fixed part of the map.</summary>
    public bool IsItemShown(SceneItem item) => item.levelID < 0 || dicItemStatus.GetValueOrDefault(item.levelID);

    public virtual void open()
    {
        ResetLoading();
        _isSceneLock = true;
        var kind = getMapID() switch
        {
            SceneManager.MainMap => FightType.Main,
            SceneManager.ExpeditionMap => FightType.Expedition,
            SceneManager.GuildMap => FightType.Guild,
            SceneManager.ArenaMap or SceneManager.SecondArenaMap => FightType.PVP,
            SceneManager.LevelMap => FightType.PVE,
            _ => FightType.None,
        };
        if (kind == FightType.None) return;
        GameData.CurrentScene = kind;
        if (kind != FightType.Main) GameData.fightType = kind == FightType.PVE ? FightType.PVE : FightType.PVP;
    }

    public virtual void close()
    {
        _isSceneLock = false;
        dicItemStatus.Clear();
    }
}
