-- The ultimates that a player can win besides that of the own people, and the level whose first win gives each. The id is a model of its
-- own: their skills are numbered like those of the players. Gifts are written out in full, with the keys of world/gifts.lua.
-- What one "roars" is its description (world/moves.lua).
return {
  { id = 1101, level = 3008, name = { "河灯合唱", "River Chorus" }, look = "ultimate_river", weather = "rain", icon = "knack_1101", blow = 22.5,
    gift = { effect = 42, form = "0.15", on = "soldiers", seconds = 12, icon = "life-up", look = "heal" },
    roars = { "满河的灯唱着歌漂过所有对手，用上主角 {times} 倍的攻击。士兵补满生命，{seconds} 秒里还多 15%。",
      "A river of lights sings over every foe with {times} times the drummer's attack. Soldiers heal, and have 15% more life for {seconds} s." } },
  { id = 1102, level = 6008, name = { "群鹤过境", "Cranes Passing" }, look = "ultimate_cranes", weather = "sun", icon = "knack_1102", blow = 27,
    gift = { effect = 85, form = "", on = "cards", seconds = 0 },
    roars = { "一大群鹤扑棱棱飞过所有对手，用上主角 {times} 倍的攻击。全队马上再出手一次。",
      "A whole flock of cranes brushes over every foe with {times} times the drummer's attack. Then everybody acts again at once." } },
  { id = 1103, level = 7008, name = { "八拍齐响", "All Eight Beats" }, look = "ultimate_beats", weather = "thunder", icon = "knack_1103",
    blow = 14.1, strikes = 8, at = "strongest",
    roars = { "八拍一拍不落，全敲在攻击最高的对手身上，每拍都用上主角 {times} 倍的攻击。",
      "All eight beats land on the strongest foe, each with {times} times the drummer's attack." } },
}
