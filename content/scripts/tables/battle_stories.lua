-- What our side calls out in a battle without stopping it. The lines are rows of bubbles.lua, from world/remarks.lua.
local Campaign = require "world.campaign"
local remarks = require "world.remarks"

local START, VICTORY = 3, 4
local OVER_THE_TARGET, LAST_IN_LINE, ONCE, NONE = 1, 2, -1, -1
local OPENING_SOUND = 1

local rows = {}
for id, remark in ipairs(remarks) do
  rows[id] = {
    id = id, name = remark.text[1], levelId = Campaign.levelId(Campaign.roads.normal, remark.chapter, remark.n),
    isplayer = 1, playerType = remark.won and VICTORY or START, motherType = "0", isRepeat = ONCE,
    bubbleDBId = remark.bubble, bubbleType = OVER_THE_TARGET, bubbleTarget = LAST_IN_LINE, soundDBId = OPENING_SOUND,
    isBuff = NONE, isBuffType = NONE, isWeather = NONE, variableTable = NONE, finishVariable = NONE,
  }
end
return rows
