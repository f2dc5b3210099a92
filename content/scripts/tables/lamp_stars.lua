-- Every tenth level a lamp needs a new wick before it can rise further; each time it gains a star. The id is the lamp's number and the
-- level.
local Mirror = require "world.mirror"
local Things = require "world.things"

local rows = {}
for lamp in ipairs(Mirror.lamps) do
  for star = 1, Mirror.lastLevel // Mirror.levelsPerStar - 1 do
    local level = star * Mirror.levelsPerStar
    table.insert(rows, {
      id = tonumber(lamp .. level), type = lamp, level = level, star = star,
      needMatID1 = Things.id "soul-dust", needMatNum1 = star,
      needMatID2 = star > 3 and Things.id "sun-stone" or 0, needMatNum2 = math.max(star - 3, 0),
    })
  end
end
return rows
