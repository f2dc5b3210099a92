-- Two kinds of question share this table: those about the stories, and the quiz before the second level of each chapter.
-- "right" counts from 1.
local aboutStories = {
  { chapter = 1, "How many apples does the goat eat?", "one", "eight", "nine", "ten", right = 3 },
  { chapter = 1, "What is round now?", "the tree", "the goat", "the basket", "the door", right = 2 },
  { chapter = 2, "Who likes the clock as it is?", "the captain", "the baker", "the sailors", "nobody", right = 2 },
  { chapter = 2, "Why do the ships wait?", "The sea is rough.", "The captain sleeps.", "The bread is not ready.", "The clock has stopped.",
    right = 3 },
  { chapter = 3, "What did the keeper do?", "bought a new book", "closed the cabin", "offered a pencil", "wrote a recipe", right = 3 },
  { chapter = 3, "Why did the complaints stop?", "Guests filled the page themselves.", "The book was lost.", "Winter ended.",
    "The cat ate it.", right = 1 },
}

local beforeLevels = {
  { "Which one grows on a tree?", "a goat", "an apple", "a basket", "eight", right = 2 },
  { "The ship left at eight. You come at nine. You are…", "early", "morning", "late", "a clock", right = 3 },
  { "What turns a windmill?", "the wind", "a sheep", "the bridge", "a flower", right = 1 },
  { "You take a book and bring it back. You … it.", "write", "empty", "page", "borrow", right = 4 },
  { "The teapot is broken. We need to … it.", "spoon", "repair", "enough", "captain", right = 2 },
  { "A whale comes up to…", "breathe", "deep", "heavy", "quiet", right = 1 },
  { "You say sorry. That is an…", "advice", "answer", "apology", "apple", right = 3 },
  { "It rains, so we stay in and read…", "although", "risk", "view", "instead", right = 4 },
}

local columns = { "key_a", "key_b", "key_c", "key_d" }
local rows = {}

for id, question in ipairs(aboutStories) do
  local row = { id = id, chapter = question.chapter, trail = 1, question_text = question[1], optionsType = 1, answer = question.right - 1 }
  for option, column in ipairs(columns) do row[column] = question[option + 1] end
  table.insert(rows, row)
end
for chapter, question in ipairs(beforeLevels) do
  local row = { id = 100 + chapter, levelid = (1000 * chapter + 2) .. "_op", question = question[1] }
  for option, column in ipairs(columns) do
    row[column] = (option == question.right and "1_%s_答对了！" or "0_%s_再想想？"):format(question[option + 1])
  end
  table.insert(rows, row)
end
return rows
