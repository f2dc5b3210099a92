/*
 * Forwards platform requests as a method name with an argument array and leaves to subclasses how
 * the platform is reached. Requests go through CallSDKJavaAPI, which traces the name and then
 * invokes Call; getters obtain their text through Ask. Several request names are the same
 * constants by which SDKCallbackMessage later tells the answers apart, so a request and its answer
 * share one name.
 */
namespace Lantern.Game.Sdk;

/// <summary>
/// The bridge to the platform layer: methods are called by name and return at once; answers reach <see cref="SDKCallbackMessage"/>.
/// </summary>
public abstract class SDKBase
{
    public virtual void InitSDK(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_InitSDK, args);
    public virtual void ExitSDK(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_ExitSDK, args);
    public virtual void Login(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_Login, args);
    public virtual void Logout(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_Logout, args);
    public virtual void ShowPrivacy(object[] args) => CallSDKJavaAPI(SDKConfig.ShowPrivacy, args);
    public virtual void AgeIndication(object[] args) => CallSDKJavaAPI(SDKConfig.AgeIndication, args);
    /// <summary>
    /// The string[] passes as object[] by array covariance, so a Call that stored anything but a
    /// string in it would throw ArrayTypeMismatchException.
    /// </summary>
    public virtual void PrePay(string[] args) => CallSDKJavaAPI(SDKConfig.Callback_PrePay, args);
    public virtual void Pay(string[] args) => CallSDKJavaAPI(SDKConfig.Callback_Pay, args);
    public virtual void OpenFile(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_OpenFile, args);
    public virtual void Vibrate(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_Vibrate, args);
    public virtual void CreateRole(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_CreateRole, args);
    public virtual void UpdateRole(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_UpdateRole, args);
    public virtual void EnterGame(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_EnterGame, args);
    public virtual void EvaluationByXunFei(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_StartEvaluator, args);
    public virtual void StopEvaluator() => CallSDKJavaAPI(SDKConfig.Callback_StopEvaluator, []);
    public virtual void UserCenter(object[] args) => CallSDKJavaAPI(SDKConfig.Callback_UserCenter, args);
    public void CheckUrl(object[] args) => CallSDKJavaAPI(SDKConfig.CheckUrl, args);

    // No platform needs these three; one that does overrides them.
    public virtual void PayResult(string[] args) { }
    /// <summary>
    /// Without an override nothing is called and nothing is traced.
    /// </summary>
    public virtual void StartMicroPhone(object[] args) { }
    public virtual void StopMicroPhone(object[] args) { }

    public string GetSid() => Traced("getSid");
    public string GetUserId() => Traced(SDKConfig.GetUserId);
    public string GetExtParams() => Traced(SDKConfig.GetExtParams);
    public string GetSDKChannelId() => Ask(SDKConfig.SDKChannelId);
    public string GetSDKSubChannelId() => Ask(SDKConfig.SDKSubChannelId);

    public string GetToken()
    {
        // Only the getter's name is traced; going through Traced would write the token itself into
        // the trace.
        SDKTipsWindow.Trace(SDKConfig.GetToken);
        return Ask(SDKConfig.GetToken);
    }

    /// <summary>True when there is <b>no</b> network.</summary>
    public bool isConnectToNewtWork(object[] args) => !Device.Online;

    /// <summary>
    /// Looks nothing up: "host" simply becomes "host&amp;&amp;ipv4". An empty array throws.
    /// </summary>
    public string getProperIPWithAddress(object[] args) => args[0] + "&&ipv4";

    public void CallSDKJavaAPI(string apiName, object[] args)
    {
        // Traced before the call, so the name is on record even if Call throws. The arguments are
        // left out.
        SDKTipsWindow.Trace(apiName);
        Call(apiName, args);
    }

    /// <summary>
    /// Call carries requests whose outcome comes later, if at all; Ask has to return its text at
    /// once.
    /// </summary>
    protected abstract void Call(string method, object[] args);
    protected abstract string Ask(string getter);

    private string Traced(string getter)
    {
        var answer = Ask(getter);
        SDKTipsWindow.Trace($"{getter} {answer}");
        return answer;
    }
}
