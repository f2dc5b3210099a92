-- The system's letters. They are read by both row parsers, so they hold neither ":" nor "#". Each %s takes a parameter.
local Things = require "world.things"

return {
  { id = 1, title = "欢迎来到灯影班", sender = "班主", server_goods = Things.goods "1000 gem, partner-box",
    content = "欢迎来到灯影班！箱子里有一千宝石、一位等你挑的朋友，还有半块糖（墨婆的，别问）。" },
  { id = 2, title = "午饭的桃子", sender = "大福", server_goods = Things.goods "30 peach", content = "刚摘的，趁新鲜吃。" },
  { id = 3, title = "晚饭的桃子", sender = "大福", server_goods = Things.goods "30 peach", content = "忙了一天，再吃几个。" },
  { id = 4, title = "背包装不下了", sender = "珠姨", content = "这些东西先替你收着，腾出地方再来拿。" },
  { id = 5, title = "远征的赏钱", sender = "喳喳", content = "你排第 %s 名。我已经告诉所有人了。" },
}
