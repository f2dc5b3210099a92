-- The attributes that screens list: column of the attribute rows, the player's live property, name and explanation.
-- "section" is 1 base, 2 fight, 3 elements; "score" is how much one unit of it adds to the power.
-- The screens list the lowest attack for both.
local Text = require "text"

local kinds = {
  { "maxHp", "ROLE_MAX_HP", { "生命", "Life" }, { "用完就退场休息。", "At zero you rest offstage." }, section = 1, score = 0.1 },
  { "at", "ROLE_AT", { "攻击", "Attack" }, { "每一下有多重。", "How hard each blow lands." }, section = 0, score = 2 },
  { "AtMin", "ROLE_AT_MIN", { "最低攻击", "Min. Attack" }, { "从最轻到最重的一下。", "From your lightest blow to your hardest." }, section = 1, score = 1 },
  { "AtMax", "ROLE_AT_MAX", { "最高攻击", "Max. Attack" }, { "最重的一下。", "Your hardest blow." }, section = 1, score = 1 },
  { "df", "ROLE_DF", { "防御", "Defence" }, { "挨的打会轻一些。", "Blows hurt you less." }, section = 1, score = 1 },
  { "cri", "ROLE_CRI", { "暴击", "Critical" }, { "有多大机会打出特别重的一下。", "The chance of a great hit." }, section = 2 },
  { "criAdd", "ROLE_CRI_STR", { "暴击伤害", "Critical Damage" }, { "特别重的那一下，再多打多少。", "What a great hit adds." }, section = 2 },
  { "parry", "ROLE_PARRY", { "格挡", "Parry" }, { "挡住一下的机会。", "The chance to block a blow." }, section = 2 },
  { "parryPower", "ROLE_PARRYPOWER", { "格挡强度", "Parry Power" }, { "格挡能挡掉多少。", "How much a block takes away." }, section = 2 },
  { "Dodge", "ROLE_DODGE", { "闪避", "Dodge" }, { "完全躲开的机会。", "The chance that a blow misses." }, section = 2 },
  { "damageAdd", "ROLE_ADD_AT", { "伤害加成", "Damage" }, { "打出的伤害更高。", "Adds to all your blows." }, section = 2 },
  { "defAdd", "ROLE_ADD_DF", { "减伤", "Protection" }, { "受到的伤害更低。", "Weakens all blows on you." }, section = 2 },
  { "HealEff", "ROLE_THER_DAM", { "治疗效果", "Healing" }, { "受到的治疗更多。", "You are healed for more." }, section = 2 },
  { "PhyRes", "ROLE_PHY_RES", { "物理抗性", "Blow Resistance" }, { "不怕拳脚刀枪。", "Against plain blows." }, section = 3 },
  { "FirRes", "ROLE_FIRE_RES", { "火抗性", "Fire Resistance" }, { "不怕烫。", "Against fire." }, section = 3 },
  { "IceRes", "ROLE_ICE_RES", { "冰抗性", "Ice Resistance" }, { "不怕冷。", "Against ice." }, section = 3 },
  { "LigRes", "ROLE_LIGHT_RES", { "雷抗性", "Thunder Resistance" }, { "不怕打雷。", "Against thunder." }, section = 3 },
  { "DarRes", "ROLE_DARK_RES", { "暗抗性", "Dark Resistance" }, { "不怕黑。", "Against the dark." }, section = 3 },
  { "CoolRec", "ROLE_CREC", { "冷却恢复", "Cooldown Recovery" }, { "卡牌准备得更快。", "Cards are ready sooner." }, section = 2 },
  { "ShieldAdd", "ROLE_SHIELDS_INC", { "护盾加成", "Shields" }, { "护盾更厚。", "Shields take more." }, section = 2 },
  { "AtkAdd", "ROLE_AT_INC", { "攻击加成", "Attack Bonus" }, { "伙伴的第一、三、五颗星各多一成攻击。", "Partners gain 10% at stars 1, 3 and 5." }, section = 2 },
}

local rows = {}
for id, kind in ipairs(kinds) do
  rows[id] = {
    id = id, fieldName = kind[1], propDefine = kind[2], score = kind.score or 20, isPercentageAttr = kind.section > 1 and 1 or 0,
    attrNameID = Text.id("attribute_kinds.name", id), des = Text.id("attribute_kinds.description", id),
    attrType = kind.section, weaponSoulShow = kind.section,
    say = { name = kind[3], description = kind[4] },
  }
end

-- The player's five basic attributes; player_points.lua says what they give.
local basics = {
  { "strength", "ROLE_STRENGTH", { "力气", "Strength" }, { "全队打得更重。", "The army strikes harder." } },
  { "agile", "ROLE_AGILE", { "身手", "Agility" }, { "全队躲得更多。", "The army dodges more." } },
  { "stamina", "ROLE_STAMINA", { "体格", "Stamina" }, { "全队生命更多。", "The army has more life." } },
  { "fortunate", "ROLE_FORTUNATE", { "运气", "Luck" }, { "全队暴击更多。", "The army lands more great hits." } },
  { "spirit", "ROLE_SPIRIT", { "精神", "Spirit" }, { "全队防御和治疗更好。", "The army guards and heals better." } },
}
for number, kind in ipairs(basics) do
  local id = 29 + number
  rows[#rows + 1] = {
    id = id, fieldName = kind[1], propDefine = kind[2], attrNameID = Text.id("attribute_kinds.name", id),
    des = Text.id("attribute_kinds.description", id), say = { name = kind[3], description = kind[4] },
  }
end
return rows
