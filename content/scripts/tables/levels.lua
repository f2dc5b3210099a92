-- The levels of all three roads, from the plans of world/campaign.lua. To change a level, see world/levels.lua.
-- The server's columns: the goods of every win and what the first win adds, both "id,count|…".
local Balance = require "world.balance"
local Book = require "world.book"
local Campaign = require "world.campaign"
local Danger = require "world.danger"
local Text = require "text"
local Things = require "world.things"
local lands = require "world.lands"

local levelTypes = { N = 1, H = 1, C = 2, E = 3, B = 4 }
local nameColours = { "0.18,0.66,0.51", "0.18,0.49,0.92", "0.58,0.32,0.84", "0.95,0.38,0.17" } -- by level type
-- Where the n-th level's monster stands on the city map: the places lead round the town to the road gate.
local places = { "1470,750", "1900,706", "1280,535", "1060,744", "700,990", "1120,1090", "1440,1010", "2380,1060" }
-- Which captain each level's monster guards: the first and the seventh guard the second captain, the next two the first one, and both
-- captains their elite. In the first land nobody needs guards.
local masters, firstMasters = { 5, 4, 4, 6, 6, 0, 5, 0 }, { 0, 0, 0, 6, 6, 0, 0, 0 }
local lessonLevels = { [1001] = true, [1002] = true, [1003] = true } -- no comments run across the screen while the tutorial speaks
local ways = { flag = "1,0", night = "2,0;5,0", chief = "2,0;5,0" }
-- A hold-out ends early when the last foe has fallen, except on roads where foes never stop coming.
local endless = { Pile = true }
local HOLD_SECONDS, LEAST_PER_PEACH, LEAST_STONES = 60, 10, 6
local LAST_LAND = #lands
local TOO_SLOW_TEXT, ON_GUARD_TEXT, GREAT_BLOW_TEXT, SILENT_TEXT, MARCH_TEXT = 170100, 170101, 170102, 170103, 170104
local FEW_ATTACKS_TEXT, ONLY_ATTACKS_TEXT, FEW_DEFENDS_TEXT, AUTOMATIC_TEXT, WEAK_ARMY_TEXT = 170105, 170106, 170107, 170108, 170109
local OFF_BEAT_TEXT, STANDS_IN_FRONT_TEXT, STANDS_LAST_TEXT, TOO_FEW_STRIKE_TEXT = 170113, 170115, 170116, 170117
local FREE_PLACE_TEXT, NO_COMMAND_TEXT, FASTER_TEXT, ULTIMATE_TEXT = 170119, 170121, 170122, 170124
-- The experience of a first win for each level of the foes, which keeps the player nearly level with them; the boss makes up for what is
-- missing at the next land. The first two lands give more.
local FIRST_EXPERIENCE, KIND_LANDS, KIND_EXPERIENCE = 36, 2, 46
-- How many times the coins of a later win the first win brings.
local FIRST_COINS, BOSS_COINS = 3, 6

local function firstOfStory(plan)
  return plan.road.harder == 0 and (plan.chapter > KIND_LANDS and FIRST_EXPERIENCE or KIND_EXPERIENCE) * plan.level or 0
end

local function lineUp(plan)
  local foes = {}
  for station, foe in ipairs(plan.foes) do foes[station] = foe.id .. "|" .. plan.level end
  return table.concat(foes, ",")
end

-- The company sets out in the morning and meets the land's boss at night. The harder roads are walked in the evening and at night.
local hours = { [4] = "-dusk", [5] = "-dusk", [6] = "-dusk", [7] = "-night", [8] = "-night" }
local hoursOfRoads = { [Campaign.roads.elite] = "-dusk", [Campaign.roads.hell] = "-night" }

local function make(id)
  local book = Book.columns(id)
  local plan = Campaign.plan(id)
  if not plan then return nil end
  local levelType, chapter = levelTypes[plan.kind], plan.chapter
  local master = (chapter > 1 and masters or firstMasters)[plan.n]
  local coins, experience = Balance.coins(plan.level), math.max(LEAST_PER_PEACH, plan.level) * plan.peaches
  local always = lands[chapter].material .. (plan.kind == "C" and ", 2 piece-soldier" or "")
  local stones = math.max(plan.level // 5, plan.road.harder > 0 and LEAST_STONES or 1)
  if chapter > 1 or plan.road.harder > 0 then
    -- Each level of a slot costs more stones. Foes on harder roads keep up with the player, whatever the land, and pay like later ones.
    always = ("%s, %d forge-stone"):format(always, stones)
    if plan.kind == "C" or plan.kind == "E" then always = ("%s, %d spirit-bead"):format(always, 2 + chapter // 2) end
  end
  if chapter > 1 and plan.kind == "B" then always = always .. ", " .. Things.crate("armour", chapter) end
  local gems = (", %d gem"):format(plan.kind == "B" and 100 or 20)
  local first, grown = plan.first .. gems, plan.late
  if plan.road == Campaign.roads.trial then always, first = "soul-ember", "50 gem" end
  first = first:gsub("crate%-(%a+)", function(kind) return Things.crate(kind, chapter) end)
  if grown then
    -- As many stones as the same level of the last land, and more from land to land.
    local more = (Campaign.foeLevel(LAST_LAND, plan.n) + plan.level // 2) // 5 - stones
    grown = grown:gsub("crate%-(%a+)", function(kind) return Things.crate(kind, LAST_LAND) end) .. gems
    if more > 0 then grown = ("%s, %d forge-stone"):format(grown, more) end
  end
  local lesson = Text.id("levels.lesson", id)
  local holdsOut = plan.kind == "H" and not plan.wins
  -- Reasons for a defeat when the time ran out, and when the drummer fell. The page takes the first that applies to the fight.
  local late = { ULTIMATE_TEXT, AUTOMATIC_TEXT, FASTER_TEXT, FREE_PLACE_TEXT, TOO_FEW_STRIKE_TEXT, OFF_BEAT_TEXT, NO_COMMAND_TEXT }
  local fallen = {
    ULTIMATE_TEXT, AUTOMATIC_TEXT, FASTER_TEXT, FREE_PLACE_TEXT, STANDS_IN_FRONT_TEXT, STANDS_LAST_TEXT, OFF_BEAT_TEXT, NO_COMMAND_TEXT,
  }
  table.move({ TOO_SLOW_TEXT, WEAK_ARMY_TEXT }, 1, 2, #late + 1, late)
  table.move({ SILENT_TEXT, WEAK_ARMY_TEXT }, 1, 2, #fallen + 1, fallen)
  if plan.commands:find "2" then table.insert(late, MARCH_TEXT) end
  table.insert(late, FEW_ATTACKS_TEXT)
  if Danger.isIn(plan) then table.move({ ON_GUARD_TEXT, ONLY_ATTACKS_TEXT }, 1, 2, #late + 1, late) end
  if Danger.isIn(plan) or plan.hasGreatBlow then table.insert(fallen, GREAT_BLOW_TEXT) end
  table.move({ FEW_DEFENDS_TEXT, lesson }, 1, 2, #fallen + 1, fallen)
  local advice = table.concat(late, ",") .. ";" .. table.concat(fallen, ",")
  return {
    id = id, name = Text.id("levels.name", id), description = "0", endDescription = lesson,
    chapterId = plan.road.chapters + chapter, AreaID = chapter, evaluate = id,
    Bulletscreen = lessonLevels[id] and 0 or 1,
    levelType = levelType, masterLevel = master > 0 and Campaign.levelId(plan.road, chapter, master) or 0,
    level = plan.level, keepsUp = plan.road.harder > 0 and 1 or 0, QuestLevel = plan.level, nameColorValue = nameColours[levelType],
    MonstersId = lineUp(plan), triggerMonsterId = plan.door.id, triggerMonsterModelSize = plan.door.role.boss and 1 or 1.3,
    mode = ways[plan.wins] or plan.wins and "3," .. plan.wins
      or holdsOut and "4," .. HOLD_SECONDS .. (plan.walkIn and not endless[plan.walkIn] and ";2,0" or "") or "2,0",
    star = "1|1," .. plan.stars, limitTime = holdsOut and HOLD_SECONDS or plan.limit,
    timeScale = 1, MaxSize = plan.zoom, squadId = plan.lends or 0, comboIcon = plan.commands, failedTips = advice .. "|" .. advice,
    prefab = plan.kind == "B" and "Level_Boss@01" or ("Level_%d@01"):format(chapter), BgPath = "Stage_" .. chapter,
    hour = hoursOfRoads[plan.road] or hours[plan.n],
    walkIn = plan.walkIn, props = plan.props, limitTeam = plan.team, puzzleID = plan.puzzle and Text.id("levels.puzzle", id),
    cost = plan.peaches, passLimit = plan.road.fights, exp = experience, soliderExp = LEAST_PER_PEACH * plan.peaches,
    coin = coins .. "," .. coins,
    itemDrop = Things.rewards(first .. ", " .. always), repeatDrop = Things.rewards(always),
    lateFrom = grown and Campaign.askedLevels[LAST_LAND] or 0, lateDrop = grown and Things.rewards(grown .. ", " .. always),
    server_reward = Things.goods(always), server_firstReward = Things.goods(first), server_lateReward = grown and Things.goods(grown),
    server_sweepExtra = Things.goods "bun",
    server_place = places[plan.n], server_energy = plan.energy,
    server_growsTo = plan.road.harder == 0 and plan.kind == "B" and Campaign.askedLevels[chapter + 1] or nil,
    firstExp = math.max(3 * experience, firstOfStory(plan)), firstCoin = (plan.kind == "B" and BOSS_COINS or FIRST_COINS) * coins,
    clearVideo = book.clearVideo, textureIndex = book.textureIndex,
    voiceStart = book.voiceStart, engvoiceStart = book.engvoiceStart, voiceEnd = book.voiceEnd,
    bgmStart = book.bgmStart, bgmEnd = book.bgmEnd,
    say = { name = plan.name, lesson = plan.lesson, puzzle = plan.puzzle },
  }
end

return { ids = Campaign.allLevelIds, make = make }
