-- Food to take along on a discovery. Each kind brings the luck of the same place in discovery_luck.lua.
local Store = require "store"
local Things = require "world.things"

local lucks = #Store.rows "discovery_luck"
local rows = {}
for id, food in ipairs(Things.ofKind "food") do
  rows[id] = { id = id, ItemID = food.id, needDo = Store.row("items", food.id).sellPrice, buffId = (id - 1) % lucks + 1 }
end
return rows
