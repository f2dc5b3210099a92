-- What a level can put on its stage beside its foes. Each is a foe row of its own. Its "moves", or its only
-- "move", are the skills id × 100 + 1 up.
-- Their templates are in content/templates/battle/weather and props; a level names them in its line of world/levels.lua.
local gift = require "world.gifts"

-- A gift that only a prop gives, written out in full.
local function special(own) return gift.finish(own, own.size or "") end

local ACTIVE, WEATHER, GIFT = 1, 8, 9
local DARKNESS = 10 -- the kind of buff that the sun lifts from foes

local function throw(force)
  return special { effect = 64, form = "0," .. force .. ",0", buff = 2, seconds = 0, on = "foe",
    words = { "对手全飞起来", "throws every foe into the air" } }
end

local function thrown(look, icon, columns)
  columns.TargetLockedMode = 0 -- it hits whatever it touches
  return { kind = ACTIVE, icon = icon, look = look, blow = 1.2, columns = columns }
end

-- One layer of the ink that hides a foe's name.
local function layer()
  return { kind = GIFT, icon = "ward-dark", at = "strongest",
    gift = special { effect = 67, form = "0.15", on = "foe", ends = "never", icon = "ward-dark", words = { "一层墨", "a layer of ink" } } }
end

local all = {
  { id = 9001, name = { "晴", "Sun" },
    move = { kind = WEATHER, icon = "weather-sun", at = "all", gift = gift("attack", 1.5, { on = "all", seconds = 10, look = "sun" }),
      more = { special { effect = 10, form = "0", buff = 2, seconds = 0, on = "foe", washes = "" .. DARKNESS } } } },
  { id = 9002, name = { "雨", "Rain" },
    move = { kind = WEATHER, icon = "weather-rain", gift = gift("revive", 1.5, { on = "all", look = "rain" }) } },
  { id = 9003, name = { "雪", "Snow" },
    move = { kind = WEATHER, icon = "weather-snow", at = "all", gift = gift("frozen", 3) } },
  { id = 9004, name = { "雷", "Thunder" },
    move = { kind = WEATHER, icon = "weather-thunder", at = "all", gift = gift("weaken", 3, { seconds = 10, look = "thunder" }) } },
  { id = 9005, name = { "鼓石", "Drum Stone" },
    move = { kind = WEATHER, icon = "hammer", at = "all", gift = gift("dizzy", 2) } },
  { id = 9006, name = { "箭楼", "Watchtower" }, life = 1800, attack = 24, moves = {
    { kind = ACTIVE, icon = "fire-ball", look = "shot_shell", blow = 1 },
    { kind = WEATHER, icon = "defence-down", gift = special { effect = 67, form = "-1", buff = 2, seconds = 3, on = "self", icon = "defence-down", look = "weak",
      words = { "炮口还烫着", "its barrel is hot" } } } } },
  -- The two attacks of an arena tower.
  { id = 9007, name = { "喷火", "Fire Spray" }, move = { kind = ACTIVE, icon = "fire-rain", blow = 1 } },
  { id = 9008, name = { "炮弹", "Shell" }, move = { kind = ACTIVE, icon = "fire-ball", blow = 1.5, range = 720 } }, -- as far as the rival's front
  { id = 9009, name = { "路障", "Barricade" }, life = 600 },
  -- What foes of a road throw after every fourth blow. It hits the units that stand where it lands.
  { id = 9011, name = { "掉竹子", "Falling Bamboo" }, move = thrown("road_bamboo", "thrust", {}) },
  { id = 9012, name = { "滚石", "Rolling Stone" }, move = thrown("road_stone", "hammer", { EffectiveDistance = 1200, direction = "4000,15000,0" }) },
  { id = 9013, name = { "冒笋", "Bamboo Shoots" }, move = thrown("road_shoots", "thrust", { EffectiveDistance = -210 }) },
  { id = 9014, name = { "鱼叉", "Harpoon" }, move = thrown("road_harpoon", "dart", {}) },
  { id = 9010, name = { "长杆两戳", "Two Pokes" }, move = thrown("road_pole", "thrust", {}) },
  { id = 9020, name = { "火星子", "Sparks" }, move = thrown("road_sparks", "burn", {}) },
  { id = 9043, name = { "传茶", "Pass the Tea" },
    move = thrown("road_tea", "tea", { OurHasRestore = 1, OurRestore = 6, OurTargetType = 4, OurTargetCount = 1 }) }, -- six times their attack
  { id = 9038, name = { "篝火", "Campfire" }, attack = 12, move = thrown("road_singe", "burn", {}) },
  { id = 9021, name = { "山羊锣", "Ram's Gong" }, move = { kind = WEATHER, icon = "thunder-drum", at = "all", gift = throw(32000) } },
  { id = 9022, name = { "海蜇铃", "Jelly Bells" }, move = { kind = WEATHER, icon = "drum-wave", at = "all", gift = throw(24000) } },
  { id = 9023, name = { "夜蛾灯", "Moth Lamp" },
    move = { kind = WEATHER, icon = "in-sun", at = "all",
      gift = special { effect = 70, form = "-0.4", buff = 2, seconds = 0.7, on = "foe", icon = "slow-cooldown", look = "slow",
        also = { { effect = 67, form = "-0.25" }, { effect = 55, form = "0.7" } },
        words = { "灯下的对手又慢又脆", "slows and weakens foes in the light" } } } },
  { id = 9024, name = { "墨池", "Ink Pool" }, moves = {
    { kind = WEATHER, icon = "rooted",
      gift = special { effect = 10, form = "0", buff = 2, seconds = 8, on = "foe", look = "inked", words = { "脚下有墨", "stands in ink" } } },
    { kind = WEATHER, icon = "burn",
      gift = special { effect = 29, form = "1,0.03", buff = 5, seconds = 3, on = "foe", icon = "burn", look = "burn",
        words = { "每秒少 3% 生命", "loses 3% of life each second" } } } } },
  { id = 9025, name = { "火堆", "Campfire" },
    move = { kind = WEATHER, icon = "fire-ball",
      gift = special { effect = 84, form = "0.03", seconds = 0, on = "all",
        words = { "给全队补回 3% 的生命", "gives everybody 3% of life back" } } } },
  { id = 9026, name = { "冷云", "Cold Cloud" }, attack = 8, moves = {
    { kind = ACTIVE, icon = "frost-ring", look = "great_blow", at = "all", blow = 1, gift = gift("frozen", 2 / 3) },
    { kind = WEATHER, icon = "weather-rain", gift = gift("revive", 1, { on = "all" }) } } },
  { id = 9027, name = { "第九只手", "The Ninth Arm" }, attack = 18,
    move = { kind = ACTIVE, icon = "thunder-drum", look = "great_blow", at = "all", blow = 1 } },
  { id = 9028, name = { "霜衣", "Frost Coat" },
    move = { kind = WEATHER, icon = "in-snow",
      gift = special { effect = 67, form = "0.3", buff = DARKNESS, on = "foe", seconds = 30, icon = "in-snow", look = "defence_up",
        words = { "少挨 30% 的伤害，太阳一晒就化", "takes 30% less damage until the sun melts it" } } } },
  { id = 9029, name = { "晚安", "Good Night" },
    move = { kind = WEATHER, icon = "asleep", gift = special { effect = 14, form = "0.16", buff = 2, seconds = 0, on = "foe", words = { "晚安", "good night" } } } },
  { id = 9030, name = { "珍珠贝", "Pearl Shell" }, life = 300 },
  -- The riddle lanterns, and what a right answer gives.
  { id = 9031, name = { "晾衣绳的谜", "Riddle of the Line" },
    move = { kind = WEATHER, icon = "revive", gift = gift("revive", 1.5, { on = "all" }) } },
  { id = 9032, name = { "抱抱的谜", "Riddle of the Hug" }, move = { kind = GIFT, icon = "kinship", at = "strongest", gift = gift("dizzy", 2) } },
  { id = 9033, name = { "账单的谜", "Riddle of the Bill" },
    move = { kind = WEATHER, icon = "shield-wall", gift = gift("lifeShield", 1, { on = "all", seconds = 10 }) } },
  { id = 9034, name = { "考卷的谜", "Riddle of the Exam" },
    move = { kind = WEATHER, icon = "scholar", gift = gift("attack", 1, { on = "all", seconds = 15 }) } },
  { id = 9035, name = { "名字的谜", "Riddle of the Name" }, moves = { layer(), layer(), layer() } },
  { id = 9036, name = { "回声的谜", "Riddle of the Call" }, move = { kind = GIFT, icon = "drum-wave", at = "strongest", gift = gift("dizzy", 4) } },
  { id = 9037, name = { "算错的谜", "Riddle of the Wrong Sum" }, move = { kind = GIFT, icon = "scholar", at = "strongest", gift = gift("dizzy", 3) } },
  { id = 9041, name = { "没谁", "Nobody" },
    move = { kind = WEATHER, icon = "slow-cooldown", at = "all",
      gift = special { effect = 70, form = "-0.4", buff = 2, seconds = 0.7, on = "foe", icon = "slow-cooldown",
        also = { { effect = 55, form = "0.7" } }, words = { "对手盯着猫，出手慢", "slows foes who stare at the cat" } } } },
  { id = 9042, name = { "路过的没谁", "Nobody, Passing By" } },
  { id = 9039, name = { "谢幕灯", "Curtain-Call Lamp" },
    move = { kind = GIFT, icon = "heal-all", gift = special { effect = 84, form = "0.08", seconds = 0, on = "all",
      words = { "给全队补回 8% 的生命", "gives everybody 8% of life back" } } } },
  { id = 9040, name = { "环石", "Ringed Stone" }, move = { kind = GIFT, icon = "shield-wall", gift = gift("lifeShield", 2, { on = "all", seconds = 12 }) } },
  -- The buff that keeps a foe safe until the one before it has fallen.
  { id = 9015, name = { "打了结", "Tied" },
    move = { kind = WEATHER, icon = "rooted", gift = special { effect = 22, form = "", buff = 41, on = "self", seconds = 600, look = "tied",
      words = { "前一个没倒，就不挨打", "is safe until the one before it has fallen" } } } },
  -- Things on roads: the wings, out of which foes step without end, and a pile of leaves to guard, with what Defend gives it.
  { id = 9018, name = { "侧幕", "Wings" } },
  { id = 9019, name = { "红叶堆", "Leaf Pile" }, life = 3000,
    move = { kind = WEATHER, icon = "guard", gift = gift("lifeShield", 1, { on = "self", seconds = 4 }) } },
  -- What a right answer does to foes on the harder roads.
  { id = 9060, name = { "露出破绽", "Off Guard" }, moves = {
    { kind = WEATHER, icon = "dizzy", gift = gift("dizzy", 4 / 3) },
    { kind = WEATHER, icon = "defence-down", gift = gift("weaken", 16 / 3, { seconds = 8 }) },
    { kind = WEATHER, icon = "defence-down", gift = gift("weaken", 10, { seconds = 8 }) } } },
}

local Props = { all = all, byId = {} }
for _, prop in ipairs(all) do
  Props.byId[prop.id], prop.moves, prop.skills = prop, prop.moves or { prop.move }, {}
  for n, move in ipairs(prop.moves) do
    move.name, prop.skills[n] = move.name or prop.name, prop.id * 100 + n
    move.isFoes = move.blow ~= nil -- what strikes by itself strikes our side
  end
end

-- Adds the props to the rule of a foe table. With "perLevel" its keys are id × 1000 + level.
function Props.join(rule, perLevel, make)
  return {
    ids = function()
      local ids = rule.ids()
      for _, prop in ipairs(all) do ids[#ids + 1] = perLevel and prop.id * 1000 + 1 or prop.id end
      return ids
    end,
    make = function(id)
      local prop = Props.byId[perLevel and math.floor(id / 1000) or id]
      if prop then return make(id, prop, id % 1000) end
      return rule.make(id)
    end,
  }
end

return Props
