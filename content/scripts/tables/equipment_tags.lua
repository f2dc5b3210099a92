-- The random tags of a piece; the id is 10 × kind + quality. Values of percentages are in hundredths of a percent.
local kinds = { { "maxHp", 6 }, { "df", 1 }, { "cri", 20 }, { "parry", 20 }, { "Dodge", 10 } }

local rows = {}
for number, kind in ipairs(kinds) do
  for quality = 1, 5 do
    table.insert(rows, { id = 10 * number + quality, AttributeID = kind[1], AttributeValue = kind[2] * quality, Quality = quality })
  end
end
return rows
