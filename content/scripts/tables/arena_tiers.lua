-- A tier every hundred points. Each has four of the clockwork rivals, its neighbours sharing some.
-- Five ids share an emblem, so the ids go up in fives.
local Text = require "text"

local names = {
  { "路边", "Roadside" }, { "茶馆", "Teahouse" }, { "庙会", "Temple Fair" }, { "戏楼", "Playhouse" }, { "城楼", "City Gate" },
  { "云台", "Cloud Stage" }, { "大灯下", "Under the Great Lamp" },
}
local robots = {
  "齿轮豆|Cog Bean", "三点一刻|Quarter Past", "不上油|No Oil", "半圈|Half a Turn", "滴答|Ticktock", "松了颗钉|Loose Screw",
  "慢两秒|Two Late", "弹簧|Boing", "铁皮包子|Tin Bun", "修过两次|Twice Mended", "又忘上弦|Forgot to Wind", "咔嗒|Click",
}

local rows = {}
for tier, name in ipairs(names) do
  local id, first, rivals = 5 * tier - 4, 1 + math.floor((tier - 1) * 4 / 3), {}
  for robot = first, first + 3 do rivals[#rivals + 1] = robot .. "|" .. robots[robot] end
  rows[tier] = {
    id = id, name = name[1], nameID = Text.id("arena_tiers.name", id), point = 100 * (tier - 1), robotlist = table.concat(rivals, ","),
    -- The stars of the rivals' armies, and what reaching the tier brings once.
    server_stars = tier - 1, server_gold = 2000 * (tier - 1), server_gems = 10 * tier, server_coins = 20 * tier,
    say = { name = name },
  }
end
return rows
