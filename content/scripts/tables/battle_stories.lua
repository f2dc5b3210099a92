-- The remarks that are called out in a battle without stopping it. The lines are rows of bubbles.lua, from world/remarks.lua.
local Campaign = require "world.campaign"
local remarks = require "world.remarks"

local OVER_THE_TARGET, AT_THE_EDGE, ONCE, AGAIN, NONE = 1, 2, -1, 1, -1
local UNTIL_ANOTHER, COUNTED, UNTIL_TIME = 2, 3, 4
local WHOM_IT_IS_ABOUT, LAST_IN_LINE, THAT_UNIT = 1, 2, 6
local OPENING_SOUND = 1

-- The triggers that our side raises, and those of the stage's units and props.
local ofOurs = {
  PlayerMove = 1, GameTime = 2, BattleStart = 3, BattleVictory = 4, BattleFailure = 5, TeamRole = 6, TeamRoleDeath = 7, Task = 8,
}
local ofUnits = {
  Without = 0, CanSee = 1, FoeSelfAttack = 2, FoeSelfDefense = 3, FoeSelfPoFang = 4, FoeSelfDead = 5, PlayerAttack = 6, PlayerDefense = 7,
  PlayerPoFang = 8, PlayerChange = 9, PlayerBack = 10, PlayerDazhao = 11, FinishInput = 12, FoeSelfHp = 13, DeadCount = 14, StonePower = 15,
}

-- As GameConfigSpace@01 numbers them.
local weathers = { sun = 1, rain = 2, snow = 3, thunder = 4 }

local named = {}
for id, remark in ipairs(remarks) do
  if remark.name then named[remark.name] = id end
end

-- A foe of the level by its station, or a prop by its row.
local function unit(remark, number)
  if not number or number == "chief" then return Campaign.plan(remark.level).door.id end
  return number < 10 and remark.level * 10 + number or number
end

local function speaker(remark)
  if remark.by == "itself" then return WHOM_IT_IS_ABOUT end
  return remark.by and ("%d,%d,-1"):format(THAT_UNIT, unit(remark, remark.by)) or LAST_IN_LINE
end

local rows = {}
for id, remark in ipairs(remarks) do
  local kind = remark.times and COUNTED or remark.before and UNTIL_TIME or remark.till and UNTIL_ANOTHER
  local row = {
    id = id, name = remark.text[1], levelId = remark.level, motherType = "0",
    isRepeat = kind and AGAIN or ONCE, repeatType = kind, repeatEvent = remark.times or remark.before or named[remark.till],
    bubbleDBId = remark.bubble, bubbleType = remark.aside and AT_THE_EDGE or OVER_THE_TARGET, bubbleTarget = speaker(remark),
    soundDBId = remark.aside and NONE or OPENING_SOUND, -- at the edge, a remark with a sound would only stay as long as that
    isBuff = remark.buff and 1 or NONE, isBuffType = remark.buff or NONE,
    isWeather = remark.weather and 1 or NONE, weatherType = weathers[remark.weather],
    variableTable = remark.needs and remark.needs .. "=1" or NONE, finishVariable = remark.sets and remark.sets .. ",=1" or NONE,
  }
  local trigger, number = remark.on:match "^(%a+):?(.*)$"
  if ofOurs[trigger] then
    row.isplayer, row.playerType = 1, ofOurs[trigger]
    if number ~= "" then row.playerEvent = number end
  else
    local event = ofUnits[trigger] or error(("world/remarks.lua: nothing is called %s"):format(trigger), 0)
    row.isplayer, row.motherType = 0, number == "" and tostring(event) or event .. "," .. number
    row.foeDBId, row.motherId = unit(remark, remark.of), remark.place or NONE
  end
  rows[id] = row
end
return rows
