-- Three kinds of question share this table: the series of an article ("server_article"), the practice ("chapter" and "trail")
-- and the quiz before a level ("levelid"). They are written in study/.
local TEXT, PICTURE = 1, 2
local COLUMNS = { "key_a", "key_b", "key_c", "key_d" }
local QUIZ_LEVELS = { 2, 5 }
local RETRIES = { "再想想？|Think again?", "不是这个。再读一遍？|Not that one. Read it again?", "换一个试试？|Try another one?" }

local rows = {}

-- Turns the options round, so that the right one has no usual place.
local function add(row, options)
  row.id = #rows + 1
  local turn = math.floor(row.id * row.id / 7 + row.id / 2) % 4
  for place, option in ipairs(options) do row[COLUMNS[(place - 1 + turn) % 4 + 1]] = option end
  row.answer = not row.levelid and turn or nil
  table.insert(rows, row)
  return row
end

local function ask(article, question, kind)
  return add({ server_article = article, question_text = question[1], optionsType = kind or TEXT }, { unpack(question, 2, 5) })
end

-- The options are an entry of a list and three others.
local function among(list, place, text, step, write)
  local question = { text }
  for other = 0, 3 do table.insert(question, write(list[(place - 1 + other * step) % #list + 1])) end
  return question
end

local function chinese(word) return word.chinese end
local function english(word) return word.english end
local function icon(name) return "goods_icon_Common/" .. name end
local function itself(name) return name end

for _, land in ipairs(require "study.lands") do
  local words, pictures = land.words, land.pictures
  local function practise(row, trail) row.chapter, row.trail = land.id, trail end

  for site, story in ipairs(land.stories) do
    for _, question in ipairs(story) do ask(story.id, question).question_image = "explore_Common/" .. story.picture end
    for place = 4 * site - 3, 4 * site do
      practise(ask(story.id, among(words, place, ("What does <u>%s<u/> mean?"):format(words[place].english), 5, chinese)), site)
    end
  end
  for place = 1, #words, 2 do
    ask(land.wordsId, among(words, place, ("How do you say <u>%s<u/> in English?"):format(words[place].chinese), 5, english))
  end
  for place = 1, 3 do
    practise(ask(land.wordsId, among(pictures, place, ("Find the <u>%s<u/>."):format(pictures[place]), 1, icon), PICTURE), place)
  end
  ask(land.wordsId, among(pictures, 4, "What can you see?", 1, itself)).question_image = icon(pictures[4])
  for trail, question in ipairs(land.grammar) do practise(ask(land.grammarId, question), trail) end

  for number, quiz in ipairs(land.quizzes) do
    local options = { ("1_%s_%s"):format(quiz[2], quiz.why) }
    for wrong, retry in ipairs(RETRIES) do table.insert(options, ("0_%s_%s"):format(quiz[wrong + 2], retry)) end
    add({ levelid = (1000 * land.id + QUIZ_LEVELS[number]) .. "_op", question = quiz[1], prefabName = "land_" .. land.id }, options)
  end
end
return rows
