-- How much care fights ask for. The first evening is kind: this begins with the third land, and on the harder roads at once.
-- A level's "life", "attack" and "great" in world/levels.lua tune it alone, on top of this.
local Danger = {
  from = 19,    -- the level of the foes at which it begins on the normal road
  great = 0.25, -- the share of the drummer's life that a great blow takes: a Dodge escapes it, a Defend takes half
  road = 1.4,   -- on a road it is so much harder, for there the army covers its drummer from all other blows
  blow = 0.9,   -- usual blows, next to those of the first lands
  guard = 0.4,  -- the protection that foes wear until a Break takes it off for six seconds
  life = 0.85,  -- their life, which the guard makes up for
}

-- How strong the wins so far have made an army, next to world/balance.lua's weight of the foes that it meets: land by land, as
-- BalanceTableTests prints it. Foes strike by it.
local armies = {
  encore = { 1.25 },
  normal = { 1, 1, 0.86, 0.82, 0.73, 0.67, 0.65, 0.6 },
  elite = { 1.09, 1.31, 1.29, 1.25, 1.19, 0.96, 0.72, 0.55 },
  hell = { 0.93, 1.12, 1.14, 1.07, 0.88, 0.67, 0.51, 0.41 },
  trial = { 0.89, 0.8, 0.71, 0.68, 0.65, 0.58, 0.52, 0.41 },
}
-- How much more the foes of a harder road have than that.
local harder = { encore = 1, normal = 1, elite = 1.2, hell = 1.35, trial = 1.15 }

function Danger.isIn(plan) return plan.level >= Danger.from or plan.road.harder >= 12 end

-- What a plan's foes have of the life and attack that world/levels.lua gives them, and the size of a great blow, if they deal any.
function Danger.of(plan)
  local road, land = plan.road.name, plan.chapter
  local army = armies[road][land]
  local life = harder[road] * army / armies.normal[land] -- the lines are tuned for the normal road
  if not Danger.isIn(plan) then return life, harder[road] * army end
  local attack = harder[road] * army
  return Danger.life * life, Danger.blow * attack, Danger.great * attack * (plan.walkIn and Danger.road or 1)
end

return Danger
