/*
 * Checks which analytics calls the game makes for each service, and that it makes none unless one
 * is chosen. The constructor hooks into the reporting before anything boots, and Enter selects a
 * service and takes a new player into the world. Tests then clear the collected calls, act on the
 * client or the server, and read either the raw calls or Events, which holds the parsed eventTrack
 * records. Indices into Events therefore count from the last clearing.
 */
using System.Text.Json.Nodes;
using static Lantern.Game.World.GameData;

namespace Lantern.Game.Tests;

public class AnalyticsTests : PlayThrough
{
    private readonly List<AnalyticsCall> _calls = [];

    public AnalyticsTests() => AnalyticsServices.Reported.Add(_calls.Add);

    private static DataEyeInfo Tracker => PersonalShowVo.Instance.m_DataEyeInfo;

    /// <summary>
    /// Parsed anew from _calls on each access, so it follows later calls and clearings. Calls of
    /// other methods are left out, which is why the test of balances reads _calls itself.
    /// </summary>
    private List<(string Name, JsonObject Record)> Events =>
    [
        .. _calls.Where(call => call.Method == "eventTrack")
            .Select(call => ($"{call.Arguments[0]}", JsonNode.Parse($"{call.Arguments[1]}")!.AsObject())),
    ];

    [Fact]
    public void TheShippedGameReportsNothing()
    {
        NewRoleInTheWorld();
        OnServer(player => player.Bag.Add(9999, 5));
        Tracker.startLevel();
        Tracker.ChargeID("order", "pack", 1, "CNY", "none");
        Assert.Empty(_calls);
    }

    [Fact]
    public void TheTrackerFollowsANewPlayerIntoTheFirstBattles()
    {
        Enter(SDKType.ThinkingData);
        // Except also drops repeats, so this shows the order in which the names first appear, not
        // how often they were sent. The check after the battles keeps repeats.
        Assert.Equal(["loading_status", "register", "choose_race", "role_create", "login"],
            Events.Select(sent => sent.Name).Except(["setAccountId", "user_set"]));
        var created = Events.Find(sent => sent.Name == "role_create").Record;
        Assert.Equal(("Drummer", "10002"), ($"{created["role_name"]}", $"{created["race_id"]}"));

        _calls.Clear();
        LevelSelectModelVo.Instance.setCurLevelId(1001);
        // Quitting before a level has started sends nothing; the same call after startLevel gives
        // battle_fail.
        Tracker.Quit();
        Tracker.startLevel();
        Tracker.Quit();
        Tracker.FinishLevel();
        // Going from 5 to 5 sends no level_up, and going from 3 to 5 sends two.
        SDKDataManager.role_level(5, 5);
        SDKDataManager.role_level(3, 5);
        Assert.Equal(["battle_start", "battle_fail", "battle_win", "user_set", "level_up", "level_up", "user_set"],
            Events.Select(sent => sent.Name));
        // The positions are checked because they pin the order in which the fields are written.
        var keys = Events[2].Record.Select(field => field.Key).ToList();
        Assert.Equal(("account", "stage_type", "equip_weaSold"), (keys[0], keys[13], keys[^1]));
        Assert.Equal("1001", $"{Events[3].Record["current_stgae_id"]}");
    }

    [Theory]
    [InlineData(SDKType.Umeng, "gain", "lost")]
    [InlineData(SDKType.DataEye, "coinGain", "coinLost")]
    public void ChangesOfABalanceAreReportedWithTheirReason(SDKType kind, string gain, string loss)
    {
        Enter(kind);
        _calls.Clear();
        Tracker.SetReason(DataEyeReasonType.关卡结算);
        OnServer(player => player.Bag.Add(9999, 1));
        OnServer(player => player.Bag.TryTake(9999, 5));
        Settle();
        // The new player holds 500 coins, so gaining 1 leaves 501 and losing 5 leaves 496. The
        // reason was set once and is reported with both changes.
        Assert.Equal([$"{gain} 关卡结算 金币 1 501", $"{loss} 关卡结算 金币 5 496"],
            _calls.Select(call => $"{call.Method} {string.Join(' ', call.Arguments)}"));
    }

    [Fact]
    public void GrowthEventsNameTheirCosts()
    {
        Enter(SDKType.ThinkingData);
        var partner = BagVo.Instance.GetGoodsVOList(GoodsType.Partner).OfType<PartnerInfo>().First();
        _calls.Clear();
        // Without a saved partner a rebirth sends nothing. The same call further down does send an
        // event, because saveRebirthPartner has run before it.
        SDKDataManager.partnerRebirth();
        SDKDataManager.seven_day_activity([2, 3]);
        Assert.Empty(_calls);

        // The cost in 9999 is passed first but does not fill the currency fields: these take 30001
        // with 7, and 30003 supplies the 9 of the second item.
        SDKDataManager.partner_levelbreak(partner, [new(9999, 5), new(30001, 7), new(30003, 9)]);
        SDKDataManager.get_hang_reward(12, is_boost: true);
        ThinkingDataManager.saveRebirthPartner(partner);
        SDKDataManager.partnerRebirth();
        SDKDataManager.first_choosePartner(partner);
        string Field(int sent, string key) => $"{Events[sent].Record[key]}";
        Assert.Equal(("30001", "7", "9"), (Field(0, "cost_currency_id"), Field(0, "cost_currency_num"), Field(0, "cost_item_02_num")));
        Assert.Equal(("7200", "Drummer"), (Field(1, "idle_time"), Field(2, "role_name")));
        Assert.Equal($"{partner.goodsID}", Field(3, "choose_partner_id"));
    }

    [Fact]
    public void TheStonesThatGrowthTakesAreReported()
    {
        Enter(SDKType.ThinkingData);
        var partner = BagVo.Instance.GetGoodsVOList(GoodsType.Partner).OfType<PartnerInfo>().First();
        // Takes the first of the partner's steps 0 to 19 that is a break, so the costs come from
        // the game's own tables.
        var breaks = Enumerable.Range(0, 20).Select(partner.LevelRow).First(step => step!.isBreakConfig)!;
        SDKDataManager.partner_levelbreak(partner, breaks.CostConfigs);
        Assert.Equal("400002", $"{Events[^1].Record["cost_currency_id"]}");

        WeaponSoulVo.Instance.SystemStar = 2;
        SDKDataManager.weaSold_starup();
        Assert.Equal("6", $"{Events[^1].Record["cost_item01_num"]}");
    }

    [Fact]
    public void TheFurthestLevelIsKnownAfterALogin()
    {
        GrownRoleInTheWorld(5, wonThrough: 1004);
        Assert.Equal(1004, LevelSelectModelVo.Instance.lastMaxLevel);
    }

    [Fact]
    public void ClaimingOneOfTheSevenDaysIsReported()
    {
        Enter(SDKType.ThinkingData);
        DispatchMethod.dispatchEvent(EconomyEvents.CS_Type_Reward, new List<int> { 1, 1 });
        Assert.Equal("1", $"{Assert.Single(Events, sent => sent.Name == "7day_activity").Record["get_days"]}");
    }

    // The server sends no notice of the levels that a sweep or a won fight brings.
    [Fact]
    public void LevelsThatAreToldAfterASweepAreReported()
    {
        Enter(SDKType.ThinkingData);
        OnServer(player => player.Grow(3));
        Settle();
        // The level before the sweep is set by hand and the server has grown the player to 3. Two
        // events follow, carrying the levels left behind, 1 and 2.
        LevelSelectModelVo.Instance.levelBeforeSweep = 1;
        DispatchMethod.dispatchEvent(CampaignEvents.LEVEL_SWEEP_LV_UP_VIEW_ADD);
        Until(() => Visible("m_page"));
        Play(0.1f);
        Assert.Equal(["1", "2"], Events.Where(sent => sent.Name == "level_up").Select(sent => $"{sent.Record["level"]}"));
    }

    private void Enter(SDKType kind)
    {
        // The service is chosen before booting, so that events sent while loading and creating the
        // role are caught as well.
        gameSDK = kind;
        Boot(app => app.isDateEye = true);
        PressStart();
        CreateRole("Drummer", race: 2);
        UntilInTheWorld();
        Settle();
    }
}
