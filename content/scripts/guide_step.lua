-- The kinds of tutorial steps. Each gives the columns for a step written as { id, kind, its target or other detail }.
local Step = {}

local POINTER, LETTER, DRUM, WAIT_FOR_A_WIN, LEVEL_START, GIFT = 0, 1, 2, 5, 11, 18
local SKIP_AT_ONCE, SKIP_AFTER_A_MOMENT = 1, 2
local MUST_WIN, ARROW = 3, 4
local ONLY_SHOWN, FOR_THE_STORY = "1", "7"

function Step.nothing() return { waitTime = -1 } end
function Step.letter() return { guideType = LETTER, strViewType = "MainView", waitTime = 600 } end
function Step.win(level) return { guideType = WAIT_FOR_A_WIN, triggerInfo = level, finishType = MUST_WIN, waitTime = -1 } end
function Step.gift(goods) return { guideType = GIFT, isEnforce = 1, strViewType = "MainView", waitTime = 1500, server_reward = goods } end

-- Tap this, on the screen that "view" names; "city" is the same on the main screen.
function Step.tap(target) return { finishInfo = target, isEnforce = 1 } end
function Step.city(target) return { finishInfo = target, isEnforce = 1, strViewType = "MainView", waitTime = 600 } end

-- Only to be read. Unless it "waits", it is passed over when its screen does not come.
function Step.read() return { isEnforce = 1, isConfirm = 1, isSkip = SKIP_AFTER_A_MOMENT, diaLocation = "-20,-200" } end

-- In a battle that goes on meanwhile: the finger shows something new for a moment.
function Step.point(target)
  return { finishInfo = target, isEnforce = 0, isSkip = SKIP_AT_ONCE, strViewType = "ScreenModule", triggerType = ONLY_SHOWN }
end

-- In a battle, and passed over once that has ended. Under the mask the beat waits; "drumAlong" and "cheer" let it run.
local function inBattle(pad, masked)
  return {
    guideType = DRUM, arrowType = ARROW, strViewType = "ScreenModule", finishInfo = pad, isEnforce = masked, isSkip = SKIP_AT_ONCE,
    diaLocation = masked == 1 and "-20,60" or "-20,210",
  }
end
function Step.drum(pad) return inBattle(pad, 1) end
function Step.drumAlong(pad) return inBattle(pad, 0) end
function Step.cheer() return inBattle(nil, 0) end
-- The same while a scene of that id (world/stories.lua) has the floor. The battle goes on when the pad has been struck.
function Step.inScene(pad)
  local row = inBattle(pad, 0)
  row.triggerType, row.isEnd = FOR_THE_STORY, 1
  return row
end
function Step.levelStart(pad)
  local row = inBattle(pad, 1)
  row.guideType, row.isSkip, row.waitTime = LEVEL_START, 0, 2000
  return row
end

function Step.rows(steps)
  local rows = {}
  for line, step in ipairs(steps) do
    local row = step[2](step[3])
    row.id, row.descripe, row.descripeEN = step[1], step.zh or "0", step.en
    row.finishInfo, row.triggerInfo = row.finishInfo or "0", step.level or row.triggerInfo or "0"
    row.strViewType, row.diaLocation = step.view or row.strViewType, step.at or row.diaLocation
    row.waitTime, row.guideType = step.wait or row.waitTime, row.guideType or POINTER
    row.isSkip = step.waits and 0 or row.isSkip
    row.isServer = (step.saves or step.back) and 1 or 0
    row.serverData = step.back and math.floor(step.back / 100) .. "," .. step.back
    -- A feature's screen may have open pages of its own above it.
    row.isOnlyView = row.isSkip == SKIP_AFTER_A_MOMENT and 0 or 1
    row.isBg, row.triggerType, row.triggerEventType = step.clear and 0 or 1, row.triggerType or "0", "onClick"
    row.isGlobalGuideID, row.scrollViewValue, row.stopBeHavior = -1, -1, -1
    rows[line] = row
  end
  return rows
end

return Step
