-- The five marks of each soul weapon; the key is its id × 100 + the mark's number.
local Souls = require "world.souls"
local Store = require "store"
local Text = require "text"
local Things = require "world.things"
local Wording = require "world.wording"

return Store.steps(Things.soulWeapons, 100, 1, #Souls.marks, function(weapon, number)
  return {
    WeaSoId = weapon.id, Type = number, UnlockTxt = Text.id("soul_weapon_stamps.description", weapon.id * 100 + number),
    say = { description = Wording.forAll(Souls.marks[number][2], 100 * Souls.markSize) },
  }
end)
