-- Texts that belong to a row stand beside it: say = { name = { "靴霸", "Boot Bully" } }.
-- Text.id gives the text id under which the client finds one; all other texts stand in texts/.
local Text = {}

local FIRST, ROOM = 1000000000, 10000000

-- The number of a source is part of its text ids. A new source takes a free number.
local numbers = {
  ["items.name"] = 1,
  ["items.description"] = 2,
  ["units.name"] = 3,
  ["units.story"] = 4,
  ["foes.name"] = 5,
  ["foes.overview"] = 6,
  ["levels.name"] = 7,
  ["levels.lesson"] = 8,
  ["skills.name"] = 9,
  ["skills.description"] = 10,
  ["races.name"] = 11,
  ["races.introduce"] = 12,
  ["qualities.name"] = 13,
  ["features.name"] = 14,
  ["item_sources.name"] = 15,
  ["item_sources.description"] = 16,
  ["attribute_kinds.name"] = 17,
  ["attribute_kinds.description"] = 18,
  ["equipment.kind"] = 19,
  ["achievements.name"] = 20,
  ["achievements.description"] = 21,
  ["player_ranks.name"] = 22,
  ["soul_weapons.story"] = 23,
  ["soul_weapons.effect"] = 24,
  ["soul_weapon_stamps.description"] = 25,
  ["loading_tips.tip"] = 26,
  ["chapters.name"] = 27,
  ["chapters.line"] = 28,
  ["feats.name"] = 29,
  ["feats.tips"] = 30,
  ["feat_tiers.title"] = 31,
  ["arena_tiers.name"] = 32,
  ["buffs.name"] = 33,
  ["buffs.description"] = 34,
  ["dialogues.line1"] = 35,
  ["dialogues.line2"] = 36,
  ["dialogues.line3"] = 37,
  ["equipment.set"] = 38,
  ["chapters.trouble"] = 39,
  ["discovery_events.line"] = 40,
  ["discovery_luck.name"] = 41,
  ["discovery_luck.about"] = 42,
  ["soul_weapons.style"] = 43,
  ["soul_weapons.advice"] = 44,
  ["achievement_honours.name"] = 45,
  ["arena_missions.name"] = 46,
  ["leaderboards.maxTypeName"] = 47,
  ["leaderboards.subName"] = 48,
  ["expedition_rewards.honorname"] = 49,
  ["defence_strategies.name"] = 50,
  ["defence_strategies.description"] = 51,
  ["mails.title"] = 52,
  ["mails.sender"] = 53,
  ["mails.content"] = 54,
  ["levels.puzzle"] = 55,
  ["discovery_maps.name"] = 56,
  ["discovery_maps.description"] = 57,
}
local sources = {}
for source, number in pairs(numbers) do
  assert(not sources[number], source)
  sources[number] = source
end

function Text.id(source, rowId) return FIRST + assert(numbers[source], source) * ROOM + rowId end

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
