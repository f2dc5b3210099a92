-- The steps at which a level stops for a conversation. Each has the id of its row in dialogues.lua.
local Campaign = require "world.campaign"
local Store = require "store"

local LEVEL_START, LEVEL_END, TALK, THEIRS = 1, 2, 4, 2

local rows = {}
for _, id in ipairs(Store.ids "dialogues") do
  local isOpening, level = id % 10 == 1, math.floor(id / 10)
  if Campaign.plan(level) then
    table.insert(rows, {
      id = id, LevelId = level, TriggerPoint = isOpening and LEVEL_START or LEVEL_END, TriggerType = TALK, TeamType = THEIRS,
      DialogueId = id, isEnd = isOpening and 0 or 1, movePos = "0", DialogueBubble = "0",
    })
  end
end
return rows
