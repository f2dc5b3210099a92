-- The one effect of each buff, under the same id.
local Moves = require "world.moves"
local Spells = require "world.spells"

local BURN = 65

local gifts = Moves.rule(true, function(id, move)
  local gift = move.gift
  local burns = gift.effect == BURN
  return {
    Id = id, EffectName = move.name[1], EffectDesc = gift.text[1], Type = gift.effect, ParaList = gift.parameters,
    AttackDamageType = burns and "0,1,0,0,0,1,1" or nil, AbnormalDamageBool = burns and 1 or 0,
  }
end)

return Spells.added(gifts, function(spell)
  return { Id = spell.skill, EffectName = spell.name[1], EffectDesc = spell.effect.says[1], Type = spell.effect[1] }
end)
