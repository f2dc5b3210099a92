-- The coins that strengthen a slot to a level.
local Balance = require "world.balance"
local Store = require "store"
local Things = require "world.things"

local Gear = require "world.gear"

return Store.steps(Gear.places, 1000, 1, Balance.lastLevel, function(_, level)
  return { level = level, costItem = Things.goods(Balance.slotCost(level) .. " coin") }
end)
