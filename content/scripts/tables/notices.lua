-- What the server tells all players. It may be changed while the server runs, which reads it again within a few seconds.
-- A text is "中文|English", or the same for all; \n begins a new paragraph. In a Lua text a quote is written \".
--   tab, title, text: a page of the notice board, in this order
--   at, text:         runs across the screen each day at that time of the server's clock
--   won, text:        runs across everybody's screen when somebody first wins that level, or tells of a "parcel"; {0} is the name
return {
  { id = 1, tab = "今晚有戏|Tonight", title = "今晚有戏|Tonight",
    text = "稻阶的靴子又吵起来了。新来的鼓手请坐前排。|The boots of Rice Steps are quarrelling again. New drummers, front row please." },
  { id = 2, tab = "规矩|House Rules", title = "规矩|House Rules", text = "输了鞠躬，赢了也鞠躬。|Bow when you lose. Bow when you win." },
  { id = 3, tab = "新鲜事|News", title = "新鲜事|News", text = "没谁搬来了。\n谁？\n没谁。|Nobody has moved in.\nWho?\nNobody." },
  { id = 11, at = "12:00", text = "大福的蒸笼开了，信箱里有桃子。|Dafu's steamers are open, and there are peaches in your mail." },
  { id = 12, at = "21:00", text = "九点了。休息也是拍子。|Nine o'clock. A rest is part of the beat." },
  { id = 21, won = 8008, text = "全城说了晚安。谢谢你，{0}。|The whole city said good night. Thank you, {0}." },
  { id = 31, won = "parcel", text = "{0} 收到一大包宝石，高兴得敲了三下鼓。|{0} got a big parcel of gems and drummed for joy." },
}
