-- The heart spirits of world/things.lua. A star adds 0.4 %, and a better quality a little more than five stars.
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

-- More attack, life or defence shows in the power by itself. A percent of any other gift adds so much to it.
local amounts, POWER = { attack = true, life = true, defence = true }, 20

local function describe(row, column, gift, percent)
  row[column], row[column .. "EN"] = table.unpack(Wording.forAll(gift, ("%g"):format(Balance.ratio(percent))))
  return attributes[gift] .. "," .. Balance.round(percent * Gear.percent)
end

local rows = {}
for line, thing in ipairs(Things.ofKind "spirit") do
  local quality, star = thing.quality, thing.star
  local percent = 1 + 2.2 * (quality - 1) + 0.4 * star
  local row = {
    id = thing.id, name = thing.name[1], iconId = Art.goods(thing.picture), star = star, quality = quality, skillId = thing.skill,
    meltDreamStone = 100 * quality, washDreamStone = 100 * quality * (star + 1), forgeStone = 2 * (quality + star),
    hardenedId = star < Things.lastSpiritStar and thing.id + 1000 or 0,
    server_power = amounts[thing.keeps] and 0 or POWER * percent,
  }
  row.server_gives = describe(row, "skillInstruction", thing.keeps, percent)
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
