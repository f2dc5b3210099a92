-- The five marks of each soul weapon; the key is its id × 100 + the mark's number.
local Souls = require "world.souls"
local Store = require "store"
local Text = require "text"
local Things = require "world.things"

return Store.steps(Things.soulWeapons, 100, 1, #Souls.marks, function(weapon, number)
  local mark, size = Souls.marks[number], (" +%g%%"):format(100 * Souls.markSize)
  return {
    WeaSoId = weapon.id, Type = number, UnlockTxt = Text.id("soul_weapon_stamps.description", weapon.id * 100 + number),
    say = { description = { "全队" .. mark[2] .. size, mark[3] .. size .. " for the whole army" } },
  }
end)
