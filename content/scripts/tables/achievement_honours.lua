-- Rank k needs 40k² honour.
local Text = require "text"
local Things = require "world.things"

local names = {
  { "新影子", "New Shadow" }, { "搬箱", "Trunk Carrier" }, { "点灯", "Lamplighter" }, { "跑龙套", "Extra" }, { "敲边鼓", "Side Drum" },
  { "小角儿", "Small Part" }, { "台柱", "Mainstay" }, { "领鼓", "Lead Drum" }, { "大角儿", "Big Part" }, { "掌灯", "Lampkeeper" },
  { "说书人", "Storyteller" }, { "老师傅", "Old Hand" }, { "万家熟人", "Everybody's Friend" },
}

local rows = {}
for line, name in ipairs(names) do
  local rank = line - 1
  rows[line] = {
    id = rank, param = 40 * rank ^ 2, reward = rank > 0 and Things.rewards(20 * rank .. " gem") or nil,
    nameID = Text.id("achievement_honours.name", rank), say = { name = name },
  }
end
return rows
