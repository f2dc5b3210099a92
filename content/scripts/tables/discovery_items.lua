-- Food to take along on a discovery.
local Store = require "store"
local Things = require "world.things"

local rows = {}
for id, food in ipairs(Things.ofKind "food") do
  rows[id] = { id = id, name = food.name[1], ItemID = food.id, needDo = Store.row("items", food.id).sellPrice, mapID = 0, useItem = 1 }
end
return rows
