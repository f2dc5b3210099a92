-- Six free parcels, one every ten levels. Nothing here costs money.
local rows = {}
for id = 1, 6 do
  local level = 10 * id - 5
  rows[id] = { id = id, money = 0, diamond = 100, desc1 = "100 宝石", desc2 = level .. " 级可领", desc3 = "免费", server_level = level }
end
return rows
