/*
 * Builds a record for a moment of the game, turns it into JSON and hands it to the tracking
 * interface by method name. Most records start in getUserBase, which reads player, account and
 * channel, and then gain details of stage, line-up or equipment; eventTrack is the common exit. A
 * battle's end is first offered to TrackTrial and becomes a campaign event only if that declines.
 * The one piece of state kept here is bdchangestatus, which waits for the next battle's report.
 */
using static Lantern.Game.Sdk.ThinkingDataJson;

namespace Lantern.Game.Sdk;

/// <summary>The fourth kind of analytics: each moment of the game becomes a named event with a JSON record.</summary>
public static partial class ThinkingDataManager
{
    public const string SDK_JAVA_CLASS = "com.Morvane.Lowmere.Sorel.GameTracking";

    /// <summary>
    /// Added to the race picked at login, so raceId 2 is reported as "10002".
    /// </summary>
    private const int FirstRaceId = 10000;

    /// <summary>
    /// Cast to BagType in userSet; the order here is also the order of the stacks in bag_info.
    /// </summary>
    private static readonly int[] ReportedBags = [1, 2, 3, 4, 8, 9, 10];

    /// <summary>The six states of the server's last change message; they go out with the next battle.</summary>
    [Lasts(One.Login)] public static List<int>? bdchangestatus;

    private static RoleManager Player => RoleManager.Instance;
    private static LevelSelectModelVo Campaign => LevelSelectModelVo.Instance;
    /// <summary>
    /// Zero when no fight is current.
    /// </summary>
    private static float BattleTime => FightManager.Current?.elapsedTime ?? 0;

    /// <summary>
    /// Computed anew at each access, so the parts describe the campaign's level at the moment of
    /// reading.
    /// </summary>
    private static (string Type, string Chapter, string Id) CurrentStage =>
        ($"{Campaign.curLevelType}", $"{Campaign.getCurChapterId()}", $"{Campaign.getCurrentLevelId()}");

    public static void init(string appId, string te_server_url) => CallSDKJavaAPI("eventTrackInit", appId, te_server_url);
    public static void eventTrack(string name, object record) => CallSDKJavaAPI("eventTrack", name, objToJson(record));

    public static void CallSDKJavaAPI(string apiName, params object[] args) =>
        AnalyticsServices.Call(GameData.SDKType.ThinkingData, apiName, args);

    public static void setAccountId(UserBaseParmas user)
    {
        // An empty account sends nothing here, yet SendWithAccount still sends the event that
        // follows.
        if (user.account != "") eventTrack("setAccountId", user);
    }

    /// <summary>A new record with the base properties filled in.</summary>
    public static T getUserBase<T>() where T : UserBaseParmas, new() => new()
    {
        // Read once, at the call: a record that is reused, as in role_level, keeps these values
        // until the caller overwrites them.
        account = PersonalShowVo.Instance.UserID,
        register_type = $"{AppConfig.Instance.SDK_TYPE}",
        level = Player.GetLevel(),
        role_id = $"{Player.getEntityID()}",
        role_name = Player.GetName(),
        race_id = Player.GetModelId(),
        soul_level = Player.GetLevel(),
        soul_rank = SoulMasterVo.Instance.rank,
        tmp_currency_diamond = Player.GetMoney(),
        tmp_currency_gold = Player.GetGold(),
        server_id = $"{LoginPanel.loginServerInfo.serverId}",
        channel_id = AppConfig.Instance.channeId,
        sub_channel_id = AppConfig.Instance.subChannelId,
    };

    public static void loading_status() => eventTrack("loading_status", WithRace(0));
    public static void register() => SendWithAccount("register", WithRace(0));
    public static void choose_race() => eventTrack("choose_race", WithRace(FirstRaceId + LoginAccount.raceId));
    public static void role_login() => SendWithAccount("login", getUserBase<UserBaseParmas>());
    public static void letter_of_direv() => eventTrack("letter_of_direv", getUserBase<UserBaseParmas>());

    public static void role_create(string characterName)
    {
        var record = WithRace(FirstRaceId + LoginAccount.raceId);
        // Replaces the name that getUserBase took from the role manager.
        record.role_name = characterName;
        eventTrack("role_create", record);
    }

    /// <summary>One event for each level gained.</summary>
    public static void role_level(int oldLevel, int newLevel)
    {
        // No gain means no event at all, not even the user_set at the end.
        if (oldLevel >= newLevel) return;
        var record = getUserBase<TrackLevelUp>();
        (record.current_stage_id, record.max_stage_id) = (CurrentStage.Id, $"{Campaign.lastMaxLevel}");
        // From 5 to 7 this sends two events: level 5 with after_level 6, then level 6 with
        // after_level 7. One record serves them all, which relies on eventTrack serialising it
        // before the next pass changes it.
        for (var level = oldLevel; level < newLevel; level++)
        {
            (record.level, record.soul_level, record.after_level) = (level, level, level + 1);
            eventTrack("level_up", record);
        }
        // Sent once, after the loop, with the role manager's level rather than newLevel, so the
        // manager must already be up to date.
        eventTrack("user_set", new UserSetLevel(Player.GetLevel()));
    }

    public static void tutorial_complete(int curSystemGuideId, int curSubIndex)
    {
        var record = getUserBase<TrackTutorial>();
        (record.tutorial_part_id, record.tutorial_step_id) = (curSystemGuideId, curSubIndex);
        eventTrack("tutorial_complete", record);
    }

    public static void battle_start()
    {
        // A trial fight has no start event, and its pending change states stay in the field for
        // TrackTrial to report.
        if (TrialManager.Instance.InBattle != null) return;
        // Further down, one tuple assignment moves bdchangestatus into the record and clears the
        // field. The right side is evaluated first, so the record gets the old list, or an empty
        // one for null.
        var record = getUserBase<TrackBattleStart>();
        (record.stage_type, record.chapter_id, record.stage_id) = CurrentStage;
        (record.skill_slot_info, record.link_partner) = (getSkillSlot(), getLinkPartner());
        (record.bdchangestatus, bdchangestatus) = (bdchangestatus ?? [], null);
        (record.role_property, record.equip_weaSold) = (getRoleProperty(), getEquipWeaSold());
        eventTrack("battle_start", record);
    }

    public static void battle_win()
    {
        // Has to come first: the saves below would otherwise record the campaign's current level
        // as won after a trial fight.
        if (TrackTrial(isWon: true)) return;
        // Both saves precede the closing user_set, which reads these two levels back from the
        // model.
        Campaign.saveLastCurLevel(Campaign.getCurrentLevelId());
        Campaign.saveLastMaxLevel(Campaign.getCurrentLevelId());
        var record = getUserBase<TrackBattleWin>();
        (record.stage_type, record.chapter_id, record.stage_id) = CurrentStage;
        (record.battle_time, record.link_partner) = (BattleTime, getLinkPartner());
        (record.role_property, record.equip_weaSold) = (getRoleProperty(), getEquipWeaSold());
        eventTrack("battle_win", record);
        eventTrack("user_set", new UserSetStage($"{Campaign.lastMaxLevel}", $"{Campaign.lastCurLevel}"));
    }

    public static void battle_fail()
    {
        // A defeat saves no progress, in a trial or in the campaign.
        if (TrackTrial(isWon: false)) return;
        var record = getUserBase<TrackBattleFail>();
        (record.stage_type, record.chapter_id, record.stage_id) = CurrentStage;
        (record.battle_time, record.fail_reason) = (BattleTime, getFailTip());
        (record.skill_slot_info, record.link_partner) = (getSkillSlot(), getLinkPartner());
        (record.role_property, record.equip_weaSold) = (getRoleProperty(), getEquipWeaSold());
        eventTrack("battle_fail", record);
    }

    /// <summary>
    /// The order decides: without a row for the current level the reason is "unknown", even after a
    /// timeout; then comes "timed out", and whatever remains counts as "defeated by the boss".
    /// </summary>
    public static string getFailTip() =>
        Campaign.GetCurrentLevelDBNode() == null ? "未知" : CombatStatisticsVo.Instance.IsTimeOut ? "超时" : "被BOSS击败";

    public static void userSet()
    {
        var user = getUserBase<UserBaseParmas>();
        if (user.account == "") return;
        // A lazy query: the bags are read only when bag_info is filled below.
        var goods = ReportedBags.SelectMany(bag => BagVo.Instance.GetSortIndexGoodsVOList((BagType)bag));
        // The base record serves only as a source here, since some fields go out under other
        // names, such as server_id as zone_id.
        eventTrack("user_set", new UserSet
        {
            account = user.account,
            role_id = user.role_id,
            role_name = user.role_name,
            channel_id = user.channel_id,
            sub_channel_id = user.sub_channel_id,
            chapter_id = CurrentStage.Chapter,
            soul_rank = user.soul_rank,
            soul_level = user.soul_level,
            zone_id = user.server_id,
            tmp_diamond = user.tmp_currency_diamond,
            tmp_gold = user.tmp_currency_gold,
            link_partner = getLinkPartner(),
            role_property = getRoleProperty(),
            skill_slot_info = getSkillSlot(),
            equip_slot_info = WornEquipment(),
            bag_info = [.. goods.Select(stack => new BagInfo(stack.goodsNum, $"{stack.goodsID}"))],
        });
    }

    /// <summary>The filled slots of the line-up: "0" and the number for a main slot, "1" for a passive one.</summary>
    public static List<BattleSkillSlotInfo> getSkillSlot() =>
        [.. SoulMasterVo.Instance.mainSkills.Concat(SoulMasterVo.Instance.passiveSkills).Select(Describe).OfType<BattleSkillSlotInfo>()];

    /// <summary>
    /// OfType drops links whose UUID finds no partner in the bag, so the list can be shorter than
    /// the linked partners.
    /// </summary>
    public static List<LinkPartner> getLinkPartner() =>
    [
        .. SoulMasterVo.Instance.linkedPartnerInfos.Select(link => BagVo.Instance.GetGoodsVO(link.UUID)).OfType<PartnerInfo>()
            .Select(partner => new LinkPartner($"{partner.goodsID}", partner.star, partner.level)),
    ];

    /// <summary>
    /// Null means an empty slot, which getSkillSlot filters out.
    /// </summary>
    private static BattleSkillSlotInfo? Describe(SoulMasterSkillInfo slot)
    {
        var weapon = EquipBagVo.Instance.GetSlotInfo(EquipBagVo.WeaponSlot)?.equipInfo?.Row;
        // A main Role slot is described by the worn weapon and stays in the list without one, with
        // an empty source and level 0. A main WeaponSoul slot needs a soul. The rest, including
        // passive slots of those two types, go by UUID and drop out when it is empty.
        return slot.sourceType switch
        {
            SoulMasterSkillSourceType.Role when slot.isMainSkill => From(weapon?.id, weapon?.level ?? 0),
            SoulMasterSkillSourceType.WeaponSoul when slot.isMainSkill =>
                slot.GetWeaponSoul() is { } soul ? From(soul.soulID, WeaponSoulVo.Instance.SystemStar) : null,
            _ => slot.UUID == "" ? null : From(BagVo.Instance.GetGoodsVO(slot.UUID)?.goodsID, SoulMasterVo.LevelOf(slot.UUID)),
        };

        // The first digit gives the kind: slotID 3 becomes "03" as a main slot and "13" as a
        // passive one. A null source becomes an empty text.
        BattleSkillSlotInfo From(int? source, int level) =>
            new($"{(slot.isMainSkill ? 0 : 1)}{slot.slotID}", $"{slot.GetSkillId()}", $"{(int)slot.sourceType}", $"{source}", level);
    }

    private static UserBaseParmas WithRace(int raceId)
    {
        var record = getUserBase<UserBaseParmas>();
        record.race_id = $"{raceId}";
        return record;
    }

    /// <summary>
    /// Announces the account before the event itself, using the same record for both.
    /// </summary>
    private static void SendWithAccount(string name, UserBaseParmas user)
    {
        setAccountId(user);
        eventTrack(name, user);
    }
}
