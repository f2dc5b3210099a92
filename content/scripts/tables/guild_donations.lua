-- Five donations a day of each kind; the n-th costs n times the first and gives 10n guild coins.
local Things = require "world.things"

local kinds = { { "捐铜钱", 1000, "coin" }, { "捐宝石", 10, "gem" }, { "捐玉矿", 1, "ore-jade" } }

local rows = {}
for type, kind in ipairs(kinds) do
  for time = 1, 5 do
    table.insert(rows, {
      id = 10000 * type + time, type = type, time = time, name = kind[1], server_contribution = 20 * time,
      consume = Things.goods(kind[2] * time .. " " .. kind[3]), reward = Things.goods(10 * time .. " coin-guild"),
    })
  end
end
return rows
