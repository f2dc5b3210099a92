-- The random tags of a piece; the id is 10 × kind + quality. Values of percentages are in millionths.
local kinds = { { "maxHp", 5 }, { "criAdd", 2000 }, { "cri", 1000 }, { "parry", 1000 }, { "Dodge", 500 } }

local rows = {}
for number, kind in ipairs(kinds) do
  for quality = 1, 5 do
    table.insert(rows, { id = 10 * number + quality, AttributeID = kind[1], AttributeValue = kind[2] * quality, Quality = quality })
  end
end
return rows
