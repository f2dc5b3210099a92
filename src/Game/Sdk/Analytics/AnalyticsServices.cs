namespace Lantern.Game.Sdk;

/// <summary>One call of an analytics service.</summary>
public sealed record AnalyticsCall(GameData.SDKType Service, string Method, IReadOnlyList<object> Arguments);

/// <summary>Stands where a phone has its analytics services. Reports end here: nothing leaves the machine.</summary>
public static class AnalyticsServices
{
    public static Calls<AnalyticsCall> Reported { get; } = new();

    public static void Call(GameData.SDKType service, string method, params object[] arguments)
    {
        if (MyDebug.Enabled) MyDebug.Log($"{service}.{method} {string.Join(' ', arguments)}");
        Reported.Tell(new AnalyticsCall(service, method, arguments));
    }
}
