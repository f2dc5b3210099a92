-- A land can be explored once its boss has been beaten. A fight on the way pays the coins of one win there; a find is one of "finds". The
-- last lands open for a few visits with a pass, which can sometimes be found on the way.
local Balance = require "world.balance"
local Campaign = require "world.campaign"
local Text = require "text"
local Things = require "world.things"
local lands = require "world.lands"

local UNLOCK_TEXT = 66054

local lampStones = { "lamp-stone-edge-1", "lamp-stone-guard-1", "lamp-stone-life-1" }
local passes = { "moon-ticket", "brass-key", "wet-map" }
local rows = {}
for chapter, land in ipairs(lands) do
  rows[chapter] = {
    id = chapter, levelId = Campaign.levelId(Campaign.roads.normal, chapter, Campaign.perChapter), icon = "Chapter" .. chapter,
    name = Text.id("chapters.name", chapter), description = Text.id("chapters.line", chapter),
    unlockDescription = UNLOCK_TEXT, difficulty = math.ceil(5 * chapter / #lands),
    level = math.ceil(5 * chapter / #lands) + 1,
    server_coins = Balance.coins(Campaign.foeLevel(chapter, 4)),
    server_finds = Things.goods(("%s, %s, 2 shown-gem, fish, carrot, milk, "):format(land.material, land.material):rep(2)
      .. lampStones[chapter % 3 + 1] .. ", " .. passes[chapter % 3 + 1] .. ", 5 ore-jade"),
  }
end

for number, land in ipairs {
  { "BehindTheMoon", { "月亮背面", "Behind the Moon" }, { "那儿也有人晾衣服。", "People hang out washing there, too." } },
  { "BottomOfTheTrunk", { "箱子底", "The Bottom of the Trunk" }, { "越往下越像去年夏天。", "Deeper down, it smells of last summer." } },
  { "WalkingIsland", { "会走的岛", "The Walking Island" }, { "慢慢说那是他表哥。", "Manman says it's his cousin." } },
} do
  local id = #lands + number
  rows[id] = {
    id = id, levelId = 0, icon = land[1], say = { name = land[2], description = land[3] }, name = Text.id("discovery_maps.name", id),
    description = Text.id("discovery_maps.description", id), unlockDescription = UNLOCK_TEXT, difficulty = 2 + number, level = 3 + number,
    server_coins = Balance.coins(Campaign.foeLevel(4, 4)), server_pass = Things.id(passes[number]), server_visits = 3,
    server_finds = Things.goods(table.concat(lampStones, ", ")
      .. ", seed-snow-lotus, seed-thunder-grass, seed-snow-plum, 5 shown-gem, honey"),
  }
end
return rows
