-- Five stages for each achievement, each twice the one before; stage k gives 10k gems and 10k honour.
local Store = require "store"
local Things = require "world.things"

return Store.steps(Store.rows "achievements", 10, 1, 5, function(achievement, stage)
  return {
    typeID = achievement.id, param = math.min(achievement.server_base * 2 ^ (stage - 1), achievement.server_most or math.huge),
    reward = Things.rewards(("%d gem, %d honour"):format(10 * stage, 10 * stage)), icon = achievement.icon,
  }
end)
