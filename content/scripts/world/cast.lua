-- Our own side. The id is also the unit's model, picture and attribute id, and a partner's or soldier's item id.
-- Races: 1 Lantern, 2 Tail, 3 Tide, 4 Plume People. Vocations: 1 attack, 2 defence, 3 break, 4 support.
-- "blow" is the look of its hits. "special" is its card (a player's ultimate), which "gives" one of the gifts of world/gifts.lua; its
-- passive "keeps" one for the whole fight. It strikes the front, unless it "aims" elsewhere. "card" holds what is true only for its card,
-- with the keys of world/moves.lua, and "helps" names another friend than the gift does.
-- What is "heard" helps only as the card's blow lands. From the rank "pairFrom" on, its card strikes two foes.
-- What its card does besides the blow it "tells" in its own words (world/wording.lua). A player "roars" what the ultimate does.
-- On a road it "runs" that far before its attack. A helper has the "model" of another unit and only a "share" of life and attack. One that
-- "mends" regains a thousandth of its life each second.
-- Cast.ranks holds the soldiers in all five qualities. Those above the first are "like" one of Cast.soldiers, whose pictures, skills and
-- knacks they have, and come from merging and from the recruiting post.
local Cast = { all = {}, byId = {}, companions = {}, ranks = {} }

Cast.players = {
  { id = 1001, picture = "ming", name = { "小鸣", "Ming" }, race = 1, vocation = 1, quality = 1, blow = "strike_slash",
    story = { "元宵夜生的，心跳就是鼓点。", "Born on lantern night, with a drum for a heart." },
    attack = { "亮剑", "Bright Blade" }, defend = { "灯罩", "Lampshade" }, breach = { "剪烛", "Trim the Wick" },
    special = { "万家灯火", "Ten Thousand Lamps" }, gives = "attack", fever = { "元宵夜", "Lantern Night" },
    roars = { "万盏灯一起亮，照得所有对手睁不开眼：用上主角 {times} 倍的攻击。全队 {seconds} 秒里攻击多 %s。",
      "Ten thousand lamps strike every foe with {times} times the drummer's attack. Everybody has %s more attack for {seconds} s." },
    passive = { "心跳是鼓", "Drum Heart" }, keeps = "damage" },
  { id = 1002, picture = "rong", name = { "茸茸", "Rong" }, race = 2, vocation = 1, quality = 1, blow = "strike_slash",
    story = { "尾巴先到，人随后就到。", "The tail arrives first, the rest right after." },
    attack = { "尾巴先打", "Tail First" }, defend = { "抱尾巴", "Hug the Tail" }, breach = { "扫落叶", "Leaf Sweep" },
    special = { "满山合唱", "Hill Choir" }, gives = "damage", fever = { "追尾巴", "Chase the Tail" },
    roars = { "满山的动物一起唱，声浪扑向所有对手：用上主角 {times} 倍的攻击。全队 {seconds} 秒里打得重 %s。",
      "The whole hill sings at every foe with {times} times the drummer's attack. Everybody hits %s harder for {seconds} s." },
    passive = { "毛厚", "Thick Fur" }, keeps = "protection" },
  { id = 1003, picture = "lan", name = { "澜澜", "Lan" }, race = 3, vocation = 1, quality = 1, blow = "strike_slash",
    story = { "龙的远亲，自己还不太信。", "A distant cousin of dragons who does not quite believe it." },
    attack = { "浪头剑", "Wave Edge" }, defend = { "吹泡泡", "Bubble" }, breach = { "回头浪", "Backwash" },
    special = { "远房亲戚来了", "A Cousin Comes" }, gives = "frozen", fever = { "大潮", "Spring Tide" },
    roars = { "龙亲戚来串门，扑通一声砸向所有对手：用上主角 {times} 倍的攻击，再把他们冻住 %s 秒。",
      "A dragon cousin drops in on every foe with {times} times the drummer's attack, and freezes them for %s s." },
    passive = { "半条龙", "Half a Dragon" }, keeps = "healing" },
  { id = 1004, picture = "ling", name = { "翎翎", "Ling" }, race = 4, vocation = 1, quality = 1, blow = "strike_slash",
    story = { "从塔顶跳下来，为了看看地上在敲什么。", "Jumped off a tower to see who was drumming below." },
    attack = { "落羽剑", "Feather Fall" }, defend = { "开屏", "Full Fan" }, breach = { "俯冲", "Dive" },
    special = { "塔顶一跳", "Off the Tower" }, gives = "critical", fever = { "百鸟听鼓", "Birds Hear Drums" },
    roars = { "从塔顶跳下来，落在所有对手头上：用上主角 {times} 倍的攻击。全队 {seconds} 秒里多 %s 机会打出暴击。",
      "A leap from the tower hits every foe with {times} times the drummer's attack. Everybody lands %s more great hits for {seconds} s." },
    passive = { "一身轻", "Light as Air" }, keeps = "dodge" },
}

Cast.soldiers = {
  { id = 2001, picture = "spear", name = { "枪兵", "Spear" }, race = 0, vocation = 1, quality = 1, blow = "strike_pierce",
    story = { "站得最直，饭也吃得最多。", "Stands straightest, eats most." },
    attack = { "直刺", "Straight Poke" }, defend = { "站直", "Stand Straight" }, breach = { "挑开", "Flip Aside" },
    special = { "加饭再刺", "Second Helping" }, gives = "damage", fever = { "枪林", "Forest of Spears" },
    tells = { "吃饱了，{seconds} 秒里打得重 %s", "Well fed, he hits %s harder for {seconds} s" },
    passive = { "饭量大", "Big Eater" }, keeps = "attack" },
  { id = 2002, picture = "shield", name = { "盾兵", "Shield" }, race = 0, vocation = 2, quality = 1, blow = "strike_blunt",
    story = { "话不多，人总挡在前面。", "Says little and stands in front." },
    attack = { "盾拍", "Shield Pat" }, defend = { "到我后面", "Behind Me" }, breach = { "顶开", "Shove" },
    special = { "不说话", "Not a Word" }, gives = "lifeShield", fever = { "盾墙", "Shield Wall" },
    tells = { "他一声不吭，递给最前面的队友一面护盾，顶得上生命的 %s", "Without a word he gives the friend in front a shield worth %s of life" },
    passive = { "站得稳", "Steady" }, keeps = "parry" },
  { id = 2003, picture = "blade", name = { "刀兵", "Blade" }, race = 0, vocation = 1, quality = 1, blow = "strike_slash",
    story = { "两把刀，一个脾气。", "Two blades, one temper." },
    attack = { "左一刀", "Left Cut" }, defend = { "双刀架", "Crossed Blades" }, breach = { "右两刀", "Right, Twice" },
    special = { "脾气上来", "Temper Rising" }, gives = "criticalDamage", fever = { "旋风", "Whirl" },
    tells = { "脾气一上来，{seconds} 秒里暴击再重 %s", "His temper rises, and for {seconds} s great hits land %s harder" },
    passive = { "脾气还在", "Still Angry" }, keeps = "critical" },
  { id = 2004, picture = "bow", name = { "弓兵", "Bow" }, race = 0, vocation = 1, quality = 1, blow = "shot_arrow", aims = "back",
    story = { "北方猎户，闭着一只眼也能数清星星。", "A hunter from the north who counts stars with one eye shut." },
    attack = { "闭一只眼", "One Eye Shut" }, defend = { "蹲下", "Duck" }, breach = { "射绳子", "Cut the Rope" },
    special = { "数星星", "Counting Stars" }, gives = "critical", fever = { "流星雨", "Star Rain" },
    tells = { "星星数清了，{seconds} 秒里多 %s 机会打出暴击", "With the stars counted, he lands %s more great hits for {seconds} s" },
    passive = { "眼尖", "Keen Eye" }, keeps = "criticalDamage" },
  { id = 2005, picture = "rider", name = { "竹马兵", "Bamboo Rider" }, race = 0, vocation = 3, quality = 1, blow = "strike_ride", runs = 220,
    story = { "马是竹子的，冲锋是真的。", "The horse is bamboo, the charge is real." },
    attack = { "竹马踢", "Bamboo Kick" }, defend = { "吁", "Whoa" }, breach = { "冲过去", "Right Through" },
    special = { "真冲锋", "A Real Charge" }, gives = "dizzy", fever = { "万马奔竹", "Bamboo Stampede" },
    tells = { "对手给撞晕 %s 秒", "The foe never saw it coming, and is dizzy for %s s" },
    passive = { "不吃草", "Eats No Hay" }, keeps = "recovery" },
  { id = 2006, picture = "rocket", name = { "焰火兵", "Rocket" }, race = 0, vocation = 3, quality = 1, blow = "shot_fireball",
    story = { "眉毛是新长的。", "The eyebrows are new." },
    attack = { "小花炮", "Little Popper" }, defend = { "捂耳朵", "Cover Your Ears" }, breach = { "开门炮", "Door Opener" },
    special = { "眉毛再见", "Goodbye, Eyebrows" }, gives = "burn", fever = { "满天花", "Sky of Flowers" },
    tells = { "对手的眉毛也着了：烧 {seconds} 秒，每秒再挨攻击的 %s", "The foe's eyebrows burn for {seconds} s, by %s of attack a second" },
    passive = { "手快", "Quick Match" }, keeps = "damage" },
  { id = 2007, picture = "medic", name = { "药兵", "Medic" }, race = 0, vocation = 4, quality = 1, blow = "shot_pill",
    story = { "药很苦，笑很甜。", "Bitter medicine, sweet smile." },
    attack = { "丢药丸", "Pill Toss" }, defend = { "吹一吹", "Blow on It" }, breach = { "苦药水", "Bitter Spray" },
    special = { "良药苦口", "Bitter but Better" }, gives = "heal", fever = { "一大锅", "The Whole Pot" },
    tells = { "再喂伤得最重的队友一口苦药，补的生命顶得上攻击的 %s", "One bitter spoonful heals the friend hurt most for %s of attack" },
    passive = { "笑很甜", "Sweet Smile" }, keeps = "healing", mends = true },
  { id = 2008, picture = "horn", name = { "号兵", "Horn" }, race = 0, vocation = 4, quality = 1, blow = "shot_wave",
    story = { "一口气能吹过三座山。", "One breath carries over three hills." },
    attack = { "嘟", "Toot" }, defend = { "深呼吸", "Deep Breath" }, breach = { "震一震", "Rattle" },
    special = { "过三山", "Over Three Hills" }, gives = "attack", heard = true, fever = { "各营回答", "All Camps Answer" },
    tells = { "这一声把自己也吹精神了，{seconds} 秒里攻击多 %s", "It cheers him up, too: %s more attack for {seconds} s" },
    passive = { "气长", "Long Breath" }, keeps = "shields" },
}

Cast.partners = {
  { id = 3011, picture = "lian", name = { "莲莲", "Lian" }, race = 1, vocation = 1, quality = 2, blow = "shot_arrow",
    story = { "七岁时把心愿放进荷灯，从此一直拿箭去追。", "Sent off a wish on a lotus light when she was seven. Her arrows still chase it." },
    attack = { "荷灯箭", "Lotus Arrow" }, defend = { "荷叶伞", "Leaf Umbrella" }, breach = { "摘莲蓬", "Pick the Pod" },
    special = { "心愿连发", "Wish Volley" }, pairFrom = 4, gives = "critical", fever = { "满塘花", "Full Pond" },
    tells = { "心愿成真，主角和伙伴 {seconds} 秒里多 %s 机会打出暴击",
      "Wishes come true: drummer and partners land %s more great hits for {seconds} s" },
    passive = { "追光", "After the Light" }, keeps = "criticalDamage" },
  { id = 3012, picture = "dafu", name = { "大福", "Dafu" }, race = 1, vocation = 2, quality = 1, blow = "strike_blunt",
    story = { "蒸笼挡过三支箭，没蒸坏过一个包子。", "A baker whose steamer has stopped three arrows and never burnt a bun." },
    attack = { "擀面杖", "Rolling Pin" }, defend = { "蒸笼盾", "Steamer Shield" }, breach = { "掀盖子", "Lift the Lid" },
    special = { "刚出笼", "Fresh Buns" }, gives = "lifeShield", fever = { "加急一百笼", "A Hundred Steamers" },
    tells = { "再递给最前面的队友一屉热蒸笼当盾，顶得上生命的 %s", "The friend in front gets a hot steamer as a shield, worth %s of life" },
    passive = { "面皮厚", "Thick Dough" }, keeps = "protection" },
  { id = 3013, picture = "mo", name = { "墨婆", "Granny Mo" }, race = 1, vocation = 3, quality = 4, blow = "shot_ink",
    story = { "她写的字，墨干以前都是真的。", "What she writes is true until the ink is dry." },
    attack = { "一点", "Dot" }, defend = { "飞白", "Dry Brush" }, breach = { "一捺", "Long Stroke" },
    special = { "写个“倒”", "She Writes \"Fall\"" }, gives = "dizzy", fever = { "狂草", "Wild Brush" },
    tells = { "字写完了，对手真的晕倒 %s 秒", "The word comes true, and the foe lies dizzy for %s s" },
    passive = { "墨没干", "Wet Ink" }, keeps = "damage" },
  { id = 3014, picture = "axing", name = { "阿醒", "A-Xing" }, race = 1, vocation = 4, quality = 3, blow = "strike_claw",
    story = { "钻进狮头睡了一觉，醒来时狮子也醒了。", "Fell asleep in the lion's head; when he woke, so did the lion." },
    attack = { "狮子摇头", "Lion Shake" }, defend = { "打个盹", "Quick Nap" }, breach = { "采青", "Grab the Greens" },
    special = { "醒狮", "Wake the Lion" }, gives = "attack", fever = { "双狮抢球", "Two Lions, One Ball" },
    tells = { "狮子一吼，主角和伙伴 {seconds} 秒里攻击多 %s", "The lion roars, and drummer and partners have %s more attack for {seconds} s" },
    passive = { "起床气", "Morning Temper" }, keeps = "critical" },
  { id = 3021, picture = "huniu", name = { "虎妞", "Huniu" }, race = 2, vocation = 1, quality = 3, blow = "strike_blunt",
    story = { "山上最小的老虎，敲门声却最大。", "The smallest tiger on the hill, with the loudest knock." },
    attack = { "敲敲门", "Knock Knock" }, defend = { "虎头帽", "Tiger Hat" }, breach = { "门没了", "Door Gone" },
    special = { "数到三", "Counting to Three" }, gives = "criticalDamage", fever = { "满山回声", "Hill Echo" },
    tells = { "数到三，主角和伙伴 {seconds} 秒里暴击再重 %s", "On three, great hits of drummer and partners land %s harder for {seconds} s" },
    passive = { "嗓门大", "Big Voice" }, keeps = "attack" },
  { id = 3022, picture = "ajia", name = { "阿甲", "Ajia" }, race = 2, vocation = 2, quality = 2, blow = "strike_pierce",
    story = { "一夸就脸红，可从不后退一步。", "Blushes when praised and never takes a step back." },
    attack = { "小铁镐", "Little Pick" }, defend = { "卷成球", "Roll Up" }, breach = { "挖墙脚", "Dig Under" },
    special = { "别夸我", "Don't Praise Me" }, gives = "shield", fever = { "滚起来", "Roll On" },
    tells = { "再红着脸护住最前面的队友：一面护盾，顶得上攻击的 %s", "Blushing, he shields the friend in front: worth %s of attack" },
    passive = { "脸红护体", "Blush Armour" }, keeps = "protection" },
  { id = 3023, picture = "ahu", name = { "阿狐", "Ahu" }, race = 2, vocation = 3, quality = 4, blow = "shot_fireball",
    story = { "讲过九个身世，第十个才是真的。", "Has told nine stories of where she comes from. The tenth is true." },
    attack = { "扇一下", "Fan Flick" }, defend = { "不是我", "Wasn't Me" }, breach = { "第十个身世", "Tenth Story" },
    special = { "狐火九朵", "Nine Foxfires" }, brings = 2009, gives = "burn",
    card = { spreads = "jumping", range = 1, jumps = 0.5 }, fever = { "狐狸娶亲", "Fox Wedding" },
    tells = { "狐火再烧 {seconds} 秒，每秒再挨攻击的 %s，还可能跳到别人身上",
      "It burns for {seconds} s, by %s of attack a second, and may spread" },
    passive = { "真假难辨", "True or Not" }, keeps = "dodge" },
  { id = 3024, picture = "daodao", name = { "捣捣", "Daodao" }, race = 2, vocation = 4, quality = 3, blow = "strike_blunt",
    story = { "在月亮上睡着，醒来在这里，接着捣药。", "Dozed off on the moon, woke up here and went on pounding medicine." },
    attack = { "捣一下", "One Pound" }, defend = { "药罐罩", "Medicine Jar" }, breach = { "捣碎", "Grind" },
    special = { "月下捣药", "Moon Medicine" }, gives = "regrow", fever = { "桂花雨", "Osmanthus Rain" },
    tells = { "再给伤得最重的队友喝月亮上的药：{seconds} 秒里每秒补的生命顶得上攻击的 %s",
      "Moon medicine heals the friend hurt most for {seconds} s, by %s of attack a second" },
    passive = { "半梦半醒", "Half Asleep" }, keeps = "healing" },
  { id = 3031, picture = "lisheng", name = { "鲤生", "Lisheng" }, race = 3, vocation = 1, quality = 3, blow = "strike_pierce",
    story = { "跳龙门失败九十九次，他管那叫训练。", "Has missed the dragon gate ninety-nine times and calls it training." },
    attack = { "小跳", "Small Leap" }, defend = { "顶水站", "Stand Upstream" }, breach = { "破水花", "Splash Through" },
    special = { "第一百次", "Leap One Hundred" }, card = { at = "middle" }, gives = "damage", fever = { "鱼化龙", "Carp to Dragon" },
    tells = { "看他这一跳，主角和伙伴都来劲了，{seconds} 秒里打得重 %s",
      "Cheered by the leap, drummer and partners hit %s harder for {seconds} s" },
    passive = { "天天练", "Well Trained" }, keeps = "recovery" },
  { id = 3032, picture = "manman", name = { "慢慢", "Manman" }, race = 3, vocation = 2, quality = 2, blow = "strike_blunt",
    story = { "三百岁，从不迟到：他提前一天出门。", "Three hundred years old and never late: he sets out the day before." },
    attack = { "拐杖点地", "Cane Tap" }, defend = { "缩回去", "Back Inside" }, breach = { "慢慢推", "Slow Push" },
    special = { "昨天就挡了", "Blocked Yesterday" }, gives = "lifeShield", fever = { "三百年功夫", "Three Hundred Years" },
    tells = { "最前面的队友身上，他昨天就放好了一面护盾，顶得上生命的 %s", "Yesterday he put a shield on the friend in front, worth %s of life" },
    passive = { "不着急", "No Hurry" }, keeps = "parry" },
  { id = 3033, picture = "haiyue", name = { "海月", "Haiyue" }, race = 3, vocation = 3, quality = 4, blow = "shot_ice",
    story = { "涨一回潮，只说一句话，整条河都停下来听。", "Speaks once a tide, and the whole river stops to listen." },
    attack = { "触须", "Tendril" }, defend = { "水帘", "Water Curtain" }, breach = { "退潮", "Ebb" },
    special = { "一句话", "One Word" }, card = { spreads = "servants" }, gives = "frozen", fever = { "满月潮", "Moon Tide" },
    tells = { "只说一句话，对手就冻住 %s 秒，首领的帮手也一起冻住", "One word, and the foe freezes for %s s, with all its helpers" },
    passive = { "静水", "Still Water" }, keeps = "damage" },
  { id = 3034, picture = "zhuyi", name = { "珠姨", "Aunt Zhu" }, race = 3, vocation = 4, quality = 5, blow = "shot_bead",
    story = { "替人收着丢失的东西，有几颗珍珠还在等主人。", "Keeps what others lose. Some pearls are still waiting for their owners." },
    attack = { "弹珍珠", "Pearl Flick" }, defend = { "合上贝壳", "Close the Shell" }, breach = { "失物招领", "Lost and Found" },
    special = { "物归原主", "Back to Its Owner" }, gives = "revive", fever = { "一船珍珠", "Boat of Pearls" },
    tells = { "另一颗还给伤得最重的队友，补回 %s 的生命", "Another gives the friend hurt most %s of life back" },
    passive = { "替你收着", "Kept for You" }, keeps = "shields" },
  { id = 3041, picture = "baoxiao", name = { "报晓", "Baoxiao" }, race = 4, vocation = 1, quality = 1, blow = "strike_pierce",
    story = { "坚信太阳是他叫起来的，没人敢试试看。", "Sure that the sun rises because he calls. Nobody dares to test it." },
    attack = { "啄", "Peck" }, defend = { "竖冠子", "Crest Up" }, breach = { "开嗓", "Clear Throat" },
    special = { "太阳起床", "Up, Sun!" }, card = { at = "weakest" }, gives = "attack", fever = { "天亮八次", "Eight Sunrises" },
    tells = { "大家全醒了，主角和伙伴 {seconds} 秒里攻击多 %s",
      "Wide awake, drummer and partners have %s more attack for {seconds} s" },
    passive = { "起得早", "Early Riser" }, keeps = "recovery" },
  { id = 3042, picture = "bangbang", name = { "梆梆", "Bangbang" }, race = 4, vocation = 2, quality = 2, blow = "strike_blunt",
    story = { "打更十年，还没见过中午。", "Ten years on the night watch, and has yet to see noon." },
    attack = { "打一更", "First Watch" }, defend = { "提灯", "Lantern Up" }, breach = { "查夜", "Night Check" },
    special = { "小心火烛", "Mind Your Candles" }, gives = "shield", helps = "softest", fever = { "五更连敲", "Five Watches" },
    tells = { "再像护蜡烛一样护住防御最低的队友：一面护盾，顶得上攻击的 %s",
      "He shields the frailest friend like a candle: worth %s of attack" },
    passive = { "夜里精神", "Night Person" }, keeps = "parry" },
  { id = 3043, picture = "heming", name = { "鹤鸣", "Heming" }, race = 4, vocation = 3, quality = 5, blow = "shot_gust",
    story = { "笛声能唤回漂走的灯，就差他自己那一盏。", "His flute calls back any lantern that has drifted away, except his own." },
    attack = { "一声笛", "One Note" }, defend = { "白羽", "White Wing" }, breach = { "穿云", "Through Cloud" },
    special = { "唤灯曲", "Lantern Call" }, gives = "ready", fever = { "千灯回家", "A Thousand Lights" },
    tells = { "笛声一响，一位队友马上再出手一次", "His flute calls, and one friend acts again at once" },
    passive = { "留一盏", "One Light Kept" }, keeps = "criticalDamage" },
  { id = 3044, picture = "zhazha", name = { "喳喳", "Zhazha" }, race = 4, vocation = 4, quality = 1, blow = "shot_page",
    story = { "信送得准时，内容也顺路告诉你。", "Delivers every letter on time and tells you what is in it." },
    attack = { "丢信封", "Letter Toss" }, defend = { "挡邮包", "Mailbag Block" }, breach = { "先拆信", "Opens Your Mail" },
    special = { "好消息", "Good News" }, card = { at = "softest" }, gives = "heal", fever = { "全城都知道", "Everybody Knows" },
    tells = { "好消息让伤得最重的队友缓过来，补的生命顶得上攻击的 %s", "Good news heals the friend hurt most for %s of attack" },
    passive = { "顺路", "On the Way" }, keeps = "recovery" },
}

-- They come with the unit that "brings" them, while the army has a free place. They cannot be drawn, merged or found in the handbook.
Cast.helpers = {
  { id = 2009, picture = "ahu", model = 3023, size = 0.7, share = 0.3, name = { "纸分身", "Paper Double" }, race = 2, vocation = 1, quality = 1,
    blow = "shot_fireball",
    story = { "阿狐剪的。别说破，它会害羞。", "Ahu cut it out herself. Don't mention the paper; it is shy." },
    attack = { "扇一小下", "Little Flick" }, defend = { "对折", "Folds in Half" }, breach = { "纸边", "Paper Cut" },
    special = { "狐火一朵", "One Foxfire" }, gives = "burn", fever = { "满台纸花", "Confetti" },
    tells = { "对手烧 {seconds} 秒，每秒再挨攻击的 %s", "The foe burns for {seconds} s, by %s of attack a second" },
    passive = { "一张纸", "Thin as Paper" }, keeps = "dodge" },
}

for _, kind in ipairs { "player", "soldier", "partner", "helper" } do
  for _, unit in ipairs(Cast[kind .. "s"]) do
    unit.kind = kind
    table.insert(Cast.all, unit)
    if kind == "soldier" or kind == "partner" then table.insert(Cast.companions, unit) end
    Cast.byId[unit.id] = unit
  end
end

for quality = 1, 5 do
  for _, soldier in ipairs(Cast.soldiers) do
    local unit = soldier
    if quality > 1 then
      unit = setmetatable({ id = soldier.id + 100 * (quality - 1), quality = quality, like = soldier.id, model = soldier.id },
        { __index = soldier })
      table.insert(Cast.companions, unit)
    end
    table.insert(Cast.ranks, unit)
  end
end

-- All units, including the better soldiers.
Cast.everybody = { table.unpack(Cast.all) }
for _, unit in ipairs(Cast.ranks) do
  if unit.like then table.insert(Cast.everybody, unit) end
end

return Cast
