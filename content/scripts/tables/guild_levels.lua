-- A guild grows with what its members give. The first row has the price of founding one.
local names = {
  { "草台班", "Straw Stage" }, { "街口班", "Street Corner" }, { "茶馆班", "Teahouse" }, { "戏楼班", "Playhouse" }, { "名角班", "Great Names" },
}

local rows = {}
for level, name in ipairs(names) do
  rows[level] = {
    id = level, level = level, name = name[1], english = name[2], people = 15 + 5 * level, exp = 0.02 * level,
    contribution = 2000 * (level - 1) ^ 2, wealth = 1000 * (level - 1) ^ 2, consumption = 100, playerlevel = 20,
  }
end
return rows
