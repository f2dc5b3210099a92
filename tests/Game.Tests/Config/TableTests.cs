using System.Globalization;
using System.Reflection;
using Lantern.Lua;

namespace Lantern.Game.Tests;

/// <summary>Reads every row of every design table as the game does.</summary>
public partial class TableTests : GameTest
{
    private readonly DesignTables _tables = new(Path.Combine(Content.Locate(), "scripts"));
    private readonly List<string> _faults = [];
    private readonly HashSet<string> _read = [];

    private static ConfigManager Config => ConfigManager.Instance;

    public override void Dispose()
    {
        _tables.Dispose();
        base.Dispose();
    }

    [Fact]
    public void EveryRowReachesTheGameAsItIsWritten()
    {
        ReadBattle();
        ReadItems();
        ReadGrowth();
        ReadFeatures();
        ReadTexts();
        ReadStories();
        ReadMarked();
        var served = Content.Text("scripts/main.lua")!;
        _faults.AddRange(Content.In("scripts/tables").Except(_read).Where(table => served.Contains($"\"{table}\""))
            .Select(table => $"tables/{table}.lua is served to the client, but read by no line of this test"));
        AssertNoFaults();
    }

    // Classes that name their table need no line of their own.
    private void ReadMarked()
    {
        var read = typeof(TableTests).GetMethod(nameof(ReadOne), BindingFlags.NonPublic | BindingFlags.Instance)!;
        foreach (var kind in typeof(Tables).Assembly.GetTypes().Where(type => type.IsDefined(typeof(TableAttribute))))
            read.MakeGenericMethod(kind).Invoke(this, null);
    }

    private void ReadOne<T>() where T : class, new() => Read(typeof(T).GetCustomAttribute<TableAttribute>()!.Name, Tables.Row<T>);

    private void ReadBattle()
    {
        Read("chapters", Config.GetChapterDBNode);
        Read("levels", Config.getLevelByDBNode);
        Read("trial_chapters", Config.GetTrialChapterDBNode);
        Read("trial_levels", Config.GetTrialLevelByDBNode);
        Read("lineups", Config.GetSpecificLineupsDBNode);
        Read("feats", Config.getGetViceoryDBNode);
        Read("feat_tiers", Config.getAllVictoryRewardDB().GetValueOrDefault);
        Read("comment_topics", Config.getEvaluateDBNoteById);
        Read("foes", Served<FoeDBNode>("getFoeDBNode"));
        Read("foe_attributes", Served<FoeAttribueDBNode>("getFoeAttributeDBNode"));
        Read("foe_levels", Served<FoeLevelAttributeDB>("getFoeLevleAttributeDBNode"));
        Read("skill_views", Served<SkillViewDBNode>("getSkillViewDBNode"));
        Read("foe_skills", Config.GetFoeLevelupDBNode);
        Read("gears", Served<GearDBNode>("getGearDBNode"));
        Read("gear_attributes", Served<GearAttributeNode>("getGearAttributeDBNode"));
        Read("units", Config.GetMonsterDBNode);
        Read("units", In(Config.GetAllMonsterDBNode()));
        Read("unit_attributes", Config.GetRoleAttributesDBNode);
        Read("unit_skills", Config.GetPartnerLevelupDB);
        Read("skills", Served<SkillDBNode>("getActiveFightSkillInfo"));
        Read("buffs", Served<BuffDBNode>("getBufferDBNode"));
        Read("effects", Served<EffectDBNode>("getBuffEffectInfo", CommonTool.resetByFight));
        Assert.All(_tables.Rows("units"), unit => Assert.Equal(unit.Ints("server_skills"), MonsterDB.Read(unit.Id)!.skills));
    }

    private void ReadItems()
    {
        Read("items", Config.GetItemDBNodeByID);
        Read("items", In(Config.GetAllItemDBNode()));
        Read("item_effects", Config.GetItemEffectDBNode);
        Read("item_sources", Config.GetGetWayDBNode);
        Read("item_sources", In(Config.GetAllGetWayDBNode()));
        Read("bags", Config.GetBagDBNodeByID);
        Read("qualities", Config.GetDescQualityDBNode);
        Read("drops", Served<DropDBNode>("getDropDBNode", CommonTool.resetByFight));
        Read("drops", In(Config.GetAllItemDropDBNode()));
        Read("drop_checks", Config.getDropCheckById);
        Read("equipment", Config.GetEquipDBNode);
        Read("equipment", id => Config.getSuitEquipInfo(id)!.Find(piece => piece.id == id));
        Read("equipment_strength", Config.GetEquipStrengthDBNode);
        Read("lamp_stones", Config.GetEquipDBNode);
        Read("lamp_levels", Config.GetEquipStrengthDBNode);
        Read("equipment_strength_costs", Config.GetEquipStrengthConfigDBNode);
        Read("equipment_forging", Config.GetEquipForgingAttributeDBNode);
        Read("equipment_forging_costs", Config.GetEquipForgingDBNode);
        Read("equipment_tags", Config.GetEquipPlusDBNode);
        Read("equipment_rebuild_costs", id => Config.GetEquipRandDBNode(id / 10, id % 10));
        Read("preset_costs", Config.GetAddBuildConfigCostDBNode);
        Read("soul_weapons", Config.GetWeaponSoulBaseDBNode);
        Read("soul_weapon_stars", Config.GetWeaponSoulStarDBNode);
        Read("soul_weapon_stamps", Config.GetWeaponSoulStampDBNode);
        Read("soul_weapon_costs", Config.GetWeaponSoulUpStarCostDBNode);
        Read("spirits", Config.GetSpiritNodeByID);
        Read("spirits", In(Config.GetSpiritInfoDENodeAll()));
        Read("artifacts", Config.GetArtifactDBNodeById);
    }

    private void ReadGrowth()
    {
        Read("races", Config.GetCharacterRaceDBNode);
        Read("attribute_kinds", Config.GetRoleAttrDBNode);
        Read("player_levels", Config.GetPlayerDBNode);
        Read("player_ranks", Config.GetSoulMasterRankDBNode);
        Read("player_slots", Config.GetSoulMasterLevelDBNode);
        Read("player_points", Config.GetSoulMasterAttrDBNode);
        Read("partner_levels", Config.GetPartnerLevelUpDBNode);
        Read("partner_stars", Config.GetUpStarPartnerDBNode);
        Read("draw_pools", Config.GetPickCardDBNode);
        Read("soldier_stars", Config.GetRoleStarDBNode);
        Read("soldier_compounds", Config.GetSoldierComposeDBNode);
        Read("fates", Config.GetFateDBNode);
        Read("fate_levels", Config.GetFateAttributeDB);
        Read("talents", Served<TalentDBNode>("getTalentDBNode", CommonTool.resetByFight));
        Read("spells", Served<SkillTreeNode>("getSkillTreeNode", CommonTool.resetByFight));
        Assert.All(Config.GetAllPartnerAttrDBNode()!, kind => Assert.NotNull(new RoleAttributesDBNode().GetValue(kind.fieldName)));
    }

    private void ReadFeatures()
    {
        Read("servers", In(Config.GetAllServiceAreaDBNode()));
        Read("configure", id => Config.GetConfigureNodeByName(_tables.Row("configure", id)!.Text("name")), derived: false);
        Read("features", Config.GetOpenFuncitonByID);
        Read("tasks", Config.GetTaskDBNode);
        Read("tasks", Config.GetAllTaskDBNode().GetValueOrDefault);
        Read("activities", Config.GetActivityDBNode);
        Read("achievements", Config.GetAchievementMainDBNode);
        Read("achievement_stages", Config.GetAchievementSubDBNode);
        Read("achievement_honours", Config.GetAchievementHonorDBNode);
        Read("vip", Config.getVipDBNode);
        Read("recharge", Config.GetRechargeDBNode);
        Read("recharge", In(Config.GetAllRechargeDBNode()));
        Read("sign_in_days", Config.GetSignInDBNode);
        Read("sign_in_packages", Config.GetSignInRewardDBNode);
        _read.Add("guild_robots");                  // only the server reads this table
        _read.Add("robot_lines");
        _read.Add("notices");
        _read.Add("guild_war_rewards");
        Read("guild_levels", Config.GetGuildNode);
        Read("guild_posts", Config.GetGuildPowerNode);
        Read("guild_post_prices", Config.GetGuildPositionCostDBNode);
        Read("guild_donations", Config.GetGuildSacrificeNodeDB);
        Read("leaderboards", In(Config.GetAllRankingDBNode()));
        Read("arena_tiers", Config.GetPvpRankDBNode);
        Read("arena_tiers", In(Config.GetAllPvpRankDBNode()));
        Read("arena_missions", Served<PvpMissionDBNode>("getPvPMissionDBNode", CommonTool.resetByFight));
        Read("expedition_rewards", Config.GetExpeditionRewardDBNode);
        Read("expedition_rewards", Config.GetAllExpeditionRewardDBNode().GetValueOrDefault);
        Read("defence_strategies", In(Config.GetExpeditionPlaeyrDENode()));
        Read("idle_areas", Config.GetAdventureRewardAreaDBNode);
        Read("idle_chapters", Config.GetAdventureRewardChapterDBNode);
        Read("discovery_maps", Config.getHangUpMapById);
        Read("discovery_items", Config.getExploretItemById);
        Read("discovery_luck", Config.getAllExtraBuffDBItemById);
        Read("discovery_events", Config.getEventScriptDBNodeByItem);
        Read("discovery_events", Config.getAllEventScriptDBNode().GetValueOrDefault);
        Assert.Equal(_tables.Rows("vip").Count, Config.GetVipLength());
    }

    private void ReadTexts()
    {
        Read("language", Config.GetLanguageDBNodeByID);
        Read("language_english", Config.GetEnglishLanguageDBNodeByID);
        Read("language_tips", Config.GetTipsCodeDBNode);
        Read("loading_tips", Config.GetLoadingTips);
        Read("mails", Config.getMailDBNodeById);
        Read("bubbles", Config.GetBubbleDBNode);
        Read("picture_book", Config.getAllDiaryDBNode().GetValueOrDefault);
        Read("sound_events", Config.GetAllSoundEventDBNode().GetValueOrDefault);
        Read("study_stories", Served<SearchResultPlotNode>("getSearchResultPlotNode", CommonTool.resetByFight));
        Read<object>("questions",
            id => Config.getAllQuestionDBNode()[id] is { levelid: not "" } quiz ? quiz : Config.getAllQuestionNode()[id]);
    }

    private void ReadStories()
    {
        Read("dialogues", Config.GetAllDialogueDBNode().GetValueOrDefault);
        Read("level_stories", In(Config.GetAllStoryDBNode()));
        Read("battle_stories", Config.getAllBattleStoryDBNode().GetValueOrDefault);
        Read("story_voices", Config.GetSoundDBNode);
        Read("guide_lines", Config.GetAllSystemGuideDBNode().GetValueOrDefault);
        Read("guide_steps", Config.GetAllGuideDBNode().GetValueOrDefault);
        Read("feature_guides", Config.GetAllFunctionOpenDBNode().GetValueOrDefault);
        Read("guide_videos", Config.getGuideVideoDBNode);
        Read("guide_videos", In(Config.getAllGuideVideoDBNode()));
        Read("companion_chat", Config.GetSmartDialogueDBNodeByID);
        Read("filter_words", In(Config.GetAllFilterWordsDBNode()));

        var farewell = Config.GetAllDialogueDBNode()[10082];
        Assert.Equal(["老箱爷", "-1", "弓兵"], farewell.nameList);
        Assert.Equal(("空着，原来是留了地方。", "Empty just means there's room."), (farewell.dialogueList[0], farewell.ENGList[0]));
    }

    /// <summary>The getter of a table that another store than the configuration keeps.</summary>
    private static Func<int, T?> Served<T>(string function, RowParser? parser = null) where T : class, new() =>
        id => ScriptRows.Read<T>(id, [], function, parser ?? CommonTool.SetPropertiesByConfig);

    private static Func<int, T?> In<T>(IEnumerable<T>? rows) where T : class =>
        rows!.ToDictionary(row => (int)RowColumns.Get(row, "id")!).GetValueOrDefault;

    private static Func<int, T?> In<T>(Dictionary<int, List<T>> groups) where T : class => In(groups.Values.SelectMany(rows => rows));

    /// <param name="derived">Whether to read the row's derived properties, too.</param>
    private void Read<T>(string table, Func<int, T?> getter, bool derived = true) where T : class
    {
        _read.Add(table);
        foreach (var written in _tables.Rows(table))
        {
            try
            {
                var row = getter(written.Id) ?? throw new InvalidDataException("the getter gives no row");
                CompareColumns(written, row);
                if (derived) Derive(row);
            }
            catch (Exception error)
            {
                Fault(table, written, error.GetBaseException().Message);
            }
        }
    }

    private static void CompareColumns(TableRow written, object row)
    {
        foreach (var name in written.Values.Keys.Where(name => name != "id" && !name.StartsWith("server_")))
        {
            var column = RowColumns.Named(row, name).SingleOrDefault() ?? throw new InvalidDataException($"there is no column {name}");
            if (!column.CanRead) continue;
            var read = column.GetValue(row);
            var same = read is float number
                ? number == (float)written.Number(name)
                : Convert.ToString(read, CultureInfo.InvariantCulture)!.Replace("\n", "\\n") == written.Text(name).Replace("\n", "\\n");
            if (!same) throw new InvalidDataException($"{name} is written {written.Text(name)} but read {read}");
        }
    }

    private static void Derive(object row)
    {
        foreach (var method in row.GetType().GetMethods(BindingFlags.Public | BindingFlags.Instance))
        {
            if (method.GetParameters().Length == 0 && method.Name != "Resolve") method.Invoke(row, null);
        }
    }

    private void Fault(string table, TableRow row, string what) => _faults.Add($"tables/{table}.lua, id {row.Id}: {what}");

    private void AssertNoFaults()
    {
        _faults.AddRange(Errors);
        Assert.True(_faults.Count == 0, $"{_faults.Count} faults:\n{string.Join('\n', _faults.Take(30))}");
    }
}
