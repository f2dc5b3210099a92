-- What Yuanxiao calls out in a battle without stopping it. "bubbles" are rows of bubbles.lua; one of them is drawn.
local Campaign = require "world.campaign"

local START, VICTORY, DEFEAT = 3, 4, 5
local OVER_THE_TARGET, COMPANION, ONCE, NONE = 1, 2, -1, -1

local calls = {
  { name = "开场", when = START, chapter = 2, bubbles = "13", voice = 1 },
  { name = "赢了", when = VICTORY, chapter = 2, bubbles = "11,17", voice = 2 },
  { name = "输了", when = DEFEAT, chapter = 2, bubbles = "17", voice = 3 },
  { name = "河上打雷", when = START, chapter = 3, bubbles = "5", voice = 1 },
}

local rows = {}
for id, call in ipairs(calls) do
  rows[id] = {
    id = id, name = call.name, levelId = table.concat(Campaign.levelIds(Campaign.roads.normal, call.chapter), ","),
    isplayer = 1, playerType = call.when, motherType = "0", isRepeat = ONCE,
    bubbleDBId = call.bubbles, bubbleType = OVER_THE_TARGET, bubbleTarget = COMPANION, soundDBId = call.voice,
    isBuff = NONE, isBuffType = NONE, isWeather = NONE, variableTable = NONE, finishVariable = NONE,
  }
end
return rows
