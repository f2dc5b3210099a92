-- What a skill can give beside its blow. A gift becomes one buff with one effect, both under the skill's own id.
--   effect: the effect kind      size: its parameter at full size      words: how it reads, %s being the size
--   on:     "self", "weakest" (least life), "front", "anyone" or "foe"
--   buff:   the buff kind (1 when not given)      seconds: how long it lasts; 0 acts once
local Balance = require "world.balance"

local USUAL_SECONDS = 4 -- one command and its answer

local gifts = {
  parry = { effect = 4, size = 0.15, on = "self", icon = "parry-up", words = { "格挡 +%s", "parry +%s" } },
  critical = { effect = 7, size = 0.15, on = "self", icon = "critical-up", words = { "暴击 +%s", "critical chance +%s" } },
  criticalDamage = { effect = 9, size = 0.3, on = "self", icon = "critical-up", words = { "暴击伤害 +%s", "critical damage +%s" } },
  dodge = { effect = 80, size = 0.15, on = "front", icon = "dodge-up", words = { "闪避 +%s", "dodge +%s" } },
  protection = { effect = 67, size = 0.15, on = "front", icon = "defence-up", look = "defence_up", words = { "减伤 +%s", "protection +%s" } },
  damage = { effect = 72, size = 0.2, on = "self", icon = "damage-up", look = "attack_up", words = { "伤害 +%s", "damage +%s" } },
  attack = { effect = 73, size = 0.2, on = "self", icon = "attack-up", look = "attack_up", words = { "攻击 +%s", "attack +%s" } },
  healing = { effect = 76, size = 0.2, on = "self", icon = "healing-up", words = { "受到的治疗 +%s", "healing +%s" } },
  shields = { effect = 77, size = 0.2, on = "self", icon = "shielding-up", words = { "护盾 +%s", "shields +%s" } },
  cooldown = { effect = 70, size = 0.15, on = "self", icon = "quick-cooldown", words = { "出手加快 %s", "acts %s faster" } },
  recovery = { effect = 95, size = 0.15, form = "CoolRec,%s", on = "self", icon = "quick-cooldown",
    words = { "出手加快 %s", "acts %s faster" } },
  ready = { effect = 85, size = 0, form = "", on = "anyone", seconds = 0, icon = "haste",
    words = { "一位队友立刻再出手", "one friend is ready at once" } },

  heal = { effect = 75, size = 1.5, on = "weakest", seconds = 0, icon = "heal", look = "heal",
    words = { "治疗攻击的 %s", "heals %s of attack" } },
  regrow = { effect = 78, size = 0.5, form = "1,%s", buff = 3, on = "weakest", icon = "regrow", look = "heal",
    words = { "每秒治疗攻击的 %s", "heals %s of attack each second" } },
  revive = { effect = 84, size = 0.12, on = "weakest", seconds = 0, icon = "revive", look = "heal",
    words = { "恢复 %s 生命", "gives back %s of life" } },
  shield = { effect = 81, size = 2, buff = 43, on = "front", seconds = 6, icon = "shield", look = "shield",
    words = { "护盾，大小为攻击的 %s", "a shield of %s of attack" } },
  lifeShield = { effect = 97, size = 0.12, buff = 43, on = "front", seconds = 6, icon = "shield", look = "shield_gold",
    words = { "护盾，大小为生命的 %s", "a shield of %s of life" } },

  weaken = { effect = 67, size = -0.15, buff = 2, on = "foe", icon = "defence-down", look = "weak",
    words = { "对手多受 %s 伤害", "the foe takes %s more" } },
  slow = { effect = 70, size = -0.15, buff = 2, on = "foe", icon = "slow-cooldown", look = "slow",
    words = { "对手出手变慢 %s", "the foe acts %s slower" } },
  burn = { effect = 65, size = 0.3, form = "1,%s", buff = 5, on = "foe", icon = "burn", look = "burn",
    words = { "对手每秒被烫掉攻击的 %s", "burns for %s of attack each second" } },
  -- The size of a hold is its seconds.
  dizzy = { effect = 19, size = 1.5, form = "", buff = 4, hold = "dizzy", on = "foe", icon = "dizzy", look = "stun",
    words = { "对手晕 %s 秒", "the foe is dizzy for %s s" } },
  frozen = { effect = 74, size = 1.5, form = "", buff = 12, hold = "frozen", on = "foe", icon = "frozen", look = "frozen",
    words = { "对手冻住 %s 秒", "the foe is frozen for %s s" } },
}

-- A gift at a share of its full size. "how" may change whom it goes to, and its seconds (false: for the whole fight).
return function(name, share, how)
  local gift = setmetatable(how or {}, { __index = gifts[name] or error("there is no gift " .. name, 2) })
  local size = Balance.ratio(gift.size * share)
  local shown = gift.hold and ("%.1f"):format(size) or Balance.round(math.abs(size) * 100) .. "%"
  if gift.hold then gift.seconds = size end
  if gift.seconds == nil then gift.seconds = USUAL_SECONDS end
  gift.parameters = (gift.form or "%s"):format(tostring(size))
  gift.text = { gift.words[1]:format(shown), gift.words[2]:format(shown) }
  return gift
end
