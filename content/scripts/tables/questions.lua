-- Three kinds of question share this table: the series of an article ("server_article"), the practice ("chapter" and "trail")
-- and the quiz before a level ("levelid"), which is a riddle for players with the English game. "teaches" is the word or sentence that
-- counts as learnt or missed. They are written in study/. A text "Chinese|English" is shown in the player's own language.
local Campaign, Meanings, Exams = require "world.campaign", require "study.meanings", require "study.exams"
local TEXT, PICTURE, SOUND = 1, 2, 3
local COLUMNS = { "key_a", "key_b", "key_c", "key_d" }
local QUIZ_LEVELS = { 2, 5 }
local RETRIES = { "再想想？|Think again?", "不是这个。再读一遍？|Not that one. Read it again?", "换一个试试？|Try another one?" }

local rows = {}

-- Rotates the options, so that the right one has no usual place.
local function add(row, options)
  row.id = #rows + 1
  local turn = math.floor(row.id * row.id / 7 + row.id / 2) % 4
  for place, option in ipairs(options) do row[COLUMNS[(place - 1 + turn) % 4 + 1]] = option end
  row.answer = not row.levelid and turn or nil
  table.insert(rows, row)
  return row
end

local function ask(article, question, teaches, kind)
  return add({ server_article = article, question_text = question[1], optionsType = kind or TEXT, teaches = teaches },
    { unpack(question, 2, 5) })
end

-- The options are an entry of a list and three others from it.
local function among(list, place, text, step, write)
  local question = { text }
  for other = 0, 3 do table.insert(question, write(list[(place - 1 + other * step) % #list + 1])) end
  return question
end

local function meaning(word) return word.chinese .. "|" .. assert(Meanings[word.english], word.english) end
local function english(word) return word.english end

-- To a wrong choice before a level, players with the Chinese game are told what it means, if its word is taught anywhere.
local chinese = {}
for word, text in pairs(Meanings) do chinese[word] = text:match("(.-)|") end
for _, land in ipairs(require "study.lands") do
  for _, word in ipairs(land.words) do chinese[word.english] = chinese[word.english] or word.chinese end
end
local function corrected(option, retry)
  local word = option:gsub("^an? ", ""):gsub("^the ", "")
  return chinese[word] and ("%s 是%s。再想想？|%s"):format(word, chinese[word], retry:match("|(.+)")) or retry
end

-- Players with the Chinese game see the meaning of the English question below it, in small letters.
local function explained(asked, chinese) return ("%s<br/>[8A3A26][sub]%s[/sub][-]|%s"):format(asked, chinese, asked) end

local function icon(name) return "goods_icon_Common/" .. name end
local function itself(name) return name end

for _, land in ipairs(require "study.lands") do
  local words, pictures = land.words, land.pictures
  local function practise(row, trail) row.chapter, row.trail = land.id, trail end

  for site, story in ipairs(land.stories) do
    for _, question in ipairs(story) do ask(story.id, question).question_image = "explore_Common/" .. story.picture end
    for place = 4 * site - 3, 4 * site - 1 do
      local asked = explained(("What does <u>%s<u/> mean?"):format(words[place].english), "这个词是什么意思？")
      practise(ask(story.id, among(words, place, asked, 5, meaning), words[place].english), site)
    end
    local heard = ask(story.id, among(words, 4 * site, explained("Listen. Which word is it?", "听一听，是哪个词？"), 5, english),
      words[4 * site].english)
    heard.question_audio = words[4 * site].english
    practise(heard, site)
  end
  for place = 1, #words, 3 do
    local asked = ("How do you say <u>%s<u/> in English?|Which word means \"%s\"?")
      :format(words[place].chinese, Meanings[words[place].english])
    ask(land.wordsId, among(words, place, asked, 5, english), words[place].english)
  end
  ask(land.wordsId, among(words, 5, ("Which one says <u>%s<u/>?"):format(words[5].english), 5, english), words[5].english, SOUND)
  local exam = Exams[land.id]
  if exam then ask(land.wordsId, exam[3]).dialogue = 200 + land.id end
  for place = 1, 3 do
    local asked = explained(("Find the <u>%s<u/>."):format(pictures[place]), "找出它的图。")
    practise(ask(land.wordsId, among(pictures, place, asked, 1, icon), pictures[place], PICTURE), place)
  end
  ask(land.wordsId, among(pictures, 4, "What can you see?", 1, itself), pictures[4]).question_image = icon(pictures[4])
  for trail, question in ipairs(land.grammar) do
    practise(ask(land.grammarId, question, (question[1]:gsub("…", question[2]))), trail)
  end

  for number, quiz in ipairs(land.quizzes or {}) do
    local riddle = land.riddles[number]
    local function option(place, mark, remark) return ("%d_%s|%s_%s"):format(mark, quiz[place], riddle[place], remark) end
    local options = { option(2, 1, quiz.why .. "|" .. riddle.why) }
    for place, retry in ipairs(RETRIES) do table.insert(options, option(place + 2, 0, corrected(quiz[place + 2], retry))) end
    local level = 1000 * land.id + QUIZ_LEVELS[number]
    local asker = ("Role_%d@01"):format(Campaign.plan(level).door.model)
    add({ levelid = level .. "_op", question = quiz[1] .. "|" .. riddle[1], prefabName = asker }, options)
  end
end
return rows
