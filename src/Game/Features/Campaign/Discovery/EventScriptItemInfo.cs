namespace Lantern.Game.Features.Campaign;

/// <summary>A line of the discovery's diary, due at a second of the server's clock.</summary>
public sealed record EventScriptItemInfo(string des, int StartTime, Color color, bool IsAway = false)
{
    private const int AwayText = 66041, BackText = 66063, OneText = 66065, SeveralText = 66066, FoundText = 66073;
    private const int StatusColour = 1;

    /// <summary>The line as it is now: while the party is away, its dots move and its time runs.</summary>
    public EventScriptItemInfo Now =>
        IsAway ? this with { des = this.GetText(AwayText) + CommonFunction.Pointing(), StartTime = SystemTime.Seconds } : this;

    /// <summary>The time on the player's own clock, with the date once the party is back.</summary>
    public string time => HangUpModeleVo.Instance.type == HangUpMapDiscoveryType.Finish
        ? $"{CommonFunction.LocalTime(StartTime):MM-dd HH:mm}"
        : $"{CommonFunction.LocalTime(StartTime):HH:mm}";

    public static EventScriptItemInfo Line(EventScriptDBNode row, int time, bool isAlone) => new(
        row.GetText(ColumnText.IntOrZero(row.description), 0, row.GetText(isAlone ? OneText : SeveralText)),
        time, GameColor.Static_GetEventScriptColor(ColumnText.IntOrZero(row.colour)));

    public static EventScriptItemInfo ResolveReward(List<ItemInfo> rewards, int time)
    {
        var items = rewards.Select(item => $"{GoodsLook.Name(item.Convert2GoodsVo())} [3FBF8A]×{item.num}[-]");
        return new($"[FFE49A]{rewards.GetText(FoundText)}[-] {string.Join("  ", items)}", time, GameColor.Static_GetEventScriptColor(0));
    }

    /// <summary>The last line: the party is still away, or when it came back.</summary>
    public static EventScriptItemInfo Status(HangUpMapItemInfo map)
    {
        var isAway = map.type == HangUpMapDiscoveryType.Discovery;
        return new(map.GetText(isAway ? AwayText : BackText), isAway ? SystemTime.Seconds : map.startTime1 + map.duration1,
            GameColor.Static_GetEventScriptColor(StatusColour), isAway);
    }
}
