-- The buff of each skill that has a gift (world/gifts.lua), under the skill's id. A second cast refreshes the first.
local Balance = require "world.balance"
local Moves = require "world.moves"
local Text = require "text"

local BY_TIME, BY_FALLING, AT_ONCE = 1, 2, 7

return Moves.rule(true, function(id, move)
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
