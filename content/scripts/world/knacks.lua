-- Knacks (绝活): what units, foes and things do by themselves. Each line is a move as in world/moves.lua.
--   of:    whose it is: a unit of world/cast.lua, or a foe's model. A unit's first knack has the id (unit + 1000) × 100 + 1.
--          A foe's own trick has model × 100 + 2; with "changes" it takes the place of the foe's usual blow, as model × 100 + 3.
--   id:    instead of "of", for knacks of sets, spells and other things
--   kind:  9 gives its gift and 27 strikes, whenever the tree of its look says so; 2 works from the start
--   rests: the seconds until it may act again
--   icon:  its picture, "knack_<of>" when not given
--   about: what it does. "%s" is what "shows" says, in both languages where it is no number.
-- A unit's second grade has the id + 10. Where a value is a list, it holds one for each grade: blow = { 0.4, 0.6 }.
-- Gifts are written out in full, with the keys of world/gifts.lua.
local Balance = require "world.balance"
local Bestiary = require "world.bestiary"
local habits = require "world.habits"
local gifts = require "world.gifts"

local GIFT, BLOW, PASSIVE, STEPPING_FORWARD, CHANGING_PLACES = 9, 27, 2, 19, 10

-- All foes, for a tree that chooses among them.
local EVERYBODY = 5

-- What a pile of sparks adds to the fire that this unit's card sets, at any rank: "id|share,…".
local function burningCards(unit, share)
  local list = {}
  for rank = 1, Balance.rank(Balance.lastLevel) do list[rank] = ("%d|%s"):format(unit * 100 + 10 * (rank - 1) + 4, share) end
  return table.concat(list, ",")
end

local partners = {
  { of = 3011, name = { "心愿跟上", "A Wish Follows" }, kind = BLOW, look = "follow_arrow", rests = 6, blow = { 0.4, 0.6 },
    shows = { "40%", "60%" },
    about = { "主角一暴击，她就朝同一个对手补一箭，伤害为攻击的 %s。",
      "When the drummer hits critically, her arrow follows: %s of attack." } },
  { of = 3012, name = { "先吃饱", "Eat First" }, kind = GIFT, look = "gift_opening", shows = { "3%", "5%" },
    gift = { effect = 25, form = { "0.03", "0.05" }, on = "all", ends = "never" },
    about = { "开打前人人吃饱，生命 +%s。", "Nobody fights hungry: life +%s for everybody." } },
  { of = 3013, name = { "三点成字", "Three Dots" }, kind = GIFT, look = "gift_hit", shows = { "0.8", "1.2" },
    gift = { effect = 65, form = "1,0.03", element = "plain", buff = 5, seconds = 5, on = "foe", piles = 3, look = "inked", icon = "inked",
      full = { effect = 19, form = "", buff = 4, hold = "dizzy", size = { 0.8, 1.2 }, washes = "dots", look = "stun", icon = "dizzy",
        also = { { effect = 18, form = "" }, { effect = 21, form = "" } } } },
    about = { "每打中一下留一点墨。三点成字，对手晕 %s 秒。", "Each hit leaves a dot of ink. The third spells a daze of %s s." } },
  { of = 3014, name = { "狮子长大", "The Lion Grows" }, kind = GIFT, look = "gift_great", rests = 12, shows = { "8%", "12%" },
    gift = { effect = 58, form = "1.15", seconds = 6, on = "soldiers", icon = "damage-up",
      also = { { effect = 71, form = { "0.08", "0.12" } } } },
    about = { "主角一暴击，士兵就长大一圈，六秒里伤害 +%s。",
      "When the drummer hits critically, the soldiers grow for six seconds: damage +%s." } },

  { of = 3021, name = { "门飞了", "There Goes the Door" }, kind = GIFT, look = "gift_hit", rests = { 16, 10 }, shows = { "16", "10" },
    gift = { effect = 62, form = "0.7", buff = 2, seconds = 1, on = "foe", also = { { effect = 64, form = "0,20000,0" } } },
    about = { "每隔 %s 秒，挨她打的对手会飞起来。首领太重。",
      "Every %s seconds whoever she hits goes flying. Leaders are too heavy." } },
  { of = 3022, name = { "真对不起", "So Sorry" }, kind = PASSIVE, shows = { "15%", "25%" },
    gift = { effect = 87, form = { "0.15", "0.25" }, on = "player", seconds = false },
    about = { "谁打主角，他就红着脸还回去 %s。", "Whoever strikes the drummer gets %s of it back, with a blush." } },
  { of = 3023, name = { "狐火会数数", "Foxfire Counts" }, kind = GIFT, look = "gift_hit", shows = { "80%", "120%" },
    gift = { effect = 98, form = burningCards(3023, "0.1"), buff = 2, seconds = 5, on = "foe", piles = 3, look = "sparked", icon = "sparked",
      full = { effect = 60, form = { "0.8", "1.2" }, element = "fire", seconds = 0, washes = "dots" } },
    about = { "打中就留一粒火星，烫得更疼；数到三就炸，伤害为攻击的 %s。",
      "Each hit leaves a spark that burns hotter. The third goes off for %s of attack." } },
  { of = 3024, name = { "洗一洗", "Rinse" }, kind = GIFT, look = "gift_rinse", rests = { 10, 7 },
    shows = { { "一个坏标记", "one bad mark" }, { "所有坏标记", "every bad mark" } },
    gift = { effect = 10, form = "0", seconds = 0, on = "all", washes = { "newest 2,4,5", "2,4,5" } },
    about = { "谁身上脏了，她就给每人洗掉%s。", "When a friend is marked, she rinses %s off everybody." } },

  { of = 3031, name = { "第三下", "The Third One" }, kind = PASSIVE, shows = { "30%", "50%" },
    gift = { effect = 10, form = "0", on = "player", ends = "striking", blows = 2,
      after = { effect = 72, form = { "0.3", "0.5" }, ends = "striking", look = "next_blow", icon = "next-blow", after = "first" } },
    about = { "主角每打两下，第三下伤害 +%s。", "Every third blow of the drummer's deals %s more." } },
  { of = 3032, name = { "早有准备", "Ready Since Yesterday" }, kind = PASSIVE,
    shows = { { "第一下", "the first blow" }, { "头两下", "the first two blows" } },
    gift = { effect = 22, form = "", buff = 41, on = "player", ends = "struck", blows = { 1, 2 }, look = "untouchable", icon = "untouchable" },
    about = { "打向主角的%s，他昨天就挡好了。", "He blocked %s on the drummer yesterday." } },
  { of = 3033, name = { "潮印", "Tide Mark" }, kind = GIFT, look = "gift_hit", rests = 4, shows = { "8%", "12%" },
    gift = { effect = 90, form = { "0,0.08", "0,0.12" }, buff = 2, seconds = 4, on = "foe", look = "tide_mark", icon = "tide-marked" },
    about = { "被她打中的对手盖上潮印：四秒里每一下都多挨攻击的 %s。",
      "Whoever she hits wears the tide for four seconds: each blow on it adds %s of attack." } },
  { of = 3034, name = { "替你留着", "One for Later" }, kind = PASSIVE, shows = { "15%", "25%" },
    gift = { effect = 10, form = "0", buff = 42, on = "player", seconds = false,
      after = { effect = 84, form = { "0.15", "0.25" }, seconds = 0, look = "second_chance" } },
    about = { "主角倒下一次，她就还回一颗珍珠：恢复 %s 生命。",
      "Once a fight, when the drummer falls, she hands back a pearl: %s of life." } },

  { of = 3041, name = { "头一声", "First Crow" }, kind = GIFT, look = "gift_opening", shows = { "12%", "20%" },
    gift = { effect = 72, form = { "0.12", "0.2" }, seconds = 15, on = "strength", look = "attack_up", icon = "damage-up" },
    about = { "天一亮就开打：头十五秒，主角和伙伴伤害 +%s。",
      "Up with the sun: for the first fifteen seconds the drummer and all partners deal %s more." } },
  { of = 3042, name = { "提前查过", "All Checked" }, kind = GIFT, look = "gift_opening", shows = { "8%", "12%" },
    gift = { effect = 82, form = { "0.08", "0.12" }, on = "all", ends = "never",
      also = { { effect = 83, form = { "0.08", "0.12" } }, { effect = 66, form = { "0.02", "0.04" } } } },
    about = { "门窗炉火都查过：全队少挨 %s 冰雷伤害。", "Doors, windows, stoves: everybody takes %s less from ice and thunder." } },
  { of = 3043, name = { "都来一遍", "All Together Again" }, kind = BLOW, look = "call_gust", rests = { 20, 14 }, blow = 0.3,
    columns = { OurTargetType = 7 }, shows = { "20", "14" },
    about = { "有队友只剩六成生命，他一吹笛，所有会自己出手的人都出手一次。歇 %s 秒。",
      "When a friend is down to 60%% of life, his flute makes every answering blow come at once. Rests %s s." } },
  { of = 3044, name = { "拆包", "Unwrapped" }, kind = GIFT, look = "gift_unwrap", rests = { 12, 8 }, count = EVERYBODY, shows = { "12", "8" },
    gift = { effect = 10, form = "0", seconds = 0, on = "foe", washes = "newest 43" },
    about = { "每隔 %s 秒，拆掉对手的一面护盾，还看看里面写了什么。",
      "Every %s seconds a foe's shield is unwrapped, and read." } },
}

local soldiers = {
  { of = 2001, name = { "找缝", "Finds the Gap" }, kind = PASSIVE, shows = { "12%", "20%" },
    gift = { effect = 37, form = { "0.12", "0.2" }, on = "self", seconds = false },
    about = { "他的枪尖会找缝：对手的防御少算 %s。", "His spear finds the gap: %s of a foe's armour does not count." } },
  { of = 2002, name = { "盾先到", "Shield First" }, kind = GIFT, look = "gift_ward", rests = 6, count = EVERYBODY, shows = { "5%", "8%" },
    gift = { effect = 97, form = { "0.05", "0.08" }, buff = 43, seconds = 2, on = "self", look = "shield", icon = "shield" },
    about = { "对手一瞄准他，盾就先到：挡住生命 %s 的伤害。", "When a foe aims at him, the shield is there first: %s of life." } },
  { of = 2002, name = { "到我后面来", "Come Behind Me" }, kind = STEPPING_FORWARD, shows = { "1%", "2%" }, icon = "knack_2002_2",
    gift = { effect = 50, form = "0.3", on = "all", ends = "moving", icon = "defence-up", look = "defence_up" },
    more = { { effect = 36, form = { "1,0.01", "1,0.02" }, buff = 3, seconds = 3, on = "all", icon = "regrow", look = "heal" } },
    about = { "他站到最前面，全队就借他的防御，三秒里每秒恢复他生命的 %s。",
      "When he steps in front, all share his armour, and for three seconds heal %s of his life a second." } },
  { of = 2003, name = { "还你一刀", "Right Back" }, kind = BLOW, look = "answer_cut", rests = 4, blow = { 0.5, 0.8 }, shows = { "50%", "80%" },
    about = { "挡下一击，马上还一刀，伤害为攻击的 %s。", "He parries and cuts right back, for %s of attack." } },
  { of = 2004, name = { "最后一箭", "Last Arrow" }, kind = BLOW, look = "last_arrow", rests = 6, blow = { 0.5, 0.8 }, at = "weakest",
    shows = { "50%", "80%" },
    about = { "对手只剩四分之一生命，他就补一箭，伤害为攻击的 %s。",
      "A foe with a quarter of its life left gets one more arrow, for %s of attack." } },
  { of = 2005, name = { "换我冲", "My Charge" }, kind = STEPPING_FORWARD, shows = { "20%", "30%" },
    gift = { effect = 72, form = { "0.2", "0.3" }, on = "self", ends = "striking", look = "next_blow", icon = "next-blow" },
    about = { "他站到最前面，下一击伤害 +%s。", "When he steps in front, his next blow deals %s more." } },
  { of = 2006, name = { "再来一响", "One More Bang" }, kind = BLOW, look = "hunt_fire", rests = 6, blow = { 0.25, 0.4 }, count = EVERYBODY,
    shows = { "25%", "40%" },
    about = { "谁身上着火，他就再来一响，伤害为攻击的 %s。", "Whoever burns gets one more bang, for %s of attack." } },
  { of = 2007, name = { "别浪费", "Waste Not" }, kind = PASSIVE, shows = { "40%", "70%" },
    gift = { effect = 88, form = { "0.4", "0.7" }, buff = 43, on = "player", seconds = false, after = "itself" },
    about = { "主角喝不下的药，%s 变成护盾。", "What heals the drummer beyond full life becomes shield, at %s." } },
  { of = 2008, name = { "换口气", "Breath on the Move" }, kind = CHANGING_PLACES, shows = { { "三", "3" }, { "五", "5" } },
    gift = { effect = 51, form = "1,0.01", buff = 3, seconds = { 3, 5 }, on = "all", icon = "regrow", look = "heal" },
    about = { "换位时他走到哪儿吹到哪儿：全队回气%s秒。", "When a Jump moves him he blows on the way: all recover for %s s." } },
}

local Knacks = { lines = {} }

for _, list in ipairs { partners, soldiers } do table.move(list, 1, #list, #Knacks.lines + 1, Knacks.lines) end

local GRADES, FIRST_FOE = 2, 5000
local TRICK, CHANGED_BLOW, BEFORE_HABITS = 2, 3, 10
local byGrade = { "blow", "seconds", "rests", "shows", "size", "form", "chance", "blows", "piles", "washes" }
local texts = { name = true, about = true, words = true }

local function atGrade(source, grade)
  local made = {}
  for key, value in pairs(source) do made[key] = type(value) == "table" and not texts[key] and atGrade(value, grade) or value end
  for _, key in ipairs(byGrade) do
    if type(source[key]) == "table" then made[key] = source[key][grade] or source[key][#source[key]] end
  end
  return made
end

local function finish(gift)
  if type(gift) ~= "table" then return gift end
  gift.full, gift.after, gift.text = finish(gift.full), finish(gift.after), gift.words
  return gifts.finish(gift, gift.size or "")
end

local function make(line, grade)
  local move = atGrade(line, grade)
  move.gift, move.rank, move.seconds = finish(move.gift), grade, move.rests
  for place, gift in ipairs(move.more or {}) do move.more[place] = finish(gift) end
  move.icon = move.icon or "knack_" .. line.of
  if line.about then
    local function about(side) return line.about[side]:format(type(move.shows) == "table" and move.shows[side] or move.shows) end
    move.about = { about(1), about(2) }
  end
  return move
end

local byId, ofUnit, ofFoe, ids

-- The lines by id, read on first use.
local function read()
  if byId then return end
  byId, ofUnit, ofFoe, ids = {}, {}, {}, {}
  local function add(id, line, grade)
    if byId[id] then error(("world/knacks.lua: id %d stands twice"):format(id), 0) end
    byId[id], ids[#ids + 1] = { line = line, grade = grade }, id
  end
  for _, line in ipairs(Knacks.lines) do
    if not line.of then
      add(line.id, line, 1)
    elseif line.of > FIRST_FOE then
      ofFoe[line.of] = ofFoe[line.of] or {}
      ofFoe[line.of][line.changes and CHANGED_BLOW or TRICK] = line
    else
      local mine = ofUnit[line.of] or {}
      ofUnit[line.of] = mine
      local id = (line.of + 1000) * 100 + #mine + 1
      mine[#mine + 1] = id
      for grade = 1, GRADES do add(id + 10 * (grade - 1), line, grade) end
    end
  end
end

function Knacks.find(id)
  read()
  local known = byId[id]
  if known then return make(known.line, known.grade) end
  local kind, slot = Bestiary.kindOf(math.floor(id / 100)), id % 100
  local line = kind and (ofFoe[kind.model] and ofFoe[kind.model][slot] or habits[slot - BEFORE_HABITS])
  return line and make(line, 1)
end

-- The slot of a habit, which is the same for all foes.
function Knacks.habit(key)
  for place, habit in ipairs(habits) do
    if habit.key == key then return BEFORE_HABITS + place end
  end
  error("world/habits.lua has no " .. key, 0)
end

-- The ids of all but the foes' tricks and habits, which the levels that have them list (world/campaign.lua).
function Knacks.ids()
  read()
  return ids
end

-- The ids of a unit's knacks at a grade, parted by commas; none at grade 0.
function Knacks.of(unitId, grade)
  read()
  if grade == 0 or not ofUnit[unitId] then return nil end
  local ids = {}
  for place, id in ipairs(ofUnit[unitId]) do ids[place] = id + 10 * (grade - 1) end
  return table.concat(ids, ",")
end

-- The slots of a foe's own trick and of its changed blow, as far as it has them.
function Knacks.trick(model)
  read()
  return ofFoe[model] and ofFoe[model][TRICK] and TRICK
end

function Knacks.changedBlow(model)
  read()
  return ofFoe[model] and ofFoe[model][CHANGED_BLOW] and CHANGED_BLOW
end

return Knacks
