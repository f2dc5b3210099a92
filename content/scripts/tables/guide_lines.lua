-- The lines of the tutorial, each with its steps of guide_steps.lua. Line 0 is the main one.
local Store = require "store"

local rows = { { id = 0, name = "第一场戏" }, { id = 1, name = "背包" } }

for _, row in ipairs(rows) do
  local ids = {}
  for place, step in ipairs(Store.rows("guide_steps", function(step) return step.guideLineID == row.id end)) do ids[place] = step.id end
  row.guideList = table.concat(ids, ",")
end
return rows
