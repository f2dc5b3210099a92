-- What a skill can give besides its blow. A gift becomes one buff with one effect, both under the skill's own id.
--   effect: its kind, as src/Rules/EffectEnum.cs numbers them      size: its parameter at full size      words: how it reads, %s being the size
--   on:     "self", "weakest" (who is hurt most), "front", "anyone" or "foe"; all that there are stand in tables/skills.lua
--   buff:   the buff's kind, as src/Rules/BufferEnum.cs does (1 when not given)      seconds: how long it lasts; 0 acts once, false stays for the whole fight
--
-- A gift may do more. What follows the first effect gets ids of its own: the skill's × 10 + 1 to 9.
--   also:   further effects of the buff: { effect = 18, form = "" }; "%s" in the form is the gift's size
--   chance: how often a cast gives it, up to 1
--   ends:   "struck" or "striking": by a blow taken or dealt, the "blows"-th; "moving", "dodging": by a change of places, by the Dodge; "never": not even by a fall
--   after:  what its end leaves: another gift, "itself", or "first", the gift that the chain began with
--   piles:  how many copies a unit can hold (a second one only refreshes the first when not given)
--   full:   the gift that the last of them brings
--   washes: the buff kinds that it takes away ("2,5"), or "dots", the pile that it fills; "newest 2,5" takes only the newest
--   columns: any other columns of its row in tables/buffs.lua
local Balance = require "world.balance"

local USUAL_SECONDS = 4 -- one command and its answer

-- Effects that go with others: two numbers over the unit's head, slower motions and steps, no steps and no skills.
local WORD_OF_DAMAGE, WORD_OF_PROTECTION = { effect = 10 }, { effect = 11 }
local SLUGGISH, SLOW_OF_FOOT = { effect = 55, form = "0.85" }, { effect = 52, form = "0.7" }
local ROOTED, SILENT = { effect = 18, form = "" }, { effect = 21, form = "" }

local gifts = {
  parry = { effect = 4, size = 0.15, on = "self", icon = "parry-up", words = { "格挡 +%s", "parry +%s" } },
  critical = { effect = 7, size = 0.15, on = "self", icon = "critical-up", words = { "暴击 +%s", "critical chance +%s" } },
  criticalDamage = { effect = 9, size = 0.3, on = "self", icon = "critical-up", words = { "暴击伤害 +%s", "critical damage +%s" } },
  dodge = { effect = 80, size = 0.15, on = "front", icon = "dodge-up", words = { "闪避 +%s", "dodge +%s" } },
  protection = { effect = 67, size = 0.15, on = "front", icon = "defence-up", look = "defence_up", also = { WORD_OF_PROTECTION },
    words = { "减伤 +%s", "protection +%s" } },
  damage = { effect = 72, size = 0.2, on = "self", icon = "damage-up", look = "attack_up", also = { WORD_OF_DAMAGE },
    words = { "伤害 +%s", "damage +%s" } },
  attack = { effect = 73, size = 0.2, on = "self", icon = "attack-up", look = "attack_up", words = { "攻击 +%s", "attack +%s" } },
  healing = { effect = 76, size = 0.2, on = "self", icon = "healing-up", words = { "受到的治疗 +%s", "healing +%s" } },
  shields = { effect = 77, size = 0.2, on = "self", icon = "shielding-up", words = { "护盾 +%s", "shields +%s" } },
  cooldown = { effect = 70, size = 0.15, on = "self", icon = "quick-cooldown", words = { "出手加快 %s", "acts %s faster" } },
  recovery = { effect = 95, size = 0.15, form = "CoolRec,%s", on = "self", icon = "quick-cooldown",
    words = { "出手加快 %s", "acts %s faster" } },
  ready = { effect = 85, size = 0, form = "", on = "anyone", seconds = 0, icon = "haste",
    words = { "一位队友立刻再出手", "one friend is ready at once" } },

  -- What soul weapons keep. "worth" is how much of it equals one part of attack.
  ownCard = { effect = 69, size = 0.05, worth = 5, on = "player", words = { "剑招伤害 +%s", "own blade hits %s harder" } },
  parryPower = { effect = 6, size = 0.05, worth = 5, on = "player", words = { "挡住的攻击再减轻 %s", "parried blows lose %s more" } },
  fire = { effect = 86, size = 0.02, worth = 2, on = "player", words = { "火伤害 +%s", "fire damage +%s" } },
  thunder = { effect = 92, size = 0.02, worth = 2, on = "player", words = { "雷伤害 +%s", "thunder damage +%s" } },
  captains = { effect = 34, size = 0.02, worth = 2, form = "%s,0,0,0,6", on = "player", words = { "打队长伤害 +%s", "damage to captains +%s" } },
  prick = { effect = 35, size = 0.2, worth = 20, form = "1,1,%s", on = "player",
    words = { "每一下多戳一点，随等级长", "each blow adds a prick that grows with your level" } },

  heal = { effect = 75, size = 1.5, on = "weakest", seconds = 0, icon = "heal", look = "heal",
    words = { "治疗量为攻击的 %s", "heals %s of attack" } },
  regrow = { effect = 78, size = 0.5, form = "1,%s", buff = 3, on = "weakest", icon = "regrow", look = "heal",
    words = { "每秒治疗量为攻击的 %s", "heals %s of attack each second" } },
  revive = { effect = 84, size = 0.12, on = "weakest", seconds = 0, icon = "revive", look = "heal",
    words = { "恢复 %s 生命", "gives back %s of life" } },
  shield = { effect = 81, size = 2, buff = 43, on = "front", seconds = 6, icon = "shield", look = "shield",
    words = { "护盾，厚度为攻击的 %s", "a shield of %s of attack" } },
  lifeShield = { effect = 97, size = 0.12, buff = 43, on = "front", seconds = 6, icon = "shield", look = "shield_gold",
    words = { "护盾，厚度为生命的 %s", "a shield of %s of life" } },

  weaken = { effect = 67, size = -0.15, buff = 2, on = "foe", icon = "defence-down", look = "weak", also = { WORD_OF_PROTECTION },
    words = { "对手多受 %s 伤害", "the foe takes %s more damage" } },
  slow = { effect = 70, size = -0.15, buff = 2, on = "foe", icon = "slow-cooldown", look = "slow", also = { SLUGGISH, SLOW_OF_FOOT },
    words = { "对手出手变慢 %s", "the foe acts %s slower" } },
  burn = { effect = 65, size = 0.3, form = "1,%s", buff = 5, on = "foe", icon = "burn", look = "burn",
    words = { "对手每秒烫一下，伤害为攻击的 %s", "burns for %s of attack each second" } },
  poison = { effect = 29, size = 0.02, form = "1,%s", buff = 5, on = "foe", icon = "poison", look = "poison",
    words = { "对手每秒掉 %s 生命", "poisons for %s of life each second" } },
  untouchable = { effect = 22, size = 1, form = "", buff = 41, on = "self", icon = "untouchable", look = "untouchable",
    words = { "什么都打不疼", "nothing hurts" } },
  -- The size of a hold is its seconds.
  dizzy = { effect = 19, size = 1.5, form = "", buff = 4, hold = "dizzy", on = "foe", icon = "dizzy", look = "stun",
    also = { ROOTED, SILENT },
    words = { "对手晕 %s 秒", "the foe is dizzy for %s s" } },
  frozen = { effect = 74, size = 1.5, form = "", buff = 12, hold = "frozen", on = "foe", icon = "frozen", look = "frozen",
    words = { "对手冻住 %s 秒", "the foe is frozen for %s s" } },
}

local Gifts = {}

-- Finishes a gift of that size: how long it lasts, and the parameters of its effects.
function Gifts.finish(gift, size)
  if gift.hold then gift.seconds = size end
  if gift.seconds == nil then gift.seconds = not gift.ends and USUAL_SECONDS end
  local function parameters(form) return (tostring(form or "%s"):format(tostring(size))) end
  gift.parameters, gift.further = parameters(gift.form), {}
  for place, more in ipairs(gift.also or {}) do gift.further[place] = { effect = more.effect, parameters = parameters(more.form) } end
  return gift
end

-- A gift at a share of its full size. "how" may change whom it goes to, and its seconds.
return setmetatable(Gifts, { __call = function(_, name, share, how)
  local gift = setmetatable(how or {}, { __index = gifts[name] or error("there is no gift " .. name, 2) })
  local size = Balance.ratio(gift.size * share)
  local shown = gift.hold and ("%g"):format(Balance.round(size * 10) / 10) or Balance.round(math.abs(size) * 100) .. "%"
  gift.text = { gift.words[1]:format(shown), gift.words[2]:format(shown) }
  return Gifts.finish(gift, size)
end })
