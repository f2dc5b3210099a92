-- Every level has a thread of comments and videos under its own id, every unit one of comments under 100000 + its id. Sharing is free.
local Campaign = require "world.campaign"
local Cast = require "world.cast"

local OF_UNITS = 100000

return {
  ids = function()
    local ids = Campaign.allLevelIds()
    for _, unit in ipairs(Cast.all) do ids[#ids + 1] = OF_UNITS + unit.id end
    return ids
  end,
  make = function(id)
    local plan, unit = Campaign.plan(id), Cast.byId[id - OF_UNITS]
    local name = plan and plan.name or unit and unit.name
    return name and { id = id, name = name[1], downloadCost = 0 }
  end,
}
