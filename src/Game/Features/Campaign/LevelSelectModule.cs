namespace Lantern.Game.Features.Campaign;

/// <summary>Opens the campaign's screens, and handles its messages: chapters, star boxes and sweeps.</summary>
public class LevelSelectModule : ModuleBase
{
    private const int BoxClaimedText = 9055;

    public LevelSelectModel? levelSelectModel;
    public readonly LevelDetailPageModel levelDetailPageModel = new();
    public BeginAnimModel? beginAnimModel;

    // The list of levels of the stand-alone drum game, and its question before a level. The builders' bench opens them.
    private static LevelModel? levelModel;
    private static LevelEnterModel? levelEnterModel;

    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;

    public override void addEvents()
    {
        LockFunction.Instance.Progress = Campaign;
        Badge(RedPointType.StarBoxEntry, road => Campaign.HasBoxToClaim(road as LevelSelectModelVo.LevelType? ?? default)
            || (road is LevelSelectModelVo.LevelType.Normal && Campaign.curLevelType != LevelSelectModelVo.LevelType.Normal
                && Campaign.NewLand != null));
        Badge(RedPointType.MiniMapEntry, _ => NewerChapterIsOpen());
        Listen(CoreEvents.LEVEL_SELECT_ADD, OpenMap);
        ModulesManager.Instance.AddPages(CoreEvents.LEVEL_SELECT_ADD, PrepareMap);
        Listen(MainCityEvents.BEGIN_ANIM_VIEW_ADD, BeginAnimAdd);
        Listen(CampaignEvents.BEGIN_ANIM_VIEW_REMOVE, BeginAnimRemove);
        Listen(CampaignEvents.LEVEL_ENTER_MODEL_ADD, _ => EnterAdd());
        Listen(CampaignEvents.LEVEL_ENTER_MODEL_REMOVE, _ => EnterRemove());
        Listen(CampaignEvents.LEVEL_MODEL_REMOVE, _ => LevelRemove());
        Listen(CampaignEvents.LEVEL_SELECT_MOVE, CloseMap);
        Listen(CampaignEvents.level_detail_page_add, OpenDetail);
        Listen(CampaignEvents.level_detail_page_remove, _ => levelDetailPageModel.CloseView());
        Listen(CampaignEvents.LEVEL_SWEEP_LV_UP_VIEW_ADD, _ => UIManager.Instance.OpenPanel(UIConfig.LevelUpView));
        Listen(CampaignEvents.LEVEL_SWEEP_LV_UP_VIEW_REMOVE, _ => UIManager.Instance.ClosePanel(UIConfig.LevelUpView));
        Listen(CampaignEvents.HIDE_LEVEL_SELECT_VIEW, _ => levelSelectModel?.HideView());
        Listen(CampaignEvents.SHOW_LEVEL_SELECT_VIEW, _ => levelSelectModel?.ShowView());
        Listen(StageEvents.SC_EnterCopyRet, OnLevelEntered);
        Listen(CampaignEvents.CS_GetSpecialReward, ClaimStarBox);
        Listen(CampaignEvents.SC_GetSpecialRewardRet, OnStarBoxReply);
        Listen(CampaignEvents.SC_GETCHAPTERDATARET, OnChapterData);
        Listen(StageEvents.CS_ReqLevelPassRank, _ => freshRank());
        Listen(CampaignEvents.CS_Progress, Sweep);
        Listen(CampaignEvents.SC_ProgressRet, OnSweepReply);
        Listen(CampaignEvents.SC_PlayerCollectionData, OnPosition);
    }

    public static void LevelAdd()
    {
        LevelRemove();
        EntityData.creat();
        levelModel = new LevelModel();
    }

    public override void revert()
    {
        LevelRemove();
        EnterRemove();
        CloseMap(null);
    }

    /// <summary>Asks for the ranking of the current level. The time -1 and the combo 0 mark the message as a query.</summary>
    private static void freshRank() => RoleManager.Request(StageEvents.CS_ReqLevelPassRank,
        Campaign.getCurrentLevelId(false), Campaign.getCurChapterId(false), PianoInputVo.keyCount, -1, 0, false);

    private static bool NewerChapterIsOpen()
    {
        var (chapter, next) = (Campaign.getCurChapterId(false), Campaign.GetNewsLevelPoint());
        return ConfigManager.Instance.GetChapterDBNode(chapter) != null && chapter < next.chapterId
            && next.levelNode is { } level && !Campaign.HasWon(level);
    }

    // A page of the map is the id of a level. The doors of the older drum game open the map at that game's own chapter.
    private static void PrepareMap(string page)
    {
        if (int.TryParse(page, out var level))
        {
            Campaign.SetTargetLevelId(level);
            return;
        }
        if (page == nameof(FightType.PVE)) GameData.fightType = FightType.PVE;
        ReadEntity.chapter_choose = ReadEntity.getLastOpenLevel() >= 5 ? 2 : 1;
    }

    /// <summary>Shows the tip for a refusal of the server; an unknown code shows none.</summary>
    public void LevelSelectError(object? code)
    {
        int? textId = code?.ToString()?.TrimEnd('\0') switch
        {
            "-1" => 170012,
            "-2" => 260020,
            "-3" => 170013,
            "-4" => 170014,
            "-5" => 170015,
            "-6" or "-10" => 9035,
            "-7" => 170016,
            "-8" => 170017,
            "-9" => 170018,
            "-16" => 170035,
            _ => null,
        };
        if (textId != null) Tips.CreateTipsText(this.GetText(textId.Value));
    }

    private static void LevelRemove()
    {
        levelModel?.dispose();
        levelModel = null;
    }

    private static void EnterAdd()
    {
        EnterRemove();
        levelEnterModel = new LevelEnterModel();
    }

    private static void EnterRemove()
    {
        levelEnterModel?.dispose();
        levelEnterModel = null;
    }

    private void BeginAnimAdd(object? _)
    {
        if (beginAnimModel != null) BeginAnimRemove(null);
        else beginAnimModel = new BeginAnimModel();
    }

    private void BeginAnimRemove(object? _)
    {
        beginAnimModel?.dispose();
        beginAnimModel = null;
    }

    private void OpenMap(object? pageType)
    {
        if (pageType is int type) Campaign.curPageType = (LevelSelectModelVo.PageType)type;
        CloseMap(null);
        levelSelectModel = new LevelSelectModel();
    }

    private void CloseMap(object? _)
    {
        levelDetailPageModel.CloseView();
        levelSelectModel?.dispose();
        levelSelectModel = null;
    }

    private void OpenDetail(object? _)
    {
        levelDetailPageModel.CloseView();
        levelDetailPageModel.OpenView();
    }

    // After a fight that began on the map, the player returns to the map.
    private void OnLevelEntered(object? reply)
    {
        if (LevelSelectPanel.Open is not { } map || reply is not (List<object> and [var success, ..])) return;
        if (CommonTool.ToInt32(success) != 1) return;
        map.isLeavingForBattle = true;
        CloseMap(null);
        RoadHome.BeginOnTheMap();
    }

    private void ClaimStarBox(object? boxIndex)
    {
        DataEyeInfo.Current.Count(DataEyeReasonType.关卡星级宝箱, TriggerType.关卡星级宝箱次数);
        RoleManager.Request(CampaignEvents.CS_GetSpecialReward, Campaign.getCurChapterId(), CommonTool.ToInt32(boxIndex) + 1);
    }

    // The chapter's data, which the server sends next, say that the box is claimed.
    private void OnStarBoxReply(object? reply)
    {
        if (reply is not List<object> values) return;
        if (values is not [true or 1 or 1.0, ..])
        {
            LevelSelectError(values.ElementAtOrDefault(1));
            return;
        }
        Tips.CreateTipsText(this.GetText(BoxClaimedText));
        DispatchMethod.dispatchEvent(RhythmEvents.SOUND_UI, UISoundType.Victory);
    }

    private void OnChapterData(object? reply)
    {
        if (reply is not (List<object> and [string text, ..])) return;
        DispatchMethod.dispatchEvent(CampaignEvents.LoadingViewWaitLevelInfo);
        DispatchMethod.dispatchEvent(CampaignEvents.LoadingViewEndLevelInfo);
        Campaign.SaveChapter(text);
        DispatchMethod.dispatchEvent(CampaignEvents.UI_GET_CHAPTER_DATA);
        DispatchMethod.dispatchEvent(StoryEvents.MainViewButtonUpdateUI);
    }

    private void Sweep(object? count)
    {
        (Campaign.SweepTimes, Campaign.sweptLevelId) = (Math.Min(CommonTool.ToInt32(count), Sweeps.raidnum), Campaign.getCurrentLevelId());
        Campaign.levelBeforeSweep = RoleManager.Instance.GetLevel();
        GameSystem.getInstance()?.AddGoldChangeReason("扫荡获得");
        RoleManager.Request(CampaignEvents.CS_Progress, Campaign.sweptLevelId, Campaign.SweepTimes);
    }

    private void OnSweepReply(object? reply)
    {
        DataEyeInfo.Current.Count(DataEyeReasonType.关卡扫荡, TriggerType.关卡扫荡次数);
        if (reply is not (List<object> and [var succeeded, var rewardsOrCode, ..])) return;
        if (succeeded is not (true or 1 or 1.0))
        {
            LevelSelectError(rewardsOrCode);
            return;
        }
        Campaign.ResetLevelTimes(Campaign.SweepTimes);
        DispatchMethod.dispatchEvent(CampaignEvents.UI_UPDATE_SWEEP_END);
        DispatchMethod.dispatchEvent(CampaignEvents.UI_OPEN_SWEEP_PAGE, rewardsOrCode);
    }

    private void OnPosition(object? reply)
    {
        if (reply is not (List<object> and [var kind, var value])) return;
        var level = CommonTool.ToInt32(value);
        switch (CommonTool.ToInt32(kind))
        {
            case 1: Campaign.saveLastCurLevel(level); break;
            case 2: Campaign.saveTrialCurLevel(level); break;
            case 3: Campaign.saveLastMaxLevel(level); break;
            case 4: Campaign.saveTrialMaxLevel(level); break;
        }
    }
}
