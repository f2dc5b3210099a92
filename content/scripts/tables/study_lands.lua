-- The lands of the study map, each also a book of the bookcase. Only the server reads this table.
local Things = require "world.things"

local rows = {}
for id, land in ipairs(require "study.lands") do
  rows[id] = {
    id = id, name = table.concat(land.name, "|"), level = land.level, exam = land.wordsId, examSite = table.concat(land.exam, "|"),
    voyageSeconds = 30 * id, chest = Things.goods(("30 gem, %d coin"):format(300 * id)),
  }
end
return rows
