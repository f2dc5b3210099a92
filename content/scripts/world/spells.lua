-- The rhymes that Yuanxiao learns, on three trees: everyday, kind and naughty. A line is the node's id, its picture,
-- the name and the description in both languages, the words, and their meaning in Chinese. Each tree grows from its first line to its last.
local Knacks = require "world.knacks"
local Things = require "world.things"

local trees = {
  {
    { 3007, "weather-sun", "晒太阳", "Sun, Please", "袜子没干的时候念。", "For days when socks stay wet.",
      "Sun, sun, dry my socks, shine on hats and shine on clocks.",
      "太阳太阳，晒干我的袜，照照帽子，也照照钟吧。" },
    { 3006, "weather-rain", "小雨", "Little Rain", "豆子渴了的时候念。", "For a thirsty bean.",
      "Drip, drop, rain, and stop when the bean has had a drop.",
      "滴答滴答，小雨下吧，豆子喝上一口，就停下。" },
    { 3004, "cleanse", "大扫除", "Tidy Up", "念给扫帚听的。", "Said to the broom.",
      "Broom and brush, be quick, be neat, leave no crumbs beneath my feet.",
      "扫帚刷子，要快要净，脚下的渣子，一粒不剩。" },
    { 3005, "weather-snow", "下雪", "Snow", "要轻轻地念。", "Say this one softly.",
      "Snow, snow, soft and slow, put a hat on all below.",
      "雪花雪花，轻轻慢慢下，给底下的都戴上帽子吧。" },
    { 3002, "treasure-nose", "口袋", "Pocket", "找不到东西的时候念。", "For when something is lost.",
      "Pocket deep and pocket wide, show me what you keep inside.",
      "口袋深，口袋大，你里面装着什么，给我看看吧。" },
    { 3003, "tea", "想一想", "Think Again", "答错了，喝口茶再念。", "For after a wrong answer.",
      "Cup of tea, help my head, let me try once more instead.",
      "一杯茶，帮帮我的脑瓜，让我再试一次吧。" },
    { 3001, "weather-thunder", "打雷", "Thunder", "元宵不怕打雷，真的。", "Yuanxiao is brave about thunder. Really.",
      "Thunder, thunder, drum with me: one and two and boom and three.",
      "打雷打雷，跟我敲鼓：一，二，轰隆，三！" },
  },
  {
    { 1005, "regrow", "好种子", "Good Seed", "蹲在土边上念。", "Said close to the ground.",
      "Little seed, wake up and grow, give me more than I can throw.",
      "小种子，醒来吧，快长大，多得我扔也扔不完啦。" },
    { 1007, "iron-bell", "金铃铛", "Gold Bell", "知道答案的时候念。", "For when you know the answer.",
      "Ring for right and ring for gold, say the answer, clear and bold.",
      "答对了，响一响；有金子，响一响。答案说得清又亮。" },
    { 1002, "luck", "踩准了", "On the Beat", "一边走一边念。", "Said while you walk.",
      "Left foot, right foot, never late, luck comes in at half past eight.",
      "左脚右脚，从不迟到，八点半钟，好运来到。" },
    { 1004, "heal", "吹一吹", "All Better", "念给摔疼的膝盖听。", "Said to a sore knee.",
      "Blow on it once, blow on it twice, now your knee feels warm and nice.",
      "吹一下，再吹一下，膝盖暖暖的，舒服啦。" },
    { 1006, "kinship", "分一半", "Half for You", "只剩一个包子的时候念。", "For when one bun is left.",
      "Half for you and half for me, then we both sit down for tea.",
      "你一半，我一半，坐下喝茶，一起作伴。" },
    { 1001, "asleep", "晚安", "Good Night", "念到一半就困了。", "Nobody has heard the end.",
      "Moon is up and lamp is low, close your eyes and off you go.",
      "月亮升了，灯光暗了，闭上眼睛，去做梦了。" },
    { 1003, "lantern-burst", "点灯", "Light the Way", "等人回家的时候念。", "For a friend who is still out.",
      "Little lantern, warm and bright, bring my friend back home tonight.",
      "小灯笼，暖又亮，今晚把我的朋友带回家。" },
  },
  {
    { 2005, "bubble", "打嗝", "Hiccups", "元宵不好意思念。", "Yuanxiao is shy about this one.",
      "Hic and hup and hic again, you will stop at nine or ten.",
      "嗝儿，嗝儿，又一个嗝儿，打到九个十个就停了。" },
    { 2007, "night-veil", "藏起来", "Hide", "该洗澡的时候念。", "For bath time.",
      "Under the bed and out of sight, no bath for me, no bath tonight.",
      "钻到床底，谁也看不见，不洗澡，今晚不洗澡。" },
    { 2004, "bite", "先咬一口", "First Bite", "是包子先动的。", "The bun moved first.",
      "Bun so round and bun so white, nobody will miss one bite.",
      "包子圆圆，包子白白，少一口，没谁看得出来。" },
    { 2006, "whirl", "追尾巴", "Round and Round", "念完要扶着墙。", "Hold on to a wall afterwards.",
      "Round I go and round and round, tail, oh tail, you will be found.",
      "转一圈，又一圈，再转一圈，尾巴尾巴，一定能找见。" },
    { 2002, "shadow-hand", "一只袜子", "One Sock", "另一只在沙发底下。", "The other is under the sofa.",
      "One sock here and one sock gone, you will go with one sock on.",
      "袜子一只在，一只丢，你就穿着一只走。" },
    { 2003, "paper-double", "不是我", "Not Me", "花瓶倒了以后念。", "For after the vase.",
      "It was the wind, it was the cat, I was sleeping on my mat.",
      "是风干的，是猫干的，我在垫子上睡觉呢。" },
    { 2001, "black-moon", "吃月亮", "Eat the Moon", "看着像个饼。", "It does look like a cake.",
      "Moon so big and moon so sweet, come down here, I want to eat.",
      "月亮大，月亮甜，快下来，我想吃一点。" },
  },
}

-- What a spell does when it is cast, by its picture: the kind of effect, its value, how many minutes it lasts and rests, and in words.
-- The client knows the kinds up to 115; the others are the server's own.
local GOODS, ANSWER, WEATHER, PRICE, CLEAN, COINS, FINDS, LUCK = 102, 104, 106, 107, 111, 113, 114, 115
local CURE, REST, CALL, PLAY = 120, 122, 123, 124
local effects = {
  ["weather-sun"] = { WEATHER, 0, says = { "家里放晴。", "The sun comes out at home." } },
  ["weather-rain"] = { WEATHER, 1, says = { "家里下雨。", "It rains at home." } },
  ["weather-snow"] = { WEATHER, 2, says = { "家里下雪。", "It snows at home." } },
  ["weather-thunder"] = { WEATHER, 3, says = { "家里打雷。", "A storm breaks at home." } },
  cleanse = { CLEAN, 1, lasts = 720, says = { "十二小时里，屋子自己打扫。", "The room cleans itself for twelve hours." } },
  ["treasure-nose"] = { GOODS, 1, rests = 240, says = { "元宵掏出一样好东西。", "Yuanxiao finds something for you." } },
  tea = { ANSWER, 1, lasts = 30, says = { "答题可以多错一次。", "One more try in a question series." } },
  regrow = { FINDS, 1, lasts = 30, rests = 240, says = { "答题多得一样东西。", "One more prize in a question series." } },
  ["iron-bell"] = { COINS, 50, lasts = 30, says = { "答题多得一半铜钱，评价高一级。", "50% more coins and a better grade in a question series." } },
  luck = { LUCK, 0.5, lasts = 30, says = { "客人有一半机会多送一份。", "A visitor may leave a second gift." } },
  heal = { CURE, 1, says = { "元宵的病好了。", "Yuanxiao gets better." } },
  -- Yuanxiao thinks of this spell by himself, and then asks. "asks" is how likely that is each time.
  kinship = { PRICE, 0.5, lasts = 30, rests = 240, asks = 0.4,
    says = { "元宵自己会念：半小时里，学咒语只花一半。", "He says it by himself: for half an hour new spells cost half." } },
  asleep = { REST, 60, rests = 240, says = { "元宵睡着了，法力回来了。", "Yuanxiao sleeps, and his magic comes back." } },
  ["lantern-burst"] = { CALL, 1, rests = 60, says = { "花园不用再等了。", "The garden's wait is over." } },
}

-- A prank makes Yuanxiao laugh. For half an hour it also works in fights, as a knack of world/thing_knacks.lua.
local pranks = {
  bite = 720101, ["night-veil"] = 720201, ["shadow-hand"] = 720301, bubble = 720401, ["paper-double"] = 720501, whirl = 720601,
  ["black-moon"] = 720701,
}
for icon, knack in pairs(pranks) do
  local about = Knacks.find(knack).about
  effects[icon] = { PLAY, 20, lasts = 30, rests = 30, fights = knack,
    says = { "元宵笑得打滚。半小时里，你在台上：" .. about[1], "Yuanxiao rolls about laughing. On stage, for half an hour: " .. about[2] } }
end

-- By place in a tree: the places that it grows from, and how high it hangs.
local parents = { {}, { 1 }, { 1 }, { 2 }, { 3 }, { 2, 3 }, { 6 } }
local heights = { 1, 2, 2, 3, 3, 3, 4 }
local FIRST_SKILL = 6000000

local Spells = { all = {}, bySkill = {} }
for tree, lines in ipairs(trees) do
  for place, line in ipairs(lines) do
    local after = {}
    for index, parent in ipairs(parents[place]) do after[index] = lines[parent][1] end
    if tree > 1 and place == 1 then after[1] = trees[1][1][1] end
    local step = heights[place] + (tree > 1 and 1 or 0)
    local effect = effects[line[2]]
    local spell = {
      id = line[1], skill = FIRST_SKILL + 100 * tree + place, tree = tree, step = step, after = table.concat(after, ","),
      icon = line[2], name = { line[3], line[4] }, words = line[7], meaning = line[8], effect = effect,
      about = { line[5] .. effect.says[1], line[6] .. " " .. effect.says[2] },
      price = Things.goods(2 * step .. " book-music"), abilities = ("0,0,%d,%d"):format(3 * step - 2, 2 * step - 2),
    }
    table.insert(Spells.all, spell)
    Spells.bySkill[spell.skill] = spell
  end
end
-- Adds a row for each spell, under its skill's id, to the rule of a table.
function Spells.added(rule, make)
  return {
    ids = function()
      local ids = {}
      for line, id in ipairs(rule.ids()) do ids[line] = id end
      for _, spell in ipairs(Spells.all) do ids[#ids + 1] = spell.skill end
      return ids
    end,
    make = function(id) return Spells.bySkill[id] and make(Spells.bySkill[id]) or rule.make(id) end,
  }
end

return Spells
