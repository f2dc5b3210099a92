-- Fan levels, earned by playing; the row of level v has the id v + 1.
local Things = require "world.things"

local rows = {}
for level = 0, 12 do
  local peaches, coins, fights = 2 + math.floor(level / 3), 2 + math.floor(level / 2), 1 + math.floor(level / 4)
  table.insert(rows, {
    id = level + 1, level = level, exp = 10 * level ^ 2, diamond = 50 * level, power = peaches, coinBuy = coins, resetHardLevel = fights,
    description = ("每天可换桃子 %d 次|每天可换铜钱 %d 次|每天可加场 %d 次"):format(peaches, coins, fights),
    descriptionEN = ("Buy peaches %d times a day|Buy coins %d times a day|Daily extra rounds × %d"):format(peaches, coins, fights),
    chest = Things.id "gem",
  })
end
return rows
