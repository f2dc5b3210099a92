namespace Lantern.Game.World;

/// <summary>What several screens show of a level in the same way.</summary>
public static class LevelTexts
{
    private const int RoadNamesText = 170010, KindsOfFoeText = 10000008;

    /// <summary>"1-3" and the level's name.</summary>
    public static string Title(LevelDBNode level) =>
        $"{level.AreaID}-{level.id % 100} {(int.TryParse(level.name, out var textId) ? level.GetText(textId) : level.name)}";

    /// <summary>"Level 1-3", or "Elite 1-3" on a harder road.</summary>
    public static string Place(LevelData level) =>
        $"{RoadOf(level) ?? DisplayLanguage.Pick("关卡", "Level")} {level.levelNode?.AreaID}-{level.levelIndex + 1}";

    /// <summary>"Elite", "Nightmare" or "Encore"; null for a level of the story.</summary>
    public static string? RoadOf(LevelData level) => level.levelType switch
    {
        LevelSelectModelVo.LevelType.Elitist => level.GetText(RoadNamesText, 2),
        LevelSelectModelVo.LevelType.Hell => level.GetText(RoadNamesText, 3),
        LevelSelectModelVo.LevelType.Player => DisplayLanguage.Pick("加演", "Encore"),
        _ => null,
    };

    /// <summary>The foes' level, as the player meets them now.</summary>
    public static int FoeLevel(LevelDBNode level) => FoePace.FoeLevel(level.level, level.keepsUp == 1, RoleManager.Instance.GetLevel());

    /// <summary>The reward for a win against foes of that level, from an amount in the level's row.</summary>
    public static int Reward(LevelDBNode level, int amount) => FoePace.Reward(amount, level.level, FoeLevel(level));

    public static void ShowTitle(Label label, LevelDBNode level) => label.Text = Title(level);

    /// <summary>The picture name of the foe that stands for the level.</summary>
    public static string CreatHeadIcon(LevelDBNode level) =>
        $"{EntityManager.getInstance().getFoeDBNodeByItemId(level.triggerMonsterId)?.IconID}";

    /// <summary>The rank of that foe: "Captain", "Elite" or "Boss"; for others "".</summary>
    public static string RankOf(LevelDBNode level) =>
        (FoeDBNode.Vocation_Type?)EntityManager.getInstance().getFoeDBNodeByItemId(level.triggerMonsterId)?.VocationType switch
        {
            FoeDBNode.Vocation_Type.captain => level.GetText(KindsOfFoeText, 1),
            FoeDBNode.Vocation_Type.elite => level.GetText(KindsOfFoeText, 2),
            FoeDBNode.Vocation_Type.boss => level.GetText(KindsOfFoeText, 3),
            _ => "",
        };

    public static bool IsWon(LevelDBNode level) => TrialManager.IsTrialChapter(level.chapterId)
        ? TrialManager.Instance.GetTrialInfo(level.id)?.passTime > 0
        : LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(level.chapterId, level.id);
}
