-- The players, soldiers and partners of world/cast.lua.
local Balance = require "world.balance"
local Cast = require "world.cast"
local Moves = require "world.moves"
local Text = require "text"
local Things = require "world.things"

local factions = { player = 1, partner = 1, soldier = 2, helper = 3 }
local CAMPAIGN, DRAW, RECRUITING, MERGING = 1, 3, 8, 9 -- rows of item_sources.lua
local SHIELD, TOO_HEAVY = 2002, -1 -- nothing throws the shield into the air
local vocations = { "进攻", "防守", "破防", "支援" }
local meters = { { 55, 90, 45 }, { 90, 45, 90 }, { 65, 75, 60 }, { 70, 55, 55 } } -- by vocation: life, attack, defence, out of 100
local stations = { 2, 1, 3, 4 } -- by vocation: defenders stand in front

-- Recruiting brings soldiers up to the fourth quality, merging those from the second on. Players cannot be won.
local function ways(unit)
  if unit.kind == "partner" then return DRAW end
  if unit.kind ~= "soldier" then return nil end
  return unit.quality == 1 and RECRUITING .. "|" .. CAMPAIGN or unit.quality == 5 and MERGING or RECRUITING .. "|" .. MERGING
end

local rows = {}
for line, unit in ipairs(Cast.everybody) do
  local id, model, partner = unit.id, unit.model or unit.id, unit.kind == "partner"
  local shown = {}
  for place, slot in ipairs { "attack", "card", "passive" } do shown[place] = Moves.id(unit, 1, slot) end
  rows[line] = {
    id = id, name = unit.name[1], nameID = Text.id("units.name", id), description = unit.story[1], storyID = Text.id("units.story", id),
    faction = factions[unit.kind], vocationType = unit.vocation, race = unit.race,
    properties = vocations[unit.vocation], station = unit.kind == "player" and 3 or stations[unit.vocation],
    attrConfigID = id, modelID = model, iconID = model, cardID = model, portraitID = model, evaluate = 100000 + (unit.like or id), Drag = 1,
    Mass = (unit.kind == "player" or (unit.like or id) == SHIELD) and TOO_HEAVY or 1,
    quality = unit.quality, initQuality = 2000 + unit.quality, maxQuality = 2000 + unit.quality + Balance.lastStar(unit),
    isCollectShow = partner and 1 or 0, collectRewards = partner and Things.goods(10 * unit.quality .. " gem") or nil,
    attrShow = "{" .. table.concat(meters[unit.vocation], ",") .. "}", skillsUI = "{" .. table.concat(shown, ",") .. "}",
    feverSkills = Moves.feverOf(unit, 1), skillTimePoint = "0",
    fate = unit.kind == "soldier" and ("%d,%d,%d"):format(unit.vocation, 4 + unit.vocation, 8 + unit.vocation) or nil,
    decomposeRewards = partner and Things.rewards(10 * unit.quality .. " soul-dust") or nil, getWayId = ways(unit),
    server_kind = unit.kind, server_brings = unit.brings or 0, server_size = unit.size or 1,
    server_skills = table.concat(Moves.of(unit, 1), ","),
    say = { name = unit.name, story = unit.story },
  }
end
return rows
