namespace Lantern.Server;

/// <summary>The counts of a role's deeds.</summary>
public sealed class TallyState
{
    public Dictionary<Deed, int> Ever { get; set; } = [];

    /// <summary>The deeds of <see cref="Day"/>.</summary>
    public Dictionary<Deed, int> Today { get; set; } = [];

    public int Day { get; set; }

    /// <summary>On how many days the player has come.</summary>
    public int Days { get; set; }

    public int Streak { get; set; }
    public int BestStreak { get; set; }
}

/// <summary>Counts deeds, and tells how far a player has come with what tasks and achievements ask for.</summary>
public sealed class Tally(Realm realm) : Feature(realm)
{
    private const string LevelWon = "5_", StarsIn = "StarsIn_";

    public override void OnDeed(Player player, Deed deed, int amount)
    {
        var state = StateOf(player);
        foreach (var counts in new[] { state.Ever, state.Today })
        {
            var count = counts.GetValueOrDefault(deed);
            counts[deed] = deed == Deed.Combo ? Math.Max(count, amount) : int.CreateSaturating((long)count + amount);
        }
        if (deed is Deed.Win or Deed.Defeat) state.Streak = deed == Deed.Win ? state.Streak + amount : 0;
        state.BestStreak = Math.Max(state.BestStreak, state.Streak);
    }

    public int Days(Player player) => StateOf(player).Days;

    public int Today(Player player, string deed) => StateOf(player).Today.GetValueOrDefault(Enum.Parse<Deed>(deed));

    /// <summary>
    /// A measure is the name of a deed, something that the saved state tells, "5_" and a level that must be won, or "StarsIn_" and a land.
    /// </summary>
    public int Ever(Player player, string measure) => measure switch
    {
        "Level" => player.Profile.Level,
        "GemsHeld" => player.Profile.Diamonds,
        "Days" => Days(player),
        "Streak" => StateOf(player).BestStreak,
        "LevelsWon" => player.State<CampaignState>().Levels.Values.Count(level => level.Won),
        "Stars" => player.State<CampaignState>().Levels.Values.Sum(level => level.Stars.Count),
        "Lands" => Lands(player),
        "Partners" => player.State<PartnerState>().Met.Count, // also those who have become dust or stars since
        nameof(Deed.SoulWeaponCast) =>
            player.Bag.Goods.Count(goods => Tables.Row("soul_weapons", goods.ItemId) != null), // also one out of a box
        _ when measure.StartsWith(LevelWon, StringComparison.Ordinal) =>
            player.State<CampaignState>().IsWon(int.Parse(measure[LevelWon.Length..])) ? 1 : 0,
        _ when measure.StartsWith(StarsIn, StringComparison.Ordinal) =>
            Tables.Row("chapters", int.Parse(measure[StarsIn.Length..]))!.Ints("levelId")
                .Sum(level => player.State<CampaignState>().Levels.GetValueOrDefault(level)?.Stars.Count ?? 0),
        _ => StateOf(player).Ever.GetValueOrDefault(Enum.Parse<Deed>(measure)),
    };

    /// <summary>The chapters of the normal road that are won to their end.</summary>
    public int Lands(Player player) => Realm.Feature<Chapters>().Finished(player).Count();

    private TallyState StateOf(Player player)
    {
        var state = player.State<TallyState>();
        if (state.Day != Realm.Today) (state.Day, state.Days, state.Today) = (Realm.Today, state.Days + 1, []);
        return state;
    }
}
