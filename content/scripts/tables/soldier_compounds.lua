-- Five soldiers are merged into one. The sum of their "ratio", divided by a quality's "successRatio", is the chance of that quality.
local Cast = require "world.cast"
local Things = require "world.things"

local rows = {}
for quality = 1, 5 do
  local kinds = {}
  for _, unit in ipairs(Cast.ranks) do
    if unit.quality == quality then table.insert(kinds, unit.id) end
  end
  local worth = 3 ^ (quality - 1)
  local needed = 3 * worth
  rows[quality] = {
    id = quality, ratio = worth, successRatio = needed, uiRatio = worth, uiSuccessRatio = needed,
    soldiersID = table.concat(kinds, ","), server_extra = Things.goods(10 * quality .. " piece-soldier"),
  }
end
return rows
