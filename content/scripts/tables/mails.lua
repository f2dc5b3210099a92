-- The system's letters. They are read by both row parsers, so they hold neither ":" nor "#". Each %s takes a parameter.
-- A letter is kept for server_days, and longer while its goods wait, until enough newer letters of its row have come.
-- A letter with a server_hour comes every day from that hour on. One with server_urgent stands on top. The goods of one with server_visit
-- wait until its link has been followed.
local Cast = require "world.cast"
local Store = require "store"
local Text = require "text"
local Things = require "world.things"

local dafu = { "大福", "Dafu" }
local zhazha = { "喳喳", "Zhazha" }

-- The day after a boss has become a guest, he writes. The answer to his riddle is a word from the study, and a gift code.
local bosses = {
  { "老箱爷", "Grandpa Trunk", "前排很好，就是椅子没有盖。它吃了九个苹果，你猜是谁？", "The front row is nice, but the seats have no lids. It ate nine apples. Who was it?" },
  { "走马灯王", "King Carousel", "朕坐下了！只转了三圈。谁睡在分针上？", "We are seated! After only three turns. Who slept on the clock's long hand?" },
  { "饕餮", "Taotie", "夜灯我没吃。舔了一下。风吹走了安娜的什么？", "I didn't eat my night-light. I licked it once. What did the wind take from Anna?" },
  { "布虎大王", "Patchwork Tiger", "孩子们来了，都比我高，真好抱。利奥的瓶子里少了什么？",
    "The children came. All taller than me. Very good to hug. What was missing from Leo's bottle?" },
  { "画卷龙", "Scroll Dragon", "我现在什么都签名，汤也签了。老鼠拿什么划船？", "I sign everything now. I signed the soup. What did the mouse row with?" },
  { "鹿角山公", "Old Antler", "春天坐在我角上，我不敢动。海出门了，谁接的话？",
    "Spring is sitting on my antlers. I daren't move. The sea was out. Who answered?" },
  { "八爪鼓王", "Octo-Drummer", "我会等了！有一只手还在学。诺拉的什么借遍了半个村子？",
    "I can wait now! One arm is still learning. What did Nora lend that half the village used?" },
  { "吹灯娘娘", "Lady Blow-Out", "昨晚三百个人跟我说晚安。我数着数着，睡着了。雨果忘了解开什么？",
    "Three hundred people said good night. I counted them, and fell asleep. What did Hugo forget to untie?" },
}

local rows = {
  { id = 1, server_days = 365, server_goods = Things.goods "300 gem, partner-box",
    say = { title = { "欢迎来到灯影班", "Welcome to the Company" }, sender = { "班主", "The Master" },
      content = { "欢迎来到灯影班！箱子里有三百宝石、一位等你挑的朋友，还有半块糖（墨婆的，别问）。",
        "Welcome to the Lantern Company! Enclosed are three hundred gems, a friend to choose, and half a sweet (Granny Mo's, don't ask)." } } },
  { id = 2, server_days = 3, server_hour = 12, server_goods = Things.goods "15 peach",
    say = { title = { "午饭的桃子", "Peaches for Lunch" }, sender = dafu, content = { "刚摘的，趁新鲜吃。", "Just picked. Eat them while they're fresh." } } },
  { id = 3, server_days = 3, server_hour = 18, server_goods = Things.goods "15 peach",
    say = { title = { "晚饭的桃子", "Peaches for Supper" }, sender = dafu,
      content = { "忙了一天，再吃几个。", "It has been a long day. Have a few more." } } },
  { id = 8, server_days = 7,
    say = { title = { "戏班来请你", "A Guild Wants You" }, sender = zhazha,
      content = { "%s 请你加入戏班 %s。我已经告诉所有人了。", "%s invites you to join %s. I've already told everybody." } } },
  { id = 9, server_days = 7,
    say = { title = { "你进戏班了", "You're In!" }, sender = zhazha,
      content = { "%s 收下你了，椅子也搬好了。", "%s has taken you in. Your chair is ready." } } },
  { id = 10, server_days = 7,
    say = { title = { "慢走", "Take Care" }, sender = zhazha,
      content = { "你离开了 %s，茶还给你温着。", "You have left %s. Your tea is still warm." } } },
  { id = 13, server_days = 365,
    say = { title = { "先放我这儿", "I'm Keeping These" }, sender = { "珠姨", "Aunt Zhu" },
      content = { "背包满了，先放我这儿。腾出地方再来拿。", "Your bag is full. I'm keeping these for you. Fetch them when you have room." } } },
  { id = 12, server_days = 7,
    say = { title = { "换个位子", "Another Post" }, sender = zhazha,
      content = { "%s 想请你换个位子。", "%s offers you another post." } } },
  -- Holds the prizes of the arena's cup and of the weekend's ring that were not taken by Monday.
  { id = 14, server_days = 30,
    say = { title = { "擂台的奖", "Your Arena Prizes" }, sender = zhazha,
      content = { "擂台的奖你忘了领，我叼来了。", "You left your arena prizes behind. I've carried them here." } } },
  -- Asks for a visit to a page, whose address is the parameter. Sent from the developers' console: letter 31 ADDRESS
  { id = 31, server_days = 7, server_urgent = 1, server_visit = 1, server_goods = Things.goods "5 peach",
    say = { title = { "去看一眼，好吗？", "Have a Look?" }, sender = zhazha,
      content = { "门在这儿：[url=%s][u]去看看[/u][/url]。回来有桃子。", "The door is here: [url=%s][u]have a look[/u][/url]. There'll be peaches when you come back." } } },
  -- From a robot friend, at most one a week; the parameter is its name.
  { id = 201, server_days = 7, server_goods = Things.goods "2 bamboo",
    say = { title = { "给你带了竹子", "Bamboo for You" }, sender = { "发条朋友", "A Clockwork Friend" },
      content = { "我走到竹海，又走回来了。给你带了两根竹子。\\n——%s", "I walked to the Bamboo Sea, and it walked me back. Here's some bamboo.\\nYours, %s" } } },
  { id = 202, server_days = 7, server_goods = Things.goods "2 bun",
    say = { title = { "包子算我的", "The Buns Are on Me" }, sender = { "发条朋友", "A Clockwork Friend" },
      content = { "昨天在台上踩了你的脚，包子算我的。\\n——%s", "I trod on your foot in the ring. The buns are on me.\\nYours, %s" } } },
}

-- Partners who come to town when that boss is beaten, except those that the first gift offered.
local function newcomers(chapter)
  local chinese, english = {}, {}
  for id, level in Store.row("draw_pools", 3).arrivals:gmatch "(%d+)|(%d+)" do
    local unit = Cast.byId[tonumber(id)]
    if tonumber(level) == 1000 * chapter + 8 and not Things.find "partner-box".choose:find(unit.picture, 1, true) then
      chinese[#chinese + 1], english[#english + 1] = unit.name[1], unit.name[2]
    end
  end
  if not chinese[1] then return "", "" end
  return table.concat(chinese, "和") .. "也进城了，去“招募”打个招呼吧。",
    (" %s %s come to town, too. Say hello in the Draw."):format(table.concat(english, " and "), english[2] and "have" or "has")
end

for chapter, boss in ipairs(bosses) do
  local chinese, english = newcomers(chapter)
  rows[#rows + 1] = { id = 100 + chapter, server_days = 90, server_goods = Things.goods "100 gem", say = {
    title = { "从前排写来", "From the Front Row" }, sender = { boss[1], boss[2] },
    content = { boss[3] .. "答案的英文就是礼包码，填到“设置”里去领。" .. chinese, boss[4] .. " The answer is a gift code: type it in Settings." .. english },
  } }
end
return Text.rows("mails", rows)
