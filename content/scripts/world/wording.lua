-- How the game tells what a skill does: "Shoots the foe in front for 117% of attack and helps everybody hit 10% harder for 4 s."
-- Each text stands in both languages, the Chinese one first. The words of a gift stand in world/gifts.lua.
local Balance = require "world.balance"
local gifts = require "world.gifts"

local CHINESE, ENGLISH = 1, 2

-- What a blow looks like, by the template of its skill; "%s" is whom it strikes.
local blows = {
  strike_slash = { "朝%s砍一刀", "Cuts %s" }, strike_pierce = { "朝%s刺一下", "Pokes %s" }, strike_blunt = { "朝%s敲一下", "Thumps %s" },
  strike_ride = { "朝%s冲过去", "Charges at %s" }, strike_claw = { "朝%s挠一把", "Claws at %s" }, strike_bite = { "朝%s咬一口", "Bites %s" },
  shot_arrow = { "朝%s射一箭", "Shoots %s" }, shot_fireball = { "朝%s扔一团火", "Throws fire at %s" },
  shot_ice = { "朝%s扔一块冰", "Throws ice at %s" }, shot_wave = { "朝%s吹一声", "Blows a note at %s" },
  shot_gust = { "朝%s吹一阵风", "Blows a gust at %s" }, shot_tea = { "朝%s泼一壶茶", "Pours tea over %s" },
  shot_pill = { "朝%s丢一颗药丸", "Throws a pill at %s" }, shot_ink = { "朝%s甩一笔墨", "Splashes ink over %s" },
  shot_bead = { "朝%s弹一颗珍珠", "Flicks a pearl at %s" }, shot_page = { "朝%s丢一封信", "Throws a letter at %s" },
}
local anyBlow, breach = { "打%s", "Hits %s" }, { "敲开%s", "Cracks %s" }

-- Whom a blow strikes, by its aim: one of ours strikes a foe, and a foe one of ours.
local foes = {
  front = { "前排", "the foe in front" }, pair = { "最前面的两个对手各", "the two foes in front" }, middle = { "中排", "the foe in the middle" },
  back = { "后排", "the foe at the back" }, armoured = { "防御最高的对手", "the toughest foe's shell" },
  softest = { "防御最低的对手", "the frailest foe" }, weakest = { "生命最少的对手", "the foe with the least life" },
  strongest = { "攻击最高的对手", "the strongest foe" }, all = { "所有对手", "every foe" }, anyone = { "随便一个对手", "any one foe" },
}
local ours = {
  front = { "你的前排", "whoever stands in front" }, back = { "你的后排", "whoever stands at the back" }, all = { "你的全队", "your whole army" },
  anyone = { "你们当中随便一个", "any one of you" },
}

-- Who gets a gift, by its "on".
local friends = {
  front = { "最前面的队友", "the friend in front" }, weakest = { "伤得最重的队友", "the friend hurt most" },
  anyone = { "一位队友", "one friend" }, softest = { "防御最低的队友", "the frailest friend" },
  all = { "全队", "everybody", each = "全队每人" }, soldiers = { "士兵", "all soldiers" }, player = { "主角", "the drummer" },
  master = { "首领", "the leader" }, strength = { "主角和伙伴", "the drummer and partners" },
}
local theirs = { front = { "前排", "the foe in front" }, weakest = { "伤得最重的同伴", "the foe hurt most" }, all = { "他们全队", "all foes" } }
local itself, struck, struckOnes, struckByFoes = { "自己", "itself" }, { "对手", "it" }, { "对手", "them" }, { "他们", "them" }

local Wording = {}

-- Fills in the size of a gift, its seconds, and who gets it.
local function fill(text, gift, whom)
  local blanks = { ["%s"] = gift.shown, ["{seconds}"] = ("%g"):format(gift.seconds or 0), ["{whom}"] = whom }
  return (text:gsub("%%s", blanks):gsub("{%a+}", blanks))
end

local function blowOf(move, side)
  local at = move.at or "front"
  local target = (move.isFoes and ours[at] or foes[at])[side]
  local words = at == "armoured" and breach or blows[move.hits or move.look] or anyBlow
  local text, percent = words[side]:format(target), Balance.round(100 * move.blow)
  if percent == 100 then return text end
  if side == CHINESE then return ("用 %d%% 的攻击%s"):format(percent, text) end
  return ("%s for %d%% of attack%s"):format(text, percent, at == "pair" and " each" or "")
end

local function receiver(move, gift)
  if gift.on ~= "foe" then return move.isFoes and theirs[gift.on] or friends[gift.on] end
  if not move.blow or move.spreads == "all" then return foes[move.spreads == "all" and "all" or move.at or "front"] end
  if move.isFoes then return struckByFoes end
  return (move.at == "all" or move.at == "pair") and struckOnes or struck
end

-- What the gift is, as what its giver does.
local function giftOf(move, side)
  local gift = move.gift
  local whom = receiver(move, gift)
  if gift.words then
    whom = whom or itself
    return fill(gift.words[side], gift, side == CHINESE and whom.each or whom[side])
  end
  local lasts = gift.seconds and gift.seconds > 0
  if side == CHINESE then
    return (whom and "让" .. whom[side] or "") .. (lasts and fill(" {seconds} 秒里", gift) or "") .. fill(gift.helps[side], gift)
  end
  local does = fill(gift.helps[side], gift)
  return (whom and "helps " .. whom[side] .. " " .. does or does:gsub("^%a+", "%0s")) .. (lasts and fill(" for {seconds} s", gift) or "")
end

local joints = { { toOthers = "，", toItself = "，接着", stop = "。" }, { toOthers = " and ", toItself = ", then ", stop = ".", space = " " } }

local function tell(move, side)
  local joint, gift = joints[side], move.gift
  local text = move.blow and blowOf(move, side)
  if gift and gift.tells then
    text = (text and text .. joint.stop .. (joint.space or "") or "") .. fill(gift.tells[side], gift)
  elseif gift then
    local given = giftOf(move, side)
    text = text and text .. (gift.on == "self" and joint.toItself or joint.toOthers) .. given or given
  end
  return text:gsub("^%l", string.upper) .. joint.stop
end

-- What the whole army does better with a gift of that name: "All hit 2% harder".
function Wording.forAll(name, percent)
  local helps = gifts(name, 1).helps
  return { "全队" .. helps[CHINESE]:format(percent .. "%"), "All " .. helps[ENGLISH]:format(percent .. "%") }
end

-- What an ultimate does, in its own words. "{times}" is how many times the drummer's attack it strikes with; the rest is as in a gift's.
function Wording.ofUltimate(words, blow, gift)
  local times, told = ("%g"):format(Balance.round(10 * blow) / 10), {}
  for side, text in ipairs(words) do told[side] = fill(text:gsub("{times}", times), gift or {}) end
  return told
end

function Wording.of(move) return move.about or { tell(move, CHINESE), tell(move, ENGLISH) } end

return Wording
