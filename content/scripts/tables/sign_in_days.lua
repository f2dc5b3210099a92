-- The days of a week, times the number of the week; the last three days of a long month give gems.
local Things = require "world.things"

local week = { { 1000, "coin" }, { 1, "book-exp" }, { 10, "gem" }, { 1, "ticket-sweep" }, { 1, "moon-stone" }, { 1, "forge-stone" },
  { 1, "ticket-draw" } }

local rows = {}
for day = 1, 31 do
  local count, key = unpack(week[(day - 1) % 7 + 1])
  local vipDay = day % 7 == 3 and day <= 28 -- on this day a fan of the week's level gets the reward twice
  rows[day] = {
    id = day, itemId = Things.id(day > 28 and "gem" or key), count = day > 28 and 50 or count * math.ceil(day / 7),
    vip = vipDay and 1 or 0, vipLevel = vipDay and math.ceil(day / 7) or 0,
  }
end
return rows
