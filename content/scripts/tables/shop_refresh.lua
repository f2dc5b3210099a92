-- New goods cost 10, 20, then 40 gems.
local rows = {}
for shopType = 1, 7 do
  for count, price in ipairs { 10, 20, 40 } do
    table.insert(rows, { id = 10000 * shopType + count, shopType = shopType, freshCount = count, priceType = 1, price = price })
  end
end
return rows
