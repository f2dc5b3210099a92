-- The loading page draws one of the first sixteen.
local Text = require "text"

local tips = {
  { "想更像鼓手？在设置里换成四下鼓。", "Want to feel like a drummer? Choose four taps in the settings." },
  { "连续三个好口令，场子就热了。", "Three good commands in a row bring fever." },
  { "铃仔总会回来，先找敲锣的。", "Bells come back. Find the one with the gong." },
  { "伙伴打不着，士兵会回来，你要保重。", "Partners can't be hit, soldiers return. Look after yourself." },
  { "觉得鼓点慢了？在设置里校准。", "Drums feel late? Calibrate them in the settings." },
  { "不敲也能打赢第一关，只是有点冷清。", "You can win the first level without drumming. It's just quiet." },
  { "你不在时箱子也在装，十小时装满。", "The chest fills while you are away. Ten hours, then it waits." },
  { "凡品伙伴出手最快。", "Plain partners act fastest." },
  { "打不过？先升装备位，换装不掉级。", "Stuck? Raise equipment slots; they keep their level." },
  { "累了就歇。休息也是拍子。", "Tired? Stop. A rest is part of the beat." },
  { "戏箱精怕火，灯河族怕雷。", "Trunk sprites fear fire. River folk fear thunder." },
  { "防御不只挡伤害，还能缓口气。", "Defending also gives a little life back." },
  { "听到一阵滚鼓，就准备闪避。", "When you hear a drum roll, get ready to dodge." },
  { "第一次赢，经验和铜钱都是三倍。", "A first win gives three times the coins and experience." },
  { "攒够六颗星，就能开一只箱子。", "Six stars open a box." },
  { "十份土产，能合一块锻造石。", "Ten of a land's goods make a forge stone." },
}

local rows = {}
for id, tip in ipairs(tips) do rows[id] = { id = id, tips = Text.id("loading_tips.tip", id), say = { tip = tip } } end
return rows
