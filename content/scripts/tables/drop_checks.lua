-- What a prop on the stage of each land may drop.
local Things = require "world.things"
local lands = require "world.lands"

local rows = {}
for chapter, land in ipairs(lands) do
  rows[chapter] = { id = chapter, item = "{" .. Things.written(land.material .. ", book-exp", "ID", ",") .. "}" }
end
return rows
