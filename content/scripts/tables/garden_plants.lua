-- What grows from each seed, under the seed's id; world/garden.lua has the lines.
local Things = require "world.things"

local rows = {}
for line, plant in ipairs(require "world.garden") do
  rows[line] = {
    id = Things.id(plant.seed), server_weathers = plant.weathers, server_grows = plant.grows, server_calls = plant.calls,
    server_likes = Things.goods(plant.likes), server_gift = Things.goods(plant.gift),
  }
end
return rows
