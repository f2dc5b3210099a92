namespace Lantern.Game.Battle.Stage;

/// <summary>One battle: its two sides, its clocks, the skills in play and the rule by which a death decides it.</summary>
public partial class Fight
{
    private const float LastBlowSeconds = 0.3f;

    public long fightIdx = -1;

    /// <summary>The battle has started and has no verdict yet.</summary>
    public bool isFighting;

    /// <summary>The share of life that the foes had left when time ran out: their units are gone before the defeat is shown.</summary>
    public float? foesLifeAtTimeOut;

    /// <summary>The seconds for which the army stood about while its foes waited further along the road.</summary>
    public float secondsAlone;

    /// <summary>The life that the drummer has lost to blows, by the target mode of the blow.</summary>
    public readonly Dictionary<SkillEnum.TargetLockedMode, float> drummersWounds = [];

    /// <summary>The own side; the list belongs to the current map.</summary>
    public List<Role> mys
    {
        get => SceneManager.curScene?.mys ?? [];
        set => SceneManager.curScene?.mys = value;
    }

    public List<Role> enemys
    {
        get => SceneManager.curScene?.enemys ?? [];
        set => SceneManager.curScene?.enemys = value;
    }

    private LevelDBNode? curLevelDBNode;
    public LevelDBNode? CurLevelDBNode => curLevelDBNode ??= LevelSelectModelVo.Instance.GetCurrentLevelDBNode();

    /// <summary>The actors of both sides that still have their entity, own side first.</summary>
    private List<Role> Fighters => [.. mys.Concat(enemys).Where(role => role.Alive() && role.mEntity != null)];

    public List<Role> GetEnemys() => enemys;

    public void startFight()
    {
        if (SceneManager.curScene is not { } scene) return;
        var sides = RoleProbe.Instance;
        mys = sides.mTeam1 = ByStation(scene.getEntitys<PlayerEntity, HeroEntity, SoldierEntity>(scene.compare1, fightIdx));
        enemys = sides.mTeam2 = ByStation(scene.getEntitys<MonsterEntity, MonsterEntity, MonsterEntity>(scene.compare2, fightIdx));
        foreach (var role in Fighters.Where(role => role.mEntity!.isClientDead())) role.mEntity!.relive();

        foreach (var leader in mys.FindAll(role => role.IsPlayerUnit))
        {
            sides.mUpdateTeam(leader);
            if (leader.mRoleBaseAI is { } ai) ScreenElements.getInstance?.FollowFromHere(ai);
        }
        sides.checkAlterState();

        dicRoleFightCards = [];
        playerSpeed = monsterSpeed = 1;
        isFighting = hasExtraSkill = true;

        static List<Role> ByStation(List<Role> side) => [.. side.OrderBy(role => role.mEntity!.getROLE_STATION())];
    }

    public void stopFight()
    {
        hidefightSkill();
        playerSpeed = monsterSpeed = 0;
        DispatchMethod.dispatchEvent(StageEvents.SCREEN_MODEL_REMOVE);
        DispatchMethod.dispatchEvent(WorldEvents.CC_EnterCopy, false);
        GameData.mainScene = true;
        mys.Clear();
        enemys.Clear();
        Abandon();
        setFightScale(1);
    }

    /// <summary>Ends the fight without a verdict, and lets go of its cards and skills.</summary>
    public void Abandon()
    {
        isFighting = false;
        dicRoleFightCards.Clear();
        DestroyClones();
    }

    /// <summary>Sets the speed of the game's clock, which everything in the fight follows.</summary>
    public void setFightScale(float timeScale) => Now.Scale = timeScale;

    /// <summary>The foe whose fall wins the level, whoever else still stands; none in most levels.</summary>
    public Role? Target => CurLevelDBNode is { } level && level.modeList.ContainsKey((int)PveWinType.KillBoss)
        ? enemys.Find(foe => foe.mEntity != null && foe.Vo.dbId == level.triggerMonsterId) : null;

    /// <summary>The average share of life that the player and the soldiers have left.</summary>
    public float ArmysLife => mys.Where(own => own.mEntity is SoldierEntity).Append(RoleProbe.Instance.ccLeader)
        .Select(own => own?.foeControl?.foeData?.attribute_FoeData.GetLifePercent()).OfType<float>().DefaultIfEmpty().Average();

    /// <summary>
    /// Wins when the last foe is gone, or the one that counts; loses when the player falls. May be called several times for the same death.
    /// </summary>
    public void OnDeathHandle(Entity? entity)
    {
        if (entity == null || !isFighting) return;
        if (entity.getTowards() == RoleProbe.Instance.team2Code)
        {
            if (enemys.TrueForAll(IsGone) || Target is { } target && IsGone(target)) Decide(won: true, entity);
        }
        else if (entity is PlayerEntity && entity.isClientDead())
        {
            Decide(won: false, entity);
        }
    }

    /// <summary>Stops all blows at the verdict. The last one stays visible for a moment before all skills are hidden.</summary>
    public void EndBlows()
    {
        pauseFight();
        ScreenElements.getInstance?.Later(hidefightSkill, LastBlowSeconds);
    }

    private void Decide(bool won, Entity fallen)
    {
        isFighting = false;
        if (!PVEManager.Instance.ClaimVerdict()) return;
        // Helpers leave the stage with the one who led them, also those that count as gone because they have no life of their own.
        if (won) enemys.FindAll(foe => foe.foeControl is { foeState: not PVERoleState.Death }).ForEach(foe => foe.foeControl!.foeDeath());
        EndBlows();
        getFightCardViewByRole(fallen.mRole)?.freshDeathEntity();
        PVEObjectsManager.Instance.isPassThisPVE = won;
        if (won) PVEObjectsManager.AfterStory(Celebrate);
        else DispatchMethod.dispatchEvent(StageEvents.CS_GetReward, false);
    }

    private static bool IsGone(Role role) => role?.mEntity is not { } foe || foe.isClientDead() || Scene.isInvalidEntity(foe);

    private static void Celebrate()
    {
        PVEObjectsManager.Instance.ShowVictory(null);
        DispatchMethod.dispatchEvent(StageEvents.CS_GetReward, true);
    }
}
