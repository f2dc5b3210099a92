-- How much care fights demand. The first evening is easy: this begins with the third land, and on the harder roads at once.
-- A level's "life", "attack", "reach" and "great" in world/levels.lua tune it alone, on top of this.
local Danger = {
  from = 19,    -- the level of the foes at which it begins on the normal road
  road = 1.4,   -- on a road great blows are harder by this factor, as there the army covers its drummer from all other blows
  throw = { t = 2, h = 3, V = 1, B = 1 }, -- how much harder foes strike that reach the drummer over the front row
}

-- It grows land by land. Lands 9 and 10 are only for the harder roads.
--   great: the share of the drummer's life that a great blow takes: a Dodge escapes it, a Defend takes half
--   guard: the protection that foes wear until a Break takes it off for six seconds
--   blow:  usual blows, next to those of the first lands
local steps = {
  [2] = { great = 0.08, guard = 0.05, blow = 0.9 }, -- the encore
  [3] = { great = 0.075, guard = 0.05, blow = 0.75 },
  [4] = { great = 0.12, guard = 0.20, blow = 0.9 },
  [5] = { great = 0.14, guard = 0.25, blow = 0.9 },
  [6] = { great = 0.15, guard = 0.30, blow = 0.9 },
  [7] = { great = 0.16, guard = 0.35, blow = 0.9 },
  [8] = { great = 0.17, guard = 0.40, blow = 0.9 },
  [9] = { great = 0.18, guard = 0.40, blow = 0.95 },
  [10] = { great = 0.19, guard = 0.40, blow = 1 },
}
-- In the first two lands only the fights with a "+e" have great blows, and nobody wears a guard.
local FIRST_GREAT = 0.2
-- From the level that teaches the Ultimate on, steady drums bring one in each fight. It spares some bars, so foes have more life.
local ULTIMATE_FROM, LIFE_FOR_ULTIMATE = 1004, 1.08
-- A great blow that is dodged is answered with a stronger one, which makes up for the bar that the Dodge takes, and more.
local LIFE_FOR_DODGE = 1.1
local LIFE_FOR_GUARD = 0.375 -- foes have less life for each part of their guard

-- How strong the wins so far have made an army, compared to world/balance.lua's weight of the foes that it meets: land by land, as
-- BalanceTableTests prints it. The foes' attack is based on it.
local armies = {
  encore = { 1.25 },
  normal = { 1, 1, 0.86, 0.82, 0.73, 0.67, 0.65, 0.6 },
  elite = { 1.09, 1.15, 1.1, 1.1, 1.08, 0.96, 0.72, 0.55 },
  hell = { 0.93, 1.12, 1.14, 1.07, 0.88, 0.67, 0.51, 0.41 },
  trial = { 0.89, 0.8, 0.71, 0.68, 0.65, 0.58, 0.52, 0.41 },
}
-- The same for players of level 10, 20 … 80, measured in real play. It is used where foes are raised to the player's level.
local grown = { 1, 1.1, 1.05, 1.05, 1, 0.9, 0.9, 0.9 }
-- How much more the foes of a harder road have than that, and how many lands ahead of its own it is.
local harder = { encore = 1, normal = 1, elite = 1.2, hell = 1.35, trial = 1.15 }
local ahead = { encore = -1, normal = 0, elite = 1, hell = 2, trial = 1 }

-- How much more life and attack the foes of a road have for a player who has outgrown them by twenty levels. On the harder roads most
-- players have, as these are played when the story is over.
local outgrown = { elite = { life = 1.3, attack = 1 }, hell = { life = 2, attack = 1.2 } }

-- How much of the life and of the attack that its own land gave it a foe has after it was raised to the player's level.
function Danger.keptUp(plan, level)
  if level <= plan.level then return 1, 1 end
  local place = math.min(math.max(level / 10, 1), #grown)
  local below = math.min(math.floor(place), #grown - 1)
  local kept = (grown[below] + (grown[below + 1] - grown[below]) * (place - below)) / armies[plan.road.name][plan.chapter]
  local more, share = outgrown[plan.road.name], math.min((level - plan.level) / 20, 1)
  if not more then return kept, kept end
  return kept * (1 + (more.life - 1) * share), kept * (1 + (more.attack - 1) * share)
end

function Danger.isIn(plan) return plan.level >= Danger.from or plan.road.harder > 0 end

local function stepOf(plan) return steps[math.max(plan.chapter, 3) + ahead[plan.road.name]] end

-- How much harder the usual blows of a role are in a line with that "reach".
function Danger.throwOf(letter, reach)
  return Danger.throw[letter] and Danger.throw[letter] * (reach or 1) or 1
end

function Danger.guardOf(plan) return Danger.isIn(plan) and stepOf(plan).guard or 0 end

-- By what the life and attack that world/levels.lua gives a plan's foes are multiplied, and the size of a great blow, if they deal any.
function Danger.of(plan)
  local road, land = plan.road.name, plan.chapter
  local army = armies[road][land]
  local life = harder[road] * army / armies.normal[land] -- the lines are tuned for the normal road
  if plan.id >= ULTIMATE_FROM or plan.road.harder > 0 then life = LIFE_FOR_ULTIMATE * life end
  if not Danger.isIn(plan) then return life, harder[road] * army, FIRST_GREAT * army end
  local attack, step = harder[road] * army, stepOf(plan)
  return LIFE_FOR_DODGE * (1 - LIFE_FOR_GUARD * step.guard) * life, step.blow * attack,
    step.great * attack * (plan.walkIn and Danger.road or 1)
end

return Danger
