namespace Lantern.Game.Features.MainCity;

/// <summary>The main map of a chapter, on which every monster is the door to a level.</summary>
public partial class MainSceneModel : Scene
{
    /// <summary>A map's id less this is its chapter.</summary>
    public const int startMapID = 132;

    /// <summary>How far beside a monster a walk to it ends: near enough for the monster to notice the player.</summary>
    private const float RespectfulDistance = 120;

    private Node? _city;

    public override bool IsCity => true;

    /// <summary>The level monsters that stand on the current map.</summary>
    public static IEnumerable<Entity> Monsters => SceneManager.curScene is MainSceneModel city
        ? city._entityMapInScene.Values.Where(entity => entity is MonsterEntity { LevelId: > 0 } && entity.mRole.Alive())
        : [];

    /// <summary>The city and all who are in it have been made.</summary>
    public static bool IsComplete => SceneManager.curScene is MainSceneModel { isLoadAllBehaviorSkillFinish: true } city
        && city._entityMapInScene.Values.All(HasCome);

    /// <summary>The city is complete, and no page covers it.</summary>
    public static bool IsInSight => UIManager.Instance.isOnlyMainView && IsComplete;

    // The entity's actor has been made; a pet has none.
    private static bool HasCome(Entity entity) => entity is PetEntity || entity.mRole != null;

    /// <summary>Lets the player walk up to a monster.</summary>
    public static void Approach(Entity monster)
    {
        if (SceneManager.curScene is not MainSceneModel { _myRoleEntity: { } player } map) return;
        var door = monster.getPoint3D();
        Vector3[] sides = [-Vector3.UnitX, Vector3.UnitX, Vector3.UnitY * 0.7f, -Vector3.UnitY * 0.7f];
        var free = sides.Select(side => door + side * RespectfulDistance).Where(point => !map.IsBlocked(map.scenePoint3DToTile(point)));

        // To the left or right of the monster, where there is room for that.
        MainModule.WalkTo(free.DefaultIfEmpty(door).MinBy(point => (point.Y != door.Y, Vector3.Distance(point, player.getPoint3D()))));
    }

    /// <summary>A point on a house or in the water becomes the first free one on the way to <paramref name="refuge"/>.</summary>
    public Vector3 FreePointNear(Vector3 target, Vector3 refuge)
    {
        var steps = Math.Max((int)(Vector3.Distance(target, refuge) / (_tileHeight / 2)), 1);
        return Enumerable.Range(0, steps).Select(step => Vector3.Lerp(target, refuge, (float)step / steps))
            .FirstOrDefault(point => !IsBlocked(scenePoint3DToTile(point)), refuge);
    }

    public override bool IsOpen(Entity monster) => LevelSelectModelVo.Instance.CheckLevelOpen(monster.LevelId);

    public override bool IsFightOffered => MapView.MainButtons?.TriggerFightBtn is { } button
        && (button.Shown || UIManager.Instance.HasView(UIBaseType.BattleQueueView));

    public override void open()
    {
        BuffFactory.getInstance.restBuffBase();
        KesuSound.getInstance?.releaseAudioSourceClip();
        LoadManager.getInstance.enterMainView();
        base.open();
        AppConfig.Instance.roleMainSpace?.Alpha = 1;
        _occupied.Clear();
        Now.Scale = 1;
        (GameData.mainScene, GameData.isLoadingSence, GameData.CurrentScene) = (true, false, FightType.Main);
        GameData.fightType = FightType.PVE;
        ModulesManager.Instance.ClosePanel(BattleUiEvents.BATTLE_RESULT_MODEL_REMOVE, "", 1);
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_MODEL_REMOVE);
        initChapterInfo();
        ShieldRay.reset();
        if (isFirstLogin && !LoadingView.isShow) DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Login);
        if (AppConfig.Instance.camera3D != null) _city = Content.Make("DrumCity@01");
        DispatchMethod.dispatchEvent(MainCityEvents.MAIN_VIEW_SCENE_ADD);
    }

    public override void close()
    {
        base.close();
        if (_city.Alive()) _city.DestroyNow();
    }

    /// <summary>Makes this map's chapter the campaign's current one.</summary>
    public void initChapterInfo()
    {
        var (campaign, chapter) = (LevelSelectModelVo.Instance, getMapID() - startMapID);
        if (campaign.GetChapterInfoById(chapter) == null) DispatchMethod.dispatchEvent(MainCityEvents.CS_GetChapterData);
        campaign.setCurChapterId(chapter);
    }

    public override bool entityEnter(Entity entity)
    {
        if (entity is MonsterEntity) setSceneItemStatus(entity, true);
        return base.entityEnter(entity);
    }

    public override bool entityLeave(Entity entity)
    {
        if (entity is MonsterEntity) setSceneItemStatus(entity, false);
        if (_myRoleEntity is PlayerEntity player && player.triggerMonster == entity)
        {
            player.setTriggerMonster(null);
            DispatchMethod.dispatchEvent(WorldEvents.CC_BattleTriggerUI);
        }
        return base.entityLeave(entity);
    }

    /// <summary>Nobody fights in the city.</summary>
    public override void loadPassiveSkillBehavior(string treeName)
    {
    }
}
