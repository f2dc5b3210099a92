namespace Lantern.Game.Battle.Stage;

/// <summary>The kinds of condition for a star; <see cref="LevelStarConditionsInfo"/> says what each asks.</summary>
public enum LevelStarConditionType
{
    Conditions1 = 1, Conditions2, Conditions3, Conditions4, Conditions5, Conditions6, Conditions7, Conditions8,
    Conditions9, Conditions10, Conditions11, Conditions12, Conditions13, Conditions14, Conditions15, Conditions16,
    Conditions17, Conditions18, Conditions19, Conditions20, Conditions21, Conditions22, Conditions23, Conditions24,
    Conditions25, Conditions26, Conditions27, Conditions28, Conditions29, Conditions30, Conditions31, Conditions32,
}

/// <summary>Judges the star conditions of a won level by the counters that the battle and the drums have kept.</summary>
public class LevelStarConditionsInfo
{
    /// <summary>Values that the battle measures itself: under kind 4, the time that is left.</summary>
    public readonly Dictionary<LevelStarConditionType, float> conditions = [];

    private static PVEObjectsManager Battle => PVEObjectsManager.Instance;

    /// <summary>Whether a kind of star cannot be earned at the first blow, since it counts commands or riddles.</summary>
    public static bool TakesAWhile(int kind) => kind is >= 5 and <= 19 or 32;

    public void SetLevelConditions(LevelStarConditionType kind, float value) => conditions[kind] = value;

    public float GetLevelConditions(LevelStarConditionType kind) => conditions[kind];

    public void Reset() => conditions.Clear();

    public bool GetConditionsCompletionStatus(LevelStarConditionType kind, float threshold)
    {
        var needed = float.IsPositiveInfinity(threshold) ? int.MinValue : (int)threshold;
        return (int)kind switch
        {
            1 => true,
            2 => Battle.IsAllRoleAlive,
            3 => Battle.IsAllRoleAlive && CheckAllLifeLow(threshold),       // a soldier who has fallen returns with full life
            4 => CheckPassTime(kind, threshold),
            >= 5 and <= 19 => GameData.pianoController is { } drums && DrumCount(drums, (int)kind) >= needed,
            20 => Battle.mCommondType == CommondActionType.Attack,
            21 => Battle.mCommondType == CommondActionType.Fanji,
            22 => Battle.mCommondType == CommondActionType.PoFang,
            23 => Battle.mCommondType == CommondActionType.DaZhao,
            24 => Battle.SuccessDefendEnemyAttackTimes >= needed,
            25 => Battle.SuccessPoFanEnemyDefendTimes >= needed,
            26 => Battle.SuccessCommonAttackEnemyPoFanTimes >= needed,
            27 => Battle.SuccessDeathTimes >= needed,
            28 => !Battle.IsSunTask,
            29 => !Battle.IsRainTask,
            30 => !Battle.IsSnowTask,
            31 => Battle.HasUnbrokenCombo,
            32 => Battle.puzzleCount >= needed,
            _ => false,
        };
    }

    public bool CheckSuccessPass() => Battle.isPassThisPVE;

    /// <summary>Whether the drummer and every unit of the army have at least that much of their life left.</summary>
    public bool CheckAllLifeLow(float percent) =>
        Battle.roleList.Select(unit => unit.MyRole).Append(RoleProbe.Instance.ccLeader).OfType<Role>().Where(PVEObjectsManager.IsOfTheArmy)
            .All(unit => unit.foeControl?.foeData?.attribute_FoeData?.GetLifePercent() >= percent / 100);

    /// <summary>Whether the level was won within that many seconds.</summary>
    public bool CheckPassTime(LevelStarConditionType kind, float threshold) =>
        conditions.TryGetValue(kind, out var timeLeft)
        && threshold >= LevelSelectModelVo.Instance.GetCurrentLevelDBNode()?.limitTime - timeLeft;

    // For kinds 8 to 13, perfect and good commands are counted separately, and the higher number counts.
    private static int DrumCount(PianoInputController drums, int kind) => kind switch
    {
        5 => drums.getDaZhaoUseCount(),
        6 => drums.getComboCount(),
        7 => drums.getPerfectCount(),
        8 => Math.Max(drums.getPerfectAttackCount(), drums.getGoodAttackCount()),
        9 => Math.Max(drums.getPerfectMoveCount(), drums.getGoodMoveCount()),
        10 => Math.Max(drums.getPerfectDodgeCount(), drums.getGoodDodgeCount()),
        11 => Math.Max(drums.getPerfectJumpCount(), drums.getGoodJumpCount()),
        12 => Math.Max(drums.getPerfectPoFangCount(), drums.getGoodPoFangCount()),
        13 => Math.Max(drums.getPerfectDefense(), drums.getGoodDefense()),
        14 => drums.getPerfectAttackCount(),
        15 => drums.getPerfectMoveCount(),
        16 => drums.getPerfectDodgeCount(),
        17 => drums.getPerfectJumpCount(),
        18 => drums.getPerfectPoFangCount(),
        _ => drums.getPerfectDefense(),
    };
}
