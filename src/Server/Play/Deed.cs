namespace Lantern.Server;

/// <summary>The deeds that tasks, achievements and activities count. Each is reported by the feature in which it happens.</summary>
/// <remarks>Saves and tables call them by these names.</remarks>
public enum Deed
{
    Fight, Win, Defeat, Tap, PerfectTap, Command, Combo, Fever, UnbrokenWin, Ultimate, WeatherChange, DropPicked,
    StaminaSpent, GoldGained, GoldSpent, GemsGained, GiftChosen, ChestOpened, StarBoxOpened, IdleCollected, Discovery,
    CardDrawn, PartnerStarUp, SoulWeaponCast, Equipped, Strengthened, Forged, SpiritCarried,
    Purchase, TalentLearnt, MailOpened, FriendMade, FriendGift, GuildJoined, Donation, GuildFight,
    ArenaFight, ArenaWin, TrialFight, TrialScore, Expedition, Comment,
    QuestionAnswered, SeriesFinished, StoryRead, WordReadAloud, CompanionFed, Planted, Watered, Cooked,
}
