namespace Lantern.Game.Story;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class StoryEvents
{
    public const string CC_Hero_Daze_Pause = "CC_Hero_Daze_Pause";
    public const string CC_SHOW_FOE_LESSON = "CC_SHOW_FOE_LESSON";
    public const string CC_SHOW_LESSON = "CC_SHOW_LESSON";
    public const string CS_GUIDE_GET_REWARD = "CS_GUIDE_GET_REWARD";
    public const string CS_GetPlayerInfo = "CS_GetPlayerInfo";
    public const string CS_GreateSoldier = "CS_GreateSoldier";
    public const string CS_GuideTriggerSick = "CS_GuideTriggerSick";
    public const string CS_SaveGuideInfo = "CS_SaveGuideInfo";
    public const string CS_SickStateSwicth = "CS_SickStateSwicth";
    public const string HIDE_CONTRROL_BTN = "HIDE_CONTRROL_BTN";
    public const string Loading_Finish = "Loading_Finish";
    public const string MainViewButtonUpdateUI = "MainViewButtonUpdateUI";
    public const string PAUSETIME = "PAUSETIME";
    public const string PVE_SHOW_INPUT_RING = "PVE_SHOW_INPUT_RING";
    public const string SC_GUIDE_GET_REWARD = "SC_GUIDE_GET_REWARD";
    public const string SC_PlayerLoaded = "SC_PlayerLoaded";
    public const string SHOW_CONTRROL_BTN = "SHOW_CONTRROL_BTN";
    public const string STORY_MODEL_ADD = "STORY_MODEL_ADD";
    public const string STORY_MODEL_REMOVE = "STORY_MODEL_REMOVE";
    public const string SetScroolBar = "MainViewButtonSetScroolBar";
    public const string TurningViewBack = "TurningViewBack";
    public const string UI_BEGINNING_PICTURES_END = "UI_BEGINNING_PICTURES_END";
    public const string UI_MONSTER_ANIMATION_START = "UI_MONSTER_ANIMATION_START";
    public const string UI_PVE_VICTORY_TO_STORY = "UI_PVE_VICTORY_TO_STORY";
    public const string UI_STORY_END_GUIDE = "UI_STORY_END_GUIDE";
    public const string UI_STORY_START_GUIDE = "UI_STORY_START_GUIDE";
    public const string UI_STORY_END_TO_PVE_VICTORY = "UI_STORY_END_TO_PVE_VICTORY_";
    public const string UpdateRightIcon = "UpdateRightIcon";
    public const string WeatherOnClickShieldWeather = "WeatherOnClickShieldWeather";
}
