-- One row for each thing of world/things.lua. The server's columns: server_double is what a gift gives in place of a thing that the player
-- already has, server_chest the chest in which the thing falls on a road: 1 the plain one, 2 the chief's.
local Art = require "art"
local Balance = require "world.balance"
local Store = require "store"
local Text = require "text"
local Things = require "world.things"

local COINS_PER_GEM, SELLING_SHARE = 300, 0.1

-- The client's goods type, sub kind and bag for each kind of thing.
local kinds = {
  money = { type = 4, bag = 0 },
  material = { type = 2, bag = 1 },
  food = { type = 2, sub = 21, bag = 1 },
  pass = { type = 2, bag = 1 },
  garden = { type = 2, bag = 1 },
  artifact = { type = 2, bag = 1 },
  piece = { type = 5, bag = 3 },
  stone = { type = 3, bag = 3 },
  gift = { type = 6, bag = 2 },
  spirit = { type = 3, bag = 3, single = true },
  weapon = { type = 9, sub = 11, bag = 4, single = true },
  armour = { type = 10, bag = 4, single = true },
  partner = { type = 8, sub = 81, bag = 8, single = true },
  soul = { type = 11, bag = 10, single = true },
  soldier = { type = 8, sub = 81, bag = 8, single = true }, -- owned and lined up like a partner
}
-- Words with a recording. It is played for things whose English name ends with the word.
local spoken = {
  fish = true, carrot = true, honey = true, coral = true, compass = true, kite = true, mirror = true, umbrella = true, map = true,
}

local moneyKinds = { coin = 41, gem = 42 }

local function chest(thing) return thing.key == "piece-soldier" and 1 or thing.key:find "^crate%-" and 2 or nil end

local function subKind(thing)
  if thing.holds then return thing.opens and 7 or 61 end
  if thing.endsWait then return 4 + thing.endsWait end
  if thing.byChance then return 62 end
  if thing.choose then return thing.oneOfThree and 72 or 71 end
  if thing.kind == "armour" then return 10 + math.min(thing.piece.place, 8) end
  if thing.kind == "stone" then return 10 + thing.place end
  return moneyKinds[thing.key] or kinds[thing.kind].sub or 0
end

local FIRST_SHOP = 21 -- row of item_sources.lua
local ways = {}
for _, thing in ipairs(Things.all) do ways[thing.id] = { thing.from } end
for _, goods in ipairs(Store.rows("shop_goods", function(row) return row.discountType == 1 end)) do
  table.insert(ways[goods.itemId], FIRST_SHOP - 1 + goods.shopType)
end

local rows = {}
for line, thing in ipairs(Things.all) do
  local kind, id = kinds[thing.kind], thing.id
  local word = thing.name[2]:lower():match "%a+$"
  rows[line] = {
    id = id, name = thing.name[1], nameID = Text.id("items.name", id), quality = thing.quality,
    description = thing.about[1], descriptionEN = thing.about[2], descriptionID = Text.id("items.description", id),
    iconID = kind.type == 8 and (thing.model or id) or Art.goods(thing.picture or thing.key),
    type = thing.choose and 7 or kind.type, subType = subKind(thing), bagIndex = kind.bag, maxStackCount = kind.single and 0 or 9999,
    canUse = (thing.kind == "gift" or thing.opens or thing.endsWait) and 1 or 0, whetherBatch = 1,
    canSell = thing.price and 1 or 0, sellPrice = thing.price and Balance.round(thing.price * COINS_PER_GEM * SELLING_SHARE),
    effectID = (thing.holds or thing.byChance or thing.makes or thing.opens or thing.teaches or thing.endsWait) and id or 0,
    optionalItem = thing.choose and Things.written(thing.choose, "NUMBER,ID,COUNT", "|"),
    decomposeReward = thing.recycled and Things.goods(thing.recycled),
    audioENID = spoken[word] and word or nil, getWayId = ways[id][1] and table.concat(ways[id], "|"),
    server_kind = thing.kind, server_chest = chest(thing),
    server_double = thing.kind == "soul" and Things.goods "20 piece-soul" or nil,
    say = { name = thing.name, description = thing.about },
  }
end
return rows
