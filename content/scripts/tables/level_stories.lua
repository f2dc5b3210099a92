-- The points at which a level stops for a conversation, with the same ids as the rows in dialogues.lua,
-- and the scenes of world/stories.lua.
local Campaign = require "world.campaign"
local Store = require "store"
local Stories = require "world.stories"

local LEVEL_START, LEVEL_END, GUIDE_END = 1, 2, 12
local TALK, DEAL_A_CARD, GIVE_DRUMS = 4, 5, 7
local OURS, THEIRS = 1, 2

-- The names of StoryType, StoryAction, HeroType and RoleState.
local triggers = {
  RizizPosition = 3, MonsterDied = 4, RoleAnimationEnd = 5, MonsterAnimationStart = 6, Lianji = 7, WeatherOnClick = 8, MyRoleDoAction = 9,
  RoleHP = 10, DefaultValue = 11,
}
local actions = {
  Animation = 1, CreateObject = 2, Guide = 3, Dialogue = 4, GiveBattleBack = 6, GiveButtonsBack = 7, DialogueThenGuide = 8,
  OpenDialogueThenGuide = 9, QuietDialogue = 10,
}
local ours = { player = 1, hero = 2, all = 3, mercenary = 4 }
local acts = { Jump = 0, Attack = 4, Victory = 5 }
local ALL_FOES, motions = 10000, { Listen = 3 }

-- These name a foe by its station first.
local ofFoes = { MonsterDied = true, MonsterAnimationStart = true, RoleHP = true }

local rows, opened = {}, {}

local function add(row)
  row.TeamType, row.isEnd, row.movePos = row.TeamType or THEIRS, row.isEnd or 0, row.movePos or "0"
  row.DialogueBubble = row.DialogueBubble or "0"
  rows[#rows + 1] = row
end

for _, id in ipairs(Store.ids "dialogues") do
  local level, place = math.floor(id / 10), id % 10
  local plan = place <= 2 and Campaign.plan(level)
  if plan then
    opened[level] = opened[level] or place == 1
    -- A unit that joins after a boss fight is introduced when the farewell is over.
    local joining = place == 2 and Stories.joining(plan)
    add { id = id, LevelId = level, TriggerPoint = place == 1 and LEVEL_START or LEVEL_END, TriggerType = TALK, DialogueId = id,
      isEnd = place == 2 and not joining and 1 or 0 }
    if joining then
      add { id = id + 1, LevelId = level, TriggerPoint = LEVEL_END, TriggerType = DEAL_A_CARD, TargetId = joining.id, isEnd = 1 }
    end
  end
end

-- Levels that bring a new command (see "comboLevelId"). The command is shown as the opening ends, so
-- levels without an opening have an empty one.
for _, level in ipairs { 1002, 1003, 1004, 1007, 2002, 2006 } do
  if not opened[level] then add { id = level * 10 + 1, LevelId = level, TriggerPoint = LEVEL_START, TriggerType = GIVE_DRUMS } end
end

-- The lesson of 1-3 hides everything but its own pad.
add { id = 10033, LevelId = 1003, TriggerPoint = GUIDE_END, TriggerParameter = 601, TriggerType = GIVE_DRUMS }

-- What Yuanxiao says at home when he falls ill once more, gets well, and is given food that does not cure him.
for place, line in ipairs {
  { "又打喷嚏了。给我颗药？", "I'm sneezing again. Some medicine?" },
  { "好了！碗呢？", "All better! Where's my bowl?" },
  { "好吃，可不治病。", "Tasty. But it doesn't cure me." },
} do
  add {
    id = 9001 + place, LevelId = 0, TriggerPoint = 11, TriggerType = actions.Animation,
    DialogueBubble = line[1], EngDialogueBubble = line[2],
  }
end

for _, scene in ipairs(Stories.scenes) do
  local trigger, numbers = scene.on:match "^(%a+):?(.*)$"
  if ofFoes[trigger] then numbers = math.floor(scene.id / 10) * 10 + tonumber(numbers:match "^%d+") .. numbers:gsub("^%d+", "") end
  add {
    id = scene.id, LevelId = 0, TriggerPoint = triggers[trigger] .. (numbers ~= "" and "," .. numbers or ""),
    TriggerType = actions[scene.does], TeamType = ours[scene.who] and OURS,
    TargetId = scene.who == "foes" and ALL_FOES or ours[scene.who], OurAnimation = acts[scene.act],
    EnemyAnimation = motions[scene.act], isPause = scene.stays and 1,
    CreateId = scene.makes, movePos = scene.at, DialogueId = scene.talk and scene.id, WaitTime = scene.wait,
    DialogueBubble = scene.says and scene.says[1], EngDialogueBubble = scene.says and scene.says[2],
  }
end
return rows
