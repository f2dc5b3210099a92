-- A foe's blow and its other skills. Those are never picked at random: they are cast by name or by themselves.
local Campaign = require "world.campaign"
local Props = require "world.props"

-- A captain's rings, on the map and in the fight (world/thing_knacks.lua), by road.
local rings = { normal = { 901601, 901701 }, elite = { 901602, 901702 }, hell = { 901603, 901703 } }

local function row(id, model, blow, others, further)
  local skills = { (model * 100 + blow) .. "|100" }
  for _, slot in ipairs(others or {}) do skills[#skills + 1] = (model * 100 + slot) .. "|0" end
  for _, skill in ipairs(further) do skills[#skills + 1] = skill .. "|0" end
  return { id = id, skillIds = table.concat(skills, ",") }
end

local foes = Campaign.perFoeLevel(function(id, foe)
  local plan = foe.plan
  local isGuarded = plan.kind == "C" and plan.chapter > 1 and foe == plan.leader
  local further = { table.unpack(foe.shared) }
  for _, ring in ipairs(isGuarded and rings[plan.road.name] or {}) do table.insert(further, ring) end
  local made = row(id, foe.model, foe.blowSlot, foe.skills, further)
  made.server_onMap = isGuarded and rings[plan.road.name][1] .. "|0" or nil
  return made
end)
return Props.join(foes, true, function(id, prop)
  return { id = id, skillIds = prop.skills[1] and table.concat(prop.skills, "|100,") .. "|100" or "0" }
end)
