-- The mirror of the dressing room: six lamps, one for each of six places of equipment, with two stones each.
-- All that they add is a share of the player's own attack, defence or life. At their best, two lamps and four stones of a kind add 18 %.
local Balance = require "world.balance"

local Mirror = { lastLevel = Balance.lastLevel, levelsPerStar = 10, qualities = 5 }

-- In the order of the lamps: the place of equipment whose piece a lamp lights up, and what it adds to.
Mirror.lamps = {
  { place = 2, gives = "defence" }, -- hat
  { place = 4, gives = "life" }, -- coat
  { place = 7, gives = "defence" }, -- boots
  { place = 9, gives = "attack" }, -- necklace
  { place = 3, gives = "attack" }, -- wristband
  { place = 5, gives = "life" }, -- belt
}

-- What a lamp adds to the best piece at its first and at its last level; to a plainer piece it adds less.
local FIRST, LAST = 0.005, 0.07
function Mirror.light(level, quality)
  local size = FIRST + (LAST - FIRST) * (level - 1) / (Mirror.lastLevel - 1)
  return Balance.ratio(size * (Mirror.qualities + quality) / (2 * Mirror.qualities))
end

-- By a stone's level.
Mirror.stones = { 0.0025, 0.005, 0.01 }

-- The material that a level needs, and how much material a spare piece gives.
function Mirror.need(level) return math.ceil(level / 2) end
function Mirror.worth(quality) return 20 * 3 ^ (quality - 1) // 1 end

-- The coins for each piece that is fed to a lamp on its way to a level.
function Mirror.coins(level, quality) return 4 * level * quality end

return Mirror
