return {
  [11521416] = { "每个成就分几段，每走完一段，就有一箱宝石和荣誉。\n荣誉攒够了，点左边的箱子升一级名号。\n每级名号让全队的生命、攻击、防御提高 0.25%。", "Each feat has stages, and each stage a box of gems and honour.\nWith enough honour, tap the box on the left for your next title.\nEach title adds 0.25% to the life, attack and defence of the whole army." },
  [11521429] = { "{0} 得到了名号：{1}", "{0} has earned the title {1}" },
}
