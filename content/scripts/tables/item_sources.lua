-- Where things can be had; a thing names these in "from". "jump" is the view that opens.
-- 101 to 108 are the lands, whose own goods lie in every level there.
local Art = require "art"
local Text = require "text"
local lands = require "world.lands"

local ONE_LEVEL = 14

local sources = {
  { id = 1, jump = 31, icon = "map", name = { "出征", "Campaign" }, description = { "赢下关卡", "Win levels" } },
  { id = 2, jump = 19, icon = "scroll", name = { "任务", "Tasks" }, description = { "做完任务", "Finish tasks" } },
  { id = 3, jump = 58, icon = "ticket-draw", name = { "招募", "Draw" }, description = { "招募伙伴", "Draw partners" } },
  { id = 4, jump = 2, icon = "basket", name = { "铺子", "Shops" }, description = { "去铺子里看看", "Look in the shops" } },
  { id = 5, jump = 15, icon = "coin-arena", name = { "擂台小铺", "Ringside Stall" }, description = { "用擂台币换", "Pay with ring coins" } },
  { id = 6, jump = 33, icon = "coin-guild", name = { "班里仓库", "Guild Store" }, description = { "用戏班币换", "Pay with guild coins" } },
  { id = 8, jump = 5, icon = "horn", name = { "招兵", "Recruiting" }, description = { "招几名士兵", "Call up soldiers" } },
  { id = 9, jump = 6, icon = "piece-soldier", name = { "合成", "Merging" }, description = { "五名合成一名", "Merge five into one" } },
  { id = 7, jump = 53, icon = "compass", name = { "探索", "Discovery" }, description = { "派队伍出去走走", "Send a team on a walk" } },
}

for number, land in ipairs(lands) do
  local chinese, english = unpack(land.name)
  sources[#sources + 1] = { id = 100 + number, jump = ONE_LEVEL, level = 1000 * number + 1, icon = "map", name = land.name,
    description = { "赢下" .. chinese .. "的关卡", "Win a level of " .. english } }
end

local rows = {}
for line, source in ipairs(sources) do
  local id = source.id
  rows[line] = {
    id = id, jump = source.jump, levelId = source.level, icon = Art.goods(source.icon), say = source,
    sourceName = source.name[1], sourceNameID = Text.id("item_sources.name", id),
    sourceDescription = source.description[1], sourceDescriptionID = Text.id("item_sources.description", id),
  }
end
return rows
