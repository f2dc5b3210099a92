namespace Lantern.Server;

/// <summary>What the army's strength comes to: the attributes and the power that the player is shown.</summary>
public sealed class Might(Realm realm) : Feature(realm)
{
    // Measured again after so many seconds: a spell that ends leaves no trace in the saved state.
    private const int LongestSeconds = 30;

    /// <summary>Asks every feature what it adds.</summary>
    public Strength StrengthOf(Player player)
    {
        var strength = new Strength();
        Realm.Tell(feature => feature.Strengthen(player, strength));
        return strength;
    }

    /// <summary>Twice the attack, a tenth of the life, the defence and what added rates are worth, summed over the army.</summary>
    public int PowerOf(Player player) => PowerOf(player, new Outfitter(Realm, player));

    public override void Describe(Player player, Unit own)
    {
        // Called before every message, though mostly nothing has changed.
        var measured = player.Memory<Measured>();
        if (Realm.Moment < measured.Until && Realm.Work.AreStill(measured.From)) return;
        measured.Until = Realm.Moment + LongestSeconds;
        measured.From = Realm.Work.ReadBy(() =>
        {
            var outfitter = new Outfitter(Realm, player);
            outfitter.DescribeOwn(own);
            own["ROLE_FIGHT"] = PowerOf(player, outfitter);
        });
    }

    private int PowerOf(Player player, Outfitter outfitter) =>
        (int)Realm.Feature<LineUp>().Fighters(player).Sum(fighter => outfitter.MeasureOwn(fighter).Power) + outfitter.Strength.ExtraPower;

    private sealed class Measured
    {
        public double Until { get; set; }
        public Dictionary<Work.PartKey, string> From { get; set; } = [];
    }
}
