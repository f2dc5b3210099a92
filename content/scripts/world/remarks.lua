-- What the company says on its way through each land: as the fourth level begins, when the fifth is won, and as the seventh begins.
local said = {
  { { "戏服都跑了，箱子得多空啊。", "So many costumes out here. That trunk must be empty." },
    { "鞠个躬，找个座吧。", "Take a bow, and find a seat." },
    { "前面有光，是从箱子缝里漏的。", "There's light ahead, under a lid." } },
  { { "这根竹子，早上见过。", "We met this bamboo at breakfast." },
    { "路直了一点点。", "The path is a little straighter." },
    { "不是路在转，是有盏灯在转。", "It isn't the path that spins. It's a lamp." } },
  { { "河这么黑，鱼都撞头了。", "So dark, the fish bump their heads." },
    { "漂回来一盏，上面有牙印。", "One light came back, with tooth marks." },
    { "吃那么多灯，是不是怕黑？", "Who eats lamps? Somebody afraid of the dark." } },
  { { "门框上画着身高，好久没添了。", "Height marks on the gate. No new ones." },
    { "抱也抱了，该放行了。", "We've had our hug. Let us through." },
    { "有谁在等一个长大的孩子。", "Somebody is waiting for a child who grew up." } },
  { { "大家把名字揣好。", "Keep your names in your pockets." },
    { "捡到一个“面”字，谁家的？", "We found the word Noodle. Whose is it?" },
    { "那幅画，好像没有落款。", "That painting was never signed." } },
  { { "山上有人喊，只有山回答。", "Somebody calls, and only the hill answers." },
    { "汤还热着，快走。", "The soup is still hot. Walk on." },
    { "敲响一点，让它听见我们。", "Drum louder. Let it hear us coming." } },
  { { "潮水又抢拍了。", "The tide came in early again." },
    { "听，浪学会等一拍了。", "Listen. That wave waited a beat." },
    { "八只手，没有一个伴儿。", "Eight arms, and nobody to play with." } },
  { { "这么高，谁来跟她说话呢？", "Who comes all the way up here to talk to her?" },
    { "七朵火苗，都在往上看。", "Seven flames, all looking up." },
    { "我们好像从没问过为什么。", "We never asked her why." } },
}

-- What somebody says when something happens in a level: { level = 2005, on = "StonePower:3", of = 9005, text = { "…", "…" } }.
--   on: the trigger and its number, as BattleStoryType names them: "GameTime:30", "PlayerMove:2000", "TeamRoleDeath:2001", "Task:100,-1",
--       or of a unit on the stage "FoeSelfHp:50", "FoeSelfDead", "DeadCount:2", "StonePower:3", "PlayerDazhao"
--   of: the row of that unit; the level's chief when not given. "place" tells several of a road apart: 0 is the first node of its template.
--   by: "itself" when that unit speaks, or who has fallen; else our last in line does
local answers = {
}

local FIRST_BUBBLE, moments = 500, { { n = 4, on = "BattleStart" }, { n = 5, on = "BattleVictory" }, { n = 7, on = "BattleStart" } }

local remarks = {}
for chapter, lines in ipairs(said) do
  for place, moment in ipairs(moments) do
    remarks[#remarks + 1] = { level = 1000 * chapter + moment.n, on = moment.on, text = lines[place] }
  end
end
for _, answer in ipairs(answers) do remarks[#remarks + 1] = answer end
for place, remark in ipairs(remarks) do remark.bubble = FIRST_BUBBLE + place - 1 end
return remarks
