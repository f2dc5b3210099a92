-- The skills with which our units step on the stage at each level.
local Balance = require "world.balance"
local Cast = require "world.cast"
local Moves = require "world.moves"
local Store = require "store"

return Store.steps(Cast.everybody, 1000, 1, Balance.lastLevel, function(unit, level)
  return { skillIds = table.concat(Moves.of(unit, level), "|1,") .. "|1" }
end)
