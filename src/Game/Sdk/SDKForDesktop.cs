/*
 * Stands in for a platform on a desktop: Call carries out a request by its name, and Answer sends
 * the result back as JSON. Methods without a case do nothing and get no answer here. Vibration and
 * the evaluator's start and stop are passed on without an answer from this class.
 */
using System.Text.Json;

namespace Lantern.Game.Sdk;

/// <summary>The platform layer of a desktop. It has no channel and no shop, and answers a platform login with a failure.</summary>
public class SDKForDesktop : SDKBase
{
    protected override string Ask(string getter) => "";

    protected override void Call(string method, object[] args)
    {
        switch (method)
        {
            case SDKConfig.Callback_Vibrate:
                Device.Vibrate((int)args[0]);
                break;
            case SDKConfig.Callback_OpenFile:
                // All three outcomes carry SUCCESS, so the receiver must look at the data: null
                // becomes "Failure", an empty path "Canceled".
                Device.ChooseFile(path =>
                    Answer(method, SDKStatusCode.SUCCESS, path switch { null => "Failure", "" => "Canceled", _ => path }));
                break;
            case SDKConfig.Callback_ExitSDK:
                Answer(method, SDKStatusCode.SDK_EXIT);
                break;
            case SDKConfig.Callback_Logout:
                Answer(method, SDKStatusCode.SUCCESS);
                break;
            case SDKConfig.Callback_InitSDK or SDKConfig.Callback_Login:
                Answer(method, SDKStatusCode.FAIL);
                break;
            case SDKConfig.Callback_StartEvaluator:
                Evaluator.Start(args);
                break;
            case SDKConfig.Callback_StopEvaluator:
                Evaluator.Stop();
                break;
        }
    }

    /// <summary>
    /// The names of the anonymous object's members become the JSON keys, so renaming a parameter
    /// changes the message. Instance is read when the posted action runs; if it is null then, the
    /// answer is dropped.
    /// </summary>
    internal static void Answer(string callbackType, int code, string data = "")
    {
        var json = JsonSerializer.Serialize(new { callbackType, code, data });
        Stage.Current.Post(() => SDKCallbackMessage.Instance?.OnGameSDKCallback(json));
    }
}
