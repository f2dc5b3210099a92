-- What a lamp of the mirror adds at a level, by the quality of the piece that it lights, and what the level costs.
-- The id is the lamp's number, the level and the quality, one after the other: 2153 is the coat's lamp at level 15 on a blue piece.
-- "type" is the place of equipment whose piece the lamp lights.
local Mirror = require "world.mirror"

local columns = { attack = "at", defence = "df", life = "hp" }

local rows = {}
for lamp, kind in ipairs(Mirror.lamps) do
  for level = 1, Mirror.lastLevel do
    for quality = 1, Mirror.qualities do
      table.insert(rows, {
        id = tonumber(lamp .. level .. quality), type = kind.place, level = level, quality = quality,
        expNeed = Mirror.need(level), needCoin = Mirror.coins(level, quality), [columns[kind.gives]] = Mirror.light(level, quality),
        promoteID = level % Mirror.levelsPerStar == 0 and level < Mirror.lastLevel and tonumber(lamp .. level) or 0,
      })
    end
  end
end
return rows
