/*
 * Each setter logs its text and then stores it. Flags go through SetFlag, which accepts only two
 * exact texts; addresses and the version are stored as they come, without a check.
 */
namespace Lantern.Game.App;

// Settings that the platform layer sends as text, each to the setter that it names.
public partial class AppConfig
{
    [Op] public void setIsArea(string text) => SetFlag(ref isArea, nameof(isArea), text);
    [Op] public void setIsPublish(string text) => SetFlag(ref isPublish, nameof(isPublish), text);
    [Op] public void setIsAbleRecharge(string text) => SetFlag(ref isAbleRecharge, nameof(isAbleRecharge), text);
    [Op] public void setIsAccessPlatformSDK(string text) => SetFlag(ref isAccessPlatformSDK, nameof(isAccessPlatformSDK), text);
    [Op] public void setIsTotalUpdate(string text) => SetFlag(ref isTotalUpdate, nameof(isTotalUpdate), text);
    [Op] public void setIsPartUpdate(string text) => SetFlag(ref isPartUpdate, nameof(isPartUpdate), text);
    [Op] public void setUploadAddress(string text) => UploadAddress = Logged(nameof(UploadAddress), text);
    [Op] public void setGotoAddress(string text) => gotoAddress = Logged(nameof(gotoAddress), text);
    [Op] public void setWebPath(string text) => mWebRootPath = Logged(nameof(mWebRootPath), text);
    [Op] public void setVersion(string text) => Version = Logged(nameof(Version), text);

    [Op]
    public void setIsDebugMode(string text)
    {
        // isDebugModle is a property over MyDebug.Enabled and cannot be passed by ref, so a local
        // carries it. Text that SetFlag refuses writes the old value back.
        var isOn = isDebugModle;
        SetFlag(ref isOn, nameof(isDebugModle), text);
        isDebugModle = isOn;
    }

    /// <summary>
    /// Logs first, then compares case-sensitively: "false" clears the flag, while "True" or an
    /// empty text leaves it as it was.
    /// </summary>
    private static void SetFlag(ref bool flag, string name, string text)
    {
        if (Logged(name, text) is "true" or "false") flag = text == "true";
    }

    private static string Logged(string name, string text)
    {
        MyDebug.Log($"{name} = {text}");
        return text;
    }
}
