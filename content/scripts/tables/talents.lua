-- Three kinds of six talents with five levels; the id is 100 × kind + 10 × place + level. Each needs the one before it.
local Art = require "art"

local kinds = {
  { step = 1 / 6, { "blade", "利刃", "攻击" }, { "fury", "怒气", "暴击" }, { "edge", "锋口", "暴击伤害" }, { "volley", "齐射", "伙伴伤害" },
    { "breaker", "破门", "破防伤害" }, { "leader", "领头", "士兵伤害" } },
  { step = 1 / 6, { "wall", "墙", "防御" }, { "vigour", "精神", "生命" }, { "hide", "皮实", "减伤" }, { "care", "照顾", "治疗" },
    { "step", "步法", "闪避" }, { "calm", "沉着", "格挡" } },
  { step = 1, { "purse", "钱袋", "铜钱" }, { "learning", "好学", "经验" }, { "treasure", "寻宝", "掉落" }, { "rhythm", "节奏", "必杀积攒" },
    { "appetite", "胃口", "桃子上限" }, { "weather", "看天", "天气效果" } },
}
local LAST, HOUR = 5, 3600

local rows = {}
for kind, talents in ipairs(kinds) do
  for place, talent in ipairs(talents) do
    for level = 0, LAST do
      local id = 100 * kind + 10 * place + level
      table.insert(rows, {
        id = id, name = talent[2], iconId = Art.talent("talent-" .. talent[1]), type = kind, pos = place, listPos = kind .. "|" .. place,
        level = level, maxLev = LAST, nextLevId = level < LAST and id + 1 or nil, needHeroLevel = 20,
        detail = ("%s +%.2f%%"):format(talent[3], level * talents.step), costMoney = 20 * level, costTime = HOUR * level,
        dependTalentList = place > 1 and 100 * kind + 10 * (place - 1) + 1 or nil,
      })
    end
  end
end
return rows
