-- The free draws of the recruiting post: 11 and 12 bring one or ten soldiers, 21 and 22 one or ten pieces of equipment.
-- A card comes from one of the pools, the best first, by the chances in percent.
local Cast = require "world.cast"
local Things = require "world.things"

local HOUR, DAY = 3600, 86400

local soldiers = {}
for place, unit in ipairs(Cast.soldiers) do soldiers[place] = unit.id end

local sets = {}
for quality = 4, 2, -1 do
  local pieces = ("sword-Q, spear-Q, bow-Q, fan-Q, mallet-Q, helmet-Q, wristband-Q, clothes-Q, belt-Q, trousers-Q, shoes-Q"):gsub("Q", quality)
  table.insert(sets, Things.written(pieces, "ID", ","))
end

local kinds = { { pools = table.concat(soldiers, ","), chances = "100" }, { pools = table.concat(sets, "|"), chances = "1,9,90" } }

local function draw(id, count, wait, firstWait)
  local kind = kinds[math.floor(id / 10)]
  return { id = id, server_count = count, server_wait = wait, server_firstWait = firstWait,
    server_pools = kind.pools, server_chances = kind.chances }
end

return { draw(11, 1, 8 * HOUR, 0), draw(12, 10, 3 * DAY, DAY), draw(21, 1, DAY, 0), draw(22, 10, 7 * DAY, 3 * DAY) }
