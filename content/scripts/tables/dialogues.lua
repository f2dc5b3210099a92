-- Conversations. The id level × 10 + 1 is said before the level's fight, + 2 after it, and from + 4 on during it (world/stories.lua).
-- A partner's line may have a face = "joy", "sad", "angry" or "shock"; without one, the portrait is the plain one.
local Bestiary = require "world.bestiary"
local Campaign = require "world.campaign"
local Cast = require "world.cast"
local Home = require "world.home"
local Stories = require "world.stories"
local Text = require "text"
local lands = require "world.lands"

local PLAYER, LIAN, SPEAR, LEFT, RIGHT = -1, 3011, 2001, 1, 2

-- A portrait's number is the partner's, and a mood's digit behind it. SHOWN in tools/Art/art_heroes_build.py lists those drawn.
local moods = { joy = 1, sad = 2, angry = 3, shock = 4 }

-- For each land: the two lines of its boss, and what Lian answers.
local meetings = {
  { { "谁开的箱子？", "Who opened my lid?" }, { "空箱子是要被扔掉的。一只袖子也不许走。", "Empty trunks get thrown away. Not one sleeve leaves." },
    { "它们只是想上台。演完就回来吃饭。", "They only want a turn on stage. They'll be back for supper." } },
  { { "让开，朕在转。", "Make way. The King is spinning." }, { "朕一停，画就没了。", "If I stop, my pictures are gone." },
    { "转这么快，我们一张也没看清。", "You're spinning so fast, we haven't seen one." } },
  { { "嗝。河灯？没见过。", "Burp. River lights? Never seen any." }, { "肚子里亮着，就不黑了。", "With a light inside, it isn't dark." },
    { "你的肚子在发光，里面还有我的心愿。", "Your belly is glowing, and my wish is in it.", face = "shock" } },
  { { "抱一下才能过关。", "One hug, then you may pass." }, { "不许长大，也不许松手。", "No growing up, and no letting go." },
    { "先让我把饭盒放下。", "Let me put my lunch down first." } },
  { { "这个名字借我用用。", "I'll borrow that name." }, { "人人都有一个，就我没有。", "Everybody has one but me." },
    { "你叫“面馆”不合适，真的。", "Noodle Shop doesn't suit you. Really." } },
  { { "有人吗？……有人吗。", "Anybody there? …Anybody there." }, { "又是回声。那就再下场雪。", "The echo again. More snow, then." },
    { "有人！还带了热汤。", "Somebody is! And we brought soup.", face = "joy" } },
  { { "一二三四五六七八！", "One two three four five six seven eight!" }, { "跟不上？谁都跟不上。", "Too fast? It's too fast for everybody." },
    { "留一只手吃饭，剩下的听我们的。", "Keep one arm for dinner. Let the rest listen." } },
  { { "不早了，都该睡了。", "It's late. Time for bed, all of you." }, { "你们跟月亮都说过晚安了。", "You even said good night to the moon." },
    { "……我们漏了一位。", "…We left somebody out.", face = "sad" } },
}

-- The player's answer when Lian has told what is wrong in a land. The first land has the tutorial instead.
local arrivals = {
  [2] = { "那就先吃早饭，再跟着鼓走。", "Then we'll eat first, and follow the drum." },
  [3] = { "顺着嗝声找，火苗就在那儿。", "Follow the burp. The flame will be there." },
  [4] = { "鼓举高点，别挤扁了。", "Hold the drums high, then." },
  [5] = { "鼓声不用路牌。", "A drum needs no signs." },
  [6] = { "我们去叫醒它。带上汤。", "We'll wake it. Bring the soup." },
  [7] = { "我们来给大海打拍子。", "We'll count the sea in." },
  [8] = { "是吹灯娘娘吹的。最后一朵火苗也在她那儿。", "Lady Blow-Out did it. She has the last flame, too." },
}

local function conversation(id, lines)
  local row, columns = { id = id, say = {} }, { iconId = {}, iconDir = {}, name = {}, engname = {}, dialogue = {}, eng = {} }
  for number, line in ipairs(lines) do
    local speaker, key = line.speaker, "line" .. number
    row.say[key] = line.text
    columns.iconId[number] = line.text.face and speaker.portrait * 10 + moods[line.text.face] or speaker.portrait
    columns.iconDir[number] = speaker.side
    columns.name[number], columns.engname[number] = speaker.nameId, speaker.english
    columns.dialogue[number], columns.eng[number] = Text.id("dialogues." .. key, id), line.text[2]
  end
  for column, values in pairs(columns) do row[column] = table.concat(values, "|") end

  -- In the levels and at home every English line is also spoken; the clips come from tools/Voices.
  local clip = id >= 10000 and "v-%d-%d" or id < 100 and "v-home-%d-%d"
  if clip then
    local voices = {}
    for number = 1, #lines do voices[number] = clip:format(id, number) end
    row.engbgm = table.concat(voices, "|")
  end
  return row
end

local function unit(id) return { portrait = id, side = LEFT, nameId = Text.id("units.name", id), english = Cast.byId[id].name[2] } end
local function foe(id)
  local row = Campaign.foe(id)
  return { portrait = row.model, side = RIGHT, nameId = Text.id("foes.name", id), english = Bestiary.kindOf(row.model).name[2] }
end

local lian, spear = unit(LIAN), unit(SPEAR)
local player = { portrait = PLAYER, side = LEFT, nameId = PLAYER, english = PLAYER }

-- The drummer's answer to each boss who has become a guest of the theatre.
local seats = {
  { "带上你的火苗，前排给你留了座。", "Bring your flame. We've kept you a seat in the front row." },
  { "前排有把椅子，不会转。", "There's a chair in the front row. It doesn't spin." },
  { "前排有座，旁边就是夜灯。", "Front row, right beside the night-light." },
  { "前排给你留了座，宽的。", "We've kept you a wide seat in the front row." },
  { "前排有座，请签名。", "Front row. Sign here, please." },
  { "前排有座，离火炉最近。", "Front row, next to the stove." },
  { "前排有座。你鼓掌最响。", "Front row. Nobody claps louder than you." },
  { "前排最后一个座，是你的。", "The last seat in the front row is yours." },
}

local rows = {}
for chapter, meeting in ipairs(meetings) do
  local plan = Campaign.plan(Campaign.levelId(Campaign.roads.normal, chapter, Campaign.perChapter))
  local boss, joining = foe(plan.leader.id), Stories.joining(plan)
  if arrivals[chapter] then
    table.insert(rows, conversation(Campaign.levelId(Campaign.roads.normal, chapter, 1) * 10 + 1, {
      { speaker = lian, text = lands[chapter].trouble }, { speaker = player, text = arrivals[chapter] },
    }))
  end
  table.insert(rows, conversation(plan.id * 10 + 1, {
    { speaker = boss, text = meeting[1] }, { speaker = boss, text = meeting[2] }, { speaker = lian, text = meeting[3] },
  }))
  table.insert(rows, conversation(plan.id * 10 + 2, {
    { speaker = boss, text = lands[chapter].line }, { speaker = player, text = seats[chapter] },
    joining and { speaker = unit(joining.id), text = Stories.lastWords[joining.picture] },
  }))
end

for _, scene in ipairs(Stories.scenes) do
  if scene.talk then
    local lines = {}
    for number, line in ipairs(scene.talk) do
      local who = line[1]
      lines[number] = {
        speaker = who == "lian" and lian or who == "spear" and spear or foe(math.floor(scene.id / 10) * 10 + who),
        text = { line[2], line[3], face = line.face },
      }
    end
    table.insert(rows, conversation(scene.id, lines))
  end
end

-- The plots of the home.
local function yuanxiao(portrait)
  return { portrait = portrait, side = RIGHT, nameId = Text.id("features.name", 53), english = "Yuanxiao" }
end
local HAPPY, HUNGRY, PROUD, THINKING = 400112, 400120, 400116, 400115
table.insert(rows, conversation(1, {
  { speaker = yuanxiao(THINKING), text = { "大灯一灭，家里的颜色也跑了。念出东西的英文名字，颜色就回来。", "The colours left with the lamp. Read a thing's name, and its colour comes back." } },
  { speaker = yuanxiao(HAPPY), text = { "花园里可以种花。花开了，就有客人带着礼物来。", "Plant a seed in the garden. Flowers bring visitors, and visitors bring gifts." } },
  { speaker = yuanxiao(HUNGRY), text = { "不过先说正事：我的碗是空的。", "But first things first. My bowl is empty." } },
}))
table.insert(rows, conversation(2, {
  { speaker = yuanxiao(PROUD), text = { "吃了鱼就聪明。我现在能学咒语了！", "Fish makes you clever. Now I can learn spells!" } },
  { speaker = player, text = { "先学哪一条？", "Which one first?" } },
  { speaker = yuanxiao(HAPPY), text = { "管天气的。有的种子只喜欢下雨天。", "The weather ones. Some seeds only like the rain." } },
}))

local faces = {
  happy = 400112, love = 400113, talk = 400114, think = 400115, proud = 400116, afraid = 400119, hungry = 400120,
  sleepy = 400122, surprised = 400123,
}
local speakers = { player = player, toad = foe(Campaign.foeOf(5024).id) }
for face, portrait in pairs(faces) do speakers[face] = yuanxiao(portrait) end
for id, talk in pairs(Home.talks) do
  local lines = {}
  for number, line in ipairs(talk) do lines[number] = { speaker = speakers[line[1]], text = { line[2], line[3] } } end
  table.insert(rows, conversation(id, lines))
end

-- What a guest tells before the last question on a land's words. Players with the Chinese game read both languages.
for land, exam in ipairs(require "study.exams") do
  local guest = unit(exam.who)
  local lines, voices = {}, {}
  for number = 1, 2 do
    local english, chinese = exam[number][1], exam[number][2]
    lines[number] = { speaker = guest, text = { english .. "\n" .. chinese, english, face = exam[number].face } }
    voices[number] = 100 + 10 * land + number
  end
  local row = conversation(200 + land, lines)
  row.bgm = table.concat(voices, "|")
  table.insert(rows, row)
end
return rows
