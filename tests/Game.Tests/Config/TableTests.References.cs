/*
 * Follows the names and numbers that rows hold to what they point at, and notes a fault where
 * nothing is there. Check walks the columns of a table and puts each different value to a test;
 * Refer builds on it for ids, which a pattern picks out of the text and which must be rows of a
 * target table. Other tests compare tables with each other: limits of feats, placeholders of two
 * languages, the numbers a fight needs. Faults are gathered first and AssertNoFaults fails at the
 * end, so a run shows more than the first one.
 */
using System.Text.RegularExpressions;
using Lantern.Lua;

namespace Lantern.Game.Tests;

// What rows name must exist: other rows, texts, pictures, templates.
public partial class TableTests
{
    // Where the ids stand in a column: every number, or the first of each pair.
    private const string Each = @"\d+", BeforeBar = @"\d+(?=\|)", BeforeComma = @"\d+(?=,)", Middle = @"(?<=,)\d+(?=,)";

    /// <summary>
    /// The pattern must fit the way a column is written. A wrong one would take levels or amounts
    /// for ids, or find no number at all, and a value without a match passes.
    /// </summary>
    [Fact]
    public void RowsNameOnlyRowsThatExist()
    {
        Refer("chapters", "levelId gate", "levels");
        Refer("chapters", "itemDrop", "items");
        Refer("levels", "chapterId", "chapters");
        Refer("levels", "masterLevel", "levels");
        Refer("levels", "triggerMonsterId", "foes");
        // Entries are id|level, so 7|2,9|4 checks foes 7 and 9 and leaves the levels 2 and 4
        // alone.
        Refer("levels", "MonstersId", "foes", BeforeBar);
        Refer("levels", "itemDrop lateDrop", "items", BeforeBar);
        // Rewards put the amount after a comma, so only a number directly before a comma is an id.
        Refer("levels", "server_reward server_firstReward server_lateReward", "items", BeforeComma);
        Refer("trial_chapters", "levelId", "trial_levels");
        Refer("trial_levels", "openCondition", "levels");
        Refer("foes", "BelongMonster", "foes");
        Refer("foes", "server_activeSkill", "skills");
        // Only the number that ends the text after a bar is a bubble; what stands before it is not
        // looked up.
        Refer("foes", "BubbleCondition", "bubbles", @"(?<=\|)\d+$");
        Refer("foe_skills", "skillIds", "skills", BeforeBar);
        Refer("units", "skillsUI feverSkills", "skills");
        Refer("units", "fate", "fates");
        Refer("units", "initQuality", "qualities");
        Refer("unit_attributes", "skills server_activeSkill server_bigSkill server_feverSkills", "skills");
        Refer("unit_skills", "skillIds", "skills", BeforeBar);
        // The question mark lets knacks be missing from the whole table, while skillIds must be in
        // at least one row.
        Refer("partner_levels", "skillIds knacks?", "skills");
        Refer("partner_stars", "knacks?", "skills");
        Refer("soldier_stars", "knacks?", "skills");
        Refer("skills", "AttackBuffList OurBuffList", "buffs", BeforeBar);
        Refer("buffs", "Effect", "effects");
        Refer("buffs", "MaxBuffId? EndBuffId? DispelBuffId?", "buffs");
        Refer("items", "quality", "qualities");
        Refer("items", "bagIndex", "bags");
        Refer("items", "effectID", "item_effects");
        Refer("items", "getWayId", "item_sources");
        // Takes the number between two commas: 1,8888,2 checks item 8888 only.
        Refer("items", "optionalItem", "items", Middle);
        Refer("item_effects", "giftList dropShow", "items", Middle);
        Refer("spirits", "skillId", "skills");
        Refer("spells", "skillID", "skills");
        Refer("spells", "previousIDStr", "spells");
        Refer("soul_weapon_stars", "NormalAt WeaSoSkill", "skills");
        Refer("soul_weapon_stars", "Stamp", "soul_weapon_stamps");
        Refer("artifacts", "promoteID", "artifacts");
        Refer("draw_pools", "partnerList", "units");
        Refer("features", "parameter", "levels", Middle);
        Refer("tasks", "q_pre_task q_next_task", "tasks");
        Refer("tasks", "q_task_jump", "doors");
        Refer("item_sources", "jump", "doors");
        Refer("doors", "feature lock", "features");
        Refer("talents", "nextLevId dependTalentList", "talents");
        Refer("achievements", "targetID", "achievement_stages");
        Refer("arena_missions", "dropID", "drops");
        // Only the number at the very start is the next event; later ones in the same text are not
        // looked up.
        Refer("discovery_events", "nextId", "discovery_events", @"^\d+");
        Refer("guide_lines", "guideList", "guide_steps");
        Refer("level_stories", "LevelId", "levels");
        Refer("level_stories", "DialogueId", "dialogues");
        Refer("battle_stories", "bubbleDBId", "bubbles");
        Refer("battle_stories", "soundDBId", "story_voices");
        Refer("companion_chat", "Next", "companion_chat");
        AssertNoFaults();
    }

    [Fact]
    public void TheLifeThatAStarAsksForCanBeKept()
    {
        const int keepLife = 3;
        // ResolveStar gives this star as a whole percent, such as 50 for 0.5. A level without it
        // yields null, which OfType drops.
        var asked = _tables.Rows("levels").Select(row => Config.getLevelByDBNode(row.Id)!.ResolveStar().GetValueOrDefault(keepLife))
            .OfType<string>().ToList();
        // Assert.All passes on an empty list, so without this line the test would say nothing if
        // no level asked for the star.
        Assert.NotEmpty(asked);
        Assert.All(asked, percent => Assert.InRange(int.Parse(percent), 10, 90));
    }

    [Fact]
    public void EveryKindOfStarHasALevel()
    {
        var asked = _tables.Rows("levels").SelectMany(row => Config.getLevelByDBNode(row.Id)!.ResolveStar().Keys)
            .Select(kind => (LevelStarConditionType)kind);
        // Except leaves the kinds that no level asks for, so a new value of the enum fails here
        // until a level uses it.
        Assert.Empty(Enum.GetValues<LevelStarConditionType>().Except(asked));
    }

    // Otherwise the hidden feat's stages could be reached, and its badge lit, before the list shows them.
    [Fact]
    public void AFeatThatHidesBehindAnotherGoesOnWhereThatEnds()
    {
        // The row named by pre must exist, as its columns are read below without a check for null.
        var sequels = _tables.Rows("achievements").Where(row => row.Int("pre") != 0)
            .Select(row => (Row: row, First: _tables.Row("achievements", row.Int("pre"))!)).ToList();
        Assert.NotEmpty(sequels);
        // Both feats must count the same thing, and the later one must start from a higher base.
        // Only then does progress run on from the first to the second.
        Assert.All(sequels, feat => Assert.True(feat.Row.Text("server_counts") == feat.First.Text("server_counts")
            && feat.Row.Int("server_base") > feat.First.Int("server_base") && feat.Row.Int("server_lands") == 0));
    }

    [Fact]
    public void NoFeatAsksForMoreThanThereIs()
    {
        // The highest value each counter can reach, worked out from the tables so that it grows
        // with them. For the trial score this is the sum, over all floors, of the third number of
        // each handicap in buffPool. The keys must be spelled as in server_counts.
        var most = new Dictionary<string, int>
        {
            ["Strengthened"] = _tables.Rows("equipment_strength_costs").Count, ["Forged"] = _tables.Rows("equipment_forging_costs").Count,
            ["TrialScore"] = _tables.Rows("trial_levels").Sum(floor => floor.Groups("buffPool", ',', '|').Sum(handicap => handicap[2])),
            ["Partners"] = _tables.Rows("units").Count(unit => unit.Text("server_kind") == "partner"),
            ["SoulWeaponCast"] = _tables.Rows("soul_weapons").Count, ["StoryRead"] = _tables.Rows("study_stories").Count,
            ["LevelsWon"] = _tables.Rows("levels").Count, ["Lands"] = _tables.Rows("discovery_maps").Count(land => land.Int("levelId") > 0),
        };
        // Feats whose counter has no entry above are passed over, so a new counter with an upper
        // end needs its own entry to be checked.
        foreach (var feat in _tables.Rows("achievements").Where(feat => most.ContainsKey(feat.Text("server_counts"))))
        {
            // Looks at the last stage alone, which covers the others as long as a feat's stages
            // rise. A feat without stages would throw here.
            var last = _tables.Row("achievement_stages", feat.Ints("targetID")[^1])!.Int("param");
            var there = most[feat.Text("server_counts")];
            if (last > there) Fault("achievements", feat, $"it asks for {last} of {there}");
        }
        AssertNoFaults();
    }

    [Fact]
    public void EveryTextExistsAndItsTwoLanguagesMatch()
    {
        (string Table, string Columns)[] texts =
        [
            ("items", "nameID descriptionID"), ("units", "nameID storyID"), ("foes", "NameID Overview"), ("levels", "name failedTips"),
            ("trial_levels", "name"), ("chapters", "nameID"), ("skills", "NameID SkillDescID"), ("races", "name introduce"),
            ("qualities", "nameid"), ("features", "nameID"), ("item_sources", "sourceNameID sourceDescriptionID"),
            ("attribute_kinds", "attrNameID des"), ("equipment", "Name SubtypeNameID"), ("achievements", "name desc"),
            ("player_ranks", "name"), ("player_points", "nameID"), ("soul_weapons", "Name StoryTxt BasicEffTxt"),
            ("soul_weapon_stamps", "UnlockTxt"), ("loading_tips", "tips"), ("dialogues", "dialogue"),
        ];
        // These columns hold ids of texts, so each number in them must be a row of language.
        foreach (var (table, columns) in texts) Refer(table, columns, "language");

        // Keeps only the bars and the openings of placeholders, such as {0, and sorts them. A
        // translation may therefore put {1} before {0}, but may not drop one or have another
        // number of parts.
        static string Shape(TableRow row) => string.Concat(Regex.Matches(row.Text("temp"), @"\||\{\d").Select(mark => mark.Value).Order());
        foreach (var text in _tables.Rows("language").Where(text => Shape(text) != Shape(_tables.Row("language_english", text.Id)!)))
            Fault("language", text, "the two languages differ in parts or placeholders");
        AssertNoFaults();
    }

    [Fact]
    public void NamedPicturesAndTemplatesExist()
    {
        const int partner = 8;
        // The pack depends on the row: items of type 8 have their pictures among the small hero
        // icons, the others among the goods.
        Check("items", "iconID", (item, icon) =>
            IsPicture(item.Int("type") == partner ? "hero_smallicon_Common" : "goods_icon_Common", icon));
        (string Table, string Columns, string Packs)[] pictures =
        [
            ("foes", "IconID", "monster_smallicon_Common monsterAvatar_Common BattleResultPage_Common mapIcons_Common"),
            ("foes", "CardID", "MonsterImg_Common"), ("units", "iconID", "hero_smallicon_Common hero_midicon_Common"),
            ("skills", "IconId InBattleCardPic", "skill_Common"), ("buffs", "IconId", "skill_Common"),
            ("levels", "BgPath", "BattleUIBg_Common"), ("chapters", "background", "chapter_bg_Common"),
            ("races", "picture", "CharacterForEquip_Common"), ("races", "icon", "CharacterIcon_Common"),
            ("races", "dialogueBigIcon", "head_bigicon_Common"), ("bubbles", "HeadId", "head_bigicon_Common"),
            ("qualities", "frame background", "common_Common"), ("qualities", "icon", "sign_Common"),
            ("feat_tiers", "StartBox EndBox", "chapter_bg_Common"), ("player_ranks", "image", "SoulMasterRank_Common"),
            ("soul_weapons", "Image01 Image02 Image03", "WeaponSoul_Common"), ("achievements", "icon", "achievement_Common"),
            ("discovery_maps", "icon", "miniMap_Common"),
            ("defence_strategies", "icon", "DefensiveStrategy_icon_Common"), ("study_stories", "img_light img_dark", "explore_Common"),
            ("gears", "ProfabName", "props"),
        ];
        // A name must be in each of the packs listed for it, not just in one, because every pack
        // gets a check of its own. The place tells the packs apart in the faults.
        foreach (var (table, columns, packs) in pictures)
            foreach (var pack in packs.Split(' '))
                Check(table, columns, (_, name) => IsPicture(pack, name), " in " + pack);

        // A dialogue may show several faces, split by bars. -1 stands for no picture, and a face
        // may come from either of the two packs.
        Check("dialogues", "iconId", (_, faces) =>
            faces.Split('|').All(face => face == "-1" || IsPicture("head_bigicon_Common", face) || IsPicture("MonsterImg_Common", face)));
        Check("units", "modelID", (_, model) => Content.Has($"Role_{model}@01"));
        Check("foes", "PrefabName", (_, template) => Content.Has(template));
        Check("levels", "prefab", (_, template) => Content.Has(template));
        // Props are optional and split by spaces, so levels without them are skipped here. Each
        // name gets the ending Level@01 before it is looked up.
        foreach (var level in _tables.Rows("levels").Where(level => level.Text("props") != ""))
            if (!level.Text("props").Split(' ').All(prop => Content.Has(prop + "Level@01")))
                Fault("levels", level, "a prop has no template");
        Check("skills", "ChangeWeatherPrefabName", (_, template) => Content.Has(template));
        Check("levels", "BgPath", (_, land) => Content.Has(land + "@01"));
        Check("skills", "SkillPrefab", (_, template) => Content.Has(template));
        Check("story_voices", "fileName", (_, clip) => Content.HasSound(clip));
        Check("sound_events", "audioClip", (_, clip) => Content.HasSound(clip));
        Check("skills", "cursesbgm", (_, line) => GameMusicSpace.HasVoice(line));
        Check("study_stories", "engbgm", (_, line) => GameMusicSpace.HasVoice(line));
        Check("buffs", "MagicId", (_, template) => Content.Has(template));
        AssertNoFaults();
    }

    [Fact]
    public void EveryLevelCanBeStaged()
    {
        // Trial levels go through the same checks, as they name their foes in the same columns.
        foreach (var written in _tables.Rows("levels").Concat(_tables.Rows("trial_levels")))
        {
            // Splits at commas and then at bars: 7|2,9|4 becomes the pairs 7, 2 and 9, 4, a foe
            // and its level.
            var foes = written.Groups("MonstersId", ',', '|');
            if (foes.Length is 0 or > 6) Fault("levels", written, "a level has one to six foes");
            // The foe on the map is looked up apart from the line-up. A radius of 0 or less is a
            // fault, since the foe would never notice the player.
            if (_tables.Row("foes", written.Int("triggerMonsterId"))!.Int("TriggerAreaRadius") <= 0)
                Fault("levels", written, "its foe on the map notices nobody");

            // Without an armour constant every hit is 0; without a cool-down a card never plays.
            foreach (var foe in foes)
            {
                // The row id joins foe and level: foe 7 at level 2 has the numbers of row 7 * 1000
                // + 2 = 7002. A pair without such a row ends the test with an exception, not with
                // a fault.
                var numbers = _tables.Row("foe_attributes", foe[0] * 1000 + foe[1])!;
                var skill = _tables.Row("skills", _tables.Row("foes", foe[0])!.Int("server_activeSkill"))!;
                if (numbers.Int("Hp") <= 0 || numbers.Int("DefAttr") <= 0 || skill.Number("SkillCD") <= 0)
                    Fault("foe_attributes", numbers, "life, DefAttr and the cool-down must be above 0");
            }
        }
        AssertNoFaults();
    }

    private static bool IsPicture(string pack, string name) => Content.FindImage(pack, name) != null;

    /// <summary>The ids that a pattern finds in these columns are rows of the target; 0 names none.</summary>
    private void Refer(string table, string columns, string target, string pattern = Each) => Check(table, columns, (_, value) =>
        Regex.Matches(value, pattern).Select(id => int.Parse(id.Value)).All(id => id == 0 || _tables.Row(target, id) != null));

    /// <param name="columns">A column marked "?" may be missing from every row.</param>
    /// <param name="place">Where the faults say that something is missing.</param>
    private void Check(string table, string columns, Func<TableRow, string, bool> exists, string place = "")
    {
        // Each column is checked by itself, so one call can cover several columns that point at
        // the same kind of thing.
        foreach (var name in columns.Split(' '))
        {
            var column = name.TrimEnd('?');
            // Rows without the column are left out, and each different text is tested once, so a
            // value shared by many rows gives a single fault, at the first of them.
            var rows = _tables.Rows(table).Where(row => row.Has(column)).DistinctBy(row => row.Text(column)).ToList();
            // A misspelt column would leave nothing to check and pass unseen, so this stops the
            // test at once. The names differ only when a question mark was cut off, which permits
            // an empty result.
            Assert.True(rows.Count > 0 || column != name, $"No row of {table} has {column}");
            foreach (var row in rows.Where(row => !exists(row, row.Text(column))))
                Fault(table, row, $"{column} names what does not exist{place}: {row.Text(column)}");
        }
    }
}
