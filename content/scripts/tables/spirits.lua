-- The heart spirits of world/things.lua. One with all its stars gives the army ⅔ % × its quality, one without three quarters of that.
local Art = require "art"
local Balance = require "world.balance"
local Gear = require "world.gear"
local Knacks = require "world.knacks"
local Things = require "world.things"

local keepings = {
  dodge = { "Dodge", "闪避", "Dodge" }, healing = { "HealEff", "治疗效果", "Healing" }, attack = { "at", "攻击", "Attack" },
  protection = { "defAdd", "减伤", "Protection" }, criticalDamage = { "criAdd", "暴击伤害", "Critical damage" },
  recovery = { "CoolRec", "冷却恢复", "Cooldown recovery" }, critical = { "cri", "暴击", "Critical" },
  shields = { "ShieldAdd", "护盾加成", "Shields" }, parry = { "parry", "格挡", "Parry" }, damage = { "damageAdd", "伤害加成", "Damage" },
}

-- What any spirit gives besides, from quality 3, 4 and 5 on. Some have a knack in place of the last two.
local EXTRA_PERCENT = 0.5
local extras = {
  { "maxHp", "生命", "Life", column = "extraEffect" }, { "df", "防御", "Defence", column = "epicEffect" },
  { "at", "攻击", "Attack", column = "mythEffect" },
}

local function describe(row, column, gift, percent)
  row[column], row[column .. "EN"] = ("全队%s +%.2f%%"):format(gift[2], percent), ("%s +%.2f%% for all"):format(gift[3], percent)
  return gift[1] .. "," .. Balance.round(percent * Gear.percent)
end

local rows = {}
for line, thing in ipairs(Things.ofKind "spirit") do
  local quality, star = thing.quality, thing.star
  local row = {
    id = thing.id, name = thing.name[1], iconId = Art.goods(thing.picture), star = star, quality = quality, skillId = thing.skill,
    meltDreamStone = 100 * quality, washDreamStone = 500 * quality * (star + 1), forgeStone = quality + star,
    hardenedId = star < Things.lastSpiritStar and thing.id + 1000 or 0, server_power = quality * (15 + star),
  }
  row.server_gives = describe(row, "skillInstruction", keepings[thing.keeps], 2 / 3 * quality * (0.75 + 0.05 * star))
  for step, extra in ipairs(extras) do
    local gives, knack = describe(row, extra.column, extra, EXTRA_PERCENT), Knacks.find(thing.skill - quality + step + 2)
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
