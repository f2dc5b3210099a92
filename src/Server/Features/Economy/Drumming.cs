namespace Lantern.Server;

/// <summary>Takes the client's record of the drums, once for each visit to a level.</summary>
public sealed class Drumming : Feature
{
    // More than the longest level has beats for.
    private const int MostTaps = 5000;

    // On average, with both hands.
    private const int TapsPerSecond = 8;

    // The arguments, in the order of the client's PVEManager.ReportDrums.
    private static readonly Deed[] Counts =
        [Deed.Tap, Deed.Command, Deed.PerfectTap, Deed.Combo, Deed.Fever, Deed.Ultimate, Deed.WeatherChange, Deed.UnbrokenWin];

    public Drumming(Realm realm) : base(realm) => On("CS_DrumRecord", Record);

    public override void OnEnterMap(Player player) => player.Memory<Visit>().IsUnrecorded = player.Map.Id == Maps.Level;

    private void Record(Request request)
    {
        var visit = request.Player.Memory<Visit>();
        Refusal.Unless(visit.IsUnrecorded, "no fight waits for its record");
        var most = Realm.Options.TimesFights
            ? (int)Math.Clamp(TapsPerSecond * Realm.Feature<Levels>().SecondsIn(request.Player), 0, MostTaps)
            : MostTaps;
        foreach (var (index, deed) in Counts.Index())
            request.Player.Did(deed, Math.Min(request.Int(index, 0, deed == Deed.UnbrokenWin ? 1 : MostTaps), most));
        visit.IsUnrecorded = false;
    }

    private sealed class Visit
    {
        public bool IsUnrecorded { get; set; }
    }
}
