/*
 * Supplies numbers for log levels and orientations, and the answer kinds that SDKConfig reuses
 * under its Callback names. Changing such a text therefore also changes the case labels in
 * SDKForDesktop and the callbackType it answers with.
 */
namespace Lantern.Game.Sdk;

/// <summary>Log levels, orientations and answer kinds of the platform layer.</summary>
public static class SDKConstants
{
    public const int LOGLEVEL_ERROR = 0;
    public const int LOGLEVEL_WARN = 1;
    public const int LOGLEVEL_DEBUG = 2;
    public const int ORIENTATION_PORTRAIT = 0;
    public const int ORIENTATION_LANDSCAPE = 1;

    public const string CALLBACKTYPE_InitSDK = "InitSDK";
    public const string CALLBACKTYPE_Login = "Login";
    public const string CALLBACKTYPE_Logout = "Logout";
    public const string CALLBACKTYPE_UserCenter = "UserCenter";
    /// <summary>
    /// Unlike the other kinds here, this one has no alias in SDKConfig.
    /// </summary>
    public const string CALLBACKTYPE_EnterUI = "EnterUI";
    public const string CALLBACKTYPE_Pay = "Pay";
    public const string CALLBACKTYPE_ExitSDK = "ExitSDK";
}
