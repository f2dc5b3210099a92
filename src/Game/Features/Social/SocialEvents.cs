/*
 * Gives the string keys under which events are raised through DispatchMethod and messages are
 * named for RoleManager.Request. Sender and listener meet by the text alone, so a changed value
 * must match on both sides, and the server's too where it names a message. In PersonalShowModule
 * the CS_ names go out as requests and the SC_ names arrive as replies. Constants are copied into
 * the code that uses them, so other assemblies must be rebuilt after a change.
 */
namespace Lantern.Game.Features.Social;

/// <summary>The names of the events and messages that belong to this folder.</summary>
public static class SocialEvents
{
    public const string Backstage_CS_Exchange = "Backstage_CS_Exchange";
    public const string Backstage_SC_Exchange_Ret = "Backstage_SC_Exchange_Ret";
    public const string CC_OpenPerson = "CC_OpenPerson";
    public const string CC_Refresh_Chat = "CC_Refresh_Chat";
    public const string CS_ApplyFriend = "CS_ApplyFriend";
    /// <summary>
    /// Raised with a portrait's id, which is converted to an int before it is sent.
    /// </summary>
    public const string CS_ChangePicture = "CS_ChangePicture";
    public const string CS_DelPrivateMem = "CS_DelPrivateMem";
    public const string CS_DialogueOver = "CS_DialogueOver";
    public const string CS_GetApply = "CS_GetApply";
    public const string CS_GetBlack = "CS_GetBlack";
    public const string CS_GetPrivateList = "CS_GetPrivateList";
    public const string CS_GetRelations = "CS_GetRelations";
    public const string CS_Rename = "CS_Rename";
    public const string CS_SendChatMsg = "CS_SendChatMsg";
    public const string ChapterPersonalUpdata = "ChapterPersonalUpdata";
    public const string ChatSystemPaneClearInput = "ChatSystemPaneClearInput";
    public const string ChatSystemPaneRedDot = "ChatSystemPaneRedDot";
    public const string ChatSystemPanelSetSendLabel = "ChatSystemPanelSetSendLabel";
    public const string ChatSystem_MODEL_ADD = "ChatSystem_MODEL_ADD";
    public const string ChatSystem_REMOVE = "ChatSystem_REMOVE";
    public const string Chat_ChangeChat = "Chat_ChangeChat";
    public const string Chat_Family = "Chat_Family";
    public const string Chat_PrivateChat = "Chat_PrivateChat";
    public const string Chat_World = "Chat_World";
    public const string CreateHead = "CreateHead";
    public const string FRIEND_MODEL_ADD = "FRIEND_MODEL_ADD";
    public const string FRIEND_MODEL_REMOVE = "FRIEND_MODEL_REMOVE";
    public const string ITEM_SC_EMAILUPDATE = "ITEM_SC_EMAILUPDATE";
    public const string LevelDetailPage_ResetFightCount = "LevelDetailPage_ResetFightCount@01";
    public const string MAIL_MODEL_ADD = "MAIL_MODEL_ADD";
    /// <summary>
    /// Raised after PersonalShowVo has taken in the new profile, with the raw values of the reply.
    /// </summary>
    public const string PersonalOpenPersonal = "PersonalOpenPersonal";
    /// <summary>
    /// The local echo of SC_ChangePicture_Ret, as PersonalReName is of SC_Rename_Ret.
    /// </summary>
    public const string PersonalReHead = "PersonalReHead";
    public const string PersonalReName = "PersonalReName";
    public const string PersonalShow_MODEL_ADD = "PersonalShow_MODEL_ADD";
    public const string PersonalShow_MODEL_REMOVE = "PersonalShow_MODEL_REMOVE";
    public const string PrivateChatAddHead = "PrivateChatAddHead";
    public const string PrivateChatOnOffline = "PrivateChatOnOffline";
    public const string SC_ChangePicture_Ret = "SC_ChangePicture_Ret";
    public const string SC_DebugPrint = "SC_DebugPrint";
    public const string SC_DialogueOver_Ret = "SC_DialogueOver_Ret";
    public const string SC_GetPrivateListRet = "SC_GetPrivateListRet";
    /// <summary>
    /// Its first element sets SystemTime.time.
    /// </summary>
    public const string SC_GetServerInfo_Ret = "SC_GetServerInfo_Ret";
    public const string SC_Rename_Ret = "SC_Rename_Ret";
    public const string SC_SendChatMsgRet = "SC_SendChatMsgRet";
    /// <summary>
    /// Has the same text as personalGift.Successful, so both constants name one event and must
    /// change together.
    /// </summary>
    public const string SuccessfulSuccessful = "SuccessfulSuccessful";
}
