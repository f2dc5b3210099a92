-- The client's row for each move of world/moves.lua and each spell of world/spells.lua.
local Art = require "art"
local Balance = require "world.balance"
local Moves = require "world.moves"
local Spells = require "world.spells"
local Text = require "text"
local Trials = require "world.trials"

local REACH = 2000 -- across the whole stage: nobody walks up to strike
local EVERY_WEATHER = "-2,-3,-4,-5" -- sun, rain, snow, thunder

-- The switches: physical, fire, ice, lightning, dark, armour, protection.
local elements = { plain = "1,0,0,0,0", fire = "0,1,0,0,0", ice = "0,0,1,0,0", thunder = "0,0,0,1,0" }
local function damageType(move) return elements[move.element or "plain"] .. (move.at == "armoured" and ",0,0" or ",1,1") end

local aims = {
  front = { mode = 1, words = { "打前排，伤害为攻击的 %d%%", "Strikes the front for %d%% of attack" } },
  back = { mode = 3, words = { "打后排，伤害为攻击的 %d%%", "Strikes the back for %d%% of attack" } },
  armoured = { mode = 4, flag = 3,
    words = { "打防御最高的对手，无视防御，伤害为攻击的 %d%%", "Strikes the best-armoured foe through its guard for %d%% of attack" } },
  all = { mode = 5, words = { "打所有对手，伤害为攻击的 %d%%", "Strikes every foe for %d%% of attack" } },
}
local friends = {
  self = { type = 3, words = { "自己", "Self" } },
  front = { type = 2, flag = 1, words = { "前排", "Front row" } },
  weakest = { type = 2, flag = 4, words = { "最虚弱的队友", "Weakest friend" } },
  anyone = { type = 1 },
  all = { type = 4, words = { "全队", "Everybody" } },
  player = { type = 5, words = { "主角", "The drummer" } },
  master = { type = 9, words = { "首领", "The leader" } },
  strength = { type = 9, words = { "自己", "Self" } }, -- the one whose strength the caster has: in an arena its own
}
local marks = { { colon = "：", between = "；", stop = "。" }, { colon = ": ", between = "; ", stop = "." } }

local function describe(move, side)
  local parts, gift, mark = {}, move.gift, marks[side]
  if move.blow then parts[1] = aims[move.at or "front"].words[side]:format(Balance.round(100 * move.blow)) end
  if gift then
    local whom = friends[gift.on] and friends[gift.on].words
    parts[#parts + 1] = (whom and whom[side] .. mark.colon or "") .. gift.text[side]
  end
  return table.concat(parts, mark.between) .. mark.stop
end

local moves = Moves.rule(false, function(id, move)
  local gift, description = move.gift, { describe(move, 1), describe(move, 2) }
  local row = {
    Id = id, Name = move.name[1], SkillDesc = description[1], IconId = Art.skill(move.icon), InBattleCardPic = move.icon,
    NameID = Text.id("skills.name", id), SkillDescID = Text.id("skills.description", id),
    SkillType = move.kind, SkillLevel = move.rank or 1, SkillCD = move.seconds or 0, IsFever = move.fever or false,
    SkillPrefab = ("Skill_%s@01"):format(move.look or "support"),
    TargetLockedMode = move.blow and aims[move.at or "front"].mode or 0, TargetNum = 1, AttackDistance = REACH, EffectiveDistance = REACH,
    TargetFlag = aims[move.at or "front"].flag,
    HasDamage = move.blow and 1 or 0, AttackDamage = Balance.ratio(move.blow or 0), AttackDamageType = damageType(move),
    DamageAreaMode = move.at == "all" and 4 or 1, DamageRange = move.range,
    say = { name = move.name, description = description },
  }
  if move.weather then row.SwitchableWeather, row.ChangeWeatherPrefabName = EVERY_WEATHER, move.weather .. "Level@01" end
  if gift and gift.on == "foe" then
    row.AttackIsAddBuff, row.AttackBuffList = 1, id .. "|1"
  elseif gift then
    row.OurIsAddBuff, row.OurBuffList = 1, id .. "|1"
    row.OurTargetType, row.OurTargetFlag, row.OurTargetCount = friends[gift.on].type, friends[gift.on].flag, 1
  end
  return row
end)

local function spellRow(spell)
  local id = spell.skill
  return {
    Id = id, Name = spell.name[1], SkillDesc = spell.about[1], IconId = Art.skill(spell.icon), SkillLevel = 1,
    NameID = Text.id("skills.name", id), SkillDescID = Text.id("skills.description", id), curses = spell.words, cursesbgm = "sound_colour_reward",
    SkillCD = 60 * (spell.effect.rests or spell.step / 2), CostMP = 5 * spell.step, SkillUnlockedItem = spell.price, SkillUnlockedProp = spell.abilities,
    say = { name = spell.name, description = spell.about },
  }
end

local all = Spells.added(moves, spellRow)

return { ids = all.ids, make = function(id) return Trials.skill(id) or all.make(id) end }
