-- The eight lands, which are the eight chapters: who troubles them, and what is found there.
return {
  { name = { "稻阶", "Rice Steps" }, family = 1, material = "silk",
    trouble = "道具自己排起了队，吵着要看戏。", line = { "空着，原来是留了地方。", "Empty just means there's room." } },
  { name = { "竹海", "Bamboo Sea" }, family = 1, material = "bamboo",
    trouble = "每条小路都绕回早饭桌。", line = { "我停了，画还在。", "I stopped. The pictures stayed." } },
  { name = { "灯河", "Lantern River" }, family = 2, material = "lamp-oil",
    trouble = "河灯不见了，有谁打了个嗝。", line = { "灯不用吃，抱着就行。", "You needn't eat a lamp. You can hold it." } },
  { name = { "枫关", "Maple Pass" }, family = 3, material = "lacquer",
    trouble = "想过关，先得过抱抱这一关。", line = { "你长大了，抱着更稳。", "You've grown. Easier to hug." } },
  { name = { "鸣沙", "Singing Sands" }, family = 4, material = "amber",
    trouble = "名字从路牌上跑了，谁也找不到家。", line = { "我有名字了，在左下角。", "I have a name. Bottom left." } },
  { name = { "霜岭", "Frost Ridge" }, family = 3, material = "crystal",
    trouble = "冬天坐过了站。", line = { "这次不是回声。", "That wasn't an echo." } },
  { name = { "珊瑚湾", "Coral Bay" }, family = 2, material = "coral",
    trouble = "一天八次潮，没有一次准时。", line = { "你们先，我跟。", "After you. I'll follow." } },
  { name = { "云鼓天宫", "Cloud Drum Palace" }, family = 4, material = "star-iron",
    trouble = "所有的灯都灭了。", line = { "……晚安。", "…Good night." } },
}
