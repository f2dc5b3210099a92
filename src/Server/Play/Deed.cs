namespace Lantern.Server;

/// <summary>What a player can do that tasks, achievements and activities count. The feature in which it happens reports it.</summary>
public enum Deed
{
    Fight, Win, Defeat, Tap, PerfectTap, Command, Combo, Fever, UnbrokenWin, Ultimate, WeatherChange, DropPicked,
    StaminaSpent, GoldGained, GoldSpent, GemsGained, GiftChosen, ChestOpened, StarBoxOpened, IdleCollected, Discovery,
    CardDrawn, PartnerStarUp, SoulWeaponCast, Equipped, Strengthened, Forged, SpiritCarried,
    Purchase, TalentLearnt, MailOpened, FriendMade, FriendGift, GuildJoined, Donation, GuildFight,
    ArenaFight, ArenaWin, TrialFight, TrialScore, Expedition, Comment,
    QuestionAnswered, SeriesFinished, StoryRead, WordReadAloud, CompanionFed, Planted, Watered, Cooked,
}
