namespace Lantern.Server;

/// <summary>What grows by itself or by playing: stamina, experience and level.</summary>
public sealed class Growth(Realm realm) : Feature(realm)
{
    private int SecondsPerStamina => Tables.Constant("peachSeconds").Int("parameter");

    // More than 100, below which the guide on running out of gold starts.
    private const int FirstGold = 500;

    public override void OnNewRole(Player player)
    {
        var profile = player.Profile;
        (profile.Gold, profile.Stamina, profile.StaminaSince) = (FirstGold, StaminaCap(profile), Realm.Now);
    }

    public override void Describe(Player player, Unit own)
    {
        var profile = player.Profile;
        own["PLAYER_POWER"] = Stamina(player);
        own["PLAYER_EXP"] = profile.Experience;
        own["PLAYER_MAX_EXP"] = LevelRow(profile.Level)!.Int("exp");
        own["ROLE_LEVEL"] = profile.Level;
    }

    /// <summary>The stamina with all that has grown since it was last counted.</summary>
    public int Stamina(Player player)
    {
        var profile = player.Profile;
        var room = StaminaCap(profile) - profile.Stamina;
        var grown = (int)Math.Clamp((Realm.Now - profile.StaminaSince) / SecondsPerStamina, 0, Math.Max(room, 0));
        profile.Stamina += grown;
        profile.StaminaSince += grown * SecondsPerStamina;
        return profile.Stamina;
    }

    internal void ChangeStamina(Player player, int change)
    {
        // Nothing grows while it is full, so the next point begins now.
        if (Stamina(player) >= StaminaCap(player.Profile)) player.Profile.StaminaSince = Realm.Now;
        player.Profile.Stamina = int.CreateSaturating((long)player.Profile.Stamina + change);
    }

    /// <summary>Adds experience and hands out the reward of every level reached.</summary>
    internal void AddExperience(Player player, int amount)
    {
        var profile = player.Profile;
        var experience = (long)profile.Experience + amount;
        while (experience >= Needed() && LevelRow(profile.Level + 1) is { } next)
        {
            // Settles the stamina under the old cap.
            ChangeStamina(player, 0);
            experience -= Needed();
            Realm.Feature<SoulMaster>().NoteRise(player);
            profile.Level++;
            player.IsReviewDue = true;
            foreach (var reward in next.Groups("reward", ',', '|')) player.Bag.Add(reward[0], reward[1]);
        }
        profile.Experience = (int)Math.Min(experience, Needed());

        int Needed() => LevelRow(profile.Level)!.Int("exp");
    }

    /// <summary>The experience that a player still needs for a level; 0 once it is reached.</summary>
    internal int MissingFor(Player player, int level)
    {
        var profile = player.Profile;
        var levels = Enumerable.Range(profile.Level, Math.Max(level - profile.Level, 0));
        return Math.Max(levels.Sum(next => LevelRow(next)!.Int("exp")) - profile.Experience, 0);
    }

    private int StaminaCap(Profile profile) => LevelRow(profile.Level)!.Int("power");

    private TableRow? LevelRow(int level) => Tables.Row("player_levels", level);
}
