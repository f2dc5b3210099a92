-- All that a piece has gained when its slot is strengthened to a level.
local Balance = require "world.balance"
local Store = require "store"
local Things = require "world.things"

local Gear = require "world.gear"

return Store.steps(Things.equipment, 1000, 1, Balance.lastLevel, function(thing, level)
  return { level = level, Attribute = Gear.attribute(thing.piece.gives, Gear.share(thing, level + 1) - Gear.share(thing, 1)) }
end)
