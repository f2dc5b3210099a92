-- What our units say on the way through each land: early in the fourth level, when the fifth is won, and early in the seventh.
local said = {
  { { "戏服都跑了，箱子得多空啊。", "So many costumes out here. Their trunk must be empty." },
    { "鞠个躬，找个座吧。", "Take a bow, and find a seat." },
    { "前面有光，是从箱子缝里漏的。", "There's light ahead, under a lid." } },
  { { "这根竹子，早上见过。", "We met this bamboo at breakfast." },
    { "路直了一点点。", "The path is a little straighter." },
    { "不是路在转，是有盏灯在转。", "It isn't the path that spins. It's a lamp." } },
  { { "河这么黑，鱼都撞头了。", "So dark, the fish keep bumping heads." },
    { "漂回来一盏，上面有牙印。", "One light came back, with tooth marks." },
    { "是书里那位饕餮？准是怕黑。", "Taotie, from the book? He must be afraid of the dark." } },
  { { "门框上画着身高，好久没添了。", "Height marks on the gate. No new ones." },
    { "抱也抱了，该放行了。", "We've had our hug. Let us through." },
    { "有人在等一个长大的孩子。", "Somebody is waiting for a child who grew up." } },
  { { "大家把名字揣好。", "Keep your names in your pockets." },
    { "捡到一个“面”字，谁家的？", "We found the word Noodle. Whose is it?" },
    { "那幅画，好像没有落款。", "That painting was never signed." } },
  { { "山上有人喊，只有山回答。", "Somebody's calling, and only the hill answers." },
    { "汤还热着，快走。", "The soup is still hot. Walk on." },
    { "敲响一点，让它听见我们。", "Drum louder. Let it hear us coming." } },
  { { "潮水又抢拍了。", "The tide came in early again." },
    { "听，浪学会等一拍了。", "Listen. That wave waited a beat." },
    { "八只手，偏偏没有乐队。", "Eight arms, and still no band." } },
  { { "这么高，谁来跟她说话呢？", "Who comes all the way up here to talk to her?" },
    { "七朵火苗，都在往上看。", "Seven flames, all looking up." },
    { "我们好像从没问过为什么。", "We never asked her why." } },
}

local YUANXIAO = 4001

-- What somebody says when something happens in a level: { level = 2005, on = "StonePower:3", of = 9005, text = { "…", "…" } }.
--   on: the trigger and its number, as BattleStoryType names them: "GameTime:30", "PlayerMove:2000", "TeamRoleDeath:2001", "Task:100,-1",
--       or of a unit on the stage "FoeSelfHp:50", "FoeSelfDead", "DeadCount:2", "StonePower:3", "PlayerDazhao"
--   of: that unit, by its station in the level's line, or as a row of world/props.lua; the level's chief when not given.
--       "place" tells several of the same row apart: 0 is the first node of the road's template.
--   by: "itself" when that unit speaks, or who has fallen; a station or "chief" for another foe; else our last in line does
--   aside: whose head tells it at the edge of the screen, for somebody who is not on the stage
--   It is said once, or so many "times", or again and again "before" that second of the fight or "till" the remark of that "name" has come.
--   Only after a remark that "sets" the number that this one "needs", in that "weather", and on whom such a "buff" lies (BufferType).
local answers = {
  { level = 2003, on = "GameTime:56", aside = YUANXIAO, text = { "面好了！再煮就成粥了。", "Noodles are done! Any longer and it's soup." } },
  { level = 2005, on = "StonePower:3", of = 9005, by = "chief", text = { "谁在数我转了几圈？", "Who is counting my turns?" } },
  { level = 2006, on = "PlayerDazhao", of = 9001, by = "itself", text = { "你们这么亮，我还上什么班？", "You're that bright? Then why am I working?" } },
  { level = 2007, on = "DeadCount:3", of = 3, sets = 1, text = { "里面到底塞了几个？", "How many of you fit in there?" } },
  { level = 2007, on = "BattleVictory", needs = 1, text = { "原来是咱们的戏服车。", "It was our own costume cart all along." } },
  { level = 2008, on = "FoeSelfHp:50", by = "itself", text = { "这么多画，怎么没人看？", "So many pictures, and nobody looks." } },

  { level = 3001, on = "FinishInput", of = 9004, by = "itself", text = { "谁摇我？好吧。轰。", "Who shook me? All right. Boom." } },
  { level = 3002, on = "FoeSelfAttack", of = 2, by = "itself", times = 3, text = { "直拳！", "Straight punch!" } },
  { level = 3007, on = "TeamRole:3042", by = "itself", text = { "夜里的事归我管。", "Night? That's my shift." } },
  { level = 3008, on = "FoeSelfHp:30", by = "itself", text = { "这盏真暖和……等会儿再吃。", "This one's so warm… I'll eat it later." } },

  { level = 4001, on = "PlayerChange", of = 3, by = "itself", before = 40, text = { "又换人？我刚记住一张脸。", "Changed again? I'd only just learnt one face." } },
  { level = 4002, on = "PlayerBack", of = 1, by = "itself", before = 40, text = { "站好！我要撞你了！", "Stand still! I'm trying to charge!" } },
  { level = 4004, on = "PlayerPoFang", of = 9009, by = "itself", text = { "我是往里开的。", "I open inwards, you know." } },
  { level = 4005, on = "TeamRoleDeath:2001", by = "itself", text = { "我躺会儿，留碗饭。", "I'll lie down for a bit. Save me a bowl." } },
  { level = 4006, on = "FoeSelfDefense", of = 3, by = "itself", text = { "左脸睡着了，轻点。", "My left face is asleep. Hush." } },
  { level = 4006, on = "FoeSelfPoFang", of = 3, by = "itself", text = { "右脸醒了！", "My right one is up!" } },
  { level = 4008, on = "PlayerDefense", by = "itself", text = { "这算抱，还是算挡？", "Is that a hug or a shield?" } },

  { level = 5001, on = "CanSee", of = 1, by = "itself", text = { "家在那边！……也可能在那边。", "Home is that way! …Or that way." } },
  { level = 5003, on = "PlayerAttack", of = 1, by = "itself", weather = "snow", buff = 12, text = { "别碰，我还没干。", "Don't touch. I'm not dry yet." } },
  { level = 5007, on = "PlayerMove:2300", text = { "骆驼说，第三粒沙子左转。", "The camel says: left at the third grain of sand." } },
  { level = 5007, on = "Task:100,10", aside = YUANXIAO, text = { "沙子进耳朵了，敲响点。", "Sand in my ears. Drum louder." } },

  { level = 6001, on = "Without", of = 2, by = "itself", text = { "我就是雪。真的。", "I'm just snow. Honestly." } },
  { level = 6002, on = "FoeSelfAttack", of = 2, by = "itself", till = "alone", text = { "进攻！……攻！", "Attack! …tack!" } },
  { level = 6002, on = "FoeSelfDead", of = 1, by = 2, name = "alone", text = { "谁来跟我说话？", "Who'll talk to me now?" } },
  { level = 6007, on = "FoeSelfDead", of = 1, by = "itself", text = { "钱还你，近路归我。", "Have your coins back. I'll keep the short cut." } },
}

-- What each land's boss says when we lose.
for land, line in ipairs {
  { "一只袖子也没跑。下回先敲门。", "Not one sleeve got out. Next time, knock first." },
  { "你歇一歇吧，朕可歇不得。", "Have a rest. The King can't." },
  { "先吃饭，再讲理。", "Supper first. Then we'll talk again." },
  { "摔疼了？来，抱一下就好。", "Did that hurt? A hug will help." },
  { "这张画坏了。换张纸，再来。", "That one smudged. Take a clean page." },
  { "又没声了……你们还来吗？", "Quiet again… Will you come back?" },
  { "停了？我才数到七！", "Stopped already? I was only on seven!" },
  { "困了吧？睡一觉再来。", "Tired? Sleep on it, and come back." },
} do
  answers[#answers + 1] = { level = 1000 * land + 8, on = "BattleFailure", by = "chief", text = line }
end

local LESSON_READ = "GameTime:12"
local FIRST_BUBBLE, moments = 500, { { n = 4, on = LESSON_READ }, { n = 5, on = "BattleVictory" }, { n = 7, on = LESSON_READ } }

local remarks = {}
for chapter, lines in ipairs(said) do
  for place, moment in ipairs(moments) do
    remarks[#remarks + 1] = { level = 1000 * chapter + moment.n, on = moment.on, text = lines[place] }
  end
end
for _, answer in ipairs(answers) do remarks[#remarks + 1] = answer end
for place, remark in ipairs(remarks) do remark.bubble = FIRST_BUBBLE + place - 1 end
return remarks
