namespace Lantern.Game.BattleUi;

/// <summary>Records the feats of a level, and keeps the server's answer to the request for their award.</summary>
[Lasts(One.Fight)]
public partial class VictoryModuleVo : Singleton<VictoryModuleVo>
{
    private const float LoopSeconds = 0.5f, LongAgo = -999, FirstTapGrace = 13;

    /// <summary>The feats of this battle in the order they were achieved, and those that no longer can be.</summary>
    public readonly List<int> VictoryFinishFlag = [], DontVictoryFinishFlag = [];

    /// <summary>The award of this battle has arrived; until then, tier and box may be those of an earlier one.</summary>
    public bool isHaveDate;
    public VictoryRewardDBNode? m_VictoryRewardDBNode;
    public List<DisCoveryRewerdItemInfo> BoxReward = [];

    /// <summary>The real time at which the HUD started, and the game seconds that the battle took.</summary>
    public float m_BattleStartTime, m_CustomsTime;

    // The real time up to which feats count. The frame of the verdict is included, as its last hit may be reported after it.
    private float _countsUntil = LongAgo;

    public int VictoryScore => VictoryFinishFlag.Sum(id => ConfigManager.Instance.getGetViceoryDBNode(id)?.integral ?? 0);

    private static List<Role> Team => RoleProbe.Instance.mTeam1;

    public static bool IsMyTeam(Role? role) =>
        role != null && (role.mRoleVo?.team == RoleProbe.Instance.team1Code || RoleProbe.Instance.mTeam4.Contains(role));

    public static int GetVocationByRole(Role? role) => role?.monsterDBNode?.vocationType ?? 0;

    public static VictoryRewardDBNode? ScanfVictoryRewardDBNode(int score) =>
        ConfigManager.Instance.getAllVictoryRewardDB().Values.FirstOrDefault(tier => tier.Score >= score);

    /// <summary>Begins to count for the army that stands on the stage.</summary>
    public void StartTimer()
    {
        ClearInfo();
        (m_015A, m_time006, _countsUntil) = (Team.Count, Now.Real + FirstTapGrace, float.MaxValue);
        Cheak017();
        Cheak018();
        Cheak019();
        Cheak020();
        DelayFixed.getInstance.RestartFunctionLoop(OnLoop, ScreenElements.getInstance?.Node, LoopSeconds);
    }

    /// <summary>Forgets the battle and stops counting.</summary>
    public void ClearInfo() => Lifetimes.Renew(this, One.Fight);

    public void OnLoop() => Cheak006();

    /// <summary>The level is won: the last feats are those of how it ended.</summary>
    public void OnEnd()
    {
        if (FightManager.Current is not { } fight) return;
        m_CustomsTime = Now.Game - fight.startTimer;
        // Fallen units stay in the team, since they may return.
        m_015B = Team.Count(role => role.Alive() && !role.IsClientDead());
        Cheak015();
        Cheak040();
        Cheak042_044();
        Cheak045_047(fight.elapsedTime / (fight.endTimer - fight.startTimer));
        _countsUntil = Math.Min(_countsUntil, Now.Real);
    }

    /// <summary>Records and announces a feat, once in a battle. One without a row in the table is not awarded.</summary>
    public void AddVictoryFinishFlag(VictoryType Type)
    {
        var id = (int)Type;
        if (Now.Real > _countsUntil || VictoryFinishFlag.Contains(id) || DontVictoryFinishFlag.Contains(id)) return;
        if (ConfigManager.Instance.getGetViceoryDBNode(id) == null) return;
        VictoryFinishFlag.Add(id);
        DispatchMethod.dispatchEvent(VictoryItemTipsCreater.AddTips, id);
    }

    /// <summary>Reads the award: the score that chooses the tier, and the goods in its box.</summary>
    public void ResloveDoneReward(object? obj)
    {
        if (obj is not (List<object> and [var score, var goods, ..])) return;
        isHaveDate = true;
        m_VictoryRewardDBNode = ScanfVictoryRewardDBNode(CommonTool.ToInt32(score));
        BoxReward = CommonFunction.GetUnserializeFormListPack($"{goods}", 1, true, true)
            .Where(record => record.ContainsKey("id") && record.ContainsKey("count"))
            .Select(record => new DisCoveryRewerdItemInfo(CommonTool.ToInt32(record["id"]), CommonTool.ToInt32(record["count"])))
            .ToList();
    }
}
