-- The bags by type: 1 materials, 2 gifts, 3 pieces and spirits, 4 equipment, 6 idle rewards, 8 partners, 10 soul weapons, 11 worn.
local Things = require "world.things"

local rows = {}
for line, bag in ipairs { 1, 2, 3, 4, 6, 8, 10, 11 } do
  local grows = bag == 4 or bag == 8
  rows[line] = {
    id = bag, bagIndex = bag, defaultBagLimit = 100, maxBagLimit = grows and 300 or 100,
    canExtendBag = grows and 1 or 0, extendBagLimit = grows and 10 or 0, extendCost = grows and Things.goods "50 gem" or nil,
  }
end
return rows
