return {
  [9003] = { "携带|穿上", "Carry|Wear" },
  [9014] = { "卸下", "Take Off" },
  [60001] = { "心灵|熔炼|{0}级才能炼这一品。|先选满五只心灵。|||五只已经选满了。|这个位置{0}级开放。", "Spirits|Smelting|This quality opens at level {0}.|Choose five spirits first.|||You've already chosen five.|This place opens at level {0}." },
  [60004] = { "{0}级开放", "Level {0}" },
  [60006] = { "先选一只心灵。", "Choose a spirit first." },
  [60007] = { "这只心灵不在了。|等级还不够。|铜钱不够。|锻造石不够。|要五只同品、没带在身上的心灵。|它已经满星了。", "That spirit is gone.|Your level is too low.|Not enough coins.|Not enough forge stones.|It takes five free spirits of one quality.|It has all its stars." },
  [60008] = { "这个位置还没开，换一个吧。", "This place is not open yet. Choose another." },
  [60009] = { "锻造石不够，回收装备能得到。", "Not enough forge stones. Recycled gear gives some." },
  [60011] = { "心灵", "Spirit" },
}
