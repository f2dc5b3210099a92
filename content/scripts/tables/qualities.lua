-- The five qualities. Items carry 1 to 5; partners carry 2001 to 2005 and stand in a taller frame.
local Text = require "text"
local Things = require "world.things"

local colours = { "A8987E", "2FA983", "2F7DEB", "9552D6", "F2622B" }

-- The names of goods are written on paper, which needs deeper shades.
local inks = { "6B5B4A", "147A5C", "1F5FC8", "7E3CC0", "D2440F" }

local rows = {}
for _, series in ipairs { { first = 1, frame = "item", colours = inks }, { first = 2001, frame = "BQitem", colours = colours } } do
  for quality, name in ipairs(Things.qualityNames) do
    local id, frame = series.first + quality - 1, series.frame .. (quality - 1)
    table.insert(rows, {
      id = id, name = name[1], nameid = Text.id("qualities.name", id), frame = frame, background = frame, icon = "quality-" .. quality,
      fontColor = series.colours[quality], qualityTypeFontColor = series.colours[quality], say = { name = name },
    })
  end
end

-- Stars raise a partner's quality. Above the flame, the highest quality, it keeps the flame's look.
local flame = rows[#rows]
for id = 2006, 2010 do
  local row = {}
  for column, value in pairs(flame) do row[column] = value end
  row.id = id
  table.insert(rows, row)
end
return rows
