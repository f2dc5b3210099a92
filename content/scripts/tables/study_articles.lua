-- What the bookcase holds: for each land its stories, its words and a point of grammar. Only the server reads this table.
-- An article shows once the story "needs" has been found. A text "Chinese|English" is shown in the player's own language.
-- Each paragraph is a line. Tabs separate the pieces of a paragraph, and "@" comes before the recording of a piece.
local Meanings = require "study.meanings"

local function plain(text) return (text:gsub("%*([^*=]+)=?[^*]*%*", "%1")) end
local function underlined(text) return (text:gsub("%*([^*=]+)=?[^*]*%*", "<u>%1<u/>")) end

local function glossary(words)
  local entries = {}
  for place, word in ipairs(words) do
    entries[place] = ("<u>%s<u/> %s　　|<u>%s<u/> %s　　@%s")
      :format(word.english, word.chinese, word.english, Meanings[word.english], word.english)
  end
  return table.concat(entries, "\t")
end

local rows = {}
for _, land in ipairs(require "study.lands") do
  local function add(id, tab, needs, title, cover, paragraphs)
    table.insert(rows, {
      id = id, land = land.id, tab = tab[1], tabName = tab[2], needs = needs.id, title = table.concat(title, "|"),
      cover = cover and "explore_Common/" .. cover, paragraphs = table.concat(paragraphs, "\n"),
    })
  end

  local wordLists = {}
  for site, story in ipairs(land.stories) do
    wordLists[site] = glossary(story.words)
    add(story.id, { "stories", "故事|Stories" }, story, story.site, story.picture,
      { underlined(story.english) .. "@story-" .. story.id, plain(story.chinese) .. "|", wordLists[site] })
  end
  add(land.wordsId, { "words", "单词|Words" }, land.stories[3], { "十二个词", "Twelve Words" }, "land_" .. land.id, wordLists)

  local lesson = { table.concat(land.grammar.rule, "|") }
  for number, example in ipairs(land.grammar.examples) do
    local english, chinese = example:match("(.+)|(.+)")
    table.insert(lesson, ("<u>%s<u/>　%s|<u>%s<u/>@grammar-%d-%d"):format(english, chinese, english, land.grammarId, number))
  end
  add(land.grammarId, { "grammar", "语法|Grammar" }, land.stories[1], land.grammar.title, nil, lesson)
end
return rows
