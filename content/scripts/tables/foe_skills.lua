-- A foe has one skill, whatever its level.
local Campaign = require "world.campaign"

return Campaign.perFoeLevel(function(id, foe) return { id = id, skillIds = (foe.model * 100 + 1) .. "|100" } end)
