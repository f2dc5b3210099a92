namespace Lantern.Game.World;

// A map is loaded when the server has sent all its units and each has an actor with its skills.
public partial class Scene
{
    /// <summary>After this many real seconds of loading, the log says once what is still missing.</summary>
    private const float Patience = 5;

    [Lasts(One.Login)] public bool isLoadEntityFinish, isLoadSkillFinish;

    /// <summary>Whether the loaded scene was announced since it was opened.</summary>
    [Lasts(One.Login)] public bool isLoadAllBehaviorSkillFinish;

    [Lasts(One.Login)] private float _complainAt = float.PositiveInfinity;

    public virtual bool isLoadFinish
    {
        get
        {
            if (isLoadEntityFinish && !isLoadSkillFinish) isLoadSkillFinish = _entityMapInScene.Values.All(IsLoaded);
            return isLoadEntityFinish && isLoadSkillFinish;
        }
    }

    /// <summary>The server reports that it has sent all units of a map: [any, map id].</summary>
    public void onEntityLoadFinish(object? payload)
    {
        if (!_isSceneLock) return;
        const string Complaint = "SC_EntityLoadFinish>>>Error Scene__onEntityLoadFinish ";
        if (payload is not (List<object> and [_, var mapId, ..])) MyDebug.LogError($"{Complaint}mapID + client mapID = {getMapID()}");
        else if (CommonTool.ToInt32(mapId) != getMapID()) MyDebug.LogError($"{Complaint}server mapID={mapId} client mapID={getMapID()}");
        else isLoadEntityFinish = true;
    }

    public virtual bool isLoadSkillFinishByEntity(Entity entity) => entity.mRole?.isLoadSkillFinish == true;

    /// <summary>The step of every frame, which announces the loaded scene once.</summary>
    public virtual void Update()
    {
        if (isLoadAllBehaviorSkillFinish) return;
        if (!isLoadFinish)
        {
            if (Now.Real < _complainAt) return;
            _complainAt = float.PositiveInfinity;
            MyDebug.LogWarning($"Map {getMapID()} still waits for {string.Join(", ", Missing())}");
            return;
        }

        isFlushMysOrEnemys = true;
        _ = (mys, enemys);
        isFlushMysOrEnemys = false;
        OnSidesBuilt();
        loadPassiveSkillBehavior("PassiveSkill");
        isLoadAllBehaviorSkillFinish = true;
        DispatchMethod.dispatchEvent(WorldEvents.CC_LOADSCENEFINISH, true);
    }

    /// <summary>Starts the trees of that name on all skills, each side from its last actor to its first.</summary>
    public virtual void loadPassiveSkillBehavior(string treeName)
    {
        foreach (var role in enemys.Concat(mys).Reverse().ToList()) role.StartSkillTrees(treeName);
    }

    /// <summary>Called once per opening, when both sides have been built.</summary>
    protected virtual void OnSidesBuilt() { }

    /// <summary>What the scene still waits for, in words for the log.</summary>
    protected virtual IEnumerable<string> Missing()
    {
        if (!isLoadEntityFinish) yield return WorldEvents.SC_ENTIYTLOADFINISH;
        foreach (var entity in _entityMapInScene.Values.Where(entity => !IsLoaded(entity)))
        {
            yield return $"the {(entity.mRole == null ? "actor" : "skills")} of unit {entity.m_unitID} (model {entity.getModelId()})";
        }
    }

    private bool IsLoaded(Entity entity) => entity is PetEntity || (entity.mRole != null && isLoadSkillFinishByEntity(entity));

    private void ResetLoading()
    {
        isLoadEntityFinish = isLoadSkillFinish = isLoadAllBehaviorSkillFinish = false;
        _mys = _enemys = null;
        _complainAt = Now.Real + Patience;
    }
}
