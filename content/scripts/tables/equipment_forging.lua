-- All that a piece has gained when its slot is forged to a level, and some parry.
-- Level 5 opens a further attribute, level 10 doubles it.
local Store = require "store"
local Things = require "world.things"

local Gear = require "world.gear"

return Store.steps(Things.equipment, 1000, 1, Gear.lastForging, function(thing, level)
  return { level = level, Attribute = Gear.attribute(thing.piece.gives, Gear.forged(thing, level)) .. "|parry," .. 500 * level,
    ExtendAttributeNum = level // 5 }
end)
