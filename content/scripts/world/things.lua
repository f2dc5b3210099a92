-- Everything that can be owned. Other files name a thing by its key: Things.goods "3 book-exp, 20 gem".
-- The picture is the key, unless "picture" says otherwise.
local Cast = require "world.cast"
local lands = require "world.lands"

local Things = { all = {} }
local byKey = {}

local function add(thing)
  assert(not byKey[thing.key], thing.key)
  byKey[thing.key] = thing
  table.insert(Things.all, thing)
  return thing
end

-- A line is id, key, quality, Chinese and English name, Chinese and English description, and any further fields by name.
local function addAll(kind, lines)
  for _, line in ipairs(lines) do
    line.kind, line.id, line.key, line.quality = kind, line[1], line[2], line[3]
    line.name, line.about = { line[4], line[5] }, { line[6], line[7] }
    add(line)
  end
end

addAll("money", {
  { 9999, "coin", 2, "铜钱", "Coins", "升装备位、升伙伴都靠它。", "They level up gear and partners." },
  { 8888, "gem", 4, "宝石", "Gems", "用来招募，也能换桃子。", "Good for the draw, and for peaches." },
  { 7777, "honour", 3, "荣誉", "Honour", "每项成就都给一点，攒够了有宝石拿。", "A little more for each feat. Save up enough, and it brings gems." },
  { 333333, "coin-arena", 3, "擂台币", "Ring Coins", "擂台小铺只收这个。", "The Ringside Stall takes nothing else." },
  { 444444, "exp", 2, "经验", "Experience", "吃掉的桃子都变成了它。", "Every peach you spend turns into this." },
  { 555555, "coin-guild", 3, "戏班币", "Guild Coins", "在班里仓库买东西、学手艺都用它。", "For the Guild Store and for talents." },
  { 666666, "vip-point", 4, "戏迷点", "Fan Points", "常来看戏就有，戏迷等级靠它升。", "Come often, and they add up to a higher fan level." },
  { 777777, "peach", 2, "桃子", "Peaches", "出征要吃。六分钟长一个。", "A fight takes a few. One grows every six minutes." },
  -- The result pages show money under other ids.
  { 999998, "shown-coin", 2, "铜钱", "Coins", "升装备位、升伙伴都靠它。", "They level up gear and partners.", picture = "coin" },
  { 222222, "shown-gem", 4, "宝石", "Gems", "用来招募，也能换桃子。", "Good for the draw, and for peaches.", picture = "gem" },
})

addAll("material", {
  { 400001, "book-exp", 2, "练功册", "Practice Book", "士兵读了长经验。", "Soldiers read it and gain experience.",
    teaches = 500, price = 5, from = "1" },
  { 400014, "book-exp-2", 3, "兵书", "Field Manual", "一本顶五本练功册。", "Worth five practice books.", picture = "book-sword",
    teaches = 2500, price = 25 },
  { 400015, "book-exp-3", 4, "大兵书", "Big Field Manual", "一本顶二十本练功册，枕着睡也行。", "Worth twenty practice books. Also a pillow.",
    picture = "book-flame", teaches = 10000, price = 100 },
  { 400016, "order-soldiers", 3, "招兵令", "Recruiting Order", "十名士兵马上就来，不用等。", "Ten soldiers come at once. No waiting.",
    picture = "order-tablet", endsWait = 1, price = 60 },
  { 400017, "order-gear", 3, "领装令", "Supply Order", "十件装备马上就领，不用等。", "Ten pieces of gear at once. No waiting.",
    picture = "ticket-reset", endsWait = 2, price = 60 },
  { 400002, "moon-stone", 3, "月光石", "Moonstone", "伙伴每过十级要用一块。", "Partners need one every tenth level.", price = 20, from = "1" },
  { 400003, "sun-stone", 4, "日光石", "Sunstone", "点亮下一盏灯，化妆镜以后也要用。星星箱里就有。", "Lights your next lamp. Later on, your mirror wants some, too. Star boxes hold them.",
    price = 25, from = "1" },
  { 400004, "soul-ember", 3, "魂火", "Soul Ember", "器魂升星用的小火苗。", "A small fire for a soul weapon's stars.", price = 12,
    from = "1" },
  { 400005, "soul-dust", 2, "灯屑", "Lamp Dust", "攒够一百，去塔下小摊换一位伙伴。化妆镜换灯芯也要用。",
    "A hundred will buy you a partner at the Tower Stall. Mirror wicks need some, too.",
    from = "10|3" },
  { 400006, "charm", 3, "平安符", "Charm", "锻造时带上，更容易成。", "Forging goes better with one.", price = 4 },
  { 400007, "ticket-draw", 4, "招募票", "Draw Ticket", "一张票，请一位伙伴。", "One ticket, one partner.", from = "1", opens = 58 },
  { 400018, "ticket-arena", 3, "擂台币券", "Ring Voucher", "值五十枚擂台币，用了就到铺子门口。", "Worth 50 Ring Coins. Using it takes you to the stall.",
    holds = "50 coin-arena", opens = 15 },
  { 400008, "ticket-sweep", 2, "扫荡票", "Sweep Ticket", "赢过的关，不用再敲一遍。", "Wins a level again without the drums.", price = 2,
    from = "1" },
  { 400009, "ore-jade", 2, "玉矿", "Jade Ore", "捐给戏班的，他们最爱收。", "For your guild. It's their favourite gift.", price = 3, from = "7" },
  { 400010, "book-talent", 3, "手艺书", "Talent Book", "士兵加深缘分要用。字有点乱。", "It deepens the fates of soldiers. Messy writing.",
    price = 15, from = "1" },
  { 400011, "book-music", 3, "鼓谱", "Drum Score", "元宵学咒语要用。休止符比音符还多。", "Yuanxiao learns spells from it. More rests than notes.",
    price = 10, from = "11|12" },
  { 400012, "mend-kit", 2, "针线包", "Mending Kit", "元宵家里坏了东西，用它缝一缝。", "Mends what breaks in Yuanxiao's home.", price = 2 },
  { 400013, "padlock", 3, "小铜锁", "Little Lock", "重铸时锁住一条词条。", "Keeps one tag when you rebuild a piece.", price = 10 },
  { 400101, "forge-stone", 3, "锻造石", "Forge Stone", "敲打装备、磨砺心灵都用它。第二章起，每赢一关都有。",
    "For forging gear and hardening spirits. From chapter 2 on, each win brings some.", price = 2, from = "1" },
})

addAll("food", {
  { 410001, "bun", 1, "包子", "Bun", "给元宵吃的。他说是包子先动的。", "Food for Yuanxiao. He says the bun moved first.", price = 1, from = "12" },
  { 410002, "fish", 1, "小鱼", "Fish", "给元宵吃的。一个字母一个字母游来的。", "Food for Yuanxiao. It swam here letter by letter.", price = 1, from = "12" },
  { 410003, "carrot", 1, "胡萝卜", "Carrot", "给元宵吃的。咬起来很有节奏。", "Food for Yuanxiao. It crunches in time.", price = 1, from = "12" },
  { 410004, "milk", 1, "牛奶", "Milk", "给元宵喝的。睡前一碗。", "For Yuanxiao. One bowl before bed.", price = 1, from = "12" },
  { 410005, "medicine", 2, "药", "Medicine", "元宵病了就吃它。很苦，很灵。", "Cures a sick Yuanxiao. Bitter, but it works.", price = 2 },
  { 410006, "honey", 2, "蜂蜜", "Honey", "元宵病了，来一勺也会好。", "A spoonful cures Yuanxiao, too.", price = 3 },
})

-- Each opens a land of the discovery for a few visits.
addAll("pass", {
  { 410011, "moon-ticket", 3, "旧月票", "Old Moon Ticket", "还能坐三回，去月亮背面。", "Good for three more rides, behind the moon.", price = 5, from = "7" },
  { 410012, "brass-key", 3, "铜钥匙", "Brass Key", "开箱子底的那把。", "It opens the bottom of the trunk.", price = 5, from = "7" },
  { 410013, "wet-map", 3, "湿地图", "Wet Map", "岛会走，所以地图是湿的。", "The island walks. That's why the map is wet.", price = 5, from = "7" },
})

addAll("garden", {
  { 550085, "golden-shovel", 3, "金铲子", "Golden Shovel", "把地里的植物请出来。", "Asks a plant to leave the bed.", price = 2 },
  { 550106, "seed-sunflower", 1, "向日葵种子", "Sunflower Seed", "什么天气都能种。", "Grows in any weather.", price = 1, from = "12" },
  { 550107, "seed-daffodil", 2, "水仙种子", "Daffodil Seed", "晴天、雨天能种。", "Plant it in sun or rain.", price = 2 },
  { 550108, "seed-wood-ear", 2, "木耳种子", "Wood Ear Seed", "雨天才能种。", "Plant it in the rain.", price = 2 },
  { 550109, "seed-snow-plum", 3, "雪梅种子", "Snow Plum Seed", "雪天才能种。", "Plant it in the snow.", price = 4 },
  { 550110, "seed-bamboo", 1, "竹子种子", "Bamboo Seed", "什么天气都能种。", "Grows in any weather.", price = 2 },
  { 550111, "seed-camellia", 2, "山茶种子", "Camellia Seed", "晴天才能种。", "Plant it in the sun.", price = 3 },
  { 550112, "seed-thunder-grass", 3, "雷公草种子", "Thunder Grass Seed", "打雷时才能种。", "Plant it in a storm.", price = 5 },
  { 550113, "seed-snow-lotus", 3, "雪莲种子", "Snow Lotus Seed", "雪天才能种。", "Plant it in the snow.", price = 6 },
})

addAll("material", {
  { 550086, "double-charm", 3, "成双符", "Double Charm", "访客的礼物变成两份。", "Doubles a visitor's gift.", price = 5 },
})

-- A piece "makes" a thing when there are enough of them.
addAll("piece", {
  { 420001, "silk", 1, "丝绸", "Silk", "稻阶的土产。十份合一块锻造石。", "From Rice Steps. Ten make a forge stone." },
  { 420002, "bamboo", 1, "竹子", "Bamboo", "竹海的土产。十份合一块锻造石。", "From the Bamboo Sea. Ten make a forge stone." },
  { 420003, "lamp-oil", 2, "灯油", "Lamp Oil", "灯河的土产。十份合一块锻造石。", "From Lantern River. Ten make a forge stone." },
  { 420004, "lacquer", 2, "大漆", "Lacquer", "枫关的土产。十份合一块锻造石。", "From Maple Pass. Ten make a forge stone." },
  { 420005, "amber", 3, "琥珀", "Amber", "鸣沙的土产。十份合一块锻造石。", "From the Singing Sands. Ten make a forge stone." },
  { 420006, "crystal", 3, "冰晶", "Crystal", "霜岭的土产。十份合一块锻造石。", "From Frost Ridge. Ten make a forge stone." },
  { 420007, "coral", 4, "珊瑚", "Coral", "珊瑚湾的土产。十份合一块锻造石。", "From Coral Bay. Ten make a forge stone." },
  { 420008, "star-iron", 4, "星铁", "Star Iron", "天宫的土产。一份就合一块锻造石。", "From the Cloud Drum Palace. Each makes a forge stone.",
    needs = 1 },
  { 500001, "piece-partner", 3, "伙伴剪影", "Partner Cut-Out", "三十片拼出一只请柬盒。", "Thirty make an invitation box.",
    needs = 30, makes = "choose-box-3", price = 15 },
  { 500002, "piece-soldier", 2, "士兵剪影", "Soldier Cut-Out", "士兵升星要用。", "Soldiers need them for their stars.", price = 5, from = "1" },
  { 500003, "piece-soul", 4, "器魂碎片", "Soul Shard", "三十片唤醒一件器魂。", "Thirty wake a soul weapon.", price = 10, from = "1" },
  { 500004, "piece-spirit", 3, "心灵碎片", "Spirit Shard", "二十片引来一只小狐。", "Twenty call a little fox.",
    needs = 20, makes = "spirit-fox-3", price = 10 },
})
for number, land in ipairs(lands) do
  local material = byKey[land.material]
  material.needs, material.makes, material.price, material.from = material.needs or 10, "forge-stone", 1, 100 + number .. "|7"
end

-- Lamp stones are set into the lamps of the dressing room's mirror. Two make one of the next level, whose id is one higher.
local stones = {
  { "edge", "锋石", "Edge Stone", gives = "attack" }, { "guard", "盾石", "Guard Stone", gives = "defence" },
  { "life", "命石", "Life Stone", gives = "life" },
}
for number, stone in ipairs(stones) do
  for level, size in ipairs { { "小", "Small " }, { "中", "Fine " }, { "大", "Great " } } do
    local function key(step) return ("lamp-stone-%s-%d"):format(stone[1], step) end
    add { kind = "stone", id = 700000 + 10 * number + level, key = key(level), quality = level + 1, place = number, gives = stone.gives,
      level = level, name = { size[1] .. stone[2], size[2] .. stone[3] }, price = 10 * 2 ^ level // 1, needs = 2,
      makes = level < 3 and key(level + 1) or nil, from = ({ "1|7", "4", "1|4" })[level],
      about = level < 3 and { "镶在化妆镜的灯上。两颗合成更大的一颗。", "Set it into a lamp of your mirror. Two make a greater one." }
        or { "镶在化妆镜的灯上。没有比它更大的了。", "Set it into a lamp of your mirror. They don't come any bigger." } }
  end
end

-- A gift "holds" all that it lists, gives one of its list "byChance", or lets the player "choose".
addAll("gift", {
  { 600001, "gift-red", 1, "红礼盒", "Red Gift", "一小包铜钱和书。", "A small parcel of coins and books.", holds = "1600 coin, 2 book-exp" },
  { 600002, "gift-jade", 2, "玉礼盒", "Jade Gift", "一包铜钱和书。", "A parcel of coins and books.", holds = "3200 coin, 4 book-exp" },
  { 600003, "gift-blue", 3, "蓝礼盒", "Blue Gift", "一大包铜钱和书。", "A big parcel of coins and books.", holds = "4800 coin, book-exp-2, book-exp" },
  { 600004, "gift-plum", 4, "梅礼盒", "Plum Gift", "沉甸甸的一包铜钱和书。", "A heavy parcel of coins and books.", holds = "6400 coin, book-exp-2, 3 book-exp" },
  { 600005, "gift-round", 5, "团圆礼盒", "Round Gift", "铜钱和书，两只手才抱得动。", "Coins and books. It takes both arms.", holds = "8000 coin, 2 book-exp-2" },
  { 600006, "red-envelope", 3, "红包", "Red Envelope", "里面有二十颗宝石。", "Twenty gems inside.", holds = "20 gem" },
  { 600007, "lucky-bag", 3, "福袋", "Lucky Bag", "五样里摸一样，机会相同。", "One of five things, all equally likely.",
    byChance = "1000 coin, 10 gem, 3 book-exp, forge-stone, ticket-draw" },
  { 600008, "crate-weapon", 2, "兵器箱", "Weapon Crate", "开出一件兵器。", "Holds one weapon.",
    byChance = "sword-2, spear-2, bow-2, fan-2, mallet-2", from = "1" },
  { 600009, "crate-armour", 2, "行头箱", "Outfit Crate", "开出一件行头。", "Holds one thing to wear.",
    byChance = "helmet-2, wristband-2, clothes-2, belt-2, trousers-2, shoes-2, ring-2, necklace-2", from = "1" },
  { 600010, "partner-box", 3, "见面礼", "A Friend to Choose", "三位朋友，挑一位。", "Three friends. Pick one.",
    choose = "ajia, manman, bangbang", oneOfThree = true },
  { 600019, "soul-box", 4, "会说话的匣子", "A Box That Talks", "三件器魂在里面吵，挑一件。", "Three soul weapons are arguing inside. Pick one.",
    picture = "talking-box", choose = "soul-dawn-sword, soul-moon-sword, soul-reed-spear", oneOfThree = true },
})

for _, unit in ipairs(Cast.partners) do
  add { kind = "partner", id = unit.id, key = unit.picture, quality = unit.quality, name = unit.name, about = unit.story, from = "3" }
end
for _, unit in ipairs(Cast.ranks) do
  add { kind = "soldier", id = unit.id, key = "soldier-" .. unit.picture .. (unit.like and "-" .. unit.quality or ""),
    quality = unit.quality, model = unit.model, name = unit.name, about = unit.story, from = "8|1" }
end

Things.qualityNames = { { "凡品", "Plain" }, { "玉品", "Jade" }, { "青品", "Azure" }, { "梅品", "Plum" }, { "焰品", "Flame" } }

for quality = 3, 5 do
  local partners, grade = {}, Things.qualityNames[quality]
  for _, unit in ipairs(Cast.partners) do
    if unit.quality == quality then partners[#partners + 1] = unit.picture end
  end
  add { kind = "gift", id = 600010 + quality, key = "choose-box-" .. quality, picture = "choose-box", quality = quality,
    from = quality > 3 and "1" or nil,
    name = { grade[1] .. "请柬盒", grade[2] .. " Invitation" }, choose = table.concat(partners, ", "),
    about = { "任选一位" .. grade[1] .. "伙伴。", "Choose any " .. grade[2] .. " partner." } }
end

-- Equipment: the name is set + piece, the key "sword-1" to "sword-5". "gives" is the attribute of the piece's place.
-- Saves name a piece, a soul weapon and a spirit by its line, so new ones go to the end of their lists.
Things.sets = { { "后台", "Backstage" }, { "竹影", "Bamboo Shade" }, { "河灯", "River Light" }, { "梅梢", "Plum Branch" }, { "灯芯", "Lamp Heart" } }
Things.equipment = {}
local pieces = {
  { "sword", "剑", "Sword", place = 1, gives = "attack", weapon = 1001 },
  { "spear", "枪", "Spear", place = 1, gives = "attack", weapon = 1002 },
  { "bow", "弓", "Bow", place = 1, gives = "attack", weapon = 1003 },
  { "fan", "扇", "Fan", place = 1, gives = "attack", weapon = 1004 },
  { "mallet", "槌", "Mallet", place = 1, gives = "attack", weapon = 1005 },
  { "helmet", "盔", "Helmet", place = 2, gives = "defence" },
  { "wristband", "护腕", "Wristband", place = 3, gives = "defence" },
  { "clothes", "衣", "Coat", place = 4, gives = "life" },
  { "belt", "腰带", "Belt", place = 5, gives = "life" },
  { "trousers", "裤", "Trousers", place = 6, gives = "life" },
  { "shoes", "靴", "Boots", place = 7, gives = "defence" },
  { "ring", "戒指", "Ring", place = 8, gives = "attack" },
  { "necklace", "项链", "Necklace", place = 9, gives = "attack" },
}
local giving = {
  attack = { "带上它，打得更重。", "With this you strike harder." },
  defence = { "穿上它，挨打不疼。", "Blows hurt less in this." },
  life = { "穿上它，站得更久。", "You last longer in this." },
}
for number, piece in ipairs(pieces) do
  for quality, set in ipairs(Things.sets) do
    table.insert(Things.equipment, add {
      kind = piece.weapon and "weapon" or "armour", id = 100000 + 10 * number + quality, key = piece[1] .. "-" .. quality,
      quality = quality, name = { set[1] .. piece[2], set[2] .. " " .. piece[3] },
      about = giving[piece.gives], piece = piece, from = "1",
      recycled = quality == 1 and "60 coin" or (quality - 1) .. " forge-stone",
    })
  end
end

-- A soul weapon "keeps" a gift as each of its two skills; a sword's second skill is a card, which "gives" one.
Things.soulWeapons = {
  { "moon-sword", name = { "月光剑", "Moon Sword" }, blow = "strike_slash", icon = "halo", gives = "cooldown", keeps = { "ownCard" } },
  { "dawn-sword", name = { "晨光剑", "Dawn Sword" }, blow = "strike_slash", icon = "dawn", gives = "damage", keeps = { "ownCard" } },
  { "reed-spear", name = { "芦苇枪", "Reed Spear" }, icon = "thrust", keeps = { "parry", "parryPower" } },
  { "storm-spear", name = { "风暴枪", "Storm Spear" }, icon = "pierce", keeps = { "thunder", "damage" } },
  { "crane-bow", name = { "鹤羽弓", "Crane Bow" }, icon = "arrow", keeps = { "critical", "attack" } },
  { "comet-bow", name = { "彗星弓", "Comet Bow" }, icon = "star-fall", keeps = { "criticalDamage", "captains" } },
  { "maple-fan", name = { "枫叶扇", "Maple Fan" }, icon = "fire-wave", keeps = { "fire", "critical" } },
  { "tide-fan", name = { "潮汐扇", "Tide Fan" }, icon = "frost-ring", keeps = { "healing", "shields" } },
  { "thunder-mallet", name = { "雷公槌", "Thunder Mallet" }, icon = "thunder-drum", keeps = { "parry", "prick" } },
  { "spring-mallet", name = { "春雷槌", "Spring Mallet" }, icon = "hammer", keeps = { "recovery", "healing" } },
}
for number, weapon in ipairs(Things.soulWeapons) do
  weapon.kind, weapon.id, weapon.key, weapon.quality, weapon.from = "soul", 7000 + number, "soul-" .. weapon[1], 4, "5"
  weapon.about = { "一件会说话的兵器，每多一件，大家都更强。", "A weapon that talks. Each one makes all of you stronger." }
  add(weapon)
end

-- Heart spirits come in every quality "from" the lowest; the key is "spirit-fox-1".
Things.spirits = {
  { "fox", name = { "狐", "Fox" }, keeps = "dodge" },
  { "rabbit", name = { "兔", "Rabbit" }, keeps = "healing" },
  { "tiger", name = { "虎", "Tiger" }, keeps = "attack" },
  { "ox", name = { "牛", "Ox" }, keeps = "protection" },
  { "crane", name = { "鹤", "Crane" }, keeps = "criticalDamage" },
  { "carp", name = { "鲤", "Carp" }, keeps = "recovery" },
  { "owl", name = { "猫头鹰", "Owl" }, keeps = "critical" },
  { "deer", name = { "鹿", "Deer" }, keeps = "shields" },
  { "frog", name = { "蛙", "Frog" }, keeps = "parry" },
  { "turtle", name = { "龟", "Turtle" }, keeps = "protection" },
  { "moth", name = { "蛾", "Moth" }, keeps = "damage" },
  { "dragon", name = { "龙", "Dragon" }, keeps = "attack", from = 4 },
}
Things.lastSpiritStar = 5
for number, spirit in ipairs(Things.spirits) do
  for quality = spirit.from or 1, 5 do
    for star = 0, Things.lastSpiritStar do
      local plus = star > 0 and "+" .. star or ""
      add { kind = "spirit", id = 300000 + 1000 * star + 10 * number + quality, key = ("spirit-%s-%d%s"):format(spirit[1], quality, plus),
        picture = "spirit-" .. spirit[1], quality = quality, star = star, keeps = spirit.keeps,
        name = { spirit.name[1] .. "之心" .. plus, spirit.name[2] .. " Spirit" .. plus:gsub("^%+", " +") },
        about = quality < 5 and { "住在心里的小动物。五只合成更好的一只。", "It lives in your heart. Five smelt into a better one." }
          or { "住在心里的小动物。没有更好的了。", "It lives in your heart. There is no better one." },
        skill = (8000 + number) * 100 + quality, from = "1" }
    end
  end
end

add { kind = "gift", id = 600020, key = "spirit-bead", quality = 2, name = { "心灵珠", "Spirit Bead" }, from = "1",
  about = { "里面睡着一只小心灵。", "A small spirit sleeps inside." },
  byChance = "spirit-fox-1, spirit-rabbit-1, spirit-tiger-1, spirit-ox-1, spirit-owl-1, spirit-moth-1" }

-- The crates of the later lands hold the better sets: "crate-weapon-3" to "crate-armour-5".
for number, key in ipairs { "crate-weapon", "crate-armour" } do
  local crate = byKey[key]
  for quality = 3, 5 do
    add { kind = "gift", id = 600020 + 10 * number + quality, key = key .. "-" .. quality, picture = key, quality = quality, from = "1",
      name = { Things.sets[quality][1] .. crate.name[1], Things.qualityNames[quality][2] .. " " .. crate.name[2] },
      about = crate.about, byChance = (crate.byChance:gsub("2", quality)) }
  end
end

-- The crate of "weapon" or "armour" that a land gives.
function Things.crate(kind, chapter) return "crate-" .. kind .. (chapter > 2 and "-" .. math.floor((chapter + 3) / 2) or "") end

addAll("artifact", {
  { 200001, "bronze-mirror", 3, "铜镜", "Bronze Mirror", "探索时更常遇到对手。", "More fights on a trip.", helps = "fightChance" },
  { 200002, "tripod", 3, "鼎", "Tripod", "探索时更常遇到对手。", "More fights on a trip.", helps = "fightChance" },
  { 200003, "jade-seal", 3, "玉印", "Jade Seal", "探索时更常遇到对手。", "More fights on a trip.", helps = "fightChance" },
  { 200004, "compass", 3, "指南针", "Compass", "探索时走得更远，碰上的事更多。", "More happens on a trip.", helps = "speedChance" },
  { 200005, "river-boat", 3, "小河船", "River Boat", "探索时走得更远，碰上的事更多。", "More happens on a trip.", helps = "speedChance" },
  { 200006, "hourglass", 3, "沙漏", "Hourglass", "探索时走得更远，碰上的事更多。", "More happens on a trip.", helps = "speedChance" },
  { 200007, "kite", 3, "风筝", "Kite", "探索时走得更远，碰上的事更多。", "More happens on a trip.", helps = "speedChance" },
  { 200008, "umbrella", 3, "油纸伞", "Paper Umbrella", "探索时更常捡到宝。", "More finds on a trip.", helps = "treasureChance" },
  { 200009, "abacus", 3, "算盘", "Abacus", "探索时更常捡到宝。", "More finds on a trip.", helps = "treasureChance" },
  { 200010, "spyglass", 3, "望远镜", "Spyglass", "探索时更常捡到宝。", "More finds on a trip.", helps = "treasureChance" },
})

function Things.ofKind(kind)
  local found = {}
  for _, thing in ipairs(Things.all) do
    if thing.kind == kind then found[#found + 1] = thing end
  end
  return found
end

-- Each upgrade of an artifact replaces it with the same thing in a better quality: "kite-1" to "kite-5".
Things.lastArtifactQuality = 5
for _, artifact in ipairs(Things.ofKind "artifact") do
  for quality = 1, Things.lastArtifactQuality do
    add { kind = "artifact", id = artifact.id + 1000 * quality, key = artifact.key .. "-" .. quality, picture = artifact.key,
      quality = quality, raised = quality, name = artifact.name, about = artifact.about }
  end
end

function Things.find(key) return byKey[key] or error("world/things.lua has no " .. key, 2) end

function Things.id(key) return Things.find(key).id end

-- Writes "3 book-exp, gem" in the form of a column. "form" is one entry, with ID, COUNT and NUMBER (its place in the list).
function Things.written(list, form, between)
  local entries = {}
  for entry in list:gmatch("[^,]+") do
    local count, key = entry:match("^%s*([%d.]*)%s*(%S+)")
    entries[#entries + 1] = form:gsub("%u+", { ID = Things.id(key), COUNT = count ~= "" and count or 1, NUMBER = #entries + 1 })
  end
  return table.concat(entries, between)
end

-- The two common forms: "id,count|id,count" for costs and for the server, "id|count,id|count" for shown rewards.
function Things.goods(list) return Things.written(list, "ID,COUNT", "|") end
function Things.rewards(list) return Things.written(list, "ID|COUNT", ",") end

return Things
