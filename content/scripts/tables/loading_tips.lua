-- The loading page draws one of the first sixteen, the pages before arena and guild fights one of the first seven.
local Text = require "text"

local tips = {
  { "想换个敲法？暂停菜单的“？”里有四种。", "Want to drum another way? The \"?\" in the pause menu shows you four." },
  { "连续三个好口令，场子就热了。", "Three good commands in a row bring fever." },
  { "铃仔总会回来，先找敲锣的。", "Bells come back. Find the one with the gong." },
  { "闯关时伙伴不会挨打，士兵倒下会回来，你可要保重。", "On the road, partners can't be hit and soldiers return. Look after yourself." },
  { "觉得鼓点慢了？在暂停菜单里校准。", "Drums feel late? Calibrate them in the pause menu." },
  { "不敲也能打赢第一关，只是有点冷清。", "You can win the first level without drumming. It's just quiet." },
  { "凡品伙伴出手最快。", "Plain partners act fastest of all." },
  { "热场别断，必杀就一直涨；遇上强敌，开场至少有一半。", "Fever fills your Ultimate. Against great foes it starts at least half full." },
  { "打不过？看看背包里的礼物，再把空位都站满。", "Stuck? Open the gifts in your bag, and fill every free place." },
  { "累了就歇。休息也是拍子。", "Tired? Stop. A rest is part of the beat." },
  { "戏箱精怕火，灯河族怕雷。", "Trunk sprites fear fire. River folk fear thunder." },
  { "防御不只挡伤害，还让士兵缓口气。", "Defending also gives soldiers a little life back." },
  { "听到唢呐响两声，就准备闪避。", "When you hear two high notes, get ready to dodge." },
  { "第一次赢，铜钱至少三倍，经验更多。", "A first win gives at least three times the coins, and far more experience." },
  { "连击一直不断，打完多得一只宝箱。", "Keep your combo unbroken for a whole fight to win a treasure box." },
  { "土产大多十份合一块锻造石。", "Ten of most lands' goods make a forge stone." },
}

local rows = {}
for id, tip in ipairs(tips) do rows[id] = { id = id, tips = Text.id("loading_tips.tip", id), say = { tip = tip } } end
return rows
