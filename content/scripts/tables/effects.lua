-- The effects of each buff; the first one has the buff's id.
local Moves = require "world.moves"
local Spells = require "world.spells"
local Wording = require "world.wording"

-- The kinds that strike by themselves, with the element of a gift that names none. Such blows cannot be dodged, parried or answered.
local strikes = { [60] = "plain", [65] = "fire", [87] = "plain" }

local gifts = Moves.buffRule(function(buff) return buff.effects end, function(effect, buff, move)
  local element = strikes[effect.effect]
  return {
    Id = effect.id, EffectName = move.name[1], EffectDesc = Wording.of(move)[1],
    Type = effect.effect, ParaList = effect.parameters,
    AttackDamageType = element and Moves.damageType(buff.gift.element or element, effect.effect == 87) or nil,
    AbnormalDamageBool = element and 1 or 0,
  }
end)

return Spells.added(gifts, function(spell)
  return {
    Id = spell.skill, EffectName = spell.name[1], EffectDesc = spell.effect.says[1],
    Type = spell.effect[1], ParaList = tostring(spell.effect[2]),
  }
end)
