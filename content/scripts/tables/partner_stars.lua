-- Each star adds a tenth. The next one takes copies of the partner and jade partners of its race; plain ones take no stars.
local Cast = require "world.cast"

local copies, jades = { 1, 1, 2, 2, 3 }, { 0, 1, 1, 2, 2 }
local JADE, TENTH = 2002, 100000

local rows = {}
for _, unit in ipairs(Cast.partners) do
  local last, quality = unit.quality == 1 and 0 or #copies, 2000 + unit.quality
  for star = 0, last do
    local rises, share = star < last, star * TENTH
    table.insert(rows, {
      id = unit.id * 100 + star, PartnerID = unit.id, starLv = star, qualityID = quality,
      nextStar = rises and star + 1 or last == 0 and 0 or -1,
      starUpCostByID = rises and ("%d,%d,%d"):format(unit.id, quality, copies[star + 1]) or nil,
      starUpCostByRace = rises and jades[star + 1] > 0 and ("%d,%d,%d"):format(unit.race, JADE, jades[star + 1]) or nil,
      attrPercentage = star > 0 and ("AtMin,%d|AtMax,%d"):format(share, share) or nil,
    })
  end
end
return rows
