-- The price of new tags, by place and quality.
local Things = require "world.things"

local rows = {}
for _, place in ipairs(require("world.gear").places) do
  for quality = 1, 5 do
    table.insert(rows, {
      id = 10 * place.id + quality, PlaceType = place.id, Quality = quality, RebuildCost = Things.goods(quality .. " forge-stone"),
    })
  end
end
return rows
