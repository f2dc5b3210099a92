-- A foe's blow, and what it does beside that: those skills are never drawn, they are cast by name or by themselves.
local Campaign = require "world.campaign"
local Props = require "world.props"

local function row(id, model, blow, others, great)
  local skills = { (model * 100 + blow) .. "|100" }
  for _, slot in ipairs(others or {}) do skills[#skills + 1] = (model * 100 + slot) .. "|0" end
  if great then skills[#skills + 1] = great .. "|0" end
  return { id = id, skillIds = table.concat(skills, ",") }
end

local foes = Campaign.perFoeLevel(function(id, foe) return row(id, foe.model, foe.blowSlot, foe.skills, foe.great) end)
return Props.join(foes, true, function(id, prop)
  return { id = id, skillIds = prop.skills[1] and table.concat(prop.skills, "|100,") .. "|100" or "0" }
end)
