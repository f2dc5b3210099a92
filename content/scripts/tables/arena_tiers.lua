-- A tier every hundred points. Its rivals are the robots whose points lie in it.
-- Five ids share an emblem, so the ids go up in fives.
local Store = require "store"
local Text = require "text"

local names = {
  { "路边", "Roadside" }, { "茶馆", "Teahouse" }, { "庙会", "Temple Fair" }, { "戏楼", "Playhouse" }, { "城楼", "City Gate" },
  { "云台", "Cloud Stage" }, { "大灯下", "Under the Great Lamp" },
}

local rows = {}
for tier, name in ipairs(names) do
  local id, rivals = 5 * tier - 4, {}
  for _, robot in ipairs(Store.rows("robots")) do
    local isHere = math.min(math.floor(robot.arenaPoints / 100) + 1, #names) == tier
    if isHere then rivals[#rivals + 1] = ("%d|%s|%s"):format(robot.id, robot.name, robot.english) end
  end
  rows[tier] = {
    id = id, name = name[1], nameID = Text.id("arena_tiers.name", id), point = 100 * (tier - 1), robotlist = table.concat(rivals, ","),
    -- The stars of the rivals' armies, and what reaching the tier brings once.
    server_stars = tier - 1, server_gold = 2000 * (tier - 1), server_gems = 10 * tier, server_coins = 20 * tier,
    say = { name = name },
  }
end
return rows
