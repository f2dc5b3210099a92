-- A foe has one skill, whatever its level.
local Campaign = require "world.campaign"
local Props = require "world.props"

local function row(id, model) return { id = id, skillIds = (model * 100 + 1) .. "|100" } end

local foes = Campaign.perFoeLevel(function(id, foe) return row(id, foe.model) end)
return Props.join(foes, true, function(id, prop) return row(id, prop.id) end)
