-- The heart spirits of world/things.lua; each keeps a small passive on the player.
local Art = require "art"
local Store = require "store"
local Things = require "world.things"

local rows = {}
for line, thing in ipairs(Things.ofKind "spirit") do
  local quality = thing.quality
  rows[line] = {
    id = thing.id, name = thing.name[1], iconId = Art.goods(thing.picture), star = quality, quality = quality,
    skillId = thing.skill, skillInstruction = Store.row("skills", thing.skill).SkillDesc,
    meltDreamStone = 100 * quality, washDreamStone = 500 * quality, forgeStone = quality,
  }
end
return rows
