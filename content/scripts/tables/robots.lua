-- The robot players, weakest first: rivals, friends and guild members wherever a server has too few people.
-- Only the server reads this table.
local Cast = require "world.cast"

local FIRST, LAST_LEVEL = 900000, 80
-- On the expedition's ladder the robots are stronger: the last ones suit a player who has just begun, the first one a player of several
-- weeks. Besides its level and stars, an army is stronger there by a share.
local FIRST_ON_ROAD, STRONGER_ON_ROAD = 42, { 0.1, 1.2 }

local names = {
  "齿轮豆|Cog Bean", "三点一刻|Quarter Past", "不上油|No Oil", "半圈|Half a Turn", "滴答|Ticktock", "松了颗钉|Loose Screw",
  "慢两秒|Two Late", "弹簧|Boing", "铁皮包子|Tin Bun", "修过两次|Twice Mended", "又忘上弦|Unwound", "咔嗒|Click",
  "小铜铃|Brass Bell", "倒着走|Backwards", "吱呀|Creak", "多个零件|Spare Part", "午睡中|Napping", "纸飞轮|Paper Wheel",
  "怕下雨|Hates Rain", "整点报时|On the Hour", "左脚先|Left Foot", "木头脑袋|Woodenhead", "转晕了|Dizzy", "铆钉|Rivet",
  "快半拍|Half Ahead", "借把钥匙|Lend a Key", "锡茶壶|Tin Teapot", "不掉漆|Fresh Paint", "布谷|Cuckoo", "摆来摆去|To and Fro",
  "刚擦亮|Polished", "竹蜻蜓|Bamboo Wing", "少颗牙|Gap Tooth", "八音盒|Music Box", "夜里也走|Night Runner", "老闹钟|Old Alarm",
  "一丝不差|Spot On", "铜嗓子|Brass Throat", "上满弦|Fully Wound", "大摆锤|Big Pendulum",
}

local soldiers, partners = {}, {}
for _, unit in ipairs(Cast.all) do
  if unit.kind == "soldier" then soldiers[#soldiers + 1] = unit.id end
  if unit.kind == "partner" then partners[#partners + 1] = unit.id end
end

local rows = {}
for place, name in ipairs(names) do
  local chinese, english = name:match("(.+)|(.+)")
  local level = 8 + math.floor((LAST_LEVEL - 8) * ((place - 1) / (#names - 1)) ^ 1.5)
  -- Soldiers and partners by turns, so that any team has both, however small.
  local team = {
    soldiers[1 + place % #soldiers], partners[1 + 3 * place % #partners],
    soldiers[1 + (place + 3) % #soldiers], partners[1 + (3 * place + 7) % #partners],
  }
  local trained = (place - 1) / (#names - 1)
  -- The portraits begin with those of the four races, so that a robot looks the same everywhere as on the stage.
  rows[place] = {
    id = FIRST + place, name = chinese, english = english, level = level, race = 1 + place % 4, portrait = place % 4,
    team = table.concat(team, ","), companions = level < 12 and 2 or level < 18 and 3 or 4, arenaPoints = 18 * place - 10,
    roadLevel = FIRST_ON_ROAD + math.floor((LAST_LEVEL - FIRST_ON_ROAD) * trained),
    roadStrength = STRONGER_ON_ROAD[1] + (STRONGER_ON_ROAD[2] - STRONGER_ON_ROAD[1]) * trained,
  }
end
return rows
