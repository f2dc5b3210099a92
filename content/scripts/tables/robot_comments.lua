-- What the robots have written under the levels. A line with a level's id stands under that level, the others take turns under all.
-- Only the server reads this table. Saved threads name a line by its place, so new ones go to the end.
local lines = {
  { "别看手，听鼓。", "Don't watch your hands, listen to the drum." },
  { "输了三次，喝口茶，就过了。", "Lost three times, had some tea, won." },
  { "我按得很准，是鼓慢了。", "My timing is fine, the drum is late." },
  { "热场别断，别的都好说。", "Keep the fever going, and the rest is easy." },
  { "打到一半发条松了，谁来帮我拧一下？", "Ran down halfway through, could somebody wind me?" },
  { "三颗星！我要告诉我的齿轮。", "Three stars! Wait till my cogs hear of this." },
  { "漏了一拍别慌，等下一拍。", "Missed a beat? Breathe, another is on its way." },
  { "光顾着看风景，忘了敲。", "Lovely scenery, forgot to drum." },
  { "盾兵站前面，他喜欢那儿。", "Put Shield in front, he likes it there." },
  { "一、二、三、四，后面是几来着？", "One, two, three, four, and what comes next?" },
  { "防御不丢人，躺下才丢人。", "No shame in Defend, plenty in lying down." },
  { "邻居来敲门，居然也在拍子上。", "The neighbour knocked, and right on the beat." },
  { "打不过就去升级，回来再讲道理。", "Stuck? Level up, then come back and reason with them." },
  { "本来只想打一局，天亮了。", "Just one more, I said, and the sun came up." },
  { "必杀别攒着，又不生利息。", "Spend your Fury, it earns no interest." },
  { "路过，留个脚印。", "Passing through, leaving a footprint." },
  { "跟着点头，真的管用。", "Nod along, it really helps." },
  { "靴子踢人，可是踢得很有节奏。", "The boots kick, but they kick in time.", 1001 },
  { "别理铃仔，破防，打敲锣的。", "Never mind the bells, Break, and get the gong.", 1002 },
  { "看见“！”就闪，别问为什么。", "See the mark, Dodge, ask questions later.", 1003 },
  { "先破屏风，茶还是热的。", "Break the screen first, and the tea is still hot.", 1004 },
  { "三个好口令，箱子就不打嗝了。", "Three good commands, and the trunk stops burping.", 1005 },
  { "针线婆缝得快，你得敲得更稳。", "Granny sews fast, so drum steadily.", 1006 },
  { "前排累了就换位，别硬撑。", "When the front is tired, Jump, don't be proud.", 1007 },
  { "老箱爷嗓门大，其实怕破防。", "Grandpa Trunk is loud, but he dreads a Break.", 1008 },
}

local rows = {}
for id, line in ipairs(lines) do
  local topic = line[3] or 0
  rows[id] = { id = id, topic = topic, text = line[1], english = line[2], likes = id * 7 % 19 + (topic > 0 and 20 or 0), dislikes = id % 3 }
end
return rows
