-- The ultimates to choose from beside that of the own people.
local Ultimates = require "world.ultimates"

local rows = {}
for line, ultimate in ipairs(Ultimates) do rows[line] = { id = ultimate.id, server_level = ultimate.level } end
return rows
