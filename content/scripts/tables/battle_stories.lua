-- What is called out in a battle without stopping it. The lines are rows of bubbles.lua, from world/remarks.lua.
local Campaign = require "world.campaign"
local remarks = require "world.remarks"

local OVER_THE_TARGET, ONCE, NONE = 1, -1, -1
local WHOM_IT_IS_ABOUT, LAST_IN_LINE = 1, 2
local OPENING_SOUND = 1

-- The triggers that our side raises, and those of the stage's units and props.
local ofOurs = { PlayerMove = 1, GameTime = 2, BattleStart = 3, BattleVictory = 4, BattleFailure = 5, TeamRole = 6, TeamRoleDeath = 7, Task = 8 }
local ofUnits = {
  CanSee = 1, FoeSelfAttack = 2, FoeSelfDefense = 3, FoeSelfPoFang = 4, FoeSelfDead = 5, PlayerAttack = 6, PlayerDefense = 7,
  PlayerPoFang = 8, PlayerChange = 9, PlayerBack = 10, PlayerDazhao = 11, FinishInput = 12, FoeSelfHp = 13, DeadCount = 14, StonePower = 15,
}

local rows = {}
for id, remark in ipairs(remarks) do
  local row = {
    id = id, name = remark.text[1], levelId = remark.level, isRepeat = ONCE, motherType = "0",
    bubbleDBId = remark.bubble, bubbleType = OVER_THE_TARGET, bubbleTarget = remark.by == "itself" and WHOM_IT_IS_ABOUT or LAST_IN_LINE,
    soundDBId = OPENING_SOUND, isBuff = NONE, isBuffType = NONE, isWeather = NONE, variableTable = NONE, finishVariable = NONE,
  }
  local trigger, number = remark.on:match "^(%a+):?(.*)$"
  if ofOurs[trigger] then
    row.isplayer, row.playerType = 1, ofOurs[trigger]
    if number ~= "" then row.playerEvent = number end
  else
    local kind = ofUnits[trigger] or error(("world/remarks.lua: nothing is called %s"):format(trigger), 0)
    row.isplayer, row.motherType = 0, number == "" and tostring(kind) or kind .. "," .. number
    row.foeDBId, row.motherId = remark.of or Campaign.plan(remark.level).door.id, remark.place or 0
  end
  rows[id] = row
end
return rows
