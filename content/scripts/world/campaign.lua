-- Turns the lines of world/levels.lua into whole plans, for the normal road and the harder ones.
local Balance = require "world.balance"
local Bestiary = require "world.bestiary"
local Danger = require "world.danger"
local Knacks = require "world.knacks"
local lands = require "world.lands"

local Campaign = { perChapter = 8 }

-- The player's level that each land asks for; from the third land on, about the level of its first foes. The win over the boss before it
-- raises the player at least as far, so that nobody waits for the story.
Campaign.askedLevels = { 1, 6, 18, 27, 36, 45, 54, 63 }

-- The n-th level of every chapter. Kinds: N normal, H hold out, C captain, E elite, B boss.
-- In "stars" a number behind "+" grows by the chapter. "harder" is the first reward on the harder roads, if that is another one.
local pattern = {
  { kind = "N", peaches = 6, limit = 120, stars = "4|60,6|+3", first = "3 book-exp" },
  { kind = "N", peaches = 6, limit = 120, stars = "6|+3,7|+2", first = "2 ticket-sweep", harder = "2 book-talent" },
  { kind = "H", peaches = 6, limit = 90, stars = "7|+2,31|1", first = "gift-jade" },
  -- The pieces count times the land, as stars cost more and more; later they are soul shards.
  { kind = "C", peaches = 8, limit = 150, stars = "4|90,6|+3", first = "20 piece-soldier" },
  { kind = "C", peaches = 8, limit = 150, stars = "4|90,6|+3", first = "ticket-draw, 10 piece-soldier" },
  { kind = "E", peaches = 8, limit = 150, stars = "6|+4,31|1", first = "moon-stone" },
  { kind = "N", peaches = 6, limit = 120, stars = "4|75,7|+3", first = "crate-weapon" },
  { kind = "B", peaches = 10, limit = 180, stars = "4|120,6|+4" },
}
-- What the harder roads ask for besides the victory. The line of a harder level may name its own stars. Kind 3 asks for a share of life.
-- Kind 23, to end with the ultimate, is for captains and bosses, as only their fights begin with at least half of its gauge.
local harderStars = {
  encore = { "8|5,31|1", "2|1,7|+4", "13|3,31|1", "22|1,7|+4", "23|1,7|+4", "3|0.4,31|1", "10|2,20|1", "2|1,31|1" },
  elite = { "14|+2,31|1", "2|1,7|+4", "19|2,31|1", "12|3,7|+4", "23|1,11|2", "3|0.4,7|+4", "10|3,31|1", "2|1,10|3" },
  hell = { "8|+3,31|1", "16|2,7|+4", "13|4,24|3", "18|2,31|1", "17|2,7|+4", "3|0.5,31|1", "20|1,14|+2", "2|1,31|1" },
  trial = {},
}
local LAST_STARS = 5 -- by the end of this land, three soldiers have been given the price of all their stars
local bossRewards = {
  "soldier-bow", "soldier-blade", "soldier-medic", "soldier-rider", "soldier-rocket", "soldier-horn", "choose-box-4", "choose-box-5",
}

-- What first wins on the harder roads pay instead, from the player's level on that the last land asks for: these lines, with the crates of
-- the last land, and "ownPay", which no other road gives. "gifts" stands for more Round Gifts from land to land, and a number behind "+"
-- grows by the chapter.
local latePay = {
  "gifts", "gifts, +2 book-talent", "gifts", "gifts, +2 soul-ember", "gifts, 2 ticket-draw", "gifts, +2 soul-ember", "gifts, crate-weapon",
  "gifts, crate-armour",
}
local lampStones = { "lamp-stone-edge-3", "lamp-stone-guard-3", "lamp-stone-life-3" }
local spirits = { "tiger", "owl", "turtle", "moth", "crane", "ox", "rabbit", "frog", "carp", "fox", "deer" }
local ownPay = {
  elite = function(chapter, n) return ("spirit-%s-%d"):format(spirits[(chapter + n - 2) % #spirits + 1], 3 + chapter // 3) end,
  hell = function(chapter, n) return "choose-box-" .. 4 + (chapter + n) // 12 end,
  encore = function(_, n) return lampStones[n % #lampStones + 1] end,
}

-- "chapters" is added to the chapter id; level ids are first + step × (chapter − 1) + n − 1.
-- A line of world/levels.lua may have a table under a road's name. On that road its values replace those of the line.
Campaign.roads = {
  normal = { mode = 1, chapters = 0, first = 1001, step = 1000, harder = 0, fights = 10 },
  elite = { mode = 2, chapters = 1000, first = 20001, step = 100, harder = 12, fights = 3 },
  hell = { mode = 3, chapters = 2000, first = 30001, step = 100, harder = 24, fights = 3 },
  -- The encore only exists in the first land, for players who want more of it before they go on.
  encore = { mode = 4, chapters = 100, first = 101, step = 100, harder = 5, fights = 3, lands = 1 },
  -- The trial plays each land's boss again.
  trial = { mode = 1, chapters = 3000, first = 40001, step = 100, harder = 14, fights = 0 },
}
for name, road in pairs(Campaign.roads) do road.name = name end
Campaign.mainRoads = { Campaign.roads.normal, Campaign.roads.elite, Campaign.roads.hell }

local lines = {}
for _, line in ipairs(require "world.levels") do lines[line.id] = line end

function Campaign.levelId(road, chapter, n) return road.first + road.step * (chapter - 1) + n - 1 end

-- The level of the foes on the normal road.
function Campaign.foeLevel(chapter, n)
  local index = Campaign.perChapter * (chapter - 1) + n
  return index <= 3 and 1 or 1 + math.floor(1.15 * (index - 1) + 1e-9)
end

function Campaign.levelIds(road, chapter)
  local ids = {}
  for n = 1, Campaign.perChapter do ids[n] = Campaign.levelId(road, chapter, n) end
  return ids
end

function Campaign.allLevelIds()
  local ids = {}
  for _, road in ipairs(Campaign.mainRoads) do
    for chapter = 1, #lands do
      for _, id in ipairs(Campaign.levelIds(road, chapter)) do ids[#ids + 1] = id end
    end
  end
  for _, id in ipairs(Campaign.levelIds(Campaign.roads.encore, 1)) do ids[#ids + 1] = id end
  return ids
end

-- The parts of a text such as "1:Mend,Puff 5:Ice", by station; a text without a station is meant for all.
local function byStation(text)
  local parts = {}
  if text and not text:find(":") then return setmetatable(parts, { __index = function() return text end }) end
  for station, part in (text or ""):gmatch("(%d+):(%S+)") do parts[tonumber(station)] = part end
  return parts
end

-- Whether a foe already uses its own trick: from the level that world/bestiary.lua names. On roads and in the first land it never does; on
-- the harder roads and in the trial it always does.
local function isDue(plan, from)
  return from and not plan.walkIn and plan.chapter > 1 and (plan.road.harder > 0 or plan.id >= from)
end

local WITH_TRICK = 0.95 -- of the life and attack of a foe that has a trick

-- Which skills a foe has besides its blow, as slots of its model, and which slot the blow has. A foe with a mind has all skills that the
-- mind may ask for; a leader also has its family's great blow. A habit that reaches our whole army is one skill for all foes of the level,
-- in "shared" as a whole id: what several kinds of foes do would otherwise add up until our blows did nothing.
local function teach(foe, habits)
  local plan, kind = foe.plan, Bestiary.kindOf(foe.model)
  local from, isSkillUnit = kind.from or {}, foe.model == kind.model + Bestiary.skillUnit
  local trick = not isSkillUnit and isDue(plan, from.trick) and Knacks.trick(kind.model)
  local blow = not isSkillUnit and isDue(plan, from.blow) and Knacks.changedBlow(kind.model)
  foe.blowSlot, foe.skills, foe.shared = blow or 1, { trick or nil }, {}
  for habit in (habits or ""):gmatch("[^,]+") do
    local slot, reachesAll = Knacks.habit(habit)
    if reachesAll then
      plan.shared[slot] = plan.shared[slot] or foe.model * 100 + slot
      table.insert(foe.shared, plan.shared[slot])
    else
      table.insert(foe.skills, slot)
    end
  end
  if foe.mind then
    for _, slot in ipairs(Bestiary.mindSlots) do table.insert(foe.skills, slot) end
  end
  if trick or blow then foe.life, foe.attack = WITH_TRICK * foe.life, WITH_TRICK * foe.attack end
end

-- Foes with these minds steal, sleep, play dead, are tied up or hide, and so never deal the great blow of a road.
local busy = { Thief = true, Moth_1 = true, Moth_2 = true, Moth_3 = true, Moth_4 = true, Snowman = true, Tied = true,
  Curtain = true, Sleeper = true }

-- Gives a plan its great blows, which are equally hard whoever deals them. On a road any foe may deal one; elsewhere a skill unit does,
-- with the strength of its master.
local function armGreatly(plan, size)
  for _, foe in ipairs(plan.foes) do
    if plan.walkIn and not busy[foe.mind] then
      table.insert(foe.skills, Bestiary.greatSlot(size / foe.attack))
    elseif foe.role == Bestiary.roles["+e"] then
      foe.blowSlot = Bestiary.greatSlot(size / (plan.leader or plan.hindmost).attack)
    end
  end
end

-- A foe keeps life and attack as they are at level 1, so that it can be made for any level.
local function readFoes(plan, line)
  local minds, habits = byStation(line.minds), byStation(line.habits)
  local chapter = plan.chapter
  local family = lands[chapter].family
  local ourArmy = (chapter > 1 and 5 or plan.n > 4 and 4 or 3) / 3 -- Shield is the fourth of our army, Bow the fifth
  plan.foes, plan.shared = {}, {}
  local moreLife, moreAttack, great = Danger.of(plan)
  local words = line.foes
  local isIn = Danger.isIn(plan)
  if isIn and not line.walkIn and not words:find("+e", 1, true) then
    -- A captain does not appear as the skill unit of his own fight: there a guard throws.
    local guard = 5000 + 10 * family + Bestiary.roles.s.model + Bestiary.skillUnit
    words = words .. " +e" .. (words:find("E", 1, true) and guard or "")
  end
  for word in words:gmatch("%S+") do
    local letter, model = word:match("^(%+?%a)(%d*)")
    local role = Bestiary.roles[letter] or error(("world/levels.lua: level %d has no role %s"):format(line.id, word), 0)
    local foe = {
      id = plan.id * 10 + #plan.foes + 1, plan = plan, role = role, family = family,
      model = tonumber(model) or (role.boss and 5100 + chapter or 5000 + 10 * family + role.model),
      life = role.life * ourArmy * moreLife,
      attack = role.attack * ourArmy * line.attack * moreAttack * (isIn and Danger.throwOf(letter, line.reach) or 1),
    }
    -- Summoned foes that come back stay weak, so that they can be swept away.
    if role ~= Bestiary.roles.u or line.walkIn then foe.life = foe.life * line.life end
    if role.leads and plan.kind == "H" then foe.life = 2 * foe.life end
    if role.leads then plan.leader = foe end
    if #letter == 1 then plan.hindmost = foe end
    if letter == "+e" then plan.hasGreatBlow = true end
    table.insert(plan.foes, foe)
    foe.mind = minds[#plan.foes]
    teach(foe, habits[#plan.foes])
  end
  plan.door = plan.leader or plan.foes[1]
  if isIn or plan.hasGreatBlow then armGreatly(plan, great * (line.great or 1) * Balance.base.playerLife) end
end

-- The commands of a harder road's levels. The encore opens before 1-7 teaches Jump.
local function usualCommands(road, n) return road == Campaign.roads.encore and n < 7 and "1,3,4,6" or "1,3,4,5,6" end

local function makePlan(id, road, chapter, n)
  local usual, line = pattern[n], lines[chapter * 1000 + n]
  local own = line[road.name] or {}
  line = setmetatable(own, { __index = line })
  local stars = rawget(own, "stars") or road.harder > 0 and (harderStars[road.name][n] or "7|+4,31|1") or line.stars or usual.stars
  local plan = {
    id = id, road = road, chapter = chapter, n = n, name = line.name, says = line.says,
    lesson = rawget(own, "lesson") or road.harder > 0 and line.again or line.lesson,
    kind = line.kind or usual.kind, limit = line.limit or usual.limit, peaches = usual.peaches,
    commands = (road.harder == 0 or line.walkIn or rawget(own, "commands")) and line.commands or usualCommands(road, n),
    stars = stars:gsub("%+(%d+)", function(base) return base + chapter end),
    first = road.harder == 0 and (line.first or usual.first or bossRewards[chapter]) or usual.harder or usual.first or "gift-blue",
    level = Campaign.foeLevel(chapter, n) + road.harder,
    walkIn = line.walkIn, -- a level template that brings the foes on by itself, in waves or from a camp
    props = line.props, lends = road.harder == 0 and line.lends or nil,
    returns = line.returns or 10, -- seconds until a fallen summon is back
    zoom = line.zoom or 1, wins = line.wins, energy = line.energy or 0, team = line.team, puzzle = line.puzzle,
  }
  plan.first = plan.first:gsub("(%d+) piece%-soldier", function(count)
    return (road.harder > 0 or chapter > LAST_STARS) and count .. " piece-soul" or count * chapter .. " piece-soldier"
  end)
  if ownPay[road.name] then
    local pay = latePay[n]:gsub("gifts", 1 + chapter // 4 .. " gift-round"):gsub("%+(%d+)", function(base) return base + chapter end)
    plan.late = ownPay[road.name](chapter, n) .. ", " .. pay
  end
  readFoes(plan, line)
  -- A captain's or a boss's fall ends the fight.
  local leader = plan.leader and plan.leader.role
  if leader and leader ~= Bestiary.roles.E and not plan.walkIn then plan.wins = plan.wins or "chief" end
  if Danger.isIn(plan) then
    plan.props = (plan.props and plan.props .. " " or "") .. "tired stakes"
  elseif plan.hasGreatBlow then
    plan.props = plan.props and plan.props .. " stakes" or "stakes"
  end
  return plan
end

local plans = {}

function Campaign.plan(id)
  if plans[id] then return plans[id] end
  for _, road in pairs(Campaign.roads) do
    local chapter, n = math.floor((id - road.first) / road.step) + 1, (id - road.first) % road.step + 1
    if lands[chapter] and chapter <= (road.lands or #lands) and pattern[n] then
      plans[id] = makePlan(id, road, chapter, n)
      return plans[id]
    end
  end
end

-- A foe's id is its level's id × 10 + its station.
function Campaign.foe(id)
  local plan = Campaign.plan(math.floor(id / 10))
  return plan and plan.foes[id % 10]
end

-- The first foe with that model.
function Campaign.foeOf(model)
  for _, levelId in ipairs(Campaign.allLevelIds()) do
    for _, foe in ipairs(Campaign.plan(levelId).foes) do
      if foe.model == model then return foe end
    end
  end
end

-- The ids that a table keyed by foe has; "key" makes one from a foe.
function Campaign.foeKeys(key)
  local ids = {}
  for _, levelId in ipairs(Campaign.allLevelIds()) do
    for _, foe in ipairs(Campaign.plan(levelId).foes) do ids[#ids + 1] = key(foe) end
  end
  return ids
end

-- The ids of the foes' skills beyond their usual blows.
function Campaign.foeSkills()
  local ids, seen = {}, {}
  for _, line in ipairs(Campaign.foeKeys(function(foe) return foe end)) do
    for _, slot in ipairs { line.blowSlot, table.unpack(line.skills) } do
      local id = line.model * 100 + slot
      if slot > 1 and not seen[id] then ids[#ids + 1], seen[id] = id, true end
    end
  end
  return ids
end

-- The rule of a table keyed by foe id × 1000 + level. It answers for any level, and lists each foe at its own.
function Campaign.perFoeLevel(make)
  return {
    ids = function() return Campaign.foeKeys(function(foe) return foe.id * 1000 + foe.plan.level end) end,
    make = function(id)
      local foe, level = Campaign.foe(math.floor(id / 1000)), id % 1000
      return foe and level > 0 and make(id, foe, level) or nil
    end,
  }
end

return Campaign
