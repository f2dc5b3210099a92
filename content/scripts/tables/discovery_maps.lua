-- A land can be explored when its boss has taken a bow. "time" is in seconds.
local Campaign = require "world.campaign"
local lands = require "world.lands"

local rows = {}
for chapter, land in ipairs(lands) do
  rows[chapter] = {
    id = chapter, levelId = Campaign.levelId(Campaign.roads.normal, chapter, Campaign.perChapter), icon = "Chapter" .. chapter,
    description = land.name[1] .. "：" .. land.trouble, unlockDescription = "走完" .. land.name[1] .. "后开放",
    difficulty = chapter, level = math.ceil(chapter / 2), time = 1800 * chapter, slot = 2 + math.floor(chapter / 3),
  }
end
return rows
