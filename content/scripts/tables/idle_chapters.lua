-- Each land adds its own goods to the idle reward.
local Things = require "world.things"
local lands = require "world.lands"

local rows = {}
for chapter, land in ipairs(lands) do rows[chapter] = { id = chapter, NewReward = Things.id(land.material) } end
return rows
