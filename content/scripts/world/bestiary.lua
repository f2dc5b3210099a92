-- The foes. A model is 5000 + 10 × family + role; the bosses are 5100 + their chapter.
-- The same foe as a captain is its model + 500, and its skill unit its model + 1000.
local Bestiary = { captain = 500, skillUnit = 1000, byModel = {} }

-- The slots of a near blow, a guard and a break (world/moves.lua).
Bestiary.mindSlots = { 7, 8, 9 }

-- The slots of great blows, one for each quarter of the attack.
Bestiary.firstGreat, Bestiary.lastGreat = 40, 99
function Bestiary.greatSlot(factor)
  return math.min(Bestiary.firstGreat + math.max(math.floor(4 * factor + 0.5), 1), Bestiary.lastGreat)
end

-- Life, attack and defence at level 1; "every" is the seconds between two blows, "vocation" the client's kind of foe.
-- A capital letter marks a leader, which makes fallen summons come back.
Bestiary.roles = {
  u = { model = 1, life = 180, attack = 6, defence = 10, every = 2, vocation = 5 },
  b = { model = 2, life = 300, attack = 12, defence = 10, every = 2.5, vocation = 1 },
  t = { model = 3, life = 260, attack = 10, defence = 5, every = 3, vocation = 1, far = true },
  s = { model = 4, life = 450, attack = 8, defence = 25, every = 3, vocation = 1 },
  h = { model = 5, life = 280, attack = 6, defence = 5, every = 3, vocation = 1, far = true },
  E = { model = 6, life = 900, attack = 18, defence = 15, every = 3, vocation = 3, leads = true },
  C = { model = 504, life = 1800, attack = 18, defence = 15, every = 3, vocation = 6, leads = true },
  V = { boss = true, life = 1500, attack = 18, defence = 15, every = 3, vocation = 4, leads = true },
  B = { boss = true, life = 2400, attack = 20, defence = 15, every = 3, vocation = 4, leads = true },
  -- Skill units cannot be hit and act with their leader's numbers: a great blow on all of us, a shield for the leader.
  ["+e"] = { model = 1006, life = 100, attack = 18, defence = 10, every = 11, vocation = 2, far = true },
  ["+s"] = { model = 1004, life = 100, attack = 18, defence = 10, every = 12, vocation = 2, far = true },
}

-- The letters of the usual roles, by the last digit of a foe's model.
Bestiary.letters = {}
for letter, role in pairs(Bestiary.roles) do
  if role.model and role.model < 10 then Bestiary.letters[role.model] = letter end
end

-- Trunk sprites, river folk, mask imps, ink goblins: each family's resistance that is below zero.
Bestiary.weakness = { "FirRes", "LigRes", "PhyRes", "IceRes" }
Bestiary.thunder = { "hit_shield", "splash", "hit_claw", "hit_water" }

-- "at" is whom the usual blow strikes, if not the front: an aim of tables/skills.lua.
-- "from" names the levels from which on a foe uses its own trick or its changed blow, if
-- world/knacks.lua has one for it: from = { trick = 3004, blow = 3008 }.
Bestiary.kinds = {
  { model = 5011, picture = "tinkle", name = { "铃仔", "Jingler" }, blow = "strike_blunt",
    overview = { "叮叮当当往你腿上撞；主人不倒，它就回来。", "Runs ringing into your shins; keeps coming back while its master stands." } },
  { model = 5012, picture = "boot", name = { "靴霸", "Boot Bully" }, blow = "strike_bite",
    overview = { "先跳，再踩，最后用开了口的鞋底咬人。", "Hops, stomps, then bites with its loose sole." } },
  { model = 5013, picture = "spitpot", name = { "吐茶壶", "Spitpot" }, blow = "shot_tea", from = { blow = 2006 },
    overview = { "把热茶吐过前排，浇在后排头上。", "Spits hot tea over the front row onto the back row." } },
  { model = 5014, picture = "screen", name = { "屏风哥", "Screen Guard" }, blow = "strike_blunt", from = { trick = 2002 },
    overview = { "展开三扇屏风，护住身后的伙伴。", "Unfolds three panels and shelters whoever stands behind." } },
  { model = 5015, picture = "stitch", name = { "针线婆", "Granny Stitch" }, blow = "shot_needle", from = { blow = 2004 },
    overview = { "给破了的朋友缝几针，一针一口气。", "Sews up torn friends; each stitch gives life back." } },
  { model = 5016, picture = "gongo", name = { "锣霸", "Gongo" }, blow = "strike_blunt", from = { trick = 2007 },
    overview = { "锣一响，铃仔就回来。", "One stroke of its gong calls the bells back." } },
  { model = 5021, picture = "minnow", name = { "灯鱼仔", "Wick Minnow" }, blow = "strike_bite",
    overview = { "跟着自己的灯游过来，咬一口就跑。", "Swims through the air behind its own lamp, nips and darts off." } },
  { model = 5022, picture = "crab", name = { "蟹拳师", "Crab Boxer" }, blow = "strike_claw", from = { blow = 3002, trick = 7001 },
    overview = { "横着走，直着打，大钳子连出三拳。", "Walks sideways, punches straight: three blows with the big claw." } },
  { model = 5023, picture = "moth", name = { "夜蛾", "Night Moth" }, blow = "shot_dust", from = { blow = 3007 },
    overview = { "停在灯前，往后排抖粉。", "Hovers before the lamp and shakes dust over the back row." } },
  { model = 5024, picture = "toad", name = { "石蟾", "Stone Toad" }, blow = "strike_blunt", from = { trick = 3004 },
    overview = { "在前排一鼓气，打上去像打石头。", "Puffs up in the front row; it's like hitting stone." } },
  { model = 5025, picture = "snail", name = { "蜗郎中", "Doctor Snail" }, blow = "shot_pill", at = "back", from = { blow = 3006 },
    overview = { "到得晚，但药总倒给伤得最重的。", "Late but sure: pours medicine into whoever is hurt most." } },
  { model = 5026, picture = "whisker", name = { "鲶将军", "General Whisker" }, blow = "strike_blunt", from = { trick = 7006 },
    overview = { "抡起船锚扫前排；灯鱼仔都听他胡须的。", "Swings an anchor at the whole front row; minnows obey his whiskers." } },
  { model = 5031, picture = "maskling", name = { "小面儿", "Maskling" }, blow = "strike_blunt", from = { blow = 4001 },
    overview = { "一张脸两只脚，一群围上来又踢又笑。", "A face on two feet; a pack of them kicks and giggles." } },
  { model = 5032, picture = "horn", name = { "犟角", "Horn-Head" }, blow = "strike_blunt", from = { blow = 4002 },
    overview = { "低头冲过来，再补一棒。", "Lowers its horns, charges, and adds a blow with its club." } },
  { model = 5033, picture = "ape", name = { "抛石猿", "Pebble Ape" }, blow = "shot_pebble", from = { blow = 6002 },
    overview = { "胳膊长，扔得远，石子专往后头落。", "Long arms, long throw: pebbles land far behind the front." } },
  { model = 5034, picture = "door", name = { "门面将", "Door-Face" }, blow = "strike_blunt", from = { trick = 4004 },
    overview = { "躲在比自己还高的面具后面。", "Hides behind a mask taller than itself; little gets past it." } },
  { model = 5035, picture = "shaman", name = { "草傩婆", "Herb Granny" }, blow = "shot_leaf", at = "back", from = { trick = 4007 },
    overview = { "摇铃撒草药，绿叶一盖就好。", "Shakes bells and herbs; wounds close under green leaves." } },
  { model = 5036, picture = "marshal", name = { "双面元帅", "Marshal Two-Face" }, blow = "strike_slash", from = { trick = 4006 },
    overview = { "笑脸会挡，怒脸打得重；两张脸从不一起摆。", "The smile guards, the frown hits hard; he never wears both at once." } },
  { model = 5041, picture = "blot", name = { "墨点", "Blot" }, blow = "shot_ink", from = { trick = 8004 },
    overview = { "一蹦一溅，弄你一身墨。", "Hops, splats, and leaves you covered in ink." } },
  { model = 5042, picture = "brush", name = { "大笔头", "Brushhead" }, blow = "strike_slash", from = { trick = 8003 },
    overview = { "拿头写字，写一笔，打一下。", "Fights head first: every stroke it writes is a blow." } },
  { model = 5043, picture = "abacus", name = { "算盘精", "Abacus Clerk" }, blow = "shot_bead", from = { blow = 5002 },
    overview = { "越过前排弹算珠，还一下一下记账。", "Flicks beads over the front row, then counts every hit." } },
  { model = 5044, picture = "inkstone", name = { "砚龟", "Inkstone Tortoise" }, blow = "strike_blunt", from = { trick = 5004 },
    overview = { "缩进砚台，刀砍上去都磨成墨。", "Pulls back into its stone; blades that hit it are ground to ink." } },
  { model = 5045, picture = "bookworm", name = { "书虫先生", "Mr Bookworm" }, blow = "shot_page", at = "back", from = { trick = 5007 },
    overview = { "大声念菜谱，听了的都觉得好多了。", "Reads a recipe aloud; everybody listening feels better." } },
  { model = 5046, picture = "flunk", name = { "落第先生", "Professor Flunk" }, blow = "shot_cross", from = { blow = 5006 },
    overview = { "考了九十九次没中，现在给谁都打叉。", "Failed the exam ninety-nine times; now he marks everyone wrong." } },
  { model = 5101, picture = "trunk", name = { "老箱爷", "Grandpa Trunk" }, blow = "shot_silk",
    overview = { "旧戏服都睡在他肚里，箱盖一开，水袖满台飞。", "Every old costume sleeps in him; when the lid flies up, sleeves lash the whole stage." } },
  { model = 5102, picture = "carousel", name = { "走马灯王", "King Carousel" }, blow = "shot_fireball", from = { trick = 2005, blow = 2008 },
    overview = { "越转越烫，两只灯笼拳轮流落下。", "The faster he spins, the hotter he burns; two lantern fists fall in turn." } },
  { model = 5103, picture = "taotie", name = { "饕餮", "Taotie" }, blow = "strike_bite", at = "anyone", from = { trick = 3005, blow = 3008 },
    overview = { "见什么吃什么，连你漏掉的鼓点也吃。", "Eats whatever he sees, even the drum beats you drop." } },
  { model = 5104, picture = "tiger", name = { "布虎大王", "Patchwork Tiger" }, blow = "strike_claw", from = { trick = 4008 },
    overview = { "孩子们都抱过他，现在他踩着轮子来抱大家。", "Every child once hugged him; now he comes on wheels to hug back." } },
  { model = 5105, picture = "scroll", name = { "画卷龙", "Scroll Dragon" }, blow = "shot_ink", at = "anyone", from = { trick = 5005 },
    overview = { "从画里爬出来，墨落在哪儿，哪儿就蹦出墨点。", "Climbed out of his painting; where his ink falls, Blots jump up." } },
  { model = 5106, picture = "antler", name = { "鹿角山公", "Old Antler" }, blow = "shot_snowball", at = "anyone", from = { trick = 6005 },
    overview = { "鹿角上的铃一摇，雪就下山了。", "Shakes the bells on his antlers, and the snow comes down the mountain." } },
  { model = 5107, picture = "octo", name = { "八爪鼓王", "Octo-Drummer" }, blow = "shot_wave", at = "anyone", from = { trick = 7005 },
    overview = { "八只手敲八个拍子；你越稳，他越乱。", "Eight arms, eight beats at once; the steadier you drum, the more he stumbles." } },
  { model = 5108, picture = "blowout", name = { "吹灯娘娘", "Lady Blow-Out" }, blow = "shot_gust", at = "anyone", from = { trick = 8005 },
    overview = { "长吸一口气，吹灭满台的灯：踩着拍子躲。", "Draws one long breath and blows out every lamp on stage: dodge on the beat." } },
}

for _, kind in ipairs(Bestiary.kinds) do Bestiary.byModel[kind.model] = kind end

-- The kind of foe that a model shows, also for captains and skill units.
function Bestiary.kindOf(model)
  return Bestiary.byModel[model] or Bestiary.byModel[model - Bestiary.captain] or Bestiary.byModel[model - Bestiary.skillUnit]
end

return Bestiary
