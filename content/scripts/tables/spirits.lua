-- The heart spirits of world/things.lua. One with all its stars gives the army ⅔ % × its quality, one without three quarters of that.
local Art = require "art"
local Balance = require "world.balance"
local Gear = require "world.gear"
local Knacks = require "world.knacks"
local Things = require "world.things"
local Wording = require "world.wording"

local attributes = {
  dodge = "Dodge", healing = "HealEff", attack = "at", protection = "defAdd", criticalDamage = "criAdd", recovery = "CoolRec",
  critical = "cri", shields = "ShieldAdd", parry = "parry", damage = "damageAdd", life = "maxHp", defence = "df",
}

-- What any spirit gives besides, from quality 3, 4 and 5 on. Some have a knack in place of the last two.
local EXTRA_PERCENT = 0.5
local extras = { { "life", column = "extraEffect" }, { "defence", column = "epicEffect" }, { "attack", column = "mythEffect" } }

local function describe(row, column, gift, percent)
  row[column], row[column .. "EN"] = table.unpack(Wording.forAll(gift, ("%.2f"):format(percent)))
  return attributes[gift] .. "," .. Balance.round(percent * Gear.percent)
end

local rows = {}
for line, thing in ipairs(Things.ofKind "spirit") do
  local quality, star = thing.quality, thing.star
  local row = {
    id = thing.id, name = thing.name[1], iconId = Art.goods(thing.picture), star = star, quality = quality, skillId = thing.skill,
    meltDreamStone = 100 * quality, washDreamStone = 500 * quality * (star + 1), forgeStone = quality + star,
    hardenedId = star < Things.lastSpiritStar and thing.id + 1000 or 0, server_power = quality * (15 + star),
  }
  row.server_gives = describe(row, "skillInstruction", thing.keeps, 2 / 3 * quality * (0.75 + 0.05 * star))
  for step, extra in ipairs(extras) do
    local gives, knack = describe(row, extra.column, extra[1], EXTRA_PERCENT), Knacks.find(thing.skill - quality + step + 2)
    if knack then
      row[extra.column] = ("%s（%s）"):format(knack.name[1], knack.about[1])
      row[extra.column .. "EN"] = ("%s (%s)"):format(knack.name[2], knack.about[2])
      if quality == step + 2 then row.server_knack = thing.skill end
    elseif quality >= step + 2 then
      row.server_gives = row.server_gives .. "|" .. gives
    end
  end
  rows[line] = row
end
return rows
