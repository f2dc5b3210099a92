-- A land can be explored when its boss has taken a bow. A fight on the way pays the coins of one win there; a find is one of "finds".
local Balance = require "world.balance"
local Campaign = require "world.campaign"
local Text = require "text"
local Things = require "world.things"
local lands = require "world.lands"

local UNLOCK_TEXT = 66054

local lampStones = { "lamp-stone-edge-1", "lamp-stone-guard-1", "lamp-stone-life-1" }
local rows = {}
for chapter, land in ipairs(lands) do
  rows[chapter] = {
    id = chapter, levelId = Campaign.levelId(Campaign.roads.normal, chapter, Campaign.perChapter), icon = "Chapter" .. chapter,
    description = Text.id("chapters.trouble", chapter), unlockDescription = UNLOCK_TEXT, difficulty = math.ceil(5 * chapter / #lands),
    server_coins = Balance.coins(Campaign.foeLevel(chapter, 4)),
    server_finds = Things.goods(("%s, %s, 2 shown-gem, fish, carrot, milk, "):format(land.material, land.material):rep(2)
      .. lampStones[chapter % 3 + 1]),
  }
end
return rows
