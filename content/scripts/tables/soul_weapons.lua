-- Two soul weapons for each of the five weapon types 1001 to 1005. Their stories stand in world/souls.lua.
local Art = require "art"
local Souls = require "world.souls"
local Text = require "text"
local Things = require "world.things"

local effects = {
  card = { "启用后，它有一张自己的出战卡。", "In use, it fights on a card of its own." },
  passive = { "启用后两个被动技能跟着你。", "In use, it lends you two passive skills." },
}

local rows = {}
for number, weapon in ipairs(Things.soulWeapons) do
  local id, picture = weapon.id, weapon[1]
  local lore = Souls.lore[picture]
  rows[number] = {
    id = id, Name = Text.id("items.name", id), StoryTxt = Text.id("soul_weapons.story", id),
    BasicEffTxt = Text.id("soul_weapons.effect", id), Partner = Things.written(lore.partners, "ID", ","),
    RecommendBd = Text.id("soul_weapons.style", id) .. "," .. Text.id("soul_weapons.advice", id),
    Icon = Art.goods(weapon.key), Image01 = picture, Image02 = picture .. "-soul", Image03 = picture, Type = 1000 + math.ceil(number / 2),
    CastConsume = Things.goods "30 piece-soul",
    say = {
      effect = weapon.gives and effects.card or effects.passive, story = lore.story,
      style = Souls.longAndShort(lore.style), advice = Souls.longAndShort(lore.advice),
    },
  }
end
return rows
