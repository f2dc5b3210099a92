namespace Lantern.Game.Features.Campaign;

/// <summary>A land that can be explored, as the server lists it.</summary>
/// <param name="DiscoveryTimer">How many visits are left; below 0 for any number.</param>
/// <param name="startTime1">When the party set out, in the server's seconds, as are the other times.</param>
public sealed record HangUpMapItemInfo(
    MapDBNode Row, bool isLocked, HangUpMapDiscoveryType type, int weathered, int DiscoveryTimer,
    int startTime1, int duration1, int currentTime1)
{
    private const int FirstWeatherText = 66044, VisitsText = 66051, AnyTimeText = 66052;

    /// <summary>When the party is back, in real seconds since the program's start.</summary>
    public readonly float finishGameTime1 = Now.Real + (startTime1 - currentTime1 + duration1);

    public int Index => Row.id;

    /// <summary>A land is hidden once no visits are left, unless the party is there.</summary>
    public bool IsShow => DiscoveryTimer != 0 || type != HangUpMapDiscoveryType.Free;

    public string description => this.GetText(ColumnText.IntOrZero(Row.description));
    public string unlockDescription => this.GetText(ColumnText.IntOrZero(Row.unlockDescription), 0, Index);
    public string weatherDes => this.GetText(FirstWeatherText + weathered);
    public string timerDes => DiscoveryTimer < 0 ? this.GetText(AnyTimeText) : this.GetText(VisitsText, 0, DiscoveryTimer);

    /// <summary>How hard the land is, as the colour of the lozenge before its name.</summary>
    public Color levelColour => GameColor.Static_GetHangUpMapColor(Row.level);

    public int SecondsLeft => Math.Max(0, (int)MathF.Ceiling(finishGameTime1 - Now.Real));

    /// <summary>Null for a map without a row.</summary>
    public static HangUpMapItemInfo? Of(Dictionary<string, string> record)
    {
        return ConfigManager.Instance.getHangUpMapById(Number("id")) is not { } row ? null
            : new(row, record.GetValueOrDefault("isLock") != "false", (HangUpMapDiscoveryType)Number("isDisCovering"), Number("weather"),
                Number("count"), Number("startTime"), Number("timeLen"), Number("currentTime"));

        int Number(string field) => ColumnText.IntOrZero(record.GetValueOrDefault(field));
    }
}
