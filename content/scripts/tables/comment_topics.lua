-- Every level has a thread of comments and videos under its own id, and sharing them is free.
local Campaign = require "world.campaign"

return {
  ids = Campaign.allLevelIds,
  make = function(id)
    local plan = Campaign.plan(id)
    return plan and { id = id, name = plan.name[1], downloadCost = 0 }
  end,
}
