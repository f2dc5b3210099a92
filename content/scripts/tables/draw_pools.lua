-- 4 is the free first card, an azure partner; 2 the pool of the first ten cards, with one plum partner; 3 the everyday pool.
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

-- Half of the partners are there from the start. The others come to town one by one, when the land before theirs has been won (or, at 2-2
-- and 3-6, when they join by themselves), so that each evening has a new face.
local arrivals = {}
for level, names in pairs {
  [1008] = "lisheng", [2002] = "zhazha", [2008] = "bangbang ahu", [3006] = "daodao", [4008] = "haiyue", [5008] = "manman", [6008] = "zhuyi",
} do
  for name in names:gmatch "%S+" do table.insert(arrivals, Things.id(name) .. "|" .. level) end
end
table.sort(arrivals)

local FIRST_TEN, EVERYDAY, FIRST_CARD = 2, 3, 4

local rows = {}
for line, id in ipairs { FIRST_TEN, EVERYDAY, FIRST_CARD } do
  local paid = id ~= FIRST_CARD
  rows[line] = {
    id = id, oneCastItem = paid and Things.rewards "1 ticket-draw" or nil, tenCastItem = Things.rewards "10 ticket-draw",
    oneCastCoin = paid and Things.rewards "100 gem" or nil, tenCastCoin = Things.rewards "1000 gem",
    probabilityShow = "12,20,68", partnerList = table.concat({ partners(4, 5), partners(3, 3), partners(1, 2) }, "|"),
    arrivals = table.concat(arrivals, ","),
    server_chances = paid and "35,33,20,9,3" or "0,0,100,0,0", server_flameBy = 50,
    server_gift = paid and Things.goods "soul-dust" or nil, server_bestOfTen = id == FIRST_TEN and 4 or 3,
  }
end
return rows
