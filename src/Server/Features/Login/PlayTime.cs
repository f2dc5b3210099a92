namespace Lantern.Server;

/// <summary>How long the player has played today.</summary>
public sealed class PlayTimeState
{
    public int Day { get; set; }
    public double Seconds { get; set; }
}

/// <summary>Tells players how much of the day's play time is left. While their party is away on a discovery, none is counted.</summary>
public sealed class PlayTime(Realm realm) : Feature(realm)
{
    // Heartbeats come more often; a longer silence was a break.
    private const double LongestBeat = 30;

    public override void AfterLogin(Player player, LoginStep step)
    {
        if (step != LoginStep.Badges) return;
        player.Memory<LastBeat>().Moment = Realm.Moment;
        Tell(player);
    }

    public override void OnNewDay(Player player) => Tell(player);

    public override void OnHeartbeat(Player player)
    {
        if (Realm.Options.PlayTime == null) return;
        var (last, now) = (player.Memory<LastBeat>(), Realm.Moment);
        var passed = now - last.Moment;
        last.Moment = now;
        if (passed >= LongestBeat) Tell(player);    // the client may have counted the break
        else if (passed > 0 && player.State<DiscoveryState>().Journey == null) Played(player).Seconds += passed;
    }

    /// <summary>The day's play is over: no new level begins.</summary>
    internal bool IsOver(Player player) => Realm.Options.PlayTime is { } granted && Played(player).Seconds >= granted.TotalSeconds;

    private void Tell(Player player)
    {
        if (Realm.Options.PlayTime is not { } granted) return;
        player.Send("SC_GetServerCountDown_Ret", (long)(granted.TotalMilliseconds - 1000 * Played(player).Seconds));
    }

    private PlayTimeState Played(Player player)
    {
        var played = player.State<PlayTimeState>();
        if (played.Day != Realm.Today) (played.Day, played.Seconds) = (Realm.Today, 0);
        return played;
    }

    private sealed class LastBeat
    {
        public double Moment;
    }
}
