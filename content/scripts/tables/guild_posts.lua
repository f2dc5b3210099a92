-- What each rank may do, and its daily pay in guild coins.
-- recruit: applications and offers; expulsion: removals; promotion: the notice; upgrade: level and flag; transfer: the name.
return {
  { id = 1, name = "班主", english = "Guild Master", recruit = 1, expulsion = 1, promotion = 1, upgrade = 1, transfer = 1, server_thanks = 50 },
  { id = 2, name = "鼓师", english = "Drum Master", recruit = 1, expulsion = 1, promotion = 1, upgrade = 1, server_thanks = 40 },
  { id = 3, name = "灯师", english = "Lamp Master", recruit = 1, expulsion = 1, server_thanks = 30 },
  { id = 4, name = "提线师", english = "String Master", recruit = 1, server_thanks = 20 },
  { id = 5, name = "学徒", english = "Apprentice", server_thanks = 10 },
}
