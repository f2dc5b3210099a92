-- How much equipment and other lasting bonuses add to the player.
local Balance = require "world.balance"

local Gear = { places = {}, lastForging = 10, percent = 10000 } -- the tables write percentages in millionths
for place = 1, 9 do Gear.places[place] = { id = place } end

local bases = { attack = Balance.base.attack, defence = Balance.base.defence, life = Balance.base.playerLife }
local forms = { attack = "AtMin,N|AtMax,N", defence = "df,N", life = "maxHp,N" }

-- What a full set of each quality adds at its owner's level, a third from each of the three places of a kind: by strengthening, and by
-- forging.
local sets = { 0.08, 0.16, 0.18, 0.2, 0.22 }
function Gear.share(thing, level) return bases[thing.piece.gives] * Balance.growth(level) * sets[thing.quality] / 3 end

-- Equipment makes a difference from the first day: a weapon as soon as it is found, and all that gives attack or defence with the first ten
-- levels of its slot. A better weapon also helps at once, and more with each level. At higher levels the usual share of the player's
-- strength is larger, and then it alone counts. From level 30 on, a player's level gives so much that those of the slots give more, too:
-- else an evening's coins would not be felt.
local LATE_FROM, LATE_GAIN, LATE_RISE = 30, 1.6, 0.02
local weaponsFound, weaponsGain = { 3, 5, 7, 13, 24 }, { 0.15, 0.15, 0.4, 0.45, 0.6 }
function Gear.found(thing) return math.max(Gear.share(thing, 1), thing.piece.weapon and weaponsFound[thing.quality] or 0) end
function Gear.strengthened(thing, level)
  local first, piece = math.min(level, 10), thing.piece
  local felt = piece.weapon and first / 2 + (level - first) * weaponsGain[thing.quality] or piece.gives == "defence" and first / 4 or 0
  local past = math.max(level - LATE_FROM, 0)
  local late = bases[piece.gives] * sets[thing.quality] / 3 * (LATE_GAIN * past + LATE_RISE * past ^ 2)
  return math.max(Gear.share(thing, level + 1) - Gear.found(thing), felt) + late
end

-- Forging gives more with each level, so that an evening's stones make a difference on every evening.
function Gear.forged(thing, level)
  local done = level / Gear.lastForging
  return math.max(done ^ 0.8, 1.8 * done ^ 1.65) * Gear.share(thing, 8 * level)
end

-- How much stronger an army of that level is that also uses the coins, stones, beads and spare pieces of its wins: foes have as much more.
-- "tools/Bench/run month average" tells what they bring.
function Gear.tempered(level) return 1 + 0.12 * math.min(math.max(level - 27, 0) / 20, 1) + 0.009 * math.max(level - 40, 0) end

-- An attribute column that adds to "attack", "defence" or "life"; never less than 1.
function Gear.attribute(kind, amount) return (forms[kind]:gsub("N", math.max(Balance.round(amount), 1))) end

-- An attribute column that adds a share of all that the player has at a level.
function Gear.everything(share, level)
  local columns = {}
  for place, kind in ipairs { "life", "attack", "defence" } do
    columns[place] = Gear.attribute(kind, share * bases[kind] * Balance.growth(level))
  end
  return table.concat(columns, "|")
end

return Gear
