-- Each star adds a step to the quality, and to the attack or to the partner's knack. The next one takes starless copies of the partner
-- and jade partners of its race. Plain partners take no stars.
local Balance = require "world.balance"
local Cast = require "world.cast"
local Knacks = require "world.knacks"

local copies, jades = { 1, 1, 2, 2, 3 }, { 0, 1, 1, 2, 2 }
local JADE, WHOLE = 2002, 1000000
local HIGHEST, TAKES_NONE = 0, -1

local rows = {}
for _, unit in ipairs(Cast.partners) do
  local last, quality = Balance.lastStar(unit), 2000 + unit.quality
  for star = 0, last do
    local rises = star < last
    table.insert(rows, {
      id = unit.id * 100 + star, PartnerID = unit.id, starLv = star, qualityID = quality + star,
      nextStar = rises and star + 1 or last == 0 and TAKES_NONE or HIGHEST,
      starUpCostByID = rises and ("%d,%d,%d"):format(unit.id, quality, copies[star + 1]) or nil,
      starUpCostByRace = rises and jades[star + 1] > 0 and ("%d,%d,%d"):format(unit.race, JADE, jades[star + 1]) or nil,
      attrPercentage = "AtkAdd," .. Balance.round(Balance.starSize(star) * WHOLE), knacks = Knacks.of(unit.id, star // 2),
    })
  end
end
return rows
