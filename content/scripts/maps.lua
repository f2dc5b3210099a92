-- What the client asks about its maps: who stands where, and which tiles an area has.
local Store = require "store"

local BEFORE_FIRST_CITY = 132 -- a city's map id less this is its land
local TILE = 42 -- from one tile to the next, in the unit of a skill's reach

-- A column of each level whose foe stands in that city.
local function ofLevels(map, column)
  local land, values = Store.row("chapters", map - BEFORE_FIRST_CITY), {}
  for level in (land and land.levelId or ""):gmatch "%d+" do
    values[#values + 1] = Store.row("levels", tonumber(level))[column]
  end
  return unpack(values)
end

function getNpcsByMapId(map) return ofLevels(map, "triggerMonsterId") end

-- Each as "x,y".
function getHotAreaByMapId(map) return ofLevels(map, "server_place") end

-- The point comes as { [x] = 1, [y] = 2 }, so one whose numbers are equal has a single entry.
function getTilesByRound(point, direction, range)
  local at, tiles = {}, {}
  for number, axis in pairs(point) do at[axis] = number end
  local x, y = at[1] or at[2], at[2]
  for right = -range, range do
    for down = -range, range do
      if right ^ 2 + down ^ 2 <= range ^ 2 then tiles[#tiles + 1] = { x + right, y + down } end
    end
  end
  return tiles
end

function getSkillRange(point, direction, skill)
  local row = Store.row("skills", skill)
  return getTilesByRound(point, direction, row and row.AttackDistance // TILE or 0)
end
