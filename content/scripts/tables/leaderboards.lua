-- Boards of one "maxType" share a tab.
return {
  { id = 1, maxType = 1, maxTypeName = "鼓手", subType = 1, subName = "战力" },
  { id = 2, maxType = 1, maxTypeName = "鼓手", subType = 2, subName = "等级" },
  { id = 3, maxType = 2, maxTypeName = "比试", subType = 1, subName = "擂台" },
  { id = 4, maxType = 2, maxTypeName = "比试", subType = 2, subName = "远征" },
  { id = 5, maxType = 3, maxTypeName = "戏班", subType = 1, subName = "戏班等级" },
}
