/*
 * Holds the string keys by which the senders and the listeners of this folder's messages find each
 * other, so both sides must use the same constant.
 */
namespace Lantern.Game.Features.MainCity;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class MainCityEvents
{
    public const string BEGIN_ANIM_VIEW_ADD = "BEGIN_ANIM_VIEW_ADD";
    public const string CC_Level_Change = "CC_Level_Change";
    public const string CC_OffBattlePopUI = "CC_OffBattlePopUI";
    public const string CC_PlayDeathAnimFinished = "CC_PlayDeathAnimFinished";
    public const string CC_StartPreLevelGuide = "CC_StartPreLevelGuide";
    public const string CC_TriggerFightUI = "CC_TriggerFightUI";
    public const string CHAPTER_MODEL_REMOVE = "CHAPTER_MODEL_REMOVE";
    public const string CS_GetChapterData = "CS_GetChapterData";
    /// <summary>
    /// Sent as a request with the id of the chapter to travel to.
    /// </summary>
    public const string CS_INTO_CHAPTER = "CS_INTO_CHAPTER";
    /// <summary>
    /// Sent with the level ids joined by commas, such as "3,5", once their monsters have faded or
    /// their farewell was skipped.
    /// </summary>
    public const string CS_PlayDeathAnimOver = "CS_PlayDeathAnimOver";
    public const string MAIN_MODEL_ADD = "MAIN_MODEL_ADD";
    public const string MAIN_MODEL_FINISH = "MAIN_MODEL_FINISH";
    public const string MAIN_MODEL_REMOVE = "MAIN_MODEL_REMOVE";
    public const string MAIN_MODEL_UPDATE = "MAIN_MODEL_UPDATE";
    public const string MAIN_VIEW_SCENE_ADD = "MAIN_VIEW_SCENE_ADD";
    /// <summary>
    /// Has two listeners in MainModule: one disposes of the title page, the other of the chapter
    /// model.
    /// </summary>
    public const string MAIN_VIEW_SCENE_REMOVE = "MAIN_VIEW_SCENE_REMOVE";
    public const string SC_CopyItemRewardNotice_Ret = "SC_CopyItemRewardNotice_Ret";
    public const string SC_GetServerCountDown_Ret = "SC_GetServerCountDown_Ret";
    public const string SC_PlayDeathAnim = "SC_PlayDeathAnim";
    public const string SC_PlayerRealLoaded = "SC_PlayerRealLoaded";
    public const string User_Remove_Buff = "User_Remove_Buff";
}
