-- Three kinds of six talents with five levels; the id is 1000 × kind + 100 × place + level. A row has the cost of the next level.
-- A level adds one percent to its attributes, or three percent to other things that it improves.
local Art = require "art"

local kinds = {
  {
    { "blade", "利刃", "Blade", "攻击", "Attack", "at" }, { "fury", "怒气", "Fury", "暴击", "Critical", "cri" },
    { "edge", "锋口", "Edge", "暴击伤害", "Critical damage", "criAdd" }, { "volley", "齐射", "Volley", "伤害加成", "Damage", "damageAdd" },
    { "breaker", "破门", "Breaker", "攻击", "Attack", "at" }, { "leader", "领头", "Leader", "伤害加成", "Damage", "damageAdd" },
  },
  {
    { "wall", "墙", "Wall", "防御", "Defence", "df" }, { "vigour", "精神", "Vigour", "生命", "Life", "maxHp" },
    { "hide", "皮实", "Hide", "减伤", "Protection", "defAdd" }, { "care", "照顾", "Care", "治疗", "Healing", "HealEff" },
    { "step", "步法", "Step", "闪避", "Dodge", "Dodge" }, { "calm", "沉着", "Calm", "格挡", "Parry", "parry" },
  },
  {
    { "purse", "钱袋", "Purse", "关卡铜钱", "Coins from levels", help = "coins" },
    { "learning", "好学", "Learning", "关卡经验", "Experience from levels", help = "exp" },
    { "treasure", "寻宝", "Treasure", "换到的铜钱", "Coins bought", help = "coinAmounts" },
    { "rhythm", "节奏", "Rhythm", "获胜时的必杀积攒", "Ultimate gauge from wins", help = "energy" },
    { "appetite", "胃口", "Appetite", "换到的桃子", "Peaches bought", help = "peachesBought" },
    { "weather", "看天", "Weather", "火、冰、雷抗性", "Fire, ice and thunder resistance", "FirRes IceRes LigRes" },
  },
}
local LAST, HOUR, PERCENT, HELP = 5, 3600, 10000, 3

-- The first talent of a page forks into two paths, which meet again in the last. Arrows: 0 on, 1 up, 2 down.
local places = {
  { at = "1|2", arrows = "1|2" }, { at = "2|3", after = { 1 }, arrows = "0" }, { at = "2|1", after = { 1 }, arrows = "0" },
  { at = "3|3", after = { 2 }, arrows = "2" }, { at = "3|1", after = { 3 }, arrows = "1" }, { at = "4|2", after = { 4, 5 } },
}

local rows = {}
for kind, talents in ipairs(kinds) do
  for place, talent in ipairs(talents) do
    local needs = {}
    for line, other in ipairs(places[place].after or {}) do needs[line] = 1000 * kind + 100 * other + 1 end
    for level = 0, LAST do
      local id, effects = 1000 * kind + 100 * place + level, {}
      for field in (talent[6] or ""):gmatch("%S+") do table.insert(effects, field .. "," .. level * PERCENT) end
      local helped = talent.help and HELP * level
      local gain = (" +%d%%"):format(helped or level)
      table.insert(rows, {
        id = id, name = talent[2], nameEN = talent[3], detail = talent[4] .. gain, detailEN = talent[5] .. gain,
        iconId = Art.talent("talent-" .. talent[1]), type = kind, pos = place, listPos = places[place].at, line = places[place].arrows,
        level = level, maxLev = LAST, nextLevId = level < LAST and id + 1 or nil, needHeroLevel = 16 + 4 * math.max(level, 1),
        costContribution = 20 * (level + 1), costTime = HOUR * (level + 1), dependTalentList = table.concat(needs, "|"),
        effect = table.concat(effects, "|"), server_help = talent.help, server_percent = helped,
      })
    end
  end
end
return rows
