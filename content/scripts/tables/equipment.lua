-- The pieces of world/things.lua. A piece gives its share of level 1; strengthening its slot adds the rest.
local Art = require "art"
local Text = require "text"
local Things = require "world.things"

local Gear = require "world.gear"
local Mirror = require "world.mirror"

local rows = {}
for line, thing in ipairs(Things.equipment) do
  local piece, knack = thing.piece, (7100 + thing.quality) * 100 + 1
  rows[line] = {
    id = thing.id, Name = Text.id("items.name", thing.id), name = thing.name[1], description = thing.about[1],
    IconID = Art.goods(thing.key),
    PlaceType = piece.place, Subtype = piece.weapon or 0, SubtypeNameID = Text.id("equipment.kind", thing.id),
    Quality = thing.quality, exp = Mirror.worth(thing.quality), level = 1, Attribute = Gear.attribute(piece.gives, Gear.found(thing)),
    ExtendAttribute = ("1,criAdd,N|2,criAdd,N"):gsub("N", 2000 * thing.quality), -- opened by forging
    suitName = Things.sets[thing.quality][1], skillPlaceType = "1|2|3|4|5|6|7|8|9", suitNameID = Text.id("equipment.set", thing.id),
    suitBonuses = ("3,cri,N|6,defAdd,N"):gsub("N", Gear.percent * thing.quality),
    suitKnack = knack, SkillId = knack, server_tags = thing.quality - 1,
    say = { kind = { piece[2], piece[3] }, set = Things.sets[thing.quality] },
  }
end
return rows
