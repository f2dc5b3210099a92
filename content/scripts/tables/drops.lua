-- Single rewards that arena missions name by id.
local Things = require "world.things"

return {
  { id = 1, item = Things.id "coin-arena", count = 10 },
  { id = 2, item = Things.id "coin-arena", count = 50 },
  { id = 3, item = Things.id "gem", count = 5 },
  { id = 4, item = Things.id "gem", count = 30 },
  { id = 5, item = Things.id "ticket-arena", count = 1 },
}
