-- The formulas that the battle asks for.
local Store = require "store"

local BREAK_COMMAND, ULTIMATE_KIND = 5, 4

-- The skill that a unit uses for a drum command. Command 5 is break-defence; in fever the skill's stronger form is used.
function requestChoseSkill(unitId, level, fever, tableId, command)
  local unit = require("world.cast").byId[tableId]
  if unit then
    local slot = command == BREAK_COMMAND and (fever and "feverBreach" or "breach") or fever and "fever" or "attack"
    return require("world.moves").id(unit, level, slot)
  end
  local foe = require("world.campaign").foe(tableId)
  if foe then return foe.model * 100 + 1 end
end

-- A player's ultimate: the chosen one, else the first in the list "id|weight,…".
function requestBigSkill(chosen, skills)
  if chosen and chosen > 0 then return chosen end
  for entry in (skills or ""):gmatch("[^,]+") do
    local skill = Store.row("skills", tonumber(entry:match("^%d+")) or 0)
    if skill and skill.SkillType == ULTIMATE_KIND then return skill.Id end
  end
end

-- How a hit lands, from the two units' states: 1 defended, 2 an attack on a unit that is breaking, 3 a broken guard, 0 plain.
local ATTACKING, CASTING, DEFENDING, BREAKING = 4, 6, 17, 18

function getHurt(attacker, defender)
  if attacker == CASTING then attacker = ATTACKING end
  if attacker == ATTACKING and defender == DEFENDING then return 1 end
  if attacker == ATTACKING and defender == BREAKING then return 2 end
  if attacker == BREAKING and defender == DEFENDING then return 3 end
  return 0
end

-- A name is a column of the unit's attribute row at its present level, if there is one, and otherwise a property.
local MONSTER_KIND = 2
local contexts = {}

local function property(unitId, name)
  for id, declared in ipairs(require "properties") do
    if declared.aliasName == name then return getPropValue(unitId, id) end
  end
end

function initExpContext(unitId, kind, attributeId)
  contexts[unitId] = { table = kind == MONSTER_KIND and "foe_attributes" or "unit_attributes", attributeId = attributeId }
end

function getExpressionValue(unitId, name)
  local context = contexts[unitId]
  local row = context and Store.row(context.table, context.attributeId * 1000 + (property(unitId, "ROLE_LEVEL") or 1))
  return row and row[name] or property(unitId, name)
end

-- The icon of a material that lies on the map is that of its item.
function getMaterialIconID(materialType, itemId)
  local item = Store.row("items", itemId)
  return item and item.iconID or 0
end
