-- All that a piece has gained when its slot is strengthened to a level.
local Balance = require "world.balance"
local Store = require "store"
local Things = require "world.things"

local Gear = require "world.gear"

return Store.steps(Things.equipment, 1000, 1, Balance.lastLevel, function(thing, level)
  -- At early levels a step is worth less than a point of attack or defence, so each also adds a little life that can be shown.
  local gives, gain, life = thing.piece.gives, Gear.strengthened(thing, level), 2 * level
  if gives == "life" then return { level = level, Attribute = Gear.attribute(gives, math.max(gain, life)) } end
  return { level = level, Attribute = Gear.attribute(gives, gain) .. "|" .. Gear.attribute("life", life) }
end)
