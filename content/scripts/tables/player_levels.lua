-- "power" is how many peaches the player holds, "exp" the experience from this level to the next.
local Balance = require "world.balance"
local Store = require "store"
local Text = require "text"
local Things = require "world.things"

local opening = {}
for _, feature in ipairs(Store.rows "features") do
  if feature.isAdvanceNotice == 1 then
    local level = tonumber(feature.parameter:match("^[^,]+"))
    opening[level] = (opening[level] and opening[level] .. "|" or "") .. Text.id("features.name", feature.id)
  end
end

local rows = {}
for level = 1, Balance.lastLevel do
  rows[level] = {
    id = level, power = 100 + math.floor(0.8 * level), exp = 50 * level,
    reward = level > 1 and Things.rewards "5 peach" or nil, desc = opening[level],
  }
end
return rows
