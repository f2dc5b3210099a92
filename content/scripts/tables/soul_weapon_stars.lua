-- All soul weapons share one star. Each star adds 1 %, in millionths here, and every second one opens a stamp.
local Store = require "store"
local Things = require "world.things"

local Gear = require "world.gear"

return Store.steps(Things.soulWeapons, 1000, 0, 10, function(weapon, star)
  local stamps, share = {}, 10000 * star
  for stamp = 1, math.floor(star / 2) do stamps[stamp] = stamp end
  return {
    Star = star, NormalAt = weapon.id * 100 + 1, AttLv = 1, WeaSoSkill = weapon.id * 100 + 1, SkillAttLv = 1,
    Attribute = Gear.everything(0.005, 12), AttrPercentage = ("maxHp,%d|AtMin,%d|AtMax,%d|df,%d"):format(share, share, share, share),
    Stamp = table.concat(stamps, ","),
  }
end)
