-- The stages that each achievement names, each twice the one before; stage k gives 10k gems and 10k honour.
local Store = require "store"
local Things = require "world.things"

local rows = {}
for _, achievement in ipairs(Store.rows "achievements") do
  for id in achievement.targetID:gmatch "%d+" do
    local stage, base = id - 10 * achievement.id, achievement.server_base
    rows[#rows + 1] = {
      id = tonumber(id), typeID = achievement.id, icon = achievement.icon,
      reward = Things.rewards(("%d gem, %d honour"):format(10 * stage, 10 * stage)),
      param = achievement.server_lands and achievement.server_lands + stage - 1 .. "," .. base
        or math.min(base * 2 ^ (stage - 1), achievement.server_most or math.huge),
    }
  end
end
return rows
