namespace Lantern.Game.Config;

/// <summary>The kind of a screen and its stacking rank: a larger value is drawn above a smaller one. Tables use the numbers.</summary>
public enum UIBaseType
{
    None = -1, Default = 0, ScreenModule = 1, BattleQueueView = 2, BattlePause = 3, BattleResult = 4, BattleResultView = 5,
    BagView = 6, EquipBagView = 7, PickCardView = 8, PartnerView = 9, CharacterPanel = 10, MainView = 11, BattleStatistical = 12,
    SoulMasterView = 13, BatlleLevelPop = 14, BattlePreview = 15, MiniMapPanel = 16, ChapterTip = 17, TrialPanel = 18,
    TrialDetailsPanel = 19, TrialRankPanel = 20, SweepPanel = 21, SweepRewardPanel = 22, SweepResultPanel = 23,
    SweepTimesPanel = 24, TrialEnemyLineupPopup = 25, TrialLineupPanel = 26, MailPanel = 27, MailReward = 28, SevenDayLogin = 29,
    BagFragmentationView = 30, BagGiftView = 31, BagUseView = 32, BagSource = 33, BagPartnerOptional = 34, BagBatchSelect = 35,
    BagSecondSureView = 36, PartnerSelectPanel = 37, WeaponsoulSelectPanel = 38, WeaponSoulDepository = 39, WeaponSoulShow = 40,
    WeaponSoulCasting = 41, WeaponSoulStarUp = 42, WeaponSoulSelectDetails = 43, WeaponSoulShowStory = 44, AchieveMainView = 45,
    SubAchievetPopup = 46, PickCardResultPanel = 47, PickCardOneResultPanel = 48, PickCardSelectHeroPanel = 49,
    PickCardSelectHeroDisplayPanel = 50, PickCardPreviewPanel = 51, PickCardResultDisplayPanel = 52,
    PartnerResonanceBindPanel = 53, PartnerInfoPanel = 54, PartnerLevelUpConfirmPanel = 55, PartnerLevelUpSuccessPanel = 56,
    PartnerCollectPanel = 57, PartnerStarUpPanel = 58, PartnerStarUpConfirmPanel = 59, PartnerStarUpSuccessPanel = 60,
    PartnerRecyclePanel = 61, PartnerDecomposePanel = 62, PartnerDecomposeConfirmPanel = 63, PartnerReturnPanel = 64,
    PartnerReturnConfirmPanel = 65, PartnerOneKeyStarUpPanel = 66, FirstGuide = 67, SoulSystem = 68,
    AdventureSpecialDropPanel = 69, AdventurePanel = 70, AdventureQuickPanel = 71, AdventureRewardPreviewPanel = 72,
    AdventureChapterNewRewardPanel = 73, AdventureRecordPanel = 74, BuildConfigPanel = 75, BuildConfigNamePanel = 76,
    EquipInstallPanel = 77, EquipInstallTipsPanel = 78, EquipPolishPanel = 79, EquipForgeFailPanel = 80,
    SoulMasterStarUpConfirmPanel = 81, SoulMasterStarUpSuccessPanel = 82, SoulMasterAttrEditPanel = 83,
    SoulMasterAttrTipsPanel = 84, SoulMasterLevelTipsPanel = 85, ActiveSystemPanel = 86, GameSettingsPanel = 87, Tips = 88,
    AchieveBoxTips = 89, BagReceive = 90, EquipTipsPanel = 91, ActiveSystemAnimation = 92, WeaponSoulSuccessControl = 93,
    WeaponSoulSuccessStarUp = 94, WeaponSoulSkillShow = 95, WeaponSoulExplanation = 96, WeaponSoulSealTips = 97,
    AchieveComplete = 98, TipsGoodS = 99, TipsBox = 100, Option = 101, DialogueView = 102, StoryView = 103, TipsChapter = 104,
    TipsLevelUp = 105, TipsBattleDetail = 106, PartnerFilterPanel = 107, PartnerCollectInfoPanel = 108, PartnerSkillPanel = 109,
    PartnerAttrPanel = 110, PartnerSkillInfoPanel = 111, PartnerStoryPanel = 112, SoulMasterSkillPanel = 113,
    TipsChapterFinished = 114, BagGoodsTips = 115, PickCardMaskPanel = 116, KeyInputGuideView = 117, NewGuideTopView = 118,
    TurnningView = 119, LoginServView = 120, LoginAnnouncementPanel = 121, CharacterCreatePanel = 122, LoginAccountView = 123,
    TurnningVideo = 124, LoadingView = 125, UITransitionEffect = 126, TipsTxet = 127, ConsoleDebugPanel = 128, MaxView = 129,

    /// <summary>A page over the city that needs no rank of its own.</summary>
    PageView = TrialEnemyLineupPopup,

    /// <summary>The arena's pages have no rank of their own; they are never open together with the trial's.</summary>
    ArenaView = TrialRankPanel,

    /// <summary>The guild's window and its pages lie below the boards and the mail that they lead to.</summary>
    GuildView = TrialPanel,

    /// <summary>The VIP screen may lie over tasks, shops, sign-in and talents.</summary>
    EconomyView = PageView, VipView = TrialLineupPanel,

    /// <summary>The study lies over the home; its questions, and the quiz before a level, over all pages.</summary>
    StudyView = TrialLineupPanel, QuestionView = PartnerOneKeyStarUpPanel,

    /// <summary>The discovery lies just above the city, and is never open with the battle's statistics.</summary>
    HangUpView = BattleStatistical,

    /// <summary>Lessons ask whether the chapter map or the home is open, so no other screen has their numbers.</summary>
    LevelSelectView = WeaponSoulDepository, HomeView = PickCardOneResultPanel,

    /// <summary>The comments lie over the page of their level.</summary>
    AppraiseView = BattlePreview,
}

/// <summary>Whether a screen swallows the touches that miss its widgets.</summary>
public enum UIOperateType { Default, NoBoxCollider }
