-- A tier every hundred points. Each has four of the clockwork rivals, its neighbours sharing some.
local names = { "路边", "茶馆", "庙会", "戏楼", "城楼", "云台", "大灯下" }
local robots = { "齿轮豆", "三点一刻", "不上油", "半圈", "滴答", "松了颗钉", "慢两秒", "弹簧", "铁皮包子", "修过两次", "又忘上弦", "咔嗒" }

local rows = {}
for tier, name in ipairs(names) do
  local first, rivals = 1 + math.floor((tier - 1) * 4 / 3), {}
  for robot = first, first + 3 do rivals[#rivals + 1] = robot .. "|" .. robots[robot] end
  rows[tier] = { id = tier, name = name, point = 100 * (tier - 1), robotlist = table.concat(rivals, ",") }
end
return rows
