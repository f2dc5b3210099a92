-- The steps of the tutorial; the id is line × 100 + place. "target" is the node to tap, on the screen that "view" names.
local AFTER_THE_STEP_BEFORE, ON_THE_SCREEN, AFTER_A_LEVEL = 1, 6, 5
local POINTER, LETTER, DRUMMING, WAIT_FOR_A_WIN = 0, 1, 2, 5

local steps = {
  { id = 1, kind = LETTER, trigger = ON_THE_SCREEN, view = "MainView",
    "大灯又灭了。带上鼓，来灯影班。", "The great lamp is out again. Bring your drums to the Lantern Company." },
  { id = 2, view = "MainView", target = "btnCampaign", saves = true, "靴子在街上吵架，过去看看。", "Boots are quarrelling in the street. Go and see." },
  { id = 3, view = "BattleQueueView", target = "btnStart", "人齐了，出征吧。", "Everybody is here. Set out." },
  { id = 4, kind = DRUMMING, "踩着拍子按进攻。", "Press Attack on the beat." },
  { id = 5, kind = WAIT_FOR_A_WIN, trigger = AFTER_A_LEVEL, info = 1001, saves = true, last = true },
  { id = 101, trigger = AFTER_A_LEVEL, info = 1002, view = "MainView", target = "bagTrans", saves = true, last = true,
    "赢来的东西都在背包里，打开看看。", "All you win goes into your bag. Open it." },
}

local rows = {}
for line, step in ipairs(steps) do
  rows[line] = {
    id = step.id, guideLineID = math.floor(step.id / 100), guideType = step.kind or POINTER,
    triggerType = step.trigger or AFTER_THE_STEP_BEFORE, triggerInfo = step.info or "0", isInputCommand = step.kind == DRUMMING and 1 or 0,
    strViewType = step.view, finishInfo = step.target or "0", triggerEventType = step.target and "OnClick", arrowType = step.target and 4,
    descripe = step[1] or "0", descripeEN = step[2], isServer = step.saves and 1 or 0, isEnd = step.last and 1 or 0,
    isGlobalGuideID = -1, scrollViewValue = -1, stopBeHavior = -1,
  }
end
return rows
