-- Where things can be had; a thing names these rows in "from". "jump" is the view that opens. 21 to 27 are the shops, which no thing names:
-- shop_goods.lua says what they sell. 101 to 108 are the lands, whose own goods can be found in each of their levels.
local Art = require "art"
local Text = require "text"
local lands = require "world.lands"

local ONE_LEVEL = 14

local sources = {
  { id = 1, jump = 31, icon = "map", name = { "出征", "Campaign" }, description = { "赢下关卡", "Win levels" } },
  { id = 3, jump = 58, icon = "ticket-draw", name = { "招募", "Draw" }, description = { "招募伙伴", "Draw partners" } },
  { id = 4, jump = 1, icon = "jar", name = { "背包", "Bag" }, description = { "两颗小的合成一颗", "Merge two smaller ones" } },
  { id = 5, jump = 63, icon = "piece-soul", name = { "器魂", "Soul Weapons" }, description = { "用碎片唤醒", "Wake it with shards" } },
  { id = 8, jump = 5, icon = "horn", name = { "招兵", "Recruiting" }, description = { "招几名士兵", "Call up soldiers" } },
  { id = 9, jump = 36, icon = "piece-soldier", name = { "合成", "Merging" }, description = { "五名合成一名", "Merge five into one" } },
  { id = 10, jump = 59, icon = "choose-box", name = { "伙伴", "Partners" }, description = { "回收多余的伙伴", "Recycle spare partners" } },
  { id = 11, jump = 31, icon = "map", name = { "出征", "Campaign" }, description = { "连击不断，赢一场", "Win with an unbroken combo" } },
  { id = 12, jump = 35, icon = "bun", name = { "元宵", "Yuanxiao" }, description = { "每天看看元宵的信箱", "Check Yuanxiao's mailbox daily" } },
  { id = 7, jump = 53, icon = "compass", name = { "探索", "Discovery" }, description = { "派队伍出去走走", "Send a party on a walk" } },
  { id = 21, jump = 2, icon = "basket", name = { "杂货铺", "Corner Shop" }, description = { "去杂货铺看看", "Look in at the Corner Shop" } },
  { id = 22, jump = 15, icon = "coin-arena", name = { "擂台小铺", "Ringside Stall" }, description = { "去擂台小铺看看", "Look in at the Ringside Stall" } },
  { id = 23, jump = 33, icon = "coin-guild", name = { "班里仓库", "Guild Store" }, description = { "去班里仓库看看", "Look in at the Guild Store" } },
  { id = 24, jump = 37, icon = "gem", name = { "塔下小摊", "Tower Stall" }, description = { "去塔下小摊看看", "Look in at the Tower Stall" } },
  { id = 25, jump = 38, icon = "bun", name = { "元宵食堂", "Kitchen" }, description = { "去元宵食堂看看", "Look in at the Kitchen" } },
  { id = 26, jump = 39, icon = "medicine", name = { "药铺", "Pharmacy" }, description = { "去药铺看看", "Look in at the Pharmacy" } },
  { id = 27, jump = 40, icon = "seed-sunflower", name = { "种子和书", "Seeds & Books" }, description = { "去种子和书铺看看", "Look in at Seeds & Books" } },
}

for number, land in ipairs(lands) do
  local chinese, english = unpack(land.name)
  sources[#sources + 1] = { id = 100 + number, jump = ONE_LEVEL, level = 1000 * number + 1, icon = "map", name = land.name,
    description = { "赢下" .. chinese .. "的关卡", "Win a level in " .. english } }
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
