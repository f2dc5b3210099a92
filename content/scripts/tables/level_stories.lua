-- The steps at which a level stops for a conversation. Each has the id of its row in dialogues.lua.
local Campaign = require "world.campaign"
local Store = require "store"

local LEVEL_START, LEVEL_END, TALK, GIVE_DRUMS, THEIRS = 1, 2, 4, 7, 2

local rows, opened = {}, {}
for _, id in ipairs(Store.ids "dialogues") do
  local isOpening, level = id % 10 == 1, math.floor(id / 10)
  if Campaign.plan(level) then
    opened[level] = opened[level] or isOpening
    table.insert(rows, {
      id = id, LevelId = level, TriggerPoint = isOpening and LEVEL_START or LEVEL_END, TriggerType = TALK, TeamType = THEIRS,
      DialogueId = id, isEnd = isOpening and 0 or 1, movePos = "0", DialogueBubble = "0",
    })
  end
end

-- Levels that bring a new command (see "comboLevelId"). It is shown as their opening ends, so those without one have an empty one.
for _, level in ipairs { 1002, 1003, 1004, 1007, 2002, 2006 } do
  if not opened[level] then
    table.insert(rows, { id = level * 10 + 1, LevelId = level, TriggerPoint = LEVEL_START, TriggerType = GIVE_DRUMS, TeamType = THEIRS, isEnd = 0,
      movePos = "0", DialogueBubble = "0" })
  end
end
return rows
