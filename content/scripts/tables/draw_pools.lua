-- 1 is the free first card, 2 the pool of the first ten (which hold a plum), 3 and 4 the everyday pool.
-- The preview has three tabs: flame and plum, azure, the rest. The server draws by quality, in percent.
local Cast = require "world.cast"
local Things = require "world.things"

local function partners(least, most)
  local ids = {}
  for quality = most, least, -1 do
    for _, unit in ipairs(Cast.partners) do
      if unit.quality == quality then ids[#ids + 1] = unit.id end
    end
  end
  return table.concat(ids, ",")
end

local rows = {}
for id = 1, 4 do
  local one = id == 1 and 0 or 1
  rows[id] = {
    id = id, oneCastItem = Things.rewards(one .. " ticket-draw"), tenCastItem = Things.rewards "10 ticket-draw",
    oneCastCoin = Things.rewards(100 * one .. " gem"), tenCastCoin = Things.rewards "1000 gem",
    probabilityShow = "12,20,68", partnerList = table.concat({ partners(4, 5), partners(3, 3), partners(1, 2) }, "|"),
    server_chances = "35,33,20,9,3", server_flameBy = 50, server_bestOfTen = id == 2 and 4 or 3,
  }
end
return rows
