-- One step for each feature that is announced at a player level; it has the feature's id.
local Store = require "store"

local FEATURE_OPENS = 4

local rows = {}
for _, feature in ipairs(Store.rows "features") do
  local level, name = feature.parameter:match("^%d+"), feature.say.name
  if level and feature.isAdvanceNotice == 1 then
    table.insert(rows, {
      id = feature.id, triggerType = FEATURE_OPENS, triggerInfo = level, strViewType = "MainView", finishInfo = "0", isEnd = 1,
      descripe = ("%s开了，去看看。"):format(name[1]), descripeEN = ("New: %s. Have a look."):format(name[2]),
      isGlobalGuideID = -1, scrollViewValue = -1, stopBeHavior = -1,
    })
  end
end
return rows
