-- From 1: what Yuanxiao says. From 51: the scenes of his home (world/home.lua).
-- 101 to 108: the true line of each boss. Under a level's id: what its leader calls out.
-- From 200 + 10 × plant: the visitor of that plant.
-- From 500: the remarks of world/remarks.lua. From 691: at walls.
-- From 701 and 801: riddles, ten numbers for each lantern: question, plain hint, and last the reply to a right answer.
local Home = require "world.home"
local lands = require "world.lands"

local YUANXIAO, OURS, THEIRS = 4001, 1, 2

local lines = {
  { "你回来啦！我只等了一整天。", "You're back! I only waited all day." },
  { "今天学一个词，明天就有两个。", "One word today makes two tomorrow." },
  { "“Late”是晚，“cake”是蛋糕。晚蛋糕也行。", "Late is late, cake is cake. Late cake is fine." },
  { "我没偷吃。是包子先动的。", "I didn't steal it. The bun moved first." },
  { "打雷不可怕，它只是没跟上拍子。", "Thunder is just a drum out of time." },
  { "嗝。刚才那个不是单词。", "Hic. That was not a word." },
  { "念错了？再来，我也没听清。", "Wrong? Again, please. I wasn't ready either." },
  { "你慢慢读，我慢慢摇尾巴。", "You read slowly, I wag slowly." },
  { "向日葵看太阳，我看碗。", "Sunflowers watch the sun. I watch the bowl." },
  { "我把骨头埋了，地图也埋了。", "I buried the bone. And the map." },
  { "谁是好狗？这题我会。", "Who's a good dog? I know this one." },
  { "下雨啦，我们的鞋在外面。", "It's raining. Our shoes are outside." },
  { "我梦见你赢了，我负责吃。", "I dreamed you won. I did the eating." },
  { "这本书有冒险的味道。", "This book smells of adventure." },
  { "别急，鱼也是一个字母一个字母游的。", "Easy. Fish swim letter by letter too." },
  { "洗澡？这个词我不认识。", "Bath? I don't know that word." },
  { "输了也要吃饭，赢了多吃一碗。", "Lose, then eat. Win, then eat twice." },
  { "你说英文，我说汪，都有口音。", "You speak English, I speak Woof. We both have accents." },
  { "困了就睡，灯我看着。", "Sleep if you're tired. I'll watch the lamp." },
  { "晚安。你也要跟我说。", "Good night. Now you say it." },
  { "呼……一个包子，两个包子……", "Zzz… one bun, two buns…", aloud = true },
  { "我没病。我在练习打喷嚏。", "I'm not ill. I'm practising my sneeze.", aloud = true },
  { "你们今天好快！我瓜子才嗑了一颗。", "You were so fast today! I only got through one melon seed." },
}

-- A hint has Yuanxiao's face beside it.
local THINKING = "[iconID]yuanxiao-think[\\iconID]"

local riddles = {
  [701] = { "谁动了晾衣绳？前后换一换就知道。", "Who pulled the line? Change places and see." },
  [702] = { THINKING .. "敲一个“换位”就行。", THINKING .. "One Jump will do." },
  [703] = { "是风！来，晾干了，舒服吧。", "It was the wind! There, warm and dry." },

  [711] = { "抱一个？站着不算。", "A hug? Standing there doesn't count." },
  [712] = { THINKING .. "连着敲两个“防御”。", THINKING .. "Two Defends, one after the other." },
  [713] = { "……先别松手。", "…Don't let go yet." },

  [721] = { "你欠我{0}个连击。挡一下，两清。", "You owe me a combo of {0}. One Defend and we're even." },
  [722] = { THINKING .. "敲一个“防御”，不然我扣你{0}个连击。", THINKING .. "One Defend, or I take a combo of {0}." },
  [723] = { "两清。这面盾算找零。", "Even. Here is your change: a shield." },

  [731] = { "第一题：哪一笔能划破纸？", "Question one: which stroke cuts the paper?" },
  [732] = { THINKING .. "提示：破防。", THINKING .. "A hint: Break." },
  [733] = { "第二题：先生扔粉笔了！", "Question two: the teacher's throwing chalk!" },
  [734] = { THINKING .. "提示：闪避。", THINKING .. "A hint: Dodge." },
  [735] = { "第三题：卷子还空着。", "Question three: the page is still empty." },
  [736] = { THINKING .. "提示：连着进攻两次。", THINKING .. "A hint: two Attacks in a row." },
  [737] = { "对。", "Right." },
  [738] = { "又对了。", "Right again." },
  [739] = { "满分！第一百次终于满分！", "Full marks! On the hundredth try!" },

  [741] = { "我叫什么？喊两声，把墨喊破。", "What is my name? Shout it twice, till the ink breaks." },
  [742] = { THINKING .. "连着破防两次，墨就掉一层。", THINKING .. "Two Breaks in a row take a layer of ink off." },
  [743] = { "画……", "Scroll…" },
  [744] = { "画卷……", "Scroll Dra…" },
  [745] = { "画卷龙！是我！", "Scroll Dragon! That's me!" },

  [751] = { "我敲“进攻”。你呢？", "I play Attack. And you?" },
  [752] = { "我敲“防御”。你呢？", "I play Defend. And you?" },
  [753] = { "我敲“破防”。你呢？", "I play Break. And you?" },
  [754] = { "我敲“闪避”。你呢？", "I play Dodge. And you?" },
  [759] = { "你听见了！", "You listened!" },

  [765] = { "热身完了！现在只有破防敲得动我。", "That was my warm-up! Now only a Break gets through." },
  [766] = { "最后一段！还是只有破防敲得动我。", "Last act! Again, only a Break gets through." },

  [771] = { "冬天坐过站了，穿厚点！", "Winter has missed its stop. Coats on!" },
  [772] = { "雪还没下完！谁也别叫太阳。", "Not done snowing! Nobody call the sun!" },
  [773] = { "最后一件大衣……你们真要开门？", "The last coat… Are you really opening the door?" },

  [775] = { "从来没人跟我说过晚安。歇一轮，好吗？", "Nobody ever said good night to me. Rest for a bar?" },
  [776] = { "晚安。", "Good night." },
  [777] = { THINKING .. "这一轮一下也别敲，就是说晚安。", THINKING .. "Don't tap at all for one bar. That says good night." },
  [779] = { "没事，我等。你们的鼓歇一轮，我就睡。", "I can wait. Rest your drums for a bar, and I'll sleep." },
  [780] = { "……算了，灯我自己吹。下次，记得说晚安。", "…Never mind. I'll blow out my own light. Say good night next time." },
  [778] = { "四轮没热场，我歇够了！", "Four bars without fever! I've had my rest." },

  [801] = { "我敲“进攻”。你反着来！", "I play Attack. You play the opposite!" },
  [802] = { "我敲“防御”。你反着来！", "I play Defend. You play the opposite!" },
  [809] = { "反了！对，就是要反！", "Wrong way round! Exactly!" },

  [761] = { "一加一等于三！……别理他，歇一轮。", "One and one is three! …Never mind him. Rest a bar." },
  [763] = { "……等等，是二。谢谢你没笑。", "…Wait. Two. Thank you for not laughing." },
}

-- From 781: remarks on roads, about what happens there, and the orders of chiefs.
local onRoads = {
  [781] = { "叶子还在，猫还没醒。", "The leaves are still there, and the cat's still asleep." },
  [782] = { "红叶堆散了。猫说没关系。", "There go the leaves. The cat says never mind." },
  [784] = { "这鼓点……让我也来一段！", "What a beat… Make room, I'm joining in!" },
  [791] = { "第一段：啦——", "Verse one: laaa!" },
  [792] = { "第二段：啦啦——", "Verse two: la laaa!" },
  [793] = { "第三段：啦啦啦——", "Verse three: la la laaa!" },
  [794] = { "再来一遍！啦——", "Once more from the top! Laaa!" },
  [786] = { "别关灯……我还有一句台词。", "Leave the light on… I have one more line." },
  [787] = { "中场休息！不破防（D），我不开幕。", "Interval! No Break (D), no second half." },
  [788] = { "谢谢！谢谢！……咦，观众在那边？", "Thank you! Thank you… Oh. You're over there?" },
  [796] = { "听好：数到三，一起上！", "Listen: on three, all together!" },
  [797] = { "刚才谁抢拍了？再来，数到三！", "Somebody rushed. Again, on three!" },
  [798] = { "这回整齐点！一、二……", "All in time, this time! One, two…" },
}

-- What the drummer says when a wall closes and opens, and the chief behind the last curtain when he comes into sight.
local atWalls = {
  [691] = { "路还没通。边敲边等。", "No way through yet. We'll drum while we wait." },
  [692] = { "开了！走。", "Open! On we go." },
  [693] = { "三个拦路的，一个一个来。", "Three in the way. One at a time." },
  [694] = { "有人不鞠躬，路就不开。", "Somebody has to bow before this opens." },
  [695] = { "三道帘子都拦不住？那就考试。", "Past three curtains? Then we'll have an exam.", chief = 6 },
}

-- The recording in which a line is said in English, see tools/Voices.
local function voice(id, line) return line.aloud and "bubble-" .. id or nil end

local rows = {}
for id, line in ipairs(lines) do
  rows[id] = { id = id, TeamType = OURS, HeadId = YUANXIAO, DialogueBubble = line[1], Eng = line[2], Bgm = voice(id, line) }
end
for chapter, land in ipairs(lands) do
  table.insert(rows, { id = 100 + chapter, TeamType = THEIRS, DialogueBubble = land.line[1], Eng = land.line[2] })
end
for id, card in pairs(Home.cards) do
  rows[#rows + 1] = { id = id, TeamType = OURS, DialogueBubble = Home.card(card, 2), Eng = Home.card(card, 3) }
end
for id, line in pairs(Home.lines) do
  rows[#rows + 1] = { id = id, TeamType = OURS, DialogueBubble = line[1], Eng = line[2], Bgm = voice(id, line) }
end
for id, line in pairs(atWalls) do
  rows[#rows + 1] = {
    id = id, TeamType = line.chief and THEIRS or OURS, TargetId = line.chief or 1, DialogueBubble = line[1], Eng = line[2],
  }
end
for id, line in pairs(onRoads) do rows[#rows + 1] = { id = id, TeamType = THEIRS, DialogueBubble = line[1], Eng = line[2] } end
for id, line in pairs(riddles) do table.insert(rows, { id = id, TeamType = THEIRS, DialogueBubble = line[1], Eng = line[2] }) end
for _, remark in ipairs(require "world.remarks") do
  table.insert(rows, { id = remark.bubble, TeamType = OURS, HeadId = remark.aside, DialogueBubble = remark.text[1], Eng = remark.text[2] })
end
for plant, grown in ipairs(require "world.garden") do
  for place, line in ipairs(grown.says) do
    table.insert(rows, {
      id = 200 + 10 * plant + place, TeamType = THEIRS, DialogueBubble = line[1], Eng = line[2], Bgm = ("guest-%d-%d"):format(plant, place),
    })
  end
end
for _, level in ipairs(require "world.levels") do
  if level.says then table.insert(rows, { id = level.id, TeamType = THEIRS, DialogueBubble = level.says[1], Eng = level.says[2] }) end
end
return rows
