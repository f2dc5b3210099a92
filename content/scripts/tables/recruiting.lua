-- The draws of the recruiting post, free after a wait: 11 and 12 bring one or ten soldiers, 21 and 22 one or ten pieces of equipment.
-- A card comes from one of the pools, the best first, by the chances in percent.
local Cast = require "world.cast"
local Things = require "world.things"

local HOUR, DAY = 3600, 86400

-- Plain partners first, then the soldiers from quality 4 down.
local people = { {} }
for _, unit in ipairs(Cast.partners) do
  if unit.quality == 1 then table.insert(people[1], unit.id) end
end
for quality = 4, 1, -1 do
  local kinds = {}
  for _, unit in ipairs(Cast.ranks) do
    if unit.quality == quality then table.insert(kinds, unit.id) end
  end
  table.insert(people, kinds)
end
for place, pool in ipairs(people) do people[place] = table.concat(pool, ",") end

local sets = {}
for quality = 4, 2, -1 do
  local pieces = ("sword-Q, spear-Q, bow-Q, fan-Q, mallet-Q, helmet-Q, wristband-Q, clothes-Q, belt-Q, trousers-Q, shoes-Q")
    :gsub("Q", quality)
  table.insert(sets, Things.written(pieces, "ID", ","))
end

local kinds = { { pools = table.concat(people, "|"), chances = "2,1,5,17,75" }, { pools = table.concat(sets, "|"), chances = "1,9,90" } }

local function draw(id, count, wait, firstWait)
  local kind = kinds[math.floor(id / 10)]
  return { id = id, server_count = count, server_wait = wait, server_firstWait = firstWait,
    server_pools = kind.pools, server_chances = kind.chances }
end

return { draw(11, 1, 8 * HOUR, 0), draw(12, 10, 3 * DAY, DAY), draw(21, 1, DAY, 0), draw(22, 10, 7 * DAY, 3 * DAY) }
