-- What a skill can give besides its blow. A gift becomes one buff with one effect, both under the skill's own id.
--   effect: its kind, as src/Rules/EffectEnum.cs numbers them      size: its parameter at full size
--   helps:  what the receiver does better with it: "hit %s harder", %s being the size
--   words:  instead, what its giver does with it: "heals {whom} for %s of attack"; world/wording.lua makes sentences of both
--   on:     "self", "weakest" (who is hurt most), "front", "anyone" or "foe"; all that there are stand in tables/skills.lua
--   buff:   the buff's kind, as src/Rules/BufferEnum.cs does (1 when not given)
--   seconds: how long it lasts; 0 acts once, false stays for the whole fight
--
-- A gift may do more. What follows the first effect gets ids of its own: the skill's × 10 + 1 to 9.
--   also:   further effects of the buff: { effect = 18, form = "" }; "%s" in the form is the gift's size
--   chance: how often a cast gives it, up to 1
--   ends:   "struck" or "striking": by a blow taken or dealt, the "blows"-th; "moving", "dodging": by a change of places, by the Dodge;
--           "never": not even by a fall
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
  parry = { effect = 4, size = 0.15, on = "self", icon = "parry-up", helps = { "多挡 %s 的攻击", "block %s more blows" } },
  critical = { effect = 7, size = 0.15, on = "self", icon = "critical-up", helps = { "多 %s 机会打出暴击", "land %s more great hits" } },
  criticalDamage = { effect = 9, size = 0.3, on = "self", icon = "critical-up", helps = { "暴击再重 %s", "land great hits %s harder" } },
  dodge = { effect = 80, size = 0.15, on = "front", icon = "dodge-up", helps = { "多躲开 %s 的攻击", "dodge %s more blows" } },
  protection = { effect = 67, size = 0.15, on = "front", icon = "defence-up", look = "defence_up", also = { WORD_OF_PROTECTION },
    helps = { "少挨 %s 的伤害", "take %s less damage" } },
  damage = { effect = 72, size = 0.2, on = "self", icon = "damage-up", look = "attack_up", also = { WORD_OF_DAMAGE },
    helps = { "打得重 %s", "hit %s harder" } },
  attack = { effect = 73, size = 0.2, on = "self", icon = "attack-up", look = "attack_up",
    helps = { "攻击多 %s", "fight with %s more attack" } },
  healing = { effect = 76, size = 0.2, on = "self", icon = "healing-up", helps = { "每次治疗多补 %s", "get %s more from healing" } },
  shields = { effect = 77, size = 0.2, on = "self", icon = "shielding-up", helps = { "护盾厚 %s", "get %s more from shields" } },
  cooldown = { effect = 70, size = 0.15, on = "self", icon = "quick-cooldown", helps = { "出手快 %s", "act %s faster" } },
  recovery = { effect = 95, size = 0.15, form = "CoolRec,%s", on = "self", icon = "quick-cooldown",
    helps = { "出手快 %s", "act %s faster" } },
  ready = { effect = 85, size = 0, form = "", on = "anyone", seconds = 0, icon = "haste",
    helps = { "马上再出手一次", "act again at once" } },

  -- Only told of: equipment, spirits and talents add to these by themselves.
  life = { size = 0, helps = { "生命多 %s", "have %s more life" } },
  defence = { size = 0, helps = { "防御多 %s", "have %s more defence" } },

  -- What soul weapons keep. "worth" is how much of it equals one part of attack.
  ownCard = { effect = 69, size = 0.05, worth = 5, on = "player", words = { "让它自己的出战卡打得重 %s", "makes its own card hit %s harder" } },
  parryPower = { effect = 6, size = 0.05, worth = 5, on = "player", helps = { "挡住的攻击再轻 %s", "feel %s less of a blocked blow" } },
  fire = { effect = 86, size = 0.02, worth = 2, on = "player", helps = { "火打得重 %s", "hit %s harder with fire" } },
  thunder = { effect = 92, size = 0.02, worth = 2, on = "player", helps = { "雷打得重 %s", "hit %s harder with thunder" } },
  captains = { effect = 34, size = 0.02, worth = 2, form = "%s,0,0,0,6", on = "player", helps = { "打队长时重 %s", "hit captains %s harder" } },
  prick = { effect = 35, size = 0.2, worth = 20, form = "1,1,%s", on = "player",
    helps = { "每一下多戳一点，等级越高越疼", "add a prick to each blow, sharper with every level" } },

  heal = { effect = 75, size = 1.5, on = "weakest", seconds = 0, icon = "heal", look = "heal",
    words = { "给{whom}补生命，顶得上攻击的 %s", "heals {whom} for %s of attack" } },
  regrow = { effect = 78, size = 0.5, form = "1,%s", buff = 3, on = "weakest", icon = "regrow", look = "heal",
    words = { "{seconds} 秒里每秒给{whom}补生命，顶得上攻击的 %s", "heals {whom} for {seconds} s, by %s of attack a second" } },
  revive = { effect = 84, size = 0.12, on = "weakest", seconds = 0, icon = "revive", look = "heal",
    words = { "给{whom}补回 %s 的生命", "gives {whom} %s of life back" } },
  shield = { effect = 81, size = 2, buff = 43, on = "front", seconds = 6, icon = "shield", look = "shield",
    words = { "给{whom}一面 {seconds} 秒的护盾，顶得上攻击的 %s", "gives {whom} a {seconds}-second shield worth %s of attack" } },
  lifeShield = { effect = 97, size = 0.12, buff = 43, on = "front", seconds = 6, icon = "shield", look = "shield_gold",
    words = { "给{whom}一面 {seconds} 秒的护盾，顶得上生命的 %s", "gives {whom} a {seconds}-second shield worth %s of life" } },

  weaken = { effect = 67, size = -0.15, buff = 2, on = "foe", icon = "defence-down", look = "weak", also = { WORD_OF_PROTECTION },
    words = { "让{whom} {seconds} 秒里多挨 %s 的伤害", "leaves {whom} open to %s more damage for {seconds} s" } },
  slow = { effect = 70, size = -0.15, buff = 2, on = "foe", icon = "slow-cooldown", look = "slow", also = { SLUGGISH, SLOW_OF_FOOT },
    words = { "让{whom} {seconds} 秒里慢 %s", "slows {whom} by %s for {seconds} s" } },
  burn = { effect = 65, size = 0.3, form = "1,%s", buff = 5, on = "foe", icon = "burn", look = "burn",
    words = { "把{whom}点着 {seconds} 秒，每秒再挨攻击的 %s", "sets {whom} on fire for {seconds} s: %s of attack a second" } },
  -- The size of a hold is its seconds.
  dizzy = { effect = 19, size = 1.5, form = "", buff = 4, hold = "dizzy", on = "foe", icon = "dizzy", look = "stun",
    also = { ROOTED, SILENT },
    words = { "把{whom}打晕 %s 秒", "makes {whom} dizzy for %s s" } },
  frozen = { effect = 74, size = 1.5, form = "", buff = 12, hold = "frozen", on = "foe", icon = "frozen", look = "frozen",
    words = { "把{whom}冻住 %s 秒", "freezes {whom} for %s s" } },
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
  gift.shown = gift.hold and ("%g"):format(Balance.round(size * 10) / 10) or Balance.round(math.abs(size) * 100) .. "%"
  return Gifts.finish(gift, size)
end })
