namespace Lantern.Game.Features.Campaign;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class CampaignEvents
{
    public const string CC_ADVENTURE_GET_INFO = "CC_ADVENTURE_GET_INFO";
    public const string CC_ADVENTURE_GET_REWARD = "CC_ADVENTURE_GET_REWARD";
    public const string CC_ADVENTURE_QUICK_GET_REWARD = "CC_ADVENTURE_QUICK_GET_REWARD";
    public const string CC_ADVENTURE_SETTLEMENT = "CC_ADVENTURE_SETTLEMENT";
    public const string CC_ChangeProgress = "CC_ChangeProgress";
    public const string CC_CloseMiniMap = "CC_CloseMiniMap";
    public const string CC_UPDATE_ADVENTURE_REWARDS = "CC_UPDATE_ADVENTURE_REWARDS";
    public const string CS_ADVENTURE_GET_INFO = "CS_ADVENTURE_GET_INFO";
    public const string CS_ADVENTURE_GET_REWARD = "CS_ADVENTURE_GET_REWARD";
    public const string CS_ADVENTURE_QUICK_GET_REWARD = "CS_ADVENTURE_QUICK_GET_REWARD";
    public const string CS_ADVENTURE_SETTLEMENT = "CS_ADVENTURE_SETTLEMENT";
    public const string CS_CancelDiscovery = "CS_CancelDiscovery";
    public const string CS_GetDiscoveryReward = "CS_GetDiscoveryReward";
    public const string CS_GetSpecialReward = "CS_GetSpecialReward";
    public const string CS_INTO_CHAPTER = "CS_INTO_CHAPTER";
    public const string CS_OwnerDiscoveryEquip = "CS_OwnerDiscoveryEquip";
    public const string CS_OwnerDiscoveryItem = "CS_OwnerDiscoveryItem";
    public const string CS_OwnerDiscoveryMap = "CS_OwnerDiscoveryMap";
    public const string CS_Progress = "CS_Progress";
    public const string CS_StartDiscovery = "CS_StartDiscovery";
    public const string HangUpModuleUI_EventScript = "HangUpModuleUI_EventScript";
    public const string HangUpModuleUI_ExtraBuff = "HangUpModuleUI_ExtraBuff";
    public const string HangUpModuleUI_Map = "HangUpModuleUI_Map";
    public const string HangUpModule_add = "HangUpModule_add";
    public const string HangUpModule_move = "HangUpModule_move";
    public const string LEVEL_SELECT_MOVE = "LEVEL_SELECT_MOVE";
    public const string LEVEL_SWEEP_LV_UP_VIEW_ADD = "LEVEL_SWEEP_LV_UP_VIEW_ADD";
    public const string LEVEL_SWEEP_LV_UP_VIEW_REMOVE = "LEVEL_SWEEP_LV_UP_VIEW_REMOVE";
    public const string SC_ADVENTURE_GET_INFO = "SC_ADVENTURE_GET_INFO";
    public const string SC_ADVENTURE_GET_REWARD = "SC_ADVENTURE_GET_REWARD";
    public const string SC_ADVENTURE_QUICK_GET_REWARD = "SC_ADVENTURE_QUICK_GET_REWARD";
    public const string SC_ADVENTURE_SETTLEMENT = "SC_ADVENTURE_SETTLEMENT";
    public const string SC_ADVENTURE_SETTLEMENT_FINISHED = "SC_ADVENTURE_SETTLEMENT_FINISHED";
    public const string SC_CancelDiscoveryRet = "SC_CancelDiscoveryRet";
    public const string SC_DiscoveryDoneRewardRet = "SC_DiscoveryDoneRewardRet";
    public const string SC_DiscoveryUseMaterialRet = "SC_DiscoveryUseMaterialRet";
    public const string SC_GetChapterDataRet = "SC_GetChapterDataRet";
    public const string SC_GetDiscoveryRewardRet = "SC_GetDiscoveryRewardRet";
    public const string SC_GetSpecialRewardRet = "SC_GetSpecialRewardRet";
    public const string SC_OwnerDiscoveryMapRet = "SC_OwnerDiscoveryMapRet";
    public const string SC_PlayerCollectionData = "SC_PlayerCollectionData";
    public const string SC_ProgressRet = "SC_ProgressRet";
    public const string SC_StartDiscoveryRet = "SC_StartDiscoveryRet";
    public const string UI_GET_CHAPTER_DATA = "UI_GET_CHAPTER_DATA";
    public const string UI_OPEN_BOX_REWARD = "UI_OPEN_BOX_REWARD";
    public const string UI_OPEN_SWEEP_PAGE = "UI_OPEN_SWEEP_PAGE";
    public const string UI_RESET_STAR_REWARD = "UI_RESET_STAR_REWARD";
    public const string UI_SHOWDETAILPANEL = "UI_SHOWDETAILPANEL";
    public const string UI_SWEEP_ICON_END = "UI_SWEEP_ICON_END";
    public const string UI_UPDATE_MAX_LEVEL_ID = "UI_UPDATE_MAX_LEVEL_ID";
    public const string UI_UPDATE_SWEEP_END = "UI_UPDATE_SWEEP_END";
    public const string level_detail_page_add = "level_detail_page_add";
    public const string level_detail_page_remove = "level_detail_page_remove";
}
