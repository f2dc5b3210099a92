-- All words that can be learnt, in stories, questions and at home: what each means, as "Chinese|English", and its picture, if it has one.
-- They are written in study/.
local Meanings, Lands = require "study.meanings", require "study.lands"

local meanings, pictures = {}, {}
for _, land in ipairs(Lands) do
  for _, word in ipairs(land.words) do
    meanings[word.english] = meanings[word.english] or word.chinese .. "|" .. Meanings[word.english]
  end
  for _, picture in ipairs(land.pictures) do pictures[picture] = picture end
end

local words, rows = {}, {}
for word in pairs(Meanings) do table.insert(words, word) end
table.sort(words)
for id, word in ipairs(words) do rows[id] = { id = id, word = word, meaning = meanings[word] or Meanings[word], icon = pictures[word] } end
return rows
