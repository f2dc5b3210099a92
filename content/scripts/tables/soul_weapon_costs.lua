-- The cost of each soul weapon star; "0" follows the last.
local Things = require "world.things"

local rows = {}
for star = 1, 11 do rows[star] = { id = star, Star = star, Consume = star <= 10 and Things.goods(3 * star .. " soul-ember") or "0" } end
return rows
