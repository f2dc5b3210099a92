-- Six free parcels, one every ten levels. Nothing here costs money.
local rows = {}
for id = 1, 6 do rows[id] = { id = id, money = 0, diamond = 30 + 20 * id, level = 10 * id - 5 } end
return rows
