-- The system's letters. They are read by both row parsers, so they hold neither ":" nor "#". Each %s takes a parameter.
-- A letter is kept for server_days; one with a server_hour comes every day from that hour on.
local Text = require "text"
local Things = require "world.things"

local dafu = { "大福", "Dafu" }
local zhazha = { "喳喳", "Zhazha" }

return Text.rows("mails", {
  { id = 1, server_days = 365, server_goods = Things.goods "1000 gem, partner-box",
    say = { title = { "欢迎来到灯影班", "Welcome to the Company" }, sender = { "班主", "The Master" },
      content = { "欢迎来到灯影班！箱子里有一千宝石、一位等你挑的朋友，还有半块糖（墨婆的，别问）。",
        "Welcome to the Lantern Company! Enclosed are a thousand gems, a friend to choose, and half a sweet (Granny Mo's, don't ask)." } } },
  { id = 2, server_days = 3, server_hour = 12, server_goods = Things.goods "30 peach",
    say = { title = { "午饭的桃子", "Peaches for Lunch" }, sender = dafu, content = { "刚摘的，趁新鲜吃。", "Just picked. Eat them fresh." } } },
  { id = 3, server_days = 3, server_hour = 18, server_goods = Things.goods "30 peach",
    say = { title = { "晚饭的桃子", "Peaches for Supper" }, sender = dafu,
      content = { "忙了一天，再吃几个。", "It has been a long day. Have a few more." } } },
  { id = 8, server_days = 7,
    say = { title = { "戏班来请你", "A Company Wants You" }, sender = zhazha,
      content = { "%s 请你加入戏班 %s。我已经告诉所有人了。", "%s invites you to join %s. I have told everybody already." } } },
})
