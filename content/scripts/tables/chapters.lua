-- The eight lands on each of the three roads, and the encore of the first. The star boxes open at 6, 12 and 18 stars.
local Balance = require "world.balance"
local Campaign = require "world.campaign"
local Text = require "text"
local Things = require "world.things"
local lands = require "world.lands"

local GATE = 6 -- winning this level of a land opens the same land on the next harder road
-- The normal road has the stones for the ranks. The next one opens with the soul weapons and has embers for them, and the last one has
-- stones for the mirror.
local stones = { normal = "sun-stone", elite = "soul-ember", hell = "sun-stone", encore = "sun-stone" }
-- Two of them lie in each land's last box. The first lands have forge stones there, as the mirror isn't open yet.
local lampStones = { "lamp-stone-edge-1", "lamp-stone-guard-1", "lamp-stone-life-1" }

local rows = {}

local function add(road, easier, chapter, boxStone)
  local id, land, box = road.chapters + chapter, lands[chapter], Things.id "gem" .. "," .. Things.id(stones[road.name])
  table.insert(rows, {
    id = id, name = land.name[1], nameID = Text.id("chapters.name", id),
    say = { name = land.name, line = land.line, trouble = road.harder > 0 and land.again or land.trouble },
    mode = road.mode, description = Text.id("chapters.trouble", id), endDescription = Text.id("chapters.line", id),
    levelId = table.concat(Campaign.levelIds(road, chapter), ","),
    limitLevel = math.min(Campaign.askedLevels[chapter] + road.harder, Balance.lastLevel),
    itemDrop = table.concat({ box, box, box .. "," .. Things.id(boxStone) }, ";"),
    itemDropCount = "30,1;60,2;90,3,2", server_boxStars = "6,12,18",
    gate = easier and Campaign.levelId(easier, chapter, GATE) or 0,
    background = "chapter_" .. chapter, mapMask = "miniMap_Common/Chapter" .. chapter,
  })
end

for place, road in ipairs(Campaign.mainRoads) do
  for chapter in ipairs(lands) do
    add(road, Campaign.mainRoads[place - 1], chapter, place == 1 and chapter < 3 and "forge-stone" or lampStones[(chapter + place) % 3 + 1])
  end
end
add(Campaign.roads.encore, Campaign.roads.normal, 1, "forge-stone")
return rows
