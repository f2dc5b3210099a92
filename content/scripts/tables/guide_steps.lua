-- The steps of the tutorial, in the order in which they run; the id begins with the system guide.
-- Players' saves hold ids. Yuanxiao speaks "at" a place on the screen.
-- After a restart, the tutorial goes on at the last step that "saves"; if that has "back", at the earlier step that it names.
-- A step is dropped if the player wins the level "untilWon" before it comes.
-- A lesson in the city calls the player home after a victory, but one with "callsAfter" only once that level is won.
local Step = require "guide_step"
local Things = require "world.things"

local MARCH = 201
local HOME, ROADS, FILMS, GEAR, PARTNERS, MAP, BAG = 1, 2, 3, 4, 5, 6, 7 -- lines beside the main one

return Step.rows {
  -- The letter
  { 100, Step.letter },

  -- To the first monster
  { 200, Step.nothing, saves = true },
  { 201, Step.city, "btnCampaign", at = "100,-170", wait = 400, saves = true,
    zh = "我是元宵，给你带路！靴子就在前面吵。按“出征”，咱们去讲讲理。",
    en = "I'm Yuanxiao, your guide! The boots are just ahead. Press Set Out, and we'll have a word with them." },
  { 202, Step.tap, "btnStart", view = "BattleQueueView", at = "-60,-272", wait = 900, clear = true,
    zh = "上面是它们，下面是枪兵、莲莲和你。人齐了，开场！", en = "They are above, we are below: Spear, Lian and you. Curtain up!" },

  -- 1-1: the beat
  { 300, Step.levelStart, "attack", back = MARCH,
    zh = "听见鼓点了吗？踩准了就按 F，或点“进攻”。别怕，这一拍会等你。",
    en = "Hear the beat? Press F or click Attack right on it. Don't worry, this beat will wait for you." },
  { 301, Step.drumAlong, "attack", zh = "大家听见了！等他们答完三拍，再踩着拍子按 F。", en = "They heard you! Let them answer, then press F on the beat again." },
  { 302, Step.drumAlong, "attack", zh = "再来一次！连着敲好三个口令，就是热场。", en = "Once more! Three good commands in a row bring fever." },
  { 303, Step.drum, "defend", wait = 1500,
    zh = "靴子要踢人了！按 J 或点“防御”，把盾举起来。", en = "Those boots can kick! Press J or click Defend to raise the shields." },
  { 304, Step.cheer, zh = "你是鼓手了！多进攻，疼了就防御。我去旁边吃一口。", en = "You're a drummer! Attack a lot, defend when it hurts. I'll have a snack." },
  { 305, Step.win, 1001 },

  -- The letter with a friend to choose, and the book
  { 306, Step.city, "Mail", at = "-60,0", saves = true,
    zh = "有你的信！听说里面有位朋友，等你去挑。", en = "You've got mail! I hear there's a friend in it, waiting to be picked." },
  { 307, Step.tap, "m_GetBtn", view = "MailPanel", at = "-60,-190", wait = 600,
    zh = "点“全部领取”，快看看是谁！", en = "Click Claim All. Let's see who it is!" },
  { 308, Step.inTheBook, saves = true, zh = "墨婆的书，看一页就开场。", en = "One page from Granny Mo's book, and we'll begin." },

  -- 1-2: break
  { 400, Step.levelStart, "break", saves = true,
    zh = "铃仔打跑了还会回来。按 D“破防”：锣霸站哪儿都敲得着！", en = "Bells always come back. Press D to Break: it reaches Gongo, wherever he stands!" },
  { 401, Step.win, 1002 },

  -- Once there is something to wear, and a first box on the map
  { 500, Step.otherLine, "4,15,1500", saves = true },
  { 501, Step.otherLine, "6,17,1700" },

  -- 1-3: dodge
  { 600, Step.atASign, "dodge", at = "150,200", saves = true,
    zh = "看头顶，记号亮了！大招马上来，按 K“闪避”躲开它！", en = "See the sign above us? A great blow is coming! Press K to Dodge it." },
  { 601, Step.win, 1003 },

  -- The draw: whoever comes to the city sees it at once, all others after 1-5.
  { 704, Step.otherLine, "3,14,1400" },
  { 706, Step.otherLine, "5,16,1600" },
  { 700, Step.city, "pickCardTrans", at = "110,-110", callsAfter = 1005, saves = true,
    zh = "你有票了！看看谁想进灯影班。", en = "You have tickets! Let's see who wants to join our company." },
  { 701, Step.read, view = "PickCardView", at = "-20,-110", clear = true,
    zh = "头一位不要票，往后一张票请一位。请来的朋友，都在“伙伴”里等你。",
    en = "The first is free, then one ticket each. Everybody who joins lives behind Partners." },

  { 807, Step.otherLine, "2,12,1200", saves = true },
  { 808, Step.otherLine, "7,18,1800" },

  -- Features that open later return to the end of the last system guide but one.
  { 900, Step.nothing },
  { 1000, Step.nothing },

  -- The line of the home, which the first visit begins.
  { 1100, Step.immune, 1, target = "eatFood", line = HOME, view = "HomeView", at = "-60,-70", wait = 900, saves = true,
    zh = "碗在那儿。我不看，你放吧。", en = "That's my bowl. I'm not looking. Go on." },
  { 1101, Step.event, "C_Hero_Food", line = HOME },
  { 1102, Step.tap, "couch1", line = HOME, view = "HomeView", at = "60,120", wait = 5000, saves = true,
    zh = "点点沙发，念出它的名字，它就有颜色。", en = "Tap the sofa and read its name. That gives it colour." },
  { 1103, Step.immune, 0, line = HOME, saves = true },
  { 1104, Step.sick, 2, line = HOME },
  { 1106, Step.tap, "takeMeds", line = HOME, view = "HomeView", at = "-60,-70", wait = 600, saves = true,
    zh = "第三个包子动得太快了。", en = "The third bun moved too fast." },
  { 1107, Step.event, "CC_Hero_IsWell", line = HOME },
  { 1108, Step.read, line = HOME, view = "HomeView", wait = 4500, waits = true, at = "-20,60", saves = true, zh = "好多了。别告诉包子。", en = "I'm better. Don't tell the buns." },
  { 1109, Step.forLevel, 10, target = "btnLearn", line = HOME, view = "HomeView", at = "-60,-130", wait = 900, saves = true,
    zh = "咒语树发芽了，快来看！", en = "The spell tree has a bud. Come and see!" },
  { 1110, Step.event, "CC_Hero_KnowsSpell", line = HOME, saves = true },
  { 1111, Step.tap, "freedSkill", line = HOME, view = "HomeView", at = "-60,-130", wait = 900,
    zh = "念一句试试。下雨也行，别打雷。", en = "Try one. Rain is fine. No thunder, please." },

  -- The line of the roads: the first step in the second land, and the fight that needs a unit for the back row.
  { 1200, Step.win, 1008, line = ROADS },
  { 1201, Step.firstStep, untilWon = 2001, line = ROADS, view = "MainView", wait = 600, saves = true,
    zh = "新地方！你闻，有早饭味儿。", en = "A new land! And it smells of breakfast." },
  { 1300, Step.beforeAFight, untilWon = 2004, line = ROADS, view = "BattleQueueView", at = "310,160", wait = 900,
    saves = true, clear = true,
    zh = "后面有人在缝衣服，弓兵够得着。", en = "Somebody is sewing back there. Bow can reach her." },

  -- The line of films: at the line-up, for players who have lost the fight that needs it.
  { 1400, Step.beforeTryingAgain, untilWon = 1005, line = FILMS, view = "BattleQueueView", saves = true },
  { 1401, Step.film, "740000,2", target = "weather", system = 100, line = FILMS, view = "BattleQueueView", wait = 600 },

  -- Lines of a single page each. Its lesson waits until the player opens the page.
  { 1500, Step.tap, "slot1", line = GEAR, view = "CharacterPanel", at = "260,-90", wait = 600, saves = true,
    zh = "绿箭头就是有好东西可穿。先点兵器这一格：你变强，全队都跟着变强。", en = "A green arrow means something good to wear. Click the Weapon slot first: when you grow, the army grows." },
  { 1501, Step.tap, "btnInstall", line = GEAR, view = "EquipInstallPanel", at = "-20,-240", wait = 600,
    zh = "点“穿上”，你马上就变强了。", en = "Click Equip, and you're stronger at once." },
  { 1600, Step.onceOpened, line = PARTNERS, view = "PartnerView", at = "70,-235", clear = true, saves = true,
    zh = "谁上场由你定：点卡片下面的“带上”，他就跟你走。", en = "You choose who comes along: press Bring Along below a card." },
  { 1700, Step.onceOpened, line = MAP, view = "LevelSelectView", at = "-310,95", clear = true, saves = true,
    zh = "星星攒够了，宝箱就开。想拿回丢掉的星星，就点那一关。",
    en = "Enough stars open a box. To win a star you missed, click its level." },
  { 1800, Step.onceOpened, line = BAG, view = "BagView", at = "-20,-155", clear = true, saves = true,
    zh = "点一样东西，就知道它有什么用。我再送你一个红包，在“礼物”那页，要自己打开！",
    en = "Click anything to see what it does. And here's a red envelope from me: you'll find it under Gifts." },
  { 1801, Step.gift, Things.goods "1 red-envelope", line = BAG, view = "BagView", saves = true },

  -- On no line: the first defeat, the first choice of two drums, the first empty purse, the first faster battle.
  -- He already sits on the defeat's page, so here only his voice is added.
  { 9001, Step.show, "btnAgain", view = "BattleResult", at = "0,0", wait = 1200,
    zh = "没事，皮影补一补就好。每一轮都踩着拍子敲一个口令，再来！", en = "Never mind, puppets can be mended. Give a command on every turn, and try again!" },
  -- The words are shown only on one key; OrderTeachView has its own for two drums.
  { 9002, Step.drum, "attack", wait = 100,
    zh = "踩着拍子按 F，或点“进攻”：全队一起打。", en = "Press F or click Attack on the beat: everybody strikes." },
  { 9003, Step.read, view = "MainView", waits = true,
    zh = "铜钱见底啦。打一场，或者去领收成，就又有了。", en = "Your purse is nearly empty. Win a level, or collect your harvest." },
  { 9004, Step.cheer, wait = 2500, zh = "大家变快了，鼓点没变，每个口令就更有劲。照样敲！",
    en = "Everybody is faster, but the beat is not, so each command does more. Drum on as before!" },
  { 9005, Step.cheer, wait = 100, zh = "热场一直没断，必杀就敲满了！什么时候放，你说了算。",
    en = "You kept the fever, and that filled your Ultimate! Use it whenever you like." },
  { 9008, Step.point, "btnTwoDrums", view = "BattleQueueView", at = "0,-185", wait = 900,
    zh = "手热了？点这里，换成双鼓，劲更大。", en = "Warmed up? Change to two drums here: they hit harder." },

  -- In the scenes of world/stories.lua: the fire of 6-3 has gone out (a strip over the stage says so), and a crab of 3-2 is about to punch.
  { 9011, Step.inScene, "attack", level = 60034 },
  { 9012, Step.drum, "defend", wait = 100, zh = "他又来了！按 J，举盾。", en = "Here he comes again! Press J and raise the shields." },

  -- The first weather that listens.
  { 9021, Step.drumAtRest, "weather", wait = 300,
    zh = "天气醒了！踩着拍子按 R，叫它一声。", en = "The weather is awake! Call it: press R on the beat." },
  { 9022, Step.cheer, wait = 300, zh = "它帮上忙了！趁现在，进攻！", en = "That helped! Now, Attack!" },

  -- The stone that counts commands: its owner speaks first.
  { 9031, Step.tellStory, 20054, wait = 600 },
  { 9032, Step.afterStory, 20054, zh = "每个口令点一盏灯。五盏全亮，他就晕。", en = "Every command lights one lamp. Five make him dizzy." },

  -- For players whose taps keep missing the beat: their device may play sound late.
  { 9041, Step.readInBattle, wait = 300, zh = "总差一点点？也许是声音来晚了。跟着敲八下，我来对拍子。",
    en = "Always a little off? Maybe the sound is late. Tap along eight times, and I'll set it right." },
  { 9042, Step.calibrate, wait = 100 },

  -- At the first curtain of RoadStairs, if a unit has little life left; and when a chief of RoadOrder is struck behind his shield.
  { 9051, Step.readInBattle, wait = 300, zh = "有人快撑不住了。边等边防御，帘子自己会开。", en = "Somebody is nearly out. Defend while we wait. The curtain opens by itself." },
  { 9053, Step.readInBattle, wait = 300, zh = "他躲在盾后面。换个口令，或者用“破防”敲开。", en = "He's hiding behind his shield. Change your command, or Break through." },

  -- A step that begins a line; the tree of a level or of a scene at home starts it.
  { 9101, Step.otherLine, "1,11,1100" },
}
