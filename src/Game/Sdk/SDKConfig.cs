/*
 * Holds the fixed texts by which the game and the platform layer name methods, kinds of answers
 * and analytics events. SDKForDesktop.Call compares the method it is given with these texts and,
 * where it answers, sends the same text back as callbackType, so one name links a request to its
 * answer. The texts are const because they serve as case labels there, and the comparison is
 * case-sensitive. Some take their value from SDKConstants and change with it. The one thing here
 * that changes at run time is isLogined, which is static and so shared by the whole process.
 */
namespace Lantern.Game.Sdk;

/// <summary>The names under which the platform layer is called and answers.</summary>
public static class SDKConfig
{
    /// <summary>
    /// Values count up from 1, so HYKB_SDK is 12. SDKManager casts them to int: LoginTexts chooses
    /// the login texts by that number, and Pay sends it to the server. Put a new kind at the end,
    /// because one in the middle shifts those after it: one placed before BL_SDK would move
    /// TapTap_SDK from 11 to 12, and it would log in with three texts instead of four. A kind 13
    /// also needs an arm in LoginTexts, or LoginGame returns without logging in.
    /// </summary>
    public enum SDK_TYPE { UC_SDK = 1, PYW_SDK, FB_SDK, QK_SDK, ZQ_SDK, BL_SDK, OO_SDK, MI_SDK, HW_SDK, VV_SDK, TapTap_SDK, HYKB_SDK }

    /// <summary>The platform account is signed in; only the platform's answers change it.</summary>
    public static bool isLogined;

    public const string GetUserId = "GetUserId", GetToken = "GetToken", GetExtParams = "GetExtParams";

    // Kinds of answers.
    public const string Callback_InitSDK = SDKConstants.CALLBACKTYPE_InitSDK;
    public const string Callback_Login = SDKConstants.CALLBACKTYPE_Login;
    public const string Callback_Logout = SDKConstants.CALLBACKTYPE_Logout;
    /// <summary>
    /// The text is set here because SDKConstants has no such kind; the same holds for the other
    /// literals in this group.
    /// </summary>
    public const string Callback_ReLogin = "ReLogin";
    public const string Callback_UserCenter = SDKConstants.CALLBACKTYPE_UserCenter;
    public const string Callback_Pay = SDKConstants.CALLBACKTYPE_Pay;
    public const string Callback_PayResult = "PayResult";
    public const string Callback_PrePay = "PrePay";
    public const string Callback_HitCommand = "HitCommand";
    public const string Callback_StartMicroPhone = "StartMicroPhone";
    public const string Callback_StopMicroPhone = "StopMicroPhone";
    /// <summary>
    /// SdkEvents.StartEvaluator has the same text and names the event that brings the score, so
    /// change the two together.
    /// </summary>
    public const string Callback_StartEvaluator = "StartEvaluator";
    /// <summary>
    /// Begins with a small letter, unlike StartEvaluator. Use the constant rather than typing the
    /// text, since "StopEvaluator" would match no case in SDKForDesktop.Call.
    /// </summary>
    public const string Callback_StopEvaluator = "stopEvaluator";
    public const string Callback_ExitSDK = SDKConstants.CALLBACKTYPE_ExitSDK;
    /// <summary>
    /// The desktop puts the chosen path, "Failure" or "Canceled" into the data of this answer.
    /// </summary>
    public const string Callback_OpenFile = "OpenFile";
    public const string Callback_Vibrate = "Vibrate";
    public const string Callback_CreateRole = "CreateRole";
    public const string Callback_EnterGame = "EnterGame";
    public const string Callback_UpdateRole = "UpdateRole";
    public const string Callback_TIPS = "TIPS";
    public const string Callback_GetSafeInsetRects = "GetSafeInsetRects";

    // Further methods of the platform layer.
    public const string CheckUrl = "CheckUrl";
    public const string ShowPrivacy = "ShowPrivacy";
    public const string SDKChannelId = "SDKChannelId";
    public const string SDKSubChannelId = "SDKSubChannelId";
    /// <summary>
    /// The text differs from the constant's name, so searching for "AgeIndication" does not find
    /// places that use the text itself.
    /// </summary>
    public const string AgeIndication = "AgeReminder";

    // Methods of the tracking class.
    public const string CallBack_Mark_InitSdk = "initConfig";
    /// <summary>
    /// Equal to the text of Callback_Login, so only the class that is called tells a tracking call
    /// from a platform login.
    /// </summary>
    public const string CallBack_Mark_SignIn = "Login";
    public const string CallBack_Mark_Level = "setLevel";
    public const string CallBack_Mark_Event = "onEvent";
    public const string CallBack_Mark_Begin = "begin";
    public const string CallBack_Mark_Complete = "complete";
    public const string CallBack_Mark_Fail = "fail";
    public const string CallBack_Mark_Gain = "gain";
    public const string CallBack_Mark_Gain_Lost = "lost";
    public const string CallBack_Mark_Gain_Init = "setCoinNum";
    /// <summary>
    /// Same text as CallBack_Mark_Begin, just as the next constant equals CallBack_Mark_Complete.
    /// The method name alone cannot tell the pairs apart, and one switch cannot have cases for
    /// both.
    /// </summary>
    public const string CallBack_Mark_StartTask = "begin";
    public const string CallBack_Mark_FinishTask = "complete";
    public const string CallBack_Mark_BuyGoods = "buy";
    public const string CallBack_Mark_GetGoods = "get";
    public const string CallBack_Mark_UseGoods = "consume";
    public const string CallBack_Mark_ExitDataSdk = "logout";
    public const string CallBack_Mark_EtGoUmengEvent = "etGoUmengEvent";

    // Event ids of the first analytics kind.
    public const string UMeng_Event_cg_finish = "cg_finish";
    public const string UMeng_Event_level_up = "level_up";
    public const string UMeng_Event_explore_start = "explore_start";
    public const string UMeng_Event_reading_finish = "reading_finish";
    public const string UMeng_Event_study_popup_open = "study_popup_open";
    public const string UMeng_Event_study_popup_close = "study_popup_close";
    public const string UMeng_Event_plot_open = "plot_open";
    public const string UMeng_Event_plot_close = "plot_close";
    public const string UMeng_Event_diary_open = "diary_open";
    public const string UMeng_Event_diary_close = "diary_close";
    public const string UMeng_Event_reading_open = "reading_open";
    public const string UMeng_Event_reading_close = "reading_close";
    public const string UMeng_Event_test_pre_open = "test_pre_open";
    public const string UMeng_Event_test_reading_open = "test_reading_open";
    public const string UMeng_Event_read_click = "read_click";
    public const string UMeng_Event_test_click = "test_click";
    /// <summary>
    /// The value has no "test_" in front, so event ids cannot be derived from the names of the
    /// constants.
    /// </summary>
    public const string UMeng_Event_test_pre_finish = "pre_finish";
    public const string UMeng_Event_test_reading_finish = "test_reading_finish";
    public const string UMeng_Event_audio_reading_play = "audio_reading_play";
    public const string UMeng_Event_word_diary_speak = "word_diary_speak";
    public const string UMeng_Event_chat_speak = "chat_speak";
    public const string UMeng_Event_chat_pass = "chat_pass";
    public const string UMeng_Event_chat_skip = "chat_skip";
    public const string UMeng_Event_chat_buy = "chat_buy";
    public const string UMeng_Event_word_popup_open = "word_popup_open";
    public const string UMeng_Event_word_popup_speak = "word_popup_speak";
    public const string UMeng_Event_word_popup_pass = "word_popup_pass";
    public const string UMeng_Event_train_speak = "train_speak";
    public const string UMeng_Event_train_pass = "train_pass";
    public const string UMeng_Event_spell_speak = "spell_speak";
    public const string UMeng_Event_spell_pass = "spell_pass";
}
