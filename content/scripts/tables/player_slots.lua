-- One passive slot, one more every twenty levels, and one attribute point a level.
local Balance = require "world.balance"

local rows = {}
for level = 1, Balance.lastLevel do
  rows[level] = { id = level, level = level, passiveSkillNum = 1 + math.floor(level / 20), attributePoints = level - 1 }
end
return rows
