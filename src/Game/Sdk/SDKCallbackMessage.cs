/*
 * Checks each answer for a type, a code and data, then picks a case by all three together. Results
 * travel on as events, as calls to the game's managers, or as state in SDKConfig, AppConfig and
 * LastPayAnswer. An answer that fits no case is logged and traced but has no further effect. The
 * component publishes itself as Instance when made, which is how SDKButton reaches the last
 * payment order.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Lantern.Game.Sdk;

/// <summary>Receives the answers of the platform layer, one JSON text each, and turns them into actions and events.</summary>
public class SDKCallbackMessage : Component
{
    public const string CC_SDK_CALLBACK_LOGIN = "CC_SDK_CALLBACK";

    public static SDKCallbackMessage? Instance { get; private set; }
    /// <summary>
    /// Replaced by each payment answer that carries an object, whatever its code; null until the
    /// first.
    /// </summary>
    public JsonObject? LastPayAnswer { get; private set; }

    protected override void OnMade() => Instance = this;

    [Op]
    public void OnGameSDKCallback(string json)
    {
        if (Parse(json) is not var (type, code, data))
        {
            Log.Write(Log.Warning, "Dropped an answer of the platform that has not the agreed form.");
            return;
        }
        // Never the data: it may hold a token.
        var line = $"OnGameSDKCallback callbackType={type} code={code}";
        MyDebug.Log(line);
        SDKTipsWindow.Trace(line);

        var success = code == SDKStatusCode.SUCCESS;
        // A JSON string is unwrapped to plain text, while other data stays a node. The cases
        // therefore also check the form: a login answer whose data is an object matches none of
        // them.
        switch (type, data is JsonValue value && value.TryGetValue(out string? plain) ? plain : (object)data)
        {
            // Failures pass too, because listeners to the login event need the code.
            case (SDKConfig.Callback_Login, string):
                OnLoginResult(code);
                break;
            case (SDKConfig.Callback_Logout, string) when success:
                SDKConfig.isLogined = false;
                break;
            case (SDKConfig.Callback_ReLogin, string) when success:
                SDKManager.OnReLogin();
                break;
            case (SDKConfig.Callback_Pay, JsonObject order):
                LastPayAnswer = order;
                break;
            case (SDKConfig.Callback_ExitSDK, string) when code == SDKStatusCode.SDK_EXIT:
                Device.Quit();
                break;
            case (SDKConfig.Callback_OpenFile, string path):
                DispatchMethod.dispatchEvent(SdkEvents.URLControlPATH, path);
                break;
            case (SDKConfig.Callback_StartEvaluator, string score):
                OnEvaluatorCallback(code, score);
                break;
            case (SDKConfig.Callback_HitCommand, JsonObject command) when success:
                OnHitCommand(command);
                break;
            case (SDKConfig.Callback_GetSafeInsetRects, JsonObject rects) when success:
                OnGetUnsafeRects(rects);
                break;
            case (SDKConfig.Callback_TIPS, var tip):
                SDKTipsWindow.Trace(tip.ToString() ?? "");
                break;
        }
    }

    private static (string Type, int Code, JsonNode Data)? Parse(string json)
    {
        try
        {
            // The types are strict: a code of "1" in quotes is refused, and so is data that is
            // missing or null.
            return JsonNode.Parse(json) is JsonObject answer && answer["data"] is { } data &&
                answer["callbackType"] is JsonValue type && type.TryGetValue(out string? name) &&
                answer["code"] is JsonValue code && code.TryGetValue(out int number) ? (name, number, data) : null;
        }
        catch (Exception error) when (error is JsonException or ArgumentException)
        {
            // ArgumentException covers a null text and duplicate property names, which JsonObject
            // may report only at the first lookup; hence the lookups stand inside the try.
            return null;
        }
    }

    private static void OnLoginResult(int code)
    {
        // Listeners hear of each result first; only a success then sets the flag and goes on to
        // the game server.
        DispatchMethod.dispatchEvent(CC_SDK_CALLBACK_LOGIN, code);
        if (code != SDKStatusCode.SUCCESS) return;
        SDKConfig.isLogined = true;
        SDKManager.LoginGameServer();
    }

    private static void OnEvaluatorCallback(int code, string data)
    {
        // Listeners get the code alone, or the code and the score after a success.
        List<object> result = [code];
        if (code == SDKStatusCode.SUCCESS)
        {
            // The invariant culture reads "87.5" alike on systems that write a decimal comma.
            if (!float.TryParse(data, CultureInfo.InvariantCulture, out var score)) return;
            result.Add(score);
        }
        DispatchMethod.dispatchEvent(SdkEvents.StartEvaluator, result);
    }

    // A spoken command was recognised.
    private static void OnHitCommand(JsonObject data)
    {
        // Sent before the checks, so the microphone stops even when the command or the hero is
        // missing.
        DispatchMethod.dispatchEvent(SdkEvents.C_StopMicroPhone);
        if (data["commandID"]?.ToString() is not { } command || RoleManager.Instance.getHeroEntity() is not { } hero) return;
        // The tip is optional: if any link of this chain is null, the request below still goes
        // out.
        ResourcesManager.Load("TipsTeacher@0")?.Get<DisappearTips>()?.body?.Text = command;
        RoleManager.Request(HomeEvents.CS_Hero_Command, hero.m_unitID, command);
    }

    // Cut-outs of the screen, in pixels: those at the upper edge push the top down, those far below push the bottom up.
    private static void OnGetUnsafeRects(JsonObject rects)
    {
        float upper = 0, lower = 0;
        for (var i = 0; i < rects.Count; i++)
        {
            // Expects the keys rect_0, rect_1 and so on without a gap. A missing rectangle or
            // unreadable side leaves before anything is stored, so the earlier sizes stay.
            if (rects["rect_" + i] is not JsonObject rect || Side(rect, "top") is not { } top || Side(rect, "bottom") is not { } bottom)
                return;
            // A cut-out from 0 to 90 makes upper 90, and one from 2300 to 2340 makes lower 40. One
            // whose top lies from 10 to 500 counts for neither.
            if (top < 10) upper = Math.Max(upper, bottom);
            if (top > 500) lower = Math.Max(lower, bottom - top);
        }
        (AppConfig.Instance.topSafeSize, AppConfig.Instance.bottomSafeSize) = (upper, lower);
        // Called after both sizes are stored, so that the interface can use the new ones.
        UIManager.Instance.setUINonSafeArea();
    }

    /// <summary>
    /// Going through text accepts both 90 and "90"; a missing side gives null.
    /// </summary>
    private static float? Side(JsonObject rect, string name) =>
        float.TryParse(rect[name]?.ToString(), CultureInfo.InvariantCulture, out var value) ? value : null;
}
