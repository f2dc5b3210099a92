-- The id is shop type × 1000 + 10 × line + discount (1 none, 2 a fifth off, 3 half off).
-- Prices come from world/things.lua. Money: 1 gems, 2 coins (300 for a gem), 3 ring coins, 4 guild coins, 5 lamp dust.
local Things = require "world.things"

local SHOPS, ARENA, GUILD, HOME = 49, 51, 97, 53 -- rows of features.lua

local shops = {
  { money = 2, sells = { "book-exp", "forge-stone", "moon-stone", "ticket-sweep", "charm", "mend-kit" } }, -- Corner Shop
  { money = 3, opens = ARENA, sells = { "piece-soul", "sun-stone", "soul-ember", "forge-stone", "moon-stone", "charm" } }, -- Ringside Stall
  { money = 4, opens = GUILD, -- Company Store
    sells = { "piece-partner", "piece-soldier", "book-talent", "book-exp-2", "ticket-sweep", "padlock", "order-soldiers", "order-gear" } },
  { money = 1, sells = { "piece-spirit", "soul-ember", "padlock", "piece-soul", "sun-stone", "choose-box-3",
    "lamp-stone-edge-1", "lamp-stone-guard-1", "lamp-stone-life-1" } }, -- Tower Stall
  { money = 2, opens = HOME, sells = { "bun", "fish", "carrot", "milk", "honey" } }, -- Yuanxiao's Kitchen
  { money = 2, opens = HOME, sells = { "medicine", "honey", "mend-kit" } }, -- Pharmacy
  { money = 1, opens = HOME, -- Seeds and Books
    sells = { "book-talent", "book-music", "book-exp-3", "seed-sunflower", "seed-bamboo", "seed-daffodil", "seed-camellia",
      "seed-wood-ear", "seed-snow-plum", "seed-thunder-grass", "seed-snow-lotus", "golden-shovel", "double-charm" } },
}

-- What is not sold for its shop's money.
local special = { ["choose-box-3"] = { money = 5, price = 100, stock = 3 } }
for _, stone in ipairs { "edge", "guard", "life" } do special["lamp-stone-" .. stone .. "-1"] = { money = 1, price = 20, stock = 2 } end

local rows = {}
for shopType, shop in ipairs(shops) do
  for line, key in ipairs(shop.sells) do
    local deal = special[key] or { money = shop.money, price = Things.find(key).price * (shop.money == 2 and 300 or 1), stock = 5 }
    for discount = 1, 3 do
      table.insert(rows, {
        id = 1000 * shopType + 10 * line + discount, shopType = shopType, itemId = Things.id(key), count = 1, priceType = deal.money,
        discountType = discount, normalPrice = deal.price,
        smallDiscount = math.min(math.ceil(0.8 * deal.price), math.max(deal.price - 1, 1)), bigDiscount = math.ceil(0.5 * deal.price),
        server_stock = deal.stock, server_feature = shop.opens or SHOPS,
      })
    end
  end
end
return rows
