-- The ultimates that can be chosen besides that of the player's own people.
local Ultimates = require "world.ultimates"

local rows = {}
for line, ultimate in ipairs(Ultimates) do rows[line] = { id = ultimate.id, server_level = ultimate.level } end
return rows
