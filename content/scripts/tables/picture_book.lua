-- A row for each page of a story that is told before a level ("startID") or after it ("endID").
local Book = require "world.book"
local Campaign = require "world.campaign"

local rows = {}
local function write(page, column, level) rows[#rows + 1] = { id = #rows + 1, [column] = level, text = page[1], engtext = page[2] } end

for _, page in ipairs(Book.pages) do write(page, "startID", Book.opens) end
for land, ending in ipairs(Book.endings) do write(ending, "endID", Campaign.levelId(Campaign.roads.normal, land, Campaign.perChapter)) end
return rows
