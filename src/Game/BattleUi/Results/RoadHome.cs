namespace Lantern.Game.BattleUi;

/// <summary>
/// The way from a won level: to the line-up of the next one, or back to where this fight began. The first win over a land's boss is a
/// feast, whose pages come in between.
/// </summary>
public static class RoadHome
{
    private static BattleResultVo Result => BattleResultVo.Instance;
    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    private static bool _opensALand;

    /// <summary>The fight began on the chapter map, and so ends there, unless the next lesson is given in the city.</summary>
    public static bool IsToTheMap =>
        GameData.mGoToMain && Result.returnModule == ModuleType.LevelSelectModule && !GuideVo.Instance(0).WaitsInTheCity;

    /// <summary>What the way home is called.</summary>
    public static string HomeText => IsToTheMap ? DisplayLanguage.Pick("回地图", "Back to the map") : DisplayLanguage.Pick("回城", "Back to town");

    public static bool IsFeast => Result.isFirstWin && Campaign.GetCurrentLevelDBNode()?.levelType == (int)LevelDBNode.LevelType.boss;

    /// <summary>The level that a newly won one has opened; none when something else comes first, be it only an empty basket of peaches.</summary>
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

    /// <summary>The level at which the road goes on: in the city by its line-up, on the chapter map by its page.</summary>
    public static LevelData? Due { get; private set; }

    /// <summary>The line-up of the next fight opens at once, while the city is made behind it.</summary>
    public static bool SkipsTheCity => Due != null && !IsToTheMap;

    /// <summary>On to the next fight; where there is none, home. After a land's feast the chapter map opens at the next land.</summary>
    public static void GoOn()
    {
        _opensALand = IsToTheMap && IsFeast;
        Due = Next ?? (IsToTheMap && !IsFeast ? new LevelData(Campaign.getCurrentLevelId()) : null);
        if (IsFeast) VictoryPanel.Begin();
        else VictoryPanel.TurnThePage();
    }

    /// <summary>Passes over all that is left to show.</summary>
    public static void GoHome()
    {
        (Due, _opensALand) = (null, false);
        Leave();
    }

    /// <summary>The last page has been turned.</summary>
    public static void Leave()
    {
        PVEManager.Instance.isEndPVEBattle = false;
        BattleResultPanel.Leave(BattleUiEvents.CC_StopFight);
    }

    /// <summary>The level has been left, and what is due begins.</summary>
    public static void Arrive()
    {
        if (_opensALand) Campaign.targetLevelId = Campaign.GetNewsLevelPoint().levelId;
        _opensALand = false;
        if (Due is not { } level) return;
        if (IsToTheMap)
        {
            Campaign.targetLevelId = level.levelId;
            Campaign.curPageType = LevelSelectModelVo.PageType.DetailPage;
        }
        else
        {
            Campaign.setCurChapterId(level.chapterId);
            Campaign.setCurLevelId(level.levelId);
            UIManager.Instance.OpenPanel(UIConfig.BattleConfig, true);
        }
        Due = null;
    }
}
