-- Granny Mo's picture book. One of its nine pictures tells of the drums before the second level. They are numbered 0 to 8, and the number
-- also chooses voice and music. The first win over each land's boss is followed by a page with a picture of its own, 9 to 16.
local Campaign = require "world.campaign"

local Book = { opens = 1002, firstPage = 6, lastPage = 8 }

Book.pages = {
  { "大灯以前也灭过一次。有个孩子敲蓝鼓 Tiko，饕餮敲红鼓 Zum，把它又敲亮了。现在，轮到你了。",
    "The lamp went out once before. A child on Tiko, the blue drum, and the beast Taotie on Zum, the red one, drummed it awake. "
      .. "Now it is your turn." },
}

-- For each land, and the page of the story whose music it has. Its recording bears the same number.
Book.endings = {
  { page = 7, "箱子空了，老箱爷没有哭。他把盖子开着，有只猫搬了进来。",
    "The trunk was empty, and Grandpa did not cry. He left his lid open, and a cat moved in." },
  { page = 2, "走马灯歇了一拍，头顶上亮着第二朵火苗。大家这才看清，最后一张画的是他自己。",
    "The carousel rested for one beat. On top burned the second flame. And the last picture? It was the King himself." },
  { page = 5, "饕餮还回第三朵火苗和河灯，莲莲一眼认出了自己那盏。他只留了最小的，抱着睡。",
    "Taotie gave back the third flame and the river lights. Lian knew hers at once. He kept the smallest, and slept with it in his arms." },
  { page = 4, "老虎一松手，怀里蹦出第四朵火苗。孩子们都长高了，他在门框上画了一道新线。",
    "Tiger let go at last, and out hopped the fourth flame. The children had grown, so he drew a new line on the door." },
  { page = 6, "第五朵火苗照亮了画的左下角，那儿有个很小的名字。龙每天去看三回。",
    "The fifth flame lit the corner of the painting, and there was a very small name. The dragon went to look at it three times a day." },
  { page = 1, "山里有人喊，山公应了一声，举起了第六朵火苗。春天看见了，来敲门。",
    "Somebody called, and Old Antler answered. He held up the sixth flame. Spring saw it, and knocked." },
  { page = 3, "八只手学会了等，有一只捧着第七朵火苗。大海数到四，潮水正好到。",
    "Eight arms learnt to wait, and one of them held the seventh flame. The sea counted to four, and the tide was on time." },
  { page = 8, "那天晚上，全城都跟她说了晚安。她松开手，最后一朵火苗还醒着。",
    "That night the whole city said good night to her. She opened her hand, and there was the last flame, still awake." },
}

-- Two of the story's pages share a tune twice: pages 0 and 1 have the first, 3 and 4 the third.
local music = {
  "picturebook_bgm_01", "level_bgm_03", "level_bgm_07", "BGM_lamu2_2_1", "bgm_Australia", "fever_bgm_01", "BGM_lamu2_3_6",
}
local musicOf = { [0] = 1, 1, 2, 3, 3, 4, 5, 6, 7 }

-- The recordings of the pages: "v-book-6-en", "v-end-7-en". tools/Voices renders them. What is told after a level has one list for both
-- languages, with an entry for each picture, and the game adds the ending.
local function voices(pattern)
  local names = {}
  for page = 0, Book.lastPage do names[#names + 1] = pattern:format(page) end
  return table.concat(names, ",")
end

-- What a level's row says of its stories.
function Book.columns(id)
  if id == Book.opens then
    return {
      textureIndex = Book.firstPage, voiceStart = voices "v-book-%d-zh", engvoiceStart = voices "v-book-%d-en",
      bgmStart = table.concat(music, ","),
    }
  end
  local land = math.floor(id / 1000)
  local ending = id == Campaign.levelId(Campaign.roads.normal, land, Campaign.perChapter) and Book.endings[land]
  if not ending then return {} end
  local picture = Book.lastPage + land
  return {
    clearVideo = "FrontRow@01", textureIndex = picture, voiceEnd = (","):rep(picture) .. "v-end-" .. ending.page,
    bgmEnd = music[musicOf[ending.page]],
  }
end

return Book
