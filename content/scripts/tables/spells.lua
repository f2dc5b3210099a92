-- The spells that are read aloud to Yuanxiao: name, effect kind, words. Each opens the next.
local spells = {
  { "晒太阳", 106, "Sun, sun, dry my socks, shine on hats and shine on clocks." },
  { "小雨", 106, "Drip, drop, rain, and stop when the bean has had a drop." },
  { "下雪", 106, "Snow, snow, soft and slow, put a hat on all below." },
  { "打雷", 106, "Thunder, thunder, drum with me: one and two and boom and three." },
  { "大扫除", 111, "Broom and brush, be quick, be neat, leave no crumbs beneath my feet." },
  { "口袋", 102, "Pocket deep and pocket wide, show me what you keep inside." },
  { "想一想", 104, "Cup of tea, help my head, let me try once more instead." },
  { "金铃铛", 113, "Ring for right and ring for gold, say the answer, clear and bold." },
  { "好种子", 114, "Little seed, wake up and grow, give me more than I can throw." },
  { "踩准了", 115, "Left foot, right foot, never late, luck comes in at half past eight." },
}

local rows = {}
for id, spell in ipairs(spells) do
  rows[id] = {
    id = id, groupID = 1, treeType = 1, previousIDStr = id - 1, Lock = 1, des = spell[1], curses = spell[3], server_effect = spell[2],
  }
end
return rows
