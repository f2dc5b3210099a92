-- The fourteen lands of the study map, with all that the tables of stories, articles and questions are made from.
--
-- In a story, *word* marks a word to learn, and *runs=run* one that appears in another form; in Chinese, *山羊=goat* also names its English
-- word. Both languages mark the same words.
-- A question is its text and four options, the right one first; the table of questions moves it to another place.
-- "pictures" are four icons of goods, named by their English words. Texts hold no ":" or "_", which
-- separate the fields of the client's rows.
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
