-- Knacks (绝活): what units, foes and things do by themselves. Each line is a move as in world/moves.lua.
--   of:    whose it is: a unit of world/cast.lua, or a foe's model. A unit's first knack has the id (unit + 1000) × 100 + 1.
--          A foe's own trick has model × 100 + 2. With "changes" its gift comes with the foe's usual blow, as model × 100 + 3; so may
--          another "at".
--   id:    instead of "of", for knacks of sets, spells and other things; a list holds one for each grade
--   kind:  one of world/kinds.lua
--   rests: the seconds until it may act again
--   icon:  its picture, "knack_<of>" when not given
--   about: what it does. "%s" is what "shows" says, in both languages where it is no number.
-- A unit's second grade has the id + 10. Where a value is a list, it holds one for each grade: blow = { 0.4, 0.6 }.
-- Gifts are written out in full, with the keys of world/gifts.lua.
local Bestiary = require "world.bestiary"
local habits = require "world.habits"
local gifts = require "world.gifts"
local Props = require "world.props"

local Knacks = { lines = {} }

for _, list in ipairs {
  require "world.unit_knacks", require "world.foe_knacks", require "world.thing_knacks", require("world.trials").knacks,
} do
  table.move(list, 1, #list, #Knacks.lines + 1, Knacks.lines)
end

local GRADES, FIRST_FOE = 2, 5000
local TRICK, CHANGED_BLOW, BEFORE_HABITS = 2, 3, 10
local byGrade = { "blow", "seconds", "rests", "shows", "size", "form", "chance", "blows", "piles", "washes" }
local texts = { name = true, about = true }

local function atGrade(source, grade)
  local made = {}
  for key, value in pairs(source) do made[key] = type(value) == "table" and not texts[key] and atGrade(value, grade) or value end
  for _, key in ipairs(byGrade) do
    if type(source[key]) == "table" then made[key] = source[key][grade] or source[key][#source[key]] end
  end
  return made
end

local function finish(gift)
  if type(gift) ~= "table" then return gift end
  gift.full, gift.after = finish(gift.full), finish(gift.after)
  return gifts.finish(gift, gift.size or "")
end

local function make(line, grade)
  local move = atGrade(line, grade)
  move.gift, move.rank, move.seconds = finish(move.gift), grade, move.rests
  for place, gift in ipairs(move.more or {}) do move.more[place] = finish(gift) end
  move.icon = move.icon or "knack_" .. line.of
  if line.shows then
    local function about(side) return line.about[side]:format(type(move.shows) == "table" and move.shows[side] or move.shows) end
    move.about = { about(1), about(2) }
  end
  return move
end

local byId, ofUnit, ofFoe, ids

-- The lines by id, read on first use.
local function read()
  if byId then return end
  byId, ofUnit, ofFoe, ids = {}, {}, {}, {}
  local function add(id, line, grade)
    if byId[id] then error(("world/knacks.lua: id %d stands twice"):format(id), 0) end
    local prop = Props.byId[math.floor(id / 100)]
    if prop and prop.moves[id % 100] then error(("world/props.lua: skill %d of prop %d is a knack already"):format(id, prop.id), 0) end
    byId[id], ids[#ids + 1] = { line = line, grade = grade }, id
  end
  for _, line in ipairs(Knacks.lines) do
    if not line.of then
      for grade, id in ipairs(type(line.id) == "table" and line.id or { line.id }) do add(id, line, grade) end
    elseif line.of > FIRST_FOE then
      ofFoe[line.of] = ofFoe[line.of] or {}
      ofFoe[line.of][line.changes and CHANGED_BLOW or TRICK] = line
    else
      local mine = ofUnit[line.of] or {}
      ofUnit[line.of] = mine
      local id = (line.of + 1000) * 100 + #mine + 1
      mine[#mine + 1] = id
      for grade = 1, GRADES do add(id + 10 * (grade - 1), line, grade) end
    end
  end
end

function Knacks.find(id)
  read()
  local known = byId[id]
  if known then return make(known.line, known.grade) end
  local kind, slot = Bestiary.kindOf(math.floor(id / 100)), id % 100
  local line = kind and (ofFoe[kind.model] and ofFoe[kind.model][slot] or habits[slot - BEFORE_HABITS])
  return line and make(line, 1)
end

-- The slot of a habit, which is the same for all foes, and whether one cast reaches our whole army.
function Knacks.habit(key)
  for place, habit in ipairs(habits) do
    if habit.key == key then return BEFORE_HABITS + place, habit.at == "all" end
  end
  error("world/habits.lua has no " .. key, 0)
end

-- The ids of all but the foes' tricks and habits, which the levels that have them list (world/campaign.lua).
function Knacks.ids()
  read()
  return ids
end

-- The ids of a unit's knacks at a grade, separated by commas; none at grade 0.
function Knacks.of(unitId, grade)
  read()
  if grade == 0 or not ofUnit[unitId] then return nil end
  local ids = {}
  for place, id in ipairs(ofUnit[unitId]) do ids[place] = id + 10 * (grade - 1) end
  return table.concat(ids, ",")
end

-- The slots of a foe's own trick and of its changed blow, as far as it has them.
function Knacks.trick(model)
  read()
  return ofFoe[model] and ofFoe[model][TRICK] and TRICK
end

function Knacks.changedBlow(model)
  read()
  return ofFoe[model] and ofFoe[model][CHANGED_BLOW] and CHANGED_BLOW
end

return Knacks
