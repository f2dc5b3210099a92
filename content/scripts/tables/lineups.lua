-- Line-ups that a level can lend to the player (its "lends" in world/levels.lua). The cards stand from the front.
local Cast = require "world.cast"
local Moves = require "world.moves"

local PLAYER, SOUL_WEAPON = "-1|0", "-2|0"

local function skill(id, level, slot)
  for _, unit in ipairs(Cast.companions) do
    if unit.id == id then return id .. "|" .. Moves.id(unit, level, slot) end
  end
end

-- Two flame partners and a sword with all its stars: a taste of what is to come.
local LEVEL, SHIELD, AUNT_ZHU, HEMING, DAWN_SWORD = 36, 2002, 3034, 3043, 7002
return {
  { id = 1, LinkHero = AUNT_ZHU .. "," .. HEMING, HeroLv = LEVEL, HeroStar = 2005, WeaSoId = DAWN_SWORD,
    ActionSkills = table.concat({
      skill(SHIELD, LEVEL, "card"), skill(HEMING, LEVEL, "card"), skill(AUNT_ZHU, LEVEL, "card"), PLAYER, SOUL_WEAPON,
    }, ","),
    PassiveSkills = skill(AUNT_ZHU, LEVEL, "passive") .. "," .. skill(HEMING, LEVEL, "passive") },
}
