namespace Lantern.Game.Ui;

/// <summary>The kinds of badge. AlwaysShow and None are states of a widget and have no check.</summary>
public enum RedPointType
{
    AlwaysShow = -1, None = 0, SoulMasterEntry_Invalid = 1, SoulMasterStarUpEntry = 2, SoulMasterLinkPartnerEntry = 3,
    SoulMasterAttrPointEntry = 4, CharacterEntry = 5, WeaponSoulEntry = 6, WeaponSoulItemEntry = 7,
    WeaponSoulCastOrAttachEntry = 8, Invalid_1 = 9, WeaponSoulStarUpEntry = 10, PartnerListEntry = 11, PartnerItemEntry = 12,
    PartnerLevelUpEntry = 13, PartnerStarUpEntry = 14, PickCardEntry = 15, PartnerCollectEntry = 16,
    PartnerCollectItemEntry = 17, EquipPolishEntry = 18, CharacterEquipItemEntry = 19, EquipInstallItemEntry = 20,
    EquipStrengthenEntry = 21, EquipForgeEntry = 22, EquipRebuildEntry = 23, MailEntry = 24, OpenFunctionEntry = 25,
    OpenFunctionItemEntry = 26, BagEntry = 27, BagDebrisTabEntry = 28, BagItemEntry = 29, SevenDayLoginEntry = 30,
    MiniMapEntry = 31, BuildConfigEntry = 32, BuildConfigiItemEntry = 33, AdventureEntry = 34, AdventureGetRewardEntry = 35,
    AdventureQuickRewardEntry = 36, AchievementEntry = 37, AchievementHonorEntry = 38, AchievementSubProgressEntry = 39,
    AchievementListItemEntry = 40, MainViewEntry = 41, MainViewFoldoutEntry = 42, TrialIntegral = 43, TrialSweepTimes = 44,
    TrialMainBtn = 45, StarBoxEntry = 46, MirrorEntry = 47, SoldiersEntry = 48,
    TaskEntry = 60, SignInEntry = 61, FoldedRewardsEntry = 62, BagGiftTabEntry = 63,
    HomeEntry = 76, FriendEntry = 77, ChatEntry = 78, GuildEntry = 79,
    // Single reasons why a door's badge is lit; the kinds below 300 stand for whole features.
    HomeSickEntry = 300, HomeDirtyEntry = 301, HomeHungryEntry = 302, HomeParcelEntry = 303, HomeVisitorEntry = 304,
    HomeWaterEntry = 305, MirrorLampEntry = 306, MirrorStoneEntry = 307,
    SoldierStarEntry = 308, RecruitingEntry = 309,
}
