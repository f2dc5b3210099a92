-- Forging a slot to a level. A failure costs most of the stones, but levels never fall.
local Store = require "store"
local Things = require "world.things"

local Gear = require "world.gear"

local stones = { [8] = 12, [9] = 18, [10] = 27 } -- the others cost their number

return Store.steps(Gear.places, 1000, 1, Gear.lastForging, function(_, level)
  return {
    level = level, succProbability = 100 * (105 - 5 * level),
    costItem = Things.goods((stones[level] or level) .. " forge-stone"), protectCost = Things.goods "charm",
    failItem = level >= 3 and Things.goods(math.floor(level / 3) .. " forge-stone") or nil, server_wear = 10 + level,
  }
end)
