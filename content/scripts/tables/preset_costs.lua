-- The price of the second to fifth preset.
local Things = require "world.things"

local rows = {}
for number = 2, 5 do table.insert(rows, { id = number, Num = number, CostItem = Things.goods(100 * (number - 1) .. " gem") }) end
return rows
