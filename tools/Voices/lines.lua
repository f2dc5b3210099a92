-- Writes the table of all that the game says in English, as render.py takes it: clip, text, voice, pitch, speed.
-- The lines come from the game's own content, so a new word or story speaks after the next rendering.
if arg then
  -- What the game gives its scripts.
  local root = (arg[0]:match("^(.*)[/\\]") or ".") .. "/../../"
  package.path = root .. "content/scripts/?.lua"
  unpack = table.unpack
  function readContent(name)
    local file = assert(io.open(root .. "content/" .. name))
    local text = file:read("*a")
    file:close()
    return text
  end
end

local Book = require "world.book"
local lands, talks, exams, spells = require "study.lands", require "study.talks", require "study.exams", require("world.spells").all

-- The sentences of the home's weathers, as its sign shows them.
local WEATHERS = { [0] = "It is sunny.", "It is raining.", "It is snowing.", "Here comes the thunder.", "It is a clear night." }

-- Words that are hard to understand in their usual voice: voice, pitch, speed.
local FULLER, FASTER = { "teller", 1, 0.8 }, { "word", 1, 1.1 }
local BETTER = {
  although = FULLER, apple = FULLER, bag = FULLER, basket = FULLER, buy = FULLER, drawer = FULLER, heavy = FULLER, honey = FULLER,
  huge = FULLER, risk = FULLER, round = FULLER, table = FULLER, ink = FASTER, need = FASTER, coral = FASTER, potty = FASTER,
  bee = { "teller" }, quiet = { "word", 0.95 }, wind = { "teller", 1.05 },
}

-- Who tells something in an exam, by the unit's id.
local GUESTS = {
  [3012] = { "man", 0.95 }, [3041] = { "man", 1.1, 1.1 }, [3021] = { "teller", 1.08 }, [3013] = { "teller", 0.88, 0.9 },
  [3032] = { "man", 0.9, 0.85 }, [3033] = { "teller", 1, 0.9 }, [3034] = { "teller", 0.94 }, [3043] = { "man", 1.05, 1.1 },
}

-- Who speaks in the levels; the player is "-1".
local CAST = {
  ["-1"] = { "story", 1.12, 1.15 }, Lian = { "teller", 1.08, 1.05 }, Spear = { "man", 1.1 }, Bow = { "man", 1.2, 0.95 }, Blade = { "man", 0.95 },
  Medic = { "teller", 0.95, 1.05 }, ["Bamboo Rider"] = { "man", 1.15, 1.1 }, Rocket = { "man", 1.25, 1.15 }, Horn = { "man", 0.85, 0.9 },
  ["Grandpa Trunk"] = { "man", 0.75, 0.85 }, ["King Carousel"] = { "man", 0.95, 1.15 }, Taotie = { "man", 0.7, 0.9 },
  ["Patchwork Tiger"] = { "man", 0.8 }, ["Scroll Dragon"] = { "man", 1.05, 1.05 }, ["Old Antler"] = { "man", 0.8, 0.8 },
  ["Octo-Drummer"] = { "man", 0.9, 1.1 }, ["Lady Blow-Out"] = { "teller", 0.85, 0.85 }, ["General Whisker"] = { "man", 0.85 },
  ["Crab Boxer"] = { "man", 1.15, 1.1 }, ["Stone Toad"] = { "man", 0.8, 0.95 },
}

local known, lines = {}, {}

local function say(name, text, voice)
  name = "v-" .. name:lower():gsub(" ", "-")
  if known[name] then return end
  known[name] = true
  table.insert(lines, table.concat({ name, text, table.unpack(BETTER[text] or type(voice) == "table" and voice or { voice }) }, "\t"))
end

-- The values of an attribute in a template of the home, in their order.
local function inHome(template, attribute)
  return readContent("templates/" .. template .. ".xml"):gmatch(" " .. attribute .. '="([^"{]+)"')
end

local function english(line) return line:match("^[^|]+") end

for _, land in ipairs(lands) do
  for _, word in ipairs(land.words) do say(word.english, word.english, "word") end
  for _, picture in ipairs(land.pictures) do say(picture, picture, "word") end
end
for _, place in ipairs { "home/HomeRoom@01", "home/HomeGarden@01", "study/StudyView@01" } do
  for word in inHome(place, "word") do say(word, word, "word") end
end
for command in inHome("home/HomeView@01", "command") do say(command, command, "word") end

for number = 0, #WEATHERS do say("weather-" .. number, WEATHERS[number], "teller") end
for _, spell in ipairs(spells) do say("spell-" .. spell.icon, spell.words, "teller") end

-- The home: what Yuanxiao answers to a command, what visitors say, the garden's questions (numbered as in its module), droppings.
for id, text in pairs(require "texts.home") do say("text-" .. id, text[2], "companion") end
for _, row in ipairs(require "tables.bubbles") do
  if row.Bgm and row.Bgm:find "^bubble" then say(row.Bgm, row.Eng, "companion") end
end
for plant, grown in ipairs(require "world.garden") do
  for place, line in ipairs(grown.says) do say(("guest-%d-%d"):format(plant, place), line[2], { "man", 1 + 0.06 * (plant % 4 - 2) }) end
end
for number, text in pairs {
  [1] = "Since you don't have the requested food, the visitor won't give you a gift in return! But you can buy some in the shop.",
  [2] = "A hungry visitor! Would you like to share?",
  [3] = "The visitor wants to eat, but you are broke! You can gain coins by answering questions.",
  [5] = "Wow! The visitor loved it and decided to give you a special gift! Would you like to double the reward?",
  [6] = "What a shame! You don't have the item to double your reward. But you can buy one in the shop!",
  [8] = "Some plants are already growing in the garden. Dig them up?",
  [10] = "You don't have a Golden Shovel! Go buy one in the shop!",
} do say(("fangketishiE_%03d"):format(number), text, "teller") end
for number, text in ipairs {
  "Round, and a good colour. Clean it up before the flies come.", "What an appetite. The broom is thinking of you.",
  "Clean up soon, or Yuanxiao will fall ill.", "It's soft. Yuanxiao's tummy hurts. Medicine will help.",
} do say("dropping-" .. number, text, "teller") end

-- A talk's clips are named as its nodes in tables/companion_chat.lua; "-2" is another way to say the same.
local function answer(node, line)
  local way = 0
  for text in english(line):gmatch("[^#]+") do
    way = way + 1
    say(node .. (way > 1 and "-" .. way or ""), text, "companion")
  end
end
for land = 0, #talks do
  answer(1000 * land, talks[land][1])
  for round = 1, #talks[land] - 1 do
    local first, said = 1000 * land + 10 * round, talks[land][round + 1]
    say(tostring(first + 1), english(said[1]), "teller")
    answer(first + 2, said[2])
    answer(first + 4, said[4])
  end
end

for _, land in ipairs(lands) do
  for _, story in ipairs(land.stories) do say("story-" .. story.id, story.english:gsub("%*([^*=]+)=?[^*]*%*", "%1"), "story") end
  for number, example in ipairs(land.grammar.examples) do
    say(("grammar-%d-%d"):format(land.grammarId, number), english(example), "teller")
  end
end

for land, exam in ipairs(exams) do
  for number = 1, 2 do say(("talk-%d-%d"):format(land, number), exam[number][1], GUESTS[exam.who]) end
end

for _, talk in ipairs(require "tables.dialogues") do
  local speakers, clips = talk.engname:gmatch "[^|]+", (talk.engbgm or ""):gmatch "[^|]+"
  for line in (talk.engbgm and talk.eng or ""):gmatch "[^|]+" do say(clips():sub(3), line, CAST[speakers()] or "companion") end
end

for _, file in ipairs { "guide_steps", "feature_guides" } do
  for _, step in ipairs(require("tables." .. file)) do
    if step.audioIDEN then say(step.audioIDEN, step.descripeEN, "companion") end
  end
end

for _, tip in ipairs(require "tables.language_tips") do
  if tip.enBgm then say(tip.enBgm, table.concat({ tip.enContent, tip.enTextEx }, " "), "teller") end
end

for page = 0, 3 do say(("opening-%d-en"):format(page), require("texts.login")[500000 + page][2], "story") end
for place, page in ipairs(Book.pages) do say(("book-%d-en"):format(Book.firstPage + place - 1), page[2], "story") end
for _, page in ipairs(Book.endings) do say(("end-%d-en"):format(page.page), page[2], "story") end

table.sort(lines)
if arg then print(table.concat(lines, "\n")) end
return lines
