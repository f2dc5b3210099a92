-- Three kinds of six talents with five levels; the id is 1000 × kind + 100 × place + level. A row has the cost of the next level.
-- A level adds three percent to what it improves.
local Art = require "art"
local Wording = require "world.wording"

-- Each has its picture, its name in both languages, and the gift of world/gifts.lua that it reads like, or its own words.
local kinds = {
  {
    { "blade", "利刃", "Blade", gives = "at", like = "attack" }, { "fury", "怒气", "Fury", gives = "cri", like = "critical" },
    { "edge", "锋口", "Edge", gives = "criAdd", like = "criticalDamage" }, { "volley", "齐射", "Volley", gives = "damageAdd", like = "damage" },
    { "breaker", "破门", "Breaker", gives = "at", like = "attack" }, { "leader", "领头", "Leader", gives = "damageAdd", like = "damage" },
  },
  {
    { "wall", "墙", "Wall", gives = "df", like = "defence" }, { "vigour", "精神", "Vigour", gives = "maxHp", like = "life" },
    { "hide", "皮实", "Hide", gives = "defAdd", like = "protection" }, { "care", "照顾", "Care", gives = "HealEff", like = "healing" },
    { "step", "步法", "Step", gives = "Dodge", like = "dodge" }, { "calm", "沉着", "Calm", gives = "parry", like = "parry" },
  },
  {
    { "purse", "钱袋", "Purse", help = "coins", words = { "每关多捡 %d%% 的铜钱", "Levels bring %d%% more coins" } },
    { "learning", "好学", "Learning", help = "exp", words = { "每关多长 %d%% 的经验", "Levels teach you %d%% more" } },
    { "treasure", "寻宝", "Treasure", help = "coinAmounts", words = { "换铜钱时多得 %d%%", "A trade for coins brings %d%% more" } },
    { "rhythm", "节奏", "Rhythm", help = "energy", words = { "闯关时，必杀条涨得快 %d%%", "In levels, the Ultimate fills %d%% faster" } },
    { "appetite", "胃口", "Appetite", help = "peachesBought", words = { "换桃子时多得 %d%%", "A trade for peaches brings %d%% more" } },
    { "weather", "看天", "Weather", gives = "FirRes IceRes LigRes", words = { "火、冰、雷少疼 %d%%", "Fire, ice and thunder hurt %d%% less" } },
  },
}
local LAST, STUDY_SECONDS, PERCENT, GAIN = 5, 180, 10000, 3

-- More attack, life or defence shows in the power by itself. A percent of anything else that helps the army adds so much to it.
local amounts, POWER = { at = true, df = true, maxHp = true }, 20

-- The first talent of a page forks into two paths, which meet again in the last. Arrows: 0 on, 1 up, 2 down.
local places = {
  { at = "1|2", arrows = "1|2" }, { at = "2|3", after = { 1 }, arrows = "0" }, { at = "2|1", after = { 1 }, arrows = "0" },
  { at = "3|3", after = { 2 }, arrows = "2" }, { at = "3|1", after = { 3 }, arrows = "1" }, { at = "4|2", after = { 4, 5 } },
}

local function about(talent, percent)
  if percent == 0 then return { "还没学", "Not learnt yet" } end
  if talent.like then return Wording.forAll(talent.like, percent) end
  return { talent.words[1]:format(percent), talent.words[2]:format(percent) }
end

local rows = {}
for kind, talents in ipairs(kinds) do
  for place, talent in ipairs(talents) do
    local needs = {}
    for line, other in ipairs(places[place].after or {}) do needs[line] = 1000 * kind + 100 * other + 1 end
    for level = 0, LAST do
      local id, effects, percent = 1000 * kind + 100 * place + level, {}, GAIN * level
      for field in (talent.gives or ""):gmatch("%S+") do table.insert(effects, field .. "," .. percent * PERCENT) end
      local detail = about(talent, percent)
      table.insert(rows, {
        id = id, name = talent[2], nameEN = talent[3], detail = detail[1], detailEN = detail[2],
        iconId = Art.talent("talent-" .. talent[1]), type = kind, pos = place, listPos = places[place].at, line = places[place].arrows,
        level = level, maxLev = LAST, nextLevId = level < LAST and id + 1 or nil, needHeroLevel = 16 + 4 * math.max(level, 1),
        costContribution = 15 * (level + 1), costTime = STUDY_SECONDS * (level + 1), dependTalentList = table.concat(needs, "|"),
        effect = table.concat(effects, "|"), server_help = talent.help, server_percent = talent.help and percent,
        server_power = talent.gives and not amounts[talent.gives] and POWER * percent or 0,
      })
    end
  end
end
return rows
