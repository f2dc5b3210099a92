-- Bravery (fates 1 to 4) adds attack, justice (5 to 8) defence, hope (9 to 12) life. A fulfilled fate brings an opening instead.
local Store = require "store"
local Things = require "world.things"

local virtues = { { "brave", "at", 2 }, { "justice", "df", 1 }, { "hope", "maxHp", 20 } }

local FULFILLED = 5

return Store.steps(Store.rows "fates", 100, 0, FULFILLED, function(fate, level)
  local kind = math.ceil(fate.id / 4)
  local virtue, attribute, step = unpack(virtues[kind])
  local opening = level == FULFILLED and 730001 + 100 * kind or nil
  return {
    level = level, [virtue] = level, [attribute] = not opening and step * level or nil, knack = opening, soldierLevel = 10 * level,
    needMetrail = level > 0 and Things.rewards(level .. " book-talent") or nil, needCoin = 1000 * level,
  }
end)
