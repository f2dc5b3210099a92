/*
 * Gives each event and message about opinions, praise and video viewing one constant, whose text
 * repeats its identifier exactly, so code that sends and code that listens can share one spelling.
 */
namespace Lantern.Game.Features.Videos;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class VideosEvents
{
    public const string APPRAISE_MODEL_ADD = "APPRAISE_MODEL_ADD";
    public const string APPRAISE_MODEL_REMOVE = "APPRAISE_MODEL_REMOVE";
    public const string AppraiseModuleUI_Update = "AppraiseModuleUI_Update";
    public const string CS_AddOpinion = "CS_AddOpinion";
    public const string CS_GetOpinionInfo = "CS_GetOpinionInfo";
    public const string CS_LoadPVEOpinion = "CS_LoadPVEOpinion";
    public const string CS_LoadRolePVEOpinion = "CS_LoadRolePVEOpinion";
    public const string CS_Praise = "CS_Praise";
    public const string CS_SeeVido = "CS_SeeVido";
    public const string CS_UndoPraise = "CS_UndoPraise";
    public const string SC_AddOpinionRet = "SC_AddOpinionRet";
    public const string SC_GetOpinionInfoRet = "SC_GetOpinionInfoRet";
    /// <summary>
    /// The reply names follow no single rule: the two load replies repeat their request's stem with
    /// no ending, SC_PraiseRet adds Ret, and SC_SeeVido_Ret adds it after an underscore. Look a
    /// reply up here instead of building its name from the request's.
    /// </summary>
    public const string SC_LoadPVEOpinion = "SC_LoadPVEOpinion";
    public const string SC_LoadRolePVEOpinion = "SC_LoadRolePVEOpinion";
    public const string SC_PraiseRet = "SC_PraiseRet";
    public const string SC_SeeVido_Ret = "SC_SeeVido_Ret";
    public const string SC_UndoPraiseRet = "SC_UndoPraiseRet";
    public const string UI_PlayerMyOfficial = "UI_PlayerMyOfficial";
    public const string UI_RESET_APPRAISE_REPORT = "UI_RESET_APPRAISE_REPORT";
    public const string UI_SHOW_PLAYER_DETAIL = "UI_SHOW_PLAYER_DETAIL";
    public const string VideoModuleCS_MyUpdate = "VideoModuleCS_MyUpdate";
    public const string VideoModuleUI_MyUpdate = "VideoModuleUI_MyUpdate";
    public const string VideoModuleUI_Update = "VideoModuleUI_Update";
}
