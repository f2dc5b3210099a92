namespace Lantern.Game.BattleUi;

/// <summary>
/// The way from a won level: to the line-up of the next one, or back to where this fight began. The first win over a land's boss is a
/// feast, whose pages come in between.
/// </summary>
public static class RoadHome
{
    private static BattleResultVo Result => BattleResultVo.Instance;
    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    /// <summary>The fight began on the chapter map, and so ends there, unless the next lesson is given in the city.</summary>
    public static bool IsToTheMap => Homecoming.IsSet && !GuideVo.Instance(0).WaitsInTheCity;

    /// <summary>What the way home is called.</summary>
    public static string HomeText => TrialManager.Instance.InBattle != null ? DisplayLanguage.Pick("回试炼塔", "Back to the Tower")
        : IsToTheMap ? DisplayLanguage.Pick("回地图", "Back to the Map") : DisplayLanguage.Pick("回城", "Back to Town");

    public static bool IsFeast =>
        Result.isFirstWin && !IsTheEnd && Campaign.GetCurrentLevelDBNode()?.levelType == (int)LevelDBNode.LevelType.boss;

    /// <summary>The story ends with this win. Its last pages come before the result, which is a single page again.</summary>
    public static bool IsTheEnd => Result.isFirstWin && Campaign.getCurrentLevelId() == GameConfigSpace.Static_GetWuTaiJu;

    /// <summary>The level that a newly won one has opened; null when something else comes first, or stamina is too low.</summary>
    public static LevelData? Next
    {
        get
        {
            if (!Result.isFirstWin || TrialManager.Instance.InBattle != null || GuideVo.Instance(0).WaitsInTheCity) return null;
            var (won, next) = (new LevelData(Campaign.getCurrentLevelId()), Campaign.GetNewsLevelPoint());
            return next.chapterId == won.chapterId && next.levelIndex == won.levelIndex + 1
                && RoleManager.Instance.GetPower() >= next.levelNode!.cost ? next : null;
        }
    }

    /// <summary>A fight that begins on the chapter map ends there.</summary>
    public static void BeginOnTheMap() => Homecoming.Then(() => OpenMap());

    /// <summary>
    /// Goes on to the line-up of the next level. Without a next level, the player returns to the city or to the won level's page on the
    /// map; after a feast or when a land has opened, the map opens at the land to play next.
    /// </summary>
    public static void GoOn()
    {
        if (Next is { } next) LineUpAgain(next);
        else if (IsToTheMap && (IsFeast || BattleLevelUpPage.LandOpenedSince(Result.currentPlayerLevel) != null))
            Homecoming.Then(() => OpenMap(Campaign.GetNextToPlay().levelId, LevelSelectModelVo.PageType.ChapterPage));
        else if (IsToTheMap) ReturnToThePageOf(Campaign.getCurrentLevelId());
        if (IsFeast) VictoryPanel.Begin();
        else VictoryAward.Begin();
    }

    /// <summary>
    /// Tries a lost level again, at once from its line-up. In the trial the player returns to the tower first, and where a lesson waits in
    /// the city, there.
    /// </summary>
    public static void TryAgain()
    {
        if (GuideVo.Instance(0).WaitsInTheCity || TrialManager.Instance.InBattle != null)
        {
            BattleResultPanel.Leave(BattleUiEvents.CC_ReStartFight);
            return;
        }
        LineUpAgain(new LevelData(Campaign.getCurrentLevelId()));
        BattleResultPanel.Leave(BattleUiEvents.CC_StopFight, isToReturn: true);
    }

    /// <summary>Skips the remaining pages. The rewards that they would have shown are shown at home.</summary>
    public static void GoHome()
    {
        if (IsToTheMap) BeginOnTheMap();
        var unseen = VictoryAward.Unseen();
        if (unseen.Count > 0) Homecoming.Also(() => Tips.CreateTipsGoods(unseen));
        Homecoming.Cover(null);
        Leave();
    }

    /// <summary>Leaves the level after the last page.</summary>
    public static void Leave()
    {
        LastPages.Ending = 0;
        PVEManager.Instance.isEndPVEBattle = false;
        BattleResultPanel.Leave(BattleUiEvents.CC_StopFight);
    }

    // The line-up opens as soon as the stage is left. If no fight follows, it closes to the city or the map, where the last one began.
    private static void LineUpAgain(LevelData level)
    {
        var isToTheMap = IsToTheMap;
        Homecoming.Then(Choose);                        // once more, as the city opens at its own land
        Homecoming.Cover(() =>
        {
            Choose();
            var lineUp = UIManager.Instance.Open<BattleConfig>(UIConfig.BattleConfig, true);
            if (isToTheMap) lineUp?.onDestory += _ => ReturnToTheMap();
        });

        void Choose()
        {
            Campaign.setCurChapterId(level.chapterId);
            Campaign.setCurLevelId(level.levelId);
        }

        void ReturnToTheMap()
        {
            if (GameData.CurrentScene == FightType.None) return;        // the login page has closed the line-up
            if (LoadingView.isShow) BeginOnTheMap();
            else if (GameData.mainScene) OpenMap(level.levelId, LevelSelectModelVo.PageType.DetailPage);
            else ReturnToThePageOf(level.levelId);                      // the city has yet to open
        }
    }

    private static void ReturnToThePageOf(int level) => Homecoming.Then(() => OpenMap(level, LevelSelectModelVo.PageType.DetailPage));

    private static void OpenMap(int? level = null, LevelSelectModelVo.PageType? page = null)
    {
        if (!GuideVo.Instance(0).WaitsInTheCity) Campaign.OpenMap(level, page);
    }
}
