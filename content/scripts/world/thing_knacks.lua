-- What things bring to a fight by themselves: a whole set of nine pieces, better heart spirits, and naughty spells, all the player's;
-- soldiers' fates; and a captain's rings. A set's id is (7100 + quality) × 100 + 1, a spirit's ends in its quality; world/spells.lua names
-- those of spells.
-- The head of world/knacks.lua says what a line may hold.
local kinds = require "world.kinds"

local ATTACK, LIFE = 1, 3 -- the colours of a ring
local function ring(effect, colour, icon)
  return { effect = effect, form = { "0.1", "0.15", "0.2" }, on = "self", seconds = false, columns = { SubType = colour, IconId = icon } }
end
local rings = { attack = ring(73, ATTACK, "attack-up"), life = ring(25, LIFE, "life-up") }

return {
  -- Sets, by the quality of their pieces
  { id = 710101, icon = "knack_7101", name = { "后台", "Backstage" }, kind = kinds.passive,
    gift = { effect = 30, form = "0.05", on = "player", seconds = false },
    about = { "旧戏服最厚实，防御多 5%。", "Old costumes are thick: 5% more defence." } },
  { id = 710201, icon = "knack_7102", name = { "竹影", "Bamboo Shade" }, kind = kinds.gift, look = "gift_struck", rests = 10,
    gift = { effect = 80, form = "0.08", seconds = 4, on = "player", icon = "dodge-up" },
    about = { "挨了一下就学乖，四秒里多躲开 8% 的攻击。", "After a blow you dodge 8% more for four seconds." } },
  { id = 710301, icon = "knack_7103", name = { "河灯", "River Light" }, kind = kinds.gift, look = "gift_low",
    gift = { effect = 99, form = "0.1", seconds = 10, on = "player", look = "heal", icon = "life-up" },
    about = { "只剩四成生命时，河灯漂来一成，撑十秒。", "At 40% life, a light lends you 10% for ten seconds." } },
  { id = 710401, icon = "knack_7104", name = { "梅梢", "Plum Branch" }, kind = kinds.passive,
    gift = { effect = 35, form = "1,1,0.4", on = "player", seconds = false },
    about = { "每一下都多戳一点，等级越高越疼。", "Every blow adds a prick, sharper with every level." } },
  { id = 710501, icon = "knack_7105", name = { "灯芯", "Lamp Heart" }, kind = kinds.passive,
    gift = { effect = 15, form = "0.02", on = "player", seconds = false },
    about = { "打出去的伤害，有 2% 暖回来，变成自己的生命。", "Warm blows: 2% of their damage comes back as life." } },

  -- Heart spirits of plum and flame quality
  { id = { 800104, 800105 }, icon = "knack_8001", name = { "溜得快", "Slips Away" }, kind = kinds.passive, shows = { "3%", "5%" },
    gift = { effect = 96, form = { "AtMax,0.03", "AtMax,0.05" }, on = "player", seconds = false },
    about = { "最重的一下再重 %s", "your hardest blows hit %s harder" } },
  { id = { 800204, 800205 }, icon = "knack_8002", name = { "软心肠", "Soft Heart" }, kind = kinds.passive, shows = { "一半", "全部" },
    gift = { effect = 39, form = { "5,1,1,0.3", "5,2,1,0.5" }, buff = 3, on = "player", seconds = false },
    about = { "每五秒缓一口气，补回一点生命", "every five seconds you get a little life back" } },
  { id = { 800304, 800305 }, icon = "knack_8003", name = { "打大的", "Picks the Biggest" }, kind = kinds.passive, shows = { "2%", "3%" },
    gift = { effect = 34, form = { "0.02,0,0,0,4", "0.03,0,0,0,4" }, on = "player", seconds = false },
    about = { "打首领重 %s", "you hit bosses %s harder" } },
  { id = { 800404, 800405 }, icon = "knack_8004", name = { "皮厚", "Thick Hide" }, kind = kinds.passive, shows = { "3%", "5%" },
    gift = { effect = 27, form = { "0.03", "0.05" }, on = "player", seconds = false },
    about = { "防御多 %s", "you have %s more defence" } },
  { id = { 800704, 800705 }, icon = "knack_8007", name = { "夜里看得清", "Night Eyes" }, kind = kinds.passive, shows = { "1%", "2%" },
    gift = { effect = 38, form = { "0.01,10,0.001,0.02", "0.01,10,0.002,0.05" }, on = "player", seconds = false },
    about = { "多 %s 机会打出暴击，等级越高越准", "%s more great hits, and more with every level" } },
  { id = { 801004, 801005 }, icon = "knack_8010", name = { "壳里有地方", "Room in the Shell" }, kind = kinds.passive, shows = { "一半", "全部" },
    gift = { effect = 31, form = { "2,1,0.3", "4,1,0.6" }, on = "player", seconds = false },
    about = { "等级越高，防御越厚", "your defence grows with every level" } },
  { id = { 801204, 801205 }, icon = "knack_8012", name = { "龙爪", "Dragon Claw" }, kind = kinds.passive, shows = { "3%", "5%" },
    gift = { effect = 37, form = { "0.03", "0.05" }, on = "player", seconds = false },
    about = { "对手的防御少算 %s", "%s of a foe's defence does not count" } },

  -- A captain's two rings, one for each guard that still stands: on the map and in the fight, by road
  { id = { 901601, 901602, 901603 }, icon = "rally", name = { "护卫的灯圈", "Guards' Rings" }, kind = kinds.mapRing, shows = { "10%", "15%", "20%" },
    gift = rings.attack, more = { rings.life }, about = { "护卫还站着，攻击和生命就多 %s", "While guards stand, attack and life are %s higher" } },
  { id = { 901701, 901702, 901703 }, icon = "rally", name = { "护卫的灯圈", "Guards' Rings" }, kind = kinds.fightRing, shows = { "10%", "15%", "20%" },
    gift = rings.attack, more = { rings.life }, about = { "护卫还站着，攻击和生命就多 %s", "While guards stand, attack and life are %s higher" } },

  -- What a hold leaves: for a time no other hold works, except one from the stage (tables/buffs.lua)
  { id = 904401, icon = "second-wind", name = { "站稳了", "On His Feet" }, kind = kinds.passive,
    gift = { effect = 10, form = "0", seconds = 8, on = "self" },
    about = { "刚晕过、冻过，八秒里站得稳。", "Just dizzy or frozen, and steady for eight seconds." } },

  -- What foes have while an army only strikes: its blows hardly hurt (TiredOfAttacks)
  { id = 904501, icon = "thick-hide", name = { "听腻了", "Heard That One" }, kind = kinds.passive,
    gift = { effect = 10, form = "0", seconds = 2, on = "self", look = "defence_up", icon = "defence-up" },
    about = { "老是同一招，他们就不怕了。", "The same blow again and again, and they no longer mind." } },

  -- What an army has that has dodged a great blow, until its next Attack or Break (GreatBlowStakes)
  { id = 904601, icon = "double-blow", name = { "回马枪", "Strike Back" }, kind = kinds.passive,
    gift = { effect = 10, form = "0", seconds = 2, on = "self", look = "double_blow", icon = "double-blow" },
    about = { "躲开大招，下一击加倍重。", "After a dodged great blow, the next strike does double." } },

  -- A boss who braces himself (ChiefActs@Tree)
  { id = 904701, icon = "untouchable", name = { "扎稳了", "Braced" }, kind = kinds.passive,
    gift = { effect = 40, form = "1", seconds = 8, on = "self", look = "untouchable", icon = "untouchable" },
    about = { "扎稳八秒：打上去只剩四分之一，破防除外。", "For eight seconds blows do a quarter of their damage, a Break all of it." } },

  -- The openings of soldiers whose fates are fulfilled: brave, just and hopeful ones
  { id = 730101, icon = "knack_7301", name = { "敢打头一拳", "First to Swing" }, kind = kinds.passive,
    gift = { effect = 72, form = "0.15", on = "self", ends = "striking", look = "next_blow", icon = "next-blow" },
    about = { "一开打，头一击重 15%。", "His first blow of a fight hits 15% harder." } },
  { id = 730201, icon = "knack_7302", name = { "站得正", "Stands Fair" }, kind = kinds.passive,
    gift = { effect = 67, form = "0.2", on = "self", ends = "struck", blows = 2, icon = "defence-up" },
    about = { "头两下，少挨 20% 的伤害。", "The first two blows hurt him 20% less." } },
  { id = 730301, icon = "knack_7303", name = { "慢慢会好", "It Gets Better" }, kind = kinds.passive,
    gift = { effect = 39, form = "5,2,1,0.5", buff = 3, on = "self", seconds = false },
    about = { "每五秒缓一口气，补回一点生命。", "Every five seconds he gets a little life back." } },

  -- Naughty spells
  { id = 720101, icon = "knack_7201", name = { "先咬一口", "First Bite" }, kind = kinds.passive,
    gift = { effect = 1, form = "60", on = "player", seconds = false }, about = { "包子下肚，生命多 60。", "One bite of bun: 60 more life." } },
  { id = 720201, icon = "knack_7202", name = { "藏起来", "Hide" }, kind = kinds.passive,
    gift = { effect = 58, form = "0.85", on = "player", seconds = false, also = { { effect = 3, form = "10" } } },
    about = { "缩小一圈，防御多 10。", "A little smaller, with 10 more defence." } },
  { id = 720301, icon = "knack_7203", name = { "一只袜子", "One Sock" }, kind = kinds.passive,
    gift = { effect = 52, form = "1.1", on = "player", seconds = false, also = { { effect = 12, form = "30" } } }, about = { "光着一只脚，跑得快些。", "With one bare foot you run faster." } },
  { id = 720401, icon = "knack_7204", name = { "打嗝", "Hiccups" }, kind = kinds.passive,
    gift = { effect = 24, form = "10,15", buff = 3, on = "player", seconds = false },
    about = { "每十秒打个嗝，补回 15 点生命。", "A hiccup every ten seconds gives back 15 life." } },
  { id = 720501, icon = "knack_7205", name = { "不是我", "Not Me" }, kind = kinds.gift, look = "gift_meeting",
    gift = { effect = 16, form = "1,6", buff = 5, seconds = 5, on = "foe", look = "weak", icon = "bleed" },
    about = { "一开打，花瓶就落在前排头上。", "As the fight begins, a vase lands on the front foe." } },
  { id = 720601, icon = "knack_7206", name = { "追尾巴", "Round and Round" }, kind = kinds.passive,
    gift = { effect = 56, form = "1.2", on = "player", seconds = false }, about = { "退得比谁都快。", "Nobody steps back faster." } },
  { id = 720701, icon = "knack_7207", name = { "吃月亮", "Eat the Moon" }, kind = kinds.passive,
    gift = { effect = 58, form = "1.2", on = "player", seconds = false }, about = { "吃饱了，大一圈。", "Full of moon, and a size larger." } },
}
