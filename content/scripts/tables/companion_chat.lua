-- The nodes of the talks with Yuanxiao, which are written in study/talks.lua. The talk of land n begins at n × 1000.
local talks = require "study.talks"

local rows = {}

local function add(id, isOption, line, follow, aloud)
  local text, note = line:match("(.+)|(.+)")
  table.insert(rows, {
    Id = id, Speaker = isOption and "Player" or "Daze", Text = text, Note = note, Speak = aloud and "1" or "0",
    CurrentType = isOption and "option" or "line", NextType = follow and (isOption and "line" or "option"), Next = follow,
  })
end

for land = 0, #talks do
  local talk, first = talks[land], 1000 * land
  local function options(round) return talk[round + 1] and ("%d,%d"):format(first + 10 * round + 1, first + 10 * round + 3) end

  add(first, false, talk[1], options(1))
  for round = 1, #talk - 1 do
    for place = 1, 3, 2 do
      local id, lines = first + 10 * round + place, talk[round + 1]
      add(id, true, lines[place], id + 1, place == 1)
      add(id + 1, false, lines[place + 1], options(round + 1))
    end
  end
end
return rows
