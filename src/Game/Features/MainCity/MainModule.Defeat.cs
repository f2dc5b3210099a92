namespace Lantern.Game.Features.MainCity;

// The monsters of won levels fade from the map. After the last one of a chapter, the player can go on to the next.
public partial class MainModule
{
    public const float _tweenDuration = 1.35f;
    private const float ChapterCheckDelay = 0.1f;

    [Lasts(One.Login)] private readonly List<int> _fading = [];
    private float _fadedAt;

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;
    private static bool IsFilmShown => UIManager.Instance.HasView(UIBaseType.TurnningVideo);

    /// <summary>
    /// The chapter after the current one, if the current one is finished and the player's level is high enough; or a later one, if those
    /// between have been finished from the chapter map.
    /// </summary>
    public static ChapterDBNode? NextChapter
    {
        get
        {
            ChapterDBNode? next = null;
            for (var chapter = Campaign.getCurChapterId();
                IsFinished(chapter) && ConfigManager.Instance.GetChapterDBNode(chapter + 1) is { } after
                && Campaign.IsGrownFor(after); chapter++) next = after;
            return next;
        }
    }

    public static bool IsChapterFinished => IsFinished(Campaign.getCurChapterId());

    /// <summary>Beaten monsters are still leaving, or a finished chapter is about to be celebrated. Other announcements wait.</summary>
    public bool IsSeeingOff => Campaign.willWinLevelIds.Count > 0 || Now.Real < _fadedAt + 2 * ChapterCheckDelay;

    /// <summary>Fades out the monsters of these levels.</summary>
    public static void MonsterDisappear(List<int> targetLevelIds)
    {
        foreach (var role in MainSceneModel.Monsters.Where(monster => targetLevelIds.Contains(monster.LevelId)).Select(one => one.mRole!))
        {
            MonsterView.Of(role)?.TakeLeave();
            var fade = role.Node.Change(1, 0, _tweenDuration, alpha => role.Node.Alpha = role.alpha = alpha);
            fade.Real = true;
            fade.Done.Add(_ => role.Node.Shown = false);
        }
    }

    /// <summary>
    /// Celebrates a finished chapter, except the last one, with which the story has ended. A player who has already won levels of the next
    /// chapter, from the chapter map, is only taken there.
    /// </summary>
    public static void CheckChapterFinished()
    {
        if (!IsChapterFinished || LevelSelectModelVo.LevelsOf(Campaign.getCurChapterId()).Contains(GameConfigSpace.Static_GetWuTaiJu))
            return;
        var isOnTheWay = NextChapter is { } next
            && (next.id > Campaign.getCurChapterId() + 1 || Campaign.getWonLevelsByChapterID(next.id) is { Count: > 0 });
        if (isOnTheWay) TravelOn();
        else UIManager.Instance.OpenPanel(UIConfig.ChapterFinishView, asyncTask: true);
    }

    /// <summary>Asks for the map of the next chapter, if the way there is open.</summary>
    public static void TravelOn()
    {
        if (NextChapter is { } next) TravelTo(next.id);
    }

    public static void TravelTo(int chapterId)
    {
        Campaign.setCurChapterId(chapterId);            // the loading page shows the sky of that land
        DispatchMethod.dispatchEvent(AppEvents.Loading_View_View, LoadingType.Chapter);
        if (Campaign.getWonLevelsByChapterID(chapterId) is not { Count: > 0 }) MainViewButton.StandAtStart();
        RoleManager.Request(MainCityEvents.CS_INTO_CHAPTER, chapterId);
    }

    /// <summary>Removes the beaten monsters without their farewell, as the next fight begins before the player has seen it.</summary>
    public void TakeLeaveUnseen()
    {
        if (Campaign.willWinLevelIds.Count == 0) return;
        RoleManager.Request(MainCityEvents.CS_PlayDeathAnimOver, string.Join(',', Campaign.willWinLevelIds));
        Campaign.willWinLevelIds.Clear();
        _fading.Clear();
    }

    private static bool IsFinished(int chapter) => LevelSelectModelVo.LevelsOf(chapter)
        .Where(id => ConfigManager.Instance.getLevelByDBNode(id)?.levelType
            is (int)LevelDBNode.LevelType.elite or (int)LevelDBNode.LevelType.boss)
        .All(id => Campaign.isWonLevelByChapterIDAndLevelID(chapter, id));

    private static void OnPlayDeathAnim(object? payload)
    {
        if (payload is not (List<object> and [string ids, ..])) return;
        MyDebug.Log("onPlayDeataAnim " + ids);
        var won = ids.TrimEnd('\0').Split(',').Select(id => int.TryParse(id, out var level) ? level : 0).Where(level => level > 0);
        Campaign.willWinLevelIds = [.. Campaign.willWinLevelIds.Union(won)];
    }

    // A fade waits until the player can see it: the map is complete, and no page covers it. But a boss who is just taking his seat in the
    // front row has left the map when that film ends.
    private void StepDefeat()
    {
        if (_fading.Count > 0)
        {
            if (Now.Real >= _fadedAt && !IsFilmShown) OnPlayAnimFinished();
        }
        else if (Campaign.willWinLevelIds.Count > 0 && (MainSceneModel.IsInSight || (MainSceneModel.IsComplete && IsFilmShown)))
        {
            _fading.AddRange(Campaign.willWinLevelIds);
            _fadedAt = Now.Real + _tweenDuration;
            MonsterDisappear(_fading);
        }
    }

    private void OnPlayAnimFinished()
    {
        var ids = string.Join(',', _fading);
        MyDebug.Log("OnPlayAnimFinished " + ids);
        RoleManager.Request(MainCityEvents.CS_PlayDeathAnimOver, ids);
        Campaign.willWinLevelIds.RemoveAll(_fading.Contains);
        _fading.Clear();
        _fadedAt = Now.Real;
        DispatchMethod.dispatchEvent(MainCityEvents.CC_PlayDeathAnimFinished);
        DelayFixed.getInstance.RunFunctionForSecondsUnscaledTime(CheckChapterFinished, UIManager.Instance.UIRoot, ChapterCheckDelay);
    }
}
