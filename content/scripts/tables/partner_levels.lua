-- A partner's or soldier's card and passive at each level, and the cost of the next level; every tenth also takes a moonstone.
local Art = require "art"
local Balance = require "world.balance"
local Cast = require "world.cast"
local Knacks = require "world.knacks"
local Moves = require "world.moves"
local Store = require "store"
local Text = require "text"
local Things = require "world.things"

local slots = { { name = "card", type = 1 }, { name = "passive", type = 2 } }
local SHOWN_RANKS = 6 -- as many as the skill page has lines
local STEP, NOT_YET, FULL = 3, 0, -1

local function show(unit, slot, level, state, type, from)
  local id = Moves.id(unit, level, slot.name)
  local icon = Art.skill(Moves.find(id).icon)
  return table.concat({ icon, Text.id("skills.name", id), Text.id("skills.description", id), state, type, from }, ",")
end

-- First the skill as it is now, with the level of its next rank; then its steps, reached or not, as far as the next one at least.
local function shows(unit, slot, level)
  local rank = Balance.rank(level)
  local before = math.max(0, math.min(rank, math.floor(Balance.lastLevel / 10)) - (SHOWN_RANKS - 1))
  local entries = { show(unit, slot, level, level == Balance.lastLevel and FULL or rank, slot.type, 10 * rank) }
  for step = before + 1, before + SHOWN_RANKS - 1 do
    entries[#entries + 1] = show(unit, slot, 10 * step, step < rank and FULL or NOT_YET, STEP, 10 * step)
  end
  return table.concat(entries, "|")
end

-- A partner that takes no stars learns its knack by growing.
local function knacks(unit, level)
  local learns = unit.kind == "partner" and Balance.lastStar(unit) == 0
  return learns and Knacks.of(unit.id, level >= 50 and 2 or level >= 20 and 1 or 0) or nil
end

return Store.steps(Cast.companions, 1000, 1, Balance.lastLevel, function(unit, level)
  local breaks = level % 10 == 9
  return {
    knacks = knacks(unit, level),
    skillIds = Moves.id(unit, level, "card") .. "," .. Moves.id(unit, level, "passive"),
    skillShows = shows(unit, slots[1], level) .. ";" .. shows(unit, slots[2], level), isBreak = breaks and 1 or 0,
    cost = Things.goods(2 * Balance.slotCost(level) .. " coin" .. (breaks and ", moon-stone" or "")),
  }
end)
