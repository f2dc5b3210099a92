using System.Text.Json.Nodes;

namespace Lantern.Game.Sdk;

/// <summary>A developer's buttons for trying the platform layer, and the trace text that they share with their window.</summary>
public class SDKButton : Component
{
    public static bool isInit;
    [Lasts(One.Run, "lines of the log")] public static string message = "Start Log\n";

    /// <summary>Whether the overlay shows.</summary>
    public bool debugSDK;

    /// <summary>The data of the platform's last answer to a payment.</summary>
    public static JsonObject? jsonOrder => SDKCallbackMessage.Instance?.LastPayAnswer;

    [Op]
    public void OnInitSDK()
    {
        SDKManager.InitSDK([]);
        isInit = true;
    }

    [Op] public void OnLogin() => SDKManager.Login();
    [Op] public void OnLogout() => SDKManager.Logout();
    [Op] public void OnExitSDK() => SDKManager.ExitSDK();
    [Op] public void OnUserCenter() => SDKManager.UserCenter();
    [Op] public void OnPay() => SDKManager.Pay(3);
    [Op] public void OnClearLog() => message = "";

    /// <summary>The five forms of a purchase; the last two repeat the last order.</summary>
    [Op]
    public void OnTextButton(int number)
    {
        if (number == 0)
        {
            DispatchMethod.dispatchEvent(SdkEvents.CS_BuyAppleSth, "textButton0");
            return;
        }
        object[]? arguments = (number, jsonOrder) switch
        {
            (1, _) => [],
            (2, _) => ["json"],
            (3, { } order) => [$"{order["OriginalJson"]}"],
            (4, { } order) => [$"{order["OriginalJson"]}", $"{order["Signature"]}", 2],
            _ => null,
        };
        if (arguments != null) RoleManager.Request(SdkEvents.CS_BuyAppleSth, arguments);
    }
}
