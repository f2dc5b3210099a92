namespace Lantern.Game.Battle.Stage;

/// <summary>Builds the stage of a level: its template, its background and the units that its nodes stand for.</summary>
public partial class PVEScreenModule : Component
{
    public const string RoleTag = "Player", FoeTag = "Foe";

    public Node? currentLevelPrefab, currentBgPrefab;
    public LevelDBNode? currentLevelNode;

    /// <summary>How far the battle camera may zoom out.</summary>
    public float maxSize = 1;

    public BackgroundController? bgGroundControler => currentBgPrefab.Alive() ? currentBgPrefab.Get<BackgroundController>() : null;

    public void createGearAndFoe(bool isMainScene)
    {
        getCurrentLevelNode(isMainScene);
        CreateBg(isMainScene);
    }

    /// <summary>The template of the current level, made on first use. In the city it is a hidden copy that the caller destroys.</summary>
    public Node? getCurrentLevelNode(bool isMainScene = false)
    {
        if (currentLevelPrefab.Alive()) return currentLevelPrefab;
        if (isMainScene) return Content.Make(LevelSelectModelVo.Instance.GetCurrentLevelDBNode()?.prefab ?? "", shown: false);
        if (GameData.CurrentScene != FightType.PVE) return null;
        currentLevelNode = LevelSelectModelVo.Instance.GetCurrentLevelDBNode();
        currentLevelPrefab = Make(currentLevelNode?.prefab, ScreenElements.getInstance?.Node);
        if (currentLevelNode is { walkIn: { Length: > 0 } road }) BringOn(road);
        foreach (var prop in currentLevelNode?.props.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [])
            Make(prop + "Level@01", currentLevelPrefab, Keep.Local);
        return currentLevelPrefab;
    }

    public void CreateBg(bool isMainScene)
    {
        if (isMainScene || ScreenElements.getInstance?.mBg is not { } slot) return;
        GameData.dispose(currentBgPrefab);
        currentLevelNode = LevelSelectModelVo.Instance.GetCurrentLevelDBNode();
        currentBgPrefab = Make(currentLevelNode?.BgPath + "@01", slot);
        currentBgPrefab?.LayerAll(slot.Layer);
        MyDebug.Log($"createBg {currentLevelNode?.BgPath} pos {currentBgPrefab?.Position}");
        maxSize = Math.Max(currentLevelNode?.MaxSize ?? 1, 1);
        bgGroundControler?.SetHour(currentLevelNode?.hour ?? "");
        bgGroundControler?.InitInGame(maxSize);
    }

    /// <summary>Scales one layer of the background and lifts it.</summary>
    public void scaleBg(string BackgroundName, float scale, float moveHeight)
    {
        if (currentBgPrefab?.Search(BackgroundName, part: false) is not { } layer) return;
        layer.Scale = new Vector3(scale, scale, 1);
        layer.Position += Vector3.UnitY * moveHeight;
    }

    public void dispose()
    {
        CloseCloneSpace();
        GameData.dispose(currentLevelPrefab);
        GameData.dispose(currentBgPrefab);
        (currentLevelPrefab, currentBgPrefab, currentLevelNode) = (null, null, null);
        ForgetUnits();
        changeRoles.Clear();
        screenAllLevelNodeInfo.Clear();
        screenLevelNodeInfoTrigger.Clear();
    }

    /// <summary>Moves the road's nodes into the level's template, where <see cref="createLevelGameObject"/> finds them.</summary>
    private void BringOn(string road)
    {
        if (currentLevelPrefab == null) return;
        currentLevelPrefab.Add<LevelOpening>(); // before the walls, which ask whether a wave has fallen
        if (Make($"Road{road}@01", null) is not { } made) return;
        foreach (var part in made.Children.ToList()) part.Put(currentLevelPrefab, Keep.Local);
        GameData.dispose(made);
    }

    private static Node? Make(string? template, Node? parent, Keep keep = Keep.Reset)
    {
        if (string.IsNullOrEmpty(template) || ResourcesManager.Load(template) is not { } node) return null;
        node.Put(parent, keep);
        return node;
    }
}
