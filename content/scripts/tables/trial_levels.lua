-- Each floor is its land's boss again, and opens when that boss has been beaten.
local Campaign = require "world.campaign"
local Store = require "store"
local Things = require "world.things"
local lands = require "world.lands"

local ember = Things.id "soul-ember"

local rows = {}
for chapter in ipairs(lands) do
  local row = Store.row("levels", Campaign.levelId(Campaign.roads.trial, chapter, Campaign.perChapter))
  row.cost, row.levelIcon = 0, "land" .. chapter .. "Item"
  row.openCondition = Campaign.levelId(Campaign.roads.normal, chapter, Campaign.perChapter)
  row.scoreReward = ("%d|5|0,%d|100|10"):format(ember, Things.id "gem")
  row.purgeReward = ("0|9999|%d_5"):format(ember)
  rows[chapter] = row
end
return rows
