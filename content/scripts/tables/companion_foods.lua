-- What each food gives Yuanxiao, out of 100: protein, fat, calcium, calories. Medicine and honey also cure him.
local Things = require "world.things"

local foods = {
  { "bun", "10,20,0,35" }, { "fish", "40,10,15,10" }, { "carrot", "5,0,15,15" }, { "milk", "15,20,40,10" },
  { "honey", "0,10,0,20", cures = 1 }, { "medicine", "0,0,0,0", cures = 1 },
}

local rows = {}
for line, food in ipairs(foods) do rows[line] = { id = Things.id(food[1]), server_gives = food[2], server_cures = food.cures or 0 } end
return rows
