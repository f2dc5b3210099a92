-- The main script: every function that client and server call. The rows stand in tables/, one file for each table;
-- README.md beside this file tells how to change them.
local Store = require "store"

-- Table, the function that gives one row by its id, the function that gives all rows.
local served = {
  { "achievement_honours", false, "getAllAchievementHonorDB" },
  { "achievement_stages", false, "getAllAchievementSubDB" },
  { "achievements", false, "getAllAchievementMainDB" },
  { "activities", "GetActivityDBNode" },
  { "arena_missions", "getPvPMissionDBNode" },
  { "arena_tiers", "GetPvpRankDBNode", "GetAllPvpRankDBNode" },
  { "artifacts", false, "getAllArtifactDBNode" },
  { "attribute_kinds", false, "GetAllRoleAttrDBNode" },
  { "attribute_kinds", false, "GetAllPartnerAttrDBNode" },
  { "bags", "getBagConfigDB" },
  { "battle_stories", false, "getAllBattleStoryDBNode" },
  { "bubbles", "getBubbleDBNode" },
  { "buffs", "getBufferDBNode" },
  { "chapters", "getWorldMapByDBID", "getAllChapterDBNode" },
  { "comment_topics", "getEvaluateDBNode" },
  { "companion_chat", "getSmartDialogueDBNode" },
  { "configure", "getConfigureNode" },
  { "defence_strategies", false, "getExpeditionPlayerInfo" },
  { "dialogues", false, "getAllDialogueDBNode" },
  { "discovery_events", "getEventScriptDBNode", "getAllEventScriptDBNode" },
  { "discovery_items", false, "getAllExploretItemDBNode" },
  { "discovery_luck", false, "getAllHangUpExtraBuffDBNode" },
  { "discovery_maps", false, "getAllHangUpMapDBNode" },
  { "draw_pools", "GetPickCardDBNode" },
  { "drop_checks", "getDropCheck" },
  { "drops", "getDropDBNode", "getItemDropDBNode" },
  { "effects", "getBuffEffectInfo" },
  { "equipment", "GetEquipDBNode" },
  { "equipment_forging", "GetEquipForgingAttributeDBNode" },
  { "equipment_forging_costs", "GetEquipForgingDBNode" },
  { "equipment_rebuild_costs", false, "GetAllEquipRandDBNode" },
  { "equipment_strength", "GetEquipStrengthDBNode" },
  { "equipment_strength_costs", "GetEquipStrengthConfigDBNode" },
  { "equipment_tags", "GetEquipPlusDBNode" },
  { "expedition_rewards", "GetExpeditionReward", "GetAllExpeditionReward" },
  { "fate_levels", "GetFateAttributeDB" },
  { "fates", "GetFateDBNode" },
  { "feat_tiers", false, "getAllVictoryRewardDB" },
  { "feats", false, "getAllVictoryDENodeInfo" },
  { "feature_guides", false, "getAllFunctionOpenDBNode" },
  { "features", false, "getAllOpenFunctionDB" },
  { "filter_words", false, "getAllFilterWords" },
  { "foe_attributes", "getFoeAttributeDBNode" },
  { "foe_levels", "getFoeLevleAttributeDBNode" },
  { "foe_skills", "getFoeLevelUpDB" },
  { "foes", "getFoeDBNode" },
  { "foes", "getNpcInfoByNpcID" },
  { "gear_attributes", "getGearAttributeDBNode" },
  { "gears", "getGearDBNode" },
  { "guide_lines", false, "getAllSystemGuideDBNode" },
  { "guide_steps", false, "getAllGuideDBNode" },
  { "guide_videos", "getGuideVideoDBNode", "getAllGuideVideoDBNode" },
  { "guild_donations", false, "getAllGuildSacrificeNode" },
  { "guild_levels", "GetGuildDB" },
  { "guild_post_prices", "getGuildPositionCost" },
  { "guild_posts", "getGuildPowerDBNode" },
  { "idle_areas", "GetAdventureRewardAreaDBNode" },
  { "idle_chapters", false, "GetAllAdventureRewardChapterDBNode" },
  { "item_effects", "GetItemEffectDBNode" },
  { "item_sources", "getWayDBNode", "GetAllGetWayDBNode" },
  { "items", "getItemDBNode", "getAllItemDBNode" },
  { "language", "getLanguageDBNode" },
  { "language_english", "getEnglishLanguageDBNode" },
  { "language_tips", "getTipsCodeDBNode" },
  { "leaderboards", false, "GetAllRankingDBNode" },
  { "level_stories", false, "getAllStoryDBNode" },
  { "levels", "getLevelDBNode" },
  { "lineups", "GetSpecificLineupsDBNode", "getAllSpecificLineupsDBNode" },
  { "loading_tips", "GetLoadingTips" },
  { "mails", "getMailDBNode" },
  { "partner_levels", "GetPartnerLevelUpDBNode" },
  { "partner_stars", false, "GetAllUpStarPartnerDBNode" },
  { "picture_book", false, "getAllDiaryDBNode" },
  { "player_levels", false, "getAllPowerNode" },
  { "player_points", "GetSoulMasterAttrDBNode" },
  { "player_ranks", "GetSoulMasterRankDBNode" },
  { "player_slots", "GetSoulMasterLevelDB" },
  { "preset_costs", "GetAddBuildConfigCostDBNode" },
  { "qualities", "GetDescQualityDBNode" },
  { "questions", false, "getAllQuestionDBDBNode" },
  { "races", "GetCharacterRaceDBNode" },
  { "recharge", "GetRechargeDBNode", "GetAllRechargeDBNode" },
  { "servers", false, "getAllServiceAreaDBNode" },
  { "sign_in_days", "GetSignInDBNode" },
  { "sign_in_packages", "GetSignInRewardDBNode" },
  { "skill_views", "getSkillViewDBNode" },
  { "skills", "getActiveFightSkillInfo", "getAllActiveFightSkillDB" },
  { "skills", "getNpcTrainSkill" },
  { "soldier_compounds", "GetSoldierComposeDBNode" },
  { "soldier_stars", "getRoleStarDBNode" },
  { "soul_weapon_costs", "getWeaponSoulUpStarCostDBNode" },
  { "soul_weapon_stamps", "getWeaponSoulStampDBNode" },
  { "soul_weapon_stars", false, "getAllWeaponSoulStarDBNode" },
  { "soul_weapons", false, "getAllWeaponSoulBaseDBNode" },
  { "sound_events", false, "GetAllSoundEventDBNode" },
  { "spells", "getSkillTreeNode" },
  { "spirits", "getSpiritDBNode", "getSpiritInfoAll" },
  { "story_voices", "GetSoundDBNode" },
  { "study_stories", "getSearchResultPlotNode" },
  { "talents", "getTalentDBNode" },
  { "tasks", "GetTaskDB", "GetAllTaskDBNode" },
  { "trial_chapters", false, "getAllTrialChapterDBNode" },
  { "trial_levels", false, "GetAllTrialLevelDBNode" },
  { "unit_attributes", "GetRoleAttributesDBNode" },
  { "unit_skills", "gePartnerLevelupDB" },
  { "units", "getMonstersNode", "getAllMonstersNode" },
  { "vip", "getVipDBNode" },
}

-- For a missing row nothing is returned, not even nil: the client would take nil for a row without columns.
for _, entry in ipairs(served) do
  local name, one, all = unpack(entry)
  if one then
    _G[one] = function(id)
      local row = Store.row(name, id)
      if row then return Store.text(name, row) end
    end
  end
  if all then
    _G[all] = function() return Store.joined(name, Store.rows(name)) end
  end
end

-- The mirror's stones and lamps are asked for like pieces of equipment and their levels.
for name, mirrors in pairs { GetEquipDBNode = "lamp_stones", GetEquipStrengthDBNode = "lamp_levels" } do
  local ofEquipment = _G[name]
  _G[name] = function(id)
    local row = Store.row(mirrors, id)
    if row then return Store.text(mirrors, row) end
    return ofEquipment(id)
  end
end

local function constant(name)
  return Store.rows("configure", function(row) return row.name == name end)[1]
end

function getConfigureNodeByName(name)
  local row = constant(name)
  if row then return Store.text("configure", row) end
end

function getConfigureData(name)
  local row = constant(name)
  if row then return tonumber(row.parameter) end
end

-- The quality of the heart spirits that grant a skill.
function getQualityOfSpirits(skill)
  local spirit = Store.rows("spirits", function(row) return row.skillId == skill end)[1]
  return spirit and spirit.quality
end

function getVipLevelLength() return #Store.ids("vip") end

function getSuitEquipInfo(id)
  local piece = Store.row("equipment", id)
  if not piece then return end
  return Store.joined("equipment", Store.rows("equipment", function(row) return row.suitName == piece.suitName end))
end

function getSearchResultPlotNodeByLight(picture)
  return Store.joined("study_stories", Store.rows("study_stories", function(row) return row.img_light == picture end))
end

function getMonstersInfo(id)
  local unit = Store.row("units", id)
  if not unit then return end
  return unit.name, unit.vocationType, unit.race, unit.description, unit.station, unit.attrConfigID, unit.modelID, unit.quality,
    unit.skillTimePoint, "", unit.server_skills or "", "", unit.properties, unit.skillTimePoint, unit.feverSkills or "",
    unit.faction, unit.iconID
end

-- For the server, which reads rows as maps.
function getTableRow(name, id)
  local row = Store.row(name, id)
  if not row then return end
  local columns = {}
  for column, value in pairs(row) do
    if type(value) ~= "table" then columns[column] = value end
  end
  return columns
end

getTableIds = Store.ids

-- Start-up of the client. The natives called here exist only after this chunk has run.
local KINDS = 8 -- player, monster, pet, building, NPC, material, soldier, hero

function initPropSet()
  for kind = 1, KINDS do
    local properties, aliases = setTemplateType(kind)
    for id, property in ipairs(require "properties") do
      local values = setTemplatePropID(id, properties, aliases)
      setTemplatePropValue("aliasName", property.aliasName, id, aliases, values)
      setTemplatePropValue("type", property.type, id, aliases, values)
      setTemplatePropValue("default", property.default, id, aliases, values)
    end
  end
end

function iniEventUtil()
  for id, name in pairs(require "events") do addEventConstant(name, id) end
end

require "formulas"
require "maps"
