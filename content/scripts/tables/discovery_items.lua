-- What a discovery can use: food, and passes that open a land. Each food brings the luck at the same place in discovery_luck.lua.
-- Food with useItem can be sent after a party that is away.
local Store = require "store"
local Things = require "world.things"

local afterThem = { milk = 1, honey = 1 }
local lucks = #Store.rows "discovery_luck"
local rows = {}
for place, food in ipairs(Things.ofKind "food") do
  rows[place] = { ItemID = food.id, buffId = (place - 1) % lucks + 1, useItem = afterThem[food.key] or 0, mapID = 0 }
end
for _, land in ipairs(Store.rows "discovery_maps") do
  if land.server_pass then rows[#rows + 1] = { ItemID = land.server_pass, buffId = 0, useItem = 1, mapID = land.id } end
end
for id, row in ipairs(rows) do row.id, row.needDo = id, Store.row("items", row.ItemID).sellPrice end
return rows
