-- The tower of the trial has one floor for each land.
local Campaign = require "world.campaign"
local Store = require "store"
local lands = require "world.lands"

local road = Campaign.roads.trial
local door = Store.rows("features", function(row) return row.name == "TrialModule" end)[1]

local rows = {}
for chapter, land in ipairs(lands) do
  rows[chapter] = {
    id = road.chapters + chapter, name = land.name[1], mode = road.mode, description = land.trouble,
    limitLevel = tonumber(door.parameter:match("^%d+")),
    levelId = Campaign.levelId(road, chapter, Campaign.perChapter), background = "land" .. chapter .. "Item",
  }
end
return rows
