-- A partner's or soldier's card and passive at each level, and the cost of the next level; every tenth also takes a moonstone.
local Art = require "art"
local Balance = require "world.balance"
local Cast = require "world.cast"
local Moves = require "world.moves"
local Store = require "store"
local Text = require "text"
local Things = require "world.things"

local slots = { { name = "card", type = 1 }, { name = "passive", type = 2 } }
local SHOWN_RANKS = 6 -- as many as the skill page has lines

local function shows(unit, slot)
  local steps = {}
  for rank = 1, SHOWN_RANKS do
    local level = math.max(10 * (rank - 1), 1)
    local id = Moves.id(unit, level, slot.name)
    local icon = Art.skill(Moves.find(id).icon)
    steps[rank] = table.concat({ icon, Text.id("skills.name", id), Text.id("skills.description", id), rank, slot.type, level }, ",")
  end
  return table.concat(steps, "|")
end

return Store.steps(Cast.companions, 1000, 1, Balance.lastLevel, function(unit, level)
  local breaks = level % 10 == 9
  return {
    skillIds = Moves.id(unit, level, "card") .. "," .. Moves.id(unit, level, "passive"),
    skillShows = shows(unit, slots[1]) .. ";" .. shows(unit, slots[2]), isBreak = breaks and 1 or 0,
    cost = Things.goods(2 * Balance.slotCost(level) .. " coin" .. (breaks and ", moon-stone" or "")),
  }
end)
