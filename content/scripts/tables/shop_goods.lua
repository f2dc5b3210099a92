-- The id is shop type × 1000 + 10 × line + discount (1 none, 2 a fifth off, 3 half off).
-- Prices come from world/things.lua. Money: 1 gems, 2 coins (300 for a gem), 3 ring coins, 4 company coins.
local Things = require "world.things"

local shops = {
  { money = 2, sells = { "book-exp", "forge-stone", "moon-stone", "ticket-sweep", "charm", "mend-kit" } }, -- Corner Shop
  { money = 3, sells = { "piece-soul", "sun-stone" } }, -- Ringside Stall
  { money = 4, sells = { "piece-partner", "piece-soldier" } }, -- Company Store
  { money = 1, sells = { "piece-spirit", "soul-ember", "padlock" } }, -- Tower Bookstall
  { money = 2, sells = { "bun", "fish", "carrot", "milk" } }, -- Yuanxiao's Kitchen
  { money = 2, sells = { "medicine", "honey" } }, -- Pharmacy
  { money = 1, sells = { "book-talent", "book-music" } }, -- Practice Room
}

local rows = {}
for shopType, shop in ipairs(shops) do
  for line, key in ipairs(shop.sells) do
    local price = Things.find(key).price * (shop.money == 2 and 300 or 1)
    for discount = 1, 3 do
      table.insert(rows, {
        id = 1000 * shopType + 10 * line + discount, shopType = shopType, itemId = Things.id(key), count = 1, priceType = shop.money,
        discountType = discount, normalPrice = price, smallDiscount = math.ceil(0.8 * price), bigDiscount = math.ceil(0.5 * price),
      })
    end
  end
end
return rows
