-- The client's row for each move of world/moves.lua and each spell of world/spells.lua.
local Art = require "art"
local Balance = require "world.balance"
local Cast = require "world.cast"
local kinds = require "world.kinds"
local Moves = require "world.moves"
local Spells = require "world.spells"
local Text = require "text"
local Trials = require "world.trials"

local REACH = 2000 -- across the whole stage: nobody walks up to strike
local EVERY_WEATHER = "-2,-3,-4,-5" -- sun, rain, snow, thunder

local aims = {
  front = { mode = 1, words = { "打前排，伤害为攻击的 %d%%", "Strikes the front for %d%% of attack" } },
  pair = { mode = 1, count = 2, words = { "打最前面的两个对手，伤害各为攻击的 %d%%", "Strikes the two foremost foes for %d%% of attack each" } },
  middle = { mode = 2, words = { "打中排，伤害为攻击的 %d%%", "Strikes the middle row for %d%% of attack" } },
  back = { mode = 3, words = { "打后排，伤害为攻击的 %d%%", "Strikes the back for %d%% of attack" } },
  armoured = { mode = 4, flag = 3,
    words = { "打防御最高的对手，无视防御，伤害为攻击的 %d%%", "Strikes the best-armoured foe through its guard for %d%% of attack" } },
  softest = { mode = 4, flag = 1, words = { "打防御最低的对手，伤害为攻击的 %d%%", "Strikes the frailest foe for %d%% of attack" } },
  weakest = { mode = 4, flag = 2, words = { "打生命最少的对手，伤害为攻击的 %d%%", "Strikes the foe with the least life for %d%% of attack" } },
  strongest = { mode = 4, flag = 4, words = { "打攻击最高的对手，伤害为攻击的 %d%%", "Strikes the strongest foe for %d%% of attack" } },
  all = { mode = 5, words = { "打所有对手，伤害为攻击的 %d%%", "Strikes every foe for %d%% of attack" } },
  -- Nobody, where only one foe stands.
  anyone = { mode = 6, words = { "随便打一个对手，伤害为攻击的 %d%%", "Strikes a random foe for %d%% of attack" } },
}
-- Which units around a struck one also get the gifts for foes.
local areas = { neighbours = 2, all = 4, jumping = 7, servants = 9 }
local friends = {
  self = { type = 3, words = { "自己", "Self" } },
  front = { type = 2, flag = 1, words = { "己方前排", "Front row" } },
  weakest = { type = 2, flag = 4, words = { "最虚弱的队友", "Weakest friend" } },
  anyone = { type = 1 },
  softest = { type = 2, flag = 5, words = { "防御最低的队友", "Frailest friend" } },
  all = { type = 4, words = { "全队", "Everybody" } },
  cards = { type = 7, words = { "全队", "Everybody" } }, -- with the partners, who cannot be hit
  soldiers = { type = 8, words = { "士兵", "Soldiers" } },
  player = { type = 5, words = { "主角", "The drummer" } },
  master = { type = 9, words = { "首领", "The leader" } },
  strength = { type = 9, words = { "主角和伙伴", "Drummer and partners" } }, -- the one whose strength the caster uses: in an arena its own
}
local marks = { { colon = "：", between = "；", stop = "。" }, { colon = ": ", between = ". ", stop = "." } }

local function describe(move, side)
  if move.about then return move.about[side] end
  local parts, gift, mark = {}, move.gift, marks[side]
  if move.blow then parts[1] = aims[move.at or "front"].words[side]:format(Balance.round(100 * move.blow)) end
  if gift then
    local whom = friends[gift.on] and friends[gift.on].words
    parts[#parts + 1] = ((whom and whom[side] .. mark.colon or "") .. gift.text[side]):gsub("^[a-z]", string.upper)
  end
  return table.concat(parts, mark.between) .. mark.stop
end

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
  local description, aim = { describe(move, 1), describe(move, 2) }, aims[move.at or "front"]
  local row = {
    Id = id, Name = move.name[1], SkillDesc = description[1], IconId = Art.skill(move.icon), InBattleCardPic = move.icon,
    NameID = Text.id("skills.name", id), SkillDescID = Text.id("skills.description", id),
    SkillType = move.kind, SkillLevel = move.rank or 1, SkillCD = move.seconds or 0, IsFever = move.fever or false,
    SkillPrefab = ("Skill_%s@01"):format(move.look or "support"),
    TargetLockedMode = (move.blow or move.kind == kinds.gift) and aim.mode or 0, TargetFlag = aim.flag, TargetNum = move.count or aim.count or 1,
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
    SkillCD = 60 * (spell.effect.rests or spell.step / 2), CostMP = 5 * spell.step, SkillUnlockedItem = spell.price, SkillUnlockedProp = spell.abilities,
    say = { name = spell.name, description = spell.about },
  }
end

local all = Spells.added(moves, spellRow)

return { ids = all.ids, make = function(id) return Trials.skill(id) or all.make(id) end }
