-- The weekly prize by the place on the arena's board; the last row is for everybody else. Only the server reads this table.
local Things = require "world.things"

return {
  { id = 1, reward = Things.goods "100 gem, 100 coin-arena, 2 ticket-draw" },
  { id = 2, reward = Things.goods "70 gem, 70 coin-arena, ticket-draw" },
  { id = 3, reward = Things.goods "50 gem, 50 coin-arena, ticket-draw" },
  { id = 4, reward = Things.goods "20 gem, 30 coin-arena" },
}
