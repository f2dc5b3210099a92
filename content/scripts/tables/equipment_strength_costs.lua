-- The coins that strengthen a slot. "level" is the one that a press reaches, and the price is that of all levels on the way there.
local Balance = require "world.balance"
local Store = require "store"
local Things = require "world.things"

local Gear = require "world.gear"

return Store.steps(Gear.places, 1000, 1, Balance.lastLevel, function(_, level)
  local last, coins = Gear.raisedTo(level), 0
  for passed = level, last do coins = coins + Balance.slotCost(passed) end
  return { level = last, costItem = Things.goods(coins .. " coin") }
end)
