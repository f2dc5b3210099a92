-- The buffs of each skill that has a gift (world/gifts.lua); the first one has the skill's id. A second
-- cast refreshes a buff, unless it piles up.
local Balance = require "world.balance"
local Moves = require "world.moves"
local Props = require "world.props"
local Spells = require "world.spells"
local Text = require "text"
local Wording = require "world.wording"

local BY_TIME, BY_FALLING, AT_ONCE = 1, 2, 7
local STEADY = 904401 -- the buff that a hold leaves behind (world/thing_knacks.lua)
local ends = { never = 0, struck = 3, striking = 4, moving = 5, dodging = 6 }

local function endFlag(gift)
  if gift.ends then return gift.seconds and BY_TIME .. "," .. ends[gift.ends] or ends[gift.ends] end
  return gift.seconds == false and BY_FALLING or gift.seconds == 0 and AT_ONCE or BY_TIME
end

-- Which buffs this one removes when it comes: by kind, or the pile that it fills.
local function wash(row, washes, pile)
  local newest, kinds = washes:match "^(newest )(.+)$"
  if newest then row.DisableBuffMode = "1,1" end
  if washes == "dots" then row.DispelBuffId = pile else row.DispelBuffType = kinds or washes end
end

local gifts = Moves.buffRule(function(buff) return { buff } end, function(buff, _, move)
  local id, gift, effects = buff.id, buff.gift, {}
  for place, effect in ipairs(buff.effects) do effects[place] = effect.id end
  local lasting, once = gift.seconds == false and (not gift.ends or gift.ends == "never"), gift.seconds == 0
  local text = Wording.of(move)
  local row = {
    Id = id, BuffName = move.name[1], BuffDesc = text[1], Type = gift.buff or 1, Level = 1, Pileqty = gift.piles or -1,
    Effect = effects[2] and table.concat(effects, "|") or id, BuffActionTimes = gift.blows, MaxBuffId = buff.full, EndBuffId = buff.after,
    NameID = Text.id("buffs.name", id), DescID = Text.id("buffs.description", id), say = { name = move.name, description = text },
    Time = Balance.round(1000 * (gift.seconds or 0)), EndFlag = endFlag(gift),
    Action = gift.hold, CanBeDispelled = lasting and 0 or 1,
    IconId = not (lasting or once) and gift.icon or nil, MagicId = gift.look and not lasting and ("Buff_%s@01"):format(gift.look) or nil,
  }
  if gift.hold then
    row.Pileqty, row.EndBuffId = 1, row.EndBuffId or STEADY
    if not Props.byId[math.floor(id / 100)] then row.NoBuffId = STEADY end
  end
  if gift.washes then wash(row, gift.washes, buff.pile) end
  for column, value in pairs(gift.columns or {}) do row[column] = value end
  return row
end)

return Spells.added(gifts, function(spell)
  local id = spell.skill
  return {
    Id = id, BuffName = spell.name[1], BuffDesc = spell.effect.says[1], Type = 1, Level = 1, Pileqty = -1, Effect = id, IconId = spell.icon,
    NameID = Text.id("buffs.name", id), DescID = Text.id("buffs.description", id),
    say = { name = spell.name, description = spell.effect.says },
    Time = 60000 * (spell.effect.lasts or 0), EndFlag = spell.effect.lasts and BY_TIME or AT_ONCE,
    DesBgm = "spell-" .. spell.icon,
  }
end)
