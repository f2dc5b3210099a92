-- Rank k needs 40k² honour.
local Things = require "world.things"

local names = { [0] = "新影子", "搬箱", "点灯", "跑龙套", "敲边鼓", "小角儿", "台柱", "领鼓", "大角儿", "掌灯", "说书人", "老师傅", "万家熟人" }

local rows = {}
for rank = 0, #names do
  table.insert(rows, {
    id = rank, param = 40 * rank ^ 2, reward = rank > 0 and Things.rewards(20 * rank .. " gem") or nil, server_name = names[rank],
  })
end
return rows
