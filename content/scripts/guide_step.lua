-- The kinds of tutorial steps. Each gives the columns for a step written as { id, kind, its target or other detail }.
local Step = {}

local POINTER, LETTER, DRUM, FOR_LEVEL, WAIT_FOR_A_WIN, AFTER_STORY, DRUM_AT_REST, READ_IN_BATTLE = 0, 1, 2, 3, 5, 6, 7, 9
local IN_THE_BOOK, LEVEL_START, IMMUNE, SICK, TELL_STORY, GIFT, OTHER_LINE = 10, 11, 13, 14, 16, 18, 21
local WAIT_FOR_EVENT, BEFORE_A_FIGHT, FIRST_STEP = 22, 23, 24
local FILM = 12
local CALIBRATION = 2
local SKIP_AT_ONCE, SKIP_AFTER_A_MOMENT = 1, 2
local MUST_WIN, ARROW, TEACH_ARROW, MOVING_ARROW = 3, 4, 5, 7
local ONLY_SHOWN, FOR_THE_STORY = "1", "7"
local FOR_A_SIGN = 2
local AFTER_A_DEFEAT = 1

function Step.nothing() return { waitTime = -1 } end
function Step.letter() return { guideType = LETTER, strViewType = "MainView", waitTime = 600 } end
function Step.win(level) return { guideType = WAIT_FOR_A_WIN, triggerInfo = level, finishType = MUST_WIN, waitTime = -1 } end
function Step.gift(goods) return { guideType = GIFT, isEnforce = 1, isOnlyView = 0, server_reward = goods } end

-- Tap this, on the screen that "view" names; "city" is the same on the main screen.
function Step.tap(target) return { finishInfo = target, isEnforce = 1 } end
function Step.city(target) return { finishInfo = target, isEnforce = 1, strViewType = "MainView", waitTime = 600 } end

-- The finger points at it for a moment, but the player may tap something else.
function Step.show(target) return { finishInfo = target, isEnforce = 0, triggerType = ONLY_SHOWN } end

-- A text to read. Unless it "waits", it is skipped when its screen does not come.
function Step.read() return { isEnforce = 1, isConfirm = 1, isSkip = SKIP_AFTER_A_MOMENT, diaLocation = "-20,-200" } end

-- The same, once the player opens that page. Above it there may be another one.
function Step.onceOpened()
  local row = Step.read()
  row.isSkip, row.isOnlyView = 0, 0
  return row
end

-- In a running battle: the finger points at something new for a moment. Steps that don't stop a battle speak above its stage.
function Step.point(target)
  return { finishInfo = target, isEnforce = 0, isSkip = SKIP_AT_ONCE, strViewType = "ScreenModule", triggerType = ONLY_SHOWN }
end

-- In a battle, and skipped once that has ended. Under the mask the beat waits; "drumAlong" and "cheer" let it run.
local function inBattle(pad, masked)
  return {
    guideType = DRUM, arrowType = ARROW, strViewType = "ScreenModule", finishInfo = pad, isEnforce = masked, isSkip = SKIP_AT_ONCE,
    diaLocation = "-20,60",
  }
end
function Step.drum(pad) return inBattle(pad, 1) end
function Step.drumAlong(pad) return inBattle(pad, 0) end
function Step.cheer()
  local row = inBattle(nil, 0)
  row.startBeHavior = 1         -- foes that did not act in the step before do so again
  return row
end
-- The same while a scene with that id (world/stories.lua) plays. The battle goes on when the pad has been struck.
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
-- The same, but it waits until the first sign of a great blow hangs over the army. A fight that ends before has no such lesson.
function Step.atASign(pad)
  local row = inBattle(pad, 1)
  row.guideType, row.triggerInfo, row.waitTime = LEVEL_START, FOR_A_SIGN, 100
  return row
end

-- The steps of a lesson that a battle starts: each leads to the next id. The foes do not act until the pad has been struck.
function Step.drumAtRest(pad)
  local row = inBattle(pad, 1)
  row.guideType, row.stopBeHavior = DRUM_AT_REST, 0
  return row
end
function Step.readInBattle()
  return {
    guideType = READ_IN_BATTLE, isEnforce = 1, isConfirm = 1, isSkip = SKIP_AT_ONCE, strViewType = "ScreenModule", diaLocation = "-20,60",
  }
end
-- The button with the other ways to drum stays on the screen for the rest of the fight.
function Step.calibrate()
  local row = inBattle(nil, 1)
  row.isInputCommand, row.arrowType = CALIBRATION, TEACH_ARROW
  return row
end

-- Plays that scene of world/stories.lua; a step "afterStory" explains what was said.
function Step.tellStory(scene)
  return { guideType = TELL_STORY, triggerInfo = scene, strViewType = "ScreenModule", isSkip = SKIP_AT_ONCE }
end
function Step.afterStory(scene)
  return {
    guideType = AFTER_STORY, triggerInfo = scene, isEnforce = 1, isConfirm = 1, isSkip = SKIP_AT_ONCE, strViewType = "ScreenModule",
    diaLocation = "-20,60",
  }
end

function Step.inTheBook() return { guideType = IN_THE_BOOK, strViewType = "TurnningView", isEnforce = 0, diaLocation = "-330,-284" } end

-- Starts another line of the tutorial at "line,guide,step".
function Step.otherLine(place) return { guideType = OTHER_LINE, triggerInfo = place, waitTime = -1 } end

-- For lines that wait for a moment: the player's first step in a land, the monster of the guide's level, an event.
local function toRead(kind)
  local row = Step.read()
  row.guideType, row.isSkip = kind, 0
  return row
end
function Step.firstStep() return toRead(FIRST_STEP) end
function Step.beforeAFight() return toRead(BEFORE_A_FIGHT) end
function Step.beforeTryingAgain()
  local row = toRead(BEFORE_A_FIGHT)
  row.triggerInfo = AFTER_A_DEFEAT
  return row
end
-- The films of a land. One of them has to be watched for a moment: "text,part" is its title.
function Step.film(title) return { guideType = FILM, triggerInfo = title .. ",2", isEnforce = 1, isSkip = SKIP_AFTER_A_MOMENT } end
function Step.event(name) return { guideType = WAIT_FOR_EVENT, triggerInfo = name } end

-- Yuanxiao's health: whether anything can make him ill, and the number of meals after which the next one does.
function Step.immune(on) return { guideType = IMMUNE, triggerInfo = on, isEnforce = 1 } end
function Step.sick(meals) return { guideType = SICK, triggerInfo = meals .. ",1" } end

-- Like "tap", once the player has that level.
function Step.forLevel(level) return { guideType = FOR_LEVEL, triggerInfo = level, isEnforce = 1 } end

function Step.rows(steps)
  local rows = {}
  for line, step in ipairs(steps) do
    local row = step[2](step[3])
    row.id, row.descripe, row.descripeEN = step[1], step.zh or "0", step.en
    row.finishInfo, row.triggerInfo = step.target or row.finishInfo or "0", step.level or row.triggerInfo or "0"
    row.guideLineID, row.videoID = step.line, step.system
    -- Yuanxiao says the English text aloud, except in the drum lessons, where the beat must be heard, and in the picture book, which is
    -- read aloud itself. The clips come from tools/Voices.
    row.audioIDEN = step.en and not row.arrowType and row.guideType ~= IN_THE_BOOK and "step-" .. step[1] or nil
    -- A finger that shows a way: "x,y,direction,percent,way,speed", see KeyInputGuideView.
    if step.shows then row.arrowType, row.advancedArray = MOVING_ARROW, step.shows end
    row.strViewType, row.diaLocation = step.view or row.strViewType, step.at or row.diaLocation
    row.waitTime, row.guideType = step.wait or row.waitTime, row.guideType or POINTER
    row.isSkip, row.untilWon, row.callsAfter = step.waits and 0 or row.isSkip, step.untilWon, step.callsAfter
    row.isServer = (step.saves or step.back) and 1 or 0
    row.serverData = step.back and math.floor(step.back / 100) .. "," .. step.back
    -- A feature's screen may have pages of its own open above it. Above a battle, that would be the pause menu.
    row.isOnlyView = row.isOnlyView or row.isSkip == SKIP_AFTER_A_MOMENT and row.strViewType ~= "ScreenModule" and 0 or 1
    row.isBg, row.triggerType, row.triggerEventType = step.clear and 0 or 1, row.triggerType or "0", "onClick"
    row.isGlobalGuideID, row.scrollViewValue, row.stopBeHavior = -1, -1, row.stopBeHavior or -1
    rows[line] = row
  end
  return rows
end

return Step
