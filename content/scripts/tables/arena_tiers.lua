-- A tier every hundred points. Its rivals are the robots whose points lie in it.
-- Five ids share an emblem, so the ids go up in fives.
local Store = require "store"
local Text = require "text"

local names = {
  { "路边", "Roadside" }, { "茶馆", "Teahouse" }, { "庙会", "Temple Fair" }, { "戏楼", "Playhouse" }, { "城楼", "City Gate" },
  { "云台", "Cloud Stage" }, { "大灯下", "Under the Great Lamp" },
}

-- What a tier adds to the ring, and the trees of its robots: each tier's robots can do one thing more than those before.
local FIRST_WEATHER, FIRST_TOWERS = 2, 3
-- By what share a rival's army is stronger than the player's; and a robot friend's army than its own stars make it.
local lead = { 0, 0.1, 0.15, 0.2, 0.3, 0.35, 0.4 }
local strength = { 0, 0.1, 0.3, 0.4, 0.5, 0.6, 1.2 }

local rows = {}
for tier, name in ipairs(names) do
  local id, rivals = 5 * tier - 4, {}
  for _, robot in ipairs(Store.rows("robots")) do
    local isHere = math.min(math.floor(robot.arenaPoints / 100) + 1, #names) == tier
    if isHere then rivals[#rivals + 1] = ("%d|%s|%s"):format(robot.id, robot.name, robot.english) end
  end
  rows[tier] = {
    id = id, name = name[1], nameID = Text.id("arena_tiers.name", id), point = 100 * (tier - 1), robotlist = table.concat(rivals, ","),
    -- The stars of the rivals' armies, and the reward for reaching the tier, paid once.
    server_stars = tier - 1, server_gold = 2000 * (tier - 1), server_gems = 10 * tier, server_coins = 20 * tier,
    server_lead = lead[tier], server_strength = strength[tier],
    server_weather = tier >= FIRST_WEATHER and 1 or 0, server_towers = tier >= FIRST_TOWERS and 1 or 0,
    server_tree = tier == 1 and "RobotRival" or "RobotTier" .. tier,
    say = { name = name },
  }
end
return rows
