-- The client's row for each move of world/moves.lua and each spell of world/spells.lua.
local Art = require "art"
local Balance = require "world.balance"
local Cast = require "world.cast"
local kinds = require "world.kinds"
local Moves = require "world.moves"
local Spells = require "world.spells"
local Text = require "text"
local Trials = require "world.trials"
local Wording = require "world.wording"

local REACH = 2000 -- across the whole stage: nobody walks up to strike
local EVERY_WEATHER = "-2,-3,-4,-5" -- sun, rain, snow, thunder

local aims = {
  front = { mode = 1 }, pair = { mode = 1, count = 2 }, middle = { mode = 2 }, back = { mode = 3 }, all = { mode = 5 },
  armoured = { mode = 4, flag = 3 }, softest = { mode = 4, flag = 1 }, weakest = { mode = 4, flag = 2 }, strongest = { mode = 4, flag = 4 },
  anyone = { mode = 6 }, -- nobody, where only one foe stands
}
-- Which units around a struck one also get the gifts for foes.
local areas = { neighbours = 2, all = 4, jumping = 7, servants = 9 }
local friends = {
  anyone = { type = 1 }, front = { type = 2, flag = 1 }, weakest = { type = 2, flag = 4 }, softest = { type = 2, flag = 5 },
  self = { type = 3 }, all = { type = 4 }, player = { type = 5 }, soldiers = { type = 8 }, master = { type = 9 },
  cards = { type = 7 }, -- with the partners, who cannot be hit
  strength = { type = 9 }, -- the one whose strength the caster uses: in an arena its own
}

-- The buffs that a skill gives to foes, or to friends: "id|chance,…".
local function given(buffs, toFoes)
  local list, first = {}, nil
  for _, buff in ipairs(buffs) do
    if buff.given and (buff.gift.on == "foe") == toFoes then
      list[#list + 1], first = buff.id .. "|" .. (buff.gift.chance or 1), first or buff.gift
    end
  end
  return first and table.concat(list, ","), first
end

local moves = Moves.rule(function(id, move)
  local description, aim = Wording.of(move), aims[move.at or "front"]
  local row = {
    Id = id, Name = move.name[1], SkillDesc = description[1], IconId = Art.skill(move.icon), InBattleCardPic = move.icon,
    NameID = Text.id("skills.name", id), SkillDescID = Text.id("skills.description", id),
    SkillType = move.kind, SkillLevel = move.rank or 1, SkillCD = move.seconds or 0, IsFever = move.fever or false,
    SkillPrefab = ("Skill_%s@01"):format(move.look or "support"),
    TargetLockedMode = (move.blow or move.kind == kinds.gift) and aim.mode or 0, TargetFlag = aim.flag,
    TargetNum = move.count or aim.count or 1,
    AttackDistance = move.reach or REACH, EffectiveDistance = move.reach or REACH,
    HasDamage = move.blow and 1 or 0, DamageCount = move.strikes, AttackDamage = Balance.ratio(move.blow or 0),
    AttackDamageType = Moves.damageType(move.element, move.at == "armoured"),
    DamageAreaMode = areas[move.spreads or move.at == "all" and "all"] or 1, DamageRange = move.range, EnemyBuffExtraRate = move.jumps,
    say = { name = move.name, description = description },
  }
  local fever = id % 10 == Moves.slot.attack and Cast.byId[math.floor(id / 100)] and id + Moves.slot.fever - Moves.slot.attack
  if fever and Moves.find(fever) then row.FeverSkillDesc = Text.id("skills.name", fever) .. "," .. Text.id("skills.description", fever) end
  if move.sound then row.SkillAudioEffect = move.sound end
  if move.weather then row.SwitchableWeather, row.ChangeWeatherPrefabName = EVERY_WEATHER, move.weather .. "Level@01" end
  local buffs = Moves.buffs(id, move)
  local toFoes = given(buffs, true)
  local toFriends, help = given(buffs, false)
  if toFoes then row.AttackIsAddBuff, row.AttackBuffList = 1, toFoes end
  if toFriends then
    row.OurIsAddBuff, row.OurBuffList = 1, toFriends
    row.OurTargetType, row.OurTargetFlag, row.OurTargetCount = friends[help.on].type, friends[help.on].flag, 1
  end
  for column, value in pairs(move.columns or {}) do row[column] = value end
  return row
end)

local PASSIVE = 2

local function spellRow(spell)
  local id = spell.skill
  return {
    Id = id, Name = spell.name[1], SkillDesc = spell.about[1], IconId = Art.skill(spell.icon), SkillLevel = 1,
    NameID = Text.id("skills.name", id), SkillDescID = Text.id("skills.description", id), curses = spell.words,
    curses_cn = spell.meaning, cursesbgm = "spell-" .. spell.icon,
    SkillType = spell.effect.asks and PASSIVE, EventProbability = spell.effect.asks,
    SkillCD = 60 * (spell.effect.rests or spell.step / 2), CostMP = 5 * spell.step,
    SkillUnlockedItem = spell.price, SkillUnlockedProp = spell.abilities,
    say = { name = spell.name, description = spell.about },
  }
end

local all = Spells.added(moves, spellRow)

return { ids = all.ids, make = function(id) return Trials.skill(id) or all.make(id) end }
