-- The ultimates that a player can win besides that of the own people, and the level whose first win gives each. The id is a model of its
-- own: their skills are numbered like those of the players. Gifts are written out in full, with the keys of world/gifts.lua.
return {
  { id = 1101, level = 3008, name = { "河灯合唱", "River Chorus" }, look = "ultimate_river", weather = "rain", icon = "knack_1101", blow = 15,
    gift = { effect = 42, form = "0.15", on = "soldiers", seconds = 12, icon = "life-up", look = "heal",
      text = { "十二秒里生命 +15%，并且补满", "15% more life for 12 s, fully healed" } } },
  { id = 1102, level = 6008, name = { "群鹤过境", "Cranes Passing" }, look = "ultimate_cranes", weather = "sun", icon = "knack_1102", blow = 18,
    gift = { effect = 85, form = "", on = "cards", seconds = 0, text = { "马上再出手一次", "acts again at once" } } },
  { id = 1103, level = 7008, name = { "八拍齐响", "All Eight Beats" }, look = "ultimate_beats", weather = "thunder", icon = "knack_1103",
    blow = 9.4, strikes = 8, at = "strongest",
    about = { "八下都打在攻击最高的对手身上，每下伤害为攻击的 %d%%。", "Eight blows on the strongest foe, each for %d%% of attack." } },
}
