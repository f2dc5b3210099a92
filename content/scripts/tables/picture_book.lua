-- The nine spreads of the picture book, read before the second level.
local pages = {
  { "很久以前，天上挂着一盏大灯。灯下的人们有影子，却还没有鼓。",
    "Long ago, one great lamp hung in the sky. The people under it had shadows, but no drum." },
  { "一天夜里，灯灭了，影子都不见了。小鸣点起一支蜡烛，走进黑夜。",
    "One night the lamp went out, and all the shadows were gone. Ming lit a small candle and walked into the dark." },
  { "河水在唱歌：嗒，嗒，嗒。芦苇里，躺着一面蓝色的鼓。",
    "The river was singing: tap, tap, tap. In the reeds lay a blue drum." },
  { "小鸣轻轻一敲，波浪就排成了队。它叫 Tiko，是水的心跳。",
    "Ming tapped it softly, and the waves stood in line. Its name was Tiko, the heartbeat of water." },
  { "远处的火山回答：咚，咚，咚。阿狐带着小鸣穿过了红叶林。",
    "Far away the fire mountain answered: boom, boom, boom. Ahu the fox led Ming through the red wood." },
  { "山洞里，饕餮抱着一面红色的鼓。“我怕黑。”它小声说。",
    "In a cave, a Taotie held a red drum tight. \"I am afraid of the dark,\" it whispered." },
  { "小鸣敲蓝鼓，饕餮敲红鼓。红鼓叫 Zum，是火的心跳。",
    "Ming played the blue drum, and the Taotie played the red. The red drum was Zum, the heartbeat of fire." },
  { "两颗心跳合在一起，大灯又亮了。影子们跳起舞，排成了一支队伍。",
    "The two heartbeats became one, and the great lamp shone again. The shadows danced and formed a company." },
  { "从那以后，鼓声走到哪里，光就走到哪里。现在，轮到你来敲了。",
    "Since that day, light goes wherever the drums go. Now it is your turn to play." },
}

local rows = {}
for id, page in ipairs(pages) do rows[id] = { id = id, startID = 1002, text = page[1], engtext = page[2] } end
return rows
