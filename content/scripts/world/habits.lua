-- What a foe of any kind can do by itself, where its level says so ("habits" in world/levels.lua). A line is a knack as in
-- world/knacks.lua, with its "key" in place of an owner. New ones go to the end: a habit's place is part of its skills' ids.
local kinds = require "world.kinds"

-- What a state leaves that was answered with the right command.
local function openFor(seconds)
  return { effect = 67, form = "-1", buff = 2, seconds = seconds, look = "open", icon = "defence-down" }
end
local open = openFor(8)

-- The kind of the buff that a nap leaves. No other buff has it: skills/knacks/Skill_habit_nap@01.xml takes it away by its kind.
local CROSS = 31

-- A state in which blows do half, or another share of their damage. What a Break opens looks chained up, all else wears a ring of shields.
local function closed(icon, share, look)
  return {
    effect = 67, form = "" .. 1 - (share or 0.5), seconds = 300, on = "self", look = look or "untouchable", icon = icon, after = open,
  }
end

-- The same until a rest, which costs the army a bar of blows and so opens for longer.
local function closedUntilARest(icon, share)
  local state = closed(icon, share)
  state.after = openFor(12)
  return state
end

return {
  { key = "Mend", name = { "缝一缝", "Mends Himself" }, kind = kinds.gift, look = "gift_worn", icon = "knack_5015",
    gift = { effect = 84, form = "0.2", seconds = 0, on = "self", look = "heal" },
    about = { "只剩三成生命时，他缝回两成，只缝一次。", "At 30% of life he sews back 20%, once." } },
  { key = "Puff", name = { "听腻了", "Heard That One" }, kind = kinds.gift, look = "habit_puff", icon = "knack_5024", rests = 7,
    gift = { effect = 97, form = "0.08", buff = 43, seconds = 6, on = "self", look = "shield_gold", icon = "shield" },
    about = { "连着三次进攻，他就鼓起一面盾。", "Three Attacks in a row, and he puffs up a shield." } },
  { key = "Appetite", name = { "越冷越饿", "Hungry in the Cold" }, kind = kinds.gift, look = "habit_appetite", icon = "knack_5103",
    gift = { effect = 73, form = "0.2", seconds = 8, on = "self", look = "attack_up", icon = "attack-up" },
    about = { "四轮不热场，他就饿得更凶。", "Four bars without fever make him hungrier." } },
  { key = "Hug", name = { "越抱越有劲", "Hugs Give Strength" }, kind = kinds.passive, icon = "knack_5104",
    gift = { effect = 15, form = "0.3", on = "self", seconds = false },
    about = { "别人被他抱掉多少生命，他就补回三成。", "He heals 30% of what his hugs hurt." } },
  { key = "Wipe", name = { "擦掉重写", "Wipes the Page" }, kind = kinds.gift, look = "habit_wipe", icon = "knack_5045", rests = 10,
    gift = { effect = 10, form = "0", seconds = 0, on = "self" },
    about = { "每十秒，他把身上的坏标记擦干净。", "Every ten seconds he wipes all marks off himself." } },
  { key = "Ice", name = { "冰封", "Under Ice" }, kind = kinds.gift, look = "habit_ice", icon = "frozen",
    gift = { effect = 22, form = "", buff = 41, seconds = false, on = "self", columns = { MagicId = "Buff_under_ice@01" } },
    about = { "冰里的人打不疼。连敲三次破防，冰就开。", "Nothing hurts him under the ice. Three Breaks in a row open it." } },
  { key = "Rise", name = { "再来一次", "Once More" }, kind = kinds.passive, icon = "revive",
    gift = { effect = 10, form = "0", buff = 42, on = "self", seconds = false,
      after = { effect = 84, form = "0.3", seconds = 0, look = "second_chance" } },
    about = { "倒下一次，还爬起来，带着三成生命。", "He gets up once, with 30% of his life." } },
  { key = "Chill", name = { "第三下最冷", "The Third Is Coldest" }, kind = kinds.gift, look = "gift_hit", icon = "frost-ring",
    gift = { effect = 10, form = "0", buff = 2, seconds = 9, on = "foe", piles = 3, look = "slow", icon = "frozen",
      full = { effect = 74, form = "", buff = 12, hold = "frozen", size = 1.5, washes = "dots", look = "frozen", icon = "frozen" } },
    about = { "同一个人挨他三下，就冻住 1.5 秒。", "His third hit on the same unit freezes it for 1.5 s." } },
  { key = "Sigh", name = { "叹气", "A Sigh" }, kind = kinds.gift, look = "habit_sigh", icon = "knack_5108", rests = 2,
    gift = { effect = 10, form = "0", seconds = 0, on = "self" },
    about = { "没躲开她的叹气，天气回家，连击少两个。", "Her sigh sends your weather home and takes 2 off your combo, unless you dodge." } },
  { key = "Rest", name = { "歇口气", "A Breather" }, kind = kinds.gift, look = "habit_rest", icon = "asleep",
    gift = { effect = 84, form = "0.1", seconds = 0, on = "self", look = "heal" },
    about = { "四轮不热场，一成生命就歇回来。", "Four bars without fever give back 10% of life." } },
  -- Those below put up a state until the army gives the command that the strip over the stage names (skills/trees/CueTree@01.xml).
  { key = "Shut", name = { "关门", "Shut" }, kind = kinds.gift, look = "habit_shut", icon = "shield-wall",
    gift = closed("shield-wall", 0.3, "tied"),
    about = { "关着门，打上去只剩三成。破防一敲就开，八秒里加倍疼。",
      "Behind a shut door, blows do a third. One Break opens it, and for eight seconds they do double." } },
  { key = "Knock", name = { "谁呀", "Who Is It?" }, kind = kinds.gift, look = "habit_knock", icon = "iron-bell",
    gift = closed("iron-bell", 0.3),
    about = { "躲在门里，打上去只剩三成。连着进攻两次就应门，八秒里加倍疼。",
      "Behind the door, blows do a third. Two Attacks in a row open it, and for eight seconds they do double." } },
  { key = "Nap", name = { "打盹", "A Nap" }, kind = kinds.gift, look = "habit_nap", icon = "asleep",
    gift = { effect = 48, form = "1,0.02", also = { { effect = 19, form = "" } }, buff = 4, seconds = 8, on = "self", look = "asleep", icon = "asleep",
      after = { effect = 72, form = "1", buff = CROSS, seconds = 300, look = "raging", icon = "raging", also = { { effect = 67, form = "0.5" } }, after = open } },
    about = { "打盹时每秒补回 2% 的生命。八秒后自己醒，起床气：下手加倍重，挨打只疼一半。换位就治好，八秒里加倍疼。",
      "A nap heals 2% of life a second. After eight he wakes up cross: he hits twice as hard, and blows do half. A Jump ends either, and for eight seconds blows do double." } },
  { key = "Sulk", name = { "生闷气", "A Sulk" }, kind = kinds.gift, look = "habit_sulk", icon = "raging",
    gift = { effect = 72, form = "1", seconds = 300, on = "self", look = "raging", icon = "raging", after = open },
    about = { "生着闷气，下手加倍重。防御一次就哄好，八秒里挨打加倍疼。",
      "In a sulk, hands are twice as heavy. One Defend calms it, and for eight seconds our blows do double." } },
  { key = "Prickle", name = { "竖针", "Needles Up" }, kind = kinds.gift, look = "habit_prickle", icon = "studded",
    gift = { effect = 33, form = "2,1,1", seconds = 300, on = "self", look = "studded", icon = "studded", after = open },
    about = { "针竖着，打多疼自己也多疼。防御一次就压平，八秒里加倍疼。",
      "While the needles stand, each blow comes back. One Defend flattens them, and for eight seconds blows do double." } },
  { key = "Hush", name = { "数针脚", "Counting" }, kind = kinds.gift, look = "habit_hush", icon = "scholar",
    gift = closedUntilARest("scholar", 0.15),
    about = { "数着数，打上去几乎不疼。歇一轮让人数完，十二秒里加倍疼。",
      "During a count, blows hardly hurt. Rest for a bar, and for twelve seconds they do double." } },
  -- For these the strip says the level's own line, so that one of them serves many jokes.
  { key = "Jump", name = { "等你换位", "Waits for a Jump" }, kind = kinds.gift, look = "habit_jump", icon = "haste", gift = closed("haste"),
    about = { "换位之前，打上去只剩一半；换位之后，八秒里加倍疼。", "Blows do half until you Jump, and then double for eight seconds." } },
  { key = "Dodge", name = { "等你闪避", "Waits for a Dodge" }, kind = kinds.gift, look = "habit_dodge", icon = "dodge-up", gift = closed("dodge-up", 0.3),
    about = { "闪避之前，打上去只剩三成；闪避之后，八秒里加倍疼。", "Blows do a third until you Dodge, and then double for eight seconds." } },
  { key = "Defend", name = { "等你防御", "Waits for a Defend" }, kind = kinds.gift, look = "habit_defend", icon = "shield", gift = closed("shield"),
    about = { "防御之前，打上去只剩一半；防御之后，八秒里加倍疼。", "Blows do half until you Defend, and then double for eight seconds." } },
  { key = "Defend2", name = { "等两次防御", "Waits for Two Defends" }, kind = kinds.gift, look = "habit_defend2", icon = "shield", gift = closed("shield"),
    about = { "连着防御两次之前，打上去只剩一半；之后八秒里加倍疼。",
      "Blows do half until two Defends in a row, and then double for eight seconds." } },
  { key = "Defend3", name = { "等三次防御", "Waits for Three Defends" }, kind = kinds.gift, look = "habit_defend3", icon = "shield", gift = closed("shield"),
    about = { "连着防御三次之前，打上去只剩一半；之后八秒里加倍疼。",
      "Blows do half until three Defends in a row, and then double for eight seconds." } },
  { key = "Break2", name = { "等两次破防", "Waits for Two Breaks" }, kind = kinds.gift, look = "habit_break2", icon = "thick-hide", gift = closed("thick-hide", 0.5, "tied"),
    about = { "连着破防两次之前，打上去只剩一半；之后八秒里加倍疼。",
      "Blows do half until two Breaks in a row, and then double for eight seconds." } },
  { key = "Break3", name = { "等三次破防", "Waits for Three Breaks" }, kind = kinds.gift, look = "habit_break3", icon = "thick-hide", gift = closed("thick-hide", 0.5, "tied"),
    about = { "连着破防三次之前，打上去只剩一半；之后八秒里加倍疼。",
      "Blows do half until three Breaks in a row, and then double for eight seconds." } },
  { key = "Quiet", name = { "等你歇一轮", "Waits for a Rest" }, kind = kinds.gift, look = "habit_quiet", icon = "asleep",
    gift = closedUntilARest("asleep", 0.3),
    about = { "歇一轮之前，打上去只剩三成；之后十二秒里加倍疼。", "Blows do a third until you rest for a bar, and then double for twelve seconds." } },
  { key = "Icy", name = { "又冻上了", "Frozen Over" }, kind = kinds.gift, look = "habit_break3", icon = "frozen",
    gift = { effect = 67, form = "0.65", seconds = 300, on = "self", columns = { MagicId = "Buff_under_ice@01" }, after = open },
    about = { "隔着冰，打上去只剩三成。连着破防三次，冰就开，八秒里加倍疼。",
      "Through the ice, blows do a third. Three Breaks in a row open it, and for eight seconds they do double." } },
  -- These put something on our army, or listen to the commands all the time.
  { key = "Boil", name = { "热汤", "Hot Soup" }, kind = kinds.gift, look = "habit_nuisance", icon = "hot", at = "all",
    gift = { effect = 29, form = "1,0.02", buff = 5, seconds = 300, ends = "moving", on = "foe", look = "hot", icon = "hot" },
    about = { "热汤泼我们一身，每秒烫掉 2% 的生命，换位才躲得开。", "Hot soup takes 2% of everybody's life a second, until a Jump." } },
  { key = "Dust", name = { "抖粉", "All That Dust" }, kind = kinds.gift, look = "habit_nuisance", icon = "poison", at = "all",
    gift = { effect = 29, form = "1,0.03", buff = 5, seconds = 300, ends = "moving", on = "foe", look = "poison", icon = "poison" },
    about = { "粉落我们一身，每秒呛掉 3% 的生命，换位才抖得掉。", "The dust takes 3% of everybody's life a second, until a Jump." } },
  { key = "Giggle", name = { "笑会传染", "Catching Giggles" }, kind = kinds.gift, look = "habit_nuisance", icon = "giggling", at = "all",
    gift = { effect = 72, form = "-0.6", buff = 2, seconds = 300, ends = "moving", on = "foe", look = "giggling", icon = "giggling" },
    about = { "我们笑得手软，打出去只剩四成，换位才忍得住。", "We giggle, and our blows do two fifths, until a Jump." } },
  { key = "Twice", name = { "不爱听重的", "Not That Again" }, kind = kinds.gift, look = "habit_twice", icon = "return",
    gift = { effect = 84, form = "0.08", seconds = 0, on = "self", look = "heal" },
    about = { "同一个口令连着敲两次，他就补回 8% 的生命。", "The same command twice in a row gives him 8% of life back." } },
  { key = "Lid", name = { "弹簧盖", "A Lid with a Spring" }, kind = kinds.gift, look = "habit_lid", icon = "crack",
    gift = closed("crack", 0.3, "tied"),
    about = { "破防掀开盖子，两轮里挨打加倍疼。然后啪，又盖上了。", "A Break lifts the lid, and for two bars blows do double. Then, snap, it is shut again." } },
}
