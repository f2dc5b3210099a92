-- The buff of each skill that has a gift (world/gifts.lua), under the skill's id. A second cast refreshes the first.
local Balance = require "world.balance"
local Moves = require "world.moves"
local Spells = require "world.spells"
local Text = require "text"

local BY_TIME, BY_FALLING, AT_ONCE = 1, 2, 7

local gifts = Moves.rule(true, function(id, move)
  local gift = move.gift
  local lasting, once = gift.seconds == false, gift.seconds == 0
  return {
    Id = id, BuffName = move.name[1], BuffDesc = gift.text[1], Type = gift.buff or 1, Level = 1, Pileqty = -1, Effect = id,
    NameID = Text.id("buffs.name", id), DescID = Text.id("buffs.description", id), say = { name = move.name, description = gift.text },
    Time = lasting and 0 or Balance.round(1000 * gift.seconds), EndFlag = lasting and BY_FALLING or once and AT_ONCE or BY_TIME,
    Action = gift.hold, CanBeDispelled = lasting and 0 or 1,
    IconId = not (lasting or once) and gift.icon or nil, MagicId = gift.look and not lasting and ("Buff_%s@01"):format(gift.look) or nil,
  }
end)

return Spells.added(gifts, function(spell)
  local id = spell.skill
  return {
    Id = id, BuffName = spell.name[1], BuffDesc = spell.effect.says[1], Type = 1, Level = 1, Pileqty = -1, Effect = id, IconId = spell.icon,
    NameID = Text.id("buffs.name", id), DescID = Text.id("buffs.description", id), say = { name = spell.name, description = spell.effect.says },
    Time = 60000 * (spell.effect.lasts or 0), EndFlag = spell.effect.lasts and BY_TIME or AT_ONCE,
  }
end)
