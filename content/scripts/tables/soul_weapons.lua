-- Two soul weapons for each of the five weapon types 1001 to 1005.
local Art = require "art"
local Text = require "text"
local Things = require "world.things"

local rows = {}
for number, weapon in ipairs(Things.soulWeapons) do
  local id, picture = weapon.id, weapon[1]
  rows[number] = {
    id = id, Name = Text.id("items.name", id), StoryTxt = Text.id("items.description", id),
    BasicEffTxt = Text.id("soul_weapons.effect", id),
    Icon = Art.goods(weapon.key), Image01 = picture, Image02 = picture, Image03 = picture, Type = 1000 + math.ceil(number / 2),
    CastConsume = Things.goods "60 piece-soul", say = { effect = { "全部属性提高 0.5%", "All attributes +0.5%" } },
  }
end
return rows
