-- What a stone adds to the lamp that it is set into. It is read like a piece of equipment.
local Art = require "art"
local Mirror = require "world.mirror"
local Things = require "world.things"

local columns = { attack = "maxAt", defence = "maxDf", life = "maxHP" }

local rows = {}
for line, stone in ipairs(Things.ofKind "stone") do
  rows[line] = {
    id = stone.id, name = stone.name[1], description = stone.about[1], IconID = Art.goods(stone.picture or stone.key),
    Quality = stone.quality, level = stone.level, [columns[stone.gives]] = Mirror.stones[stone.level],
  }
end
return rows
