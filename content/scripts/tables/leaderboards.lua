-- The id is the kind of board. Boards of one "maxType" stand under one heading; other screens open the groups 3 to 5 by number.
local function board(id, group, place, heading, name)
  return { id = id, maxType = group, subType = place, say = { maxTypeName = heading, subName = name } }
end

return require("text").rows("leaderboards", {
  board(1, 1, 1, { "新角儿", "New faces" }, { "先到20级", "First to 20" }),
  board(2, 2, 1, { "老戏骨", "Old hands" }, { "先到30级", "First to 30" }),
  board(3, 2, 2, { "老戏骨", "Old hands" }, { "先到40级", "First to 40" }),
  board(7, 3, 1, { "远征", "Expedition" }, { "远征名次", "Ladder" }),
  board(8, 4, 1, { "擂台", "Arena" }, { "擂台积分", "Arena points" }),
  board(9, 5, 1, { "戏班", "Guilds" }, { "戏班对台", "Play-Off" }),
})
