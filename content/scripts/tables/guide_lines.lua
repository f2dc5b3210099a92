-- The system guides of the tutorial, in the order in which they run, each with its steps of guide_steps.lua.
-- Entering a level jumps ahead to that level's guide.
local Store = require "store"

local rows = {
  { name = "信" }, { name = "出征" }, { name = "拍子", levelId = 1001 }, { name = "破防", levelId = 1002 }, { name = "装备" },
  { name = "闪避", levelId = 1003 }, { name = "招募" }, { name = "各页" }, { name = "新功能" }, { name = "谢幕" },
  -- The guides of lines beside the main one.
  { name = "元宵家" }, { name = "第二片地" }, { name = "后排", levelId = 2004 },
  { name = "天气", levelId = 1005 }, { name = "装备" }, { name = "伙伴" }, { name = "地图" }, { name = "背包" },
}

for id, row in ipairs(rows) do
  local steps = Store.rows("guide_steps", function(step) return math.floor(step.id / 100) == id end)
  for place, step in ipairs(steps) do steps[place] = step.id end
  row.id, row.guideList = id, table.concat(steps, ",")
end
return rows
