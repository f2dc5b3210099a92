namespace Lantern.Server;

/// <summary>How the companion is. Time passes for it while the player is away, but nothing worse happens to it than a cold.</summary>
public sealed class CompanionState
{
    public const int Full = 100;
    private const float HungerPerMinute = 0.06f, ManaPerMinute = 1, MoodPerMinute = 0.05f, Hungry = 15;
    private const int DirtUntilSick = 36 * 3600, MostDroppings = 3;

    /// <summary>Protein, fat, calcium and calories; above <see cref="Full"/> is too much.</summary>
    public float[] Nutrition { get; set; } = [35, 30, 40, 10];

    /// <summary>From -<see cref="Full"/> to <see cref="Full"/>: sad to happy, and naughty to good.</summary>
    public float Mood { get; set; } = 10;
    public float Manners { get; set; } = 5;

    public float Apprehension { get; set; } = 5;
    public float Mana { get; set; } = Full;
    public int Level { get; set; } = 1;
    public int Growth { get; set; }
    public bool IsSick { get; set; }

    /// <summary>During his first lessons, on food and on the sofa, nothing makes him sick.</summary>
    public bool IsImmune { get; set; }
    public bool IsAsleep { get; set; }

    /// <summary>When the dropping of the last meal lies on the floor; 0 for none.</summary>
    [Moment] public long DroppingAt { get; set; }

    /// <summary>The same for later meals, while nobody has cleaned up.</summary>
    [Moment] public Dictionary<int, long> MoreDroppings { get; set; } = [];

    /// <summary>When the last meal was.</summary>
    [Moment] public long FedAt { get; set; }

    /// <summary>The moment up to which time has been counted; 0 before the first visit.</summary>
    [Moment] public long CountedTo { get; set; }

    /// <summary>When the weather changes by itself.</summary>
    [Moment] public long WeatherUntil { get; set; }
    public int Weather { get; set; }

    /// <summary>
    /// The broken piece of furniture, by the client's number; 0 for none. And the last day on which one broke or was mended.
    /// </summary>
    public int Broken { get; set; }
    public int BrokenDay { get; set; }
    public bool SofaHasBroken { get; set; }

    /// <summary>The day of <see cref="PlayGrowth"/>, the growth that play has brought.</summary>
    public int Day { get; set; }
    public int PlayGrowth { get; set; }

    /// <summary>The last day whose parcel was taken.</summary>
    public int ParcelDay { get; set; }

    public List<string> Coloured { get; set; } = [];

    public int GrowthNeeded() => 40 + 30 * Level;

    public bool IsDirty(long now) => DroppingAt != 0 && DroppingAt <= now;

    public int Droppings(long now) => IsDirty(now) ? 1 + MoreDroppings.Values.Count(at => at <= now) : 0;

    /// <summary>Plans the dropping that follows a meal; there are never more than <see cref="MostDroppings"/>.</summary>
    public void Digest(long at)
    {
        if (DroppingAt == 0) DroppingAt = at;
        else if (MoreDroppings.Count < MostDroppings - 1) MoreDroppings[MoreDroppings.Count] = at;
    }

    /// <summary>Removes the droppings that have fallen, or will fall, up to a moment.</summary>
    public void Sweep(long until)
    {
        var later = MoreDroppings.Values.Prepend(DroppingAt).Where(at => at > until).ToList();
        DroppingAt = 0;
        MoreDroppings.Clear();
        later.ForEach(Digest);
    }

    /// <summary>Medicine helps in a dirty room, too: what lies there makes him ill again only after as long as something new.</summary>
    public void Recover(long now)
    {
        IsSick = false;
        if (IsDirty(now)) DroppingAt = now;
    }

    public void Cheer(float mood, float manners = 0) =>
        (Mood, Manners) = (Math.Clamp(Mood + mood, -Full, Full), Math.Clamp(Manners + manners, -Full, Full));

    /// <summary>Counts the whole minutes since the last time.</summary>
    public void Live(long now)
    {
        var minutes = (now - CountedTo) / 60;
        if (CountedTo == 0 || minutes <= 0) return;
        CountedTo += 60 * minutes;
        Nutrition = [.. Nutrition.Select(amount => Math.Max(amount - HungerPerMinute * minutes, 0))];
        Mana = Math.Min(Mana + ManaPerMinute * minutes, Full);
        IsSick |= !IsImmune && IsDirty(now - DirtUntilSick);
        if (Nutrition[^1] < Hungry || IsDirty(now)) Cheer(-Math.Min(MoodPerMinute * minutes, 40), -Math.Min(MoodPerMinute * minutes, 10));
    }
}
