-- Bravery (fates 1 to 4) adds attack, justice (5 to 8) defence, hope (9 to 12) life.
local Store = require "store"
local Things = require "world.things"

local virtues = { { "brave", "at", 2 }, { "justice", "df", 1 }, { "hope", "maxHp", 20 } }

return Store.steps(Store.rows "fates", 100, 0, 5, function(fate, level)
  local virtue, attribute, step = unpack(virtues[math.ceil(fate.id / 4)])
  return {
    level = level, [virtue] = level, [attribute] = step * level, soldierLevel = 10 * level,
    needMetrail = level > 0 and Things.rewards(level .. " book-talent") or nil, needCoin = 1000 * level,
  }
end)
