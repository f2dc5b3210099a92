-- What each post may do, and its daily thanks in company coins.
return {
  { id = 0, name = "班主", recruit = 1, expulsion = 1, promotion = 1, upgrade = 1, transfer = 1, server_thanks = 50 },
  { id = 1, name = "鼓师", recruit = 1, expulsion = 1, promotion = 1, upgrade = 1, server_thanks = 40 },
  { id = 2, name = "灯师", recruit = 1, expulsion = 1, server_thanks = 30 },
  { id = 3, name = "提线师", recruit = 1, server_thanks = 20 },
  { id = 4, name = "学徒", server_thanks = 10 },
}
