-- A soldier cannot rise above the level of its next star until that star is paid. Every other star adds a tenth of what the soldier has at
-- that level; the stars between bring its knack and improve it. First wins give the cut-outs for three soldiers in time.
local Balance = require "world.balance"
local Cast = require "world.cast"
local Knacks = require "world.knacks"
local Store = require "store"
local Things = require "world.things"

local base = Balance.base

return Store.steps(Cast.ranks, 100, 0, 5, function(soldier, star)
  local level = math.max(10 * star, 1)
  local size = Balance.starSize(star) * Balance.growth(level)
  return {
    star = star, level = level, needMeterial = star > 0 and Things.rewards(10 * star .. " piece-soldier") or nil,
    knacks = Knacks.of(soldier.like or soldier.id, star // 2),
    at = Balance.round(base.attack * size), df = Balance.round(base.defence * size), maxHp = Balance.round(base.soldierLife * size),
  }
end)
