-- Granny Mo's picture book. Its nine pages are read before the second level, and one more after the first win over each land's boss.
-- Pages are numbered 0 to 8 as their pictures; a page's number also chooses its voice and its music.
local Campaign = require "world.campaign"

local Book = { opens = 1002 }

Book.pages = {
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

-- For each land, and the page on which it is written.
Book.endings = {
  { page = 7, "箱子空了，老箱爷没有哭。他把盖子开着，有只猫搬了进来。",
    "The trunk was empty, and Grandpa did not cry. He left his lid open, and a cat moved in." },
  { page = 2, "走马灯歇了一拍。大家这才看清，最后一张画的是他自己。",
    "The carousel rested for one beat. Now everybody saw the last picture. It was the King himself." },
  { page = 5, "饕餮把河灯一盏一盏还回去，只留了最小的，抱着睡。",
    "Taotie gave the lights back, one by one. He kept the smallest, and slept with it in his arms." },
  { page = 4, "孩子们都长高了。老虎量了两遍，在门框上画了一道新线。",
    "The children had grown. Tiger measured them twice, and drew a new line on the door." },
  { page = 6, "画的左下角有个很小的名字。龙每天去看三回。",
    "In the corner of the painting stood a very small name. The dragon went to look at it three times a day." },
  { page = 1, "山里有人喊，山公应了一声。春天听见了，也来敲门。",
    "Somebody called, and Old Antler answered. Spring heard them both, and knocked." },
  { page = 3, "八只手学会了等。大海数到四，潮水正好到。",
    "Eight arms learnt to wait. The sea counted to four, and the tide was on time." },
  { page = 8, "那天晚上，全城说了晚安。她睡到中午，灯一直亮着。",
    "That night the whole city said good night. She slept till noon, and the lamp burned on." },
}

-- Two of the story's pages share a tune twice: pages 0 and 1 have the first, 3 and 4 the third.
local music = {
  "picturebook_bgm_01", "level_bgm_03", "level_bgm_07", "BGM_lamu2_2_1", "bgm_Australia", "fever_bgm_01", "BGM_lamu2_3_6",
}
local musicOf = { [0] = 1, 1, 2, 3, 3, 4, 5, 6, 7 }

-- The recordings of the pages: "v-book-0-en", "v-end-7-en". tools/Voices renders them. What is told after a level has one list for both
-- languages, and the game adds the ending.
local function voices(pattern)
  local names = {}
  for page = 0, #Book.pages - 1 do names[#names + 1] = pattern:format(page) end
  return table.concat(names, ",")
end

-- What a level's row says of its stories.
function Book.columns(id)
  if id == Book.opens then
    return { voiceStart = voices "v-book-%d-zh", engvoiceStart = voices "v-book-%d-en", bgmStart = table.concat(music, ",") }
  end
  local ending = id == Campaign.levelId(Campaign.roads.normal, math.floor(id / 1000), Campaign.perChapter) and Book.endings[math.floor(id / 1000)]
  if not ending then return {} end
  return { clearVideo = "FrontRow@01", textureIndex = ending.page, voiceEnd = voices "v-end-%d", bgmEnd = music[musicOf[ending.page]] }
end

return Book
