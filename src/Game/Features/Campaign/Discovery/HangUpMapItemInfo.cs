namespace Lantern.Game.Features.Campaign;

/// <summary>A land that can be explored, as the server lists it.</summary>
/// <param name="count">How many visits are left; below 0 for any number.</param>
/// <param name="finishGameTime1">When the party on it is back, in real seconds since the program's start.</param>
public sealed record HangUpMapItemInfo(
    MapDBNode Row, bool isLocked, HangUpMapDiscoveryType type, int weathered, int duration1, int count, float finishGameTime1)
{
    public int Index => Row.id;
    public int SecondsLeft => Math.Max(0, (int)MathF.Ceiling(finishGameTime1 - Now.Real));

    /// <summary>None for a map without a row, and for a free one that may not be explored any more.</summary>
    public static HangUpMapItemInfo? Of(Dictionary<string, string> record)
    {
        var state = (HangUpMapDiscoveryType)Number("isDisCovering");
        if (ConfigManager.Instance.getHangUpMapById(Number("id")) is not { } row) return null;
        if (state == HangUpMapDiscoveryType.Free && Number("count") == 0) return null;
        var left = Number("startTime") + Number("timeLen") - Number("currentTime");
        return new(row, record.GetValueOrDefault("isLock") != "false", state, Number("weather"), Number("timeLen"), Number("count"), Now.Real + left);

        int Number(string field) => ColumnText.IntOrZero(record.GetValueOrDefault(field));
    }
}
