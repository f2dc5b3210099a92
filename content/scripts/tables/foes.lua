-- One row for each foe of each level; the id is the level's id × 10 + the station.
local Bestiary = require "world.bestiary"
local Campaign = require "world.campaign"
local Props = require "world.props"
local Text = require "text"

local NORMAL, SKILL_UNIT, SUMMON = 1, 2, 5
local TOO_HEAVY = -1 -- leaders are never thrown into the air
local DOOR_RADIUS = 160 -- how near the player must come to the foe that stands on the city map
local FIRST_WORDS_BELOW, LAST_WORDS_BELOW = 99, 15 -- percent of life at which a leader calls out, and a boss says its true line

-- The foes of the harder roads are the same puppets in a cooler light.
local white, tints = { 1, 1, 1 }, { elite = { 0.8, 0.92, 1 }, hell = { 0.86, 0.66, 1 } }

-- Each entry is "percent of life|chance|bubble".
local function bubbles(foe)
  local plan, entries = foe.plan, {}
  if foe == plan.leader and plan.says then entries[1] = ("%d|100|%d"):format(FIRST_WORDS_BELOW, plan.chapter * 1000 + plan.n) end
  -- On the normal road, the conversation after the fight has that line instead.
  if foe.role == Bestiary.roles.B and plan.road ~= Campaign.roads.normal then
    table.insert(entries, ("%d|100|%d"):format(LAST_WORDS_BELOW, 100 + plan.chapter))
  end
  return entries[1] and table.concat(entries, ",") or "0"
end

local function make(id)
  local foe = Campaign.foe(id)
  if not foe then return nil end
  local plan, role, kind = foe.plan, foe.role, Bestiary.kindOf(foe.model)
  local tint = tints[plan.road.name] or white
  -- Without a leader skill units act with the hindmost foe.
  local master = role.vocation == SUMMON and plan.leader or role.vocation == SKILL_UNIT and (plan.leader or plan.hindmost)
  return {
    Id = id, Name = kind.name[1], NameID = Text.id("foes.name", id),
    Description = kind.overview[1], Overview = Text.id("foes.overview", id),
    IconID = foe.model, CardID = foe.model, PrefabName = ("Role_%d@01"):format(foe.model), RaceType = foe.family,
    -- A summoned foe without a master is a foe like any other.
    VocationType = role.vocation == SUMMON and not master and NORMAL or role.vocation, BelongMonster = master and master.id or 0,
    AttackType = role.far and 2 or 1, attrConfigID = id, Size = 80, Drag = 1,
    Mass = role.leads and TOO_HEAVY or 1,
    TriggerAreaRadius = foe == plan.door and DOOR_RADIUS or 0,
    BubbleCondition = bubbles(foe),
    ColorChangeR = tint[1], ColorChangeG = tint[2], ColorChangeB = tint[3],
    mind = foe.mind,
    server_model = foe.model, server_activeSkill = foe.model * 100 + foe.blowSlot,
    say = { name = kind.name, overview = kind.overview },
  }
end

local foes = { ids = function() return Campaign.foeKeys(function(foe) return foe.id end) end, make = make }

return Props.join(foes, false, function(id, prop)
  return {
    Id = id, Name = prop.name[1], NameID = Text.id("foes.name", id), VocationType = NORMAL, AttackType = 2, attrConfigID = id,
    Size = 80, Mass = 1, Drag = 1, BubbleCondition = "0", say = { name = prop.name },
  }
end)
