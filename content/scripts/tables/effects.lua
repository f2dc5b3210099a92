-- The one effect of each buff, under the same id.
local Moves = require "world.moves"

local BURN = 65

return Moves.rule(true, function(id, move)
  local gift = move.gift
  local burns = gift.effect == BURN
  return {
    Id = id, EffectName = move.name[1], EffectDesc = gift.text[1], Type = gift.effect, ParaList = gift.parameters,
    AttackDamageType = burns and "0,1,0,0,0,1,1" or nil, AbnormalDamageBool = burns and 1 or 0,
  }
end)
