-- The sounds of conversations. The lines in battles are not spoken, so theirs are signals.
local rows = { { id = 1, path = "ui", fileName = "dialogue_open_01_001" } }

-- The guests of the study's exams.
for land = 1, #require "study.exams" do
  for line = 1, 2 do table.insert(rows, { id = 100 + 10 * land + line, path = "voice", fileName = ("v-talk-%d-%d"):format(land, line) }) end
end
return rows
