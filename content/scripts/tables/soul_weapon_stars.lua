-- All soul weapons share one star. Each star adds 4 % of what the player has at the level where it is usually reached.
local Balance = require "world.balance"
local Gear = require "world.gear"
local Souls = require "world.souls"
local Store = require "store"
local Things = require "world.things"

local MILLION = 1000000

return Store.steps(Things.soulWeapons, 1000, 0, Souls.lastStar, function(weapon, star)
  local stamps, rates = {}, { "criAdd," .. Balance.round(0.01 * MILLION * (star + 1)) }
  for number = 1, math.floor(star / 2) do
    stamps[number] = weapon.id * 100 + number
    rates[number + 1] = Souls.marks[number][1] .. "," .. Balance.round(Souls.markSize * MILLION)
  end
  local everyday, best = Souls.skillLevel(1, star), Souls.skillLevel(2, star)
  return {
    Star = star, NormalAt = Souls.skillId(weapon, 1, everyday), AttLv = everyday,
    WeaSoSkill = Souls.skillId(weapon, 2, best), SkillAttLv = best,
    Attribute = Gear.everything(0.04 * math.max(star, 0.5), 10 + 7 * star), AttrPercentage = table.concat(rates, "|"),
    Stamp = table.concat(stamps, ","),
  }
end)
