namespace Lantern.Game.Story;

/// <summary>Waits until the player leaves a level: any level, or a given one as its winner.</summary>
public class LevelVictoryGuideObserve : BaseViewGuideObserve
{
    private const int MustWin = 3;

    private bool IsWon => TriggerNumbers is [var level, ..] && ConfigManager.Instance.getLevelByDBNode(level) is { } row
        && LevelSelectModelVo.Instance.isWonLevelByChapterIDAndLevelID(row.chapterId, level);

    // For this kind of step, waitTime is a time-out in whole seconds.
    public override void StartGuide()
    {
        m_IsEnd = false;
        DoGuide();
        if (!m_IsEnd && m_Data.waitTime >= 0) After(m_Data.waitTime, TargetGuideEnd);
    }

    public override void DoGuide()
    {
        if (IsWon)
        {
            TargetGuideEnd();
            return;
        }
        Listen(BattleUiEvents.CS_LeaveCopy, OnLeave);
        Listen(StageEvents.SC_GetRewardRet, OnVerdict);
    }

    // Saved at once, since the player may close the game on the victory page.
    private static void OnVerdict(object? reply)
    {
        var won = reply is List<object> and [var result, ..] && (result is true || CommonTool.ToInt32(result) >= 1);
        PVEObjectsManager.Instance.isPassThisPVE = won;
        if (won) GuideVo.Instance(0).KeepToServer(true);
    }

    private void OnLeave(object? request)
    {
        var left = (request as MyEventParam)?.getBody() is [_, int level, ..] ? level : LevelSelectModelVo.Instance.getCurrentLevelId();
        if (m_Data.finishType != MustWin || IsWon || (PVEObjectsManager.Instance.isPassThisPVE && Counts(left))) TargetGuideEnd();
    }

    private bool Counts(int left) => TriggerNumbers switch
    {
        [] => true,
        [var wanted, > 0, ..] when wanted < left => KindOf(left) >= KindOf(wanted),
        [var wanted, ..] => wanted == left,
    };

    private static int? KindOf(int level) => ConfigManager.Instance.getLevelByDBNode(level)?.levelType;
}
