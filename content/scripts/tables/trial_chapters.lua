-- The tower of the trial has one floor for each land.
local Campaign = require "world.campaign"
local lands = require "world.lands"

local road = Campaign.roads.trial

local rows = {}
for chapter, land in ipairs(lands) do
  rows[chapter] = {
    id = road.chapters + chapter, name = land.name[1], mode = road.mode, description = land.trouble, limitLevel = 22,
    levelId = Campaign.levelId(road, chapter, Campaign.perChapter), background = "land" .. chapter .. "Item",
  }
end
return rows
