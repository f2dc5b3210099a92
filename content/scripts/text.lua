-- Texts that belong to a row stand beside it: say = { name = { "靴霸", "Boot Bully" } }.
-- Text.id gives the text id under which the client finds one; all other texts stand in language.lua.
local Text = {}

local FIRST, ROOM = 1000000000, 10000000

-- A place in this list is part of the text ids, so new entries go to the end.
local sources = {
  "items.name", "items.description", "units.name", "units.story", "foes.name", "foes.overview", "levels.name", "levels.lesson",
  "skills.name", "skills.description", "races.name", "races.introduce", "qualities.name", "features.name",
  "item_sources.name", "item_sources.description", "attribute_kinds.name", "attribute_kinds.description", "equipment.kind",
  "achievements.name", "achievements.description", "player_ranks.name", "soul_weapons.story", "soul_weapons.effect",
  "soul_weapon_stamps.description", "loading_tips.tip", "chapters.name", "chapters.line",
  "feats.name", "feats.tips", "feat_tiers.title", "arena_tiers.name", "buffs.name", "buffs.description",
  "dialogues.line1", "dialogues.line2", "dialogues.line3",
  "equipment.set",
  "chapters.trouble", "discovery_events.line", "discovery_luck.name", "discovery_luck.about",
  "soul_weapons.style", "soul_weapons.advice",
  "achievement_honours.name",
  "arena_missions.name", "leaderboards.maxTypeName", "leaderboards.subName", "expedition_rewards.honorname",
  "defence_strategies.name", "defence_strategies.description",
  "mails.title", "mails.sender", "mails.content",
}
local places = {}
for place, source in ipairs(sources) do places[source] = place end

function Text.id(source, rowId) return FIRST + assert(places[source], source) * ROOM + rowId end

-- Gives each row, for every text that it says, a column with the Chinese and a column "…ID" with the text id.
function Text.rows(name, rows)
  for _, row in ipairs(rows) do
    for key, pair in pairs(row.say) do row[key], row[key .. "ID"] = pair[1], Text.id(name .. "." .. key, row.id) end
  end
  return rows
end

-- The Chinese and the English text of an id, as a pair.
function Text.find(id)
  if id < FIRST then return require("language")[id] end
  local name, key = (sources[math.floor((id - FIRST) / ROOM)] or ""):match("(.+)%.(.+)")
  local row = name and require("store").row(name, id % ROOM)
  return row and row.say and row.say[key]
end

-- The rule of one side of the text table: 1 is Chinese, 2 English.
function Text.side(side)
  return {
    ids = function()
      local ids = {}
      for id in pairs(require "language") do ids[#ids + 1] = id end
      table.sort(ids)
      return ids
    end,
    make = function(id)
      local pair = Text.find(id)
      return pair and { id = id, temp = pair[side] or pair[1] }
    end,
  }
end

return Text
