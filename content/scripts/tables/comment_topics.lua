-- Every level has a thread of comments under its own id, every unit one under 100000 + its id, and the films of a land one under the id of
-- their lesson. Sharing is free; watching a film of the far lands costs a few coins, once.
local Campaign = require "world.campaign"
local Cast = require "world.cast"

local lessons = require "tables.guide_videos"

local OF_UNITS = 100000
local FAR_LANDS, COINS = 500, 20
local byId = {}
for _, lesson in ipairs(lessons) do byId[lesson.id] = lesson end

return {
  ids = function()
    local ids = Campaign.allLevelIds()
    for _, unit in ipairs(Cast.all) do ids[#ids + 1] = OF_UNITS + unit.id end
    for _, lesson in ipairs(lessons) do ids[#ids + 1] = lesson.id end
    return ids
  end,
  make = function(id)
    local plan, unit = Campaign.plan(id), Cast.byId[id - OF_UNITS]
    local name = plan and plan.name or unit and unit.name or byId[id] and { byId[id].name }
    return name and { id = id, name = name[1], downloadCost = byId[id] and id >= FAR_LANDS and COINS or 0 }
  end,
}
