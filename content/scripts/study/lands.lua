-- The fourteen lands of the study map, with all that the tables of stories, articles and questions are made from.
--
-- In a story, *word* marks a word to learn, and *runs=run* one that appears in another form; in Chinese, *山羊=goat* also names its English
-- word. Both languages mark the same words.
-- A question is its text and four options, the right one first; the table of questions moves it to another place.
-- "pictures" are four icons of goods, named by their English words. Each of the first three is asked for after its story, so players should
-- have met its word by then; the fourth may be new. Texts hold no ":" or "_", which separate the fields of the client's rows.
-- "quizzes" are asked before the second and the fifth level of the campaign's land of the same number. Players come there sooner than to
-- the land's stories, so the quizzes ask for words of the home and of earlier lands. Players with the English game get the riddle of the
-- same place instead, which is about the campaign's story up to that level.
local lands = {}
for _, file in ipairs { "study.first_lands", "study.far_lands", "study.old_words" } do
  for _, land in ipairs(require(file)) do table.insert(lands, land) end
end

for number, land in ipairs(lands) do
  land.id, land.words = number, {}
  land.wordsId, land.grammarId = 1000 * number + 4, 1000 * number + 5
  for site, story in ipairs(land.stories) do
    story.id, story.words = 1000 * number + site, {}
    story.picture = ("site_%d_%d"):format(number, site)
    story.english = story.english:gsub("%s*\n%s*", " ")
    story.chinese = story.chinese:gsub("%s*\n%s*", "")
    for chinese, english in story.chinese:gmatch("%*([^*=]+)=([^*]+)%*") do
      table.insert(story.words, { chinese = chinese, english = english })
      table.insert(land.words, story.words[#story.words])
    end
  end
end
return lands
