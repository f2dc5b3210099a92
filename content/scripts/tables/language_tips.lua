-- Tips by code, one to a line. Type 1 is a toast, type 2 a dialog, which may have a further line.
local tips = {
  { 10002, 2, "元宵是从灯里滚出来的，落地就饿了。", "Yuanxiao rolled out of the lamp, and landed hungry.",
    more = { "他说灯里很暖和，就是没有包子。", "It was warm in there, he says, but there were no buns." } },
  { 10003, 1, "法力不够了。歇一会儿，或者吃点东西。", "Not enough magic. A rest or a meal will help." },
  { 10006, 1, "客人摸摸肚子，回家了。", "The visitor pats its belly and goes home." },
  { 10009, 1, "这颗种子不喜欢今天的天气。念条咒语换一换？", "This seed does not like the weather. Try a spell?" },
  { 10010, 1, "地里什么也没有。", "Nothing is planted here." },
  { 10011, 1, "飞船还在睡觉，书房一开门它就醒。", "The ship is asleep. It will wake up once the Study opens." },
  { 10012, 1, "飞船歇着呢，现在没有新故事可找。", "The ship is resting. There are no new stories to find now." },
  { 10013, 1, "门锁着。元宵说，这边的花园就够大了。", "Locked. Yuanxiao says this side is big enough." },
  { 10016, 1, "元宵现在听不进去。", "Yuanxiao isn't listening just now." },
  { 10019, 1, "元宵又是乖孩子了。", "Yuanxiao is a good dog again." },
  { 10020, 1, "元宵开始淘气了。", "Yuanxiao is getting naughty." },
  { 10021, 1, "元宵的肚子已经是圆的了。", "Yuanxiao cannot get any rounder." },
  { 10022, 1, "元宵没生病，不肯吃药。", "Yuanxiao isn't ill, and won't take it." },
  { 10023, 1, "信箱空了。明天还有包裹。", "The mailbox is empty. There'll be another parcel tomorrow." },
  { 10024, 1, "坏了。要一只针线包，药铺里有。", "It's broken. A Mending Kit from the Pharmacy will do." },
  { 10025, 1, "缝好了，跟新的一样。没谁看得出来。", "Mended, as good as new. Nobody can tell." },
  { 10026, 1, "天气已经是这样了，法力先留着。", "The weather is already like that. Save your magic." },
  { 10027, 1, "今天玩够了。明天再陪他玩，他会接着长大。", "That is enough play for today. It will make him grow again tomorrow." },
  { 10030, 1, "台上有人断线了，等十五秒。", "A player's line is down. They have 15 seconds to come back." },
  { 10018, 1, "天还亮着，灯先歇一会儿。", "It's still light. Let the lamp rest." },
}

local rows = {}
for line, tip in ipairs(tips) do
  local more = tip.more or {}
  rows[line] = {
    id = tip[1], type = tip[2], cnContent = tip[3], enContent = tip[4], cnTextEx = more[1], enTextEx = more[2],
    enBgm = tip[2] == 2 and "tip-" .. tip[1] or nil,
  }
end
return rows
