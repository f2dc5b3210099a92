-- A company grows with what its members give. Founding one is read from the first row.
local names = { "草台班", "街口班", "茶馆班", "戏楼班", "名角班" }

local rows = {}
for level, name in ipairs(names) do
  rows[level] = {
    id = level, level = level, name = name, people = 15 + 5 * level, exp = 0.02 * level,
    contribution = 2000 * (level - 1) ^ 2, wealth = 1000 * (level - 1) ^ 2, consumption = 100, playerlevel = 20,
  }
end
return rows
