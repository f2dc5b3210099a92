-- What a fight of the guild war pays: a win, a draw, a loss. Only the server reads this table.
local Things = require "world.things"

return {
  { id = 1, text = 610195, reward = Things.goods "60 coin-guild, 3000 coin" },
  { id = 2, text = 610196, reward = Things.goods "30 coin-guild, 1500 coin" },
  { id = 3, text = 610197, reward = Things.goods "15 coin-guild" },
}
